#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "framework/disposables/disposable_collection.h"

namespace engine {
class Animator;
}

namespace game {

class CameraRoot;
class DecorationCharacterViewModel;
class GameState;
class IEventRouter;
class IGameSequenceService;
class NewsDataProvider;
class QuestsDataProvider;
class UIService;
class WholeScreen;

// This clock shows nine until its quest is done. Then it strikes ten, once, and the camera shows it with the
// neighbours. If the player leaves the game before he has seen that, it strikes when he is back.
class StrikingClock final : public engine::Component {
public:
    void Construct(const QuestsDataProvider& quests, const NewsDataProvider& news, GameState& state,
                   IEventRouter& events, UIService& ui, const IGameSequenceService& sequencer, CameraRoot& camera,
                   WholeScreen& screen);

    // Called by the animator with the last stroke: the camera moves back, and everybody cheers.
    void LookRound();

    RECORD_FROM(engine::Component, StrikingClock, _animator, _quest, _zoom, _near, _surroundings, _guests)

private:
    void OnStarted() override;
    void OnDestroyed() override;
    bool IsQuestDone() const;
    void Strike();
    void Begin();
    void End();
    void GatherGuests();
    void PutAside(engine::Object& picture);
    void MoveView(engine::Vector3 to, float zoom, float seconds);

    engine::Ref<engine::Animator> _animator;
    std::string _quest;                                // the quest's id
    float _zoom = 0;                                   // used while it strikes
    engine::Ref<engine::Object> _near, _surroundings;  // the camera's targets: while it strikes, and at the last stroke
    std::vector<engine::Ref<DecorationCharacterViewModel>> _guests;

    const QuestsDataProvider* _quests = nullptr;
    const NewsDataProvider* _news = nullptr;
    GameState* _state = nullptr;
    IEventRouter* _events = nullptr;
    UIService* _ui = nullptr;
    const IGameSequenceService* _sequencer = nullptr;
    engine::Ref<CameraRoot> _camera;
    WholeScreen* _screen = nullptr;

    std::shared_ptr<void> _hold;  // keeps the whole screen while it strikes
    // the guests' views on the board and the gifts over it, hidden meanwhile
    std::vector<engine::Ref<engine::Object>> _aside;
    float _zoomBefore = 0;
    DisposableCollection _subscriptions;
};

}  // namespace game
