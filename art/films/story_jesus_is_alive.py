from stage import Shot, carrying, crowd, does, glide, holding, light, look, mood, move, near, show, sparkle, talk, thing, together, turn, walk, who

MUSIC, AROUND, COVER = 'EasterMorning', 'birds', 6
TOPICS = ('easter', 'angels', 'friends')
GARDEN, ROAD = 'jesus_is_alive_area1', 'jesus_is_alive_area2'
WOMEN = ('Salome', 'Joanna', 'Magdalene')
EMPTY = ('TheWomen', 'AtTheTomb', 'Angel', 'OtherAngel', 'Mary', 'Jesus', 'Flowers')
NOBODY = ('Friends', 'Emmaus', 'TheFriends')
INSIDE = ('Friends', 'TheFriends', 'JesusAtTable', 'CleopasAtTable', 'FriendAtTable', 'Supper')
FLASH = [thing('VUV/Props/LightFromHeaven', 107.4, 1.6, 1.2, name='Flash'), thing('VUV/Props/LightFromHeaven', 110.2, 1.6, 1.2, name='OtherFlash')]
for one in FLASH:
    one['active'] = False


def jar(name, x, y, z, turn, **more):
    return carrying(who(name, x, y, z, turn, **more), 'Scenery/Trophies/Jar', -0.2, 0.06, 1.3)


def women(x, turn=90, apart=1.2, **more):
    return [jar(name, x - apart * i, 0, (0.5, 1, 0.2)[i], turn, **more) for i, name in enumerate(WOMEN)]


def together_there(x, time=0.0):
    """The friends in the city, in the evening."""
    return [who('Peter', x - 2.4, 0, 1, 110), who('Magdalene', x - 1.1, 0, 1.5, 120), who('John', x + 2.4, 0, 1, 250), who('James', x + 3.6, 0, 1.4, 250)]


