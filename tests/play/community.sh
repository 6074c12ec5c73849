#!/usr/bin/env bash
# Plays an account's ways on three devices, a visit to the theatre and one to the community, with a web service that starts empty: community.sh COMMUNITY GAME FOLDER
set -euo pipefail
plays=$(dirname "$0")
exec 9>"${TMPDIR:-/tmp}/lamplight-community.lock" && flock 9  # its address is always the same: one at a time on a machine
rm -rf "$3"
mkdir -p "$3"
"$1" "$3/service" &
trap "kill $!" EXIT
for way in first:register second:second-device first:first-device-again third:troubles fourth:theatre fifth:hub; do
    play=${way#*:}
    "$2" --developer on --tutorial off --environment development --seed 3 --script "$plays/$play.play" --pictures "$3/pictures/$play" --data "$3/${way%:*}"
done
