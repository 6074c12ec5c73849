"""What a film shows: shots in the scenes of the game's own chapters, without what only players need, and whoever acts there."""
import json
import re
from copy import deepcopy
from dataclasses import dataclass, field
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
TALK = 2.4  # seconds that one event moves a mouth

# What players find, use and read, and what waits for one.
PROPS_OF_PLAY = re.compile(r'VUV/(Level|Fixtures|UI|GameObjects|Tiles)\b')
PLAYED = {'WalksAlong', 'Companion', 'RunsAhead', 'AsksFor', 'RepeatedDeed', 'InteractiveFeedingByStanders', 'InteractableObjectsTSA', 'ActiveInHierachyTrigger', 'Bearers', 'Blooms',
          'Daybreak', 'FliesAhead', 'FinishedCutsceneNarrative', 'FinishedCutsceneSetObjectsInactive', 'CutsceneTrigger', 'SoundSource', 'Wayfarers', 'FeedCrowdFinishLevel'}


@dataclass
class Shot:
    """Begins with some words of the reading, and lasts until the next one."""
    words: str
    chapter: str
    camera: tuple            # where it stands and what it looks at; the same again for where it gets to
    acts: list = field(default_factory=list)
    add: list = field(default_factory=list)
    put: dict = field(default_factory=dict)      # name: place, and a turn behind it
    without: tuple = ()                          # names
    shown: tuple = ()                            # what only comes in the course of the chapter
    sky: dict = field(default_factory=dict)      # other settings of the scene
    land: dict = None                            # colours and all of the landscape, in place of the chapter's
    fade: float = 0                              # seconds in which it takes the place of the one before
    sounds: list = field(default_factory=list)   # (seconds, path below Audio/SoundFX, loudness)


# --- Where the camera stands ---

def near(x, y, z, distance, side=0, up=0.0):
    """Looks at a point from the front: a face fills the picture from 2 away, a person from 4.5, a landscape from 15 on."""
    return (x + side, y + up, z - distance), (x, y, z)


def glide(first, last):
    return *first, *last


# --- Who is there ---

def thing(template, x, y, z, turn=0, name=None, size=1, children=(), **sets):
    node = {'template': template, 'position': [x, y, z], 'rotation': [0, turn, 0] if isinstance(turn, (int, float)) else list(turn),
            'scale': [size] * 3 if isinstance(size, (int, float)) else list(size)}
    if name:
        node['name'] = name
    if sets:
        node['set'] = {key.replace('__', '.'): value for key, value in sets.items()}
    if children:
        node['children'] = list(children)
    return node


CAST = {  # as the chapters dress them: (template, hair, clothes, skin)
    'Jesus': ('Jesus',), 'Angel': ('Angel',), 'Gabriel': ('Angel',), 'Simon': ('Simon',), 'Peter': ('Simon',), 'Officer': ('Officer',),
    'Andrew': ('Man', 'Curls', 'Sand', 'Olive'), 'James': ('Man', 'Headcloth', 'Moss', 'Bronze'), 'John': ('Man', 'Curls', 'Leaf', 'Caucasian'), 'Philip': ('Man', 'Turban', 'Wine', 'Bronze'),
    'Jairus': ('Man', 'Turban', 'Leaf', 'Olive'), 'Girl': ('Child', 'Braids', 'Plum', 'Olive'), 'Mother': ('Woman', 'Veil_Coral', 'Teal', 'Olive'), 'Ill': ('Woman', 'Veil_Dusk', 'Plum', 'Olive'),
    'Mary': ('Woman', 'Veil_Linen', 'Sky', 'Olive'), 'Joseph': ('Man', 'Short_Beard', 'Sand', 'Bronze'), 'Zechariah': ('Man', 'Old', 'Sand', 'Olive'), 'Elizabeth': ('Woman', 'Veil_Dusk', 'Ochre', 'Bronze'),
    'Jonah': ('Man', 'Headcloth', 'Moss', 'Olive'), 'Tobi': ('Child', 'Tousled', 'Leaf', 'Umber'), 'Amos': ('Man', 'Curls', 'Leaf', 'Bronze'), 'Boy': ('Child', 'Tousled', 'Coral', 'Caucasian'),
    'Magdalene': ('Woman', 'Long', 'Teal', 'Olive'), 'Salome': ('Woman', 'Veil_Coral', 'Ochre', 'Bronze'), 'Joanna': ('Woman', 'Veil_Linen', 'Wine', 'Olive'),
    'Cleopas': ('Man', 'Turban', 'Moss', 'Olive'), 'Friend': ('Man', 'Curls', 'Dusk', 'Umber'), 'Eli': ('Man', 'Old', 'Sand', 'Bronze'), 'Nathan': ('Man', 'Old', 'Dusk', 'Olive'),
    'Teacher': ('Man', 'Turban', 'Dusk', 'Caucasian'), 'OldTeacher': ('Man', 'Old', 'Wine', 'Bronze'), 'Servant': ('Man', 'Curls', 'Leaf', 'Bronze'),
}
CROWD = [('Woman', 'Veil_Coral', 'Teal', 'Bronze'), ('Child', 'Tousled', 'Sky', 'Caucasian'), ('Man', 'Headcloth', 'Wine', 'Olive'), ('Woman', 'Bun', 'Ochre', 'Umber'), ('Man', 'Old', 'Dusk', 'Bronze'),
         ('Child', 'Braids', 'Coral', 'Olive'), ('Woman', 'Veil_Dusk', 'Wine', 'Caucasian'), ('Man', 'Turban', 'Sand', 'Umber'), ('Child', 'Curls', 'Leaf', 'Umber'), ('Woman', 'Long', 'Sky', 'Olive'),
         ('Man', 'Short_Beard', 'Moss', 'Caucasian'), ('Woman', 'Veil_Linen', 'Plum', 'Bronze')]


