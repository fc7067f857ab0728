/*
 * Shows the bubbles over a house and keeps them in step with it. DeriveState turns the house's
 * components into one state, CreateBubbles makes the bubbles for that state, and RefreshBubbles
 * fills in their values. Production, harbor cargo and wallet events call UpdateUI. The stars are
 * made apart from the other bubbles, so DestroyStateUI and Clear see to their removal.
 */
#include "features/buildings/houses/ui/house_view_ui.h"

#include <ranges>
#include <string>
#include <vector>

#include "controllers/i_entity_controller.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "engine/scene/template.h"
#include "features/buildings/houses/house_rank.h"
#include "features/buildings/houses/ui/bubbles/house_bubble_built_idle_view_model.h"
#include "features/buildings/houses/ui/bubbles/house_bubble_built_rating_view_model.h"
#include "features/buildings/houses/ui/bubbles/house_markers.h"
#include "features/buildings/products/product_service.h"
#include "features/harbor/i_harbor_demand.h"
#include "features/harbor/ui/harbor_bubble_view_model.h"
#include "features/manufacturing/i_house_manufacturing.h"
#include "features/production/i_manufacturing_helper_service.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "map/i_entity_map.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/view_models/icon_path.h"

DEFINE_RECORD(game::HouseViewUI::BubblesData)
DEFINE_COMPONENT(game::HouseViewUI)

namespace game {

using namespace engine;

void HouseViewUI::OnInit() {
    UpdateWithFreeCells();
    UpdateWithWorkers();
    auto update = [this] { UpdateUI(); };
    Services()
        .Events.Get<ManufacturingStartedEvent>()
        .Filter([this](const EntityPtr& house) { return house->Id() == Entity()->Id(); })
        .Subscribe(update)
        .AddTo(_subscriptions);
    _harbor->CargoChanged.Add(*this, update);
    Services().Wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        // The wallet reports every currency. Only ingredients and goods bear on what the house can
        // make or a ship needs, so the rest cause no update.
        if (_products->IsIngredient(id) || _goods->IsGoods(id)) UpdateUI();
    });
}

void HouseViewUI::OnCleanup() {
    // Called from outside Clear, so _keepsStars is false and the stars go too.
    DestroyStateUI();
    EntityViewUI::OnCleanup();
    // These handlers capture the view, so they must be gone before it is.
    _harbor->CargoChanged.RemoveAllOf(*this);
    Services().Wallet.OnCurrencyChanged.RemoveAllOf(*this);
}

HouseBubbleState HouseViewUI::DeriveState() const {
    const GameEntity& house = *Entity();
    if (house.IsActive) {
        const auto& line = house.Get<ManufacturingComponent>();
        // Finished goods win over goods in progress: with one ready and two being made, the state
        // is ResourcesReady.
        if (!line.CompletedGoods.empty()) return State::ResourcesReady;
        if (!line.GoodsInProgress.empty()) return State::ResourceProduction;
        return AdvertisedGoods() ? State::ReadyForProduce : State::BuiltIdle;
    }
    const auto& timer = house.Get<IUpdatableEntity>();
    // The house isn't active yet at this point, so a finished timer counts as Idle and not as
    // BuiltIdle.
    if (timer.IsFinished) return State::Idle;
    if (timer.IsActive)
        return HasSuperWorkerOnIt(Services().State, house) ? State::SuperWorkerInProgress : State::BuildInProgress;
    // Without all its parts a house can't be offered a super worker, and stays Idle even if one is
    // free.
    bool hasAllParts = house.Get<HouseComponent>().IsBuilt;
    return hasAllParts && CanUseSuperWorker(Services().State, house) ? State::CanUseSuperWorker : State::Idle;
}

const GoodsConfig* HouseViewUI::AdvertisedGoods() const {
    const std::vector<const GoodsConfig*> available = _manufacturing->GetAvailableGoodsForHouse(*Entity());
    // Searched from the end. With A, B and C available and A and B wanted, the result is B; with
    // none wanted, it is C.
    for (const GoodsConfig* goods : available | std::views::reverse) {
        if (_harbor->IsWanted(goods->Id)) return goods;
    }
    return available.empty() ? nullptr : available.back();
}

void HouseViewUI::CreateBubbles(State state) {
    const GameUISettings& settings = Services().Settings;
    switch (state) {
        case State::None:
        case State::ResourceProduction: break;
        case State::Idle:
            _idle = ShowBubble<HouseBubbleIdleViewModel>(settings.HouseBubbleIdleTemplate, Bubbles.Idle);
            break;
        // When the timer isn't worth showing, this state has no bubble at all.
        case State::BuildInProgress:
            if (IsTimerWorthShowing())
                ShowTimerBubble(Bubbles.InProgress, [this] { return CompleteForFree(Services(), Entity()); });
            break;
        case State::SuperWorkerInProgress: ShowSuperWorkerTimer(); break;
        case State::CanUseSuperWorker: ShowSuperWorkerOffer(); break;
        case State::BuiltIdle: ShowStars(); break;
        case State::ReadyForProduce:
            // The window opens on the tap and there is nothing to wait for, so the handler returns
            // a finished task.
            ShowGoods(settings.HarborPreOrderBubbleTemplate, [this] {
                _manufacturing->OpenWindow(Entity());
                return DoneTask();
            });
            break;
        case State::ResourcesReady:
            // The only state with both goods and stars; Clear relies on this when it keeps the
            // stars.
            ShowGoods(settings.HarborRewardBubbleTemplate, [this] { return CollectGoods(); });
            ShowStars();
            break;
    }
    // New bubbles have no data of this house yet, so they are filled at once.
    RefreshBubbles();
}