SHOTS = [
    Shot('', GARDEN, glide(((6, 5.4, -17), (10, 4.4, 8)), ((10, 4.6, -15), (13, 4, 8))), without=EMPTY),
    Shot('The empty tomb', GARDEN, glide(near(100, 1.6, 1.5, 11, -1, 0.7), near(102.6, 1.5, 1.5, 9.4, 0, 0.4)), without=EMPTY, fade=0.8, add=women(99.4, mood=-0.4), acts=together(WOMEN, 0, ((104.6, 0, 0.5), (103.4, 0, 1), (102.2, 0, 0.2)), 0.9, 0)),
    Shot('They brought spices', GARDEN, glide(near(103.4, 1.2, 0.6, 5, -0.3, 0), near(103.4, 1.15, 0.6, 4.4, 0, 0)), without=EMPTY, add=women(104.6, 130), acts=look('Salome', 0.2, 'Joanna')),
    Shot('But the big stone', GARDEN, glide(near(106.8, 1.8, 3, 13, -1, 0.6), near(106.8, 1.7, 3, 11.8, 0, 0.3)), without=EMPTY, add=women(105, 80, 0.95), acts=does('Salome', 0.9, 'Wave')),
    Shot('and Jesus wasn', GARDEN, glide(near(108.4, 1.6, 3, 8, 0, 0.1), near(108.5, 1.5, 3, 5.6, 0, 0)), without=EMPTY),
    Shot('Two angels', GARDEN, glide(near(106.8, 1.7, 2, 11.4, -0.3, 0.2), near(106.8, 1.7, 2, 10.8, 0, 0.1)), without=('TheWomen', 'AtTheTomb', 'Mary', 'Jesus', 'Flowers'), add=[*women(105.1, 80, 0.95), *FLASH],
         acts=show('Angel', -0.1, False) + show('OtherAngel', -0.1, False) + show('Flash', 0) + show('OtherFlash', 0.2) + show('Angel', 0.6) + show('OtherAngel', 0.8) + talk('Angel', 3, 4)
         + [act for name in WOMEN for act in mood(name, 0.8, -0.7, 0.4)], sounds=[(0, 'Level/item_pickup', 0.35)]),
    Shot('He is alive', GARDEN, glide(near(108.6, 1.9, 2, 6.4, 0, 0), near(108.7, 2, 2, 5.6, 0, 0)), without=('TheWomen', 'AtTheTomb', 'Mary', 'Jesus', 'Flowers'), acts=does('Angel', 0.1, 'Wave') + does('OtherAngel', 0.4, 'Wave')),
    Shot('The women ran', GARDEN, glide(near(118, 1.6, 1.5, 9, -0.6, 0.4), near(121, 1.5, 1.5, 9, 0, 0.3)), without=EMPTY, add=[who(name, 116 - 1.3 * i, 0, (0.5, 1, 0.2)[i], 90) for i, name in enumerate(WOMEN)],
         acts=together(WOMEN, -0.4, ((136, 0, 0.5), (134.7, 0, 1), (133.4, 0, 0.2)), 3.4, 0)),
    Shot('Hardly anybody', ROAD, glide(near(175.9, 1.5, 1.2, 9.6, -0.4, 0.2), near(176, 1.5, 1.2, 9.2, 0, 0.1)), without=NOBODY, add=[who('Salome', 172.4, 0, 0.8, 100), *together_there(176)], acts=talk('Salome', -0.4, 2) + mood('James', 0.4, -0.5, 0.6) + look('John', 0.3, 'James')),
    Shot('But Peter got up', GARDEN, glide(near(102.6, 1.5, 1.5, 10, -0.5, 0.4), near(107, 1.5, 2, 9, 0, 0.2)), without=EMPTY, add=[who('Peter', 98, 0, 0.7, 90)], acts=walk('Peter', -0.3, 106.6, 0, 1, 3.2) + turn('Peter', 3.1, (108.4, 1, 3.4))),
    Shot('On the road', ROAD, glide(near(-3.6, 1.7, 4, 12.6, -1, 0.8), near(-0.6, 1.6, 4, 11, 0, 0.5)), without=NOBODY, fade=0.8, add=[who('Cleopas', -4, 0, 4, 90, mood=-1), who('Friend', -5.6, 0, 4.5, 90, mood=-1)],
         acts=walk('Cleopas', 0, 20, 0, 4, 0.9) + walk('Friend', 0, 18.4, 0, 4.5, 0.9)),
    Shot('Jesus came and', ROAD, glide(near(0.6, 1.6, 4, 10.6, -1, 0.4), near(3.4, 1.5, 4, 9.4, 0, 0.3)), without=NOBODY, add=[who('Cleopas', 1.4, 0, 4, 90), who('Friend', -0.2, 0, 4.6, 90), who('Jesus', -5, 0, 3.5, 90)],
         acts=walk('Cleopas', 0, 14, 0, 4, 0.9) + walk('Friend', 0, 12.4, 0, 4.6, 0.9) + walk('Jesus', 0, 3.6, 0, 3.4, 1.9)),
    Shot('He told them', ROAD, glide(near(1.8, 1.5, 4, 7, -0.5, 0.1), near(6, 1.5, 4, 6.4, 0, 0.1)), without=NOBODY,
         add=[who('Cleopas', 3.2, 0, 4, 90), who('Friend', 0, 0, 4, 90), who('Jesus', 1.6, 0, 3.9, 90), light(4, 1.1, 4.5, 3.4, '#FF9A6A')],
         acts=together(('Cleopas', 'Jesus', 'Friend'), -0.4, ((13.2, 0, 4), (11.6, 0, 3.9), (10, 0, 4)), 0.75, 0) + talk('Jesus', 0, 5) + look('Cleopas', 0.3, 'Jesus') + look('Friend', 0.5, 'Jesus')),
    Shot('“Stay with us', ROAD, glide(near(69.4, 1.6, 5, 10, -0.5, 0.4), near(69.6, 1.5, 5, 8.4, 0, 0.2)), without=NOBODY, sky={'sky': 'Materials/Sky/Sunset', 'light': '#FFDCC0'}, add=[who('Cleopas', 70.6, 0, 4.2, 250), who('Friend', 71.8, 0, 4.7, 250), who('Jesus', 68.8, 0, 4, 110)],
         acts=talk('Cleopas', 0, 2.4) + does('Friend', 1, 'Wave')),
    Shot('At supper he', ROAD, glide(near(122, 1.6, 1.4, 8.4, -0.4, 0.3), near(122, 1.5, 1.4, 6.4, 0, 0.1)), fade=0.5, without=('Friends', 'TheFriends'), acts=look('JesusAtTable', 0.6, (121.4, 4, -4)) + talk('JesusAtTable', 0.8, 2) + look('JesusAtTable', 3, (119.6, 1.5, 0))),
    Shot('Then they saw', ROAD, glide(near(122, 1.5, 1.4, 6.8, 0.2, 0.1), near(122, 1.45, 1.4, 6.5, 0, 0.1)), without=('Friends', 'TheFriends'),
         acts=mood('CleopasAtTable', 0, 1, 0.4) + does('CleopasAtTable', 0.2, 'Wave') + does('FriendAtTable', 0.5, 'Wave') + show('JesusAtTable', 1.9, False) + show('Gone', 1.9), sounds=[(1.9, 'Level/item_pickup', 0.3)]),
    Shot('They jumped up', ROAD, glide(near(167, 1.7, 2, 11, -0.6, 0.5), near(179, 1.6, 2, 11, 0, 0.4)), without=NOBODY, shown=('Night',), add=[who('Cleopas', 164.6, 0, 0.7, 90), who('Friend', 163.2, 0, 1.1, 90)],
         acts=together(('Cleopas', 'Friend'), -0.4, ((184, 0, 0.7), (182.6, 0, 1.1)), 2.6, 0)),
    Shot('Peace be with you', ROAD, glide(near(122.2, 1.5, 1.4, 8.8, -0.5, 0.3), near(122.2, 1.5, 1.4, 8, 0, 0.1)), without=INSIDE, fade=0.6,
         add=[*together_there(121.6), {**who('Jesus', 122, 0, 1.2, 180), 'active': False}, {**light(122, 1.2, 1.8, 6.5, '#FFE9A8'), 'active': False}],
         acts=talk('Peter', 0, 3) + talk('John', 1, 2) + show('Shine', 3) + show('Jesus', 3.3) + [a for n in ('Peter', 'Magdalene', 'John', 'James') for a in look(n, 3.6, (122, 1.6, 1.2))], sounds=[(3, 'Level/item_pickup', 0.3)]),
    Shot('They thought that', ROAD, glide(near(120.7, 1.45, 1.2, 5.6, -0.2, 0), near(120.7, 1.45, 1.2, 5, 0, 0)), without=INSIDE, add=[*together_there(121.6), who('Jesus', 122, 0, 1.2, 180), light(122, 1.2, 1.8, 6.5, '#FFE9A8')],
         acts=mood('Peter', 0, -0.6, 0.5) + mood('Magdalene', 0.2, -0.6, 0.5)),
    Shot('“Touch me', ROAD, glide(near(122, 1.5, 1.2, 6.9, 0.1, 0), near(122, 1.5, 1.2, 6.7, 0, 0)), without=INSIDE, add=[*together_there(122)[:3], who('Jesus', 122, 0, 1.1, 190), light(122, 1.2, 1.8, 6.5, '#FFE9A8')],
         acts=talk('Jesus', 0, 4)),
    Shot('They gave him', ROAD, glide(near(121.4, 1.3, 1.1, 5.4, -0.3, 0.1), near(121.4, 1.3, 1.1, 4.8, 0, 0.1)), without=INSIDE,
         add=[holding(who('Peter', 120.7, 0, 0.9, 110), thing('Scenery/Fish', 0, 0.06, 0.05, size=0.7)), who('Jesus', 122.2, 0, 1.1, 235), light(122.2, 1.2, 1.8, 6.5, '#FFE9A8')], acts=does('Jesus', 1, 'Wave')),
    Shot('“Tell people', ROAD, glide(near(122.5, 1.5, 1.3, 8.2, 0.2, 0), near(122.5, 1.5, 1.3, 8.8, 0, 0.3)), without=INSIDE, fade=0.4, add=[*together_there(122), who('Jesus', 122, 0, 1.1, 180), light(122, 1.2, 1.8, 6.5, '#FFE9A8')],
         acts=talk('Jesus', 0, 5) + does('Peter', 5, 'Wave') + does('Magdalene', 5.3, 'Wave') + does('John', 5.2, 'Wave')),
]
