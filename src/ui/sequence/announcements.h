#pragma once

#include <string_view>
#include <vector>

#include "framework/disposables/disposable_collection.h"
#include "ui/sequence/game_action.h"

namespace game {

class IEventRouter;
class UiWindowBase;

// What no move of the player has called for. Whoever comes back meets two windows at most before he has played; the
// others come one by one between his moves. Each waits until the player has seen it or it has nothing left to say.
class Announcements {
public:
    explicit Announcements(IEventRouter& events);

    bool IsEmpty() const { return _waiting.empty(); }
    // Something about that event or offer.
    bool Has(std::string_view topic) const;

    void Add(GameActionPtr action);
    void PassOver(const UiWindowBase& closed);
    // He comes back to a game that was open all the while, as on a phone that was asleep.
    void OnReturn();
    // Whatever comes by itself counts, and so does what an open window brings up.
    void OnShown(const GameAction& action);
    void OnOneMoreWindow();
    // Null when none may come now.
    GameActionPtr TakeNext();

private:
    static constexpr int kWindowsAtOnce = 2;

    std::vector<GameActionPtr> _waiting;
    int _windowsAtOnce = kWindowsAtOnce;
    int _moves = 0;            // since the last one
    bool _hasHurried = false;  // he has heard of something that ends soon
    DisposableCollection _subscriptions;
};

}  // namespace game
