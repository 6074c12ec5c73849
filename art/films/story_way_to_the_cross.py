from stage import Shot, crowd, does, dressed, glide, light, look, mood, move, near, show, talk, thing, together, turn, walk, who

MUSIC, AROUND, COVER = 'OliveGarden', None, 1
TOPICS = ('easter', 'night', 'friends')
ROAD, CITY, HILL = 'way_to_the_cross_area1', 'way_to_the_cross_area2', 'way_to_the_cross_area3'
FREE = ('OnFoot', 'AtThePost', 'Colt', 'TheKing', 'ThePeople', 'InTheCity', 'TheyCheer', 'Priest')
QUIET = {'sky': 'Materials/Sky/Golden'}
POWERFUL = [dressed(('Man', 'Old', 'Wine', 'Olive'), 'Priest', 130.4, 0, 1, 160, mood=-0.5), dressed(('Man', 'Turban', 'Dusk', 'Caucasian'), 'Second', 128.9, 0, 1.3, 130, mood=-0.5), dressed(('Man', 'Headcloth', 'Wine', 'Bronze'), 'Third', 132, 0, 1.3, 220, mood=-0.5)]
GREY = ('OnTheRoad', 'BehindTheHills', 'WhoIsSad')


def riding(x, z=4):
    """What walks looks where it goes, so the donkey stands across."""
    return {'name': 'Ride', 'position': [x, 0, z], 'rotation': [0, 90, 0], 'components': ['NPCController'], 'children': [{'name': 'Straight', 'rotation': [0, -90, 0], 'children': [thing('VUV/Props/RidingJesus', 0, 0, 0)]}]}


def carrying_the_cross(x, z=4):
    """The cross goes along with him."""
    return [who('Jesus', x, 0, z, 90), {'name': 'Cross', 'position': [x - 0.05, 1.3, z], 'rotation': [0, 90, 0], 'components': ['NPCController'],
                                         'children': [{'name': 'Straight', 'rotation': [0, -90, 0], 'children': [thing('Scenery/Easter/CarriedCross', 0, 0, 0)]}]}]


def go(x, time, far, speed, z=4):
    return walk('Jesus', time, x + far, 0, z, speed) + walk('Cross', time, x + far - 0.05, 1.3, z, speed)


