from stage import Shot, carrying, crowd, does, dressed, glide, light, look, mood, near, show, sparkle, talk, thing, together, turn, walk, who

MUSIC, AROUND, COVER = 'LampsAtTheDoor', 'birds', 10
TOPICS = ('well', 'night', 'friends')
MORNING, EVENING, NIGHT = 'at_peters_house_area1', 'at_peters_house_area2', 'at_peters_house_area3'
FRIENDS = ('Jesus', 'Peter', 'Andrew', 'James', 'John')
LANES = (0.7, 0.2, 1.1, 0.5, 1.2)
KNOCK = 'Level/door_knock'
DAWN = {'sky': 'Materials/Sky/Dawn', 'fogColor': '#FBE0C4', 'light': '#FFF0DA', 'ambientLight': '#86807E'}
GOLDEN = {'Mountains:MeshRenderer.color': '#F0C6B4', 'HillsFar:MeshRenderer.color': '#E2C49C', 'HillsMiddle:MeshRenderer.color': '#C2CB92', 'HillsNear:MeshRenderer.color': '#A2C882', 'Bank:MeshRenderer.color': '#86BE6E',
          'Surface:MeshRenderer.color': '#FFE2C4'}
OUTSIDE = ('People', 'InTheHouse')
LAMP = [light(103.6, 2, 6.6, 9, '#FFC070', 'Glow')]


def group(x, spread=1.35, facing=90, y=0):
    return [who(name, x - spread * i, y, LANES[i], facing) for i, name in enumerate(FRIENDS)]


def on(x, spread=1.35, time=-0.4, speed=1.4, y=0):
    return together(FRIENDS, time, [(x - spread * i, y, LANES[i]) for i in range(5)], speed, 0)


