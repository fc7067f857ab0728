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

// Stands at nine until its quest is done. Then it strikes ten, once, before the neighbours' and the player's eyes, and
// stays there; whoever leaves before he has been told of that hears it strike when he is back.
class StrikingClock final : public engine::Component {
public:
    void Construct(const QuestsDataProvider& quests, const NewsDataProvider& news, GameState& state,
                   IEventRouter& events, UIService& ui, const IGameSequenceService& sequencer, CameraRoot& camera,
                   WholeScreen& screen);

    // The animator calls it with the last stroke: the view goes back, and everybody cheers.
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
    std::string _quest;                                // its id
    float _zoom = 0;                                   // while it strikes
    engine::Ref<engine::Object> _near, _surroundings;  // where the view is then, and goes with the last stroke
    std::vector<engine::Ref<DecorationCharacterViewModel>> _guests;

    const QuestsDataProvider* _quests = nullptr;
    const NewsDataProvider* _news = nullptr;
    GameState* _state = nullptr;
    IEventRouter* _events = nullptr;
    UIService* _ui = nullptr;
    const IGameSequenceService* _sequencer = nullptr;
    engine::Ref<CameraRoot> _camera;
    WholeScreen* _screen = nullptr;

    std::shared_ptr<void> _hold;                      // of the screen, while it strikes
    std::vector<engine::Ref<engine::Object>> _aside;  // the guests' own pictures on the board, and the gifts over it
    float _zoomBefore = 0;
    DisposableCollection _subscriptions;
};

}  // namespace game
