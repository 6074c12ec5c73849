from stage import Shot, boat, carrying, crowd, does, glide, holding, look, mood, move, near, show, talk, thing, turn, walk, who

MUSIC, AROUND, COVER = 'FiveLoaves', 'birds', 19
TOPICS = ('food', 'lake', 'night')
LAKE, HILL, ROAD, NIGHT = 'jesus_and_the_fishermen_area2', 'jesus_feeds_a_crowd_area1', 'jesus_feeds_a_crowd_area2', 'jesus_feeds_a_crowd_area3'
DEEP = ('Ground', 'Scenery', 'ToFind', 'SimonsBoat', 'Net', 'FullBoats', 'OnTheShore', 'Zebedee')
FRIENDS = ('FiveLoaves', 'Hungry')
GRASS = [thing('Scenery/Plateau14', 92, -0.3, 2.6, MeshRenderer__color='#8FB4C8'), thing('VUV/Props/Fire', 102.6, -0.3, 6), thing('VUV/Props/Fire', 110, -0.3, 6.6)]
BASKET = [thing('Scenery/BreadBasket', 0, -0.16, 0.14, size=0.55), thing('Scenery/Fish', -0.03, 0.17, 0.24, size=0.4), thing('Scenery/Fish', 0.1, 0.22, 0.15, size=0.4),
          {'name': 'FifthLoaf', 'position': [0.13, 0.13, 0.24], 'scale': [0.19, 0.12, 0.16], 'components': [{'type': 'MeshRenderer', 'shape': 'Sphere', 'color': '#E0A860'}]}]

