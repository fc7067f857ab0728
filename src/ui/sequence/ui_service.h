#pragma once

#include "ui/sequence/game_sequence.h"
#include "ui/sequence/i_game_action_creator.h"

namespace game {

class IGameSequenceService;

// Queues windows and sequences of steps. The callback fills the window when its turn comes:
//
//     _ui.ShowWindow<LevelUpWindow>([level](LevelUpWindow& window) { window.Init(level); }, 100);
//     _ui.ShowWindow<SaleWindow>(fill, 400)->Subject = _sale.Subject();  // doesn't open if the sale is over by then
//     _ui.CreateSequence(300).MoveCameraTo(house).ShowWindow<HouseWindow>({}).BuildAndSchedule();
class UIService {
public:
    class SequenceBuilder {
    public:
        SequenceBuilder(IGameActionCreator& creator, IGameSequenceService& sequencer, int priority)
            : _creator(creator), _sequencer(sequencer) {
            Create(priority);
        }

        // Starts another sequence.
        SequenceBuilder& Create(int priority);
        template <class T>
        SequenceBuilder& ShowWindow(std::function<void(T&)> onOpen) {
            return Append(_creator.OpenWindow<T>(std::move(onOpen), _sequence->Priority));
        }
        SequenceBuilder& ShowWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction);
        SequenceBuilder& ShowDialogue(const std::string& dialogueId, int priority);
        SequenceBuilder& MoveCameraTo(EntityPtr entity);
        SequenceBuilder& MoveCameraTo(std::shared_ptr<Area> area);
        SequenceBuilder& ShowWorldMarker(EntityPtr entity, engine::Vector2 offset, float duration, float angle);
        SequenceBuilder& PlayEffect(std::function<void()> effect, float duration);
        SequenceBuilder& ExecuteActionWithDelay(std::function<void()> callback, float delay);

        // Sets the subject of the last step. If it is gone when the step's turn comes, the step is skipped.
        SequenceBuilder& About(Subject subject);

        std::shared_ptr<GameSequence> Build() const { return _sequence; }
        void BuildAndSchedule() const;

    private:
        SequenceBuilder& Append(GameActionPtr action);

        IGameActionCreator& _creator;
        IGameSequenceService& _sequencer;
        std::shared_ptr<GameSequence> _sequence;
    };

    UIService(IGameActionCreator& creator, IGameSequenceService& sequencer, const PlayerDataProvider& player)
        : _creator(creator), _sequencer(sequencer), _player(player) {}

    // Both schedule the action and return it.
    template <class T>
    GameActionPtr ShowWindow(std::function<void(T&)> onOpen = {}, int priority = kInputPriority) {
        return ShowWindow(WindowType::Of<T>(), std::make_unique<CompleteAction<T>>(std::move(onOpen)), priority);
    }
    GameActionPtr ShowWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction, int priority);

    SequenceBuilder CreateSequence(int priority) { return {_creator, _sequencer, priority}; }
    // The subject for everything that belongs to the current map.
    Subject ThisMap() const { return game::ThisMap(_player); }
    // Whether the auto queue is showing a live-ops window of exactly this class.
    bool IsLiveOpsWindowOpened(WindowType windowType) const;

private:
    IGameActionCreator& _creator;
    IGameSequenceService& _sequencer;
    const PlayerDataProvider& _player;
};

}  // namespace game
