#pragma once

#include <functional>
#include <memory>

#include "engine/scene/ref.h"
#include "liveops/islands/i_island_windows.h"
#include "ui/sequence/ui_service.h"

namespace game {

class GameState;
class IGameActionCreator;
class IGameSequenceService;
class LiveOpsIslandEndWithButtonViewModel;
class ShownWallet;

class IslandWindows final : public IIslandWindows {
public:
    IslandWindows(UIService& ui, const IGameSequenceService& sequencer, IGameActionCreator& actions, GameState& state,
                  ShownWallet& wallet)
        : _ui(ui), _sequencer(sequencer), _actions(actions), _state(state), _wallet(wallet) {}

    std::shared_ptr<GameAction> ShowFind(const Find& find) override;
    void ShowNewArea(const EntityPtr& totem, const LiveOpsIslandRewardConfig& reward,
                     const std::function<void()>& reveal) override;
    std::shared_ptr<GameAction> ShowEnd(End end) override;
    std::shared_ptr<GameAction> SayFarewell(const BaseLiveOpsProcessor& island, const ExpeditionConfig& expedition,
                                            std::function<void()> onBookOpened) override;
    std::shared_ptr<GameAction> ShowLastChanceAtHome(const BaseLiveOpsProcessor& island, std::function<void()> onOpened,
                                                     std::function<void()> onTravel,
                                                     std::function<void()> onFinish) override;
    void ShowLastChanceOnIsland(const BaseLiveOpsProcessor& island) override;

private:
    void ShowPrize(const Find& find, UIService::SequenceBuilder& story);
    void SayWords(const Find& find, UIService::SequenceBuilder& story);
    // The offer stays below until the player has made up his mind.
    void ConfirmTheEnd(engine::Ref<LiveOpsIslandEndWithButtonViewModel> offer, std::function<void()> onTravel,
                       std::function<void()> onFinish);

    UIService& _ui;
    const IGameSequenceService& _sequencer;
    IGameActionCreator& _actions;
    const GameState& _state;
    ShownWallet& _wallet;
    engine::Ref<LiveOpsIslandEndWithButtonViewModel> _lastCall;  // once it has been open
};

}  // namespace game
