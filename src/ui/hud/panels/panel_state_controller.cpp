/*
 * Works out from the player's progress whether a part of the HUD is active, and applies the answer
 * to a panel or a counter. UpdateState asks IsActiveHere, which passes the current map's id to the
 * virtual IsActiveForMap. A subclass can therefore replace the rule without touching how it is
 * applied.
 */
#include "ui/hud/panels/panel_state_controller.h"

#include "board/sorting/i_entity_sorting_service.h"
#include "engine/scene/define_component.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/quests_data.h"
#include "ui/counters/currency_view_model.h"

DEFINE_RECORD(game::PanelBehaviour)
DEFINE_COMPONENT(game::HudUnlock)
DEFINE_COMPONENT(game::PanelStateController)
DEFINE_COMPONENT(game::ToolBoxPanelStateController)
DEFINE_COMPONENT(game::CurrencyPanelStateController)

namespace game {

void HudUnlock::Construct(QuestsDataProvider& quests, MapLevelDataProvider& mapLevel) {
    _quests = &quests;
    _mapLevel = &mapLevel;
}

bool HudUnlock::IsActiveForMap(const std::string& mapId) const {
    const PanelBehaviour* needs = levelData.Find(mapId);
    if (!needs) return missingDataBehavior == LevelBehavior::Enable;
    // A listed map without progress stays inactive, even if its entry asks for level 0. The level
    // is a minimum: with PlayerLevel 5, level 5 passes and level 4 doesn't.
    const auto* progress = _mapLevel->DataByLevelId().Find(mapId);
    return progress && *progress && (*progress)->Level >= needs->PlayerLevel &&
           (needs->NewQuestId.empty() || IsQuestGiven(needs->NewQuestId)) &&
           (needs->FinishedQuestId.empty() || IsQuestFinished(needs->FinishedQuestId));
}

bool HudUnlock::IsActiveHere() const { return IsActiveForMap(_mapLevel->Data->LevelId); }

bool HudUnlock::IsQuestGiven(const std::string& id) const {
    if (!_quests->Data) return false;
    auto hasId = [&id](const auto& quest) { return quest->ID == id; };
    // A finished quest counts as given, so that a panel doesn't vanish once its quest has left the
    // active ones.
    return std::ranges::any_of(_quests->Data->ProgressData.ActiveQuests, hasId) || IsQuestFinished(id);
}

bool HudUnlock::IsQuestFinished(const std::string& id) const {
    return _quests->Data && std::ranges::count(_quests->Data->ProgressData.FinishedQuestIDs, id) > 0;
}

void PanelStateController::UpdateState() { panelObject->SetActive(IsActiveHere()); }

// Neither the map nor levelData matters here; the sorting service alone decides.
bool ToolBoxPanelStateController::IsActiveForMap(const std::string&) const { return _sorting->IsActive(); }

void CurrencyPanelStateController::UpdateState() { currencyView->IsAvailable = IsActiveHere(); }

CurrencyViewModel& CurrencyPanelStateController::CurrencyView() const { return *currencyView; }

}  // namespace game
