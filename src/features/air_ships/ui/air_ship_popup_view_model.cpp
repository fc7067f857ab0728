#include "features/air_ships/ui/air_ship_popup_view_model.h"

#include <algorithm>

#include "economy/currencies/currency_service.h"
#include "engine/binding/define_bound.h"
#include "engine/scene/define_component.h"
#include "features/air_ships/ui/air_ship_odds.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "features/air_ships/views/paid_island_level_object_view.h"
#include "offers/paid_areas/ui/paid_area_rewards_info_popup_view_model.h"
#include "offers/paid_areas/ui/paid_area_view_model.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "save/config/world/transport_configs.h"
#include "ui/hud/currencies/shop_helper_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/view_models/icon_path.h"
#include "ui/view_models/shown_time.h"

DEFINE_VIEW_MODEL(game::AirShipViewModel)
DEFINE_VIEW_MODEL(game::AirShipRewardViewModel)
DEFINE_COMPONENT(game::AirShipSkipQuestionViewModel)
DEFINE_COMPONENT(game::AirShipPopupViewModel)

namespace game {

using namespace engine;

void AirShipPopupViewModel::Construct(AirShipService& service, AirShipServiceAdapter& airShips, IConfigManager& configs,
                                      RewardProcessor& rewards, CurrencyService& currencies,
                                      ShopHelperViewModel& shopHelper, UIService& ui) {
    _service = &service;
    _airShips = &airShips;
    _configs = &configs;
    _rewards = &rewards;
    _currencies = &currencies;
    _shopHelper = &shopHelper;
    _ui = &ui;
}

void AirShipPopupViewModel::UpdateData() {
    _service->UpdateData();
    AirShips.Clear();
    _shown.clear();
    for (const AirShipPtr& airShip : _airShips->AirShips()) {
        // A very old save may hold an airship whose islet no longer exists.
        auto isItsIslet = [&airShip](const auto& islet) { return islet->Id() == airShip->AreaId; };
        if (std::ranges::none_of(_airShips->PaidIslandViews, isItsIslet)) continue;
        _shown.push_back(airShip);
        AirShipViewModel& row = AirShips.Add();
        row.IslandKey = std::string(kIsletText) + airShip->AreaId;
        row.SkipPressed.Set([this, airShip, &row] { AskToSkip(airShip, row.InstantCompletePrice); });
    }
    OnUpdate();

    Rewards.Clear();
    for (const std::string& unitId : _service->GetRewardConfig().RewardUnits) {
        const auto place = static_cast<RewardRarity>(Rewards.Count());
        AirShipRewardViewModel& reward = Rewards.Add();
        reward.Icon = IconPathOf(*_configs, _configs->Get<RewardUnitConfig>(unitId)->Items.front());
        reward.IsBest = place == RewardRarity::Best;
        reward.IsRare = place == RewardRarity::Rare;
        reward.Pressed.Set([this] { ShowOdds(); });
    }
}

void AirShipPopupViewModel::OnUpdate() {
    for (size_t i = 0; i < _shown.size(); ++i) {
        const ConcreteAirShipData& airShip = *_shown[i];
        const float left = std::max(airShip.TimeLeft, 0.0f);
        AirShips[i].TimeLeft =
            TimeInfo{TimeSpan::FromSeconds(airShip.TotalTime), WholeSecondsLeft(TimeSpan::FromSeconds(left))};
        AirShips[i].IsCooldown = left > 0;
        AirShips[i].InstantCompletePrice = left > 0 ? _currencies->GetProcessCompletePrice(left, false) : 0;
    }
}

void AirShipPopupViewModel::AskToSkip(const AirShipPtr& airShip, int gems) {
    _ui->ShowWindow<AirShipSkipQuestionViewModel>([self = Ref(this), airShip, gems](auto& question) {
        question.Gems = gems;
        question.Init(
            [self, airShip] {
                if (self) self->Skip(airShip).Forget();
            },
            {});
    });
}

Task<> AirShipPopupViewModel::Skip(AirShipPtr airShip) {
    if (IsClosing) co_return;
    if (!airShip->IsActive) co_return Close();
    const Ref<AirShipPopupViewModel> self = *this;
    CurrencyEventData spending{.ItemId = airShip->AreaId, .Action = "instant_complete", .Source = "air_ship_popup"};
    const bool isPaid = co_await _airShips->SkipAirShipTimer(airShip, std::move(spending));
    if (!self) co_return;
    isPaid ? Close() : _shopHelper->ShowCurrencyShop(CurrencyService::DefaultCompleteCurrency);
}

void AirShipPopupViewModel::ShowOdds() {
    const RewardsGroupItemData odds = DescribeSet(_service->GetRewardConfig(), *_rewards, *_configs);
    _ui->ShowWindow<PaidAreaRewardsInfoPopupViewModel>([odds](auto& window) { window.Init({odds}); });
}

void AirShipPopupViewModel::InfoButtonClicked() { _ui->ShowWindow<PaidIslandInfoPopupViewModel>(); }

}  // namespace game
