#pragma once

#include <boost/describe/enum.hpp>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

// Things that never stand still.
namespace Game::Dezod {

enum class EaseType { None, SineInOut };
BOOST_DESCRIBE_ENUM(EaseType, None, SineInOut)

// From a start to an end, over and over. With an easing it comes back as it went, else it begins anew.
class AbstractObjectAnimator : public Platform::Component {
public:
    float delay = 0, duration = 1;  // seconds before the first time, and one way
    EaseType easeType = EaseType::None;
    bool slerp = true;  // on a bow; else straight

    void SetFractionFunction();  // that of its easing

    void OnCreated() override;
    void OnStep() override;
    COMPONENT(AbstractObjectAnimator, Platform::Component, delay, duration, easeType, slerp)

protected:
    virtual void OnAnimationUpdate() {}
    Platform::Vector3 Interpolation(Platform::Vector3 start, Platform::Vector3 end, float t) const;
    Platform::Quaternion Interpolation(Platform::Quaternion start, Platform::Quaternion end, float t) const;

    float fractionThrough = 0;

private:
    float Linear();
    float SineInOut();
    float (AbstractObjectAnimator::*getFractionThrough)() = nullptr;
    float animationTime = 0;
};

class ObjectRotator : public AbstractObjectAnimator {
public:
    Platform::Vector3 startEuler = {0, 0, 0}, endEuler = {0, 0, 0};  // degrees
    Platform::Quaternion StartQuaternion() const { return Platform::Maths::FromEuler(startEuler); }
    Platform::Quaternion EndQuaternion() const { return Platform::Maths::FromEuler(endEuler); }
    COMPONENT(ObjectRotator, AbstractObjectAnimator, startEuler, endEuler)

protected:
    void OnAnimationUpdate() override;
};

class ObjectScaler : public AbstractObjectAnimator {
public:
    Platform::Vector3 startScale = {1, 1, 1}, endScale = {1, 1, 1};
    COMPONENT(ObjectScaler, AbstractObjectAnimator, startScale, endScale)

protected:
    void OnAnimationUpdate() override;
};

class ObjectFader : public Platform::Component {
public:
    float speed = 1;  // fades a second
    void OnStep() override;
    COMPONENT(ObjectFader, Platform::Component, speed)

private:
    float timer = 0;
};

class ObjectRotateAround : public Platform::Component {
public:
    float angle = 0, speed = 1;  // degrees, and how many times a second
    void OnStep() override;
    COMPONENT(ObjectRotateAround, Platform::Component, angle, speed)
};

}  // namespace Game::Dezod
