/*
 * Shows the player's profile and settings and passes button clicks on to the services. Construct
 * stores the services and subscribes to changes of portrait and locale, OnCreated connects the
 * nickname field, and Init fills the properties each time the window is to show fresh values. The
 * bound properties are copies: a click changes the service first, and the property is then read
 * back from it. The portrait and language windows are opened from here, and their results come
 * back through the two subscriptions.
 */
#include "services/settings/ui/settings_popup_view_model.h"

#include "economy/experience/player_experience_service.h"
#include "engine/device/device.h"
#include "engine/device/shell.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/widgets/text_field.h"
#include "features/buildings/i_avatars_service.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/world/player_configs.h"
#include "save/sections/avatars_data.h"
#include "save/sections/settings_data.h"
#include "services/analytics/analytics_service.h"
#include "services/consent/i_consent_service.h"
#include "services/consent/user_consent_context.h"
#include "services/device/links.h"
#include "services/settings/player_settings.h"
#include "services/settings/ui/avatar_change_popup_view_model.h"
#include "services/settings/ui/language_change_popup_view_model.h"
#include "ui/hud/experience/level_standing.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/localization/i_localization_manager.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::SettingsPopupViewModel)

namespace game {

using namespace engine;

void SettingsPopupViewModel::Construct(IUiManager& windows, PlayerSettings& settings, IAvatarsService& avatars,
                                       AvatarsDataProvider& avatarsData, IEventRouter& events,
                                       AnalyticsService& analytics, PlayerExperienceService& experience,
                                       IConsentService& consent, UserConsentContext& consentContext,
                                       IServerProfileInfo& profile, ILocalizationManager& localization, Links& links,
                                       IShell& shell, IToasts& toasts) {
    _windows = &windows;
    _settings = &settings;
    _avatars = &avatars;
    _avatarsData = &avatarsData;
    _analytics = &analytics;
    _experience = &experience;
    _consent = &consent;
    _consentContext = &consentContext;
    _profile = &profile;
    _localization = &localization;
    _links = &links;
    _shell = &shell;
    _toasts = &toasts;
    // The handler captures this window, so the subscription goes into the collection that
    // OnDestroyed disposes of. Without that, a later change of portrait would call into a
    // destroyed object.
    events.Get<AvatarChangedEvent>().Subscribe([this](const std::string&) { ShowAvatar(); }).AddTo(_subscriptions);
    // Keeps the shown language right when it is changed in the language window while this one is
    // open.
    localization.OnLocaleChanged.Add(*this, [this] { Language = _localization->Locale(); });
}

void SettingsPopupViewModel::OnCreated() {
    // Saved while he types, because the game may be closed before he leaves the field.
    _nicknameInput->TextChanged.Add(*this, [this](const std::string& nickname) { _settings->SetNickname(nickname); });
    // Reads the nickname back from the settings when editing ends, so the window shows what was
    // stored and not just what was typed.
    _nicknameInput->EditEnded.Add(*this, [this](const std::string&) { ShowSettings(); });
}

// Needs the services from Construct. Apart from the portrait, the language and the values that the
// buttons refresh, what is set here stays as it is until the next call.
void SettingsPopupViewModel::Init() {
    ShowAvatar();
    ShowSettings();
    Version = std::string(Device::kApplicationVersion);
    PlayerId = _profile->ProfileId;
    Language = _localization->Locale();

    // Level and experience are taken from one standing, so that the numbers and the progress bar
    // agree with each other.
    const LevelStanding standing = LevelStanding::Of(*_experience, true);
    Level = standing.Level;
    CurrentExperience = standing.Experience;
    MaxExperience = standing.MaxExperience;
    ExperienceProgress = standing.Progress();

    HasConsent = _consent->RequiresConsent();
    // An empty id or link gives false here, so the layout can tell that there is nothing to copy
    // or open.
    HasPlayerId = !_profile->ProfileId.empty();
    HasStore = !_links->Store().empty();
    HasTerms = !_links->TermsOfService().empty();
    HasNewAvatar = _avatarsData->Data->HasNew;
    // The status may not be there yet. No status logs Unknown, a status with geolocation rules
    // logs Regulated, and one without them logs Other.
    const auto& status = _consentContext->CmpReadyStatus;
    LogInfo(Format("[Consent] User geography: {0}", !status                       ? "Unknown"
                                                    : status->HasGeolocationRules ? "Regulated"
                                                                                  : "Other"));
}

// Also runs on each AvatarChangedEvent. The event's argument is ignored and the current portrait
// is asked for again. The service must have a current portrait, because the result is used without
// a null test.
void SettingsPopupViewModel::ShowAvatar() { AvatarIcon = _avatars->GetCurrentAvatar()->IconPath; }

// Copies the nickname and both switches together, whichever of them changed, so one method serves
// Init, the two toggles and the end of editing.
void SettingsPopupViewModel::ShowSettings() {
    Nickname = _settings->Current().Nickname;
    IsMusicOn = _settings->Current().IsMusicOn;
    IsSoundOn = _settings->Current().IsSoundOn;
}

Task<> SettingsPopupViewModel::ChangeAvatarButtonClick() {
    // Cleared before the wait, so the mark disappears at the click and not when the window has
    // been shown.
    HasNewAvatar = false;
    Ref<AvatarChangePopupViewModel> window = co_await _windows->ShowInstanceAsync<AvatarChangePopupViewModel>();
    // The list can be filled only now, because the window's instance isn't known until the wait
    // ends.
    window->Init();
}

// Just gives the field the input; saving and refreshing happen in the handlers that OnCreated
// added.
void SettingsPopupViewModel::ChangeNicknameButtonClick() { _nicknameInput->Activate(); }

Task<> SettingsPopupViewModel::ChangeLanguageButtonClick() {
    Ref<LanguageChangePopupViewModel> window = co_await _windows->ShowInstanceAsync<LanguageChangePopupViewModel>();
    window->Init();
}

void SettingsPopupViewModel::MusicButtonClick() {
    // The settings own the switch. The property is read back afterwards and not flipped here, so
    // the two can't drift apart.
    _settings->ToggleMusic();
    ShowSettings();
}

void SettingsPopupViewModel::SoundButtonClick() {
    _settings->ToggleSound();
    ShowSettings();
}

// Copies the property that Init filled, so the clipboard gets the same id that is on the screen.
void SettingsPopupViewModel::CopyIdClick() { _shell->SetClipboard(PlayerId); }

void SettingsPopupViewModel::LikeButtonClick() {
    // Reported before the store is opened, so the event is sent even if the link then fails to
    // open.
    _analytics->SendRateUs("button", 5);
    OpenLink(_links->Store());
}

void SettingsPopupViewModel::TOSButtonClicked() { OpenLink(_links->TermsOfService()); }

void SettingsPopupViewModel::OpenLink(const std::string& link) {
    // A link that can't be opened gets a message, so the click doesn't seem to do nothing.
    if (!_links->Open(link)) _toasts->ShowCantOpenLinkBubble();
}

Task<> SettingsPopupViewModel::PrivacyButtonClicked() {
    co_await _consent->RequestConsentFromSettings();
    // The player's answer can change whether consent is required, so the flag is read again once
    // the request has finished.
    HasConsent = _consent->RequiresConsent();
}

Task<> SettingsPopupViewModel::ConsentButtonClicked() {
    co_await _consent->RequestGDPRFromSettings();
    // Refreshed for the same reason as after the privacy request; Init doesn't run again while the
    // window stays open.
    HasConsent = _consent->RequiresConsent();
}

}  // namespace game
