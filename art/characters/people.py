"""Who there is: one table from which models, templates and the character list are written."""
import numpy as np

import body
import hair
import head
import outfits
import shapes
import street
from palette import SKINS
from skeleton import JOINTS

class Part:
    """One body part: its meshes by key, and its start colour when it can be coloured."""

    def __init__(self, name, meshes, colour=None):
        self.name, self.meshes, self.colour = name, meshes, colour


START_CLOTHES, START_HAIR = np.array([133, 255, 0, 255]) / 255, np.array([240, 102, 15, 255]) / 255
WHITE = np.ones(4)


class Build:
    """Proportions: heights of hip, neck and crown, and how much wider trunk and head are than the avatar's."""
    HEIGHTS = [0.0, 0.350, 0.735, 1.325]

    def __init__(self, hip=0.350, neck=0.735, crown=1.325, trunk=1.0, head=1.0):
        self.heights, self.trunk, self.head = [0.0, hip, neck, crown], trunk, head

    def __call__(self, points):
        """The same places on this figure."""
        x, y, z = np.moveaxis(np.asarray(points, float), -1, 0)
        slope = (self.heights[3] - self.heights[2]) / (self.HEIGHTS[3] - self.HEIGHTS[2])
        tall = np.where(y > self.HEIGHTS[3], self.heights[3] + (y - self.HEIGHTS[3]) * slope, np.interp(y, self.HEIGHTS, self.heights))
        wide = np.interp(y, [0.690, 0.790], [self.trunk, self.head])
        return np.stack([x * wide, tall, z * wide], axis=-1)


class Person:
    """`id` is the game's name for the model, `path` its template."""

    def __init__(self, id, path, parts, build=Build(), detail=1.0, animator="street"):
        self.id, self.path, self.parts, self.build, self.detail, self.animator = id, path, parts, build, detail, animator

    def joints(self):
        return self.build(JOINTS)

    def meshes(self, chosen=None):
        """(part, key, shape), made at this person's detail and proportions: all, or one chosen key a part."""
        shapes.detail = self.detail
        for part in self.parts:
            for key, make in part.meshes.items():
                if chosen and chosen[part.name] != key:
                    continue
                shape = make().closed()
                shape.points = self.build(shape.points)
                yield part, key, shape
        shapes.detail = 1.0


def citizen_parts(parts):
    return [Part(name, meshes) for name, meshes in parts.items()]


def avatar_parts(girl):
    styles = hair.GIRLS if girl else hair.BOYS
    return [Part("body", {"Body_" + name: lambda skin=skin: body.body(skin) for name, skin in SKINS.items()}),
            Part("head", {"Head_" + name: lambda skin=skin: head.head(skin, girl) for name, skin in SKINS.items()}),
            Part("clothes", outfits.OUTFITS, START_CLOTHES), Part("hair", styles, START_HAIR)]


AVATARS = "Characters/Avatars/"
CITIZENS = "Characters/Citizens/"
GROWN = Build(hip=0.610, neck=1.235, crown=1.880, trunk=1.34, head=1.10)
TALL = Build(hip=0.650, neck=1.310, crown=1.965, trunk=1.42, head=1.11)
FRIEND = Build(0.350 * 1.3, 0.735 * 1.3, 1.325 * 1.3, 1.3, 1.3)

PEOPLE = [
    Person("Avatar_Male", AVATARS + "Male_Avatar/Prefab", avatar_parts(False), animator="avatar"),
    Person("Avatar_Female", AVATARS + "Female_Avatar/Prefab", avatar_parts(True), animator="avatar"),
    Person("Avatar_Male_Low_Poly", AVATARS + "Male_Avatar_Low_Poly/Prefab", avatar_parts(False), FRIEND, 0.7),
    Person("Avatar_Female_Low_Poly", AVATARS + "Female_Avatar_Low_Poly/Prefab", avatar_parts(True), FRIEND, 0.7),
    Person("Olvanen_Citizen_Female", CITIZENS + "Woman/Prefab", citizen_parts(street.woman()), GROWN, 0.7),
    Person("Olvanen_Citizen_Male", CITIZENS + "Man/Prefab", citizen_parts(street.man()), TALL, 0.7),
    Person("Olvanen_Citizen_Child", CITIZENS + "Child/Prefab", citizen_parts(street.child()), Build(), 0.7),
    Person("Jesus", "Characters/Stories/Jesus/Prefab", citizen_parts(street.jesus()), TALL, 0.85),
    Person("Angel", "Characters/Stories/Angel/Prefab", citizen_parts(street.angel()), TALL, 0.85),
    Person("Roman", "Characters/Stories/Roman/Prefab", citizen_parts(street.roman()), TALL, 0.7, "roman"),
    Person("Revivur", CITIZENS + "Revivur/Prefab", citizen_parts(street.revivur()), TALL, 0.85, "keeper"),
]
