"""The sources are laid out as .clang-format says, those of a folder don't use a name twice, and the rooms of the game stand in an order:
none includes another that needs it, not by way of others either."""
import pathlib
import re
import subprocess
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
# Where rooms meet: one makes the managers of the others, one leads from room to room, one leads new players through them.
MEETING_PLACES = ("game/manager/GameManager.cpp", "game/manager/WaysOut.cpp", "game/tutorial/TutorialPhases.cpp")
faults = []

sources = sorted(path for layer in ("platform", "engine", "game", "app", "tests") for path in (ROOT / layer).rglob("*")
                 if path.suffix in (".h", ".cpp"))
for start in range(0, len(sources), 100):
    check = subprocess.run(["clang-format", "--dry-run", *sources[start:start + 100]], capture_output=True, text=True, cwd=ROOT)
    faults += sorted({line.split(":")[0].removeprefix(f"{ROOT}/") + ": run clang-format -i on it" for line in check.stderr.splitlines()
                      if "-Wclang-format-violations" in line})


def own_names(source):
    """What only this source knows, each with the line that makes it."""
    text = source.read_text()
    own = re.findall(r"^(?:static|using|constexpr) .*", text, re.M) + re.findall(r"^namespace \{$(.*?)^\}  // namespace$", text, re.M | re.S)
    for line in "\n".join(own).splitlines():
        if line[:1].isalpha():
            for name in re.findall(r"(?:^.*?[ &*>]|, |^using .*::)(\w+)(?= = |[(\[;]| [{:])", line.split("//")[0]):
                yield name, line


# compile_by_threes in CMakeLists.txt may put any sources of a folder together.
makers = {}  # (folder, name): the first source that has it, and the line
for source in sources:
    place = str(source.relative_to(ROOT))
    if not place.endswith(".cpp") or not place.startswith(("platform/", "engine/", "game/", "tests/unit/", "tests/content/")):
        continue
    for name, line in own_names(source):
        other, first = makers.setdefault((source.parent, name), (source, line))
        if other != source and not (line == first and line.startswith(("using ", "namespace "))):
            faults.append(f"{place}: {name} is also a name in {other.name}, and both may be compiled together. Rename one of them")

needs = {}  # room: {another one that it includes: where}
for source in (ROOT / "game").rglob("*.*"):
    name = str(source.relative_to(ROOT))
    if name in MEETING_PLACES:
        continue
    room = name.split("/")[1]
    for other in re.findall(r'#include "game/(\w+)/', source.read_text()):
        if other != room:
            needs.setdefault(room, {}).setdefault(other, name)


def way(start, end, passed=()):
    """The rooms between two that need each other, or None."""
    for other in needs.get(start, {}):
        if other == end:
            return [start]
        if other not in passed:
            passed = (*passed, other)
            if rest := way(other, end, passed):
                return [start, *rest]
    return None


for room in sorted(needs):
    if loop := way(room, room):
        if room == min(loop):
            steps = [f"{needs[one][other]} includes {other}/" for one, other in zip(loop, [*loop[1:], room])]
            faults.append("Rooms in a circle: " + ", ".join(steps) + ". See game/manager/WaysOut.h")

print("\n".join(faults))
sys.exit(bool(faults))
