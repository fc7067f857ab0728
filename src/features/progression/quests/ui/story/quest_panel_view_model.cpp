/*
 * Keeps the story quests' previews in a scrolling list. InitQuests and outside calls to SpawnQuest
 * add previews, progress moves them up, and a finished quest or the release of all quests removes
 * them. _spawnedViews holds all previews, and _updatedViews those that have advanced since it was
 * last cleared. The order on screen is that of the scene objects, which SetQuestOnTop changes, not
 * that of these lists.
 */
#include "features/progression/quests/ui/story/quest_panel_view_model.h"

#include <algorithm>
#include <ranges>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/quest_system.h"
#include "features/progression/quests/ui/story/quest_preview_view_model.h"
#include "save/config/world/quest_configs.h"

DEFINE_COMPONENT(game::QuestPanelViewModel)

namespace game {

using namespace engine;

void QuestPanelViewModel::Construct(Container& container, QuestService& quests, QuestSystem& system) {
    _container = &container;
    _quests = &quests;
    quests.BeforeInitialize.Add(*this, [this] { InitQuests(); });
    quests.QuestsReleased.Add(*this, [this] { DestroyQuests(); });
    system.QuestsStatusChanged.Add(*this, [this](const QuestList& changed) { OnQuestsStatusChanged(changed); });
}

void QuestPanelViewModel::InitQuests() {
    for (const QuestPtr& quest : _quests->ProgressQuests()) SpawnQuest(quest);
    // Spawning puts each preview on top of the last, so the order by progress has to be set
    // afterwards.
    SortQuests(true);
}

QuestPreviewViewModel& QuestPanelViewModel::SpawnQuest(const QuestPtr& quest) {
    if (QuestPreviewViewModel* known = GetQuestView(*quest)) return *known;
    auto& preview = _previewTemplate->CopyAs<QuestPreviewViewModel>(
        {.Parent = &_scrollView->Content->Owner(), .Injector = _container});
    preview.Initialize(quest);
    // The preview is itself the sender, so the captured reference is valid whenever the event
    // fires.
    preview.Advanced.Add(*this, [this, &preview] { OnQuestProgressChanged(preview); });
    _spawnedViews.emplace_back(preview);
    SetQuestOnTop(preview);
    FitToPreviews();
    _scrollView->SetNormalizedPosition({0, 1});
    return preview;
}

QuestPreviewViewModel* QuestPanelViewModel::GetQuestView(const Quest& quest) const {
    // Compares the quest objects, not their ids.
    auto found = std::ranges::find_if(_spawnedViews, [&](const auto& view) { return view->Quest.get() == &quest; });
    return found == _spawnedViews.end() ? nullptr : found->Get();
}

// Only removes previews. New quests are left to the callers of SpawnQuest, so that they can fly in
// from their window first.
void QuestPanelViewModel::OnQuestsStatusChanged(const QuestList& changed) {
    for (const QuestPtr& quest : changed) {
        QuestPreviewViewModel* preview = GetQuestView(*quest);
        if (preview && quest->IsFinished()) DestroyQuest(*preview);
    }
}

// Always takes the last one, because DestroyQuest erases from the list and would break a loop over
// it.
void QuestPanelViewModel::DestroyQuests() {
    while (!_spawnedViews.empty()) DestroyQuest(*_spawnedViews.back());
}

void QuestPanelViewModel::DestroyQuest(QuestPreviewViewModel& preview) {
    // Both lists must forget the preview before its object is destroyed, as sorting dereferences
    // their entries.
    std::erase(_spawnedViews, &preview);
    std::erase(_updatedViews, &preview);
    preview.Owner().Destroy();
    FitToPreviews();
}

// The panel is only as high as its previews, so that the board below it gets its taps.
void QuestPanelViewModel::FitToPreviews() const {
    Frame& frame = Frame::Of(_scrollView->Owner());
    // With a maximum of 500, content of 300 gives a height of 300, and content of 700 gives 500
    // and scrolls.
    frame.SetSize({frame.Size.X, std::min(_scrollView->Content->ActualSize().Y, _maxHeight)});
}

void QuestPanelViewModel::SetQuestOnTop(QuestPreviewViewModel& preview) const {
    // A major preview goes to the very top, and another one right below the majors. With majors M,
    // N and others a, b, raising b moves it to index 2: M, N, b, a.
    auto majors = std::ranges::count_if(_spawnedViews, [](const auto& view) { return *view->IsMajor; });
    preview.Owner().MoveToIndex(preview.IsMajor ? 0 : static_cast<int>(majors));
}

void QuestPanelViewModel::SortQuests(bool isForced) {
    Views views = _spawnedViews;
    std::erase_if(views, [&](const auto& view) { return !isForced && std::ranges::count(_updatedViews, view) == 0; });
    std::ranges::stable_sort(views, std::greater(), [](const auto& view) { return *view->Ratio; });
    // The last one moved ends on top, so the sorted list is applied backwards. Ratios 0.8, 0.5,
    // 0.2 are moved as 0.2, 0.5, 0.8, which leaves 0.8 first.
    for (const auto& view : views | std::views::reverse) SetQuestOnTop(*view);
    // Comes last to beat the sorted ones, though a highlighted quest that isn't major still stays
    // below the majors.
    if (_highlightedQuest) SetQuestOnTop(*_highlightedQuest);
}

void QuestPanelViewModel::SetHighlightQuest(const Quest* quest) {
    // Must be set before SetScrollState, which reads it.
    _highlightedQuest = quest ? GetQuestView(*quest) : nullptr;
    if (quest && !_highlightedQuest) return LogError("Not found quest with with id " + quest->Config->Id);
    SetScrollState(!quest);
    if (quest) SortQuests(false);
}

void QuestPanelViewModel::SetScrollState(bool isInteractable) {
    // The highlight wins: a flight that lands and asks for scrolling can't unlock the panel while
    // a quest is highlighted.
    _scrollView->Vertical = isInteractable && !_highlightedQuest;
}

void QuestPanelViewModel::OnQuestProgressChanged(QuestPreviewViewModel& preview) {
    if (preview.Quest->Data->Status != QuestStatus::InProgress) return;
    if (std::ranges::count(_updatedViews, &preview) == 0) _updatedViews.emplace_back(preview);
    SortQuests(false);

    // Read after the sort, which may have moved the preview. One that is scrolled out of view gets
    // no marker.
    Vector2 place = Frame::Of(preview.Owner()).ScreenRect().Center();
    if (!Frame::Of(_scrollView->Owner()).ContainsScreenPoint(place)) return;
    auto& marker = _markerTemplate->CopyAs<QuestProgressMarker>({.Parent = _markersParent.Get()});
    marker.Attach(preview.Owner());
    marker.Owner().DestroyAfter(_questProgressMarkerDuration);
}

}  // namespace game
