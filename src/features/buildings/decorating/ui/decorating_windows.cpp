/*
 * Opens the decorating window at a chosen place, and answers questions about looks from the state
 * of the decorating service. It keeps no state of its own, so the answers follow the groups as
 * they are at the time of the call.
 */
#include "features/buildings/decorating/ui/decorating_windows.h"

#include <algorithm>

#include "features/buildings/decorating/decorating_ui_service.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/decorating/ui/window/decoration_tab_view_model.h"
#include "features/buildings/decorating/ui/window/decoration_window_view_model.h"
#include "features/buildings/i_decorating_service.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

void DecoratingWindows::ShowGroup(std::string groupId) {
    // The id is captured by value, so the callback doesn't depend on how long the argument lives.
    _ui.ShowWindow<DecorationWindowViewModel>(
        [groupId](DecorationWindowViewModel& window) { window.SelectTab(groupId); });
}

void DecoratingWindows::PutOn(const DecorationConfig& look) {
    // Activation is requested before the window is, so that the window can start from the new
    // choice.
    _decorating.ActivateDecoration(look.Id);
    ShowGroup(look.GroupId);
}

std::string DecoratingWindows::IconOf(const BaseGameConfig& character) const {
    const bool hasWardrobe = _decorating.FindGroup(character.Id) != nullptr;
    // The group is checked first because a lookup of a missing one logs an error and returns no
    // Config to read.
    return hasWardrobe ? _decorating.GetActiveOrDefaultDecoration(character.Id).Config->IconPath : character.IconPath;
}

bool DecoratingWindows::IsDecoratingEnable() const { return _decorating.IsFeatureEnable(); }

bool DecoratingWindows::HasNewDecoration(std::string_view characterId) const {
    const DecorationGroup* group = _decorating.FindGroup(characterId);
    return group && DecoratingUIService::HasNewDecoration(*group);
}

void DecoratingWindows::OpenDecorationWindow(const std::string& characterId) {
    _ui.ShowWindow<DecorationWindowViewModel>(
        [characterId](DecorationWindowViewModel& window) { window.SelectTab(DecorationTag::Character, characterId); });
}

// BrandNew groups don't count here, although the static check used for a single character includes
// them.
bool DecoratingWindows::HasNewDecoration() const {
    return std::ranges::any_of(_decorating.DecoratingGroups(), [](const DecorationGroup& group) {
        return DecoratingUIService::GetStatus(group) == DecoratingUIService::GroupStatus::New;
    });
}

std::optional<DecorationTag> DecoratingWindows::CurrentTab() const {
    const DecorationTabViewModel* tab = _windows.InstanceOf<DecorationWindowViewModel>().CurrentTab();
    // No open tab gives an empty optional, not a default tag.
    return tab ? std::optional(tab->Tag) : std::nullopt;
}

}  // namespace game
