/*
 * Declares the events of offers and shops. Where one value is enough, it is the payload itself;
 * where several belong together, a small struct carries them, and the event type wraps that
 * struct.
 */
#pragma once

#include <string>

#include "framework/events/game_event.h"

// Offers and shops.
namespace game {

struct OfferConcreteConfig;

// A plain aggregate, so a sender can write {.Id = id, .Continuous = true}; designated names must
// keep the declared order.
struct OfferLaunchedEventData {
    std::string Id;
    bool Continuous = false;
};

struct OfferChainProgressUpdatedEventData {
    std::string Id;
    int Progress = 0;
};

struct OfferChainRewardIssuedEventData {
    std::string OfferId;
    int RewardIndex = 0;
};

// Holds no offer id, unlike the data of the issued event, so the offer can't be told from this
// payload alone.
struct OfferChainRewardClaimedEventData {
    int Index = 0;
    std::string RewardId;
    int RewardAmount = 0;
};

struct OfferLaunchedEvent : GameEvent<OfferLaunchedEventData> {};
struct OfferAwaitingTriggerEvent : GameEvent<std::string> {};  // id
struct OfferCooldownEvent : GameEvent<std::string> {};         // id
struct OfferCompleteEvent : GameEvent<std::string> {};         // id
struct OfferEndedEvent : GameEvent<std::string> {};            // id
// A raw pointer owns nothing, so a handler that keeps it depends on the config living long enough.
struct OfferPurchasedEvent : GameEvent<const OfferConcreteConfig*> {};
struct OfferChainProgressUpdatedEvent : GameEvent<OfferChainProgressUpdatedEventData> {};
struct OfferChainRewardIssuedEvent : GameEvent<OfferChainRewardIssuedEventData> {};
struct OfferChainRewardClaimedEvent : GameEvent<OfferChainRewardClaimedEventData> {};
struct ResourcesShopItemBoughtEvent : GameEvent<std::string> {};  // item id
struct SuccessfulInAppPurchaseEvent : GameEvent<std::string> {};  // product id
struct PurchaseShopClosedEvent : GameEvent<> {};

}  // namespace game
