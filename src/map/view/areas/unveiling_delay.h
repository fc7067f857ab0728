#pragma once

#include <functional>
#include <vector>

#include "engine/scene/component.h"

namespace game {

class Area;
class IGameSequenceService;

// Beside an area's view: an area that is revealed behind a window keeps its fog until the player can watch it part.
// Only the picture waits. Author it switched off; it works just while it waits.
class UnveilingDelay final : public engine::Component, public engine::ILateUpdated {
public:
    void Construct(IGameSequenceService& sequence) { _sequence = &sequence; }

    // Calls at once when no window is open or due. Until then the area's items are hidden.
    void Await(const Area& area, std::function<void()> unveil);
    void OnLateUpdate() override;

private:
    bool IsWindowOpen() const;
    void HideItems();
    void End();

    float _pause = 0.3f;  // seconds without a window; it bridges the gap between two

    IGameSequenceService* _sequence = nullptr;
    const Area* _area = nullptr;  // held by the view beside
    std::function<void()> _unveil;
    double _end = 0;
    std::vector<engine::Ref<engine::Object>> _hidden;

    RECORD_FROM(engine::Component, UnveilingDelay, _pause)
};

}  // namespace game
