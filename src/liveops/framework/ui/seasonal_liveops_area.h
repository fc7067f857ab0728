#pragma once

#include "simulation/views/level_object_view.h"

namespace game {

class UIService;

// The fair folk's wagon beside the island, closed to visitors.
class SeasonalLiveopsArea final : public LevelObjectView {
public:
    void Construct(UIService& ui) { _ui = &ui; }

    std::string Id() const override { return "SeasonalLiveopsArea"; }
    void OnSelect() override;

    RECORD_FROM(LevelObjectView, SeasonalLiveopsArea)

private:
    UIService* _ui = nullptr;
};

}  // namespace game
