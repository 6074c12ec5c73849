#!/bin/sh
# play.sh PROGRAM FOLDER on|off SCRIPT…: plays the scripts in turn, on a device where nobody has played before, with the tutorial or without it.
# More options can follow on or off, in the same word: "off --developer on".
# Between scripts, on and off hold from there on. Their pictures go to the folder.
program=$1 folder=$2 tutorial=$3
shift 3
rm -rf "$folder"
for script; do
    case $script in on|off) tutorial=$script; continue ;; esac
    "$program" --seed 3 --tutorial $tutorial --script "$script" --pictures "$folder/$(basename "$script" .play)" --data "$folder/data" || exit 1
done
