/*
 * Fills a window with portraits and applies the player's pick. Init rebuilds the list through the
 * base class's ClearItems and AddItem, then switches off the notification for new portraits. Later
 * clicks reach TryChoose through the base class, and its answer decides whether the mark of the
 * chosen entry moves. Construct has to run first, because both methods use the pointers it stores.
 */
#include "services/settings/ui/avatar_change_popup_view_model.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "features/buildings/avatars/avatar_commands.h"
#include "features/buildings/avatars/avatars_service.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/player_configs.h"
#include "ui/hud/experience/player_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/i_toasts.h"

DEFINE_COMPONENT(game::AvatarItemViewModel)
DEFINE_COMPONENT(game::AvatarChangePopupViewModel)

namespace game {

using namespace engine;

void AvatarChangePopupViewModel::Construct(GameUIViewModel& gameUI, IToasts& toasts, AvatarsService& avatars,
                                           ICommandsProcessor& commands) {
    _gameUI = gameUI;
    _toasts = &toasts;
    _avatars = &avatars;
    _commands = &commands;
}

void AvatarChangePopupViewModel::Init() {
    ClearItems();
    for (const AvatarConfig* avatar : _avatars->GetAvatarConfigs()) {
        // Invisible portraits get no entry. Visible ones that aren't available still get one,
        // shown as locked, so that a click on them can explain how to get them.
        if (!_avatars->IsAvatarVisible(*avatar)) continue;
        // The current portrait is recognised by its address and not by its id, so GetCurrentAvatar
        // has to return one of the objects in this list.
        auto& item = AddItem<AvatarItemViewModel>(avatar->Id, avatar == _avatars->GetCurrentAvatar());
        item.Icon = avatar->IconPath;
        item.IsLocked = !_avatars->IsAvatarAvailable(avatar->Id);
    }
    _commands->Execute(SetAvatarNotificationEnabledCommand{false}).Forget();
    _gameUI->PlayerViewModel().UpdateNotificationStatus();
}

bool AvatarChangePopupViewModel::TryChoose(const std::string& id) {
    if (_avatars->IsAvatarAvailable(id)) {
        _avatars->SetCurrentAvatar(id);
        return true;
    }
    // The id must belong to a config, since the result is used without a test for the end of the
    // list. Init guarantees it by taking the entries' ids from the same configs.
    const AvatarConfig* avatar = *std::ranges::find(_avatars->GetAvatarConfigs(), id, &AvatarConfig::Id);
    if (const ExpeditionConfig* island = _avatars->IsLiveOpsAvatar(*avatar)) {
        _toasts->ShowKeepPlayToGetAvatarIslandBubble(island->Name);
    } else {
        _toasts->ShowKeepPlayToGetAvatarBubble();
    }
    return false;
}

}  // namespace game
