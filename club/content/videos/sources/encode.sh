#!/bin/bash
# ./encode.sh NAME [kB]: frames in $WORK/NAME to NAME.webm and NAME.mp4, $WORK/NAME-poster/*.png to NAME.webp
set -e
cd "$(dirname "$0")"; n=$1; kb=${2:-350}; f="$WORK/$n"; c=$(ls "$f"/*.png | wc -l); rate=$((kb*8*24*1000/c*97/100))
o=(-framerate 24 -i "$f/%04d.png" -vf scale=out_color_matrix=bt709:out_range=tv,format=yuv420p -c:v libvpx-vp9 -b:v $rate -deadline good -row-mt 1 -threads 4 -g 240 -auto-alt-ref 1 -lag-in-frames 25 -colorspace bt709 -color_primaries bt709 -color_trc bt709 -color_range tv -an -passlogfile "$WORK/$n")
nice -n 5 ffmpeg -v error -y "${o[@]}" -cpu-used 4 -pass 1 -f null /dev/null
nice -n 5 ffmpeg -v error -y "${o[@]}" -cpu-used 1 -pass 2 "../$n.webm"
nice -n 5 ffmpeg -v error -y -framerate 24 -i "$f/%04d.png" -vf scale=out_color_matrix=bt709:out_range=tv,format=yuv420p -c:v libx264 -preset veryslow -crf 27 -movflags +faststart -an "../$n.mp4"
for p in "$WORK/$n-poster"/*.png; do
  [ -e "$p" ] || continue
  for q in 84 80 76 72 68 64 60 56 52 48 44 40 36 32 28; do cwebp -quiet -resize 960 540 -m 6 -sharp_yuv -q $q "$p" -o "../$n.webp"; [ "$(stat -c %s "../$n.webp")" -le 90000 ] && break; done
done
ls -l "../$n".*
