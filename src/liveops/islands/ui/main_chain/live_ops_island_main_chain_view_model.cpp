/*
 * Builds the window for an expedition's main chain. Init first takes the colours and sprites of
 * the island, then makes one item view for each entity of the chain, and hands the finished list
 * to the animator. The rewards of newly found items are collected at the same time, in a task that
 * doesn't depend on the window. Construct has to run before Init, which uses the pointers
 * unchecked.
 */
#include "liveops/islands/ui/main_chain/live_ops_island_main_chain_view_model.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "features/progression/items_book/ui/exploration_reward_actions.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "liveops/islands/ui/main_chain/live_ops_island_chain_item_view_model.h"
#include "liveops/islands/ui/main_chain/live_ops_island_main_chain_animator.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/expeditions_data.h"
#include "ui/view_models/icon_path.h"

DEFINE_RECORD(game::LiveOpsIslandMainChainViewModel::IslandSettings)
DEFINE_COMPONENT(game::LiveOpsIslandMainChainViewModel)

namespace game {

using namespace engine;

void LiveOpsIslandMainChainViewModel::Construct(Container& container, IConfigManager& configs,
                                                EntityChainService& chains, ExpeditionsDataProvider& expeditions,
                                                ExplorationRewardActions& finds,
                                                const LiveOpsIslandColorMapLevelSettings& settings) {
    _container = &container;
    _configs = &configs;
    _chains = &chains;
    _expeditions = &expeditions;
    _finds = &finds;
    _settings = &settings;
}

void LiveOpsIslandMainChainViewModel::Init(const ExpeditionConfig& expedition) {
    const ExpeditionData* record = _expeditions->Data->Find(expedition.Id);
    IsAlternativeReward = record && record->UseAlternativeMainReward;
    InitSettings(expedition.LevelId);
    InitChain(*_configs->Get<EntityChainConfig>(expedition.MainChainID));
    _mainChainAnimator->StartPlay(_items);
}

void LiveOpsIslandMainChainViewModel::OnBeforeClose() { _mainChainAnimator->CancelAnimation(); }

void LiveOpsIslandMainChainViewModel::InitSettings(const std::string& levelId) {
    auto island = std::ranges::find(_islandsSettings, levelId, &IslandSettings::IslandID);
    // Both lookups come before any change, so if one fails the decor, colours and sprites stay as
    // they were.
    if (island == _islandsSettings.end()) return LogError("settings for " + levelId + " not found!");
    const LiveOpsIslandColorSettings* look = _settings->Find(levelId);
    if (!look) return;
    // The switching off comes first, since the chosen root may be in this list too.
    for (const auto& decor : _decors) decor->SetActive(false);
    island->DecorRoot->SetActive(true);

    MainBackgroundColor = look->FinalRewardMainBackgroundColor;
    FinalItemBackgroundColor = look->FinalRewardFinalItemBackgroundColor;
    FinalItemQuestionColor = look->FinalRewardFinalItemQuestionColor;
    HeaderTextColor = look->FinalRewardHeaderTextColor;
    DescriptionTextColor = look->FinalRewardDescriptionTextColor;
    ItemGlowColor = look->FinalRewardItemGlowColor;
    PatternColor = look->FinalRewardPatternColor;
    InnerShadowColor = look->FinalRewardInnerShadowColor;
    UnderlayColor = look->FinalRewardUnderlayColor;
    PatternSprite = look->FinalRewardPatternSprite;
    LockedItemSprite = look->FinalRewardLockedItemSprite;
    UnlockedItemSprite = look->FinalRewardUnlockedItemSprite;
    DecorationSprite = look->FinalRewardDecorationSprite;
}

void LiveOpsIslandMainChainViewModel::InitChain(const EntityChainConfig& chain) {
    // A repeated Init starts from an empty list: the old views are destroyed before the new ones
    // are made.
    for (const auto& item : std::exchange(_items, {})) item->Owner().Destroy();
    // The chain must have at least one entity. Only the last one decides whether the chain is
    // finished: with a, b and c, exploring c is enough, even if b is still unexplored.
    const std::string& last = chain.Entities.back();
    IsFinished = _chains->IsEntityExplored(last);
    std::vector<std::string> earned;
    for (const std::string& id : chain.Entities) {
        id == last ? AddItem(id, _finalItem, *_finalRoot) : AddItem(id, _defaultItem, *_chainRoot);
        // With a explored and collected, b explored only and c unexplored, earned becomes just b.
        if (_items.back()->IsExplored && !_items.back()->IsCollected) earned.push_back(id);
    }
    // Collecting starts after the loop, when AddItem has read the collected flags; had it started
    // earlier, a new item could already look collected and would not be animated.
    CollectRewards(std::move(earned), *_finds).Forget();
}

void LiveOpsIslandMainChainViewModel::AddItem(const std::string& id, const TemplateRef& source, Object& parent) {
    auto& item = source->CopyAs<LiveOpsIslandChainItemViewModel>({.Parent = &parent, .Injector = _container});
    item.Init(id, _chains->IsEntityExplored(id), _chains->IsEntityCollected(id), IconPathOf(*_configs, id));
    _items.emplace_back(item);
}

Task<> LiveOpsIslandMainChainViewModel::CollectRewards(std::vector<std::string> ids, ExplorationRewardActions& finds) {
    for (const std::string& id : ids) co_await finds.CollectEntityExplorationReward(id, nullptr);
}

}  // namespace game
