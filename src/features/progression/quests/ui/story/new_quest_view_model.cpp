/*
 * Shows an item for each new quest that is still open, then sends them to the panel in the HUD.
 * Init builds the items and starts a timeline that calls FlyQuestToUI and Close at their set
 * times. Close also flies whatever is left, so a window that is closed early still delivers its
 * quests.
 */
#include "features/progression/quests/ui/story/new_quest_view_model.h"

#include <algorithm>
#include <utility>

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/ui/story/quest_panel_view_model.h"
#include "features/progression/quests/ui/story/quest_preview_view_model.h"
#include "save/config/world/quest_configs.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/sounds/play_ui_sound.h"

DEFINE_COMPONENT(game::NewQuestItemViewModel)
DEFINE_COMPONENT(game::NewQuestViewModel)

namespace game {

using namespace engine;

void NewQuestViewModel::Construct(Container& container, QuestService& quests, QuestPanelViewModel& panel,
                                  UIAnimationsManager& flights) {
    _container = &container;
    _quests = &quests;
    _panel = panel;
    _flights = &flights;
}

bool NewQuestViewModel::IsOpen(const QuestPtr& quest) const {
    return !quest->IsFinished() && std::ranges::count(_quests->ProgressQuests(), quest) > 0;
}

void NewQuestViewModel::Init(const QuestList& quests) {
    _itemsRoot->DestroyChildren();
    _items.clear();
    for (const QuestPtr& quest : quests) {
        if (!IsOpen(quest)) continue;
        auto& item = _itemTemplate->CopyAs<NewQuestItemViewModel>({.Parent = _itemsRoot.Get(), .Injector = _container});
        item.Quest = quest;
        item.Icon = quest->Config->IconPath;
        item.Name = quest->Config->Name;
        // Each item goes before the earlier ones, so quests A, B, C end up as C, B, A among the
        // children.
        item.Owner().MoveToFirst();
        _items.emplace_back(item);
    }
    if (_items.empty()) return Close();
    PlayUiSound("QuestNew");
    _timeline = Sequence()
                    .CallAt(_flightTime, [this] { FlyQuestToUI(); })
                    .CallAt(_selfCloseTime, [this] { Close(); })
                    .BoundTo(*this);
}

void NewQuestViewModel::FlyQuestToUI() {
    // Emptying the list first keeps the later call from Close from flying the same items twice.
    auto items = std::exchange(_items, {});
    // A quest may have been finished since Init, and must not get a preview any more.
    std::erase_if(items, [this](const auto& item) { return !IsOpen(item->Quest); });
    // Creates all previews before the first flight, because each new one moves the others.
    for (const auto& item : items) _panel->SpawnQuest(item->Quest);
    if (!items.empty()) _panel->SetScrollState(false);
    for (const auto& item : items) {
        // The view can't be null, since SpawnQuest has just made or found it. The callback holds
        // the panel and not this window, which may be closed before the flight lands.
        _flights->SendNewQuest(_panel->GetQuestView(*item->Quest)->SplineObject(), *item->IconFlyTransform,
                               [panel = _panel] {
                                   if (!panel) return;
                                   panel->SetScrollState(true);
                                   panel->ClearUpdatedViewsList();
                               });
    }
}

void NewQuestViewModel::Close() {
    // Stops the timeline, so that it can't fly or close again after an early close.
    _timeline.Kill();
    FlyQuestToUI();
    UiWindowBase::Close();
}

}  // namespace game
