#pragma once

#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Animator;
class Skeleton;
}  // namespace engine

namespace game {

class MapController;
class TwistedParkDataProvider;

// A thicket that stands on a revealed area until the area is cleared. Its moving parts are its children.
class TwistedThicketView final : public engine::Component {
public:
    void SetState(bool isActive);
    void PlayAppear();
    void PlayDisappear();
    void Disable();
    bool IsActive() const { return _isActive; }

    RECORD_FROM(engine::Component, TwistedThicketView, skeleton, animator, disableDelay)

private:
    void OnCreated() override;

    engine::Ref<engine::Skeleton> skeleton;  // may be absent
    engine::Ref<engine::Animator> animator;
    float disableDelay = 0.8f;

    bool _isActive = false;
    engine::Tween _activeTween;
};

// The thickets of one area.
class TwistedIslandAreaThickets final : public engine::Component {
public:
    void Construct(TwistedParkDataProvider& park, MapController& map);

    int AreaIndex() const { return areaIndex; }
    void Initialize();
    // Call this when the area has been revealed, cleared or locked again.
    void UpdateVisual();
    // Whether the area has been locked again, but its thickets aren't shown yet.
    bool IsToGrow() const;
    void SetState(bool active);
    void Disable();

    RECORD_FROM(engine::Component, TwistedIslandAreaThickets, areaIndex, thickets)

private:
    void OnCreated() override;
    bool IsCleared() const;

    int areaIndex = 0;
    std::vector<engine::Ref<engine::Object>> thickets;

    std::vector<engine::Ref<TwistedThicketView>> _thicketViews;
    const TwistedParkDataProvider* _park = nullptr;
    MapController* _map = nullptr;
};

}  // namespace game
