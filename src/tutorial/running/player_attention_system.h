#pragma once

#include "engine/math/vector.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class IEventHandler;
class IUiManager;
class LessonHistory;
class PlayerPace;
class TutorialHelper;

// Tells from the player's touches whether he follows the lesson that speaks.
class PlayerAttentionSystem final : public FrameTimeSystem<ExecutionOrder::Tutorial - 1> {
public:
    PlayerAttentionSystem(LessonHistory& lessons, const TutorialHelper& hands, IUiManager& ui,
                          const IEventHandler& board, PlayerPace& pace)
        : _lessons(lessons), _hands(hands), _ui(ui), _board(board), _pace(pace) {}

    void DoUpdate(float) override;

private:
    bool IsAnythingShown() const;
    void OnPress(engine::Vector2 point);

    LessonHistory& _lessons;
    const TutorialHelper& _hands;
    IUiManager& _ui;
    const IEventHandler& _board;
    PlayerPace& _pace;
};

}  // namespace game
