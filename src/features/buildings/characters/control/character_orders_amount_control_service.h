#pragma once

#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class GameState;
class IConfigManager;
class IEventRouter;

class ICharacterOrdersAmountControlService {
public:
    virtual ~ICharacterOrdersAmountControlService() = default;
    virtual bool CanMakeOrder(const GameEntity& character) const = 0;
};

// Limits how many characters can take orders at the same time. The others wait until one of these has finished.
class CharacterOrdersAmountControlService final : public ICharacterOrdersAmountControlService, public IConfigRequester {
public:
    CharacterOrdersAmountControlService(IConfigManager& configs, GameState& state, IEventRouter& events);

    void LoadConfigs() override;
    // Decides anew who can take orders. Called when a level starts.
    void Init();

    bool CanMakeOrder(const GameEntity& character) const override;
    bool WhiteListFilled() const { return std::ssize(_charactersWhiteList) >= _maxOrdersAmount; }

private:
    bool IsListed(const GameEntity& character) const;
    bool CanAddCharacterToList(const GameEntity& character) const;
    Entities Waiting() const;
    void AddToWhiteList(const EntityPtr& character, bool forced);
    void OnCharacterOrderFinished(const EntityPtr& character);

    IConfigManager& _configs;
    GameState& _state;
    bool _isEnable = true;
    int _maxOrdersAmount = 1;
    Entities _charactersWhiteList;
    DisposableCollection _subscriptions;
};

}  // namespace game
