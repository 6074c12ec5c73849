#!/usr/bin/env bash
# Plays an account's ways, each on a device of its own, with a web service that starts empty: community.sh COMMUNITY GAME FOLDER
set -euo pipefail
plays=$(dirname "$0")
rm -rf "$3"
mkdir -p "$3"
"$1" "$3/service" &
trap "kill $!" EXIT
for play in register second-device troubles; do
    "$2" --developer on --environment development --seed 3 --script "$plays/$play.play" --pictures "$3/pictures/$play" --data "$3/$play"
done
