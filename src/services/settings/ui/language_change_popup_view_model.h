/*
 * Declares a language list on top of the shared choice window. The base class handles copies of
 * the template, clicks and the mark, while this class supplies the locales and applies the choice.
 */
#pragma once

#include <string>

#include "engine/binding/property.h"
#include "services/settings/ui/choice_window.h"

namespace game {

class LocalizationProxy;

class LanguageItemViewModel final : public ChoiceItemViewModel {
public:
    // The text shown for the entry; the inherited Id holds the locale itself, which is what
    // TryChoose receives.
    engine::Property<std::string> Title{this};

    BOUND(Title)
    RECORD_FROM(ChoiceItemViewModel, LanguageItemViewModel)
};

// A tap changes the language at once.
class LanguageChangePopupViewModel final : public ChoiceWindow {
public:
    // Keeps a pointer without owning it, so the proxy must outlive the window.
    void Construct(LocalizationProxy& localization) { _localization = &localization; }
    void Init();

    RECORD_FROM(ChoiceWindow, LanguageChangePopupViewModel)

private:
    bool TryChoose(const std::string& locale) override;

    LocalizationProxy* _localization = nullptr;
};

}  // namespace game
