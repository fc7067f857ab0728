/*
 * Declares the presenter that tells the player about finds, new areas and the end of an island
 * event. The public methods queue windows through the UI service, and the private ones add steps
 * to a sequence that their caller has created and will schedule. The one state it keeps between
 * calls is the last offer shown at home, which ShowLastChanceAtHome sets and ShowEnd reads.
 */
#pragma once

#include <functional>
#include <memory>

#include "engine/container/injected.h"
#include "engine/scene/ref.h"
#include "liveops/islands/i_island_windows.h"
#include "ui/sequence/ui_service.h"

namespace game {

class GameState;
class IGameActionCreator;
class IConfigManager;
class LiveOpsIslandEndWithButtonViewModel;
class LiveOpsIslandsService;
class News;
class ShownWallet;

class IslandWindows final : public IIslandWindows {
public:
    // The lazy service isn't kept as a member; it lives on in the callback for finds.
    IslandWindows(UIService& ui, IGameActionCreator& actions, GameState& state, ShownWallet& wallet, News& news,
                  const IConfigManager& configs, engine::Lazy<LiveOpsIslandsService> islands);

    void TellOfFind(const Find& find) override;
    void ShowNewArea(const EntityPtr& totem, const LiveOpsIslandRewardConfig& reward,
                     const std::function<void()>& reveal) override;
    std::shared_ptr<GameAction> ShowEnd(End end) override;
    std::shared_ptr<GameAction> SayFarewell(Farewell farewell) override;
    std::shared_ptr<GameAction> ShowLastChanceAtHome(const BaseLiveOpsProcessor& island, std::function<void()> onOpened,
                                                     std::function<void()> onTravel,
                                                     std::function<void()> onFinish) override;
    void ShowLastChanceOnIsland(const BaseLiveOpsProcessor& island) override;

private:
    // Returns the last action that it has queued.
    std::shared_ptr<GameAction> ShowFind(const Find& find);
    // Adds the prize window and withholds its currency at once, so call it only for a sequence
    // that will be scheduled.
    void ShowAreaPrize(const LiveOpsIslandRewardConfig& reward, UIService::SequenceBuilder& story);
    void ShowPrize(const Find& find, UIService::SequenceBuilder& story);
    // Adds nothing for a first item that isn't also the last.
    void SayWords(const Find& find, UIService::SequenceBuilder& story);
    // The window with the offer stays open below until the player has decided.
    void ConfirmTheEnd(engine::Ref<LiveOpsIslandEndWithButtonViewModel> offer, std::function<void()> onTravel,
                       std::function<void()> onFinish);

    // The services are borrowed, so they must outlive this object and the callbacks it has queued.
    UIService& _ui;
    IGameActionCreator& _actions;
    const GameState& _state;
    ShownWallet& _wallet;
    News& _news;
    const IConfigManager& _configs;
    engine::Ref<LiveOpsIslandEndWithButtonViewModel> _lastCall;  // null until it has been open
};

}  // namespace game
