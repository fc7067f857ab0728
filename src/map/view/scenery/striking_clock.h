#pragma once

#include <string>

#include "engine/scene/component.h"
#include "framework/disposables/disposable_collection.h"

namespace engine {
class Animator;
}

namespace game {

class GameState;
class IEventRouter;
class QuestsDataProvider;
class UIService;

// Stands at nine until the story's last quest is done. Then it strikes ten, before his eyes, and stays there. Whoever
// leaves before he has been told of that hears it strike when he is back.
class StrikingClock final : public engine::Component {
public:
    void Construct(const QuestsDataProvider& quests, GameState& state, IEventRouter& events, UIService& ui);

    RECORD_FROM(engine::Component, StrikingClock, _animator, _quest, _spring)

private:
    void OnStarted() override;
    void OnDestroyed() override { _subscriptions.Dispose(); }
    bool IsQuestDone() const;
    void Strike();

    engine::Ref<engine::Animator> _animator;
    std::string _quest, _spring;  // their ids

    const QuestsDataProvider* _quests = nullptr;
    GameState* _state = nullptr;
    IEventRouter* _events = nullptr;
    UIService* _ui = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
