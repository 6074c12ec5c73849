"""The game's music, a piece for each place. How it is written: see score.py. To add a piece, write it here and run build.py.

`tempo` counts quarter notes a minute, `bar` the eighths of a bar.
"""

PIECES = {
    # The world map, and most places around it: a friendly evening by the lamp.
    "OlvaneTheme": dict(
        key="G major", tempo=92, bar=8,
        chords={"A": "G | Em | C | D | G | Em | C D | G",
                "B": "Em | Bm | C | G | Am | Em | C | D"},
        tunes={"A": "G2ABd3B | e3dB4 | c3BA2G2 | A6z2 | G2ABd3g | e3dB4 | c2BAB2A2 | G6z2",
               "B": "e2efg3e | f3ed4 | e3dc2e2 | d6z2 | c2cde3c | d3cB4 | A2Bce3d | d3cBA3"},
        form=["A  lyre tune, harp 1.3.4.5.",
              "A  flute tune, harp 1.345.4., bass 1.......",
              "B  flute tune, lyre ..3.4.5., harp 1...4..., bass 1...1..., drum D..t..t., hum 1.......",
              "A  lyre tune, bells tune', harp 1.345.4., bass 1...3..., drum d.....t."]),

    # The lake at dawn: a boat rocks.
    "LakeOfGalilee": dict(
        key="D major", tempo=78, bar=6,
        chords={"A": "D | D | G | D | Bm | G | A | A",
                "E": "D | D | G | D | Bm | G | A | D",
                "B": "Bm | F#m | G | D | Em | Bm | G | A"},
        tunes={"A": "A2df2e | d3A3 | B2dg2f | f3e2d | d2ef2d | e2dB3 | A2Bc2e | e3z3",
               "E": "A2df2e | d3A3 | B2dg2f | f3e2d | d2ef2d | e2dB3 | A2Bc2e | d5z",
               "B": "f2ga2f | f2ec3 | d2eg2e | f3d3 | e2fg2e | f2ed3 | B2de2d | e3c3"},
        form=["A  lyre tune, harp 134543",
              "E  flute tune, harp 134543, bass 1.....",
              "B  flute tune, harp 1.4.5., lyre 3.4.3., bass 1....., hum 1....., drum d..t..",
              "E  lyre tune, bells tune', harp 134543, bass 1..3.., drum d....s"]),

    # A long road in the sun: a lute, a hand drum, and somebody who knows the way.
    "DesertRoad": dict(
        key="D dorian", tempo=100, bar=8,
        chords={"A": "Dm | Dm | C | Dm | Dm | F | C | Dm",
                "B": "Am | Am | G | Am | F | C | G | Am"},
        tunes={"A": "D2EFA2GF | A4zAGF | E2FGE2DC | D6z2 | D2EFA2Bc | c3BA2F2 | G2FEG2FE | D6z2",
               "B": "A2cde3d | c3BA4 | B2cdB2AG | A6z2 | A2cdf3e | e3dc4 | d2cBG2AB | A6z2"},
        form=["A  lute tune, drum D..tD.t., bass 1.......",
              "A  lute tune, flute tune, drum D.ttD.t., bass 1...1.3., harp 1.......",
              "B  flute tune, lute 1.4.3.4., drum D.ttD.ts, bass 1...1..., hum 1.......",
              "A  lute tune, lyre tune', drum D.ttD.t., bass 1...1.3., harp 1...4..."]),

    # A town full of stalls and neighbours: feet begin to dance.
    "MarketDay": dict(
        key="G mixolydian", tempo=116, bar=8,
        chords={"A": "G | G | F | C | G | G | F | G",
                "B": "C | G | F | G | C | G | Dm | G"},
        tunes={"A": "d2BGd2BG | ABcBd4 | c2AFc2AF | GABAc4 | d2BGd2BG | ABcde2d2 | c2Acf2ed | B2A2G2z2",
               "B": "e2edc2e2 | d2dBG4 | c2cAF2A2 | B2d2G4 | e2edc2e2 | d2efg4 | f2edA2dc | B2A2G2z2"},
        form=["A  lute tune, drum D.t.D.t., bass 1...3...",
              "A  lyre tune, flute tune, lute 1.4.1.4., drum D.t.Dtt., bass 1...3...",
              "B  flute tune, lute 1.4.3.4., drum D.t.D.tt, bass 1...1.3., harp 1...4...",
              "A  lyre tune, wood tune, lute 1.4.1.4., drum D.t.Dtc., bass 1...3...",
              "A  flute tune, wood tune, lute 1.4.1.4., drum D.t.Dtc., bass 1...3..."]),

    # Night over the hills: stars, one by one.
    "StarryNight": dict(
        key="F major", tempo=66, bar=6, hall=2.2, wet=0.3,
        chords={"A": "F | Dm | Bb | C | F | Dm | Bb | C",
                "E": "F | Dm | Bb | C | F | Dm | C | F",
                "B": "Dm | Am | Bb | F | Gm | Dm | Bb | C"},
        tunes={"A": "c4A2 | d4A2 | d2f2d2 | c6 | A2c2f2 | f2d2A2 | B2d2f2 | e4z2",
               "E": "c4A2 | d4A2 | d2f2d2 | c6 | A2c2f2 | f2d2A2 | G2c2G2 | F6",
               "B": "f4d2 | e4c2 | d2f2g2 | a4f2 | g2d2B2 | f2d2A2 | B2d2f2 | e3dc2"},
        form=["A  bells tune, harp 1.3.4., hum 1.....",
              "E  flute tune, harp 134543, hum 1.....",
              "B  lyre tune, bells 4.....5....., harp 1.345., bass 1....., hum 1.....",
              "E  bells tune, lyre tune,, harp 134543, hum 1....."]),

    # Sunday, very early: the garden wakes, and somebody has heard good news.
    "EasterMorning": dict(
        key="D major", tempo=108, bar=6,
        chords={"A": "D | D | G | D | Bm | G | Em | A",
                "E": "D | D | G | D | Bm | G | A | D",
                "B": "G | D | A | Bm | G | D | Em | A"},
        tunes={"A": "D2F2A2 | d4A2 | B2d2B2 | A4F2 | d2c2B2 | B2A2G2 | E2F2G2 | A6",
               "E": "D2F2A2 | d4A2 | B2d2g2 | f4d2 | f2e2d2 | d2B2G2 | A2d2c2 | d6",
               "B": "g4f2 | f2d2A2 | e4d2 | d2c2B2 | B2d2g2 | f2a2f2 | g2e2d2 | c4A2"},
        form=["A  harp tune, bells 1.....",
              "E  flute tune, harp 1.3.4., bass 1.....",
              "B  lyre tune, flute tune, harp 1.345., bass 1....., drum D..t..",
              "E  lyre tune, bells tune', harp 134543, bass 1...3., drum D.t.t., hum 1.....",
              "E  flute tune, lyre 1.3.4., bells 4.5.6., bass 1...3., drum D.tst., hum 1....."]),
    # An evening with many lamps: one neighbour after the other comes to the door.
    "LampsAtTheDoor": dict(
        key="D major", tempo=88, bar=8,
        chords={"A": "D | G | D | A | D | G | A | D",
                "B": "Bm | F#m | G | D | Em | Bm | G | A"},
        tunes={"A": "A2FAd3c | B2GBA4 | F2GAB2A2 | E6z2 | A2FAd3e | f2edB4 | A2GFG2E2 | D6z2",
               "B": "d2cdf3d | c2BcA4 | B2cde3d | A6z2 | G2ABe3d | d2cdB4 | B2AGB2d2 | c2BcA2z2"},
        form=["A  lyre tune, harp 1.3.4.3., hum 1.......",
              "A  flute tune, lyre ..3.4.3., harp 1...4..., bass 1.......",
              "B  lyre tune, harp 1.345.4., bass 1...3..., drum d.......",
              "A  flute tune, bells tune', harp 1.345.4., bass 1...3..., drum d.....t."]),

    # An evening among old friends, under olive trees: sad, and still full of love.
    "OliveGarden": dict(
        key="E minor", tempo=72, bar=8, hall=2, wet=0.28,
        chords={"A": "Em | C | G | D | Em | Am | D | G",
                "B": "C | G | Am | Em | C | G | D | Em",
                "E": "C | G | Am | Em | C | D | G | G"},
        tunes={"A": "E2G2B3A | G2E2C4 | D2G2B3c | A6z2 | G2B2e3d | c2A2E4 | F2A2d3c | B6z2",
               "B": "e4d2c2 | d3cB4 | c2B2A3G | B6z2 | e2g2f3e | d2B2G4 | A2d2c3A | B6z2",
               "E": "e4d2c2 | d3cB4 | c2B2A3G | B6z2 | G2c2e3d | d2f2a4 | g3fd2B2 | G6z2"},
        form=["A  lute tune, harp 1...4...",
              "B  flute tune, harp 1.3.4.3., hum 1.......",
              "A  lyre tune, harp 1.3.4.3., bass 1......., hum 1.......",
              "E  flute tune, bells tune', harp 1.345.4., bass 1...1..., hum 1......."]),
    # A hundred soldiers on the road, and an officer with a good heart.
    "TheOfficersRoad": dict(
        key="C major", tempo=104, bar=8,
        chords={"A": "C | F | C | G | C | F | G | C",
                "B": "Am | Em | F | C | Am | Em | Dm | G"},
        tunes={"A": "c2Gcd2e2 | f2edc4 | e2dcG2c2 | d6z2 | c2Gcd2e2 | f2efa4 | g2fed2B2 | c6z2",
               "B": "a3ge2c2 | g3ed4 | a2gfe2f2 | g6z2 | a3ge2c2 | b2age4 | f2edA2c2 | B2cdG2z2"},
        form=["A  lute tune, drum D.t.D.tt, bass 1...3...",
              "A  flute tune, lute 1.4.3.4., drum D.t.D.tt, bass 1...3..., harp 1.......",
              "B  lyre tune, harp 1.345.4., bass 1...1..., hum 1......., drum D...t...",
              "A  flute tune, lyre tune, lute 1.4.3.4., drum D.t.D.tt, bass 1...3...",]),

    # Old stones, deep wells, a small light: be brave.
    "OldStones": dict(
        key="A minor", tempo=76, bar=8, hall=2.2, wet=0.3,
        chords={"A": "Am | Am | F | G | Am | C | Em | Am",
                "B": "F | C | G | Am | F | C | Em | Em"},
        tunes={"A": "A3Bc4 | e3dc2B2 | A3cf4 | d3eB4 | c3BA2E2 | G3Ac4 | B3AG2B2 | A6z2",
               "B": "f3ec4 | e3dc2G2 | d3cB4 | c3BA4 | A2Bcf4 | e3dc4 | B2cde3d | B6z2"},
        form=["A  lute tune,, drum D.....d., hum 1.......",
              "B  flute tune,, harp 1.3.4.3., drum D..d..t., hum 1.......",
              "A  flute tune, lute 1...4.3., drum D..d..t., bass 1......., hum 1......."]),

    # Something small rolls away, hops and hides: games with firebugs, or with a ball of wool.
    "FirebugDance": dict(
        key="C major", tempo=120, bar=8, hall=0.9, wet=0.15,
        chords={"A": "C | C | Am | G | C | C | F G | C",
                "B": "F | C | F | C | F | Em | Dm | G"},
        tunes={"A": "czezg2ec | dzezc4 | Azcze2cA | Bzdzg2z2 | czezg2ec | dedcA2G2 | A2c2B2d2 | c2G2c2z2",
               "B": "f2a2gfef | e2g2c4 | f2a2gfed | e6z2 | a2agf2a2 | g2geB2e2 | f2fdA2d2 | g2fed2B2"},
        form=["A  wood tune, lyre 1.4.3.4., drum d...t...",
              "A  wood tune, bells tune, lyre 1.4.3.4., bass 1...3..., drum D.t.d.t.",
              "B  lyre tune, wood 1.5.4.5., bass 1...1..., drum D.tsD.ts",
              "A  wood tune, flute tune, lyre 1.4.3.4., bass 1...3..., drum D.t.D.tc"]),

    # A newborn child sleeps in the straw: softly, and so glad that one would like to dance.
    "GoodNews": dict(
        key="G major", tempo=84, bar=6, hall=1.8, wet=0.26,
        chords={"A": "G | G | Am | G | G | C | D | G",
                "B": "C | G | Am | D | G | G | Em | D"},
        tunes={"A": "G3B2c | d3e2d | c2BA2B | G3D3 | G3B2c | e3g2e | d2BA2F | G5z",
               "B": "g3f2e | d3B3 | e2dc2B | A3z3 | B2cd2e | d2cB2A | G2AB2c | d5z"},
        form=["A  bells tune, harp 1.345.",
              "A  flute tune, harp 134543, hum 1.....",
              "B  lyre tune, flute tune, harp 1.4.5., bass 1....., drum d..t..",
              "A  flute tune, bells tune', harp 134543, bass 1..3.., hum 1....., drum d..t.s"]),
    # Four friends set out with something heavy: one joins after the other, until all keep step.
    "FourFriends": dict(
        key="F major", tempo=108, bar=8,
        chords={"A": "F | F | Bb | C | F | Dm | Gm C | F",
                "B": "Bb | F | C | F | Bb | F | Gm | C"},
        tunes={"A": "F2A2c2A2 | c3dc4 | d2dcB2d2 | c4z2AB | c2f2c2A2 | f2edd4 | d2B2c2e2 | f4z4",
               "B": "d2f2d2f2 | c2A2c4 | e2g2e2c2 | f2fgf4 | d2f2b2f2 | a2f2c4 | B2d2g2f2 | e2c2G2C2"},
        form=["A  lute tune, drum D...D...",
              "A  lute tune, wood tune, drum D.t.D.t., bass 1...3...",
              "B  lyre tune, lute 1.4.3.4., wood 1...4..., drum D.t.D.tt, bass 1...3...",
              "A  flute tune, lyre tune, wood tune, lute 1.4.3.4., drum D.tsD.tc, bass 1.3.1.3., harp 1...4..."]),

    # A prayer on a mountain: slow and wide, with room between the words.
    "OurFather": dict(
        key="C major", tempo=72, bar=8, hall=2.2, wet=0.3,
        chords={"A": "C | G | Am | F | C | Em | F G | C",
                "B": "F | C | Dm | Am | F | C | Dm | G"},
        tunes={"A": "E4G4 | B3AG4 | c3BA2E2 | F6z2 | E4G2c2 | B3AG4 | A2c2B2d2 | c6z2",
               "B": "c4f2e2 | e3dc4 | d2f2a2g2 | e6z2 | f3ga2f2 | g2e2c4 | d2e2f2d2 | d2BAG4"},
        form=["A  harp 1.3.4.5., flute tune",
              "A  lyre tune, harp 134543.., hum 1.......",
              "B  flute tune, harp 1.4.5.4., bass 1......., hum 1.......",
              "A  lyre tune, bells tune', harp 134543.., bass 1...3..., hum 1......."]),
    # High columns, smoke that rises, and somebody who has waited for a long time.
    "GoldenHall": dict(
        key="D major", tempo=76, bar=8, hall=2.4, wet=0.32,
        chords={"A": "D | G | A | D | Bm | G | Em A | D",
                "B": "G | D | Em | A | Bm | F#m | G | A"},
        tunes={"A": "A2d2f3e | d2B2G4 | c2e2a3g | f6z2 | f2f2d3e | d2c2B4 | B2e2c3A | d6z2",
               "B": "g2f2g3b | a2f2d4 | g2f2e3f | e6z2 | d2e2f3a | a2f2c4 | B2d2g3f | e6z2"},
        form=["A  lyre tune, harp 1.345.4., hum 1.......",
              "A  flute tune, harp 1.345.4., hum 1......., hum 3......., bass 1.......",
              "B  flute tune, lyre ..3.4.5., harp 1...4..., bass 1...1..., hum 1......., drum D.....d.",
              "A  lyre tune, bells tune', harp 1.345.4., hum 1......., bass 1...3..., drum D..t..d."]),

    # An evening on the grass: one begins to share, and in the end there is enough for everybody.
    "FiveLoaves": dict(
        key="A major", tempo=92, bar=6,
        chords={"A": "A | A | D | A | F#m | D | Bm E | E",
                "E": "A | A | D | A | F#m | D | E | A",
                "B": "D | A | E | F#m | D | A | Bm | E"},
        tunes={"A": "A2Bc2e | e3c3 | f2ed2f | e5z | f2ec2A | d2cA3 | B2cB2G | E2GB3",
               "E": "A2Bc2e | e3c3 | f2ed2f | e5z | f2ec2A | d2cA3 | B2cB2G | A5z",
               "B": "f2ga2f | e2cA3 | B2eg2e | f3c3 | d2ef2d | e2dc3 | B2cd2f | e2dB3"},
        form=["A  lyre tune, harp 1.....",
              "E  flute tune, harp 1.345., bass 1.....",
              "B  lyre tune, harp 1.4.5., bass 1....., hum 1....., drum d..t..",
              "E  flute tune, lyre tune, bells tune', harp 134543, bass 1..3.., hum 1....., drum d..t.s"]),

    # A father is afraid for his little girl. Then somebody takes her hand, and she gets up and dances.
    "GetUp": dict(
        key="D minor", tempo=88, bar=8,
        chords={"A": "Dm | Bb | F | C | Dm | Gm | A | Dm",
                "B": "F | C | Dm | Bb | F | C | Bb C | F"},
        tunes={"A": "d2A2F3G | F3GD4 | A2c2f3e | e2c2G4 | A2d2f3e | d2B2G4 | A2^c2e3^c | d6z2",
               "B": "c2f2a3g | g2e2c4 | f2d2A3d | d3cB4 | A2c2f3g | g3fe4 | f2d2e2g2 | f6z2"},
        form=["A  lute tune, harp 1...4..., hum 1.......",
              "A  flute tune, lute 1...4.3., harp 1......., bass 1......., drum D.....d.",
              "B  lyre tune, harp 1.345.4., bass 1......., hum 1.......",
              "B  flute tune, bells tune', lyre 1.4.3.4., harp 1...4..., bass 1...3..., drum D.t.D.tt"]),
}

