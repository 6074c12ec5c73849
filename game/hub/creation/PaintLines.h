#pragma once

#include <memory>
#include <string>
#include <vector>

#include "platform/render/MeshRenderer.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// What a finger draws with, in the scene that the paint tool films.
class AbstractPaintLine : public Platform::Component {
public:
    virtual void SetScale(float newScale) { scale = newScale; }
    virtual void SetColor(Platform::Color colour) = 0;

    Platform::Vector3 CentralPosition() const { return currentPosition; }
    void SetCurrentPosition(Platform::Vector3 position);  // a stroke from the last one
    void SetPreviousAndCurrentPosition(Platform::Vector3 position);

    COMPONENT(AbstractPaintLine, Platform::Component)

protected:
    virtual void OnPositionChanged() = 0;

    Platform::Vector3 previousPosition = {0, 0, 0}, currentPosition = {0, 0, 0};
    float scale = 1;
};

// A tip that stretches from where the finger was to where it is: its front follows, its rear stays.
class SolidPaintLine : public AbstractPaintLine {
public:
    void SetBrush(const std::string& name);  // "circle", "square" or "diamond"; before all else
    void SetScale(float newScale) override;
    void SetColor(Platform::Color colour) override;

    COMPONENT(SolidPaintLine, AbstractPaintLine)

protected:
    void OnPositionChanged() override;

private:
    void UpdateMesh();

    std::shared_ptr<Platform::Mesh> tip;  // as it is at rest
};

// Dots round the finger, new ones in each frame.
class SprayCanPaintLine : public AbstractPaintLine {
public:
    int dotsPerSecond = 60;
    Platform::Ref<Platform::MeshRenderer> sphere;  // one of them

    void SetColor(Platform::Color colour) override { currentColor = colour; }
    void OnFrame() override;

    COMPONENT(SprayCanPaintLine, AbstractPaintLine, dotsPerSecond, sphere)

protected:
    void OnPositionChanged() override {}

private:
    void PlaceDot(Platform::MeshRenderer& dot);

    std::vector<Platform::Ref<Platform::MeshRenderer>> dots;
    Platform::Color currentColor = {0, 0, 0, 1};
    float owed = 0;  // parts of a dot
};

}  // namespace Game
