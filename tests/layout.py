"""The sources are laid out as .clang-format says, and no two rooms of the game include each other."""
import pathlib
import re
import subprocess
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
# Where all rooms meet: the one makes the managers of the others, the other leads from room to room.
MEETING_PLACES = ("game/manager/GameManager.cpp", "game/manager/WaysOut.cpp")
faults = []

sources = sorted(path for layer in ("platform", "engine", "game", "app", "tests") for path in (ROOT / layer).rglob("*")
                 if path.suffix in (".h", ".cpp"))
for start in range(0, len(sources), 100):
    check = subprocess.run(["clang-format", "--dry-run", *sources[start:start + 100]], capture_output=True, text=True, cwd=ROOT)
    faults += sorted({line.split(":")[0].removeprefix(f"{ROOT}/") + ": run clang-format -i on it" for line in check.stderr.splitlines()
                      if "-Wclang-format-violations" in line})

seen = {}  # room: {another one that it includes: where}
for source in (ROOT / "game").rglob("*.*"):
    name = str(source.relative_to(ROOT))
    if name in MEETING_PLACES:
        continue
    room = name.split("/")[1]
    for other in re.findall(r'#include "game/(\w+)/', source.read_text()):
        seen.setdefault(room, {}).setdefault(other, name)
for room, others in seen.items():
    faults += [f"{name} includes {other}/, and {seen[other][room]} includes {room}/: see game/manager/WaysOut.h"
               for other, name in others.items() if room < other and room in seen.get(other, {})]

print("\n".join(faults))
sys.exit(bool(faults))
