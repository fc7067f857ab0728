/*
 * Switches a target on or off by the player's current map whenever its own object is enabled.
 */
#include "features/animals/ui/hud/shown_in_zoo.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "save/constants.h"
#include "save/sections/player_data.h"

DEFINE_COMPONENT(game::ShownInZoo)

namespace game {

using namespace engine;

void ShownInZoo::OnEnabled() {
    // Without player data the target is hidden.
    _target->SetActive(_player && _player->Data && _player->Data->MapLevelId == Constants::kZooMap);
}

}  // namespace game
