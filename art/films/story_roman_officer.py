from stage import Shot, crowd, does, dressed, floor, glide, light, look, mood, move, near, show, talk, thing, together, turn, walk, who

MUSIC, AROUND, COVER = 'TheOfficersRoad', 'birds', 1
TOPICS = ('well', 'friends')
CAMP, TOWN, ROAD, ROOM = 'roman_officer_area1', 'roman_officer_area2', 'roman_officer_area3', 'messages_from_angels_area2'
SOLDIER = ('Soldier', 'Helmet', 'Soldier', 'Olive')
CAMP_FREE, ROAD_FREE = ('People', 'Soldiers'), ('OnTheRoad', 'AtTheOfficersHouse', 'WhatBlooms')
FRIEND, OTHER = ('Man', 'Curls', 'Wine', 'Caucasian'), ('Man', 'Short_Beard', 'Moss', 'Umber')
VILLA = [thing('Scenery/Plateau14', 93, -0.03, 2.4), thing('Scenery/Romans/Villa', 104, 0, 6.2)]


def soldiers(x, z=1, count=5, turn=90):
    return [dressed(SOLDIER, f'Soldier{i}', x - 1.25 * i, 0, z, turn) for i in range(count)]


def friends(x, turn=270):
    return [dressed(FRIEND, 'Friend', x, 0, 0.8, turn), dressed(OTHER, 'OtherFriend', x + 1.4, 0, 1.2, turn)]


def elders(x, turn=90, apart=1.3):
    return [who('Jesus', x, 0, 1, turn), who('Eli', x - apart, 0, 1.3, turn), who('Nathan', x - 2 * apart, 0, 0.8, turn)]


