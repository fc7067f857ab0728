/*
 * Stands in for the battle pass, the main event, its item books and the event islands while no
 * event runs. Lookups give null, questions give false, texts and lists are empty, and actions have
 * no effect. The exception is the main event's currency, which is a real id. No class keeps state,
 * so answers stay the same whatever was called before.
 */
#pragma once

#include "features/progression/i_battle_pass_service.h"
#include "liveops/events/i_main_live_ops_item_book_service.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "save/constants.h"

namespace game {

// Services of a game without events. Tests override the functions that they need.

class NoBattlePasses : public IBattlePassService {
public:
    IBattlePassProcessor* TryGetBattlePass(std::string_view) const override { return nullptr; }
    IBattlePassProcessor* TryGetIndicationProcessor(const BaseLiveOpsProcessor*) const override { return nullptr; }
    void ShowPopup(const std::string&) override {}
};

class NoMainLiveOps : public IMainLiveOpsService {
public:
    IMainLiveOpsProcessor* TryGetMainLiveOpsProcessor() override { return nullptr; }
    bool IsMainLiveOps(LiveOpsType) const override { return false; }
    std::string GetMainLiveOpsPrefix() const override { return {}; }
    // Falls back to the soft currency and not to an empty id, so that code which uses the result
    // as a currency gets an existing constant.
    std::string GetMainLiveOpsCurrencyID() override { return Constants::kSoftCurrencyId; }
};

class NoMainLiveOpsItemBooks : public IMainLiveOpsItemBookService {
public:
    const ItemBookPopupConfig* GetPopupConfig(std::string_view) const override { return nullptr; }
    // Null and not a pointer to an empty list: a caller has to check the pointer before it goes
    // through the chains.
    const std::vector<const EntityChainConfig*>* TryGetBookChains(std::string_view) const override { return nullptr; }
    bool HasRewardForExploration(std::string_view) const override { return false; }
};

class NoLiveOpsIslands : public ILiveOpsIslandsService {
public:
    bool IsActive() const override { return false; }
    const LiveOpsIslandConfig* GetActiveConfig() const override { return nullptr; }
    bool IsInLastChance(const std::string&) const override { return false; }
    void LeaveForGood(const std::string&) override {}
    std::vector<std::string> GetSecondaryChainPrefixes() const override { return {}; }
    bool IsInMainChain(const std::string&) const override { return false; }
    const ExpeditionConfig* ActiveExpedition() const override { return nullptr; }
    engine::DateTime GetActiveStartTime() const override { return {}; }
};

}  // namespace game
