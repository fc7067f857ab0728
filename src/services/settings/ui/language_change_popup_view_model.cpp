/*
 * Lists the locales that the localization offers, each under its own display name, and switches to
 * the one clicked. Init must run after Construct, and it can run again because it clears the list
 * first.
 */
#include "services/settings/ui/language_change_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "ui/localization/localization_proxy.h"

DEFINE_COMPONENT(game::LanguageItemViewModel)
DEFINE_COMPONENT(game::LanguageChangePopupViewModel)

namespace game {

using namespace engine;

void LanguageChangePopupViewModel::Init() {
    ClearItems();
    for (const std::string& locale : _localization->Locales())
        AddItem<LanguageItemViewModel>(locale, locale == _localization->Locale()).Title =
            _localization->GetLocaleName(locale);
}

bool LanguageChangePopupViewModel::TryChoose(const std::string& locale) {
    _localization->SetLocale(locale);
    // No locale is refused, so the mark moves on each click that gets here.
    return true;
}

}  // namespace game
