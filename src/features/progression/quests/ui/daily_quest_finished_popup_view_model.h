/*
 * Lists finished quests in a popup, one item copied from a template for each quest. An item's
 * animation calls its SendParticle, which passes the item's source object through the popup to the
 * flights. Init starts a fresh list, while AddQuests extends it; both restart the closing time,
 * and each update places the list anew.
 */
#pragma once

#include <span>
#include <string>

#include "engine/motion/tween.h"
#include "engine/scene/template.h"
#include "ui/windows/ui_window_base.h"

namespace game {

class DailyQuestFinishedPopupViewModel;
class UIAnimationsManager;
class UIBackgroundService;
struct QuestConfig;

class FinishedQuestItemViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Name{this};

    void Init(const QuestConfig& quest, DailyQuestFinishedPopupViewModel& parentView);
    // Called by its animation.
    void SendParticle();

    BOUND(Icon, Name)
    RECORD_FROM(ViewModelBehaviour, FinishedQuestItemViewModel, _particleSource)

private:
    engine::Ref<engine::Object> _particleSource;
    engine::Ref<DailyQuestFinishedPopupViewModel> _parentView;
};

// Tells over the board which daily quests have just been finished, and closes by itself.
class DailyQuestFinishedPopupViewModel : public UiWindowBase, public engine::IUpdated {
public:
    void Construct(UIAnimationsManager& flights, UIBackgroundService& windows) {
        _flights = &flights;
        _windows = &windows;
    }
    // Removes the old items and lets the list return to the top, neither of which AddQuests does.
    void Init(std::span<const QuestConfig* const> quests);
    // Adds quests while it is shown, and starts its time anew.
    void AddQuests(std::span<const QuestConfig* const> quests);
    void SendParticle(engine::Object& particleSource);

    RECORD_FROM(UiWindowBase, DailyQuestFinishedPopupViewModel, _selfCloseTime, _itemsRoot, _itemTemplate)

private:
    void OnUpdate() override { KeepOffTitles(); }
    // Keeps the delayed Close from reaching a popup that is already disabled.
    void OnDisabled() override { _closeTween.Kill(); }
    void KeepOffTitles();

    float _selfCloseTime = 2.5f;
    engine::Ref<engine::Object> _itemsRoot;
    engine::TemplateRef _itemTemplate;
    UIAnimationsManager* _flights = nullptr;
    UIBackgroundService* _windows = nullptr;
    engine::Tween _closeTween;
    // Once set by a shown window, it stays set until the next Init.
    bool _isLow = false;
};

}  // namespace game
