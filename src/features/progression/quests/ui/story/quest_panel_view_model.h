#pragma once

#include <vector>

#include "engine/scene/template.h"
#include "features/progression/quests/quest.h"
#include "ui/windows/ui_window_base.h"

namespace engine {
class Container;
class ScrollView;
}  // namespace engine

namespace game {

class QuestPreviewViewModel;
class QuestService;
class QuestSystem;

// The story's quests at the edge of the HUD: the major ones on top, then those that have just advanced.
class QuestPanelViewModel final : public UiWindowBase {
public:
    void Construct(engine::Container& container, QuestService& quests, QuestSystem& system);

    // Returns the existing preview if the quest has one.
    QuestPreviewViewModel& SpawnQuest(const QuestPtr& quest);
    // Null when the quest has no preview.
    QuestPreviewViewModel* GetQuestView(const Quest& quest) const;
    // For a tutorial: keeps this quest on top, and the panel still. Null ends that.
    void SetHighlightQuest(const Quest* quest);
    void SetScrollState(bool isInteractable);
    void ClearUpdatedViewsList() { _updatedViews.clear(); }
    // Sorts all previews, or, unless forced, only those whose quest has advanced.
    void SortQuests(bool isForced);

    RECORD_FROM(UiWindowBase, QuestPanelViewModel, _previewTemplate, _scrollView, _markerTemplate, _markersParent,
                _questProgressMarkerDuration, _maxHeight)

private:
    using Views = std::vector<engine::Ref<QuestPreviewViewModel>>;

    void InitQuests();
    void DestroyQuests();
    void DestroyQuest(QuestPreviewViewModel& preview);
    void OnQuestsStatusChanged(const QuestList& changed);
    void OnQuestProgressChanged(QuestPreviewViewModel& preview);
    void SetQuestOnTop(QuestPreviewViewModel& preview) const;
    void FitToPreviews() const;

    engine::TemplateRef _previewTemplate;
    engine::Ref<engine::ScrollView> _scrollView;
    engine::TemplateRef _markerTemplate;
    engine::Ref<engine::Object> _markersParent;
    float _questProgressMarkerDuration = 1;
    float _maxHeight = 0;  // if the previews are higher, the panel scrolls

    engine::Container* _container = nullptr;
    const QuestService* _quests = nullptr;
    Views _spawnedViews;
    Views _updatedViews;
    engine::Ref<QuestPreviewViewModel> _highlightedQuest;
};

}  // namespace game
