#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/container/injected.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"

namespace game {

class Area;
class EntitiesPopupsManager;
class GameSequence;
class GameState;
class IConfigManager;
class IEventRouter;
class IGameActionCreator;
class IGameSequenceService;
class IWallet;

// When the player gets a tool with which he can pay for an area of the park, this leads him there.
class ToolsCollectService final : public IConfigRequester, public engine::Tracked {
public:
    ToolsCollectService(IWallet& wallet, GameState& state, IConfigManager& configs, IGameSequenceService& sequencer,
                        IGameActionCreator& actions, engine::Lazy<EntitiesPopupsManager> popups, IEventRouter& events);

    void LoadConfigs() override;

private:
    void OnCurrencyChanged(const std::string& id);
    // Null when he can't pay for any.
    std::shared_ptr<Area> TryFindTwistedArea() const;
    engine::Task<> LeadTo(std::shared_ptr<Area> area);

    const IWallet& _wallet;
    const GameState& _state;
    const IConfigManager& _configs;
    IGameSequenceService& _sequencer;
    IGameActionCreator& _actions;
    engine::Lazy<EntitiesPopupsManager> _popups;

    std::map<std::string, int> _lastAmounts;  // of every tool
    std::weak_ptr<GameSequence> _cameraMove;
    DisposableCollection _subscriptions;
};

}  // namespace game
