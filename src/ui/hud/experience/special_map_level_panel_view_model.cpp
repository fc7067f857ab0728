#include "ui/hud/experience/special_map_level_panel_view_model.h"

#include "economy/experience/player_experience_service.h"
#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "ui/effects/bounce_effect_controller.h"
#include "ui/effects/rect_pulse_animation.h"

DEFINE_COMPONENT(game::SpecialMapLevelPanelViewModel)

namespace game {

using namespace engine;

void SpecialMapLevelPanelViewModel::Construct(PlayerExperienceService& experience, IEventRouter& events) {
    _experience = &experience;
    _events = &events;
}

void SpecialMapLevelPanelViewModel::OnStarted() {
    auto follow = [this](int) {
        if (!_isManual) UpdateData(true);
    };
    _events->Get<LevelLoadedEvent>().Subscribe([this](const std::string&) { UpdateData(false); }).AddTo(_subscriptions);
    _events->Get<ExperienceChangedEvent>().Subscribe(follow).AddTo(_subscriptions);
    UpdateData(false);
}

void SpecialMapLevelPanelViewModel::UpdateData(bool withAnimation) {
    _experienceValueUpdateTween.Kill();
    LevelStanding from = Shown();
    LevelStanding to = LevelStanding::Of(*_experience, false);
    ReleaseAnimation();  // the stars have landed; later changes start another count
    if (!withAnimation) return Show(to);

    Sequence roll;
    if (from.Level < to.Level) {
        float share = from.ShareOfRollTo(to);
        LevelStanding full{from.Level, from.MaxExperience, from.MaxExperience};
        roll.Append(Roll(from.Experience, RelativeProgress, full, share * _experienceValueAnimTime))
            .Call([this, to] { Show({to.Level, 0, to.MaxExperience}); })
            .Append(Roll(0, 0, to, (1 - share) * _experienceValueAnimTime));
    } else {
        roll.Append(Roll(from.Experience, RelativeProgress, to, _experienceValueAnimTime));
    }
    _experienceValueUpdateTween = roll.Call([this, to] { Show(to); }).BoundTo(*this);
}

Tween SpecialMapLevelPanelViewModel::Roll(int fromExperience, float fromProgress, LevelStanding to, float seconds) {
    auto show = [=, this](float done) {
        if (CurrentExperience.Set(ValueBetween(fromExperience, to.Experience, done))) OnPropertyChanged("Progress");
        RelativeProgress.SetAndNotify(ValueBetween(fromProgress, to.Progress(), done));
    };
    return Animate(0.0f, 1, seconds, show).Ease(_experienceValueAnimSpeedCurve);
}

void SpecialMapLevelPanelViewModel::Show(LevelStanding standing) {
    Level = standing.Level;
    CurrentExperience = standing.Experience;
    MaxExperience = standing.MaxExperience;
    Advice = standing.Level < _experience->MaxLevel() ? "hud_meadow_level"_text : "hud_meadow_top"_text;
    RelativeProgress.SetAndNotify(standing.Progress());
    OnPropertyChanged("Progress");
}

void SpecialMapLevelPanelViewModel::PlayPulseAnimation() { _pulseAnimation->Play(); }

BounceEffectController& SpecialMapLevelPanelViewModel::BounceEffectController() const {
    return *_bounceEffectController;
}

}  // namespace game
