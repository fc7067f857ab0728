#pragma once

#include <map>
#include <vector>

#include "simulation/systems/simulation_system.h"

namespace game {

class IGameSequenceService;
class PlayerAttentionSystem;
class PlayerPace;
class QuestService;
class TutorialDataProvider;
class TutorialInfo;
class TutorialService;

// Brings back a lesson in what is still to be done once the player stands still: he may have looked away, or not know
// how to go on. Where he knows, and plays on each time, it soon stays away.
class LessonReminderSystem final : public FrameTimeSystem<ExecutionOrder::Tutorial + 2> {
public:
    LessonReminderSystem(TutorialService& tutorials, const TutorialDataProvider& save, const QuestService& quests,
                         const IGameSequenceService& sequence, const PlayerPace& pace,
                         const PlayerAttentionSystem& player)
        : _tutorials(tutorials), _save(save), _quests(quests), _sequence(sequence), _pace(pace), _player(player) {}

    void DoUpdate(float deltaTime) override;

private:
    void WatchPlayer(float deltaTime);
    bool IsToBeDone(const TutorialInfo& lesson) const;
    // He has stood still for long enough.
    bool IsDue(const TutorialInfo& lesson) const;
    // The one that has been over for the longest time; that for all quests comes last. Null when none is due.
    const TutorialInfo* NextLesson() const;
    // One that had nothing to show leaves its turn to the next.
    void FollowLatest();

    TutorialService& _tutorials;
    const TutorialDataProvider& _save;
    const QuestService& _quests;
    const IGameSequenceService& _sequence;
    const PlayerPace& _pace;
    const PlayerAttentionSystem& _player;
    static constexpr int kPatience = 15;

    float _stillFor = 0;
    float _nextLook = kPatience;
    // A phone on the table needn't speak every quarter of a minute either.
    std::map<const TutorialInfo*, int> _returns;

    const TutorialInfo* _latest = nullptr;  // that it has brought back, until it is over
    float _sinceLatest = 0, _stillBefore = 0;
    std::vector<const TutorialInfo*> _inVain;  // lately
};

}  // namespace game
