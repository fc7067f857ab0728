/*
 * Compares what the player sees with what a tap selects, for all the kinds in the shipped config
 * that pass the filters of each test. Opaque pixels of the sprites say what is seen, and the
 * selection service or the collider pick says what is hit. One test scans a grid of points over a
 * crowded spot, and the other checks the fingertip of the tutorial hand. Both place the things on
 * the same cell, one kind after the other.
 */
#include "engine/graphics/graphics.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/render/sprite_library.h"
#include "engine/scene/object.h"
#include "engine/space/collider.h"
#include "map/grid/cell_block.h"
#include "map/i_map.h"
#include "map/selection_service.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "support/game_fixture.h"
#include "tutorial/i_tutorial_helper.h"

namespace game {
namespace {

using namespace engine;

using TapsOnPictures = GameTest;

constexpr float kStep = 0.1f;

const SpriteRenderer& PictureOf(const GameEntity& entity) {
    return *entity.View->Visual->Owner().GetBelow<SpriteRenderer>();
}

bool ShowsAt(const GameEntity& entity, Vector2 point) {
    const SpriteRenderer& picture = PictureOf(entity);
    // The point is first brought into the picture's own space, then scaled from units to pixels.
    // The pivot is added because local zero lies at the pivot, while pixels are counted from the
    // sprite's corner.
    const Vector2 pixel = picture.Owner().FromWorld(point) * picture.Sprite->PixelsPerUnit + picture.Sprite->Pivot;
    return Graphics::Current().Sprites().IsOpaqueAt(*picture.Sprite, pixel);
}

bool FillsAFingersBreadth(const GameEntity& entity, Vector2 point) {
    // Probes 5 x 5 points from -0.2 to 0.2 around the given one. A single transparent point is
    // enough to fail, so thin parts and edges don't count as something a finger could aim at.
    for (Vector2Int way : CellBlock{{-2, -2}, {5, 5}})
        if (!ShowsAt(entity, point + Vector2{way.X * kStep, way.Y * kStep})) return false;
    return true;
}

// Each kind of thing is put in front of three bricks. The visible part of a thing must belong to that thing, whatever
// is behind or in front of it.
TEST_F(TapsOnPictures, ATapGoesToWhatIsSeenThere) {
    constexpr Vector2Int kFront{6, 6}, kBehind[] = {{6, 5}, {7, 5}, {7, 6}};
    const Vector2 place = Get<IMap>().GetWorldPositionByCellIndex(kFront)->XY();
    auto touched = [this](Vector2 point) { return Get<SelectionService>().GetCellPositionFromWorld(point, true).Cell; };
    ClearBoard(Game);
    Entities bricks;
    for (Vector2Int cell : kBehind) bricks.push_back(PutEntity(Game, cell, "house_bakery_1"));

    int kinds = 0;
    for (const auto* kind : Get<IConfigManager>().Get<GameEntityConfig>()) {
        if (kind->SizeX > 1 || kind->SizeY > 1 || kind->VisualPath.empty()) continue;
        const EntityPtr front = PutEntity(Game, kFront, kind->Id);
        const auto* collider = front->View->Visual->Owner().Get<Collider>();
        // Only colliders that follow the picture can keep the promise tested here. The kinds are
        // counted after this filter, so the final check notices if hardly any are left.
        if (!collider || collider->Shape != ColliderShape::Picture) continue;
        ++kinds;
        int lost = 0, lostBehind = 0;
        for (Vector2Int step : CellBlock{{-14, -6}, {28, 36}}) {
            const Vector2 point = place + Vector2{step.X * kStep, step.Y * kStep};
            if (ShowsAt(*front, point)) {
                // The test adds 1 when it is true. A miss near an edge is forgiven, as the front
                // thing has to fill the whole breadth around the point.
                lost += FillsAFingersBreadth(*front, point) && touched(point) != kFront;
                continue;
            }
            // Reached only where the front thing is transparent, so a brick may show through. A
            // point can belong to one brick only: if two of them filled the same breadth, one
            // would count as lost.
            for (const EntityPtr& brick : bricks)
                lostBehind += FillsAFingersBreadth(*brick, point) && touched(point) != brick->Position();
        }
        EXPECT_EQ(lost, 0) << kind->Id;
        EXPECT_EQ(lostBehind, 0) << "behind " << kind->Id;
    }
    EXPECT_GT(kinds, 100);
}

// The tap that the hand shows must hit the thing, however large it is and whatever is around it.
TEST_F(TapsOnPictures, AHandShowsATapThatIsTheThingsOwn) {
    constexpr Vector2Int kFront{6, 6};
    auto& hands = Get<ITutorialHelper>();
    int kinds = 0;
    for (const auto* kind : Get<IConfigManager>().Get<GameEntityConfig>()) {
        if (kind->VisualPath.empty()) continue;
        ClearBoard(Game);
        // Crowds the sides of the thing. For a size of 1 x 1 the chests stand on {7, 6}, {7, 7},
        // {6, 5} and {7, 5}, and the character below on {5, 7}.
        for (int i = 0; i <= kind->SizeX; ++i) {
            PutEntity(Game, kFront + Vector2Int{kind->SizeX, i}, "chest_1");
            PutEntity(Game, kFront + Vector2Int{i, -1}, "chest_1");
        }
        PutEntity(Game, kFront + Vector2Int{-1, kind->SizeY}, "char_bruno");
        const EntityPtr thing = PutEntity(Game, kFront, kind->Id);
        const auto* picture = thing->View->Owner().GetBelow<Collider>();
        const Vector2 place = thing->View->Owner().Position().XY();
        auto isHidden = [&] {  // except for a narrow strip
            int seen = 0;
            for (Vector2Int step : CellBlock{{-14, -6}, {28, 36}})
                seen += PickCollider(place + Vector2{step.X * kStep, step.Y * kStep}) == picture;
            // The grid has 28 x 36 = 1008 points. With fewer than 10 of them on the thing, there
            // is no fair spot for the hand to show.
            return seen < 10;
        };
        // The hand may be attached to the entity itself or to the root of its visuals, and both
        // must lead to a good tap.
        for (Object* target : {&thing->View->Owner(), thing->View->VisualRoot.Get()}) {
            const Ref<TutorialMarker> hand = hands.ShowWorldMarker(*target, {0, 0.5f}, 0);
            const Vector3 fingertip = hand->Owner().FindBelow("Tip")->Position();
            const auto touched = Get<SelectionService>().GetCellPositionFromWorld(fingertip, true).Cell;
            // The scan for hidden things runs only when the tap has missed, which keeps the usual
            // case quick.
            EXPECT_TRUE(touched == kFront || isHidden()) << kind->Id;
            if (thing->Type == EntityType::House) {
                EXPECT_EQ(PickCollider(fingertip.XY())->Owner().Name, "Picture") << "its plot, not " << kind->Id;
            }
            // Removed before the next target is tried, so that two hands never show at once.
            hands.DestroyWorldMarker(hand);
        }
        ++kinds;
    }
    EXPECT_GT(kinds, 100);
}

}  // namespace
}  // namespace game
