#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/scene/ref.h"

class GameRun;
namespace game {
class LevelAreaView;
class TutorialMarker;
class UiWindowBase;
}  // namespace game

// Watches everything that comes by itself: speeches and hands of lessons, windows, new land. Each is written to the
// log. It is an error if one distracts the player from another within two seconds, if two lessons speak or point at the
// same time, or if a hand points at something that he can't see.
class TurnAudit {
public:
    // Checks each frame for as long as the frame loop exists.
    explicit TurnAudit(GameRun& run);

private:
    struct Sight {
        std::string Lesson;
        double Since = 0;
        bool IsSpeech = false;
    };
    using Sights = std::map<std::string, Sight>;

    void Look();
    void ForEachHand(engine::FunctionRef<void(const game::TutorialMarker&, const std::string& name)> visit) const;
    Sights LessonsNow() const;
    void LookAtLessons(Sights now);
    void LookAtHands();
    void LookAtWindows();
    void LookAtLand();
    void Tell(const std::string& name) const;
    // Called when a window has covered the others.
    void OnCovered(const std::string& name, double since) const;
    bool CameByItself(const game::UiWindowBase& window) const;
    bool CanSee(const game::TutorialMarker& hand) const;

    GameRun& _run;
    double _now = 0;
    double _lastTouch = 0;
    bool _hasTouchedWindow = false;  // and not the board
    Sights _lessons;
    std::set<std::string> _seenHands;
    const game::UiWindowBase* _window = nullptr;  // on top
    int _windows = 0;
    std::string _windowName;  // if it came by itself
    double _windowSince = 0;
    std::string _map;
    std::set<int> _land;  // the unlocked areas
    std::string _newLand;
    double _newLandSince = 0;
    std::vector<engine::Ref<game::LevelAreaView>> _newLandViews;  // until they have been checked
};
