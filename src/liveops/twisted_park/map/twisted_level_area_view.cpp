#include "liveops/twisted_park/map/twisted_level_area_view.h"

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/areas/area.h"
#include "map/view/areas/area_bubble_factory.h"
#include "map/view/areas/area_unlock_help.h"
#include "map/view/areas/fill_counter.h"
#include "save/config/world/map_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/entity/areas/level_area_locked_bubble_view_model.h"

DEFINE_COMPONENT(game::TwistedLevelAreaView)

namespace game {

using namespace engine;

void TwistedLevelAreaView::Construct(IWallet& wallet, IEventRouter& events, const VisualSystemSettings& settings,
                                     AreaUnlockHelp& help, ITwistedAreaServiceAdapter& park) {
    _wallet = &wallet;
    _events = &events;
    _settings = &settings;
    _help = &help;
    _park = &park;
}

void TwistedLevelAreaView::OnInit() {
    _config = dynamic_cast<const TwistedLevelAreaConfig*>(Area().Config);
    Area().Locked.Add(*this, [this] { UpdateArea(); });
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string&) { UpdateResources(); });
    _events->Get<TwistedAreaUnlockedEvent>().Subscribe([this] { UpdateOrderLockStatus(); }).AddTo(_subscriptions);
    _events->Get<TwistedAreaLockedEvent>().Subscribe([this] { UpdateOrderLockStatus(); }).AddTo(_subscriptions);
}

void TwistedLevelAreaView::Dispose() {
    LevelAreaView::Dispose();
    Area().Locked.RemoveAllOf(*this);
    _wallet->OnCurrencyChanged.RemoveAllOf(*this);
}

void TwistedLevelAreaView::CreateBubble() {
    if (CurrentState() == State::Unrevealed) CreateUnrevealedBubble();
    if (CurrentState() != State::Locked) return;
    _bubbleLocked = Bubbles().CreateLocked(Owner());
    if (!_bubbleLocked) return;
    ShowBubble(_bubbleLocked->Owner());
    UpdateResources();
}

void TwistedLevelAreaView::UpdateResources() {
    if (!_bubbleLocked || Area().IsUnlocked()) return;
    LevelAreaLockedBubbleViewModel& bubble = *_bubbleLocked;
    bubble.IsWithInstruments = _config && _config->UnlockResourcesIds;
    if (!bubble.IsWithInstruments) return;

    ShowOrder(_park->GetNextAreaToUnlock().get() == &Area());
    Bubbles().ShowPrice(bubble, CombineResources(*_config->UnlockResourcesIds, _config->UnlockResourcesValues),
                        *_wallet);
}

void TwistedLevelAreaView::UpdateOrderLockStatus() {
    const std::shared_ptr<game::Area> next = _park->GetNextAreaToUnlock();
    if (_bubbleLocked && next && !Area().IsUnlocked()) ShowOrder(next.get() == &Area());
}

void TwistedLevelAreaView::ShowOrder(bool isNext) {
    _bubbleLocked->LockedByOrder = isNext;
    _bubbleLocked->CanUnlock = isNext && Area().UnlockScheme->CanUnlock();
}

void TwistedLevelAreaView::OnUnlocked() {
    if (!_bubbleLocked) return UpdateArea();
    // The tools have just been paid from the wallet, so the counter is filled once more before the bubble disappears.
    LevelAreaLockedBubbleViewModel& bubble = *_bubbleLocked;
    bubble.CanUnlock = true;
    Sequence filling;
    if (bubble.IsWithInstruments) {
        filling.Append(FillCounter(bubble.ResourcesProgress, bubble.ResourcesCurrent, bubble.ResourcesTarget,
                                   _settings->AreaUnlocked.ScaleDelay));
    }
    filling.Call([this] { UpdateArea(); }).BoundTo(bubble);
}

void TwistedLevelAreaView::ShowUnlockHelp() { _help->ShowUnlockPopup(*this); }

}  // namespace game
