#pragma once

#include <functional>
#include <vector>

#include "engine/scene/component.h"

namespace game {

class Area;
class IGameSequenceService;

// Stands beside an area's view. If the area is revealed while a window is open, it keeps the fog until the player can
// see how it parts. Only the look waits. Switch this component off in the template; it is active only while it waits.
class UnveilingDelay final : public engine::Component, public engine::ILateUpdated {
public:
    void Construct(IGameSequenceService& sequence) { _sequence = &sequence; }

    // Calls "unveil" at once if no window is open or due. Otherwise the area's items are hidden until then.
    void Await(const Area& area, std::function<void()> unveil);
    void OnLateUpdate() override;

private:
    bool IsWindowOpen() const;
    void HideItems();
    void End();

    float _pause = 0.3f;  // how long no window must be open, in seconds; longer than the gap between two windows

    IGameSequenceService* _sequence = nullptr;
    const Area* _area = nullptr;  // belongs to the view beside this component
    std::function<void()> _unveil;
    double _end = 0;
    std::vector<engine::Ref<engine::Object>> _hidden;

    RECORD_FROM(engine::Component, UnveilingDelay, _pause)
};

}  // namespace game
