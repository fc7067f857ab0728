/*
 * Runs the pass window of the islands event. OnInit finds the active event and its bound pass,
 * sets the state of the final reward, and then has the decoration apply the colours of the current
 * map level. The help pages and the golden ticket window are opened through the UI service and
 * filled in callbacks. What OnInit finds is kept in _island and _pass, which the timer and the
 * buttons check before use.
 */
#include "features/progression/battle_pass/ui/variants/live_ops_islands_battle_pass_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/strings.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/popups/battle_pass_golden_ticket_view_model.h"
#include "features/progression/battle_pass/ui/variants/live_ops_islands_battle_pass_decoration_view_model.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/widgets/pointer_event_propagator.h"

DEFINE_COMPONENT(game::LiveOpsIslandsBattlePassViewModel)

namespace game {

using namespace engine;

void LiveOpsIslandsBattlePassViewModel::Construct(UIService& ui, MapLevelDataProvider& mapLevel,
                                                  BattlePassService& passes, ILiveOpsesService& liveOpses,
                                                  ILiveOpsIslandsService& islands,
                                                  LiveOpsIslandColorMapLevelSettings& colors) {
    _ui = &ui;
    _mapLevel = &mapLevel;
    _passes = &passes;
    _liveOpses = &liveOpses;
    _islands = &islands;
    _colors = &colors;
}

void LiveOpsIslandsBattlePassViewModel::OnInit() {
    _island = _liveOpses->GetActiveProcessor(LiveOpsType::Islands);
    // Without an active event no pass is looked up, so the single check of _pass below covers both
    // failures.
    _pass = _island ? _passes->TryGetBoundPass(*_island) : nullptr;
    if (!_pass) return LogError("Battle pass processor " + ID + " not found!");
    ShowInfoBubble = false;
    // Once the unique final reward has been received, the window is told to present the fallback
    // one.
    IsFallbackFinalReward = _pass->Data().UniqueFinalRewardReceived;
    _propagator->ProcessedEvent.Add(*this, [this](Object&) { ShowInfoBubble = false; });

    const std::string& levelId = _mapLevel->Data->LevelId;
    const LiveOpsIslandColorSettings* look = _colors->Find(levelId);
    // The pass is already set up at this point, so missing colours only leave the window
    // undecorated while the timer and the buttons work.
    if (!look) return LogError("LiveOpsIslandColorMapLevelSettings has no entry for " + levelId);
    _decoration->SetData(levelId, *look);
}

void LiveOpsIslandsBattlePassViewModel::OnUpdate() {
    // Needs only the event, so the time is kept current even if no pass was found.
    if (_island) Timer = _island->TimeLeft();
}

void LiveOpsIslandsBattlePassViewModel::OnInstructionsClicked() {
    // The text is split at semicolons into the steps of the help page: "A;B" gives the two steps A
    // and B.
    if (_pass) ShowHelp("LiveOpsIslands-BattlePass", Split(_pass->Config().ProgressListenerClass, ';'));
}

// This page is opened with no steps and, unlike the one above, does not need a pass.
void LiveOpsIslandsBattlePassViewModel::OnPaidInstructionClicked() { ShowHelp(kPaidTrackHelpPage, {}); }

void LiveOpsIslandsBattlePassViewModel::ShowHelp(const std::string& page, const std::vector<std::string>& steps) {
    if (IsClosing) return;
    const ExpeditionConfig* expedition = _islands->ActiveExpedition();
    // Without an active expedition the help is still shown, with an empty character id.
    std::string tutor = expedition ? expedition->TutorCharacterID : std::string();
    _ui->ShowWindow<TutorialHelpViewModel>(
        [page, tutor, steps](TutorialHelpViewModel& help) { help.ShowClosable(page, tutor, steps); });
}

void LiveOpsIslandsBattlePassViewModel::OnBuyClicked() {
    if (IsClosing || !_pass) return;
    // The content is held as a Ref and tested when the callback runs; if it is gone by then, the
    // ticket window is left unfilled. The pass is a plain pointer and has to stay alive until
    // then.
    _ui->ShowWindow<BattlePassGoldenTicketViewModel>(
        [pass = _pass, content = Ref(&Content())](BattlePassGoldenTicketViewModel& ticket) {
            if (content) ticket.SetData(*pass, *content);
        });
}

void LiveOpsIslandsBattlePassViewModel::OnBeforeClose() {
    BaseBattlePassViewModel::OnBeforeClose();
    // The handler from OnInit captures this, so it has to be removed before the window goes away.
    _propagator->ProcessedEvent.RemoveAllOf(*this);
}

}  // namespace game
