#!/usr/bin/env bash
# Brings the flat emoji set (MIT) that the scripts here draw with. Only they need it: their results are committed.
set -euo pipefail
cd "$(dirname "$0")/../.."
mkdir -p .cache/icons
cd .cache/icons
archive=$(npm pack --silent @iconify-json/fluent-emoji-flat@1.2.6)
tar -xzf "$archive" --strip-components=1 package/icons.json package/info.json
rm "$archive"
