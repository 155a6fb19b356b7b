#!/bin/bash
# Renders the pictures again, all of them or those named: ./render.sh [NAME ...]
# Needs Debian's blender, gcc, webp and imagemagick. Writes NAME.webp and contact-sheet.png beside README.md.
set -e
cd "$(dirname "$0")"; export WORK="${WORK:-$(mktemp -d)}"
names=("$@"); [ $# -gt 0 ] || mapfile -t names < <(sed -n "s/^    '\([a-z-]*\)': (.*/\1/p" pitch.py stands.py rooms.py things.py)
for n in "${names[@]}"; do nice -n 10 blender -b -P make.py -- "$n"; done
# As large as a phone shows them
for n in "${names[@]}"; do convert "../$n.webp" -resize 960x600 -quality 68 -define webp:method=6 "../$n.webp"; done
./contact-sheet.sh
