#pragma once

#include "game/hub/creation/AbstractPostCreator.h"
#include "game/hub/creation/PrayerPrefabElements.h"
#include "platform/render/Camera.h"

namespace Game {

// Lays out the frame of a post for a column of a feed and draws it into one texture, which all posts share.
class CachedPrayerCreator : public AbstractPostCreator {
public:
    Platform::Ref<Platform::RectTransform> DialogBox, Content, Paper, ProfilePicBackground, ProfilePicPaper, ImageRect;
    Platform::Ref<PrayerPrefabElements> PrefabPrayer;
    Platform::Ref<Platform::Camera> rtCamera;

    void CreatePrayerPrefab(float dialogBoxWidth);

    COMPONENT(CachedPrayerCreator, AbstractPostCreator, DialogBox, Content, Paper, ProfilePicBackground, ProfilePicPaper, ImageRect,
              PrefabPrayer, rtCamera)

private:
    struct Measures {
        float Width, Height;                                               // of the frame
        float Padding;                                                     // of its border
        float Description;                                                 // height of the line below the picture
        Platform::Vector2 Picture;                                         // its size
        float WholeHeight() const { return Height + 0.2f * Description; }  // the author's picture stands out at the top
    };
    Measures Measure(float width) const;
    void LayOutFrame(const Measures& measures) const;
    void DrawFrame(const Measures& measures) const;
    void LayOutPrefab(const Measures& measures) const;
};

}  // namespace Game
