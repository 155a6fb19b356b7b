#!/bin/bash
# Renders clips again, all of them or those named: ./render.sh [goal floodlights corner-flag training harbour]
# Needs Debian's blender, gcc, ffmpeg and webp. Writes NAME.webm, NAME.mp4 and NAME.webp into the folder above.
# WORK=folder keeps the single frames there and goes on where it stopped.
set -e
cd "$(dirname "$0")"; export WORK="${WORK:-$(mktemp -d)}" OMP_WAIT_POLICY=passive
names=("$@"); [ $# -gt 0 ] || names=(goal floodlights corner-flag training harbour)
make() { nice -n 10 blender -b --python-exit-code 1 -P make.py -- "$@" | grep -E '^(DONE|Error|Traceback)' || true; }
for n in "${names[@]}"; do
  make "$n" back
  make "$n" frames i=0 k=2 & make "$n" frames i=1 k=2 & wait
  case $n in goal|harbour) make "$n" back w=1280 h=720;; esac
  case $n in goal) f=52;; floodlights) f=131;; corner-flag) f=14;; training) f=137;; harbour) f=66;; esac
  make "$n" poster w=1280 h=720 spp=128 f=$f to="$n-poster" grain=.012
  ./encode.sh "$n" $([ "$n" = goal ] && echo 420)
done
