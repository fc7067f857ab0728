#pragma once

#include <optional>

#include "engine/container/injected.h"
#include "simulation/views/level_object_view.h"

namespace game {

class UIService;

// The wagon of the event's people beside the island. It is closed to visitors.
class SeasonalLiveopsArea final : public LevelObjectView {
public:
    // Lazily, so that the level can be shown without the windows.
    void Construct(engine::Lazy<UIService> ui) { _ui = ui; }

    std::string Id() const override { return "SeasonalLiveopsArea"; }
    void OnSelect() override;

    RECORD_FROM(LevelObjectView, SeasonalLiveopsArea)

private:
    std::optional<engine::Lazy<UIService>> _ui;
};

}  // namespace game
