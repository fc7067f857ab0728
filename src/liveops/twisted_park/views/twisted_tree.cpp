/*
 * Keeps the state of the tree in step with the park and passes it on to the animator and the
 * bubble. Changes of the wallet, the live ops and the healed areas lead to UpdateView, which
 * derives the state anew and then tells both helpers. They read it back through State(), so it has
 * to be stored before they are called. Init sets up the subscriptions and OnCleanup takes back
 * what _subscriptions doesn't hold.
 */
#include "liveops/twisted_park/views/twisted_tree.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/healing/park_healing_commands.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "liveops/twisted_park/views/twisted_tree_animator.h"
#include "liveops/twisted_park/views/twisted_tree_ui.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "services/audio/audio_service.h"
#include "simulation/game_state.h"

DEFINE_COMPONENT(game::TwistedTree)

namespace game {

using namespace engine;

void TwistedTree::Construct(GameState& state, IEventRouter& events, IWallet& wallet, LiveOpsDataProvider& liveOps,
                            ITwistedAreaServiceAdapter& areas, IConfigManager& configs, ICommandsProcessor& commands,
                            ITwistedParkPresenter& presenter, AudioService& audio) {
    _gameState = &state;
    _events = &events;
    _wallet = &wallet;
    _liveOps = &liveOps;
    _areas = &areas;
    _configs = &configs;
    _commands = &commands;
    _presenter = &presenter;
    _audio = &audio;
}

void TwistedTree::Init() {
    LevelObjectView::Init();
    // Init is for a single call: a second one would list the tree twice and double its
    // subscriptions.
    _gameState->LevelObjectViews.emplace_back(*this);
    _events->Get<PlayerLevelChangedEvent>()
        .Subscribe([this](int level) { OnPlayerLevel(level); })
        .AddTo(_subscriptions);
    auto onLiveOps = [this](const std::string& id) { OnLiveOps(id); };
    _events->Get<LiveOpsActivatedEvent>().Subscribe(onLiveOps).AddTo(_subscriptions);
    _events->Get<LiveOpsDeactivatedEvent>().Subscribe(onLiveOps).AddTo(_subscriptions);
    _events->Get<TwistedAreaHealedEvent>().Subscribe([this] { UpdateView(); }).AddTo(_subscriptions);
    // The handler is registered under this tree as its owner, which is how OnCleanup finds it.
    // Changes of other currencies don't touch the state.
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        if (id == Constants::kHealingItemsCurrency) UpdateView();
    });
    // Must come before the two Init calls below, since both helpers start from State().
    _state = DeriveState();
    _ui->Init();
    _animator->Init();
}

TreeState TwistedTree::DeriveState() const {
    const std::optional<int> price = _areas->TryGetHealItemsToHealAmount();
    // No price means that nothing is left to heal, so the tree is awake whether or not an event
    // runs. With a price of 10, an event and 12 items give CanHealArea; 9 items, or no event, give
    // Charmed.
    if (!price) return TreeState::UnCharmed;
    const bool hasEvent = !_liveOps->EventsOf<ParkHealingData>().empty();
    return hasEvent && _wallet->HasEnough(Constants::kHealingItemsCurrency, *price) ? TreeState::CanHealArea
                                                                                    : TreeState::Charmed;
}

void TwistedTree::UpdateView() {
    _state = DeriveState();
    _animator->UpdateState();
    _ui->UpdateUI();
}

void TwistedTree::OnLiveOps(const std::string& id) {
    const auto events = _liveOps->EventsOf<ParkHealingData>();
    // The event's id is looked up among the park healing events, so other live ops cause no
    // update.
    if (std::ranges::find(events, id, &BaseLiveOpsData::ID) != events.end()) UpdateView();
}

void TwistedTree::OnPlayerLevel(int level) {
    const auto* first = _configs->Get<MetaConfig>(Constants::kTwistedLiveOpsMinPlayerLevel);
    // Only the exact level counts, so the alert is set on reaching it and not again on later
    // levels: with a setting of 12, level 12 passes and 13 returns. A missing setting counts as 0.
    if (level != (first ? first->GetInt() : 0)) return;
    _commands->Execute(UpdateParkTreeAlertActiveCommand{true}).Forget();
    _ui->UpdateUI();
}

void TwistedTree::OnSelect() {
    _presenter->OpenPark({}, true, ITwistedParkPresenter::kAtOnce);
    _audio->PlayTwistedTreeClick();
}

void TwistedTree::PlayHeal() { _animator->PlayHealAnimation().Forget(); }

// Changes the look alone; _state stays as it is.
void TwistedTree::ShowAsleep() { _animator->ShowCharmed(true); }

void TwistedTree::Clear() { _ui->Clear(); }

void TwistedTree::OnCleanup() {
    _wallet->OnCurrencyChanged.RemoveAllOf(*this);
    // Removes the entry that Init added, so that the game state doesn't list a tree that is gone.
    std::erase_if(_gameState->LevelObjectViews, [this](const auto& view) { return view.Get() == this; });
    _ui->Cleanup();
}

}  // namespace game
