from stage import Shot, carrying, crowd, does, glide, holding, light, look, mood, move, near, show, sparkle, talk, thing, together, turn, walk, who

MUSIC, AROUND, COVER = 'OurFather', 'breeze', 4
TOPICS = ('prayer', 'night', 'food')
ABOUT = {'en': 'A prayer on a mountain, and a friend who knocks at midnight.',
         'cy': "Gweddi ar fynydd, a ffrind sy'n cnocio ganol nos.",
         'sr': 'Molitva na brdu i prijatelj koji kuca u ponoć.',
         'sq': 'Një lutje në mal dhe një mik që troket në mesnatë.',
         'pt': 'Uma oração na montanha e um amigo que bate à meia-noite.'}
NOON, MOUNTAIN, MIDNIGHT, LAKE = 'how_to_talk_to_god_area1', 'how_to_talk_to_god_area2', 'how_to_talk_to_god_area3', 'jesus_and_the_fishermen_area2'
KNOCK = 'Level/door_knock'
TOP = ('AtTheTop',)
HOUSE = ('Asleep', 'Grumbles', 'StillGrumbles', 'GetsUp', 'Opens', 'InBed')
GUEST = ('Man', 'Headcloth', 'Wine', 'Bronze')


def house(*left):
    """The friend's house: only one of its looks."""
    return tuple(name for name in HOUSE if name not in left)


def friends(kneel=()):
    return [who('Jesus', 126.2, 14, 1.1, 190), who('Peter', 123.6, 14, 1.2, 115), who('John', 128.4, 14, 1.3, 245), who('Mary', 129.8, 14, 1, 250)]


