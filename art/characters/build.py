#!/usr/bin/python3
"""Makes the people of the game: ./build.py writes everything into assets/, ./build.py show … draws pictures of it.

    ./build.py                          models, clips, animators, templates and the character list
    ./build.py show people              everyone, from four sides
    ./build.py show outfits|hair        every outfit or hairstyle of both avatars
    ./build.py show Walk "Turn Left"    clips, frame by frame; --yaw 0 looks into the face, 90 at the left side

Needs the Debian packages python3-numpy, python3-pil and libmeshoptimizer2d. Pictures go to people.png in the present folder, or --to FILE.
"""
import argparse
import json
import shutil
from pathlib import Path

try:
    import clips
except ImportError as missing:
    raise SystemExit(f'{missing}\n{__doc__}')
import icons
import motion
import preview
from gltf import write_model
from people import PEOPLE, WHITE
from skeleton import BONES, PARENTS

HERE = Path(__file__).resolve().parent
ASSETS = HERE.parents[1] / "assets"


def as_text(value, indent=0):
    """JSON as a person would write it: short things on one line."""
    flat = json.dumps(value, ensure_ascii=False)
    if len(flat) + indent <= 130 or not isinstance(value, (dict, list)):
        return flat
    pad = " " * (indent + 2)
    if isinstance(value, dict):
        rows = [f"{pad}{json.dumps(key)}: {as_text(item, indent + 2)}" for key, item in value.items()]
        return "{\n" + ",\n".join(rows) + "\n" + " " * indent + "}"
    return "[\n" + ",\n".join(pad + as_text(item, indent + 2) for item in value) + "\n" + " " * indent + "]"


def clip_sheet(names):
    sheet = {}
    for name in names:
        clip = clips.CLIPS[name]
        entry = {"length": clip.length}
        if clip.root:
            entry["root"] = {kind: [[round(float(t), 4), round(float(way), 4)] for t, way in keys] for kind, keys in clip.root.items()}
        if clip.events:
            entry["events"] = [[round(time, 4), "HandleAnimationEvent", event] for time, event in clip.events]
        sheet[name] = entry
    return sheet


def used_clips(animator):
    """In the order of the clip sheet."""
    states = json.loads("\n".join(line for line in animator.read_text().splitlines() if not line.strip().startswith("//")))["states"]
    named = {clip for state in states for clip in ([state["clip"]] if "clip" in state else [clip for clip, _ in state.get("clips", [])])}
    return [name for name in clips.CLIPS if name in named] + sorted(named - set(clips.CLIPS))


def mesh_name(part, key):
    return f"{part.name} {key}"


# Of the player's sounds these start with an event of a clip that has their name; code starts the others.
TOLD_BY_CLIPS = {"TurnBrake", "ClimbHit", "ClimbGrab", "ClimbFraction", "ZiplineEnd", "TentBounce", "HandOutFood", "LadderClimb", "ClimbGrunt",
                 "FreehangGrab", "JumpFreehangGrab", "BracedGrab", "JumpBracedGrab", "HopGrunt", "SmallLandGrunt", "LandGruntAndImpact",
                 "BigLandGruntAndImpact", "LandImpactWood"}


def player_audio():
    """Every file assets/Audio/SoundFX/Player/Sound_1.ogg is a take of that sound."""
    folder = "Audio/SoundFX/Player"
    sounds = {}
    for file in sorted((ASSETS / folder).glob("*.ogg")):
        name = file.stem.split("_")[0]
        sound = sounds.setdefault(name, {"audioDefs": [], **({"animationEvents": [name]} if name in TOLD_BY_CLIPS else {})})
        sound["audioDefs"].append({"clip": f"{folder}/{file.stem}"})
    return {"type": "PlayerAudio", **sounds}


def template(person):
    parts = []
    for part in person.parts:
        entry = {"bodyPartID": part.name, "changeableMeshes": {"keys": list(part.meshes), "values": ["#" + mesh_name(part,
             key) for key in part.meshes]}}
        if part.colour is not None:
            entry.update(isColorChangable=True, colorOptions=["#%02X%02X%02X" % tuple(round(c * 255) for c in part.colour[:3])])
        parts.append(entry)
    made = {"name": person.id, "template": person.path.replace("Prefab", "Body")}
    dresser = {"type": "CharacterVisuals", "characterID": person.id, "customizableBodyParts": parts}
    if person.animator == "avatar":
        return {**made, "layer": "Character", "components": [dresser, "PlayerAnimatorController", player_audio()], "children": [{"name": "ZiplineSwingHand", "position": [0, 1.65, 0]}]}
    tall = round(person.build.heights[3], 2)
    touch = {"type": "CapsuleCollider", "isTrigger": True, "centre": [0, tall / 2, 0], "radius": round(tall * 0.2, 2), "height": tall}
    return {**made, "layer": "InteractiveObject", "components": [dresser, touch]}


def build():
    baked = {}
    for person in PEOPLE:
        folder = (ASSETS / person.path).parent
        folder.mkdir(parents=True, exist_ok=True)
        animator = HERE / f"{person.animator}.animator"
        names = used_clips(animator)
        joints = person.joints()
        moves = {}
        for name in names:
            key = (name, joints.tobytes())
            if key not in baked:
                baked[key] = motion.bake(clips.CLIPS[name], joints)
            moves[name] = baked[key]
        bones = [(name, parent, joint, role) for (name, _, _, role), parent, joint in zip(BONES, PARENTS, joints)]
        meshes = [(mesh_name(part, key), shape, WHITE if part.colour is None else part.colour) for part, key, shape in person.meshes()]
        write_model(folder / "Body.glb", person.id, bones, meshes, moves)
        (folder / "Body.clips").write_text(as_text(clip_sheet(names)) + "\n")
        shutil.copy(animator, folder / "Body.animator")
        (ASSETS / (person.path + ".template")).write_text(as_text(template(person)) + "\n")
        if person.animator == "avatar":
            icons.write(person, ASSETS / "Textures/UI/ClothingIcons" / person.id.removeprefix("Avatar_"))
        print(f"{person.id}: {len(meshes)} meshes, {len(names)} clips, {(folder / 'Body.glb').stat().st_size // 1024} KB")
    characters = [{"character_id": person.id, "asset_id": person.path,
                   "customisation": {part.name: list(part.meshes) for part in person.parts}} for person in PEOPLE]
    (ASSETS / "Characters/CharacterList.json").write_text(as_text({"characters": characters}) + "\n")


if __name__ == "__main__":
    arguments = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    arguments.add_argument("show", nargs="*")
    arguments.add_argument("--yaw", type=float, default=-50)
    arguments.add_argument("--frames", type=int, default=8)
    arguments.add_argument("--to", default="people.png")
    given = arguments.parse_args()
    if given.show:
        preview.show(given.show[1:] or ['people'], given.yaw, given.frames).save(given.to)
    else:
        build()
