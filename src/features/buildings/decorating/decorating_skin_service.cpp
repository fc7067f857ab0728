/*
 * Finds the skin for a character in a dialogue by looking for a skin config that names the
 * character and whose decoration is active now. The state comes from the decorating service's
 * groups on each call, so nothing is stored here.
 */
#include "features/buildings/decorating/decorating_skin_service.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/i_decorating_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/dialogue_configs.h"

namespace game {

using namespace engine;

std::string DecoratingSkinService::GetSkinIdForDialogue(std::string_view characterId) const {
    for (const DialogueSkinConfig* skin : _configs.Get<DialogueSkinConfig>()) {
        // The first match in config order wins. A config whose decoration isn't active is passed
        // over, so a later one can still apply.
        if (std::ranges::count(skin->DataIds, characterId) > 0 && IsEquipped(skin->DecorationId)) return skin->SkinId;
    }
    LogWarning(
        Format("[Decorating] There isn't config for dialogue data with id {0}! Return id \"default\"", characterId));
    return "default";
}

bool DecoratingSkinService::IsEquipped(std::string_view decorationId) const {
    for (const DecorationGroup& group : _decorating.DecoratingGroups()) {
        for (const Decoration& decoration : group.Decorations) {
            if (decoration.Config->Id == decorationId) return decoration.IsActive();
        }
    }
    return false;
}

}  // namespace game
