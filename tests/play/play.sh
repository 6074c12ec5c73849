#!/bin/sh
# play.sh PROGRAM FOLDER SCRIPT…: plays the scripts in turn, on a device where nobody has played before. Their pictures go to the folder.
program=$1 folder=$2
shift 2
rm -rf "$folder"
for script; do
    "$program" --seed 3 --script "$script" --pictures "$folder/$(basename "$script" .play)" --data "$folder/data" || exit 1
done