# Short ones that end: played once, when something is won or over.
CALLS = {
    # The sky sings.
    "Audio/SoundFX/Level/gloria": dict(
        key="F major", tempo=88, bar=8, hall=2.6, wet=0.4, chords={"A": "F | Bb C | F Dm | Bb C", "Z": "F"},
        tunes={"A": "c4f4 | g2fgf2e2 | f2c'2a2f2 | g2bac'4", "Z": "c'8"},
        form=["A  hum tune, hum 1......., hum 2......., hum 3......., bells tune', harp 1345654.", "Z  hum tune, hum 1......., hum 2......., hum 3......., bells tune', harp 13456..."]),
    "Dezod/Audio/victory": dict(
        key="C major", tempo=126, bar=8, chords={"A": "C | F G", "Z": "C"}, tunes={"A": "GABcde2g | a2f2g2b2", "Z": "c'8"},
        form=["A  lyre tune, wood tune, bells tune, harp 1.345.4., bass 1...1..., drum D.t.D.t.",
              "Z  lyre tune, bells tune, harp 1456...., bass 1......., drum D......."]),
    "Dezod/Audio/game_over": dict(
        key="C major", tempo=96, bar=8, chords={"A": "Am F", "Z": "C"}, tunes={"A": "e2dcA2F2", "Z": "G8"},
        form=["A  wood tune, lyre tune, harp 1...1..., bass 1...1...", "Z  wood tune, lyre tune, harp 1345...., bass 1......."]),
    "Audio/SoundFX/Player/MissionComplete": dict(
        key="G major", tempo=116, bar=8, chords={"A": "G C | D", "Z": "G"}, tunes={"A": "G2B2c2e2 | d2efg2f2", "Z": "g8"},
        form=["A  lyre tune, flute tune, bells tune', harp 1.345.4., bass 1...1..., drum D.t.D.t.",
              "Z  lyre tune, flute tune, bells tune', harp 1456...., bass 1......., drum D......."]),
    "Audio/SoundFX/UI/rank_up": dict(
        key="D major", tempo=112, bar=8, chords={"A": "D | G | Em A", "Z": "D"},
        tunes={"A": "A2dfa3f | g2bag2d2 | e2gfe2c2", "Z": "d8"},
        form=["A  lyre tune, flute tune, bells tune', harp 1.345.4., bass 1...1..., drum D.tsD.tc, hum 1.......",
              "Z  lyre tune, flute tune, bells tune', harp 1456...., bass 1......., drum D......., hum 1......."]),
}
