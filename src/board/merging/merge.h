#pragma once

#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/scene/ref.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

inline constexpr char kMergeCanceledAction[] = "entities_merge_canceled";

// A merge that has just been made. The player could undo it and make it again, any number of times. So each listener
// must choose below what an undo means for it, before it gets the created entities.
//
//     events.Get<MergeEvent>().Subscribe([this](const Merge& merge) { Explore(merge.ForGood()); })
class Merge {
public:
    using TakeBack = std::function<void()>;  // null when nothing has to be taken back

    explicit Merge(Entities created) : _created(std::move(created)) {}

    // For listeners that gain nothing when a merge is repeated: they show it, or remember something once and for all.
    const Entities& ForGood() const { return _created; }
    // For listeners that count merges: `add` returns how much was added, and the undo passes that to the counter's
    // RemoveProgress.
    template <class Counter>
    void UntilUndone(Counter& counter, const std::function<int(const Entities&)>& add) const {
        UntilUndone([&](const Entities& created) -> TakeBack {
            const int progress = add(created);
            if (progress == 0) return nullptr;
            return [counter = engine::Ref<Counter>(&counter), progress] {
                if (counter) counter->RemoveProgress(progress);
            };
        });
    }
    // For listeners that give the player something in another way: `gain` does it, and returns the function that takes
    // it back.
    void UntilUndone(const std::function<TakeBack(const Entities&)>& gain) const {
        if (TakeBack takeBack = gain(_created)) _shared->TakeBacks.push_back(std::move(takeBack));
    }
    // For listeners that give something which can't be taken back: after this call the merge can't be undone.
    void Settle() const { _shared->IsSettled = true; }

    bool IsSettled() const { return _shared->IsSettled; }
    void Undo() const {
        for (const TakeBack& takeBack : std::exchange(_shared->TakeBacks, {})) takeBack();
    }

private:
    struct Shared {
        std::vector<TakeBack> TakeBacks;
        bool IsSettled = false;
    };

    Entities _created;
    std::shared_ptr<Shared> _shared = std::make_shared<Shared>();  // shared with the copy that the undo keeps
};

}  // namespace game