// Runs for new bubbles and for updates within a state. It tests each Ref, because a state has only
// some of the bubbles.
void HouseViewUI::RefreshBubbles() {
    const GameEntity& house = *Entity();
    if (_idle) {
        const auto& parts = house.Get<HouseComponent>();
        _idle->PartIcon = IconPathOf(Services().Configs, house.ConfigAs<HouseConfig>().PartID);
        _idle->PartCount = parts.ElementCount;
        _idle->PartsNeeded = parts.MaxElementCount;
        // All parts are in but the bubble is still the idle one, so a worker is what the house
        // lacks.
        _idle->NeedsWorker = parts.IsBuilt;
    }
    if (_stars) _stars->SetProgress(StarsOf(house));
    if (!_goodsBubble) return;
    if (CurrentState() == State::ResourcesReady) {
        // front() needs at least one finished item; DeriveState gives ResourcesReady only when
        // there is one.
        _goodsBubble->ResourceIcon =
            IconPathOf(Services().Configs, house.Get<ManufacturingComponent>().CompletedGoods.front());
        // One empty cell is enough for true.
        _goodsBubble->ActualizeMaterial(_map->GetEmptyCellCount() > 0);
    } else if (const GoodsConfig* goods = AdvertisedGoods()) {
        _goodsBubble->ResourceIcon = goods->IconPath;
    }
}

// Both goods bubbles stand at the ResourcesReady place; they differ in the template and in what a
// tap does.
void HouseViewUI::ShowGoods(const TemplateRef& source, Action onTap) {
    _goodsBubble = ShowBubble<HarborBubbleViewModel>(source, Bubbles.ResourcesReady);
    _goodsBubble->BubbleClicked.Set(AsTap(std::move(onTap)));
}

Task<> HouseViewUI::CollectGoods() {
    // On false nothing is collected here, and the tap ends at once.
    if (!_manufacturing->AutoCollectManufacturing()) return DoneTask();
    return Services().EntityController.CollectManufacturingGoods(Entity()->X(), Entity()->Y());
}

void HouseViewUI::ShowStars() {
    // Made by the factory and not by ShowBubble, so that the stars can outlast the other bubbles.
    _stars = Services().Factory.Create<HouseBubbleBuiltIdleViewModel>(Services().Settings.HouseBubbleBuiltIdleTemplate,
                                                                      UIParent(), Bubbles.BuiltIdle);
    // One star more than there are entries: three amounts in RanksRatingAmount give four stars.
    _stars->Init(static_cast<int>(Entity()->ConfigAs<HouseConfig>().RanksRatingAmount.size()) + 1);
}

void HouseViewUI::Clear() {
    // DestroyStateUI reads this flag. It is set only for the length of the base call, so that a
    // later cleanup removes the stars again.
    _keepsStars = CurrentState() == State::ResourcesReady;
    StatefulViewUI::Clear();
    _keepsStars = false;
}

// Removes the bubbles of the base class first, and then the stars, unless Clear has asked to keep
// them.
void HouseViewUI::DestroyStateUI() {
    EntityViewUI::DestroyStateUI();
    if (_stars && !_keepsStars) _stars->Owner().Destroy();
}

void HouseViewUI::ShowRatingChange(int previousRating) {
    // A second change may come before the first bubble has hidden; the new one takes its place.
    if (_rating) _rating->Owner().Destroy();
    _rating = ShowBubble<HouseBubbleBuiltRatingViewModel>(Services().Settings.HouseBubbleBuiltRatingTemplate,
                                                          Bubbles.BuiltRating);
    // Subscribed before Init starts the animations, so the end can't be missed.
    _rating->Hidden.Add(*this, [this] { _rating->Owner().Destroy(); });
    // The house already holds the new progress, which is why the caller has to pass the old one.
    _rating->Init(previousRating, Entity()->Get<HouseComponent>().RankProgress, RequiredRatingOf(*Entity()));
}

void HouseViewUI::SetHighlightedState(bool isActive) {
    // Most states have no stars, and then the call does nothing.
    if (_stars) _stars->SetHighlightedState(isActive);
}

void HouseViewUI::PlayUpgradeAnimation() {
    if (_stars) _stars->PlayUpgradeAnimation();
}

}  // namespace game
