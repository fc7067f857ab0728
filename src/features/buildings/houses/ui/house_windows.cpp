#include "features/buildings/houses/ui/house_windows.h"

#include "controllers/i_entity_controller.h"
#include "features/buildings/houses/ui/windows/house_built_popup_view_model.h"
#include "features/buildings/houses/ui/windows/house_info_popups.h"
#include "features/buildings/i_house_view_visual.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/building_configs.h"
#include "save/constants.h"
#include "simulation/effects/animation_poolable_triggers.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "ui/counters/shown_wallet.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

namespace {

// Seconds in which a new star is seen on the house before the window covers it.
constexpr float kStarSeconds = 0.9f;

void Shine(const GameEntity& house) {
    if (house.View) house.View->ParticlesTrigger->PlayPoolableParticles("Merge_5");
}

}  // namespace

HouseWindows::HouseWindows(IEntityController& entities, UIService& ui, IEventRouter& events, ShownWallet& wallet)
    : _entities(entities), _ui(ui), _wallet(wallet) {
    events.Get<HouseActivatedEvent>()
        .Subscribe([this](const EntityPtr& house) { OnHouseActivation(house).Forget(); })
        .AddTo(_subscriptions);
}

Task<> HouseWindows::OnHouseActivation(EntityPtr house) {
    const auto& config = house->ConfigAs<HouseConfig>();
    ShownWallet::Withheld rewards =
        _wallet.Withhold(CombineResources(config.BuiltRewardResourceIDs, config.BuiltRewardResourceValues));
    co_await _entities.CollectBuiltHouseRewards(house->X(), house->Y());
    auto fill = [house, rewards = std::move(rewards)](HouseBuiltPopupViewModel& window) mutable {
        window.SetEntity(*house, std::exchange(rewards, {}));
    };
    // A house that was loaded with all its parts has no other celebration.
    _ui.CreateSequence(Constants::UI::kOpening)
        .PlayEffect([house] { Shine(*house); }, kUnveilingSeconds)
        .ShowWindow<HouseBuiltPopupViewModel>(std::move(fill))
        .ShowWindow<HouseRatingInfoPopupViewModel>([house](auto& window) { window.Init(*house); })
        .BuildAndSchedule();
}

void HouseWindows::ShowHouseLevelUpPopup(const EntityPtr& house) {
    _ui.CreateSequence(kInputPriority)
        .PlayEffect([house] { Shine(*house); }, kStarSeconds)
        .ShowWindow<HouseLevelUpPopupViewModel>([house](auto& window) { window.Init(*house); })
        .BuildAndSchedule();
}

}  // namespace game
