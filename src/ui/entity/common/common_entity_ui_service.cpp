#include "ui/entity/common/common_entity_ui_service.h"

#include "engine/container/container.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/common/merge_counter_entity_ui_controller.h"
#include "ui/entity/ui_view_factory.h"

using namespace engine;

namespace game {

// Stands in for the strip that shows a held item's chain.
class NoMergeChainStrip final : public CommonEntityUIController {
    Task<> Show(GameEntityView*) override { return DoneTask(); }
    bool Has(const GameEntityView*) const override { return false; }
    Task<> Hide(GameEntityView*) override { return DoneTask(); }
};

CommonEntityUIService::CommonEntityUIService(Container& container) {
    _controllers[CommonEntityUIType::MergeCounter] = container.Build<MergeCounterEntityUIController>();
    _controllers[CommonEntityUIType::MergeChain] = std::make_unique<NoMergeChainStrip>();
}

}  // namespace game
