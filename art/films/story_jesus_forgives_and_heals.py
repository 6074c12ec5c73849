from stage import BEARERS, Shot, bearers, carry, crowd, does, dressed, glide, holding, light, look, mood, move, near, show, sparkle, talk, thing, turn, walk, who

MUSIC, AROUND, COVER = 'FourFriends', 'market', 8
TOPICS = ('well', 'friends')
STREET, HOUSE, HOME = 'jesus_forgives_and_heals_area1', 'jesus_forgives_and_heals_area2', 'jesus_forgives_and_heals_area3'
ON_THE_STREET = ('Friends', 'AtTheStart', 'AtTheDoor', 'FourFriends', 'Listeners')
PATCHES = ('Whole', 'Cracked', 'HalfOpen', 'Open')
EMPTY = ('FourFriends', 'People', 'Spot', 'ToOpen', 'BenjaminWalks')


def roof(*left):
    """Without what the roof looks like at other times."""
    return (*EMPTY, *(patch for patch in PATCHES if patch not in left))


LISTENERS = [*crowd(76, 0, 0.4, 90, 5, 2, 0.9, sits=True), *crowd(89.4, 0, 0.3, 262, 3, 7, 0.9)]
FULL = [*LISTENERS, *crowd(80, 0, -0.5, 75, 3, 10, 0.9, sits=True), *crowd(83.9, 0, 0.4, 255, 5, 13, 0.95)]
DUST = {'name': 'Dust', 'active': False, 'position': [85, 4.3, 0.8], 'components': [
    {'type': 'ParticleSystem', 'look': 'Materials/Effects/Puff', 'looping': False, 'duration': 2.4, 'rate': 12, 'box': [1.8, 0, 0.4], 'spread': 50, 'speed': [0.3, 1], 'life': [0.8, 1.5],
     'size': [0.3, 0.7], 'colors': ['#EAD3AC'], 'colorOverLife': ['#FFFFFFB0', '#FFFFFF00']}]}
# He lies in the room, at the feet of Jesus.
LIES = [thing('Scenery/CarriedMat', 85, 0.12, 1.1, name='Mat'), thing('VUV/Props/Benjamin', 85.98, -0.4, 1.1, 90, 'Benjamin')]


def by_the_mat(turn):
    """Jesus, with no shelf behind his head."""
    return {'Jesus': (-2.1, 0, 1.1, turn), 'Chamber20': (2.3, 0, 0)}


def goes_home(x, z):
    """With his mat in his arms."""
    return holding(thing('VUV/Props/Benjamin', x, 0, z, 90, 'Benjamin', **{'NPCController.Mood': 0}), thing('Scenery/RolledMat', 0, 0.08, 0.1, 40))


