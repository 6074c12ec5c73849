#!/usr/bin/env bash
# Four players in one community at the same time: friends.sh COMMUNITY GAME FOLDER
set -euo pipefail
plays=$(dirname "$0")/friends
exec 9>"${TMPDIR:-/tmp}/lamplight-community.lock" && flock 9  # see community.sh
rm -rf "$3"
mkdir -p "$3"
"$1" "$3/service" &
trap 'kill $(jobs -p)' EXIT
players=()
for player in maker giver careful visitor; do
    "$2" --tutorial off --environment development --seed 3 --script "$plays/$player.play" --pictures "$3/pictures/$player" --data "$3/$player" &
    players+=($!)
done
for player in "${players[@]}"; do wait "$player"; done
