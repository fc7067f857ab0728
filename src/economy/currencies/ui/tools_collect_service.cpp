/*
 * Watches the wallet for tools whose amount has grown, then moves the camera to a revealed, still
 * locked area of type Twisted that can be unlocked now, and opens its unlock popup.
 * OnCurrencyChanged compares the new amount with _lastAmounts and passes the area it finds to
 * LeadTo. LoadConfigs must have filled _lastAmounts first, since a currency that isn't in it is
 * ignored.
 */
#include "economy/currencies/ui/tools_collect_service.h"

#include <algorithm>

#include "engine/tasks/wait.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/area.h"
#include "map/view/areas/level_area_view.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "ui/entity/popups/entities_popups_manager.h"
#include "ui/sequence/game_sequence.h"
#include "ui/sequence/i_game_action_creator.h"
#include "ui/sequence/i_game_sequence_service.h"

namespace game {

using namespace engine;

ToolsCollectService::ToolsCollectService(IWallet& wallet, GameState& state, IConfigManager& configs,
                                         IGameSequenceService& sequencer, IGameActionCreator& actions,
                                         Lazy<EntitiesPopupsManager> popups, IEventRouter& events)
    : _wallet(wallet), _state(state), _configs(configs), _sequencer(sequencer), _actions(actions), _popups(popups) {
    wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) { OnCurrencyChanged(id); });
    // The wallet is loaded after the configs. If the amounts were read before that, they would all be 0, and spending a
    // tool would count as a gain.
    events.Get<LevelLoadedEvent>().Subscribe([this] { LoadConfigs(); }).AddTo(_subscriptions);
}

void ToolsCollectService::LoadConfigs() {
    _lastAmounts.clear();
    for (const ToolConfig* tool : _configs.Get<ToolConfig>())
        _lastAmounts[tool->Id] = _wallet.GetCurrencyAmount(tool->Id);
}

void ToolsCollectService::OnCurrencyChanged(const std::string& id) {
    auto tool = _lastAmounts.find(id);
    if (!_state.IsInitialized || tool == _lastAmounts.end()) return;
    // The new amount is stored even if it fell or a camera move is under way, so the next change
    // is compared with the latest value. From 3 to 1 and then to 2, the last step is a gain;
    // against the old 3 it would be missed.
    int before = std::exchange(tool->second, _wallet.GetCurrencyAmount(id));
    if (tool->second <= before || !_cameraMove.expired()) return;
    if (std::shared_ptr<Area> area = TryFindTwistedArea()) LeadTo(area).Forget();
}

std::shared_ptr<Area> ToolsCollectService::TryFindTwistedArea() const {
    auto found = std::ranges::find_if(_state.Areas, [](const std::shared_ptr<Area>& area) {
        return area->IsRevealed() && !area->IsUnlocked() &&
               area->UnlockScheme->UnlockType() == AreaUnlockType::Twisted && area->UnlockScheme->CanUnlock();
    });
    return found == _state.Areas.end() ? nullptr : *found;
}

Task<> ToolsCollectService::LeadTo(std::shared_ptr<Area> area) {
    auto move = std::make_shared<GameSequence>(Constants::UI::kLevel);
    move->Append(_actions.MoveCameraTo(area));
    // Only a weak pointer is kept, and the shared one is moved into the queue. A shared copy held
    // here would keep the sequence alive, and the loop below would never end.
    _cameraMove = move;
    _sequencer.Schedule(std::move(move));

    // The queue releases the camera's action when it has finished. A travel also ends it, and destroys the area's view.
    Ref<ToolsCollectService> self = this;
    while (self && !_cameraMove.expired()) co_await NextFrame();
    // Frames have passed since the area was chosen, so its lock and its view are checked again.
    if (self && !area->IsUnlocked() && area->AreaView) _popups->ShowLevelAreaUnlockPopup(*area->AreaView);
}

}  // namespace game
