/*
 * Gives a house one display state at a time, and the bubbles that belong to it. Construct supplies
 * the services and has to run before OnInit, which uses them. Places for the bubbles come from the
 * recorded Bubbles data. Outside code can also show a rating change or animate the stars, whatever
 * the state is.
 */
#pragma once

#include "engine/records/describe.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "ui/entity/added_resources/added_resources_ui_manager.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace engine {
class TemplateRef;
}

namespace game {

class HarborBubbleViewModel;
class HouseBubbleBuiltIdleViewModel;
class HouseBubbleBuiltRatingViewModel;
class HouseBubbleIdleViewModel;
class IEntityMap;
class IHarborDemand;
class IHouseManufacturing;
class IManufacturingHelperService;
class ProductService;
struct GoodsConfig;

// BuiltIdle, ReadyForProduce, ResourceProduction and ResourcesReady belong to an active house.
// Idle and the worker and build states come before that. DeriveState never returns None.
enum class HouseBubbleState {
    None,
    Idle,
    ReadyForProduce,
    BuildInProgress,
    BuiltIdle,
    ResourcesReady,
    ResourceProduction,
    SuperWorkerInProgress,
    CanUseSuperWorker,
};

// Over a house: its parts, its construction time, and later its rank and goods.
class HouseViewUI final : public StatefulViewUI<HouseBubbleState>, public IAddedResourcesAnchor {
public:
    // Where each kind of bubble goes. ResourcesReady also serves the bubble of the ReadyForProduce
    // state.
    struct BubblesData {
        BubbleData Idle, InProgress, BuiltIdle, ResourcesReady, BuiltRating, OnTapAssignWorker, AddedResourcesBubble;
        RECORD(BubblesData, Idle, InProgress, BuiltIdle, ResourcesReady, BuiltRating, OnTapAssignWorker,
               AddedResourcesBubble)
    };
    BubblesData Bubbles;
    RECORD_FROM(EntityViewUI, HouseViewUI, Bubbles)

    void Construct(IEntityMap& map, IHouseManufacturing& manufacturing, IManufacturingHelperService& goods,
                   IHarborDemand& harbor, ProductService& products) {
        _map = &map;
        _manufacturing = &manufacturing;
        _goods = &goods;
        _harbor = &harbor;
        _products = &products;
    }

    // While finished goods are shown, the stars also stay.
    void Clear() override;
    engine::Vector2 AddedResourcesOffset() const override { return Bubbles.AddedResourcesBubble.Offset; }
    // Expects the rating from before the change; the new one is read from the house.
    void ShowRatingChange(int previousRating);
    void SetHighlightedState(bool isActive);
    void PlayUpgradeAnimation();

private:
    void OnInit() override;
    void OnCleanup() override;
    State DeriveState() const override;
    void CreateBubbles(State state) override;
    void RefreshBubbles() override;
    void DestroyStateUI() override;

    // The last goods in the house's list that a ship needs, or else the last that the player can make; null when there
    // are none.
    const GoodsConfig* AdvertisedGoods() const;
    void ShowGoods(const engine::TemplateRef& source, Action onTap);
    void ShowStars();
    engine::Task<> CollectGoods();

    // The services aren't owned, and are null until Construct has run.
    IEntityMap* _map = nullptr;
    IHouseManufacturing* _manufacturing = nullptr;
    IManufacturingHelperService* _goods = nullptr;
    IHarborDemand* _harbor = nullptr;
    ProductService* _products = nullptr;
    // A state fills only some of these refs, so they are tested before use.
    engine::Ref<HouseBubbleIdleViewModel> _idle;
    engine::Ref<HarborBubbleViewModel> _goodsBubble;
    engine::Ref<HouseBubbleBuiltIdleViewModel> _stars;
    // Made by ShowRatingChange and not by CreateBubbles, and destroyed when it raises Hidden.
    engine::Ref<HouseBubbleBuiltRatingViewModel> _rating;
    // True only while Clear runs in the ResourcesReady state.
    bool _keepsStars = false;
};

}  // namespace game
