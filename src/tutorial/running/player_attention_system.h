#pragma once

#include <limits>
#include <map>

#include "engine/math/vector.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class IEventHandler;
class IUiManager;
class PlayerPace;
class TutorialHelper;
class TutorialInfo;
class TutorialService;

// What the player's touches say about lessons. Whoever plays on while one speaks has answered "not now": it makes way,
// and needs an ever longer rest to come back.
class PlayerAttentionSystem final : public FrameTimeSystem<ExecutionOrder::Tutorial - 1> {
public:
    PlayerAttentionSystem(const TutorialService& tutorials, const TutorialHelper& hands, IUiManager& ui,
                          const IEventHandler& board, PlayerPace& pace)
        : _tutorials(tutorials), _hands(hands), _ui(ui), _board(board), _pace(pace) {}

    void DoUpdate(float deltaTime) override;

    // A lesson may speak from now on.
    void BeginTurn(const TutorialInfo& lesson);
    // He has refused what it led to. That weighs as much as playing on, also when he tries once more.
    void Refuse(const TutorialInfo& lesson);
    // It has waited in vain, whatever he has touched.
    void GiveUp(const TutorialInfo& lesson);
    // He has done something else for a while. Only while it has its turn.
    bool PlaysOn(const TutorialInfo& lesson) const;
    // Since he has last tried what a hand shows, though that may have failed.
    float SecondsSinceTry() const { return _turn.SinceTry; }

    // How often it has spoken in this visit, and he did something else.
    int TimesPassedOver(const TutorialInfo& lesson) const;

private:
    static constexpr int kSomeTouches = 3;
    static constexpr float kLongAgo = std::numeric_limits<float>::infinity();

    // The last lesson that has spoken. What he does after it is an answer, too.
    struct Turn {
        const TutorialInfo* Lesson = nullptr;
        bool HasSpoken = false;
        int OtherTouches = 0;  // since he has last tried what it shows
        float SinceOther = 0;  // the first of them
        float SinceTry = kLongAgo;
        bool HasDoneOther = false, HasFollowed = false, HasRefused = false;

        bool IsPassedOver() const { return HasDoneOther && !HasFollowed; }
    };

    bool HasTurn(const TutorialInfo& lesson) const;
    bool IsAnythingShown() const;
    void OnPress(engine::Vector2 point);

    const TutorialService& _tutorials;
    const TutorialHelper& _hands;
    IUiManager& _ui;
    const IEventHandler& _board;
    PlayerPace& _pace;

    Turn _turn;
    std::map<const TutorialInfo*, int> _passedOver;
};

}  // namespace game
