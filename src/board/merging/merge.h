#pragma once

#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/scene/ref.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

inline constexpr char kMergeCanceledAction[] = "entities_merge_canceled";

// A merge that has just been made. The player may undo it and make it again, without end: so whoever hears of it gets
// what it made only by saying what an undo means to him.
//
//     events.Get<MergeEvent>().Subscribe([this](const Merge& merge) { Explore(merge.ForGood()); })
class Merge {
public:
    using TakeBack = std::function<void()>;  // null when there was nothing to gain

    explicit Merge(Entities created) : _created(std::move(created)) {}

    // For who gains nothing by hearing of it again: he shows it, or notes something once for all.
    const Entities& ForGood() const { return _created; }
    // For who counts it: `add` gives by how much, and the undo calls the counter's RemoveProgress with that.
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
    // For who pays for it in any other way, which is what `gain` does; it gives what takes the same back.
    void UntilUndone(const std::function<TakeBack(const Entities&)>& gain) const {
        if (TakeBack takeBack = gain(_created)) _shared->TakeBacks.push_back(std::move(takeBack));
    }
    // For who gives what nobody can take back: it can't be undone any more.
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
    std::shared_ptr<Shared> _shared = std::make_shared<Shared>();  // with the copy that the undo keeps
};

}  // namespace game
