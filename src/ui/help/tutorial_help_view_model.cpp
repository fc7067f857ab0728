/*
 * Fills the tutorial help window: SetData shows the page and its first step, picks the speaker and
 * sets the values for the page. OnNextButtonClicked then walks through the steps and closes the
 * window when none is left. The steps belong to the page, so SetData looks them up anew each time.
 */
#include "ui/help/tutorial_help_view_model.h"

#include <array>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "save/constants.h"
#include "ui/help/dynamic_help_step_controller.h"
#include "ui/help/help_entity_icons_view_model.h"
#include "ui/help/help_folder.h"
#include "ui/sequence/ui_service.h"
#include "ui/widgets/window_close_button_disabler.h"

DEFINE_COMPONENT(game::TutorialHelpViewModel)

namespace game {

using namespace engine;

namespace {

constexpr char kFirstSpeaker[] = "Tilda";

template <class T>
void FillHelpSlots(std::array<Property<T>*, 5> slots, std::span<const T> values, std::string_view what) {
    if (values.size() > slots.size()) LogError(Format("Too many {0}. Using only first 5", what));
    // Slots beyond the values are cleared, so nothing stays from an earlier call: amounts 3 and 7
    // give 3, 7, 0, 0, 0.
    for (size_t i = 0; i < slots.size(); ++i) *slots[i] = i < values.size() ? values[i] : T{};
}

}  // namespace

void TutorialHelpViewModel::SetData(const std::string& itemId, int baseValue, int mergeValue,
                                    const std::string& characterId, std::span<const std::string> dynamicPagesIds) {
    Object* page = _pages->Show(itemId);
    // An unknown page leaves the steps, the speaker and the values as they were.
    if (!page) return;
    _steps = page->Get<BaseHelpStepController>();
    auto* chosenSteps = dynamic_cast<DynamicHelpStepController*>(_steps.Get());
    // Has to come before ShowFirst, which shows the first of the chosen steps.
    if (chosenSteps && !dynamicPagesIds.empty()) chosenSteps->Setup(dynamicPagesIds);
    _steps->ShowFirst();
    // Has is false for an empty id too, so a help queued without a character gets the default
    // speaker.
    _speakers->Show(_speakers->Has(characterId) ? characterId : kFirstSpeaker);
    _helpEntityIconsViewModel->UpdateData();

    BaseValue = baseValue;
    MergeValue = mergeValue;
    IsCollectable = itemId == Constants::kSoftCurrencyId || itemId == Constants::kHardCurrencyId || itemId == "Wands";
    HasNextPanel = _steps->HasNext();
}

void TutorialHelpViewModel::ShowClosable(const std::string& itemId, const std::string& characterId,
                                         std::span<const std::string> dynamicPagesIds) {
    CloseButtonDisabler().SetInteractable(true);
    SetData(itemId, 0, 0, characterId, dynamicPagesIds);
}

void TutorialHelpViewModel::SetIcons(std::span<const std::string> icons) {
    FillHelpSlots<std::string>({&Icon1, &Icon2, &Icon3, &Icon4, &Icon5}, icons, "icons");
}

void TutorialHelpViewModel::SetAmounts(std::span<const int> amounts) {
    FillHelpSlots<int>({&Count1, &Count2, &Count3, &Count4, &Count5}, amounts, "amounts");
}

void TutorialHelpViewModel::OnNextButtonClicked() {
    // As long as no page was found there are no steps, and the button just closes the window.
    if (!_steps || !_steps->HasNext()) return Close();
    _steps->ShowNext();
    HasNextPanel = _steps->HasNext();
}

WindowCloseButtonDisabler& TutorialHelpViewModel::CloseButtonDisabler() const { return *_closeButtonDisabler; }

void QueueMergeHelp(UIService& ui, const std::string& itemId, int baseValue, int mergeValue,
                    const std::string& characterId) {
    // Captures copies, since the window may open after the caller's strings are gone.
    auto fill = [=](TutorialHelpViewModel& help) { help.SetData(itemId, baseValue, mergeValue, characterId); };
    ui.ShowWindow<TutorialHelpViewModel>(fill, kAdditionalPriority);
}

}  // namespace game
