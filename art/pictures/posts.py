#!/usr/bin/env python3
"""What the neighbours of the community that stands in for the web service have made: stickers on a painted ground, as children would put them."""
import random

from scenery import bush, firebug, hill, house, palm, sky, stars, sun, tower, water
from sheet import C, icon, picture
from stickers import CUT_OUT

W, H = 480, 360


def day(seed):
    return (sky(W, H, '#8FD0E8', '#CDEBF0', '#FFF0CF') + sun(W * .85, H * .2, 34) + hill(W, H, H * .62, 26, seed, '#A9CFD6') + hill(W, H, H * .78, 18, seed + 1, C['leaf'])
            + bush(W * .06, H * .9, .55))


def lake(seed):
    return (sky(W, H, '#FFD9A0', '#FFE9C4', '#FFF4DE') + sun(W * .2, H * .36, 36) + hill(W, H, H * .46, 20, seed, '#E8BFA0') + hill(W, H, H * .54, 14, seed + 1, '#C79C8F')
            + water(0, H * .58, W, H * .42, seed, '#5FA9C4'))


def night(seed):
    return (sky(W, H, C['night'], '#5B5490', '#C98BA8') + stars(W, H * .6, 34, seed) + hill(W, H, H * .72, 24, seed, '#6C6A9C') + hill(W, H, H * .86, 14, seed + 1, '#4B4478')
            + firebug(W * .12, H * .3, .5) + firebug(W * .9, H * .55, .4))


def city(seed):
    return (sky(W, H, C['dawn'], '#FFD9A0', '#FFF4DE') + hill(W, H, H * .6, 20, seed, '#E8BFA0') + tower(W * .88, H * .76, .3) + house(W * .02, H * .8, W * .17, H * .24, dome=True)
            + house(W * .2, H * .82, W * .13, H * .17) + hill(W, H, H * .82, 10, seed + 1, '#C98F6B') + palm(W * .96, H * .95, .42))


def paper(seed):
    ground, dots = (('#FFF4DE', '#F4DFB8'), ('#DDF0F4', '#BFE0E6'), ('#FFE7DA', '#FBD0BA'), ('#E6F3DA', '#CFE7BB'), ('#E3E4F6', '#CDD0EE'))[seed % 5]
    return f'<rect width="{W}" height="{H}" fill="{ground}"/>' + ''.join(
        f'<circle cx="{x * 60 + 30 * (y % 2)}" cy="{y * 45 + 20}" r="8" fill="{dots}"/>' for x in range(9) for y in range(9))


# Places of one, two … stickers: x, y, size.
PLACES = {1: [(.5, .52, 230)], 2: [(.33, .56, 180), (.7, .5, 150)], 3: [(.5, .58, 190), (.18, .36, 100), (.82, .38, 110)],
          4: [(.5, .6, 170), (.18, .68, 110), (.82, .66, 115), (.5, .17, 90)],
          5: [(.5, .56, 160), (.17, .3, 95), (.83, .3, 95), (.18, .78, 95), (.82, .78, 95)]}

POSTS = {
    'duck-pond': (lake, 'duck hatching-chick hatching-chick'), 'sailing': (lake, 'sailboat dove'), 'fishes': (lake, 'tropical-fish whale crab'), 'fishing-day': (lake, 'fishing-pole fish sun-with-face'),
    'sheep': (day, 'ewe seedling ewe'), 'picnic': (day, 'basket red-apple bread cherries'), 'rainbow': (day, 'rainbow'), 'kite': (day, 'kite dog'), 'flowers': (day, 'sunflower tulip hibiscus honeybee'),
    'snail': (day, 'snail four-leaf-clover'), 'donkey': (day, 'donkey palm-tree'), 'garden': (day, 'watermelon lemon pear lady-beetle'), 'bicycle': (day, 'bicycle sparkling-heart'),
    'hedgehog': (night, 'hedgehog mushroom crescent-moon'), 'owl': (night, 'owl glowing-star'), 'good-night': (night, 'teddy-bear crescent-moon glowing-star'), 'candle': (night, 'candle folded-hands'),
    'camels': (night, 'camel shooting-star camel'), 'fire': (night, 'fire hot-beverage people-hugging'), 'fireworks': (night, 'fireworks birthday-cake'),
    'my-street': (city, 'people-hugging dove'), 'market': (city, 'bread grapes olive'), 'music': (city, 'drum trumpet musical-notes'), 'cat-on-the-roof': (city, 'cat sparkling-heart'), 'visitors': (city, 'waving-hand tent camel'),
    'grandma': (paper, 'old-woman bouquet sparkling-heart'), 'grandpa': (paper, 'old-man books'), 'baby': (paper, 'baby balloon teddy-bear balloon'), 'birthday': (paper, 'birthday-cake balloon wrapped-gift balloon'),
    'thank-you': (paper, 'folded-hands red-heart'), 'lion': (paper, 'lion'), 'butterflies': (paper, 'butterfly blossom butterfly cherry-blossom'), 'friends': (paper, 'fox rabbit hedgehog'), 'ark': (lake, 'elephant giraffe lion'),
    'turtle': (paper, 'turtle spiral-shell octopus'), 'football': (day, 'soccer-ball raising-hands'), 'new-tent': (night, 'tent fire'), 'snow': (paper, 'penguin snowflake snowflake'),
    'helping': (paper, 'handshake broom hammer'), 'peace': (day, 'dove olive rainbow'), 'breakfast': (paper, 'bread hot-beverage lemon')}


def post(number, ground, stickers):
    dice = random.Random(number)
    names = stickers.split()
    put = ''.join(f'<g transform="translate({x * W:.0f},{y * H:.0f}) rotate({dice.randint(-9, 9)})" filter="url(#paper)">{icon(name, 0, 0, size)}</g>'
                  for name, (x, y, size) in zip(names, PLACES[len(names)]))
    return CUT_OUT + ground(number * 3 + 1) + put


if __name__ == '__main__':
    for number, (name, (ground, stickers)) in enumerate(POSTS.items()):
        picture(f'../tests/service/posts/{name}', W, H, post(number, ground, stickers))
