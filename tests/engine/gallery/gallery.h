#pragma once

#include <array>

#include "engine/graphics/sprite_renderer.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/template.h"
#include "engine/space/grid.h"
#include "engine/ui/widgets/scroll_view.h"

// The engine's content must begin with this folder.
inline constexpr const char* kGalleryContent = "tests/engine/gallery/content";

// Shows everything that the engine can draw, over a board of 14 by 14 cells with 150 items, after one second.
inline engine::Object& ShowGallery() {
    using namespace engine;
    constexpr int kSide = 14;
    constexpr std::array kItems{"berry_3", "berry_6", "flower_2", "flower_5", "Soft_3", "wand_2", "chest_1"};

    Object& gallery = TemplateRef("gallery/gallery")->Copy();
    Grid& grid = *gallery.GetBelow<Grid>();
    auto put = [&grid](int index, const std::string& sprite, SortingLayer layer) {
        Object& object = grid.Owner().AddChild(sprite);
        object.SetPosition(grid.CellToWorld({index % kSide, index / kSide}));
        object.SetLocalPosition(object.LocalPosition() - Vector3{0, grid.CellSize.Y / 2});
        auto& renderer = object.Add<SpriteRenderer>();
        renderer.Sprite = SpriteRef(sprite);
        renderer.Layer = layer;
    };
    for (int i = 0; i < kSide * kSide; ++i) {
        put(i, (i + i / kSide) % 2 ? "ground/grass_odd" : "ground/grass_even", SortingLayer::Default);
    }
    // 45 and the number of cells have no common factor, so no cell is used twice.
    for (int i = 0; i < 150; ++i) {
        put(i * 45 % (kSide * kSide), std::string("items/") + kItems[i % kItems.size()], SortingLayer::EntityViews);
    }
    gallery.FindBelow("Flowers")->Get<ScrollView>()->SetNormalizedPosition({0, 0.6f});
    FrameLoop::Current().RunFor(1);
    return gallery;
}
