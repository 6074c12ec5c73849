#!/usr/bin/env bash
# A restless child plays an hour a day, always on the same device: days.sh GAME FOLDER DAYS SEED [options of the game]
set -euo pipefail
game=$1 folder=$2 days=$3 seed=$4
shift 4
mkdir -p "$folder"
for ((day = 1; day <= days; ++day)); do
    echo "Day $day"
    printf 'day %d\nwander 60\n' "$day" >"$folder/day.play"
    "$game" --seed $((seed * 100 + day)) "$@" --script "$folder/day.play" --pictures "$folder/pictures" --data "$folder/data"
done