def dressed(look, name, x, y, z, turn=180, mood=0, sits=False, size=1):
    kind, *wears = look
    node = thing(f'VUV/Props/{kind}', x, y, z, turn, name, size)
    if kind != 'Angel':
        node['set'] = {'NPCController.Mood': mood}
        if wears:
            node['set']['Villager.wears'] = dict(zip(('hair', 'clothes', 'person'), (*wears[:2], f'Skin_{wears[2]}')))
        if sits and kind == 'Jesus':
            node['components'] = [{'type': 'Villager', 'sits': True}]
        elif sits:
            node['set']['Villager.sits'] = True
    return node


def who(name, x, y, z, turn=180, **more):
    """Somebody whom the stories name. A turn of 180 faces the camera, 90 looks to the right."""
    return dressed(CAST[name], name, x, y, z, turn, **more)


def crowd(x, y, z, turn=90, count=6, first=0, apart=0.85, **more):
    """People beside each other in two rows, who look the same way; they are called Crowd0, Crowd1 …"""
    return [dressed(CROWD[(first + i) % len(CROWD)], f'Crowd{first + i}', x + i * apart, y, z + (0, 0.75, 0.3, 0.9)[i % 4], turn + (8, -7, 3, -12, 14)[i % 5], **more) for i in range(count)]


# An animator of its own has the last word on these bones, whatever the rest of the body does.
ARMS = {'LeftArm': (-34, 0, 8), 'LeftForeArm': (-50, 32, 0), 'RightArm': (-34, 0, -8), 'RightForeArm': (-50, -32, 0)}
HOLDING = {'Holding.clips': {'Holding': {'length': 1, 'nodes': {bone: {'rotation': [[0, turn]]} for bone, turn in ARMS.items()}}},
           'Holding.animator': {'states': [{'name': 'Holding', 'clip': 'Holding', 'stays': True}]}}


def holding(person, *things):
    """With both arms, before the chest; the things' places are seen from between the hands."""
    hands = [0, 0.55, 0.21] if person['template'].endswith('Child') else [0, 0.96, 0.35]
    return {**person, 'components': [*person.get('components', []), {'type': 'Animator', 'graph': 'Holding'}],
            'children': [*person.get('children', []), {'name': 'Hands', 'position': hands, 'children': list(things)}]}


def carrying(person, what='Scenery/BreadBasket', up=-0.16, ahead=0.12, size=0.62):
    return holding(person, thing(what, 0, up, ahead, size=size))


def sparkle(x, y, z, name='Sparkle', wide=0.8, count=40):
    """Hidden until it is shown."""
    return {'name': name, 'active': False, 'position': [x, y, z], 'components': [
        {'type': 'ParticleSystem', 'look': 'Materials/Effects/Star', 'looping': False, 'duration': 1.2, 'rate': count, 'box': [wide, 0.6, 0.2], 'spread': 70, 'speed': [0.3, 1.1],
         'life': [0.8, 1.6], 'size': [0.07, 0.2], 'spin': [-90, 90], 'colors': ['#FFC53D', '#FFF4DE'], 'colorOverLife': ['#FFFFFF00', '#FFFFFF', '#FFFFFF00']}]}


