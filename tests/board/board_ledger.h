#pragma once

#include <set>
#include <string>

#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

class GameRun;
namespace game {
struct MergeData;
}

// Follows, by the game's events alone, what must be on the board. Valid until the game restarts.
class BoardLedger {
public:
    explicit BoardLedger(GameRun& run);

    // For entities that the test itself adds, or takes away with a tool.
    void Enter(const game::EntityPtr& entity) { _expected.insert(entity); }
    void Strike(const game::EntityPtr& entity) { _expected.erase(entity); }
    // Tells which entities are lost, doubled or in the wrong place. Empty when everything is right.
    std::string Audit();
    // The same for the views, to be called when nothing moves any more.
    std::string AuditViews() const;

    int Merges = 0;
    int StarMerges = 0;
    int Undos = 0;

private:
    void BookMerge(const game::Entities& results);
    void BookStarMerge(const game::EntityPtr& star);
    void BookUndo(const game::MergeData& merge);
    bool IsOnBoard(const game::EntityPtr& entity) const;

    GameRun& _run;
    std::set<game::EntityPtr> _expected;
    game::Entities _lastResults;
    game::Entities _harvested;  // a source leaves with its last harvest
    std::string _faults;
    game::DisposableCollection _subscriptions;
};
