// Which bodies are never seen from behind.
#include <gtest/gtest.h>

#include "platform/render/ClosedBody.h"

using Platform::Mesh;

// Changes a closed box in one way at a time to show what IsClosedBody must tell apart.
TEST(ClosedBody, HasNoGapAndLooksOutward) {
    const auto box = Mesh::Box();
    EXPECT_TRUE(Platform::IsClosedBody(*box)) << "each face has corners of its own";
    EXPECT_FALSE(Platform::IsClosedBody(*Mesh::Quad()));

    Mesh open = *box;
    open.Indices.resize(open.Indices.size() - 3);
    EXPECT_FALSE(Platform::IsClosedBody(open));

    Mesh room = *box;  // seen from within
    // With winding and normals both turned, the mesh has no gap and agrees with itself; just the
    // inward direction gives it away.
    for (std::size_t i = 0; i < room.Indices.size(); i += 3) std::swap(room.Indices[i], room.Indices[i + 1]);
    for (auto& corner : room.Vertices) corner.Normal = -corner.Normal;
    EXPECT_FALSE(Platform::IsClosedBody(room));

    Mesh two = *box;  // one of them wound the wrong way
    for (const std::uint32_t corner : box->Indices) two.Indices.push_back(corner + static_cast<std::uint32_t>(box->Vertices.size()));
    // The second box has 1/8 of the volume, so a signed sum would stay positive at 7/8: the parts
    // must be judged separately.
    for (std::size_t i = box->Indices.size(); i < two.Indices.size(); i += 3) std::swap(two.Indices[i], two.Indices[i + 1]);
    for (const auto& corner : box->Vertices) two.Vertices.push_back({corner.Position * 0.5f + 3.0f, corner.Normal, corner.UV, {}});
    EXPECT_FALSE(Platform::IsClosedBody(two));
}
