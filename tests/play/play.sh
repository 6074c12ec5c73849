#!/bin/sh
# play.sh PROGRAM FOLDER SCRIPT…: plays the scripts in turn, on devices where nobody has played before. NAME@DEVICE.play has a device of its
# own. COMMUNITY names the program that stands in for the web service; without it there is no network. Pictures go to the folder.
program=$1 folder=$2
shift 2
rm -rf "$folder"
mkdir -p "$folder"
if [ -n "$COMMUNITY" ]; then
    "$COMMUNITY" "$folder/service" &
    service=$!
    trap 'kill $service' EXIT
    sleep 1
fi
for script; do
    name=$(basename "$script" .play)
    device=$(expr "$name" : '.*@\(.*\)')
    "$program" ${COMMUNITY:+--environment development} --seed 3 --script "$script" --pictures "$folder/$name" --data "$folder/device-$device" || exit 1
done
