/*
 * Keeps the panel, the dot and the ready bubble over a generator in step with its entity. OnInit
 * creates the panel and runs UpdateState, which picks the next state and then refreshes the
 * bubble. An inactive view with a courier under way starts a delivery: one tween reports the
 * approach to the animator, and a timer ends the delivery. The dot and the bubble are created when
 * first needed and are afterwards only shown or hidden.
 */
#include "economy/energy_generators/ui/energy_generator_view_ui.h"

#include "economy/energy/i_energy_generator_service.h"
#include "economy/energy/i_energy_service.h"
#include "economy/energy_generators/ui/energy_generator_bubble_ready_view_model.h"
#include "economy/energy_generators/ui/i_energy_generator_looks.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "features/air_ships/courier_extensions.h"
#include "map/levels/map_level_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/info_dot_animator.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::EnergyGeneratorViewUI::BubblesData)
DEFINE_RECORD(game::EnergyGeneratorViewUI::AnimationInfo)
DEFINE_COMPONENT(game::EnergyGeneratorViewUI)
DEFINE_COMPONENT(game::EnergyGeneratorBubbleReadyViewModel)

namespace game {

using namespace engine;

constexpr float kLongUncollectedSeconds = 24 * 60 * 60;

// Must run before OnInit, which uses _levels at once; the pointers are null until then.
void EnergyGeneratorViewUI::Construct(MapLevelService& levels, IEnergyGeneratorService& generators,
                                      IEnergyService& energy) {
    _levels = &levels;
    _generators = &generators;
    _energy = &energy;
}

IEnergyGeneratorAnimator& EnergyGeneratorViewUI::Animator() const {
    auto* animator = Owner().Get<IEnergyGeneratorAnimator>();
    if (!animator) throw TemplateError(Owner().Name + ": an energy generator needs its animator on the root");
    return *animator;
}

// The cast throws std::bad_cast if the view made from the template lacks the interface. _infoView
// must be set, as OnInit does before its first call.
IEnergyGeneratorInfo& EnergyGeneratorViewUI::Info() const { return dynamic_cast<IEnergyGeneratorInfo&>(*_infoView); }

void EnergyGeneratorViewUI::OnInit() {
    Animator().Init(_levels->GetLevelType());
    _infoView = Services().Factory.Create<ViewModelBehaviour>(Services().Settings.EnergyGeneratorInfoTemplate,
                                                              UIParent(), _bubblesData.InfoViewData);
    Info().Init(Entity());
    UpdateState();
}

void EnergyGeneratorViewUI::SetActive(bool isActive) {
    // The base goes first, because UpdateState decides by IsActive().
    EntityViewUI::SetActive(isActive);
    if (Entity() && !HasEnded()) UpdateState();  // even if it is inactive, because a delivery begins that way
}

void EnergyGeneratorViewUI::UpdateState() {
    bool isFinished = Entity()->Get<IUpdatableEntity>().IsFinished;
    // An inactive view looks for a courier first, so its dot has to wait even if the generator is
    // finished. While delivering, no branch matches, and only FinishDelivery leaves that state.
    if (_state == State::Working && !IsActive()) {
        auto* courier = dynamic_cast<IViewCourier*>(GetCourier(Services().State).Get());
        if (courier) StartDelivery(courier->GetTimeToDestination());
    } else if (_state == State::Working && isFinished) {
        _state = State::Finished;
        ShowInfoDot();
    } else if (_state == State::Finished && !isFinished) {
        _state = State::Working;
        HideInfoDot();
    }
    UpdateReadyBubble();
}

void EnergyGeneratorViewUI::ShowInfoDot() {
    if (!_infoDot) {
        _infoDot = Services().Factory.Create<InfoDotAnimator>(Services().Settings.InfoDotTemplate, UIParent(),
                                                              _bubblesData.InfoDotData);
        _infoDot->Hide();
    }
    _infoDot->Show(_redDotAnimation.Duration, _redDotAnimation.Delay);
}

void EnergyGeneratorViewUI::HideInfoDot() {
    if (_infoDot) _infoDot->Hide(_redDotAnimation.Duration, _redDotAnimation.Delay);
}

void EnergyGeneratorViewUI::UpdateReadyBubble() {
    // One unit of energy is enough, the generator needn't be full. A delivery hides the bubble
    // whatever the energy.
    bool isShown = Entity()->Get<EnergyGeneratorComponent>().CurrentEnergy >= 1 && _state != State::IsDelivering;
    if (isShown && !_bubbleReady) {
        _bubbleReady = Services().Factory.Create<EnergyGeneratorBubbleReadyViewModel>(
            Services().Settings.EnergyGeneratorBubbleReadyTemplate, UIParent(), _bubblesData.BubbleReadyData);
        // The components are looked up at the tap, not when the bubble is created.
        _bubbleReady->Init(_energy->EnergyId(), AsTap([this] {
                               _generators->CollectEnergy(Entity()->Get<EnergyGeneratorComponent>(),
                                                          Entity()->Get<IUpdatableEntity>());
                               return DoneTask();
                           }));
        _bubbleReady->ShowRoom(true);  // no room is needed for energy
        // Sets LongTimeUncollected on the new bubble now instead of at the next fixed update.
        OnFixedUpdate();
    }
    if (_bubbleReady) _bubbleReady->Owner().SetActive(isShown);
}

void EnergyGeneratorViewUI::OnFixedUpdate() {
    if (!_bubbleReady) return;
    const auto& generator = Entity()->Get<EnergyGeneratorComponent>();
    if (generator.CurrentEnergy > 0)
        _bubbleReady->LongTimeUncollected = generator.TimeFromLastEnergy >= kLongUncollectedSeconds;
}

void EnergyGeneratorViewUI::StartDelivery(float seconds) {
    _state = State::IsDelivering;
    _mainSkeletonRenderer->SetActive(false);
    if (_infoDot) _infoDot->Hide();
    Info().Hide();

    auto& visual = *Owner().Get<EntityViewVisual>();
    auto approach = [this](float timeLeft) { Animator().OnDistanceChanged(timeLeft); };
    // The value runs from "seconds" down to 0, but eased, so it isn't the real time left. With 8
    // seconds, after 2 of them the cubic ease has covered 4 * 0.25^3 = 0.0625 of the way, and the
    // animator gets 7.5 instead of 6.
    visual.AddTweenReference(Animate(seconds, 0.0f, seconds, approach).Ease(Ease::InOutCubic).BoundTo(*this));
    // The end has its own timer on real time and doesn't depend on the eased value.
    visual.AddTweenReference(After(seconds, [this] { FinishDelivery(); }).OnRealTime().BoundTo(*this));
}

void EnergyGeneratorViewUI::FinishDelivery() {
    _state = State::Working;
    _mainSkeletonRenderer->SetActive(true);
    Info().Show(_infoPanelAnimation.Duration, _infoPanelAnimation.Delay);
    UpdateReadyBubble();
}

void EnergyGeneratorViewUI::OnCleanup() {
    EntityViewUI::OnCleanup();
    // Info() dereferences the view, so the check covers a cleanup without an earlier OnInit.
    if (_infoView) Info().Hide(_infoPanelAnimation.Duration, _infoPanelAnimation.Delay);
    HideInfoDot();
}

}  // namespace game
