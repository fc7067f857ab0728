#pragma once

#include <fstream>
#include <map>
#include <string>
#include <vector>

#include "engine/random/random.h"
#include "runner/scenario.h"

namespace game {
class GameEntity;
struct EntityChain;
}  // namespace game

// Taps, drags, leaves and comes back as no sensible player would, without waiting for any animation. Each move is a
// step of a scenario, and is written to a record before it is played. So the record ends with the move that crashed the
// game, and can repeat everything.
class HostilePlayer {
public:
    HostilePlayer(Scenario& scenario, uint64_t seed, const std::filesystem::path& record);

    // Continues after a fault, and prints each kind of fault once.
    void Attack(int moves);
    int KindsOfFaults() const { return static_cast<int>(_faults.size()); }

private:
    struct Move {
        int Weight;
        void (HostilePlayer::*Make)();
    };
    static const Move kMoves[];

    void MakeMove();
    void TapAnything();
    void TapTwice();
    void TapWithTwoFingers();
    void DragOntoItsLike();
    void DragAnywhere();
    void DropBySecondFinger();
    void LeaveWhileDragging();
    void ChangeTheClock();
    void Travel();
    void Restart();
    void RestartKeeping(const std::vector<const char*>& values);
    void Hurry();
    void LeaveAFeast();
    void StayTooLong();
    void MergeHigh();
    const game::EntityChain* ChainToCelebrate(const game::GameEntity& item);
    void EarnPoints();
    void Supply();
    void Breathe();

    bool IsAllQuiet() const;
    void Do(const std::string& step);
    void NoteFault(const std::string& step, std::string_view what);

    template <class List>
    const auto& OneOf(const List& list) {
        return list[static_cast<size_t>(_dice.Below(0, static_cast<int>(std::size(list))))];
    }
    // A place in the form that steps use.
    std::string Place(engine::Vector2 screenPoint) const;
    std::string AnyPoint();
    std::string AnyControl(const std::string& path = {});
    std::string AnyItem();
    std::string ItemLike(const std::string& item) const;
    std::string AnyTarget() { return _dice.Below(0, 10) < 7 ? AnyControl() : AnyItem(); }

    Scenario& _scenario;
    engine::Random _dice;
    std::ofstream _record;
    int _steps = 0;
    std::map<std::string, std::string> _faults;
};
