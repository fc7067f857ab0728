#include "offers/ui/house_part_activation_modifier.h"

#include <optional>

#include "engine/log/log.h"
#include "engine/scene/object.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "offers/house_part_trigger.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

void HousePartActivationModifier::OnActivation(const std::string& id) {
    const auto* config = _configs.Get<OfferCommonConfig>(id);
    if (!config) return LogError("Not found config with id " + id);
    std::optional<HousePartTrigger> trigger = HousePartTrigger::Of(*config);
    if (!trigger) return;
    if (!trigger->Parts) return LogError("Incorrect number of parameters - " + trigger->Parameter);
    EntityPtr house = trigger->FindHouse(_state);
    if (!house) return LogError("Not found house with id " + trigger->HouseId + " for offer " + id);
    if (house->View)
        _camera->FocusController->Focus(&house->View->Owner(), {.IgnoreActiveState = true, .BlockUi = true});
}

}  // namespace game
