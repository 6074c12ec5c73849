#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

// What the character on this object wears.
class Dress : public Platform::Component {
public:
    struct Piece {
        std::string part, item;  // "clothes", "A"
        Platform::Color color;
        BOOST_DESCRIBE_CLASS(Piece, (), (part, item, color), (), ())
    };
    std::vector<Piece> pieces;

    void OnCreated() override;
    COMPONENT(Dress, Platform::Component, pieces)
};
