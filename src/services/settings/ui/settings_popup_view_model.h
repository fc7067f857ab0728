/*
 * Declares the view model of the settings window: bound properties for the layout to show, and
 * click methods for it to call. Construct takes the services, OnCreated connects the nickname
 * field, Init fills the properties, and OnDestroyed ends the event subscription. The window owns
 * none of its services, so they have to outlive it.
 */
#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "net/log_in/server_profile_info.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class IShell;
class TextField;
}  // namespace engine

namespace game {

class AnalyticsService;
class AvatarsDataProvider;
class IAvatarsService;
class IConsentService;
class IEventRouter;
class ILocalizationManager;
class IToasts;
class IUiManager;
class Links;
class PlayerExperienceService;
class PlayerSettings;
class UserConsentContext;

// The player's profile and switches; the portrait of the HUD opens it.
class SettingsPopupViewModel final : public AnimatedWindowBase {
public:
    // Language and AvatarIcon also follow changes made elsewhere, while Version and PlayerId are
    // set in Init alone.
    engine::Property<std::string> AvatarIcon{this}, Nickname{this}, Version{this}, PlayerId{this}, Language{this};
    // Copies of the switches in PlayerSettings. Writing to them changes what is shown but not the
    // music or the sound.
    engine::Property<bool> IsMusicOn{this}, IsSoundOn{this};
    // Snapshot from Init; experience gained while the window is open doesn't show until Init runs
    // again.
    engine::Property<int> Level{this}, CurrentExperience{this}, MaxExperience{this};
    engine::Property<float> ExperienceProgress{this};
    engine::Property<bool> HasConsent{this};  // the consent platform must ask again
    // The first three tell whether an id or a link exists. HasNewAvatar is the mark on the
    // portrait and is cleared when the portrait window is opened.
    engine::Property<bool> HasPlayerId{this}, HasStore{this}, HasTerms{this}, HasNewAvatar{this};

    // Called before Init. It keeps the address of each service except the event router, which it
    // needs only to subscribe.
    void Construct(IUiManager& windows, PlayerSettings& settings, IAvatarsService& avatars,
                   AvatarsDataProvider& avatarsData, IEventRouter& events, AnalyticsService& analytics,
                   PlayerExperienceService& experience, IConsentService& consent, UserConsentContext& consentContext,
                   IServerProfileInfo& profile, ILocalizationManager& localization, Links& links, engine::IShell& shell,
                   IToasts& toasts);
    // Called by whoever opens the window, after Construct. It can be called again to refresh the
    // values.
    void Init();

    // Finishes when the portrait window has been shown and filled, not when the player has chosen.
    engine::Task<> ChangeAvatarButtonClick();
    void ChangeNicknameButtonClick();
    // Changes nothing itself: the new language arrives through the locale event after a choice in
    // the other window.
    engine::Task<> ChangeLanguageButtonClick();
    void MusicButtonClick();
    void SoundButtonClick();
    void CopyIdClick();
    // Sends the rating event first and then opens the store's link.
    void LikeButtonClick();
    void TOSButtonClicked();
    // The first opens the platform's banner, the second the game's own question.
    engine::Task<> PrivacyButtonClicked();
    engine::Task<> ConsentButtonClicked();

    BOUND(AvatarIcon, Nickname, Version, PlayerId, Language, IsMusicOn, IsSoundOn, Level, CurrentExperience,
          MaxExperience, ExperienceProgress, HasConsent, HasPlayerId, HasStore, HasTerms, HasNewAvatar,
          ChangeAvatarButtonClick, ChangeNicknameButtonClick, ChangeLanguageButtonClick, MusicButtonClick,
          SoundButtonClick, CopyIdClick, LikeButtonClick, TOSButtonClicked, PrivacyButtonClicked, ConsentButtonClicked)
    RECORD_FROM(AnimatedWindowBase, SettingsPopupViewModel, _nicknameInput)

private:
    void OnCreated() override;
    // Ends the portrait subscription, whose handler holds a plain pointer to this window.
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void ShowAvatar();
    // Refreshes the nickname and the two switches from PlayerSettings.
    void ShowSettings();
    // Shows a message to the player if the link can't be opened.
    void OpenLink(const std::string& link);

    // Recorded with the class, and needed by OnCreated, which adds handlers to the field for
    // typing and for the end of editing.
    engine::Ref<engine::TextField> _nicknameInput;

    IUiManager* _windows = nullptr;
    PlayerSettings* _settings = nullptr;
    IAvatarsService* _avatars = nullptr;
    AvatarsDataProvider* _avatarsData = nullptr;
    AnalyticsService* _analytics = nullptr;
    PlayerExperienceService* _experience = nullptr;
    IConsentService* _consent = nullptr;
    UserConsentContext* _consentContext = nullptr;
    IServerProfileInfo* _profile = nullptr;
    ILocalizationManager* _localization = nullptr;
    Links* _links = nullptr;
    engine::IShell* _shell = nullptr;
    IToasts* _toasts = nullptr;
    // Holds the portrait subscription. The locale and text handlers aren't in it, because they are
    // added with this window as their owner.
    DisposableCollection _subscriptions;
};

}  // namespace game