def light(x, y, z, size=6, color='#FFD98A', name='Shine'):
    """A warm glow, as of a lamp."""
    return {'name': name, 'position': [x, y, z], 'components': [
        {'type': 'ParticleSystem', 'look': 'Materials/Effects/Glow', 'local': True, 'warm': True, 'rate': 1.4, 'speed': [0, 0], 'life': [2, 2], 'size': [size, size * 1.15],
         'colors': [color], 'colorOverLife': ['#FFFFFF00', '#FFFFFF70', '#FFFFFF00']}]}


def boat(name, x, z, *aboard, turn=0, fish=False, y=-1.4):
    """(name, along the boat, turn, more) for each who is in it."""
    people = [who(one, along, 0.25, -0.15, facing, size=0.78, **(more[0] if more else {})) for one, along, facing, *more in aboard]
    heap = [thing('Scenery/FishHeap', 0, 0.45, -0.1)] if fish else []
    return thing('VUV/Props/Boat', x, y, z, turn, name, 1.3, people + heap)


def floor(x, wide=16, color='#D9AE83'):
    """For a room that stands on the grass of its chapter: up to its wall, and below the camera."""
    return {'name': 'Floor', 'position': [x, -0.48, -3], 'scale': [wide, 1, 12], 'components': [{'type': 'MeshRenderer', 'shape': 'Box', 'color': color}]}


BEARERS = ('First', 'Second', 'Third', 'Fourth')


def bearers(x, y, z, high=0.72, ahead=90):
    """Four friends, and between them Benjamin on his mat: he can't walk."""
    looks = (('Man', 'Curls', 'Leaf', 'Umber'), ('Man', 'Headcloth', 'Wine', 'Caucasian'), ('Man', 'Turban', 'Dusk', 'Bronze'), ('Man', 'Old', 'Moss', 'Olive'))
    places, nodes = ((1.95, -0.38), (2.05, 0.4), (-1.95, -0.38), (-1.85, 0.4)), []
    for i, name in enumerate(BEARERS):
        along, deep = places[i]
        man = dressed(looks[i], name, x + along, y, z + deep, ahead)
        man['children'] = [{'name': f'Hand{i}', 'position': [0, 0.86, -0.3 if along > 0 else 0.3]}]
        nodes += [man, {'name': f'Rope{i}', 'components': [{'type': 'SimpleRopeSimulator', 'ropeStart': f'#Hand{i}', 'ropeEnd': f'#Corner{i}', 'numberOfNodes': 2}]}]
    corners = [{'name': f'Corner{i}', 'position': [1.13 if places[i][0] > 0 else -1.13, 0.03, places[i][1]]} for i in range(4)]
    benjamin = thing('VUV/Props/Benjamin', 0.98, -0.55, 0, 90, 'Benjamin')
    # What walks looks where it goes, so the mat lies across it.
    return [*nodes, {'name': 'Mat', 'position': [x, y + high, z], 'rotation': [0, 90, 0], 'components': ['NPCController'],
                     'children': [{'name': 'Cloth', 'rotation': [0, -90, 0], 'children': [thing('Scenery/CarriedMat', 0, 0, 0), benjamin, *corners]}]}]


# --- What they do: (actor, seconds from the start of the shot, event, its fields) ---

def talk(who, time=0.0, seconds=2.4):
    return [(who, time + TALK * i, 'ActorTriggerTalkLayer', {}) for i in range(max(1, round(seconds / TALK)))]


def does(who, time, what):
    """Wave, Kneel or Rise."""
    return [(who, time, 'ActorTriggerTalkLayer', {'actorAnimation': what})]


def walk(who, time, x, y, z, speed=1.6):
    return [(who, time, 'ActorWalkEvent', {'target': (x, y, z), 'speed': speed})]


def together(names, time, way, speed=1.6, each=0.2):
    """They set out one after the other, and keep their places: way is (x, z) for each."""
    return [act for i, name in enumerate(names) for act in walk(name, time + each * i, way[i][0], way[i][1], way[i][2], speed)]