SHOTS = [
    Shot('', ROAD, glide(((111, 6.4, -19), (116, 5, 8)), ((116, 5.6, -16), (120, 4.8, 8))), without=FREE),
    Shot('Into the city', ROAD, glide(near(106, 2, 4, 13, -1, 0.8), near(109.4, 1.9, 4, 11, 0, 0.5)), without=(*FREE, 'Ground'), fade=0.8, add=[riding(105), who('Peter', 102.4, 0, 4.4, 90), who('John', 101, 0, 4, 90)],
         acts=walk('Ride', -0.3, 124, 0, 4, 0.9) + walk('Peter', -0.3, 121.4, 0, 4.4, 0.9) + walk('John', -0.3, 120, 0, 4, 0.9)),
    Shot('The people laid', ROAD, glide(near(128.6, 1.4, 4, 9.6, -0.6, 0.7), near(130, 1.3, 4, 8, 0, 0.4)), without=FREE, add=[riding(125.4), *crowd(129.6, 0, 5.6, 215, 5, 2, 1)],
         acts=walk('Ride', -0.3, 140, 0, 4, 0.9) + does('Crowd2', 0.2, 'Kneel') + does('Crowd4', 0.7, 'Wave') + does('Crowd6', 1.2, 'Wave')),
    Shot('and sang', ROAD, glide(near(131, 1.4, 4.4, 8.8, -0.3, 0.2), near(131.1, 1.4, 4.4, 8, 0, 0.1)), without=FREE, add=[thing('VUV/Props/Cheering', 129.4, 0, 4.4), thing('VUV/Props/Cheering', 132.8, 0, 4.8)]),
    Shot('But some powerful', ROAD, glide(near(130.4, 1.5, 1, 6, 0.3, 0.1), near(130.4, 1.5, 1, 5, 0, 0)), without=FREE, add=POWERFUL, acts=talk('Priest', 1.6, 2)),
    Shot('We must get', ROAD, glide(near(130.5, 1.6, 1, 4.8, -0.2, 0), near(130.5, 1.6, 1, 4.3, 0, 0)), without=FREE, add=POWERFUL, acts=turn('Priest', 0, 'Second') + talk('Priest', 0.2, 2)),
    Shot('The last supper', CITY, glide(near(103.4, 7.3, 1, 8, -0.4, 0.4), near(103.2, 7.1, 1, 6, 0, 0.2)), fade=0.7, without=('OnTheStreet', 'Carrier'), acts=does('JesusAtSupper', 1.4, 'Kneel')),
    Shot('“Love each', CITY, glide(near(102.6, 7, 0.9, 5.1, 0.2, 0.1), near(102.6, 7, 0.9, 4.5, 0, 0.1)), without=('OnTheStreet', 'Carrier'), acts=does('JesusAtSupper', -1.6, 'Kneel') + look('PeterAtSupper', -0.5, 'JesusAtSupper')),
    Shot('He shared bread', CITY, glide(near(105.5, 7.2, 1.4, 9, -0.2, 0.2), near(105.5, 7.2, 1.4, 8.4, 0, 0.1)), without=('OnTheStreet', 'Carrier', 'Basin', 'Andrew'), put={'JesusAtSupper': (0.8, 0, 1.8, 180)}, acts=talk('JesusAtSupper', 0.3, 2)),
    Shot('“I give my life', CITY, glide(near(105.8, 7.5, 1.7, 4.8, 0.2, 0), near(105.8, 7.5, 1.7, 3.8, 0, 0)), without=('OnTheStreet', 'Carrier', 'Basin', 'John'), put={'JesusAtSupper': (0.8, 0, 1.8, 180)}, acts=talk('JesusAtSupper', 0, 4)),
    Shot('Later he prayed', CITY, glide(near(162, 1.8, 1.5, 13, -1, 0.8), near(162.4, 1.6, 1.5, 10, 0, 0.4)), fade=0.7, put={'JesusPrays': (162.8, 0, 1.1, 120)}, without=('PeterSleeps', 'JohnSleeps'), acts=does('JesusPrays', -1.6, 'Kneel')),
    Shot('He was very sad', CITY, glide(near(162.8, 1.1, 1.1, 4.8, 0.2, 0.1), near(162.9, 1.1, 1.1, 3.9, 0, 0.1)), put={'JesusPrays': (162.8, 0, 1.1, 130)}, without=('PeterSleeps', 'JohnSleeps'), acts=does('JesusPrays', -1.6, 'Kneel')),
    Shot('His friends wanted', CITY, glide(near(158.6, 0.7, 0.6, 7, -0.3, 1.5), near(158.3, 0.5, 0.5, 5.8, 0, 1.1)), without=('JesusPrays',), put={'PeterSleeps': (158, -0.54, 0.2, 90), 'JohnSleeps': (160.3, -0.54, 0.5, 90)},
         add=[thing('Scenery/Land/DuskMiddle', 159, -0.03, 3.2, size=(14, 1, 1.8))]),
    Shot('Then soldiers came', CITY, glide(near(175.8, 1.6, 1.3, 9.4, -0.3, 0.2), near(176.2, 1.6, 1.3, 8.8, 0, 0.1)), shown=('TheyCome',), put={'JesusPrays': (172.6, 0, 1.2, 95), 'TheyCome': (176, 0, 1.3, 0)}, add=[dressed(('Soldier', 'Helmet', 'Soldier', 'Olive'), f'Soldier{i}', 178.2 + 1.3 * i, 0, 0.9, 265) for i in range(2)], acts=walk('JesusPrays', 0.8, 174.3, 0, 1, 0.9)),
    Shot('“You are his', CITY, glide(near(150.9, 1.5, 1, 7.2, -0.3, 0.2), near(150.9, 1.5, 1, 6.2, 0, 0.1)), without=('InTheGarden',), fade=0.4, add=[thing('VUV/Props/Fire', 151.3, 0, 1.6), who('Peter', 152.6, 0, 0.9, 250), *crowd(149.2, 0, 0, 100, 2, 3, 0.9)], acts=talk('Crowd4', 0, 2) + talk('Crowd3', 0.8, 2)),
    Shot('Peter was afraid', CITY, glide(near(152.6, 1.5, 0.9, 4.4, 0.2, 0), near(152.6, 1.5, 0.9, 3.6, 0, 0)), without=('InTheGarden',), add=[thing('VUV/Props/Fire', 150.9, 0, 1.6), who('Peter', 152.6, 0, 0.9, 205, mood=-0.5)], acts=talk('Peter', 1.4, 4)),
    Shot('Then a rooster', CITY, glide(near(154, 1.3, 1, 5.4, 0.2, 0.1), near(154, 1.5, 1, 8, 0, 0.4)), without=('InTheGarden',), add=[who('Peter', 154, 0, 1, 140)], acts=mood('Peter', 0.6, -1, 0.8)),
    Shot('The cross', HILL, glide(near(5, 1.8, 4, 12, -1, 0.7), near(7.6, 1.7, 4, 10.4, 0, 0.4)), without=GREY, fade=0.8, add=carrying_the_cross(4.4), acts=go(4.4, 0.2, 12, 0.6)),
    Shot('A man called Simon', HILL, glide(near(8.4, 1.6, 4, 8.4, 0.4, 0.3), near(9, 1.6, 4, 7.4, 0, 0.2)), without=GREY, add=[*carrying_the_cross(8), dressed(('Man', 'Curls', 'Moss', 'Umber'), 'Helper', 11.8, 0, 3.4, 265)],
         acts=go(8, 1.6, 9, 0.6) + walk('Helper', -0.3, 6.4, 0, 4.6, 2.6)),
    Shot('Outside the city', HILL, glide(((95, 3, -13), (97.4, 2.6, 8)), ((96.6, 2.7, -10), (97.8, 2.8, 8))), without=('OnTheRoad', 'BehindTheHills'), fade=0.7),
    Shot('Jesus prayed', HILL, glide(((97.6, 2.6, -6.4), (98, 3.2, 9)), ((98, 2.8, -4.6), (98, 3.6, 9))), without=('OnTheRoad', 'BehindTheHills', 'AtTheHill')),
    Shot('At noon it', HILL, glide(((97, 2.6, -11.6), (97.8, 2.8, 9)), ((97.2, 2.7, -10.6), (98, 3, 9))), without=('OnTheRoad', 'BehindTheHills'), fade=0.4, acts=show('Night', 0.5)),
    Shot('His friends laid', HILL, glide(near(133.2, 1.8, 3, 12.4, -0.6, 0.5), near(133.4, 1.7, 3, 11.4, 0, 0.3)), fade=0.8, acts=move('Stone', 1, -3, 0, 0, 3.2), sounds=[(1, 'Level/gate', 0.15)]),
    Shot('They thought', HILL, glide(near(130.6, 1.4, 1.4, 7, -0.4, 0.2), near(130.6, 1.4, 1.4, 6, 0, 0.1)), put={'Stone': (0, 1.2, -0.7)}, add=[who('John', 131.4, 0, 1.2, 110, mood=-1)]),
    Shot('But it wasn', HILL, glide(near(143.6, 0.8, 1.2, 6.6, 0.2, 0.6), near(143.6, 0.6, 1.2, 4.8, 0, 0.4)), shown=('TheFirstGreen',), fade=0.9, sky={'sky': 'Materials/Sky/Dawn'}, sounds=[(0.6, 'Level/blossom_4', 0.4)]),
]
