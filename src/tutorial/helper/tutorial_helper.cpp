/*
 * Copies hands, highlights and ghosts from templates, places them, and keeps references so that
 * they can be found and removed later. Lasting markers go into the spawned lists, while hands that
 * the player has asked for are registered with Answer and destroy themselves after a time. A
 * reference turns null when its object is gone, so the loops test each one before use. Both
 * lessons and answers build their drags with MakeDrag. Construct has to run before the first drag,
 * because the map and the configs are used unchecked.
 */
#include "tutorial/helper/tutorial_helper.h"

#include <algorithm>
#include <stdexcept>

#include "engine/graphics/camera.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/input/input.h"
#include "engine/log/log.h"
#include "engine/math/vector_text.h"
#include "engine/scene/define_component.h"
#include "engine/space/collider.h"
#include "engine/strings/format.h"
#include "engine/ui/graphic.h"
#include "engine/ui/layout/frame.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/helper/draw_at.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/hands_aside.h"
#include "tutorial/helper/tutorial_ui_mask.h"

DEFINE_COMPONENT(game::TutorialHelper)

namespace game {

using namespace engine;

namespace {

constexpr float kGhostAlpha = 0.8f;

TutorialMarker& MakeMarker(const TemplateRef& source, Object& target, Vector2 offset, float angle) {
    // The parent is given with the copy, because SetParameters looks at the parent to find the
    // spot to point at.
    auto& marker = source->CopyAs<TutorialMarker>({.Parent = &target});
    marker.SetParameters(offset, angle);
    return marker;
}

TutorialMarker& Listed(TutorialHelper::Markers& markers, TutorialMarker& marker) {
    // Markers that went away with their targets are dropped first, so the list doesn't fill up
    // with nulls.
    std::erase(markers, nullptr);
    return *markers.emplace_back(marker);
}

}  // namespace

void TutorialHelper::Construct(IConfigManager& configs, IEntityMap& map, Container& container) {
    _configs = &configs;
    _map = &map;
    _container = &container;
}

void TutorialHelper::Log(std::string message, TutorialLogLevel logLevel) const {
    // The setting is a bit mask: 2 logs only Actions, 3 logs Stage and Actions, and 0 logs
    // nothing.
    if (_logLevel & static_cast<int>(logLevel)) LogError(std::move(message));
}

// ---- markers

Ref<TutorialMarker> TutorialHelper::ShowWorldMarker(Object& target, Vector2 offset, float angle) {
    return Listed(SpawnedWorldMarkers, MakeMarker(_worldMarker, target, offset, angle));
}

Ref<TutorialMarker> TutorialHelper::ShowUIMarker(Object& target, Vector2 offset, float angle) {
    return Listed(SpawnedUIMarkers, MakeMarker(_uiMarker, target, offset, angle));
}

Ref<TutorialMarker> TutorialHelper::ShowTempWorldMarker(Object& target, Vector2 offset, float angle) {
    TutorialMarker& marker = MakeMarker(_worldMarker, target, offset, angle);
    // The marker isn't put into SpawnedWorldMarkers, so IsPointing and DestroyMarkers don't see
    // it. ShowAlone would otherwise also hide the very hand it is showing.
    ShowAlone(marker.Owner(), _tempMarkerDuration);
    return marker;
}

Ref<TutorialMarker> TutorialHelper::ShowTempUIMarker(Object& target, Vector2 offset, float angle) {
    TutorialMarker& marker = MakeMarker(_uiMarker, target, offset, angle);
    // This skips ShowAlone, so the hands of lessons stay visible and an earlier asked-for hand
    // isn't destroyed.
    marker.SetSelfDestruct(_tempMarkerDuration);
    Answer(marker.Owner());
    return marker;
}

void TutorialHelper::ShowTempDrag(const GameEntity& item, Vector2Int to) {
    constexpr float kTwice = 2;
    TutorialEntityView* drag = MakeDrag(item.Id(), item.Position(), to);
    if (!drag) return;
    drag->GoWithItem();
    // A drag gets twice the time of a still hand: with a duration of 1.5 it stays for 3 seconds.
    ShowAlone(drag->Owner(), kTwice * _tempMarkerDuration);
}

void TutorialHelper::ShowAlone(Object& hand, float seconds) {
    // At most one hand from here exists at a time. The reference is null if the last one has
    // already timed out.
    if (_askedFor) _askedFor->Destroy();
    _askedFor = hand;
    // The component sits on the hand itself, so it lives no longer than the hand does.
    auto& others = hand.Add<HandsAside>();
    for (const Markers* markers : {&SpawnedWorldMarkers, &SpawnedUIMarkers}) {
        for (const Ref<TutorialMarker>& marker : *markers) {
            if (marker) others.Hide(marker->Owner());
        }
    }
    if (FakeView) others.Hide(FakeView->Owner());
    hand.DestroyAfter(seconds);
    Answer(hand);
}

bool TutorialHelper::IsShowingHand() const {
    auto isThere = [](const Ref<TutorialMarker>& marker) { return marker.Get() != nullptr; };
    // IsPointing counts only world markers with KeepsAlone set, whereas any living marker in the
    // interface counts.
    return FakeView || IsPointing() || std::ranges::any_of(SpawnedUIMarkers, isThere);
}

bool TutorialHelper::IsPointingNear(Vector2 point) const {
    constexpr float kMiss = 0.15f;  // as a part of the screen's shorter side
    const Vector2Int screen = Input::Current().ScreenSize();
    // On a screen of 1920 by 1080 the reach is 0.15 * 1080 = 162 pixels, in landscape and portrait
    // alike.
    const float reach = kMiss * static_cast<float>(std::min(screen.X, screen.Y));
    const Camera& camera = *Camera::Main();
    auto isNear = [&](Vector2 place) { return Vector2::Distance(place, point) < reach; };
    auto isNearInWorld = [&](Vector3 place) { return isNear(camera.WorldToScreen(place)); };
    // Both ends of a drag count, since the player may touch the item or the cell it should go to.
    if (FakeView && (isNearInWorld(FakeView->DefaultPosition()) || isNearInWorld(FakeView->TargetPosition())))
        return true;
    return std::ranges::any_of(SpawnedWorldMarkers,
                               [&](const auto& hand) { return hand && isNearInWorld(hand->Tip()); }) ||
           std::ranges::any_of(SpawnedUIMarkers, [&](const auto& hand) {
               // Interface markers are measured from the middle of their frame, not from the
               // fingertip, and are already in screen coordinates.
               return hand && isNear(Frame::Of(hand->Owner()).ScreenRect().Center());
           });
}

void TutorialHelper::DestroyWorldMarker(const Ref<TutorialMarker>& marker) {
    if (marker) marker->Owner().Destroy();
    // The marker just destroyed counts as null by now, so this removes it along with any others
    // that are gone. The parameter may refer to an element of this list, so don't read it after
    // this.
    std::erase(SpawnedWorldMarkers, nullptr);
}

void TutorialHelper::DestroyMarkers(Markers& markers, FunctionRef<bool(const TutorialMarker&)> fits) {
    for (const Ref<TutorialMarker>& marker : markers) {
        // Destroying leaves the list's length alone, so the loop stays valid. The entries are
        // erased only afterwards.
        if (marker && fits(*marker)) marker->Owner().Destroy();
    }
    std::erase(markers, nullptr);
}

// ---- dimming

TutorialUIMask& TutorialHelper::UIForeground() const { return *uiMaskForeground; }

TutorialUIMask& TutorialHelper::SetUIForeground(bool isActive) {
    uiMaskForeground->SetActive(isActive);
    return *uiMaskForeground;
}

TutorialUIHighlight& TutorialHelper::CreateUIMask(Object& parent, TutorialMaskVisual visualType, Vector2 scale) {
    // Checked before anything is copied, so a throw leaves no half-made highlight behind.
    if (visualType != TutorialMaskVisual::Circle && visualType != TutorialMaskVisual::Square)
        throw std::out_of_range(Format("visualType: there is no highlight {0}", visualType));
    const TemplateRef& source =
        visualType == TutorialMaskVisual::Circle ? circleHighlightTemplate : squareHighlightTemplate;
    Object& sheet = uiMaskForeground->Sheet();
    auto& highlight = source->CopyAs<TutorialUIHighlight>({.Parent = &sheet});
    // Converted by way of the screen, because another camera draws the panels over the board.
    Frame& frame = Frame::Of(sheet);
    // The position is set relative to the sheet's middle. If the element's center lands at (300,
    // 200) and the middle is (100, 50), the highlight goes to (200, 150).
    const Vector2 middle = frame.Area().Center();
    Frame::Of(highlight.Owner())
        .SetAnchoredPosition(frame.FromScreen(Frame::Of(parent).ScreenRect().Center()) - middle);
    highlight.SetScale(scale);
    return *SpawnedUIMasks.emplace_back(highlight);
}

void TutorialHelper::SetHighlighted(Graphic& picture, bool isHighlighted) {
    picture.Material = isHighlighted ? HighlightUIMaterial : DefaultUIMaterial;
    auto* canvas = picture.Owner().Get<Canvas>();
    if (!isHighlighted) {
        // The canvas stays on the picture with its own order switched off, and the next
        // highlighting uses it again.
        if (canvas) canvas->OverrideSorting = false;
        return;
    }
    // One above the mask's current order: with the mask at 10 the picture is drawn at 11. It isn't
    // updated if the mask's order changes later.
    DrawAt(canvas ? *canvas : picture.Owner().Add<Canvas>(), uiMaskForeground->SortingOrder() + 1);
}

void TutorialHelper::ClearHighlights() {
    // The list is emptied before the first highlight is destroyed, so it never holds those being
    // removed.
    for (const auto& highlight : std::exchange(SpawnedUIMasks, {})) {
        if (highlight) highlight->Owner().Destroy();
    }
    SetUIForeground(false);
}

void TutorialHelper::BringToFront(Component& view) {
    // The cast throws std::bad_cast for a view of another type, before it is listed.
    // SendHighlightedViewsBack relies on this for its own cast.
    dynamic_cast<IHighlightableView&>(view).SetFront(true);
    HighlightedViews.emplace_back(view);
}

bool TutorialHelper::IsInFront(const Component& view) const {
    return std::ranges::count(HighlightedViews, &view, &Ref<Component>::Get) > 0;
}

void TutorialHelper::SendHighlightedViewsBack() {
    for (const Ref<Component>& view : std::exchange(HighlightedViews, {})) {
        if (view) dynamic_cast<IHighlightableView&>(*view).SetFront(false);
    }
}

// ---- demonstrations

void TutorialHelper::SpawnView(std::string_view id, Vector2Int position, Vector2Int target) {
    // The new ghost is made first, so if that fails, the old one stays.
    TutorialEntityView* drag = MakeDrag(id, position, target);
    if (drag && FakeView) FakeView->Owner().Destroy();  // only one is kept, so nobody could remove the old one
    if (drag) FakeView = drag;
}

TutorialEntityView* TutorialHelper::MakeDrag(std::string_view id, Vector2Int position, Vector2Int target) {
    try {
        // An invalid target cell throws here, before anything has been spawned.
        const Vector3 destination = WorldOf(target);
        GameEntityView& view = SpawnFakeView(id, position);
        view.Visual->SetFront(true);
        auto* drag = view.Owner().Get<TutorialEntityView>();
        drag->SetData(view, destination);
        // If the start cell is empty, or its item has no view, the drag is shown without a real
        // item attached.
        if (const EntityPtr item = _map->GetEntityOnCell(position); item && item->View) drag->SetItem(*item->View);
        return drag;
    } catch (...) {
        // Errors from the config, the cells or the templates all end here, and callers see only
        // null.
        LogException(std::current_exception(), Format("the demonstration of {0}", id));
        return nullptr;
    }
}

GameEntityView& TutorialHelper::SpawnFakeView(std::string_view id, Vector2Int position) {
    const auto* config = _configs->Get<GameEntityConfig>(id);
    if (!config) throw std::invalid_argument(Format("there is no item {0}", id));
    const TemplateRef look(config->VisualPath);
    auto& view = _entityView->CopyAs<GameEntityView>({.Position = WorldOf(position)});
    view.Owner().Name = Format("Fake entity: {0}", id);
    view.IsTemp = true;
    // The visual has to be in place before the loops below, which reach its colliders and sprites
    // through the view.
    view.Visual = look->CopyAs<EntityViewVisual>({.Parent = &*view.VisualRoot, .Injector = _container});
    // The ghost takes no taps, so the player can touch what lies below it.
    for (Collider* collider : view.Owner().AllBelow<Collider>()) collider->SetEnabled(false);
    // Multiplied rather than set, so parts that are already translucent keep their proportion: 1
    // becomes 0.8, and 0.5 becomes 0.4.
    for (SpriteRenderer* picture : view.VisualRoot->AllBelow<SpriteRenderer>()) picture->Tint.A *= kGhostAlpha;
    return view;
}

Vector3 TutorialHelper::WorldOf(Vector2Int cell) const {
    if (std::optional<Vector3> position = _map->GetWorldPositionByCellIndex(cell)) return *position;
    // MakeDrag catches this, so a bad cell costs only the demonstration.
    throw std::out_of_range(Format("the cell {0} lies outside the map", cell));
}

TutorialUIView& TutorialHelper::SpawnUIView(Object& parent, Vector3 startPosition, Vector3 targetPosition,
                                            std::string_view iconPath) {
    // Nothing here keeps the view, so the caller has to remove it.
    auto& view = _uiView->CopyAs<TutorialUIView>({.Parent = &parent});
    view.SetData(startPosition, targetPosition);
    view.SetIcon(SpriteRef(iconPath));
    return view;
}

}  // namespace game
