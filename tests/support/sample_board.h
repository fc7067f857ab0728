/*
 * Builds a still picture of a board out of sprites and returns the camera that looks at it. One
 * pass over the cells lays the ground, then semifog or fog, then perhaps an item. All choices are
 * computed from the cell's x and y and nothing is random, so each call gives the same picture. The
 * scene owns the objects, so the camera reference is good only as long as the scene.
 */
#pragma once

#include <array>
#include <string>

#include "engine/graphics/camera.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/scenes.h"
#include "engine/space/grid.h"

// An island of 14 by 14 cells with 150 items, made of the game's art but without the game: sea, shore, grass, mist and
// fog. The camera is set as at the start.
inline engine::Camera& AddSampleBoard(engine::Scene& scene) {
    using namespace engine;
    constexpr int kSide = 14;
    constexpr std::array kItems{"berry_1", "berry_3", "berry_6", "flower_2", "flower_4",       "flower_7",   "Soft_2",
                                "Soft_5",  "chest_2", "wand_3",  "worker",   "bush_berry_1_3", "well_wish_1"};
    Object& board = scene.Add("Board");
    const Grid& grid = board.Add<Grid>();
    auto show = [&](const std::string& picture, Vector3 place, SortingLayer layer, int order) -> SpriteRenderer& {
        auto& renderer = board.AddChild(picture).Add<SpriteRenderer>();
        renderer.Owner().SetPosition(place);
        renderer.Sprite = SpriteRef(picture);
        renderer.Layer = layer;
        renderer.Order = order;
        return renderer;
    };
    auto& sea = show("white", {}, SortingLayer::Background, 0);
    sea.Mode = SpriteMode::Endless;
    sea.Tint = {0.2f, 0.7f, 0.85f};
    // Makes the picture six units wide whatever its own size: one that is 2 units wide gets a
    // scale of 3. Only the width is measured, so the height fits as well only if the picture is
    // square.
    sea.Owner().SetLocalScale(Vector3{6, 6, 1} / sea.Sprite->SizeInUnits().X);
    int items = 0;
    for (int x = 0; x < kSide; ++x) {
        for (int y = 0; y < kSide; ++y) {
            // Rows count downwards, so y = 0 is grid row -1. The step of half a cell height leads
            // from the cell's corner point to its middle.
            Vector3 centre = grid.CellToWorld({x, -y - 1}) - Vector3{0, grid.CellSize.Y / 2};
            bool isShore = x == 0 || y == 0 || x == kSide - 1 || y == kSide - 1;
            if (isShore) show("ground/shore_foam", centre, SortingLayer::Default, 1);
            if (isShore) show("ground/shore_turf", centre, SortingLayer::Default, 2);
            show((x + y) % 2 == 0 ? "ground/grass_even" : "ground/grass_odd", centre, SortingLayer::Default, 10);
            // Columns 0 to 8 are open, 9 to 11 lie under semifog, and 12 and 13 under full fog.
            bool isHidden = x > 11, isLocked = x > 8;
            if (isLocked && !isHidden) show("ground/semifog", centre, SortingLayer::Default, 11);
            if (isHidden) show("ground/fog_common", centre, SortingLayer::EntityViews, 0);
            // The order of the tests matters, as only cells that pass the first two are counted.
            // The 12 columns without fog have 168 cells, 17 of them fall out by the pattern, and
            // of the 151 left the last, 11:13, is refused, which makes exactly 150 items.
            if (isHidden || (x * 3 + y) % 10 == 0 || ++items > 150) continue;
            // Spreads the 13 pictures without a visible pattern: cell 1:2 gives 5 + 4 = 9, which
            // is "wand_3".
            auto& item = show(std::string("items/") + kItems[(x * 5 + y * y) % kItems.size()], centre,
                              SortingLayer::EntityViews, 0);
            item.Material = MaterialRef(isLocked ? "Blocked" : "Default");
        }
    }
    auto& camera = scene.Add("Camera").Add<Camera>();
    camera.OrthographicSize = 11;
    camera.Owner().SetPosition({21.7f, 0, -10});
    return camera;
}