SHOTS = [
    Shot('', MORNING, glide(((82, 4.8, -17), (85, 3.8, 8)), ((85, 4.2, -15), (88, 3.4, 8))), without=OUTSIDE),
    Shot('Somebody is ill', MORNING, glide(near(96.6, 1.5, 1, 11, -1, 0.7), near(106.2, 1.4, 1, 9.6, 0, 0.4)), without=OUTSIDE, fade=0.7, add=group(97.8), acts=on(114)),
    Shot('James and John came', MORNING, glide(near(98, 1.4, 1, 6, 0, 0.2), near(100.4, 1.4, 1, 6, 0, 0.2)), without=OUTSIDE, add=group(101.6), acts=on(118)),
    Shot('But nobody stood', MORNING, glide(near(103.2, 1.6, 1.4, 10, 0.8, 0.6), near(103.6, 1.5, 1.4, 8.4, 0, 0.3)), without=OUTSIDE,
         add=[who('Jesus', 104.4, 0, 0.8, 280), who('Peter', 102.9, 0, 1.3, 300), who('Andrew', 105.8, 0, 1.1, 270)], acts=turn('Peter', 1, 'Jesus') + mood('Peter', 1.4, -0.5, 0.6)),
    Shot('The mother of Peter', MORNING, glide(near(113.6, 1.2, 1.1, 7.6, 0.4, 0.6), near(114.2, 0.9, 1.1, 5.4, 0, 0.4)), without=('People', 'Jesus', 'Peter')),
    Shot('Jesus went to her', MORNING, glide(near(113.8, 1.2, 1.1, 6.6, -0.3, 0.4), near(114, 1, 1.1, 5.2, 0, 0.3)), without=('People', 'Peter'), put={'Jesus': (110.8, 0, 1.1, 95)},
         acts=walk('Jesus', -0.4, 112.7, 0, 1.1, 1.3) + does('Jesus', 1.5, 'Kneel') + look('Jesus', 0.4, 'Ill')),
    Shot('At once the fever', MORNING, glide(near(114.4, 1.1, 1.1, 6, 0.3, 0.3), near(114.8, 1.2, 1.1, 5.4, 0, 0.2)), without=('People', 'Peter'), put={'Jesus': (112.7, 0, 1.1, 95), 'PetersWife': (113.4, 0, 1.95, 170)},
         add=[sparkle(115, 1.2, 0.4)], acts=does('Jesus', -1.4, 'Kneel') + mood('Ill', 0, 0, 0) + mood('PetersWife', 0.6, 0, 0.6) + show('Sparkle', 0.5), sounds=[(0.5, 'Level/item_pickup', 0.3)]),
    Shot('She felt so well', MORNING, glide(near(113.4, 1.2, 1, 7.8, -0.4, 0.3), near(114, 1.1, 1, 7, 0, 0.2)), without=('People', 'Ill', 'PetersWife', 'Jesus', 'Peter', 'Bed', 'CookingPot'),
         add=[carrying(dressed(('Woman', 'Bun', 'Teal', 'Olive'), 'Hostess', 110.4, 0, 0.4, 90)), who('Jesus', 114.6, 0, 0.8, 235, sits=True), who('Peter', 116, 0, 1.1, 240, sits=True)],
         acts=walk('Hostess', -0.2, 113.2, 0, 0.4, 1) + does('Peter', 2, 'Wave')),
    Shot('A house full', EVENING, glide(near(106, 2, 6, 15, 1.4, 0.9), near(105, 1.8, 6, 12.6, 0, 0.6)), without=('AtPetersDoor', 'People', 'Lamps'), fade=0.7,
         add=[thing('Scenery/Capernaum/HouseWide', 106.6, 0, 9.2, size=(1.5, 1.5, 1)), *LAMP, *crowd(99.6, 0, 5.4, 90, 2, 2, 0.9)], acts=[a for i in (2, 3) for a in walk(f'Crowd{i}', 0.2, 103 + (i - 2) * 0.9, 0, 6, 1.2)],
         sounds=[(5.2, KNOCK, 0.5)]),
    Shot('And another one. And', EVENING, glide(near(104.4, 1.5, 6, 8, -0.6, 0.3), near(104.8, 1.5, 6, 6.8, 0, 0.2)), without=('AtPetersDoor', 'People', 'Lamps'),
         add=[thing('Scenery/Capernaum/HouseWide', 106.6, 0, 9.2, size=(1.5, 1.5, 1)), *LAMP, *crowd(102.8, 0, 5.6, 60, 4, 2, 0.9)], sounds=[(0.1, KNOCK, 0.5), (1.2, KNOCK, 0.6)]),
    Shot('Soon the whole', EVENING, glide(near(107, 2.2, 4, 16, -2, 1.8), near(107.4, 1.9, 4, 13.4, 0, 1.2)), without=('People', 'Lamps')),
    Shot('Some had carried', EVENING, glide(near(106, 0.9, 3.5, 5.6, -0.3, 0.6), near(106, 0.8, 3.5, 4.8, 0, 0.5)), without=('People', 'Lamps', 'Jesus'), acts=does('Sad', 0, 'Talk')),
    Shot('some had brought', EVENING, glide(near(96.2, 1.4, 4.4, 6, -0.3, 0.1), near(96.4, 1.4, 4.4, 5.2, 0, 0.1)), without=('AtPetersDoor', 'People', 'Lamps'),
         add=[dressed(('Woman', 'Veil_Linen', 'Wine', 'Caucasian'), 'Grandmother', 95.8, 0, 4.4, 110, mood=-0.6), *crowd(97, 0, 4.5, 130, 1, 3)]),
    Shot('some held their', EVENING, glide(near(110.2, 1.2, 3.4, 6, 0.3, 0.1), near(110.4, 1.2, 3.4, 5.5, 0, 0.1)), without=('People', 'Lamps', 'Jesus', 'OnTheMat', 'Bed')),
    Shot('Nobody was sent', EVENING, glide(near(105.2, 1.3, 3.5, 7, -0.4, 0.5), near(105.2, 1.2, 3.5, 6.2, 0, 0.3)), without=('People', 'Lamps'),
         acts=does('Jesus', -0.6, 'Kneel') + mood('OnTheMat', 1.4, 0, 0) + does('Jesus', 2.6, 'Rise')),
    Shot('and he made many', EVENING, glide(near(109.3, 1.4, 3.5, 8.4, -0.4, 0.4), near(109.5, 1.4, 3.5, 7.6, 0, 0.2)), without=('People', 'Lamps', 'Bed', 'OnTheMat'), put={'Jesus': (107.6, 0, 3.5, 100)},
         acts=mood('Sad', 0.2, 0, 0.6) + mood('SadChild', 0.5, 0, 0.6) + does('Sad', 1, 'Wave') + does('SadChild', 1.2, 'Wave')),
    Shot('Before the sun', NIGHT, glide(near(4, 1.7, 1, 11, -1, 0.7), near(7, 1.6, 1, 10, 0, 0.5)), without=('People', 'Footprints'), fade=0.8, add=[who('Jesus', 2.2, 0, 0.4, 90)], acts=walk('Jesus', 0.6, 12, 0, 0.4, 1)),
    Shot('He went out to', NIGHT, glide(near(96, 7.9, 1, 15, -1, 1), near(98, 7.6, 1, 11, 0, 0.6)), acts=does('Jesus', -2, 'Kneel')),
    Shot('and talked with', NIGHT, glide(near(99, 7, 1.2, 4.6, 0.3, 0.2), near(99, 7, 1.2, 3.8, 0, 0.1)), put={'Jesus': (99, 6, 1.2, 130)}, acts=does('Jesus', -2, 'Kneel') + look('Jesus', 0, (102, 9.4, -3))),
    Shot('Peter and the others', NIGHT, glide(near(83, 7.5, 1, 9, -0.6, 0.4), near(88.4, 7.5, 1, 9, 0, 0.3)), without=('People', 'Footprints'), sky=DAWN, land=GOLDEN, fade=0.5, add=[who('Peter', 81.4, 6, 0.4, 90), who('Andrew', 79.8, 6, 0.9, 90)],
         acts=walk('Peter', -0.3, 96, 6, 0.4, 2.4) + walk('Andrew', -0.3, 94, 6, 0.9, 2.4)),
    Shot('There you are', NIGHT, glide(near(97.6, 7.5, 1.2, 8, -0.3, 0.3), near(97.8, 7.4, 1.2, 6.6, 0, 0.1)), sky=DAWN, land=GOLDEN, put={'Jesus': (99, 6, 1.2, 250), 'PeterComes': (94.4, 6, 1, 90)}, shown=('PeterComes',),
         add=[who('Andrew', 93, 6, 1.4, 90)], without=('People',), acts=walk('PeterComes', -0.4, 97.2, 6, 1, 2.2) + talk('PeterComes', 1.2, 4)),
    Shot('“Then let', NIGHT, glide(near(99, 7.5, 1.2, 4.8, 0.2, 0), near(99, 7.5, 1.2, 3.8, 0, 0)), sky=DAWN, land=GOLDEN, put={'Jesus': (99, 6, 1.2, 205)}, acts=talk('Jesus', 0, 4)),
    Shot('People there should', NIGHT, glide(near(96.8, 7.6, 1.2, 9.4, -0.3, 0.5), near(106, 7.8, 1.2, 13, 0, 1)), sky=DAWN, land=GOLDEN, without=('People', 'TheQuietPlace'), add=group(99, 1.3, 90, 6), acts=on(116, 1.3, 0.8, 1.3, 6) + talk('Jesus', 0, 2.4)),
]
