#include <algorithm>

#include "controllers/ui_routes.h"
#include "economy/shops/i_shop_windows.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/routes/i_app_router.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/quest_configs.h"
#include "save/config/world/shop_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/entity_extensions.h"

namespace game {

using namespace engine;

namespace {

class CollectCurrencyQuest final : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override {
        FocusAndShowMarker(RandomUsable(Context.State, [this](const GameEntity& entity) {
            return entity.Type == EntityType::Collectable &&
                   entity.ConfigAs<CollectableConfig>().ResourceID == Config->ExtraData;
        }));
    }

private:
    void Subscribe() override {
        Context.Wallet.Gained.Add(*this, [this](const std::string& id, int amount) {
            if (id == Config->ExtraData) amount > 0 ? AddProgress(amount) : RemoveProgress(-amount);
        });
    }
    void Dispose() override { Context.Wallet.Gained.RemoveAllOf(*this); }
};
QUEST_KIND(CollectCurrencyQuest)

class SpendCurrencyQuest : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override {
        if (CurrencyID() == Constants::kSoftCurrencyId || CurrencyID() == Constants::kHardCurrencyId)
            Context.Shops->ShowCoinShop(ShopOpening::Direct);
    }

protected:
    virtual std::string_view CurrencyID() const { return Config->ExtraData; }

private:
    void Subscribe() override {
        Context.Wallet.Spent.Add(*this, [this](const std::string& id, int amount) {
            if (id == CurrencyID()) AddProgress(amount);
        });
    }
    void Dispose() override { Context.Wallet.Spent.RemoveAllOf(*this); }
};
QUEST_KIND(SpendCurrencyQuest)

class SpendEnergyQuest final : public SpendCurrencyQuest {
public:
    using SpendCurrencyQuest::SpendCurrencyQuest;

    void FindTarget() override {
        auto takesEnergy = [this](const GameEntity& entity) {
            return std::ranges::count(entity.Get<IHasResourcesCost>().RequiredResources, CurrencyID(),
                                      &RewardEntry::ResourceID) > 0;
        };
        EntityPtr source = RandomUsable(Context.State, [&](const GameEntity& entity) {
            return entity.Type == EntityType::ResourceSource && takesEnergy(entity);
        });
        FocusAndShowMarker(source ? source : RandomUsable(Context.State, [&](const GameEntity& entity) {
            return IsMineType(entity.Type) && !entity.Get<SourceGeneratorComponent>().IsOnTimeout &&
                   takesEnergy(entity);
        }));
    }

private:
    std::string_view CurrencyID() const override { return Constants::kEnergyId; }
};
QUEST_KIND(SpendEnergyQuest)

// Its ids name shop items, or what they give. Without ids, whatever isn't free counts.
class BuyShopItemQuest final : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override { Context.Shops->ShowResourcesShop(); }

private:
    void Subscribe() override {
        _entityIds = GetIDs(*Config);
        Listen<ResourcesShopItemBoughtEvent>([this](const std::string& itemId) { AddProgress(Counts(itemId)); });
    }

    bool Counts(const std::string& itemId) const {
        const auto* item = Context.Configs.Get<ResourcesShopItemConfig>(itemId);
        if (_entityIds.empty()) return item && item->PriceValue > 0;
        return ContainsOrEmpty(_entityIds, itemId) || (item && ContainsOrEmpty(_entityIds, item->ResourceID));
    }

    QuestIds _entityIds;
};
QUEST_KIND(BuyShopItemQuest)

// Counts the games of the energy lottery.
class UseBonusEnergyQuest final : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override { Context.Router->Run(ui_routes::kOpenEnergyWindow()).Forget(); }

private:
    void Subscribe() override {
        Listen<LotteryUsedEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(UseBonusEnergyQuest)

}  // namespace

}  // namespace game
