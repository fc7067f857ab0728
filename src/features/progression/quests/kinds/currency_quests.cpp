/*
 * Turns wallet changes, shop purchases and lottery games into quest progress, and answers where
 * the player can go on with such a quest. Subscribe attaches the handlers that change the
 * progress, and AtHand builds the lead. The currency quests share one base class and differ in the
 * wallet event they follow and in where they lead. Handlers on the wallet have to be taken off
 * again in Dispose, while the other quests subscribe through Listen.
 */
#include <algorithm>

#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/ways/way_finder.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/catalogue/player_events.h"
#include "save/config/entities/game_entity_config.h"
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

// A quest for an amount of one currency.
class CurrencyQuest : public Quest {
public:
    using Quest::Quest;

protected:
    // Virtual so that a subclass can fix the currency instead of reading it from ExtraData. The
    // handlers and leads go through this method, so one override changes them together.
    virtual std::string_view CurrencyID() const { return Config->ExtraData; }
    // Asks only for what is still missing: with a target of 100 and a progress of 40, for 60 more.
    QuestLead AtHand() const override { return Context.Ways->ToMore(std::string(CurrencyID()), Target - Progress()); }
};

class CollectCurrencyQuest final : public CurrencyQuest {
public:
    using CurrencyQuest::CurrencyQuest;

private:
    void Subscribe() override {
        Context.Wallet.Gained.Add(*this, [this](const std::string& id, int amount) {
            // A negative amount takes progress back: -10 becomes RemoveProgress(10).
            if (id == CurrencyID()) amount > 0 ? AddProgress(amount) : RemoveProgress(-amount);
        });
    }
    void Dispose() override { Context.Wallet.Gained.RemoveAllOf(*this); }
};
QUEST_KIND(CollectCurrencyQuest)

class SpendCurrencyQuest : public CurrencyQuest {
public:
    using CurrencyQuest::CurrencyQuest;

protected:
    // Leads to a ware that he can buy with this currency, or, if he has too little, to more of the currency.
    QuestLead AtHand() const override {
        // Free items and those sold for another currency are passed over. If none is left, the
        // lead falls back to the base class, just as when he has too little.
        const ResourcesShopItemConfig* ware =
            Context.Ways->Ware([this](const ResourcesShopItemConfig& item, const RewardEntry&) {
                return item.PriceValue > 0 && item.PriceCurrency == CurrencyID();
            });
        return ware && Context.Wallet.HasEnough(CurrencyID(), ware->PriceValue) ? QuestLead(ware)
                                                                                : CurrencyQuest::AtHand();
    }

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

private:
    std::string_view CurrencyID() const override { return Constants::kEnergyId; }
    // Judges by the type in the config alone, whereas AtHand also looks at the state and the cost
    // of the thing on the board.
    bool IsAbout(const GameEntityConfig& item) const override {
        return EntityTypeOf(item) == EntityType::ResourceSource;
    }
    QuestLead AtHand() const override {
        auto takesEnergy = [this](const GameEntity& thing) {
            const auto* mine = thing.Find<SourceGeneratorComponent>();
            // A thing with a generator counts whatever its type, unless it is on a timeout; one
            // without must be a ResourceSource. Both must also be active, not used up, and cost
            // energy.
            return thing.IsActive && (mine ? !mine->IsOnTimeout : thing.Type == EntityType::ResourceSource) &&
                   !IsUsedUp(thing) && TakesEnergy(thing);
        };
        return Context.Ways->ToUse(takesEnergy, [](const GameEntity&) { return 0; });  // any amount of energy counts
    }
    // One entry in energy is enough, whatever else the source requires.
    bool TakesEnergy(const GameEntity& source) const {
        return std::ranges::count(source.Get<IHasResourcesCost>().RequiredResources, CurrencyID(),
                                  &RewardEntry::ResourceID) > 0;
    }
};
QUEST_KIND(SpendEnergyQuest)

// The ids name shop items, or what these give. Without ids, any item with a price counts.
class BuyShopItemQuest final : public Quest {
public:
    using Quest::Quest;

private:
    QuestLead AtHand() const override {
        // The same test as for a purchase, so that the lead goes to a ware that would count.
        return Context.Ways->Ware(
            [this](const ResourcesShopItemConfig& ware, const RewardEntry&) { return Counts(ware.Id); });
    }

    void Subscribe() override {
        // Filled before listening, since Counts takes an empty list to mean any item with a price.
        _entityIds = GetIDs(*Config);
        // The bool becomes 1 or 0, so a matching purchase adds one whatever its price, and another
        // adds nothing.
        Listen<ResourcesShopItemBoughtEvent>([this](const std::string& itemId) { AddProgress(Counts(itemId)); });
    }

    bool Counts(const std::string& itemId) const {
        // Null for an id that has no shop config. Such an id can still match the quest's ids
        // directly, but never counts for a quest without ids.
        const auto* item = Context.Configs.Get<ResourcesShopItemConfig>(itemId);
        if (_entityIds.empty()) return item && item->PriceValue > 0;
        // The price plays no part once ids are given, so a free item can count too.
        return ContainsOrEmpty(_entityIds, itemId) || (item && ContainsOrEmpty(_entityIds, item->ResourceID));
    }

    QuestIds _entityIds;
};
QUEST_KIND(BuyShopItemQuest)

// Counts the games of the energy lottery.
class UseBonusEnergyQuest final : public Quest {
public:
    using Quest::Quest;

private:
    QuestLead AtHand() const override { return QuestHelp::Energy; }
    void Subscribe() override {
        Listen<LotteryUsedEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(UseBonusEnergyQuest)

}  // namespace

}  // namespace game
