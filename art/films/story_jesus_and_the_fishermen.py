from stage import Shot, boat, crowd, does, glide, look, mood, move, near, show, talk, thing, turn, walk, who

MUSIC, AROUND, COVER = 'LakeOfGalilee', 'lake', 14
TOPICS = ('lake', 'friends')
ONE, TWO = 'jesus_and_the_fishermen_area1', 'jesus_and_the_fishermen_area2'
ONE_DEEP, DEEP = ('Ground', 'Shore', 'People', 'ToFind'), ('Ground', 'Scenery', 'ToFind', 'SimonsBoat', 'Net', 'FullBoats', 'OnTheShore', 'Zebedee')
NET = {'name': 'Net', 'position': [15.4, -1.6, 3.9], 'children': [thing('Scenery/FullNet', 0, 0, 0, size=1.1)]}
FRIENDS, LANES = ('Jesus', 'Simon', 'Andrew', 'James', 'John'), (1.1, 0.6, 1.3, 0.5, 1.2)
SPLASH = 'Player/DrowningSplash_1'

SHOTS = [
    Shot('', ONE, glide(((44, 4.6, -17), (49, 5, 10)), ((49, 4.2, -14), (53, 4.4, 10)))),
    Shot('By the lake', ONE, glide(near(78, 1.9, 1, 10, -1, 0.6), near(79, 1.5, 1, 7, 0, 0.3)), without=('SimonsBoat', 'People'), fade=0.7,
         add=[who('Jesus', 75.6, 0, 1.1, 90)], acts=walk('Jesus', 0, 78.8, 0, 1.1, 1.3) + turn('Jesus', 2.9, 'FilmCamera')),
    Shot('Many people came', ONE, glide(near(84.2, 1.5, 1, 9, 1, 0.5), near(84.8, 1.4, 1, 7.6, 0, 0.3)), without=('SimonsBoat', 'People'),
         add=[who('Jesus', 87, 0, 1.1, 235), *crowd(77.6, 0, 0.4, 90, 6)],
         acts=[act for i in range(6) for act in walk(f'Crowd{i}', 0.1 * i - 1, 81.4 + i * 0.78, 0, 0.4 + (0, 0.75, 0.3, 0.9)[i % 4], 1.7)] + talk('Jesus', 1, 5)),
    Shot('He saw two boats', ONE, glide(near(11, 0.7, 2, 12, -2, 3.4), near(11.5, 0.6, 2, 10.6, 0, 3)), without=('Andrew', 'Boat'),
         add=[boat('FirstBoat', 9, 4), boat('OtherBoat', 14.4, 4.6), who('Jesus', 15.6, 0, 0.9, 265)],
         acts=walk('Jesus', 0, 13.4, 0, 0.9, 1.2)),
    Shot('The fishermen had climbed', ONE, glide(near(5.1, 1.1, 1, 6.4, 0.6, 0.5), near(5.1, 1, 1, 5.4, 0, 0.3)), without=('Andrew',),
         add=[boat('FirstBoat', 9, 4), who('Simon', 6.4, 0, 0.8, 215), who('Andrew', 3.7, 0, 0.7, 140)], acts=does('Simon', -1.4, 'Kneel') + does('Andrew', -0.8, 'Kneel')),
    Shot('Jesus got into', ONE, glide(near(91.4, 1.1, 4, 10, 1, 1), near(92.2, 1, 6, 10, 0, 1)), without=('Child',), acts=move('SimonsBoat', 0.6, 0.8, 0, 2.6, 5) + turn('Jesus', 0, 'Simon') + turn('Simon', 0.2, 'Jesus') + talk('Jesus', 0.2)),
    Shot('Then he sat down', ONE, glide(((88, 4.2, -9), (90.4, 0.4, 4)), ((90, 3.6, -7.4), (91.2, 0.4, 5))), without=('SimonsBoat',),
         add=[boat('TheBoat', 92.4, 5.6, ('Jesus', -0.8, 190, {'sits': True}), ('Simon', 0.9, 215))], acts=talk('Jesus', 0, 5)),
    Shot('The big catch', ONE, glide(near(92.3, 0.75, 5.4, 6.4, 0, 0.4), near(92.3, 0.6, 5.4, 5, 0, 0.2)), without=ONE_DEEP, fade=0.5,
         add=[boat('TheBoat', 92.4, 5.6, ('Jesus', -0.8, 130), ('Simon', 0.9, 235))], acts=talk('Jesus', 1.6, 5) + look('Simon', 0, 'Jesus')),
    Shot('Row out to', ONE, glide(near(92, 0.9, 5.4, 13, 2, 1.6), near(95, 0.8, 7, 14, 0, 1.2)), without=ONE_DEEP,
         add=[boat('TheBoat', 92, 5.6, ('Jesus', -0.8, 120), ('Simon', 0.9, 110))], acts=move('TheBoat', -1, 7, 0, 4, 7) + talk('Jesus', 0, 2)),
    Shot('Simon said', ONE, glide(near(93.7, 0.7, 5.4, 4.1, -0.1, 0.1), near(93.7, 0.65, 5.4, 3.6, 0, 0.1)), without=ONE_DEEP,
         add=[boat('TheBoat', 92.4, 5.6, ('Jesus', -0.8, 130), ('Simon', 0.9, 205, {'mood': -0.45}))], acts=talk('Simon', 0.2, 5)),
    Shot('But because', ONE, glide(near(92.4, 0.6, 5.4, 5.4, 0.6, 0.2), near(92.4, 0.6, 5.4, 4.8, 0.2, 0.1)), without=ONE_DEEP,
         add=[boat('TheBoat', 92.4, 5.6, ('Jesus', -0.8, 130), ('Simon', 0.9, 225))], acts=talk('Simon', 0, 2) + look('Simon', 0, 'Jesus')),
    Shot('So they let down', TWO, glide(near(13.4, 0.6, 4, 10, -1, 1.2), near(13.8, 0.4, 4, 8.6, 0, 0.9)), without=DEEP,
         add=[boat('TheBoat', 12.4, 4.4, ('Jesus', -0.8, 150), ('Simon', 0.9, 110))],
         acts=does('Simon', -0.3, 'Kneel') + look('Jesus', 0, 'Splash') + show('Splash', 0.4), sounds=[(0.4, SPLASH, 0.35)]),
    Shot('And so many fish', TWO, glide(near(13.9, 0.7, 4, 7.8, 0.4, 0.6), near(13.9, 0.7, 4, 7, 0, 0.4)), without=DEEP,
         add=[boat('TheBoat', 12.4, 4.4, ('Jesus', -0.8, 130), ('Simon', 0.9, 130)), NET],
         acts=move('Net', 0.2, 0, 2.3, 0, 2.4) + show('Splash', 0.2) + does('Simon', 2, 'Wave'), sounds=[(0.3, SPLASH, 0.4)]),
    Shot('They waved to', TWO, glide(near(96, 0.4, 5, 12, -1, 1.2), near(96.4, 0.3, 5, 11, 0, 1)), without=DEEP,
         add=[boat('TheBoat', 93.4, 5.2, ('Jesus', -0.9, 130), ('Simon', 0.9, 110), fish=True), boat('OtherBoat', 104, 5.9, ('James', -0.8, 250), ('John', 0.9, 250))],
         acts=does('Simon', 0.1, 'Wave') + does('Simon', 2.2, 'Wave') + move('OtherBoat', 0.2, -4.6, 0, 0, 4.4) + does('James', 1.4, 'Wave')),
    Shot('Soon both boats', TWO, glide(near(96.4, 0.2, 5, 11.2, 0.6, 1.2), near(96.4, 0.1, 5, 10.6, 0, 0.8)), without=DEEP,
         add=[boat('TheBoat', 93.4, 5.2, ('Jesus', -1.0, 130), ('Simon', 1.0, 110), fish=True), boat('OtherBoat', 99.4, 5.9, ('James', -1.0, 140), ('John', 1.0, 220), fish=True)],
         acts=move('TheBoat', 0.2, 0, -0.42, 0, 3.4) + move('OtherBoat', 0.5, 0, -0.42, 0, 3.2), sounds=[(1.5, 'Player/DrowningSplash_2', 0.2)]),
    Shot('Come with me', TWO, glide(near(93.4, 0.7, 5, 7, 0.4, 0.5), near(93.4, 0.6, 5, 5.8, 0, 0.4)), without=DEEP, fade=0.5,
         add=[boat('TheBoat', 93.4, 5.2, ('Jesus', -1.0, 110), ('Simon', 1.0, 250), fish=True)], acts=does('Simon', 3.2, 'Kneel') + look('Jesus', 0.5, 'Simon')),
    Shot('Lord, I am not', TWO, glide(near(93.6, 0.5, 5, 4.7, 0.3, 0.5), near(93.6, 0.45, 5, 4.2, 0.1, 0.4)), without=DEEP,
         add=[boat('TheBoat', 93.4, 5.2, ('Jesus', -1.0, 120), ('Simon', 1.0, 235), fish=True)], acts=does('Simon', -1.6, 'Kneel') + look('Jesus', -1, 'Simon')),
    Shot('He and all his friends', TWO, glide(near(96.5, 0.2, 5.6, 11.8, 1, 1.4), near(96.4, 0.2, 5.6, 11.4, 0, 1)), without=DEEP,
         add=[boat('TheBoat', 93.4, 5.2, ('Jesus', -1.0, 130), ('Simon', 1.0, 170), fish=True), boat('OtherBoat', 99.6, 5.9, ('James', -1.0, 140), ('John', 1.0, 220), fish=True)],
         acts=does('Simon', 0.6, 'Wave') + does('James', 1.6, 'Wave')),
    Shot('James and John', TWO, glide(near(98.8, 0.3, 5.6, 6.4, 0.6, 0.7), near(99.4, 0.25, 5.6, 5.4, 0, 0.5)), without=DEEP,
         add=[boat('OtherBoat', 99.4, 5.9, ('James', -0.95, 140), ('John', 0.95, 215), fish=True)], acts=look('James', 0, 'John') + does('John', 0.6, 'Wave')),
    Shot('Jesus said to Simon', TWO, glide(near(96.3, 1.35, 1.2, 5.6, -0.4, 0.1), near(96.2, 1.4, 1.2, 4.4, 0, 0.1)), without=('OnTheShore', 'Zebedee'),
         add=[who('Jesus', 95.5, 0, 1.2, 125), who('Simon', 97.1, 0, 1.1, 235, mood=-1)], acts=talk('Jesus', 0.2, 7) + mood('Simon', 3, 0)),
    Shot('They pulled the boats', TWO, glide(near(93.8, 1.5, 2, 11.5, -0.8, 1), near(105, 1.6, 2, 11.5, 0, 1)), without=('OnTheShore', 'Zebedee'), fade=0.4,
         add=[who(name, 95.6 - 1.3 * i, 0, LANES[i], 90) for i, name in enumerate(FRIENDS)],
         acts=[act for i, name in enumerate(FRIENDS) for act in walk(name, 0.3 + 0.25 * i, 113 - i * 1.4, 0, LANES[i], 1.5)]),
]
