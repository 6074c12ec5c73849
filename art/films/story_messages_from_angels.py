from stage import Shot, carrying, crowd, does, floor, glide, light, look, mood, move, near, show, sparkle, talk, thing, turn, walk, who

MUSIC, AROUND, COVER = 'GoodNews', None, 5
TOPICS = ('christmas', 'angels')
ABOUT = {'en': 'An old priest and a young woman: an angel comes to both of them, and everything changes.',
         'cy': 'Hen offeiriad a merch ifanc: mae angel yn dod at y ddau, a does dim byd yr un fath wedyn.',
         'sr': 'Stari sveštenik i mlada žena: oboma dolazi anđeo, i ništa više nije kao pre.',
         'sq': "Një prift i moshuar dhe një vajzë e re: te të dy vjen një engjëll, dhe asgjë s'është më si më parë.",
         'pt': 'Um velho sacerdote e uma jovem: um anjo visita os dois, e nada mais é como antes.'}
TEMPLE, VILLAGE, HILLS = 'messages_from_angels_area1', 'messages_from_angels_area2', 'jesus_feeds_a_crowd_area1'
CHIME = 'Level/item_pickup'
ROOM = ('Spindle', 'Mary')
BABY = [floor(101), thing('Scenery/Home/CushionTeal', 101.4, 0.02, 0.8, size=(1.5, 1.2, 1.3)), thing('VUV/Props/Child', 101.85, 0.2, 0.6, 90, 'Baby', 0.55, **{'NPCController.Mood': -2, 'GroundShadow.enabled': False, 'Villager.wears': {'hair': 'Curls', 'clothes': 'Sky', 'person': 'Skin_Olive'}})]

