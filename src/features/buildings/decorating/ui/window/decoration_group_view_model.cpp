/*
 * Shows the looks of one group as a row of tiles, with a preview, and carries out the player's
 * choice. UpdateUI takes a copy of the group, sorts it and fills one tile per look, so tile i and
 * look i belong together until the next update. A tap comes back through OnSlotSelected, which
 * updates the tiles and the preview and then asks the decorating service to activate the look.
 */
#include "features/buildings/decorating/ui/window/decoration_group_view_model.h"

#include <algorithm>
#include <span>

#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/buildings/decorating/decorating_map_service.h"
#include "features/buildings/decorating/ui/window/decoration_window_view_model.h"
#include "features/buildings/decorating/ui/window/preview_panel_animator.h"
#include "features/buildings/i_decorating_service.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "services/audio/audio_service.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/scrolling/scroll_view_focus_extension.h"

DEFINE_COMPONENT(game::DecorationGroupViewModel)

namespace game {

using namespace engine;

void DecorationGroupViewModel::Construct(CameraRoot& camera, IDecoratingService& decorating,
                                         const VisualSystemSettings& visuals, DecoratingMapService& map,
                                         AudioService& audio, IConfigManager& configs) {
    _camera = &camera;
    _decorating = &decorating;
    _visuals = &visuals;
    _map = &map;
    _audio = &audio;
    _configs = &configs;
}

void DecorationGroupViewModel::UpdateUI(const DecorationGroup& group) {
    _group = group;
    std::vector<Decoration>& looks = _group.Decorations;
    // Open defaults come first, then other open looks, then all locked ones, and equals keep their
    // config order. For example, locked A, open B, open default C and open D become C, B, D, A.
    std::ranges::stable_sort(looks, {}, [](const Decoration& look) {
        return !look.IsOpen() ? 2 : look.IsDefault() ? 0 : 1;
    });
    // One more than the looks, for the plug: four looks fill tiles 0 to 3, and the plug is tile 4.
    ShowSlots(looks.size() + 1);
    for (size_t i = 0; i < looks.size(); ++i) Fill(*Items()[i], looks[i]);

    DecorationChooseViewModel& plug = *Items()[looks.size()];
    plug.CurrentId.clear();
    plug.IconPath = "";
    plug.IsPlug = true;
    plug.IsNew = false;
    // A closed tile never raises OnSelect, so the plug's empty id can't reach OnSlotSelected.
    plug.SetIsOpened(false);
    Select(plug, false);
    BringNewsIntoSight();
}

// Scrolls to the first new look, or to the selected one if nothing is new.
void DecorationGroupViewModel::BringNewsIntoSight() {
    // Items also has the plug and hidden tiles from larger groups, whose old flags must not be
    // found here.
    const auto looks = std::span(Items()).first(_group.Decorations.size());
    auto shown = std::ranges::find_if(looks, [](const auto& item) { return *item->IsNew; });
    if (shown == looks.end()) shown = std::ranges::find_if(looks, [](const auto& item) { return *item->IsSelected; });
    if (shown == looks.end()) return;
    // The tiles may have just been shown or hidden, so the layout is brought up to date before
    // their positions are used.
    LayOutNow(Owner());
    ScrollViewFocusExtension::InstantScroll(*_strip, (*shown)->Owner());
}

void DecorationGroupViewModel::Fill(DecorationChooseViewModel& item, const Decoration& decoration) {
    // A new default is put on without a tap. This comes first because the look shares its record
    // with the service, so the reads below see what has changed by then.
    if (decoration.IsNew() && decoration.IsDefault()) _decorating->ActivateDecoration(decoration.Config->Id);
    item.CurrentId = decoration.Config->Id;
    item.IsPlug = false;
    item.IconPath = decoration.Config->IconPath;
    item.IsNew = decoration.IsNew();
    item.SetIsOpened(decoration.IsOpen());
    Select(item, decoration.IsActive());
    if (decoration.IsActive()) _preview->SetDecoration(decoration.Config, false).Forget();
}

void DecorationGroupViewModel::Select(DecorationChooseViewModel& item, bool isSelected) const {
    const auto& colors = _visuals->GetDecorationUISettings(_group.Tag);
    item.IsSelected = isSelected;
    item.BackgroundColor = isSelected ? colors.BackgroundSelected : colors.BackgroundDeselected;
    item.InnerBackgroundColor = isSelected ? colors.InnerBackgroundSelected : colors.InnerBackgroundDeselected;
}

void DecorationGroupViewModel::OnSlotSelected(const std::string& decorationId) {
    // The loop ends before the plug, which is never selected. Every other tile is set again, so
    // the old selection is cleared in the same pass.
    for (size_t i = 0; i < _group.Decorations.size(); ++i) {
        DecorationChooseViewModel& item = *Items()[i];
        Select(item, item.CurrentId == decorationId);
        if (!item.IsSelected) continue;
        // The tiles aren't filled again after a tap, so the mark is removed by hand.
        item.IsNew = false;
        _preview->SetDecoration(_group.Decorations[i].Config, true).Forget();
    }
    _decorating->ActivateDecoration(decorationId);
    PlaySelectionSound();
    Equipped();
}

void DecorationGroupViewModel::PlaySelectionSound() const {
    _audio->PlayDecorationTap();
    // Only in Character groups is the group's id looked up as a character's. Other groups play
    // just the tap.
    const auto* character =
        _group.Tag == DecorationTag::Character ? _configs->Get<CharacterConfig>(_group.Id) : nullptr;
    if (character && character->Gender == CharacterGender::Female) _audio->PlayFemaleSkinSelect();
    if (character && character->Gender == CharacterGender::Male) _audio->PlayMaleSkinSelect();
}

void DecorationGroupViewModel::FocusDecoration() {
    IMapDecoration* view = _map->TryGetDecoration(_group.Id);
    // A group that isn't on the map leaves the window open. The second check makes repeated taps
    // do nothing while the window closes.
    if (!view || _window->IsClosing) return;
    _camera->FocusController->Focus(&view->Transform());
    _window->Close();
}

}  // namespace game
