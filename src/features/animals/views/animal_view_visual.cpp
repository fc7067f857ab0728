/*
 * Animates an animal and shows its state, either on a skeleton or on a single picture. The idle
 * motion runs in a loop of its own: Stir plays it, its end event reaches PauseAnimation through
 * the receiver, and a timer then calls Stir again. Begging and joy share a second skeleton track,
 * so they have to respect each other when they clear it. Init subscribes to feeding and, for an
 * animal that merges into nothing further, to aviary changes that decide whether it can move in.
 */
#include "features/animals/views/animal_view_visual.h"

#include <stdexcept>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/animation/playing.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/log/log.h"
#include "engine/math/range.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/skeleton/skeleton.h"
#include "features/animals/aviaries/aviary_service.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/i_highlightable_view.h"

DEFINE_COMPONENT(game::AnimalViewVisual)
DEFINE_COMPONENT(game::AnimalAnimationEventReceiver)
CLIP_EVENTS(game::AnimalAnimationEventReceiver, OnAnimationFinished)

namespace game {

using namespace engine;

namespace {

// Separate tracks let a mood start or be cleared without touching the idle motion.
constexpr int kIdleTrack = 0;
constexpr int kMoodTrack = 1;
constexpr float kSettleSeconds = 0.1f;
constexpr float kFedEffectSeconds = 2;

}  // namespace

void AnimalViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    _isFinal = Entity().Config->MergedID.empty();
    // The event is raised for other animals too, so the filter keeps those about this view's
    // entity.
    _events->Get<AnimalFedEvent>()
        .Filter([this](const EntityPtr& fed) { return fed == View().Entity; })
        .Subscribe([this] { Rejoice(); })
        .AddTo(_subscriptions);
    // For an animal that can still merge, UpdateData has nothing that depends on the aviaries.
    if (!_isFinal) return;
    auto update = [this] { UpdateData(); };
    _events->Get<AviaryUpgradedEvent>().Subscribe(update).AddTo(_subscriptions);
    _events->Get<AviaryAnimalAddedEvent>().Subscribe(update).AddTo(_subscriptions);
}

void AnimalViewVisual::OnStarted() {
    const auto states = animator->States();
    if (states.empty()) return LogError("Not found animation clips on [" + Owner().Name + "]");
    // Without an end event the animal would stir once and never again. The check avoids a second
    // event on a state that already has one, and the name must match the method that
    // AnimalAnimationEventReceiver exposes.
    if (!animator->HasEvents(states.front())) animator->AddEndEvent(states.front(), "OnAnimationFinished");
    DelayInitialAnim ? PauseBetween(_settings->Animal.MinAnimationDelay, _settings->Animal.MaxAnimationDelay) : Stir();
}

void AnimalViewVisual::PauseAnimation() {
    PauseBetween(_settings->Animal.MinAnimationCooldown, _settings->Animal.MaxAnimationCooldown);
}

// The skeleton rests by itself at the end of its motion.
void AnimalViewVisual::PauseBetween(float shortest, float longest) {
    // Disabling the animator holds the animal still until the timer fires; BoundTo ties that timer
    // to this component.
    animator->SetEnabled(false);
    After(FloatRange{shortest, longest}.At(Playback::Current().NextFraction()), [this] { Stir(); }).BoundTo(*this);
}

void AnimalViewVisual::Stir() {
    animator->SetEnabled(true);
    animator->Play(animator->States().front());
    if (skeleton) skeleton->SetAnimation(kIdleTrack, "idle", false);
}

void AnimalViewVisual::SetBegging(bool isBegging) {
    // Stores the new value and compares the old one, so a repeated call does nothing. As the flag
    // starts as false, a first call with false returns here as well.
    if (std::exchange(_isBegging, isBegging) == isBegging) return;
    moodAnimator->SetBool("IsHungry", isBegging);
    if (!skeleton) return;
    if (isBegging) {
        skeleton->SetAnimation(kMoodTrack, "beg", true);
    } else if (skeleton->AnimationOn(kMoodTrack) == "beg") {
        // Reached only while "beg" is on the track. If "glad" has already replaced it, it plays
        // on, and the timer set in Rejoice clears the track.
        skeleton->ClearTrack(kMoodTrack);
    }
}

void AnimalViewVisual::Rejoice() {
    _uiSettings->AnimalFedVfxTemplate->Copy({.Parent = &Owner()}).DestroyAfter(kFedEffectSeconds);
    moodAnimator->SetTrigger("Glad");
    if (!skeleton) return;
    skeleton->SetAnimation(kMoodTrack, "glad", false);
    // If the animal begs again before "glad" is over, "beg" has taken the track, and clearing it
    // would stop the begging.
    After(skeleton->Length("glad"), [this] {
        if (!_isBegging) skeleton->ClearTrack(kMoodTrack);
    }).BoundTo(*this);
}

// The conditional yields a reference to one of the two flags, so the assignment writes to
// whichever drawing is in use.
void AnimalViewVisual::SetFlipped(bool isFlipped) { (skeleton ? skeleton->FlipX : MainRenderer->FlipX) = isFlipped; }

void AnimalViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    if (skeleton) ShowStateOnSkeleton();
    if (!_isFinal) return;
    // Without an effect to play, the view's animator stops by itself.
    const bool canMoveIn = _aviaries->CanAddAnimal(Entity());
    View().Effects->SetParameter("IsHouse", canMoveIn ? 1.0f : 0.0f);
    // Brings the root back to its normal size, whatever scale it has at the time.
    if (!canMoveIn) AddTweenReference(ScaleTo(*View().VisualRoot, 1, kSettleSeconds));
}

void AnimalViewVisual::ShowStateOnSkeleton() {
    auto& overrides = skeleton->MaterialOverrides;
    const std::string normal(normalMaterial.Name());
    // Availability comes first: an entity that is unavailable is drawn grey even if its visual
    // state is Locked or Normal.
    switch (Entity().IsAvailable() ? ActiveVisualState : VisualState::Grey) {
        case VisualState::Normal: return overrides.clear();
        // Leaves the overrides as they are, so a grey or locked look set earlier stays.
        case VisualState::Lighter: return;
        case VisualState::Grey: overrides[normal] = greyMaterial; return;
        case VisualState::Locked: overrides[normal] = lockedMaterial; return;
    }
    // Every named case has returned, so this is reached only by a value outside them.
    throw std::out_of_range(Owner().Name + " is in a visual state that doesn't exist");
}

// With a skeleton the base version isn't called; the sorting group and the skeleton's own layer
// are both set here and must agree.
void AnimalViewVisual::SetFront(bool isFront) {
    if (!skeleton) return EntityViewVisual::SetFront(isFront);
    SetLayer(MainSortingGroup, isFront);
    skeleton->Layer = EntityLayer(isFront);
}

}  // namespace game
