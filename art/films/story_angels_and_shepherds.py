from stage import Shot, does, glide, light, look, mood, move, near, show, talk, thing, together, turn, walk, who

MUSIC, AROUND, COVER = 'StarryNight', 'crickets', 10
TOPICS = ('christmas', 'angels', 'night')
FIELDS, TOWN, HILLS = 'angels_and_shepherds_area1', 'angels_and_shepherds_area2', 'jesus_is_alive_area2'
FOLD = ('ByTheFire', 'People')
SHEPHERDS, SLEEPING = ('Jonah', 'Tobi', 'Amos'), ('Shepherds',)
BY_THE_FIRE = [thing('VUV/Props/Fire', 100.4, 0, 1.4), who('Jonah', 98.8, 0, 1, 120, sits=True), who('Tobi', 101.7, 0, 1, 240, sits=True), who('Amos', 102.8, 0, 1.3, 245, sits=True)]
STAND = [thing('VUV/Props/Fire', 101.3, 0, 1.8), who('Jonah', 98.6, 0, 0.9, 95), who('Tobi', 99.7, 0, 0.7, 95), who('Amos', 97.4, 0, 1.3, 95)]

SHOTS = [
    Shot('', TOWN, glide(((8, 5.4, -17), (13, 4.6, 8)), ((13, 4.6, -15), (17, 4.2, 8))), without=('Doors', 'Shepherds')),
    Shot('A bed of straw', 'way_to_the_cross_area1', glide(near(6, 1.9, 4, 13, -1, 0.8), near(9, 1.8, 4, 12, 0, 0.6)), without=('OnFoot', 'AtThePost'), fade=0.7,
         add=[{'name': 'Ride', 'position': [4, 0, 4], 'rotation': [0, 90, 0], 'components': ['NPCController'], 'children': [{'name': 'Straight', 'rotation': [0, -90, 0], 'children': [
             thing('VUV/Props/Donkey', 0, 0, 0), thing('Scenery/Easter/Saddle', 0, 0, 0), who('Mary', -0.06, 1.12, 0, 118, sits=True, size=0.96)]}]}, who('Joseph', 6, 0, 3.8, 90)],
         acts=walk('Ride', 0, 20, 0, 4, 1) + walk('Joseph', 0, 22, 0, 3.8, 1)),
    Shot('So Joseph and Mary', TOWN, glide(near(6.6, 1.9, 2, 12, -1, 1), near(10.4, 1.7, 2, 10, 0, 0.6)), without=('Doors', 'Shepherds'),
         add=[who('Joseph', 4.6, 0, 0.6, 90), who('Mary', 3.2, 0, 0.9, 90)], acts=together(('Joseph', 'Mary'), -0.5, ((16, 0, 0.6), (14.6, 0, 0.9)), 1.2, 0)),
    Shot('There Mary', TOWN, glide(near(98, 1.7, 1, 10, 0.8, 0.6), near(98, 1.5, 1, 8, 0, 0.3)), without=SLEEPING, acts=look('Mary', 0, 'ByTheManger') + look('Joseph', 0, 'ByTheManger')),
    Shot('She wrapped him', TOWN, glide(near(97.9, 0.95, 1.1, 5.4, -0.2, 0.5), near(98, 0.95, 1.1, 4.7, 0, 0.4)), without=SLEEPING, acts=look('Mary', -1, 'ByTheManger') + look('Joseph', -1, 'ByTheManger')),
    Shot('A light in the night', FIELDS, glide(near(98, 1.9, 2, 13, -1, 1), near(99.4, 1.7, 2, 11, 0, 0.7)), without=FOLD, fade=0.7, add=BY_THE_FIRE),
    Shot('looking after their', FIELDS, glide(near(90.8, 1.1, 3.6, 8.8, -0.4, 0.8), near(91.2, 1, 3.6, 7.8, 0, 0.6)), without=FOLD, add=[who('Tobi', 92.6, 0, 1.4, 300)], acts=does('Tobi', 0.4, 'Wave')),
    Shot('Suddenly an angel', FIELDS, glide(near(100.9, 1.6, 1, 10, 0, 0.3), near(100.9, 1.6, 1, 9, 0, 0.1)), without=('People', 'Jonah', 'Tobi', 'Amos', 'Fire'),
         add=STAND, acts=show('Flash', 0) + show('Angel', 0.6) + mood('Jonah', 0.7, -1, 0.3) + mood('Tobi', 0.7, -1, 0.3) + mood('Amos', 0.8, -1, 0.3), sounds=[(0, 'Level/item_pickup', 0.35)]),
    Shot('The shepherds were', FIELDS, glide(near(98.6, 1.2, 1, 6, 0.3, 0.1), near(98.8, 1.2, 1, 5, 0, 0)), without=('People', 'Jonah', 'Tobi', 'Amos', 'Fire'), shown=('Angel',), add=STAND,
         acts=mood('Jonah', -1, -0.7, 0) + mood('Tobi', -1, -0.6, 0) + mood('Amos', -1, -0.8, 0) + does('Jonah', 0.2, 'Kneel')),
    Shot('“Don\'t be afraid', FIELDS, glide(near(104, 1.9, 1.5, 5.4, -0.4, 0), near(104, 2, 1.5, 4, 0, 0)), without=('People', 'Jonah', 'Tobi', 'Amos'), shown=('Angel',), put={'Angel': (2, 0.45, 1.5, 215)}, acts=talk('Angel', 0, 6)),
    Shot('Today the one', FIELDS, glide(near(100.9, 1.6, 1, 9.2, 0.4, 0.1), near(100.9, 1.6, 1, 8.6, 0, 0.1)), without=('People', 'Jonah', 'Tobi', 'Amos', 'Fire'), shown=('Angel',), add=STAND, acts=talk('Angel', 0, 5)),
    Shot('This is how you', FIELDS, glide(near(98.9, 1.3, 1, 5.2, -0.2, 0), near(98.9, 1.3, 1, 4.7, 0, 0)), without=('People', 'Jonah', 'Tobi', 'Amos', 'Fire'), shown=('Angel',), add=STAND, acts=look('Tobi', 1, 'Jonah') + look('Jonah', 1.3, (101, 1.2, -0.4))),
    Shot('Then the whole sky', FIELDS, glide(((103, 6, -18), (103, 5.6, 0)), ((103, 8.4, -15), (103, 9, 0))), shown=('Choir', 'Angel'), without=('People',), fade=0.4, sounds=[(0.6, 'Level/gloria', 0.4)]),
    Shot('They sang', FIELDS, glide(((101, 8, -13), (102, 8.6, 0)), ((105, 9, -12), (104.6, 9.6, 0))), shown=('Choir', 'Angel'), without=('People',)),
    Shot('To Bethlehem', FIELDS, glide(near(99.4, 1.4, 1, 7, 0.2, 0.2), near(99.6, 1.4, 1, 6, 0, 0.1)), without=('People', 'Jonah', 'Tobi', 'Amos', 'Fire'), fade=0.6,
         add=[thing('VUV/Props/Fire', 100.4, 0, 1.9), who('Jonah', 98.4, 0, 0.9, 110), who('Tobi', 99.3, 0, 0.7, 180), who('Amos', 101.5, 0, 1, 250)], acts=talk('Jonah', 2, 4) + does('Tobi', 3.4, 'Wave')),
    Shot('They ran to', TOWN, glide(near(64, 1.7, 1, 11, -1, 0.7), near(68.4, 1.6, 1, 10, 0, 0.5)), without=('Doors', 'Shepherds'), add=[who('Jonah', 59.4, 0, 0.6, 90), who('Tobi', 61, 0, 0.3, 90), who('Amos', 57.8, 0, 1, 90)],
         acts=together(SHEPHERDS, -0.4, ((90, 0, 0.6), (92, 0, 0.3), (88, 0, 1)), 3.6, 0)),
    Shot('and found Mary', TOWN, glide(near(96.2, 1.6, 1, 9.8, -0.4, 0.4), near(96.7, 1.4, 1, 8.4, 0, 0.2)), put={'Tobi': (93.7, 0, 0.5, 95), 'Jonah': (92.6, 0, 0.9, 95)}, add=[who('Amos', 91.5, 0, 1.2, 95)],
         acts=walk('Amos', 0, 93.6, 0, 1.2, 1.5) + walk('Tobi', 0, 95.8, 0, 0.5, 1.5) + walk('Jonah', 0, 94.7, 0, 0.9, 1.5) + does('Jonah', 2.4, 'Kneel') + look('Mary', 0, 'Tobi') + look('Joseph', 0.4, 'Tobi')),
    Shot('And they told', TOWN, glide(near(72.3, 1.4, 1, 8.6, -0.4, 0.3), near(72.5, 1.4, 1, 7.8, 0, 0.2)), without=('Shepherds',), put={'Hostess': (74.2, 0, 1, 250)}, add=[who('Jonah', 72.2, 0, 0.8, 110), who('Tobi', 71, 0, 0.5, 110), who('Amos', 69.8, 0, 1, 105)],
         acts=talk('Jonah', 0, 3) + does('Tobi', 0.4, 'Wave')),
    Shot('Mary kept it', TOWN, glide(near(96.8, 1, 1.2, 4.6, -0.2, 0.2), near(97.1, 1, 1.2, 4, 0, 0.1)), without=SLEEPING, fade=0.6, acts=look('Mary', -0.4, 'ByTheManger')),
    Shot('The shepherds went', FIELDS, glide(near(84, 1.8, 2, 12, 1, 0.8), near(88, 1.8, 2, 15, 0, 1.4)), without=FOLD, fade=0.5, add=[who('Jonah', 80, 0, 0.8, 90), who('Tobi', 82, 0, 0.4, 90), who('Amos', 78.4, 0, 1.2, 90)],
         acts=together(SHEPHERDS, -0.4, ((88.4, 0, 0.8), (90.6, 0, 0.4), (86.6, 0, 1.2)), 1.8, 0) + does('Tobi', 5.4, 'Wave') + does('Jonah', 5.8, 'Wave')),
]
