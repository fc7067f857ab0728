/*
 * Runs the two windows around the end of an island event. The first keeps two callbacks from Init
 * and spends them on closing: prizes are handed over, the log is queued, then the rewards fly. The
 * second offers a last chance and leaves it to its cancel callback what happens after a refusal.
 * Both take their look from the colour settings of the island's map.
 */
#include "liveops/islands/ui/island_end_windows.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "liveops/islands/ui/decoration_view_model.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_list.h"
#include "ui/rewards/tiles_without_items.h"
#include "ui/sequence/game_action.h"

DEFINE_COMPONENT(game::LiveOpsIslandEndViewModel)
DEFINE_COMPONENT(game::LiveOpsIslandEndWithButtonViewModel)

namespace game {

using namespace engine;

namespace {

// A map without an entry keeps the decorations as they are.
void Dress(DecorationViewModel& decorations, const LiveOpsIslandColorMapLevelSettings& settings,
           const std::string& levelId) {
    const LiveOpsIslandColorSettings* look = settings.Find(levelId);
    if (look) decorations.SetData(look->CommonFlagColor, look->CommonFlagPattern, look->CommonMainCharacterImage);
}

}  // namespace

void LiveOpsIslandEndViewModel::Init(const std::string& levelId, const RewardEntries& prizes,
                                     std::function<ShownWallet::Withheld()> handOver,
                                     std::function<GameActionPtr()> queueLog) {
    Dress(*_decorations, *_settings, levelId);
    _rewards->Show(prizes);
    _rewards->Owner().SetActive(!prizes.empty());
    _handOver = std::move(handOver);
    _queueLog = std::move(queueLog);
    _isLogAskedFor = false;
}

void LiveOpsIslandEndViewModel::OnBeforeClose() {
    // The hand-over comes before the flight, which needs its result in PaidBefore. The exchange
    // empties the member first, so the callback can't run twice. Init must have run, since calling
    // an empty std::function throws.
    _flights->PaidBefore = std::exchange(_handOver, {})();
    const GameActionPtr log = std::exchange(_queueLog, {})();
    // The log is queued however the window closes; the button merely makes it come at once.
    if (_isLogAskedFor) log->Haste = Haste::Now;
    _flights->PlayRewardsFlight(TilesWithoutItems(*_rewards, *_configs), nullptr).Forget();
}

void LiveOpsIslandEndViewModel::OpenLog() {
    if (IsClosing) return;
    _isLogAskedFor = true;
    Close();
}

void LiveOpsIslandEndWithButtonViewModel::Construct(LiveOpsIslandsService& islands,
                                                    const LiveOpsIslandColorMapLevelSettings& settings) {
    _islands = &islands;
    _settings = &settings;
}

void LiveOpsIslandEndWithButtonViewModel::Init(std::function<void()> confirm, std::function<void()> cancel) {
    // The base gets no cancel callback, because Cancel below decides by itself whether to close.
    TwoOptionsPopupViewModel::Init(std::move(confirm), {});
    _cancel = std::move(cancel);
    const LiveOpsIslandProcessor* island = _islands->GetActiveProcessor();
    // Both callbacks are set by now, so the buttons work even without an active island.
    if (!island) return LogError("processor is null");
    Dress(*_decorations, *_settings, island->ExpeditionConfig().LevelId);
}

void LiveOpsIslandEndWithButtonViewModel::Cancel() {
    if (IsClosing) return;
    if (_cancel) _cancel();
    // At home the window stays open, and the cancel callback has to see to its closing.
    if (*AlternativeDesc) Close();
}

}  // namespace game
