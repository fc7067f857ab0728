#pragma once

#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/scene/component.h"

namespace engine {
class Animator;
class SpriteRenderer;
}  // namespace engine

namespace game {

// The visual of a building that is fenced while it is being built.
class IFencedVisual {
public:
    virtual void OnFenceFinished() = 0;
    virtual void OnRepairFenceFinished() {}

protected:
    ~IFencedVisual() = default;
};

// Raises the fence of a building site, and tells the building when that has finished.
class FenceAnimator : public engine::Component {
public:
    engine::Ref<engine::Animator> Animator;
    engine::Ref<engine::Object> Visual;  // must have an IFencedVisual
    RECORD_FROM(engine::Component, FenceAnimator, Animator, Visual)

    void PlayUpgrade();
    // Called at the end of the animation.
    virtual void OnFenceCallback() = 0;

protected:
    IFencedVisual& Building() const;
};

class BuildingFenceAnimator final : public FenceAnimator {
public:
    RECORD_FROM(FenceAnimator, BuildingFenceAnimator)

    void OnFenceCallback() override { Building().OnFenceFinished(); }
};

class AviaryFenceAnimator : public FenceAnimator {
public:
    std::vector<engine::Ref<engine::SpriteRenderer>> Sprites;
    RECORD_FROM(FenceAnimator, AviaryFenceAnimator, Sprites)

    void OnFenceCallback() override { Building().OnFenceFinished(); }
    void SetFront(bool isFront, engine::FunctionRef<void(engine::SpriteRenderer&, bool)> setLayer) const;
};

class AviaryRepairFenceAnimator final : public AviaryFenceAnimator {
public:
    RECORD_FROM(AviaryFenceAnimator, AviaryRepairFenceAnimator)

    void OnFenceCallback() override { Building().OnRepairFenceFinished(); }
};

}  // namespace game
