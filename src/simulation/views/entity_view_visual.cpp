/*
 * Keeps the look of an entity in step with its state: material, sorting layer, bubbles and tap
 * feedback. Construct must come first, since materials and sounds are reached through the pointers
 * it stores, then Init, which ties the visual to its view. UpdateData is called after each change
 * of the entity and also finishes the setup of the bubbles if Init was too early for it. Cleanup
 * ends tweens and subscriptions before derived classes do their own part.
 */
#include "simulation/views/entity_view_visual.h"

#include <stdexcept>

#include "engine/graphics/sprite_renderer.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "services/audio/audio_service.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"

DEFINE_COMPONENT(game::EntityViewVisual)

namespace game {

using namespace engine;

namespace {

bool BouncesWhenTapped(EntityType type) {
    using enum EntityType;
    // These types still play the click sound, only without the animation.
    return type != Character && type != Aviary && type != Harbor && type != ZooBuilding && type != TwistedParkSource;
}

}  // namespace

void EntityViewVisual::Construct(VisualSystemSettings& settings, AudioService& audio) {
    _settings = &settings;
    _audio = &audio;
}

void EntityViewVisual::Init(GameEntityView& view) {
    _view = view;
    _viewUI = Owner().Get<EntityViewUI>();
    InitUIOnceAvailable();
    // The bubble follows the view, but not the visual, which leans and flies.
    if (BubbleParent) BubbleParent->SetParent(&view.Owner());
}

void EntityViewVisual::UpdateData() {
    InitUIOnceAvailable();
    if (MainRenderer) SetMaterial(*MainRenderer);
    if (_isUIInitialized) _viewUI->UpdateUI();
}

void EntityViewVisual::InitUIOnceAvailable() {
    // Init and UpdateData both come here, so an entity that isn't available at first gets its
    // bubbles set up with the first update after it has become available.
    if (_isUIInitialized || !_viewUI || !Entity().IsAvailable()) return;
    // Set before the call, so that the UI is initialized at most once, even if its Init throws.
    _isUIInitialized = true;
    _viewUI->Init(View().Entity);
}

void EntityViewVisual::OnEntityClick() {
    if (BouncesWhenTapped(Entity().Type)) View().Effects->PlayAnimation("Click");
    _audio->PlayEntityClick(Entity());
}

void EntityViewVisual::Cleanup() {
    StopActiveTweens();
    _subscriptions.Dispose();
    if (_viewUI) _viewUI->Cleanup();
    // Runs last: by now the tweens are killed, the subscriptions disposed and the UI cleaned up.
    OnCleanup();
}

GameEntity& EntityViewVisual::Entity() const { return *View().Entity; }

Object& EntityViewVisual::UIParent() const { return BubbleParent ? *BubbleParent : View().Owner(); }

// ---- layers

void EntityViewVisual::SetFront(bool isFront) {
    SetLayer(MainSortingGroup, isFront);
    SetLayer(MainRenderer, isFront);
}

void EntityViewVisual::SetLayer(const Ref<SortingGroup>& group, bool isFront) const {
    // A missing group is logged and skipped, so SetFront still goes on to the renderer.
    if (!group) return LogError("Assign sortingGroup of view " + View().Owner().Name);
    group->Layer = EntityLayer(isFront);
}

void EntityViewVisual::SetLayer(const Ref<SpriteRenderer>& renderer, bool isFront) const {
    if (!renderer) return LogError("Assign spriteRender of view " + View().Owner().Name);
    renderer->Layer = EntityLayer(isFront);
}

// ---- materials

const MaterialRef& EntityViewVisual::DefaultMaterial() const { return _settings->EntityMaterial.Default; }

const MaterialRef& EntityViewVisual::MaterialOfState() const {
    const auto& materials = _settings->EntityMaterial;
    const GameEntity& entity = Entity();
    // Hidden and locked entities get their material here, whatever their visual state says. Only
    // the others depend on IsActive.
    if (entity.Availability() == ObjectAvailability::Hidden) return materials.Inaccessible;
    if (entity.Availability() == ObjectAvailability::Locked) return materials.Blocked;
    switch (entity.IsActive ? ActiveVisualState : DisabledVisualState) {
        // Normal means two things: an active entity gets DefaultMaterial, which a derived class
        // can override, and an inactive one gets the Disabled material.
        case VisualState::Normal: return entity.IsActive ? DefaultMaterial() : materials.Disabled;
        case VisualState::Lighter: return materials.Lighter;
        case VisualState::Grey: return materials.Grey;
        case VisualState::Locked: return materials.Incorrect;
    }
    // Reached only with a value outside the enum, as the switch covers all four states.
    throw std::out_of_range(View().Owner().Name + " is in a visual state that doesn't exist");
}

// Goes through the other virtual overload, so a class that overrides that one also changes what
// happens here.
void EntityViewVisual::SetMaterial(SpriteRenderer& renderer) { SetMaterial(renderer, MaterialOfState()); }

void EntityViewVisual::SetMaterial(SpriteRenderer& renderer, const MaterialRef& material) {
    renderer.Material = material;
}

// ---- tweens

void EntityViewVisual::AddTweenReference(Tween tween) {
    // Finished tweens are dropped with each new one, so the list doesn't grow for as long as the
    // view exists.
    RemoveCompletedTweens();
    _tweens.push_back(std::move(tween));
}

void EntityViewVisual::RemoveCompletedTweens() {
    std::erase_if(_tweens, [](const Tween& tween) { return !tween.IsActive(); });
}

void EntityViewVisual::StopActiveTweens() {
    // The member is emptied before the first Kill, so the loop walks its own list even if a
    // tween's end adds or removes references.
    for (const Tween& tween : std::exchange(_tweens, {})) tween.Kill();
}

}  // namespace game