SHOTS = [
    Shot('', HILL, glide(((6, 5.4, -17), (9, 4.2, 10)), ((9, 4.8, -15), (12, 4, 10))), without=('People',)),
    Shot('So many people', LAKE, glide(near(40, 0.8, 5, 12, -1, 1), near(42, 0.6, 5, 10, 0, 0.8)), without=DEEP, fade=0.7,
         add=[boat('TheBoat', 39, 5, ('Simon', -1.0, 110), ('Jesus', -0.1, 120), ('Andrew', 0.9, 100))], acts=move('TheBoat', -1.5, 5, 0, 0, 9)),
    Shot('They wanted to rest', HILL, glide(near(98, 1.7, 5.6, 10.8, 1, 0.8), near(98.1, 1.8, 5.6, 10.2, 0, 0.5)),
         add=[who('Simon', 95.6, 0.5, 5, 150, sits=True), who('Andrew', 94.2, 0.5, 5.8, 140, sits=True), who('John', 100.6, 0.5, 5, 215, sits=True), who('James', 102, 0.5, 5.8, 220, sits=True)]),
    Shot('But when Jesus looked', HILL, glide(near(98, 2.7, 6.1, 4.6, 0.3, 0), near(98, 2.75, 6.1, 3.6, 0, 0)), acts=turn('Jesus', 0.7, (88, 1, 0))),
    Shot('people came from', HILL, glide(near(86, 1.3, 1.5, 11, -1, 0.8), near(88, 1.3, 1.5, 10, 0, 0.6)), without=('People', 'TheHill'),
         add=[*crowd(79, 0, 0, 90, 7), *crowd(79, 0, 0.5, 90, 5, 7, 1.1)], acts=[act for i in range(12) for act in walk(f'Crowd{i}', -0.1 * i, 98 + i, 0, (0, 0.75, 0.3, 0.9, 0.5)[i % 5], 1.9)]),
    Shot('There were more', HILL, glide(((95, 7, -13), (97.4, 2, 5)), ((99, 5.8, -10), (98, 2, 5))), shown=('TheCrowd',)),
    Shot('He welcomed', HILL, glide(((97.6, 4.2, -5), (98, 2, 6)), ((98, 3.4, -2), (98, 2.2, 6))), shown=('TheCrowd',), without=('Listeners',), acts=talk('Jesus', 0, 5) + does('Jesus', 0.3, 'Wave')),
    Shot('Five loaves', NIGHT, glide(near(106, 0.8, 4, 10, 2, 1.6), near(105, 0.8, 4, 8, 0, 1.2)), without=('WhatIsLeft', 'Hungry'), shown=('TheCrowd',), fade=0.6, add=GRASS),
    Shot('Send them away', ROAD, glide(near(97.6, 1.4, 1.2, 6.4, -0.6, -0.1), near(97.4, 1.4, 1.2, 5.6, 0, -0.2)), without=FRIENDS,
         add=[who('Jesus', 98.8, 0, 1.2, 240), who('Simon', 96.9, 0, 1, 110), who('Philip', 95.8, 0, 1.5, 115)], acts=talk('Simon', 0, 5)),
    Shot('“No,” said', ROAD, glide(near(98.9, 1.5, 1.2, 3.8, 0, -0.25), near(98.9, 1.5, 1.2, 3.1, 0, -0.3)), without=FRIENDS,
         add=[who('Jesus', 98.8, 0, 1.2, 215), who('Simon', 96.9, 0, 1, 110), who('Philip', 95.8, 0, 1.5, 115)], acts=talk('Jesus', 0, 5)),
    Shot('Philip counted', ROAD, glide(near(96, 1.4, 1.3, 4.6, 0.5, -0.4), near(96, 1.45, 1.3, 3.7, 0.2, -0.6)), without=FRIENDS,
         add=[who('Jesus', 98.8, 0, 1.2, 240), who('Simon', 94.6, 0, 1.5, 110), who('Philip', 96, 0, 1.2, 160)], acts=talk('Philip', 0.3, 6) + mood('Philip', 3.4, -1)),
    Shot('Then Andrew came', ROAD, glide(near(95.4, 1.2, 1.1, 9.4, -0.3, 0.2), near(97, 1.2, 1.1, 6.8, 0, 0)), without=FRIENDS,
         add=[who('Jesus', 98.9, 0, 1.2, 240), who('Andrew', 91.4, 0, 1.3, 90), holding(who('Boy', 92.6, 0, 0.9, 90), *BASKET)],
         acts=walk('Andrew', 0, 95.8, 0, 1.4, 1.7) + walk('Boy', 0, 97, 0, 0.9, 1.7) + talk('Andrew', 2.8, 5)),
    Shot('The boy held out', ROAD, glide(near(97.6, 1.1, 1, 4.6, -0.4, -0.1), near(97.8, 1.1, 1, 3.8, 0, -0.25)), without=FRIENDS,
         add=[who('Jesus', 98.7, 0, 1.2, 235), holding(who('Boy', 97.1, 0, 0.9, 120), *BASKET)], acts=look('Jesus', -0.5, 'Boy') + look('Boy', -0.5, 'Jesus') + does('Jesus', 0.6, 'Kneel')),
    Shot('More than enough', NIGHT, glide(((103, 5, -9), (105.4, 0.8, 5)), ((107, 4, -7), (106.4, 0.9, 5))), without=('WhatIsLeft', 'Hungry'), shown=('TheCrowd',), fade=0.6,
         add=GRASS, acts=talk('JesusByTheFire', 1.6, 4)),
    Shot('He took the bread', NIGHT, glide(near(12.6, 1.3, 1.2, 7.6, 0.4, 0.6), near(12.6, 1.2, 1.2, 6.8, 0, 0.4)),
         acts=look('Jesus', 0, (12.4, 2.7, -2)) + talk('Jesus', 0.6, 2) + show('Sparkle', 2) + show('Second', 2.4) + show('Third', 3.1), sounds=[(2, 'Level/item_pickup', 0.3)]),
    Shot('Then he shared', NIGHT, glide(near(13, 1, 1, 8, -1, 0.5), near(15.4, 1, 1, 7.4, 0, 0.4)), shown=('Second',), without=('Simon', 'Third'),
         add=[carrying(who('Simon', 13.8, 0, 0.6, 90)), *crowd(16.6, 0, 0.9, 230, 4, 0, 0.9, sits=True)], acts=walk('Simon', 0, 15.8, 0, 0.5, 1.3)),
    Shot('And everybody got', NIGHT, glide(near(18.1, 0.8, 1.2, 6.6, 0.3, 0.5), near(18.1, 0.8, 1.2, 6, 0, 0.3)), without=('Scenery', 'Simon'),
         add=[*crowd(16.2, 0, 0.9, 190, 5, 3, 0.95, sits=True), *[thing('Scenery/BreadBasket', 16.7 + i * 1.6, 0, 0.1, size=0.5) for i in range(3)]]),
    Shot('When they were full', NIGHT, glide(near(12.6, 1.45, 1.3, 4.2, 0.6, 0), near(12.6, 1.5, 1.3, 3.4, 0.2, 0)), shown=('Second',), acts=talk('Jesus', 0.8, 5)),
    Shot('They walked round', NIGHT, glide(near(103, 1, 1, 8.4, -0.6, 0.6), near(105, 1, 1, 7.6, 0, 0.5)), without=('WhatIsLeft', 'Hungry'), shown=('TheCrowd',),
         add=[*GRASS, carrying(who('Simon', 101, 0, 0.8, 90)), carrying(who('Andrew', 99.4, 0, 1.3, 90))], acts=walk('Simon', 0, 112, 0, 0.8, 1.5) + walk('Andrew', 0, 112, 0, 1.3, 1.5)),
    Shot('In the end there', NIGHT, glide(near(102.4, 0.7, 1, 6, 0, 0.7), near(109.6, 0.7, 1, 6.4, 0, 0.7)), shown=('TheCrowd',), without=('Hungry', 'Boy')),
    Shot('And it had all', NIGHT, glide(near(104.7, 0.9, 0.8, 4, 0.3, 0.2), near(105.6, 1.1, 1.5, 11, 0, 2)), shown=('TheCrowd',), without=('Hungry',), fade=0.4, acts=does('Boy', 1.4, 'Wave') + does('Boy', 4.6, 'Wave')),
]
