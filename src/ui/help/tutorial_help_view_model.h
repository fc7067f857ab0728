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

// Explains an item, a feature or an event in a few steps. Its pages are the templates in windows/help/pages, and the
// speakers those in windows/help/speakers. Both are found by the names of their files.
class TutorialHelpViewModel final : public AnimatedWindowBase {
public:
    engine::Property<bool> HasNextPanel{this};
    // These are only for the pages, which show them as they need.
    engine::Property<bool> IsCollectable{this};
    engine::Property<int> BaseValue{this}, MergeValue{this};
    engine::Property<std::string> MainIcon{this};
    engine::Property<std::string> Icon1{this}, Icon2{this}, Icon3{this}, Icon4{this}, Icon5{this};
    engine::Property<int> Count1{this}, Count2{this}, Count3{this}, Count4{this}, Count5{this};

    // characterId is a character or a map level; for an unknown one, Tilda speaks. stepIds choose the steps of a page
    // that has a DynamicHelpStepController.
    void SetData(const std::string& itemId, int baseValue, int mergeValue, const std::string& characterId,
                 std::span<const std::string> dynamicPagesIds = {});
    // Shows a page that the player may close at any step.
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
    engine::Ref<BaseHelpStepController> _steps;  // those of the page that is shown
};

// Opens in the additional queue, which shows one window after another.
void QueueMergeHelp(UIService& ui, const std::string& itemId, int baseValue, int mergeValue,
                    const std::string& characterId = {});

}  // namespace game