SHOTS = [
    Shot('', STREET, glide(((8, 5, -17), (12, 4, 10)), ((13, 4.4, -15), (16, 4, 10))), without=ON_THE_STREET),
    Shot('No room at the door', HOUSE, glide(near(82.6, 1.5, 1, 10, -0.6, 0.4), near(83, 1.5, 1, 8, 0, 0.2)), without=(*roof('Whole'), 'Seated'), fade=0.7, add=FULL, acts=talk('Jesus', 1.4, 5)),
    Shot('and nobody could', STREET, glide(near(167, 1.8, 1.5, 11, -1.5, 0.8), near(167.4, 1.7, 1.5, 9, 0, 0.5)), without=ON_THE_STREET,
         add=[*crowd(164.6, 0, 0.4, 10, 6, 0, 0.95), *crowd(165.4, 0, 1.4, 5, 5, 6, 0.95)]),
    Shot('Then four men', STREET, glide(near(138, 1.2, 1, 9.4, -1, 0.6), near(141, 1.2, 1, 8.6, 0, 0.4)), without=ON_THE_STREET, add=bearers(136, 0, 1), acts=carry(136, 0, 1, 0, 14)),
    Shot('because he couldn', STREET, glide(near(139.3, 1.1, 1, 7, -0.2, 0.5), near(141.6, 1.1, 1, 6.6, 0, 0.4)), without=ON_THE_STREET, add=bearers(139, 0, 1), acts=carry(139, 0, 1, -0.4, 14)),
    Shot('A hole in the roof', STREET, glide(near(161.8, 1.6, 1, 12.2, 0.2, 0.5), near(161.8, 1.6, 1, 11.6, 0, 0.3)), without=ON_THE_STREET, fade=0.5,
         add=[*bearers(159.4, 0, 0.9), *crowd(164.8, 0, 0.6, 20, 6, 0, 0.9)], acts=talk('First', 1.6, 2.4)),
    Shot('Then let', STREET, glide(near(158, 1.6, 1, 6, 0.2, 0), near(158, 1.9, 1, 5.4, 0, -0.2)), without=ON_THE_STREET, add=bearers(159.4, 0, 0.9), acts=turn('Third', -0.2, (159, 0, -4)) + does('Third', 0.1, 'Wave')),
    Shot('They carried him', HOUSE, glide(near(81.8, 5, 1, 10, -1, 0.6), near(84.6, 4.9, 1, 9, 0, 0.4)), without=roof('Whole'), add=[*bearers(80, 4, 0.9), DUST], acts=carry(80, 4, 0.9, 0, 3.2, 1.5)),
    Shot('roof and made', HOUSE, glide(near(85, 4.6, 1, 9, 0.6, 0.6), near(85, 4, 1, 11, 0, 0.4)), without=roof(*PATCHES), add=[*LISTENERS, *bearers(85, 4, 0.9, 0.9), DUST],
         acts=[act for patch in PATCHES[1:] for act in show(patch, -0.4, False)] + show('Dust', 0) + show('Whole', 0.5, False) + show('Cracked', 0.5) + show('Cracked', 1.1, False) + show('Open', 1.1) + look('Jesus', 0.4, 'Mat'),
         sounds=[(0.4, 'Level/rock_smash', 0.25)]),
    Shot('Slowly, slowly', HOUSE, glide(near(85, 3.4, 1, 12.6, 0.6, 0.4), near(84.8, 2.2, 1, 9.4, 0, 0.2)), without=roof('Open'), add=[*LISTENERS, *bearers(85, 4, 0.9, 0.7)],
         acts=move('Mat', 0, 0, -4.2, 0, 5.4) + look('Jesus', 0, 'Mat')),
    Shot('Jesus saw how', HOUSE, glide(near(85, 5.1, 0.8, 6.6, 0.4, 0.6), near(85, 5.1, 0.8, 5.6, 0, 0.5)), without=roof('Open'),
         add=[dressed(('Man', 'Curls', 'Leaf', 'Umber'), 'First', 86.5, 4, 0.7, 215), dressed(('Man', 'Headcloth', 'Wine', 'Caucasian'), 'Second', 87.4, 4, 1.2, 225),
              dressed(('Man', 'Turban', 'Dusk', 'Bronze'), 'Third', 83.4, 4, 0.7, 140), dressed(('Man', 'Old', 'Moss', 'Olive'), 'Fourth', 82.5, 4, 1.2, 130)],
         acts=[act for name in BEARERS for act in look(name, -0.5, (85, 1, 0.4))] + does('First', 1, 'Wave')),
    Shot('He said to the man', HOUSE, glide(near(84, 1.1, 1, 6, -0.2, 0.5), near(84, 1.05, 1, 4.8, 0, 0.4)), without=(*roof('Open'), 'Peter'), add=[*LISTENERS, *LIES], put=by_the_mat(120),
         acts=look('Jesus', -0.6, 'Mat') + does('Jesus', 0, 'Kneel')),
    Shot('Get up', HOUSE, glide(near(88.7, 1.4, 1.2, 5.4, -0.4, 0.1), near(88.7, 1.45, 1.2, 4.2, 0, 0)), without=roof('Open'), fade=0.4, put={'Teacher': (3.1, 0, 1.3, 235)},
         acts=look('Teacher', 2, (89.6, 1.6, 1)) + mood('Teacher', 3, -0.5, 1)),
    Shot('Jesus knew what', HOUSE, glide(near(82.9, 1.5, 1.1, 4.4, 0.2, 0), near(82.9, 1.5, 1.1, 3.5, 0, 0)), without=(*roof('Open'), 'Peter'), put=by_the_mat(150), acts=look('Jesus', 0.4, (86, 1.5, -1))),
    Shot('What is easier', HOUSE, glide(near(86, 1.2, 1, 9, 0.3, 0.3), near(86, 1.2, 1, 8.4, 0, 0.2)), without=roof('Open'), add=LIES, put=by_the_mat(105), acts=talk('Jesus', 0, 6)),
    Shot('I want you to know', HOUSE, glide(near(82.9, 1.5, 1.1, 4, -0.3, 0), near(82.9, 1.5, 1.1, 3.4, 0, 0)), without=(*roof('Open'), 'Peter'), put=by_the_mat(165), acts=talk('Jesus', 0, 3)),
    Shot('And he told the man', HOUSE, glide(near(84.2, 1.1, 1, 6.4, 0, 0.4), near(84.3, 1, 1, 5.4, 0, 0.3)), without=(*roof('Open'), 'Peter'), add=[*LISTENERS, *LIES], put=by_the_mat(115),
         acts=look('Jesus', -0.4, 'Mat') + talk('Jesus', 0, 4)),
    Shot('The man stood up', HOUSE, glide(near(84.6, 1.1, 1, 6.2, 0.2, 0.3), near(84.8, 1.3, 1, 5.6, 0, 0.2)), without=roof('Open'), add=[*LISTENERS, *LIES, sparkle(85.4, 1.2, 0.4)], put=by_the_mat(105),
         acts=mood('Benjamin', 0, 0, 0) + move('Benjamin', 0.4, 0, 0.4, 0, 1.2) + show('Sparkle', 0.7), sounds=[(0.7, 'Level/item_pickup', 0.3)]),
    Shot('He rolled up his', HOUSE, glide(near(86.6, 1.3, 1, 7, -0.4, 0.3), near(88.4, 1.3, 1, 6.6, 0, 0.2)), without=roof('Open'), put=by_the_mat(105),
         add=[*LISTENERS, goes_home(85.2, 0.5)],
         acts=walk('Benjamin', 0.2, 94, 0, 0.3, 1.7) + does('Jesus', 0.4, 'Wave')),
    Shot('Everybody was amazed', HOUSE, glide(near(79.3, 1.1, 1, 7.6, -0.4, 0.4), near(79.3, 1.1, 1, 7, 0, 0.3)), without=(*roof('Open'), 'Seated', 'Peter', 'Jesus'),
         add=crowd(77, 0, 0.2, 165, 6, 0, 0.95), acts=[act for i in range(6) for act in does(f'Crowd{i}', 0.3 * i, 'Wave')]),
    Shot('and they thanked', HOME, glide(near(150.4, 1.5, 1, 7, -0.8, 0.3), near(154, 1.5, 1, 9, 0, 0.6)), without=('OnTheWay', 'Things', 'Benjamin'), fade=0.5,
         add=[thing('Scenery/Land/HillMiddle', 154, -0.03, 3.2, size=(14, 1, 1.8)), goes_home(148, 0.9)],
         acts=walk('Benjamin', 0, 153, 0, 0.9, 2.4) + does('Hannah', 0.8, 'Wave') + does('Mother', 1.2, 'Wave') + does('Brother', 0.5, 'Wave')),
]
