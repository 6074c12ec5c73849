// How items become few batches without covering each other wrongly.
#include <gtest/gtest.h>

#include <random>

#include "platform/render/DrawList.h"

using namespace Platform;

namespace {

// Feeds DrawList with small quads and checks how far it merges them while overlapping ones keep
// their order. A test fills the list through Add, calls Build and then looks at the batches or
// asks Turn for a position. Build hands over pointers into all, and a batch can point back at such
// an item, so nothing may be added between Build and the checks.
struct Items {
    DrawItem& Add(Vector2 place, const Texture& picture) {
        DrawItem& item = all.emplace_back();
        item.Geometry = quad.get();
        item.Look = &look;
        item.Picture = &picture;
        item.World[3] = {place, 0, 1};
        return item;
    }
    void Build() {
        std::vector<const DrawItem*> pointers;
        for (const DrawItem& item : all) pointers.push_back(&item);
        list.Build(pointers, true);
    }
    // Where an item stands in the order of drawing: a merged one by its first triangle.
    std::size_t Turn(const DrawItem& item) const {
        // A quad takes six indices. The exact comparison finds the right item only if no two share
        // a place, and the result is an index offset, good for comparing.
        for (std::size_t i = 0; i < list.Indices.size(); i += 6) {
            const Vector3 corner = list.Vertices[list.Indices[i]].Position;
            if (corner == Vector3(item.World[3]) + quad->Vertices[quad->Indices[0]].Position) return i;
        }
        ADD_FAILURE() << "not drawn";
        return 0;
    }

    std::shared_ptr<Mesh> quad = Mesh::Quad({10, 10});
    Material look{Material::Kind::UI};
    std::vector<DrawItem> all;
    DrawList list;
};

}  // namespace

TEST(DrawListTest, WhatOverlapsKeepsItsOrder) {
    const Texture pictures[3] = {{1, 1}, {1, 1}, {1, 1}};
    std::mt19937 random(7);
    Items items;
    items.all.reserve(300);
    // The fraction, at most 0.299, keeps the places distinct, as Turn needs.
    for (int i = 0; i < 300; ++i) items.Add({random() % 200 + i * 0.001f, random() % 200}, pictures[random() % 3]);
    items.Build();
    EXPECT_LT(items.list.Batches.size(), 150u);
    for (std::size_t a = 0; a < items.all.size(); ++a)
        for (std::size_t b = a + 1; b < items.all.size(); ++b) {
            const Vector2 way = glm::abs(Vector2(items.all[b].World[3] - items.all[a].World[3]));
            if (way.x < 10 && way.y < 10) {
                ASSERT_LT(items.Turn(items.all[a]), items.Turn(items.all[b])) << a << " and " << b;
            }
        }
}

TEST(DrawListTest, ARowOfLabelledButtonsIsTwoBatches) {
    const Texture icons(1, 1), letters(1, 1);
    Items items;
    for (int i = 0; i < 10; ++i)
        for (const Texture* picture : {&icons, &letters}) items.Add({i * 12, 0}, *picture);
    items.Build();
    // Buttons 10 wide stand 12 apart, so letters must follow just their own icon: 20 items become
    // all icons, then all letters.
    EXPECT_EQ(items.list.Batches.size(), 2u);
}

TEST(DrawListTest, TheInvisibleIsLeftOutAndTheLargeStaysAlone) {
    const Texture picture(1, 1);
    const auto ball = Mesh::Sphere(1, 64);
    Items items;
    items.Add({0, 0}, picture).Tint.A = 0;
    items.Add({0, 0}, picture).Geometry = ball.get();
    items.Build();
    ASSERT_EQ(items.list.Batches.size(), 1u);
    EXPECT_EQ(items.list.Batches[0].Alone, &items.all[1]);
    EXPECT_TRUE(items.list.Vertices.empty());
}
