/*
 * Builds the healing animation of an area as one sequence made of smaller ones. PlayHealAnimation
 * puts them on a common timeline: the flight first, then the spreading light with particles,
 * leaps, new borders and updated entities around it, and the tree's waking after the last area.
 * Objects for the effects are copied hidden while the sequence is built; its steps show them and
 * later destroy them. The material's radius drives the light, and the ring takes its size from it.
 * The whole screen is held from the start of the flight to the last step.
 */
#include "liveops/twisted_park/map/twisted_island_animator.h"

#include <algorithm>

#include "engine/graphics/sprite_renderer.h"
#include "engine/log/log.h"
#include "engine/motion/object_tweens.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "framework/effects/tween_utils.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/map/twisted_island_border_controller.h"
#include "liveops/twisted_park/map/twisted_island_visual.h"
#include "liveops/twisted_park/views/twisted_tree.h"
#include "map/areas/area.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_follow_controller.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/hud/panels/whole_screen.h"

DEFINE_COMPONENT(game::TwistedIslandAnimator)

namespace game {

using namespace engine;

namespace {

constexpr char kRadius[] = "_Radius";
constexpr float kFirstRadius = 0.4f;  // the radius with which the effect begins
constexpr float kLeapBurstSeconds = 2.5f;
constexpr float kTreeWakingSeconds = 1.2f;  // seconds until its eyes open

// Starts a particle effect at the beginning of the sequence, and removes it after "duration".
void AddBurst(const Sequence& sequence, const TemplateRef& source, Object& parent, Vector3 position, float duration) {
    // The copy is made now but stays hidden, so nothing is seen before the sequence gets here.
    Object& burst = source->Copy({.Parent = &parent, .Position = position, .Hidden = true});
    sequence.Call([burst = Ref(burst)] {
        burst->SetActive(true);
        if (auto* particles = burst->Get<ParticleSystem>()) particles->Play();
    });
    // The burst may be gone before its time is up, so the Ref is tested first.
    sequence.CallAt(duration, [burst = Ref(burst)] {
        if (burst) burst->Destroy();
    });
}

}  // namespace

// Call this before PlayHealAnimation, which uses these pointers without a test.
void TwistedIslandAnimator::Construct(GameState& state, CameraRoot& cameraRoot, WholeScreen& screen,
                                      IEventProvider& events, ITwistedAreaServiceAdapter& park) {
    _state = &state;
    _cameraRoot = &cameraRoot;
    _screen = &screen;
    _events = &events;
    _park = &park;
}

// Returns 0 and plays nothing when the visual has no data for the area, so a caller that waits for
// the returned time goes on at once.
float TwistedIslandAnimator::PlayHealAnimation(Vector3 basePosition, int targetAreaIndex) {
    const MetaIslandRuntimeAreaData* data = visual->FindArea(targetAreaIndex);
    if (!data) {
        LogError(Format("Not found area visual data for area {0}", targetAreaIndex));
        return 0;
    }
    const std::shared_ptr<Area> area = *std::ranges::find(_state->Areas, targetAreaIndex, &Area::Index);
    const Vector3 target = area->AreaView->Owner().Position();
    MaterialRef material = data->Material;
    // The ground has to look charmed until the sun lands, even if the area already counts as
    // healed.
    material->SetFloat(kRadius, 0);

    const Sequence flight = CreateHealingItemFlightSequence(basePosition, target);
    // The delays below count from the landing, not from the start. If the flight takes 1 second
    // and BorderDelay is 1.6, the borders change after 2.6 seconds.
    const float landing = flight.Length();
    Sequence healing;
    healing.Append(flight)
        .Call([this] { visual->BorderController().TryDisableActiveParticles(); })
        .Append(CreateHealAreaSequence(material, target))
        .Insert(landing, CreateHealParticlesSequence(target))
        .Insert(landing + entityUpdateDelay, CreateEntityUpdateSequence(*area))
        .Insert(landing + leapDelay, CreateLeapSequence(*data))
        .Insert(landing + data->BorderDelay, CreateSpawnBorderSequence());
    // This is asked while the sequence is built, so the last area must be marked as healed before
    // the animation is requested. Otherwise the tree's part is left out.
    if (_park->IsAllAreasHealed()) {
        // The tree is awake already if the player left before he had seen this.
        visual->TreeVisualData().Material->SetFloat(kRadius, 0);
        if (TwistedTree* tree = FindTree()) tree->ShowAsleep();
        healing.Append(CreateTreeSequence(target));
    }
    // Stands after the tree's part, so that the screen is kept for that as well.
    healing.Call([this] { _hold = nullptr; });
    // The steps use this component, so the sequence must not outlive it.
    healing.BoundTo(*this);
    return healing.Length();
}

// The sequence can be played only once, since its last step destroys the item that was copied for
// it.
Sequence TwistedIslandAnimator::CreateHealingItemFlightSequence(Vector3 from, Vector3 to) {
    Object& item = flightParticles->Copy({.Parent = &Owner(), .Position = from, .Hidden = true});
    Sequence flight;
    flight
        .Call([this, &item, to] {
            item.SetActive(true);
            _events->Trigger<StartHealingItemFlightEvent>();
            TakeScreen(item, to);
        })
        .Append(DoJumpMove(item, to, flightDuration, flightHeight, flightCurve).Ease(flightSpeedEase))
        .Call([this, &item] {
            item.Destroy();
            _events->Trigger<StopHealingItemFlightEvent>();
        });
    return flight;
}

// The eye is a child of the flying item and so travels with it, viewOffset away. The target gets
// the same offset, so that it matches the place where the eye will be when the item lands.
void TwistedIslandAnimator::TakeScreen(Object& flyingItem, Vector3 target) {
    _hold = _screen->Take();
    Object& eye = flyingItem.AddChild("Eye");
    eye.SetLocalPosition(viewOffset);
    _cameraRoot->FollowController->Follow(&eye, target + viewOffset, {.TargetZoom = viewZoom});
}

Sequence TwistedIslandAnimator::CreateHealAreaSequence(const MaterialRef& material, Vector3 position) {
    // The ring is centred on the material's own coordinates and not on the given position, because
    // the edge of the light is measured from there.
    Object& ring = wave->Copy({.Parent = &Owner(), .Position = material->Coordinates, .Hidden = true});
    Sequence healing;
    AddBurst(healing, flowerParticles, Owner(), position, cleanAnimDuration + flowerParticlesDuration);
    // The light appears at once with its first radius, together with the ring; the tween below
    // carries it on to 1.
    healing.CallAt(0, [&ring, material] {
        material->SetFloat(kRadius, kFirstRadius);
        ring.SetActive(true);
    });
    auto rideOnTheEdge = [&ring, material] {
        // RevealedTo is the distance from the centre to the edge, so the width is twice that. With
        // an edge at 3 and a flattening of 0.5, the ring becomes 6 wide and 3 high.
        const float width = 2 * material->RevealedTo();
        ring.SetLocalScale({width, width * material->RevealFlatten, 1});
    };
    healing.Insert(0, PropertyTo(material, kRadius, 1, cleanAnimDuration).Ease(cleanAnimCurve).OnStep(rideOnTheEdge));
    // The ring fades out well before the light is done: if that takes 2 seconds, the fade runs
    // from 0.6 to 1.3 seconds.
    healing.Insert(cleanAnimDuration * 0.3f, FadeTo(*ring.Get<SpriteRenderer>(), 0, cleanAnimDuration * 0.35f));
    // The ring has to last until the end of the radius tween, not just until it has faded, because
    // each step of the tween still sets its scale.
    healing.CallAt(cleanAnimDuration, [&ring] { ring.Destroy(); });
    return healing;
}

Sequence TwistedIslandAnimator::CreateHealParticlesSequence(Vector3 position) {
    Sequence particles;
    AddBurst(particles, cleanParticles, Owner(), position, cleanParticlesDuration);
    return particles;
}

Sequence TwistedIslandAnimator::CreateSpawnBorderSequence() {
    return Sequence().Call([this] { visual->BorderController().UpdateBorderParticles(false); });
}

// Updates the things in the area, because sources and healing items look different on healed ground.
Sequence TwistedIslandAnimator::CreateEntityUpdateSequence(const Area& area) {
    // The step holds a shared pointer, so the area stays alive until it runs; the parameter is
    // only a reference.
    return Sequence().Call([area = area.shared_from_this()] {
        for (const LevelCell* cell : area->Cells()) {
            const GameEntity* entity = cell->Entity();
            // A cell can be empty, and an entity can be without a view or a visual; those are
            // passed over.
            if (entity && entity->View && entity->View->Visual) entity->View->Visual->UpdateData();
        }
    });
}

// The landmark behind the area wakes and jumps for joy. Until then its sleeping picture is shown.
Sequence TwistedIslandAnimator::CreateLeapSequence(const MetaIslandRuntimeAreaData& data) {
    Sequence leaps;
    for (const auto& asleep : *data.ExtraVisuals) {
        // The extra visual is the sleeping picture, and its parent is the landmark. Scaling the
        // parent moves both together.
        Object& landmark = *asleep->Owner().Parent();
        AddBurst(leaps, leapParticles, Owner(), landmark.Position(), kLeapBurstSeconds);
        Sequence leap;
        // It is squashed, stretched, and then springs back, in 0.12 + 0.14 + 0.7 = 0.96 seconds.
        // The last scale is 1, so a landmark whose normal scale differs would not get that back.
        leap.Append(ScaleTo(landmark, {1.08f, 0.88f, 1}, 0.12f).Ease(Ease::OutQuad))
            .Append(ScaleTo(landmark, {0.94f, 1.12f, 1}, 0.14f).Ease(Ease::OutQuad))
            .Append(ScaleTo(landmark, 1, 0.7f).Ease(Ease::OutElastic));
        // Each leap starts at 0, so several landmarks jump together and not in turn.
        leaps.Insert(0, leap);
    }
    return leaps;
}

// Null when the level has no tree, or when the view with its id has another type. Steps that run
// later search again instead of keeping the pointer from the time of building.
TwistedTree* TwistedIslandAnimator::FindTree() const {
    for (const auto& view : _state->LevelObjectViews) {
        if (view && view->Id() == TwistedTree::kId) return dynamic_cast<TwistedTree*>(view.Get());
    }
    return nullptr;
}

// When the last area is healed, the willow wakes too.
Sequence TwistedIslandAnimator::CreateTreeSequence(Vector3 position) {
    const MaterialRef& material = visual->TreeVisualData().Material;
    Sequence waking;
    waking.Call([this] {
        if (TwistedTree* tree = FindTree()) {
            _cameraRoot->FocusController->Focus(&tree->Owner(), {.IgnoreActiveState = true});
        }
    });
    // The wait leaves the camera time to turn to the tree before it starts to wake.
    waking.Wait(focusOnTreeDuration).Call([this] {
        if (TwistedTree* tree = FindTree()) tree->PlayHeal();
        visual->BorderController().TryDisableTreeActiveParticles();
    });
    // The joined parts start together with this spread of light, so their delays leave out the
    // camera's time. With a focusOnTreeDuration of 1, the burst at the tree comes after 1 + 1.2 =
    // 2.2 seconds.
    waking.Append(CreateHealAreaSequence(material, position)).Join(CreateHealParticlesSequence(position));
    waking.Join(Sequence().Wait(leapDelay).Append(CreateLeapSequence(visual->TreeVisualData())));
    // The burst needs the tree's position now, while the sequence is built. Without a tree only
    // this burst is left out, and the ground still heals.
    if (TwistedTree* tree = FindTree()) {
        Sequence joy;
        AddBurst(joy, leapParticles, Owner(), tree->Owner().Position(), kLeapBurstSeconds);
        waking.Join(Sequence().Wait(kTreeWakingSeconds).Append(joy));
    }
    return waking;
}

}  // namespace game
