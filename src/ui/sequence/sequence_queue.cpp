/*
 * Moves actions between three places: pending, current and elsewhere. PlayNext starts the first
 * pending action whose subject is here, TickCurrent runs it to its end, and TakeBack returns
 * parked actions to the pending ones once their subject is here again. PlayNext never replaces a
 * running action, so the next one starts only after TickCurrent has cleared the current one.
 */
#include "ui/sequence/sequence_queue.h"

#include <algorithm>
#include <utility>

#include "ui/sequence/announcements.h"

namespace game {

bool SequenceQueue::ContainsWindow(const WindowType& windowType) const {
    return std::ranges::any_of(_pending.Nodes(),
                               [&](const auto& node) { return node.Item->ContainsWindow(windowType); });
}

void SequenceQueue::Enqueue(GameActionPtr action) {
    int priority = action->Priority;
    _pending.Enqueue(std::move(action), priority);
}

void SequenceQueue::MoveTo(SequenceQueue& other, std::span<const int> priorities) {
    // Emptied first, since actions that stay are enqueued into this same queue during the loop.
    auto pending = std::exchange(_pending, {});
    for (const auto& [action, priority] : pending.Nodes()) {
        (std::ranges::count(priorities, priority) ? other : *this).Enqueue(action);
    }
}

void SequenceQueue::TickCurrent() {
    if (!_current || !TickAction(*_current)) return;
    // Cleared before anything else happens, so code that runs from here on finds the queue no
    // longer playing.
    const GameActionPtr done = std::exchange(_current, nullptr);
    if (!done->IsLeftBehind()) return TellThatItWasSeen(*done);
    // The player left before it was over, so it is reset to play from the start. Without a subject
    // it is dropped, as in LeaveMap.
    done->BeginAnew();
    if (done->Subject) _elsewhere.push_back(done);
}

void SequenceQueue::GiveAnnouncementsTo(Announcements& announcements) {
    TakeBack();
    auto isAnnouncement = [](const auto& node) {
        const GameAction& action = *node.Item;
        return action.Haste != Haste::Now && !action.IsItsTurn;
    };
    if (std::ranges::none_of(_pending.Nodes(), isAnnouncement)) return;
    const auto pending = std::exchange(_pending, {});
    for (const auto& node : pending.Nodes()) isAnnouncement(node) ? announcements.Add(node.Item) : Enqueue(node.Item);
}

void SequenceQueue::PassOver(const UiWindowBase& closed) {
    for (const auto& node : _pending.Nodes()) PassOverIfSeen(*node.Item, closed);
}

void SequenceQueue::LeaveMap() {
    for (const auto& [action, priority] : _pending.Nodes()) {
        if (!action->Subject) continue;
        // Otherwise GiveAnnouncementsTo would pass it over when he is back, and it would play
        // without being announced again.
        action->IsItsTurn = false;
        _elsewhere.push_back(action);
    }
    _pending.Clear();
}

void SequenceQueue::PlayNext() {
    if (_current) return;
    TakeBack();
    while (!IsEmpty()) {
        GameActionPtr next = _pending.Dequeue();
        Presence subject = LookAt(next->Subject);
        // Elsewhere is parked and Gone is dropped; in both cases the loop tries the next action.
        if (subject == Presence::Elsewhere) _elsewhere.push_back(std::move(next));
        if (subject != Presence::Here) continue;
        _current = std::move(next);
        return StartAction(_current);
    }
}

void SequenceQueue::TakeBack() {
    std::erase_if(_elsewhere, [this](const GameActionPtr& action) {
        Presence subject = LookAt(action->Subject);
        if (subject == Presence::Here) Enqueue(action);
        return subject != Presence::Elsewhere;
    });
}

}  // namespace game
