#include "services/consent/ui/gdpr_window.h"

#include "engine/container/container.h"
#include "engine/device/device.h"
#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "services/device/links.h"
#include "ui/localization/i_localization_manager.h"
#include "ui/localization/locale_keys.h"
#include "ui/windows/ui_window_base.h"

DEFINE_COMPONENT(game::GdprWindow)

namespace game {

using namespace engine;

void GdprWindow::Construct(const UserConsentSettings& settings, Links& links) {
    _links = &links;
    const bool isIos = links.Platform() == StorePlatform::Ios;
    _termsLink = isIos ? settings.termsLinkIos : settings.termsLink;
    _privacyLink = isIos ? settings.privacyLinkIos : settings.privacyLink;
    HasTerms = !_termsLink.empty();
    HasPrivacy = !_privacyLink.empty();
    Logo = settings.companyLogo;
}

Task<std::optional<bool>> GdprWindow::Ask(const UserConsentLocalization::Texts& texts, bool fromSettings) {
    Header = texts.Header;
    Description = texts.Description;
    Terms = texts.Terms;
    Privacy = texts.Privacy;
    Accept = texts.Accept;
    Decline = texts.Decline;
    CanClose = fromSettings;

    TaskSource<std::optional<bool>> ended;
    OnClose.Add(*this, [this, ended](UiWindowBase&) {
        Dispose();
        ended.TrySet(_answer);
    });
    return ended.Task();
}

void GdprWindow::Answer(bool agrees) {
    if (IsClosing) return;
    _answer = agrees;
    Close();
}

// If the device can't open the address, the player sees its text. Toasts may not exist yet.
void GdprWindow::OpenTerms() {
    if (!_links->Open(_termsLink)) Terms = _termsLink;
}

void GdprWindow::OpenPrivacy() {
    if (!_links->Open(_privacyLink)) Privacy = _privacyLink;
}

Task<std::optional<bool>> GdprQuestion::Ask(bool fromSettings, std::string languageCode) {
    if (_window) return DoneTask(std::optional<bool>());
    if (languageCode.empty()) {
        // Before the texts are loaded, the locale is still the name of the device's language.
        const std::string& locale = _container.Resolve<ILocalizationManager>().Locale();
        languageCode = LocaleKeyOf(locale, Device::Current().Culture()).value_or(locale);
    }
    const auto& texts = _container.Resolve<UserConsentLocalization>().For(languageCode);
    _window =
        _settings.gdprWindow->CopyAs<GdprWindow>({.Injector = &_container, .Into = &Scenes::Current().Persistent()});
    return _window->Ask(texts, fromSettings);
}

}  // namespace game
