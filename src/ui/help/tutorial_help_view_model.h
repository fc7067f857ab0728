#pragma once

#include <span>
#include <string>

#include "ui/windows/animated_window_base.h"

namespace game {

class BaseHelpStepController;
class HelpEntityIconsViewModel;
class HelpFolder;
class UIService;
class WindowCloseButtonDisabler;

// Explains an item, a feature or an event in a few steps. Its pages are the templates in windows/help/pages, and who
// speaks is one of windows/help/speakers; both are known by their files' names.
class TutorialHelpViewModel final : public AnimatedWindowBase {
public:
    engine::Property<bool> HasNextPanel{this};
    // For the pages to show as they like.
    engine::Property<bool> IsCollectable{this};
    engine::Property<int> BaseValue{this}, MergeValue{this};
    engine::Property<std::string> MainIcon{this};
    engine::Property<std::string> Icon1{this}, Icon2{this}, Icon3{this}, Icon4{this}, Icon5{this};
    engine::Property<int> Count1{this}, Count2{this}, Count3{this}, Count4{this}, Count5{this};

    // The character is one of the cast or a map level; for any other Tilda speaks. The ids choose the steps of a page
    // that has a DynamicHelpStepController.
    void SetData(const std::string& itemId, int baseValue, int mergeValue, const std::string& characterId,
                 std::span<const std::string> dynamicPagesIds = {});
    // A page that the player may close at any step.
    void ShowClosable(const std::string& itemId, const std::string& characterId,
                      std::span<const std::string> dynamicPagesIds = {});
    void SetIcons(std::span<const std::string> icons);
    void SetAmounts(std::span<const int> amounts);
    void OnNextButtonClicked();
    WindowCloseButtonDisabler& CloseButtonDisabler() const;

    BOUND(HasNextPanel, IsCollectable, BaseValue, MergeValue, MainIcon, Icon1, Icon2, Icon3, Icon4, Icon5, Count1,
          Count2, Count3, Count4, Count5, OnNextButtonClicked)
    RECORD_FROM(AnimatedWindowBase, TutorialHelpViewModel, _pages, _speakers, _closeButtonDisabler,
                _helpEntityIconsViewModel)

private:
    engine::Ref<HelpFolder> _pages, _speakers;
    engine::Ref<WindowCloseButtonDisabler> _closeButtonDisabler;
    engine::Ref<HelpEntityIconsViewModel> _helpEntityIconsViewModel;
    engine::Ref<BaseHelpStepController> _steps;  // of the page shown
};

// In the additional queue, which shows one window after the other.
void QueueMergeHelp(UIService& ui, const std::string& itemId, int baseValue, int mergeValue,
                    const std::string& characterId = {});

}  // namespace game
