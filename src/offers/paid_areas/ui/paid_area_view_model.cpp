#include "offers/paid_areas/ui/paid_area_view_model.h"

#include <memory>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/motion/sequence.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/skeleton/skeleton.h"
#include "framework/rewards/reward_entry.h"
#include "map/areas/area.h"
#include "offers/paid_areas/paid_area_service.h"
#include "offers/paid_areas/ui/paid_area_buy_buttons.h"
#include "offers/paid_areas/ui/paid_area_rewards_info_popup_view_model.h"
#include "save/config/world/map_configs.h"
#include "ui/rewards/reward_list.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void PaidAreaRewardsPanelViewModel::Init(const PaidAreaTotalRewardsInfo& info) {
    CellCount = info.CellCount;
    if (!_items) return;
    _items->Clear();
    for (const auto& [id, count] : info.Rewards) {
        if (_items->Tiles().size() < kMaxItemCount) _items->Add(id, count);
    }
}

void BasePaidAreaViewModel::Construct(PaidAreaService& areas, PaidAreaChests& chests, UIService& ui) {
    _areas = &areas;
    _chests = &chests;
    _ui = &ui;
}

void BasePaidAreaViewModel::SetArea(const LevelAreaConfig& config) {
    AreaConfig = &config;
    std::shared_ptr<Area> area = _areas->GetArea(config.Id);
    if (!area) throw std::invalid_argument("The loaded map has no area " + config.Id);
    // The event that offers the area may end while the window is open.
    Subject = [area, map = Subject] { return area->IsRevealed() ? LookAt(map) : Presence::Gone; };
    _rewardsPanel->Init(PaidAreaTotalRewardsInfo(*area));
    bool hasPrice = _resourcesBuyButton && config.AreaUnlockType == AreaUnlockType::Resources;
    _buyButton->Owner().SetActive(!hasPrice);
    if (_resourcesBuyButton) _resourcesBuyButton->Owner().SetActive(hasPrice);
    (hasPrice ? _resourcesBuyButton : _buyButton)->Init(config, *this);
}

template <class Window>
void BasePaidAreaViewModel::ShowChests(const std::vector<std::string>* ids, std::span<const int> amounts) {
    if (!ids) LogError("Trying to show not paid area " + AreaConfig->Id);
    auto groups = _chests->GetRewardsInfo(ids ? CombineResources(*ids, amounts) : RewardEntries());
    _ui->ShowWindow<Window>([groups = std::move(groups)](Window& window) { window.Init(groups); });
}

void PaidAreaViewModel::SetArea(const LevelAreaConfig& config) {
    BasePaidAreaViewModel::SetArea(config);
    AreaIndex = config.Index;
}

void PaidAreaViewModel::ShowRewardsInfo() {
    using Window = PaidAreaRewardsInfoPopupViewModel;
    if (const auto* paid = dynamic_cast<const PaidLevelAreaConfig*>(AreaConfig))
        return ShowChests<Window>(&paid->RewardIds, paid->RewardValues);
    const auto* priced = dynamic_cast<const ResourcesLevelAreaConfig*>(AreaConfig);
    priced && priced->RewardIds ? ShowChests<Window>(&*priced->RewardIds, priced->RewardValues)
                                : ShowChests<Window>(nullptr, {});
}

void TwistedPaidAreaViewModel::ShowRewardsInfo() {
    using Window = TwistedPaidAreaRewardsInfoPopupViewModel;
    const auto* paid = dynamic_cast<const TwistedPaidLevelAreaConfig*>(AreaConfig);
    paid ? ShowChests<Window>(&paid->RewardIds, paid->RewardValues) : ShowChests<Window>(nullptr, {});
}

// Plays how the picture of an area's window appears, and then lets it idle.
class PaidAreaSkeletonController final : public Component {
    void OnEnabled() override {
        _intro.Kill();
        _skeleton->SetAnimation(0, _introAnimation, false);
        _intro = After(introDuration, [this] { _skeleton->SetAnimation(0, _idleAnimation, true); }).BoundTo(*this);
    }

    Ref<Skeleton> _skeleton;
    std::string _introAnimation;
    std::string _idleAnimation;
    float introDuration = 0;
    Tween _intro;
    RECORD_FROM(Component, PaidAreaSkeletonController, _skeleton, _introAnimation, _idleAnimation, introDuration)
};

}  // namespace game

DEFINE_COMPONENT(game::PaidAreaRewardsPanelViewModel)
DEFINE_COMPONENT(game::BasePaidAreaViewModel)
DEFINE_COMPONENT(game::PaidAreaViewModel)
DEFINE_COMPONENT(game::TwistedPaidAreaViewModel)
DEFINE_COMPONENT(game::PaidIslandInfoPopupViewModel)
DEFINE_COMPONENT(game::PaidAreaSkeletonController)