SHOTS = [
    Shot('', MOUNTAIN, glide(((125, 19, -18), (130, 17.4, 8)), ((128, 18, -15), (131, 17, 8))), without=TOP),
    Shot('Our Father', MOUNTAIN, glide(near(11.4, 1.3, 1, 9, -0.8, 0.5), near(11.4, 1.3, 1, 8, 0, 0.2)), fade=0.7, put={'Jesus': (13, 0, 1.1, 120)}, acts=does('Jesus', -2, 'Kneel')),
    Shot('When he had finished', MOUNTAIN, glide(near(10.7, 1.4, 1.1, 7.4, -0.3, 0.1), near(10.7, 1.4, 1.1, 6.6, 0, 0.1)), put={'Jesus': (13, 0, 1.1, 250)}, acts=talk('Peter', 1.6, 3)),
    Shot('Jesus said, “Talk', MOUNTAIN, glide(near(126, 15.5, 1.1, 4.2, 0.1, 0), near(126, 15.5, 1.1, 3.6, 0, 0)), without=TOP, add=friends(), acts=talk('Jesus', 0, 5)),
    Shot('You can say: Father', MOUNTAIN, glide(near(126.7, 15.3, 1.2, 9.2, -0.5, 0.3), near(126.7, 15.3, 1.2, 8.2, 0, 0.1)), without=TOP, add=friends(),
         acts=does('Peter', -0.4, 'Kneel') + does('John', 0, 'Kneel') + does('Mary', 0.3, 'Kneel') + look('Jesus', 0, (126, 16.8, -4))),
    Shot('Give us each day', MIDNIGHT, glide(near(100.6, 0.7, 1, 4.6, -0.4, 0.4), near(100.7, 0.6, 1, 3.8, 0, 0.3)), without=(*house('Opens'), 'Friend'), fade=0.5),
    Shot('Forgive us what', MOUNTAIN, glide(near(73.7, 11.4, 1.2, 8, 0.4, 0.3), near(73.7, 11.4, 1.2, 6.4, 0, 0.1)), put={'Dan': (71.4, 10, 1.1, 250), 'Asher': (76, 10, 1.1, 110)}, acts=mood('Dan', 0.2, 0, 0.8) + mood('Asher', 0.5, 0, 0.8) + walk('Dan', 1, 73, 10, 1.1, 1.3) + walk('Asher', 1, 74.5, 10, 1.1, 1.3)
         + does('Asher', 3, 'Wave')),
    Shot('And keep us safe', MOUNTAIN, glide(near(126.7, 15.6, 1.2, 8.2, 0, 0.2), near(126.7, 16.6, 1.2, 12, 0, 0.8)), without=TOP, add=[*friends(), light(126.4, 15.6, 1.8, 9)],
         acts=does('Peter', -2, 'Kneel') + does('John', -2, 'Kneel') + does('Mary', -2, 'Kneel') + look('Jesus', -1, (126, 16.8, -4))),
    Shot('A knock at midnight', MIDNIGHT, glide(near(95, 2.2, 1.5, 12, -1, 0.8), near(96.6, 1.9, 1.5, 10, 0, 0.5)), without=house('Asleep'), fade=0.7, add=[who('Friend', 89, 0, 0.5, 90)], acts=walk('Friend', 0.4, 96.6, 0, 0.5, 1.5)),
    Shot('and knock at his', MIDNIGHT, glide(near(97.4, 1.5, 1, 6.4, -0.3, 0.1), near(97.6, 1.5, 1, 5.4, 0, 0.1)), without=house('Asleep'), add=[who('Friend', 97, 0, 0.6, 40)], sounds=[(0.2, KNOCK, 0.6)]),
    Shot('You say: Lend me', MIDNIGHT, glide(near(97, 1.45, 0.6, 4.4, 0.3, 0), near(97, 1.5, 0.6, 3.5, 0, 0)), without=house('Asleep'), add=[who('Friend', 97, 0, 0.6, 150)], acts=talk('Friend', 0, 3)),
    Shot('I have a visitor', MIDNIGHT, glide(near(142.4, 1.5, 1, 7.4, -0.4, 0.2), near(142.4, 1.4, 1, 6.2, 0, 0.1)), without=('Traveller', 'HisWife', 'TheirSon'),
         add=[{**who('Eli', 141.4, 0, 0.8, 170, mood=-0.5), 'set': {'Villager.wears': {'hair': 'Headcloth', 'clothes': 'Wine', 'person': 'Skin_Bronze'}}}, *crowd(142.6, 0, 0.9, 190, 1, 0), *crowd(143.7, 0, 0.9, 200, 1, 1)]),
    Shot('Your friend calls', MIDNIGHT, glide(near(97.2, 1.6, 2, 7.2, 0.6, 0.3), near(97.2, 1.6, 2, 6.4, 0, 0.1)), without=house('Grumbles', 'InBed'), add=[who('Friend', 98.2, 0, 0.5, 320)]),
    Shot('The door is locked', MIDNIGHT, glide(near(98, 1.6, 1, 8, 0.4, 0.3), near(98, 1.6, 1, 6.8, 0, 0.2)), without=house('Asleep'), add=[who('Friend', 97.2, 0, 0.5, 150)], acts=mood('Friend', 0.4, -0.6, 0.8)),
    Shot('But you knock', MIDNIGHT, glide(near(97.8, 1.5, 1, 6.6, -0.3, 0.1), near(97.9, 1.5, 1, 5.6, 0, 0.1)), without=house('Grumbles'), add=[who('Friend', 97.3, 0, 0.6, 40)], acts=does('Friend', 0.8, 'Wave'),
         sounds=[(0.1, KNOCK, 0.6), (1.5, KNOCK, 0.7)]),
    Shot('In the end he gets', MIDNIGHT, glide(near(98.6, 1.4, 1, 8, 0.5, 0.3), near(98.8, 1.3, 1, 6.4, 0, 0.2)), without=house('Opens'),
         add=[carrying(who('Servant', 98.6, 0, 1, 235)), who('Friend', 97, 0, 0.4, 90)], acts=talk('Servant', 0.2, 2) + does('Friend', 1.6, 'Wave')),
    Shot('Just ask', MIDNIGHT, glide(near(162.2, 1.5, 1.2, 9, -0.6, 0.4), near(162.2, 1.4, 1.2, 7.8, 0, 0.2)), fade=0.6, without=('Peter',), acts=talk('Jesus', 1.4, 5)),
    Shot('Search, and you', MIDNIGHT, glide(near(161, 1.5, 1.3, 4.2, 0.1, 0), near(161, 1.5, 1.3, 3.6, 0, 0)), acts=talk('Jesus', 0, 4)),
    Shot('If a child asks for a fish', 'jesus_and_the_fishermen_area1', glide(near(8.6, 1.1, 1, 5.6, -0.3, 0.2), near(8.6, 1.1, 1, 4.6, 0, 0.1)), without=('Andrew',), fade=0.5,
         add=[holding(who('Andrew', 9.6, 0, 0.9, 235), thing('Scenery/Fish', 0, 0.06, 0.05, size=0.8)), who('Boy', 7.9, 0, 0.8, 110)], acts=look('Boy', -0.5, 'Andrew') + does('Boy', 1.2, 'Wave')),
    Shot('If she asks for an egg', NOON, glide(near(12, 1.2, 1.2, 6.4, 0.3, 0.2), near(12, 1.1, 1.2, 5.4, 0, 0.1)), without=('HeTeaches',), add=[carrying(who('Mother', 12.8, 0, 1, 240)), who('Girl', 11.2, 0, 0.8, 115)], acts=look('Girl', -0.5, 'Mother') + does('Girl', 1.6, 'Wave')),
    Shot('You like to give', NOON, glide(near(122.8, 1.2, 1.2, 7, -0.3, 0.3), near(122.8, 1.1, 1.2, 6, 0, 0.1)), without=('QuietPlaces',), add=[who('Joseph', 122, 0, 0.9, 120), who('Boy', 123.6, 0, 0.7, 235), who('Girl', 124.5, 0, 1, 240)],
         acts=does('Joseph', 0.4, 'Kneel') + does('Boy', 0.8, 'Wave')),
    Shot('How much more', MOUNTAIN, glide(near(126.7, 15.4, 1.2, 8.4, -0.3, 0.2), near(126.7, 17.4, 1.2, 17, 0, 2)), without=TOP, fade=0.5, add=[*friends(), light(126.4, 15.6, 1.8, 9)], acts=talk('Jesus', 0, 5) + does('Mary', 5, 'Wave') + does('John', 5.4, 'Wave')),
]
