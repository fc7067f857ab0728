#pragma once

#include <memory>

#include "engine/container/injected.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/ways/quest_lead.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

class CameraRoot;
class EntitiesPopupsManager;
class GameState;
class GameUIViewModel;
class IAppRouter;
class IEntityMap;
class IEventRouter;
class IRemovingModeController;
class IShopWindows;
class IToasts;
class ITutorialFindService;
class ITutorialHelper;
class QuestWindows;
class RoomFinder;
class TargetGate;
struct RewardObject;
enum class QuestHelp;

class QuestGuide final : public IQuestGuide, public engine::Tracked {
public:
    QuestGuide(const GameState& state, const IEntityMap& map, TargetGate& gate, CameraRoot& camera,
               ITutorialHelper& markers, IShopWindows& shops, IEventRouter& events, engine::Lazy<RoomFinder> room,
               engine::Lazy<IToasts> toasts, engine::Lazy<IAppRouter> router,
               engine::Lazy<ITutorialFindService> lessons, engine::Lazy<IRemovingModeController> removing,
               engine::Lazy<EntitiesPopupsManager> panels, engine::Lazy<GameUIViewModel> hud,
               engine::Lazy<QuestWindows> lists)
        : _state(state),
          _map(map),
          _gate(gate),
          _camera(camera),
          _markers(markers),
          _shops(shops),
          _room(room),
          _toasts(toasts),
          _router(router),
          _lessons(lessons),
          _removing(removing),
          _panels(panels),
          _hud(hud),
          _lists(lists) {
        ListenToMoves(events);
    }

    void Follow(const QuestLead& lead, Ask next = {}) override;
    engine::Object* PlaceOf(const QuestLead& lead) override;
    float DistanceFromFocus(const GameEntity& entity) const override;
    bool CanBeTouched(const GameEntity& entity) const override;
    QuestLead ToUncover(const GameEntity& entity) const override;

private:
    void Show(const QuestLead& lead);
    void ListenToMoves(IEventRouter& events);
    // Shows the next target, unless the player has gone on by himself.
    engine::Task<> GoOnOnceLanded();
    // An object in the middle between the thing and the cell, for the camera to move to.
    engine::Object& MiddleOf(const GameEntity& dragged, engine::Vector2Int to);
    // The gift that floats over the point where a finger would touch the entity; null when there is none.
    std::shared_ptr<RewardObject> GiftOver(const GameEntity& entity) const;
    // Whether the player sees the target already, so that the camera can stay where it is.
    bool IsBeforeHisEyes(const engine::Object& target, const QuestLead& lead) const;
    void PointAt(engine::Object& target, const QuestLead& lead);
    void Open(QuestHelp help);
    void PointAtBroom();

    const GameState& _state;
    const IEntityMap& _map;
    TargetGate& _gate;
    CameraRoot& _camera;
    ITutorialHelper& _markers;
    IShopWindows& _shops;
    engine::Lazy<RoomFinder> _room;
    engine::Lazy<IToasts> _toasts;
    engine::Lazy<IAppRouter> _router;
    engine::Lazy<ITutorialFindService> _lessons;
    engine::Lazy<IRemovingModeController> _removing;
    engine::Lazy<EntitiesPopupsManager> _panels;
    engine::Lazy<GameUIViewModel> _hud;
    engine::Lazy<QuestWindows> _lists;
    QuestLead _shown;
    Ask _next;
    double _shownAt = 0;
    engine::Ref<engine::Object> _middle;
    DisposableCollection _subscriptions;
};

}  // namespace game