SHOTS = [
    Shot('', CAMP, glide(((4, 5.6, -18), (8, 4.4, 8)), ((8, 4.8, -16), (11, 4, 8))), without=CAMP_FREE),
    Shot('A good friend is ill', CAMP, glide(near(7.4, 1.9, 2, 11, -0.8, 0.6), near(7.6, 1.7, 1.5, 7.6, 0, 0.2)), without=CAMP_FREE, fade=0.7, add=[who('Officer', 7.6, 0, 1.2, 170), dressed(SOLDIER, 'Left', 5, 0, 1.6, 170), dressed(SOLDIER, 'Right', 10.2, 0, 1.6, 190)]),
    Shot('He led a hundred', CAMP, glide(near(8, 1.7, 1.5, 9, -0.5, 0.3), near(10, 1.7, 1.5, 9, 0, 0.3)), without=CAMP_FREE, add=[*soldiers(10, 0.5, 8), *[dressed(SOLDIER, f'Back{i}', 9.4 - 1.25 * i, 0, 1.6, 90) for i in range(8)]],
         acts=[a for i in range(8) for a in walk(f'Soldier{i}', -0.8, 30 - 1.25 * i, 0, 0.5, 1.3) + walk(f'Back{i}', -0.8, 29.4 - 1.25 * i, 0, 1.6, 1.3)], sounds=[(0, 'Level/march', 0.3)]),
    Shot('But now he was sad', CAMP, glide(near(7.6, 1.7, 1.2, 4.4, 0.2, 0), near(7.6, 1.65, 1.2, 3.4, 0, 0)), without=CAMP_FREE, add=[who('Officer', 7.6, 0, 1.2, 165)], acts=mood('Officer', 0.2, -0.6, 1)),
    Shot('because his servant', ROOM, glide(near(101.2, 1.2, 1.1, 7, -0.3, 0.5), near(100.9, 1.1, 1.1, 5.8, 0, 0.4)), without=('Spindle', 'Mary'),
         add=[floor(101), thing('Scenery/Bed', 101.2, 0, 1.1, size=(1.35, 1.5, 1.1)), who('Servant', 102.3, -0.25, 1.1, 90, mood=-2), who('Officer', 99.2, 0, 0.9, 100, mood=-0.7)], acts=does('Officer', 1.6, 'Talk')),
    Shot('The officer had heard', CAMP, glide(near(7.6, 1.8, 1.2, 4, -0.3, 0), near(7.6, 1.8, 1.2, 3.2, 0, 0)), without=CAMP_FREE, add=[who('Officer', 7.6, 0, 1.2, 190)], acts=look('Officer', 0.6, (10, 4, -3)) + mood('Officer', -0.5, -0.2, 0)),
    Shot('He asked some elders', CAMP, glide(near(8.4, 1.6, 1.2, 7.4, -0.3, 0.2), near(8.8, 1.6, 1.2, 6.8, 0, 0.1)), without=CAMP_FREE, add=[who('Officer', 7, 0, 1.1, 110), who('Eli', 8.9, 0, 0.9, 250), who('Nathan', 10.1, 0, 1.4, 250)],
         acts=talk('Officer', 0, 2) + walk('Eli', 2.2, 20, 0, 0.9, 1.5) + walk('Nathan', 2.4, 21, 0, 1.4, 1.5)),
    Shot('They found Jesus', TOWN, glide(near(103.4, 1.6, 1.4, 8.6, -0.5, 0.3), near(103.6, 1.6, 1.4, 7, 0, 0.1)), without=('Woman', 'Man', 'Child'), acts=talk('Eli', 0.8, 4) + look('Jesus', 0, 'Eli')),
    Shot('He is a friend of our', TOWN, glide(near(103.2, 1.5, 1.1, 5.6, 0.2, 0), near(103.2, 1.5, 1.1, 5, 0, 0)), without=('Woman', 'Man', 'Child', 'Peter'), put={'Eli': (102.6, 0, 1, 135), 'Nathan': (101.4, 0, 1.5, 120)}, acts=talk('Eli', 0, 3)),
    Shot('He even built', CAMP, glide(((88, 3.4, -12), (92, 2.6, 6)), ((91, 3, -9), (93, 2.6, 6))), without=CAMP_FREE),
    Shot('Just one word', ROAD, glide(near(8, 1.7, 1.2, 10.6, -1, 0.7), near(10.6, 1.6, 1.2, 9.4, 0, 0.4)), without=ROAD_FREE, fade=0.7, add=[*elders(8.4), who('Peter', 4.2, 0, 1.3, 90)], acts=together(('Jesus', 'Eli', 'Nathan', 'Peter'), -0.2, ((18, 0, 1), (16.7, 0, 1.3), (15.4, 0, 0.8), (13.8, 0, 1.3)), 1.2, 0)),
    Shot('They could already', ROAD, glide(near(98, 2, 3, 14, -1, 0.9), near(97.8, 1.8, 3, 12.6, 0, 0.5)), without=ROAD_FREE, add=[*VILLA, *elders(95.4, apart=1), *friends(103.4)],
         acts=together(('Friend', 'OtherFriend'), -0.2, ((97.2, 0, 0.8), (98.6, 0, 1.2)), 2.6, 0) + look('Jesus', 1, 'Friend')),
    Shot('“Lord, don', ROAD, glide(near(96.4, 1.5, 1, 6.4, 0.4, 0.1), near(96.4, 1.5, 1, 6, 0, 0)), without=ROAD_FREE, add=[*VILLA, *elders(95.4, 105), *friends(97.3, 245)], acts=talk('Friend', 0, 7)),
    Shot('Just say one word', ROAD, glide(near(98, 1.5, 0.9, 4.2, -0.2, 0), near(98, 1.5, 0.9, 3.6, 0, 0)), without=ROAD_FREE, add=[*VILLA, *elders(95.4, 105), *friends(97.3, 225)], acts=talk('Friend', 0, 3)),
    Shot('I know how that is', CAMP, glide(near(8, 1.7, 1.2, 6.6, -0.4, 0.1), near(8.2, 1.7, 1.2, 6, 0, 0.1)), without=CAMP_FREE, fade=0.4, add=[who('Officer', 7, 0, 1.1, 120), dressed(SOLDIER, 'Marcus', 9, 0, 1, 250)],
         acts=talk('Officer', 1.2, 2) + walk('Marcus', 3, 18, 0, 1, 2.2)),
    Shot('I say: Come', CAMP, glide(near(8.4, 1.7, 1.2, 7, 0.4, 0.1), near(8.2, 1.7, 1.2, 6.2, 0, 0.1)), without=CAMP_FREE, add=[who('Officer', 7, 0, 1.1, 120), dressed(SOLDIER, 'Marcus', 14, 0, 1, 270)], acts=does('Officer', -0.2, 'Wave') + walk('Marcus', 0.5, 9, 0, 1, 2.6)),
    Shot('And everything does', ROAD, glide(near(96.4, 1.5, 1, 6.2, 0.3, 0), near(96.4, 1.5, 1, 5.8, 0, 0)), without=ROAD_FREE, add=[*VILLA, *elders(95.4, 115), *friends(97.3, 245)], acts=talk('Friend', 0, 2)),
    Shot('The greatest trust', ROAD, glide(near(95.4, 1.55, 1, 4.4, 0.2, 0), near(95.4, 1.55, 1, 3.4, 0, 0)), without=ROAD_FREE, fade=0.5, add=[*VILLA, *elders(95.4, 150), *friends(97.6, 245)], acts=turn('Jesus', 0.5, (96.2, 0, -2))),
    Shot('He turned round', ROAD, glide(near(94, 1.6, 1.2, 8.6, 0.5, 0.3), near(93.4, 1.6, 1.2, 7.6, 0, 0.2)), without=ROAD_FREE, add=[*VILLA, who('Jesus', 95.4, 0, 1, 100), *crowd(89.6, 0, 0.5, 95, 5, 2, 0.9)], acts=turn('Jesus', 0.2, (92, 0, 0.2)) + talk('Jesus', 1.4, 2)),
    Shot('Did you hear that', ROAD, glide(near(95.2, 1.55, 1, 4.6, -0.3, 0), near(95.3, 1.55, 1, 3.7, 0, 0)), without=ROAD_FREE, add=[*VILLA, who('Jesus', 95.4, 0, 1, 215), *crowd(91, 0, 0.7, 95, 3, 2, 0.9)], acts=talk('Jesus', 0, 5)),
    Shot('The friends went back', ROAD, glide(near(101, 2, 4, 13, -1, 0.8), near(102.6, 1.9, 4, 11, 0, 0.5)), without=ROAD_FREE, add=[*VILLA, *friends(97.4, 90)], acts=together(('Friend', 'OtherFriend'), -0.2, ((102.4, 0, 2.4), (101, 0, 3)), 2.4, 0)),
    Shot('And who opened', ROAD, glide(near(103.6, 1.6, 4, 9, -0.3, 0.4), near(103.5, 1.5, 3, 7.8, 0, 0.2)), without=ROAD_FREE, add=[*VILLA, dressed(FRIEND, 'Friend', 102, 0, 2.2, 60), dressed(OTHER, 'OtherFriend', 100.8, 0, 2.8, 70), {**who('Servant', 104, 0, 5.4, 180), 'active': False}],
         acts=show('Servant', 1.4) + walk('Servant', 1.5, 104, 0, 2.4, 1.7) + does('Friend', 2.4, 'Wave'), sounds=[(1.2, 'Level/gate', 0.2)]),
    Shot('He was well again', ROAD, glide(near(104.2, 1.6, 2, 7.4, 0.3, 0.1), near(104, 1.8, 3, 11, 0, 0.6)), without=ROAD_FREE, fade=0.4, add=[*VILLA, dressed(FRIEND, 'Friend', 101.5, 0, 2.2, 100), dressed(OTHER, 'OtherFriend', 99.8, 0, 2.8, 100), who('Servant', 103.3, 0, 1.8, 115), who('Officer', 105.1, 0, 1.8, 240)],
         acts=does('Servant', 0.4, 'Wave') + does('Officer', 0.9, 'Wave') + does('Friend', 4, 'Wave') + does('OtherFriend', 4.4, 'Wave') + does('Servant', 4.8, 'Wave')),
]
