/*
 * Shows the player's level, experience and avatar, and marks new avatars. Experience events lead
 * to UpdateExperienceValue, which either shows the present standing at once or rolls from the
 * shown numbers to it. The standing comes from the experience service for the main map, not from
 * the event. All rolls share one tween, so a new one replaces the last.
 */
#include "ui/hud/experience/player_view_model.h"

#include "economy/experience/player_experience_service.h"
#include "engine/scene/define_component.h"
#include "features/buildings/i_avatars_service.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/world/player_configs.h"
#include "save/sections/avatars_data.h"
#include "services/settings/ui/settings_popup_view_model.h"
#include "ui/effects/bounce_effect_controller.h"
#include "ui/effects/rect_pulse_animation.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::PlayerViewModel)

namespace game {

using namespace engine;

void PlayerViewModel::Construct(IEventRouter& events, IAvatarsService& avatars, AvatarsDataProvider& avatarsData,
                                PlayerExperienceService& experience, IUiManager& windows) {
    _windows = &windows;
    _events = &events;
    _avatars = &avatars;
    _avatarsData = &avatarsData;
    _experience = &experience;
}

void PlayerViewModel::OnStarted() {
    auto follow = [this](int) {
        // In manual mode a change is left for a later call of UpdateExperienceValue, which reads
        // the whole standing and so misses nothing.
        if (!_isManual) UpdateExperienceValue(true);
    };
    _events->Get<ExperienceChangedEvent>().Subscribe(follow).AddTo(_subscriptions);
    _events->Get<AvatarChangedEvent>()
        .Subscribe([this](const std::string&) { OnAvatarChange(); })
        .AddTo(_subscriptions);
    _events->Get<AvatarUnlockedEvent>().Subscribe([this] { UpdateNotificationStatus(); }).AddTo(_subscriptions);
    UpdateExperienceValue(false);
    OnAvatarChange();
}

void PlayerViewModel::Init() {
    UpdateNotificationStatus();
    UpdateExperienceValue(false);
}

// Without avatar data there is no mark.
void PlayerViewModel::UpdateNotificationStatus() { HasNotification = _avatarsData->Data && _avatarsData->Data->HasNew; }

void PlayerViewModel::OnAvatarChange() {
    const AvatarConfig* avatar = _avatars->GetCurrentAvatar();
    AvatarIcon = avatar ? avatar->IconPath : "";
}

void PlayerViewModel::UpdateExperienceValue(bool withAnimation) {
    if (withAnimation) return UpdateExperienceValue(animationDuration);
    // A running roll would overwrite the numbers shown below, and its pulse may have left the
    // level enlarged.
    _playerExperienceValueUpdateTween.Kill();
    _playerLevelRootTransform->SetLocalScale(kOne3);
    Show(LevelStanding::Of(*_experience, true));
    ReleaseAnimation();
}

void PlayerViewModel::UpdateExperienceValue(float duration) {
    // Starts from what is on the panel, which in the middle of a roll is neither the old standing
    // nor the new one.
    LevelStanding from = Shown();
    LevelStanding to = LevelStanding::Of(*_experience, true);
    if (from == to) return UpdateExperienceValue(false);  // the experience was for another map, or has been taken back

    ReleaseAnimation();  // the stars have landed; later changes start another count
    _playerExperienceValueUpdateTween.Kill();
    Sequence roll;
    roll.Append(
        PulseOnce(*_playerLevelRootTransform, _playerLevelRootScale, duration, _playerExperienceValueAnimSpeedCurve));
    // From level 3 with 75/100 to level 4 with 150/200 in 1 second, the share is 0.25: 75 to 100
    // takes 0.25 seconds, then 0 to 150 takes 0.75. A gain of several levels also rolls only twice
    // and goes straight to the last level.
    if (from.Level < to.Level) {
        float share = from.ShareOfRollTo(to);
        roll.Join(Roll(from.Experience, from.MaxExperience, share * duration))
            .Call([this, to] { Show({to.Level, 0, to.MaxExperience}); })
            .Append(Roll(0, to.Experience, (1 - share) * duration));
    } else {
        // Level and maximum stay as they are during this roll; the Show at its end sets them.
        roll.Join(Roll(from.Experience, to.Experience, duration));
    }
    // Ends on the exact standing, including the level and maximum, which Roll doesn't touch.
    _playerExperienceValueUpdateTween = roll.Call([this, to] { Show(to); }).BoundTo(*this);
}

Tween PlayerViewModel::Roll(int from, int to, float seconds) {
    auto show = [this](int experience) {
        // Progress has to be announced by hand, but only when the number has changed.
        if (Experience.Set(experience)) OnPropertyChanged("Progress");
    };
    return Animate(from, to, seconds, show).Ease(_playerExperienceValueAnimSpeedCurve);
}

void PlayerViewModel::Show(LevelStanding standing) {
    Level = standing.Level;
    MaxExperience = standing.MaxExperience;
    Experience = standing.Experience;
    // Announced last, when the new experience and its maximum are both in place; between the
    // assignments they may belong to different levels.
    OnPropertyChanged("Progress");
}

void PlayerViewModel::AnimateExperience() { pulseAnimation->Play(); }

BounceEffectController& PlayerViewModel::BounceEffectController() const { return *bounceAnimation; }

Task<> PlayerViewModel::SettingsButtonClick() {
    // Init needs the window, so it waits until the window has been delivered.
    Ref<SettingsPopupViewModel> settings = co_await _windows->ShowInstanceAsync<SettingsPopupViewModel>();
    settings->Init();
}

}  // namespace game