def carry(x, y, z, time, ahead, speed=1.1):
    """The bearers set out to the right, from where they were put."""
    ways = zip((*BEARERS, 'Mat'), ((1.95, 0, -0.38), (2.05, 0, 0.4), (-1.95, 0, -0.38), (-1.85, 0, 0.4), (0, 0.72, 0)))
    return [act for name, (along, up, deep) in ways for act in walk(name, time, x + along + ahead, y + up, z + deep, speed)]


def turn(who, time, to):
    return [(who, time, 'ActorRotateTowardsEvent', {'target': to})]


def look(who, time, to):
    return [(who, time, 'SetHeadlookTarget', {'targetPosition': to})]


def mood(who, time, value, seconds=0.8):
    return [(who, time, 'ActorMoodEvent', {'targetMood': value, 'duration': seconds})]


def move(who, time, x, y, z, seconds):
    return [(who, time, 'MoveEvent', {'way': [x, y, z], 'seconds': seconds})]


def show(who, time, shown=True):
    return [(who, time, 'ShowEvent', {'shown': shown})]


# --- The scene ---

def chapter(name):
    text = (ROOT / f'assets/Scenes/vuv_{name}.scene').read_text(encoding='utf-8')
    return json.loads(re.sub(r'("(?:[^"\\]|\\.)*")|//[^\n]*', lambda match: match[1] or '', text))


class Found(set):
    """Names that the chapter has, and those that come with the shot."""
    added = frozenset()


def names(nodes):
    return {name for node in nodes for name in (node.get('name'), *names(node.get('children', [])))} - {None}


def staged(node, shot, found):
    """The node as the film shows it; none where only players need it, or where somebody of that name comes with the shot."""
    name = node.get('name', node.get('template', '').rsplit('/', 1)[-1])
    if PROPS_OF_PLAY.match(node.get('template', '')) or name in shot.without or name in found.added:
        return None
    if any(isinstance(one, dict) and one['type'] == 'CutsceneTimeline' for one in node.get('components', [])):
        return None
    if name in shot.put and name not in found:
        x, y, z, *turned = shot.put[name]
        node['position'] = [x, y, z]
        if turned:
            node['rotation'] = [0, turned[0], 0]
    if name in shot.shown:
        node['active'] = True
    found.add(name)
    if shot.land is not None and node.get('template', '').startswith('VUV/Landscapes/'):
        node['set'] = shot.land
    if 'rows' in node:
        node['rows'] = [re.sub(r'[!"$~+o]', ' ', re.sub(r'[0-9A-Za-np-z]', '=', row)) for row in node['rows']]
    if 'components' in node:
        node['components'] = [one for one in node['components'] if (one if isinstance(one, str) else one['type']) not in PLAYED]
    if 'children' in node:
        node['children'] = [kept for child in node['children'] if (kept := staged(child, shot, found))]
    return node


def scene(shot):
    """The scene's file, and the seconds that the acting begins before the film does."""
    base, found = chapter(shot.chapter), Found()
    found.added = names(shot.add)
    base['settings'].update(shot.sky)
    objects = [kept for node in base['objects'] if (kept := staged(node, shot, found))]
    if missing := {*shot.put, *shot.without, *shot.shown} - found - set(shot.without):
        raise SystemExit(f'{shot.chapter} has no {", ".join(missing)} ("{shot.words}")')
    objects.append({'name': 'FilmCamera', 'components': [{'type': 'Camera', 'main': True, 'clear': 'Sky', 'fieldOfView': 29, 'far': 400}]})
    objects += deepcopy(shot.add)
    before = max([0.0] + [-time for _, time, _, _ in shot.acts])
    tracks, marks = {}, []
    for actor, time, event, fields in shot.acts:
        fields = dict(fields)
        for key in ('target', 'targetPosition'):
            if isinstance(fields.get(key), tuple):
                marks.append({'name': f'Mark{len(marks)}', 'position': list(fields[key])})
                fields[key] = marks[-1]['name']
            if fields.get(key):
                fields[key] = '#' + fields[key]
        tracks.setdefault(actor, []).append({'type': event, 'time': round(time + before, 3), **fields})
    objects += marks
    objects.append({'name': 'Acts', 'components': ['CutsceneTimeline'],
                    'children': [{'name': f'Track{number}', 'components': [{'type': 'TimelineTrack', 'actor': f'#{actor}'}, *events]}
                                 for number, (actor, events) in enumerate(tracks.items())]})
    return {'settings': base['settings'], 'objects': objects}, before
