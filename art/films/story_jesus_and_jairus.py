from stage import Shot, carrying, crowd, does, dressed, floor, glide, look, mood, near, show, sparkle, talk, together, turn, walk, who

MUSIC, AROUND, COVER = 'GetUp', 'lake', 20
TOPICS = ('well', 'lake')
LAKE, TOWN, EVENING = 'jesus_and_jairus_area1', 'jesus_and_jairus_area2', 'jesus_and_jairus_area3'
ALL = ('People',)
INSIDE = ('Peter', 'James', 'John')
PARENTS = {'Mother': (142.3, 0, 1.3, 250), 'Jairus': (143.35, 0, 1.7, 250)}  # near her bed


def throng(x, count=8, turn=90):
    return crowd(x, 2, 0.9, turn, count, 0, 0.95)


SHOTS = [
    Shot('', LAKE, glide(((60, 5, -17), (63, 4.6, 10)), ((63, 4.4, -14), (66, 4.6, 10))), without=ALL),
    Shot('Please come', LAKE, glide(near(117.6, 1.4, 1, 10.5, -1.4, 0.8), near(118.4, 1.4, 1, 9.4, 0, 0.5)), without=ALL, fade=0.7,
         add=[*crowd(112.8, 0, 0.6, 95, 8, 0, 0.8), who('Jesus', 121.6, 0, 1.2, 245)], acts=talk('Jesus', 1.5, 4)),
    Shot('A man called', LAKE, glide(near(118.6, 1.4, 1, 8, -1, 0.4), near(119.6, 1.2, 1, 6.6, 0, 0.3)), without=ALL,
         add=[*crowd(112.5, 0, 0.9, 100, 5, 0, 0.85), who('Jairus', 114.6, 0, 0.2, 90), who('Jesus', 121.4, 0, 0.9, 245)],
         acts=walk('Jairus', 0, 119.9, 0, 0.5, 2.7) + does('Jairus', 2.4, 'Kneel') + look('Jesus', 1, 'Jairus')),
    Shot('Please come to my', LAKE, glide(near(120.5, 1.1, 0.8, 5, -0.4, 0.3), near(120.4, 1.05, 0.8, 4.2, 0, 0.2)), without=ALL,
         add=[*crowd(114.4, 0, 1, 100, 4), who('Jairus', 119.9, 0, 0.5, 120), who('Jesus', 121.4, 0, 0.9, 245)], acts=does('Jairus', -1.4, 'Kneel') + look('Jesus', -1, 'Jairus') + look('Jairus', -1, 'Jesus')),
    Shot('My little girl', EVENING, glide(near(141.4, 1, 1.1, 6.4, 0.6, 0.5), near(141.2, 0.9, 1.1, 4.8, 0, 0.4)), without=(*INSIDE, 'JesusInside', 'Jairus'), add=[floor(140)]),
    Shot('Jesus went with', LAKE, glide(near(120, 1.4, 1, 8.6, 0, 0.4), near(122, 1.4, 1, 8.6, 0, 0.4)), without=ALL,
         add=[*crowd(113.6, 0, 0.9, 95, 6), who('Jairus', 120.6, 0, 0.6, 90), who('Jesus', 119.2, 0, 1, 90), who('Peter', 117.9, 0, 1.5, 90)],
         acts=together(('Jairus', 'Jesus', 'Peter'), 0, ((135, 0, 0.6), (134, 0, 1), (133, 0, 1.5)), 2)),
    Shot('Who touched me', TOWN, glide(near(122, 3.3, 1, 10.5, -1, 0.8), near(123, 3.3, 1, 9.6, 0, 0.6)), without=ALL, fade=0.6,
         add=[*throng(116.6), who('Jesus', 123.2, 2, 0.6, 90), who('Jairus', 124.8, 2, 0.6, 90), who('Peter', 122.6, 2, 1.5, 90), who('Ill', 115.6, 2, 0.1, 90, mood=-1)],
         acts=[act for i in range(8) for act in walk(f'Crowd{i}', 0, 122 + i * 0.95, 2, 0.9 + (0, 0.6, 0.3, 0.8)[i % 4], 1.1)]
         + together(('Jesus', 'Jairus', 'Peter', 'Ill'), 0, ((131, 2, 0.6), (132.6, 2, 0.6), (130.4, 2, 1.5), (120, 2, 0.1)), 1.1, 0)),
    Shot('No doctor', TOWN, glide(near(118.4, 3.1, 0.4, 5, -0.3, 0.1), near(118.4, 3.1, 0.4, 4, 0, 0.1)), without=ALL, add=[who('Ill', 118.4, 2, 0.4, 160, mood=-0.6), *crowd(120.6, 2, 1.3, 90, 3, 2)]),
    Shot('If I only touch', TOWN, glide(near(121.4, 3.2, 0.6, 7, -0.6, 0.2), near(122.4, 3.1, 0.6, 5.8, 0, 0.2)), without=ALL,
         add=[*crowd(118.6, 2, 1.2, 90, 5), who('Jesus', 123.4, 2, 0.8, 90), who('Ill', 119, 2, 0.2, 90)], acts=walk('Ill', 0.3, 122.2, 2, 0.3, 1.1)),
    Shot('She reached out', TOWN, glide(near(122.8, 3, 0.6, 5, -0.3, 0.2), near(122.8, 3, 0.6, 4.4, 0, 0.2)), without=ALL,
         add=[*crowd(118.6, 2, 1.3, 90, 4), who('Jesus', 123.4, 2, 0.8, 90), who('Ill', 122.2, 2, 0.3, 80), sparkle(122.6, 2.9, 0)],
         acts=does('Ill', 0, 'Kneel') + show('Sparkle', 1.3), sounds=[(1.3, 'Level/item_pickup', 0.3)]),
    Shot('Jesus stood still', TOWN, glide(near(123.4, 3.4, 0.8, 4.6, 0.2, 0), near(123.4, 3.45, 0.8, 3.8, 0, 0)), without=ALL,
         add=[*crowd(116.8, 2, 1.3, 90, 5), who('Jesus', 123.4, 2, 0.8, 90), who('Peter', 124.8, 2, 1.4, 240)], acts=turn('Jesus', 0.3, (121, 2, -1.4)) + talk('Jesus', 1.4, 2.4)),
    Shot('Everybody is pushing', TOWN, glide(near(124.2, 3.3, 1, 6, 0.4, 0.1), near(124.2, 3.35, 1, 5.2, 0.2, 0.1)), without=ALL,
         add=[*crowd(119, 2, 1.2, 95, 4), *crowd(126.4, 2, 1.1, 265, 4, 5), who('Jesus', 123.4, 2, 0.8, 120), who('Peter', 125, 2, 0.9, 225)], acts=talk('Peter', 0, 3) + look('Jesus', 0, 'Peter')),
    Shot('The woman came', TOWN, glide(near(122.6, 3.1, 0.6, 6.4, -0.5, 0.2), near(122.8, 3, 0.6, 5.7, 0, 0.2)), without=ALL,
         add=[*crowd(117.6, 2, 1.3, 95, 4), who('Jesus', 123.6, 2, 0.8, 240), who('Peter', 125.2, 2, 1.4, 240), who('Ill', 120.4, 2, 0.3, 90, mood=-0.7)],
         acts=walk('Ill', 0, 122.1, 2, 0.4, 1.1) + does('Ill', 2, 'Kneel') + look('Jesus', 0, 'Ill')),
    Shot('Jesus smiled', TOWN, glide(near(122.9, 3.1, 0.7, 4.8, 0.2, 0.2), near(122.9, 3.1, 0.7, 4, 0, 0.2)), without=ALL,
         add=[*crowd(116.8, 2, 1.3, 95, 4), who('Jesus', 123.6, 2, 0.8, 230), who('Ill', 122.1, 2, 0.4, 120)], acts=look('Jesus', -1, 'Ill') + talk('Jesus', 0.8, 5)),
    Shot('Little girl, get up', EVENING, glide(near(10.4, 1.4, 1, 8.4, 0.6, 0.3), near(10.3, 1.4, 1, 7.2, 0, 0.2)), fade=0.6, acts=talk('Messenger', 2.2, 5)),
    Shot('Your daughter', EVENING, glide(near(10.6, 1.5, 1, 3.9, 0.2, 0), near(10.6, 1.45, 1, 3.2, 0, 0)), without=('Messenger', 'JesusOnTheWay'), put={'JairusHears': (10.6, 0, 1, 165)}, acts=mood('JairusHears', 0.2, -1, 1.4)),
    Shot('But Jesus said to', EVENING, glide(near(9.9, 1.4, 1.1, 5, 0.3, 0), near(9.8, 1.45, 1.1, 4.2, 0, 0)), without=('Messenger', 'PeterOnTheWay'), put={'JairusHears': (10.6, 0, 1, 235), 'JesusOnTheWay': (9, 0, 1.2, 125)},
         acts=mood('JairusHears', -0.5, -1, 0) + talk('JesusOnTheWay', 0.6, 4) + mood('JairusHears', 2.6, 0, 1)),
    Shot('At the house', EVENING, glide(near(121.6, 1.3, 1.2, 10, -0.6, 0.6), near(122.6, 1.3, 1.2, 8.6, 0, 0.4)), acts=talk('JesusOutside', 2.6, 5)),
    Shot('They laughed', EVENING, glide(near(120.3, 1.3, 1.2, 5.6, 0.3, 0.1), near(120.3, 1.3, 1.2, 5, 0, 0.1)), without=('BeforeTheHouse',),
         add=[dressed(('Woman', 'Bun', 'Ochre', 'Olive'), 'First', 119.2, 0, 1.2, 110), dressed(('Man', 'Old', 'Dusk', 'Umber'), 'Second', 120.4, 0, 1.4, 130), dressed(('Woman', 'Veil_Linen', 'Plum', 'Caucasian'), 'Third', 121.6, 0, 1.1, 215)],
         acts=look('First', -0.6, 'Second') + talk('Second', -0.5, 2) + does('Third', -0.4, 'Wave') + talk('First', -0.2, 2)),
    Shot('He took her', EVENING, glide(near(140.8, 1.2, 1.1, 7.2, 0.2, 0.4), near(140.8, 1.1, 1.1, 6.4, 0, 0.3)), without=INSIDE, put=PARENTS, add=[floor(140)], acts=does('JesusInside', 0.2, 'Kneel') + look('JesusInside', 0, 'Girl')),
    Shot('She opened', EVENING, glide(near(140.9, 1.1, 1.1, 6.8, 0.2, 0.3), near(140.9, 1.2, 1.1, 6.2, 0, 0.2)), without=INSIDE, put=PARENTS, add=[floor(140), sparkle(141, 1.2, 0.4)],
         acts=does('JesusInside', -1.4, 'Kneel') + mood('Girl', 0, 0, 0) + show('Sparkle', 0.9), sounds=[(0.9, 'Level/item_pickup', 0.3)]),
    Shot('Her mother and father', EVENING, glide(near(142.4, 1.3, 1.1, 6.4, 0.4, 0.2), near(142.2, 1.3, 1.1, 5.4, 0, 0.1)), without=INSIDE, add=[floor(140)], put={'Girl': (141.1, 0, 1.1, 110)},
         acts=mood('Girl', -4, 0, 0) + mood('Mother', 0, 0, 0.6) + mood('Jairus', 0.2, 0, 0.6) + does('Mother', 0.9, 'Wave') + does('Jairus', 1.2, 'Wave') + turn('Girl', 0, 'Mother')),
    Shot('Now give her', EVENING, glide(near(141.2, 1.3, 1.1, 7.2, -0.4, 0.2), near(141.2, 1.3, 1.1, 8.4, 0, 0.4)), without=(*INSIDE, 'Mother'),
         add=[floor(140), carrying(who('Mother', 143.6, 0, 0.8, 265))], acts=mood('Girl', -4, 0, 0) + mood('Jairus', -1, 0, 0) + talk('JesusInside', 0, 2.4) + walk('Mother', 0.8, 142.2, 0, 0.8, 1.2) + turn('Girl', 0.6, 'Mother')
         + does('Girl', 3.2, 'Wave')),
]
