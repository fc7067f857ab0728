/*
 * Holds back a popup while another window of its group is in use. Such a popup joins the group's
 * queue in the root extension and puts itself into its own window's OpenBlockers, where
 * PerformOpen waits. When a popup closes, the root extension takes the first one from that group's
 * queue and calls Proceed, which removes the blocker.
 */
#include "ui/legacy/popup_extension.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::PopupExtension)
DEFINE_COMPONENT(game::PopupRootExtension)

namespace game {

using namespace engine;

void PopupExtension::OnAfterInit() {
    const UIRoot& root = *ParentWindow->Root;
    _popupRoot = root.GetRootExtension<PopupRootExtension>();
    for (PopupExtension* other : root.GetExtensions<PopupExtension>()) {
        if (other != this && other->groupID == groupID) _groupPopups.push_back(other);
    }
}

void PopupExtension::OnBeforeWindowOpened() {
    auto isClosed = [](const auto& other) {
        // A window that is still opening or closing counts as in use, and one that no longer
        // exists counts as closed.
        return !other || other->ParentWindow->CurrentState == WindowState::Closed;
    };
    // Closed neighbours aren't enough: if others already wait in the queue, a newcomer has to go
    // behind them.
    if (_popupRoot->IsNext(*this) && std::ranges::all_of(_groupPopups, isClosed)) return;
    _popupRoot->Enqueue(*this);
    ParentWindow->OpenBlockers.push_back(this);
}

bool PopupRootExtension::IsNext(const PopupExtension& popup) const {
    auto queue = _windowQueues.find(popup.GroupID());
    return queue == _windowQueues.end() || queue->second.empty() || queue->second.front() == &popup;
}

void PopupRootExtension::Enqueue(PopupExtension& popup) {
    if (popup.GroupID().empty()) throw std::invalid_argument("Can't queue window without id");
    auto& queue = _windowQueues[popup.GroupID()];
    // A popup that already waits keeps its place and gets no second turn.
    if (std::ranges::count(queue, &popup, &Ref<PopupExtension>::Get) == 0) queue.push_back(popup);
}

void PopupRootExtension::OnInit() {
    Root->WindowClosed.Add(*this, [this](UIWindow& window) { OnWindowClosed(window); });
}

void PopupRootExtension::OnWindowClosed(const UIWindow& window) {
    const auto* closed = window.GetExtension<PopupExtension>();
    if (!closed) return;
    auto& queue = _windowQueues[closed->GroupID()];
    // Popups destroyed while they waited are dropped first, so the front is one that can proceed.
    std::erase(queue, nullptr);
    if (queue.empty()) return;
    // This is a copy, because the erase below moves or destroys the element at the front.
    Ref<PopupExtension> next = queue.front();
    queue.erase(queue.begin());
    next->Proceed();
}

}  // namespace game
