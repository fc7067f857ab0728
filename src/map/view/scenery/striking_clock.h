#pragma once

#include <string>

#include "engine/scene/component.h"
#include "framework/disposables/disposable_collection.h"

namespace engine {
class Animator;
}

namespace game {

class EntityChainService;
class GameState;
class IEventRouter;
class UIService;

// Stands at nine until the player has wound the spring. Then it strikes ten, before his eyes, and stays there.
class StrikingClock final : public engine::Component {
public:
    void Construct(EntityChainService& chains, GameState& state, IEventRouter& events, UIService& ui);

    RECORD_FROM(engine::Component, StrikingClock, _animator, _spring)

private:
    void OnStarted() override;
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void Strike();

    engine::Ref<engine::Animator> _animator;
    std::string _spring;  // the id of the wound one

    EntityChainService* _chains = nullptr;
    GameState* _state = nullptr;
    IEventRouter* _events = nullptr;
    UIService* _ui = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