SHOTS = [
    Shot('', TEMPLE, glide(((60, 7.4, -16), (64, 6.6, 8)), ((64, 6.8, -13), (67, 6.4, 8)))),
    Shot('In the temple', TEMPLE, glide(near(79, 5.7, 1, 9.6, -1, 0.4), near(79.6, 5.5, 1, 8, 0, 0.2)), fade=0.7, put={'Zechariah': (-4, 0, 0.6, 90)}, acts=walk('Zechariah', 0.4, 78.7, 4, 0.6, 1.1)),
    Shot('One day it was', TEMPLE, glide(near(79.3, 5.3, 1, 5.4, -0.2, 0.1), near(79.4, 5.3, 1, 4.4, 0, 0.1)), put={'Zechariah': (-1.3, 0, 0.7, 110)}, acts=does('Zechariah', 0.6, 'Talk')),
    Shot('while the people', TEMPLE, glide(near(98, 5.2, 1, 9, -0.8, 0.5), near(98.6, 5.1, 1, 8, 0, 0.3)), without=('Outside',),
         add=crowd(95.6, 4, 0.3, 110, 6, 0, 1.05), acts=[act for i in range(6) for act in does(f'Crowd{i}', -1.4 + 0.1 * i, 'Kneel')]),
    Shot('Suddenly an angel', TEMPLE, glide(near(80.4, 5.6, 1, 8, 0, 0.2), near(80.6, 5.6, 1, 6.6, 0, 0.1)), acts=show('Flash', 0) + show('Gabriel', 0.6) + mood('Zechariah', 0.7, -0.8, 0.4) + talk('Gabriel', 2, 4),
         sounds=[(0, CHIME, 0.35)]),
    Shot('You and Elizabeth', TEMPLE, glide(near(82.2, 5.8, 0.9, 5, -0.4, 0), near(82.2, 5.9, 0.9, 4, 0, 0)), shown=('Gabriel',), put={'Gabriel': (2.2, 0.3, 0.9, 215)}, acts=talk('Gabriel', 0, 4)),
    Shot('“But we are so old', TEMPLE, glide(near(78.6, 5.4, 0.9, 4.2, 0.3, 0), near(78.6, 5.45, 0.9, 3.4, 0, 0)), shown=('Gabriel',), put={'Zechariah': (-1.4, 0, 0.9, 145)}, acts=talk('Zechariah', 0, 5)),
    Shot('“I am Gabriel', TEMPLE, glide(near(80.6, 5.6, 0.9, 7, 0.4, 0), near(80.9, 5.7, 0.9, 6.4, 0, -0.1)), shown=('Gabriel',), acts=talk('Gabriel', 0, 5)),
    Shot('You will not speak', TEMPLE, glide(near(78.6, 5.4, 0.9, 4.6, 0.2, 0), near(78.6, 5.45, 0.9, 3.6, 0, 0)), shown=('Gabriel',), put={'Zechariah': (-1.4, 0, 0.9, 160)}, acts=does('Zechariah', 0.6, 'Wave') + mood('Zechariah', 2.2, -0.5, 0.8)),
    Shot('In Nazareth', VILLAGE, glide(((78, 4.4, -16), (82, 3, 8)), ((82, 3.6, -13), (86, 2.6, 8))), without=('Leah',), fade=0.6),
    Shot('to a young woman', VILLAGE, glide(near(99.8, 1.5, 1, 6.4, -0.3, 0.2), near(100.2, 1.5, 1, 5.6, 0, 0.1)), add=[floor(101)], put={'Mary': (-0.9, 0, 1, 235)}, acts=show('Flash', 1.3) + turn('Mary', 1.5, (103, 0, 0.8)), sounds=[(1.3, CHIME, 0.35)]),
    Shot('“Don\'t be afraid, Mary', VILLAGE, glide(near(101, 1.6, 1, 7, -0.3, 0.2), near(101.2, 1.6, 1, 6, 0, 0.1)), shown=('Gabriel',), add=[floor(101)], put={'Mary': (-0.9, 0, 1, 110)}, acts=talk('Gabriel', 0, 5) + mood('Mary', -0.5, -0.7, 0) + mood('Mary', 2.4, 0, 0.8)),
    Shot('You will have a baby', VILLAGE, glide(near(102.6, 1.8, 1, 5, -0.3, 0), near(102.7, 1.85, 1, 4, 0, 0)), shown=('Gabriel',), without=('Mary',), add=[floor(101)], put={'Gabriel': (1.8, 0.3, 1, 225)}, acts=talk('Gabriel', 0, 5)),
    Shot('He will be great', VILLAGE, glide(near(100.2, 1.45, 1, 4.2, 0.3, 0), near(100.2, 1.5, 1, 3.3, 0, 0)), shown=('Gabriel',), put={'Mary': (-0.9, 0, 1, 140)}, acts=look('Mary', 0, (102.6, 2, 0)),
         add=[floor(101), sparkle(100.2, 1.4, 0.4, wide=2, count=12)]),
    Shot('Mary answered', VILLAGE, glide(near(101.6, 1.5, 1, 7.2, 0.4, 0.1), near(101.6, 1.5, 1, 6.6, 0, 0)), shown=('Gabriel',), add=[floor(101)], put={'Mary': (-0.9, 0, 1, 110)}, acts=talk('Mary', 0, 2) + does('Mary', 1.2, 'Kneel')),
    Shot('His name is John', HILLS, glide(near(84, 1.6, 1.5, 10, -1, 1), near(93, 1.5, 1.5, 10, 0, 0.8)), without=('People', 'TheHill'), fade=0.6, add=[who('Mary', 80.4, 0, 0.6, 90)], acts=walk('Mary', -0.3, 110, 0, 0.6, 2.4)),
    Shot('When she said hello', VILLAGE, glide(near(86.4, 1.4, 1, 8, -0.5, 0.4), near(86.6, 1.4, 1, 6.4, 0, 0.2)), without=('MarysRoom',), add=[who('Mary', 82.6, 0, 0.6, 90), who('Elizabeth', 87.6, 0, 0.8, 250)],
         acts=walk('Mary', -0.6, 86, 0, 0.7, 2.2) + does('Elizabeth', 0.3, 'Wave')),
    Shot('the baby in Elizabeth', VILLAGE, glide(near(87, 1.35, 0.8, 4.8, 0.2, 0), near(87.1, 1.3, 0.8, 3.8, 0, 0)), without=('MarysRoom',), add=[who('Mary', 86, 0, 0.7, 110), who('Elizabeth', 87.5, 0, 0.8, 215), sparkle(87.5, 0.9, 0.2, wide=0.6)],
         acts=show('Sparkle', 0.3) + move('Elizabeth', 0.3, 0, 0.12, 0, 0.2) + move('Elizabeth', 0.55, 0, -0.12, 0, 0.2) + move('Elizabeth', 0.9, 0, 0.12, 0, 0.2) + move('Elizabeth', 1.15, 0, -0.12, 0, 0.2), sounds=[(0.3, CHIME, 0.25)]),
    Shot('Soon Elizabeth', VILLAGE, glide(near(101.4, 1, 1, 7, -0.4, 0.6), near(101.6, 0.9, 1, 5.8, 0, 0.5)), without=ROOM, fade=0.5, add=[*BABY, who('Elizabeth', 99.9, 0, 0.9, 110), who('Zechariah', 103.3, 0, 1, 250)], acts=look('Elizabeth', -0.5, 'Baby') + look('Zechariah', -0.5, 'Baby')),
    Shot('“What is his name', VILLAGE, glide(near(100.5, 1.3, 1, 9, 0.4, 0.3), near(100.5, 1.3, 1, 8.5, 0, 0.2)), without=ROOM, add=[*BABY, *crowd(97.4, 0, 0.5, 95, 4, 0, 0.85), who('Zechariah', 103.3, 0, 0.9, 250)], acts=talk('Crowd3', 0, 2) + talk('Crowd2', 0.4, 2)),
    Shot('Zechariah wrote', VILLAGE, glide(near(103, 1.25, 1, 4.4, -0.3, 0.1), near(103, 1.2, 1, 3.5, 0, 0.1)), without=ROOM,
         add=[*BABY, carrying(who('Zechariah', 103, 0, 0.9, 200), 'Scenery/Trophies/WaxTablet', 0, 0.06, 1.7)], acts=look('Zechariah', -0.5, (102.9, 0.7, 0.2))),
    Shot('At that moment', VILLAGE, glide(near(103, 1.4, 1, 4.6, -0.3, 0), near(100.3, 1.3, 1, 9, 0, 0.3)), without=ROOM, fade=0.4, add=[*BABY, who('Elizabeth', 99.9, 0, 0.9, 120), who('Zechariah', 103.1, 0, 0.9, 200), *crowd(97.2, 0, 0.5, 100, 3, 0, 0.9)],
         acts=talk('Zechariah', 0.3, 7) + look('Zechariah', 2.6, (102.6, 2.6, -2)) + does('Elizabeth', 1.6, 'Wave') + does('Crowd1', 2.2, 'Wave') + does('Crowd2', 2.8, 'Wave')),
]
