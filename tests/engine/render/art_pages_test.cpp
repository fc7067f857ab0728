/*
 * Draws small frames of plain grey pictures and reads the pixels back, to check which pictures the
 * pages hold and which leave when room is short. The fixture writes a folder of art, opens it and
 * draws in a hidden window; as the grey of a picture stands for its name, a wrong or missing one
 * shows up as a wrong column. ExpectShown checks a single frame, ShowUntilFetched repeats that
 * until fetching is over, and SentFor places and sends without drawing.
 */
#include "engine/render/art_pages.h"

#include <gtest/gtest.h>
#include <zstd.h>

#include <thread>

#include "engine/render/art_file.h"
#include "engine/render/draw_sprite.h"
#include "engine/render/renderer.h"
#include "engine/render/sprite_library.h"
#include "engine/strings/format.h"
#include "engine/window/window.h"
#include "support/recorded_log.h"
#include "support/temporary_folder.h"

using namespace engine;

namespace {

// Pictures of a single grey each. Four of them fill a page; the sky fills one alone, and the sea half of one.
class ArtPagesTest : public testing::Test {
protected:
    static Vector2Int SheetSizeOf(std::string_view name) {
        return {name.starts_with("scenery/") ? kPageSize : kPageSize / 2,
                name == "scenery/sky" ? kPageSize : kPageSize / 2};
    }
    static constexpr std::array kNames{"events/fair/host", "events/fair/tent", "items/a",       "items/b",
                                       "items/c",          "items/d",          "items/e",       "items/egg_1",
                                       "items/egg_2",      "maps/Zoo/cage",    "maps/Zoo/lion", "scenery/sea",
                                       "scenery/sky"};
    using Names = std::vector<std::string_view>;

    // The place in kNames gives the grey: items/a is the third, so 20 + 19 * 2 = 58, and the last
    // one gets 248. This keeps them apart from one another, from black and from white. A
    // fourteenth name would get 267, which no longer fits into a byte.
    static int GreyOf(std::string_view name) {
        return 20 + 19 * static_cast<int>(std::find(kNames.begin(), kNames.end(), name) - kNames.begin());
    }

    // Writes a file for each picture, with its levels packed one behind the other from the finest
    // on, and a line for it in the table. It runs while _sprites is being made, so of the members
    // it may use only those declared before, such as _folder.
    std::filesystem::path WriteArt() {
        std::string table;
        for (const char* name : kNames) {
            std::string file = "measures\n";
            for (int level = 0; level < kPageLevels; ++level) {
                std::string pixels(SheetBytes(SheetSizeOf(name), level), static_cast<char>(GreyOf(name)));
                std::string packed(4096, '\0');
                // If 4096 bytes were too few, the call would return an error code, which is a huge
                // number as a size, and resize would throw.
                packed.resize(ZSTD_compress(packed.data(), packed.size(), pixels.data(), pixels.size(), 1));
                file += packed;
            }
            _folder.Write(Format("{0}.sheet", GreyOf(name)), file);
            const auto [width, height] = SheetSizeOf(name);
            table += Format("{0} {1}.sheet 0 0 {2} {3} {2} {3} 0 0 100 0 0 0 0 0 0 0 0 0 0 0 0 {4}\n", name,
                            GreyOf(name), width - kSheetStep, height - kSheetStep,
                            std::string((SheetBytes({width, height}, kPageLevels - 1) / 4 + 3) / 4, 'f'));
        }
        _folder.Write("pictures.txt", table);
        return _folder.Path();
    }

    // One frame with the pictures side by side, and white at its right end.
    void Collect(const Names& names) {
        _list.Begin({64, 64});
        // Columns are 8 wide and the eighth belongs to white, so a frame has room for seven names.
        for (float x = 0; std::string_view name : names)
            DrawStretched(_list, {}, {}, {8 * x++, 0, 8, 64}, *_sprites.Find(name), {});
        DrawStretched(_list, {}, {}, {56, 0, 8, 64}, *_sprites.White(), {});
    }
    // The number of pictures that are sent to the card for such a frame.
    int SentFor(const Names& names) {
        Collect(names);
        std::vector<Quad> frame(_list.QuadCount());
        _list.WriteSorted(frame.data());
        // Place has to come first, as it settles what the frame needs; Send then hands over the
        // uploads, which are only counted here.
        _art.Place(frame);
        int sent = 0;
        _art.Send([&sent](const ArtPages::Upload&) { ++sent; });
        return sent;
    }
    // Returns the grey of each column.
    std::vector<int> Draw(const Names& names) {
        Collect(names);
        _renderer.Draw(_list, {0, 0, 0});
        Bitmap image = _renderer.Capture();
        std::vector<int> greys;
        // Reads the middle of the columns: 4, 12 and so on up to 60.
        for (int x = 4; x < 64; x += 8) greys.push_back(image.At(x, 32)[0]);
        return greys;
    }
    void ExpectShown(const Names& names) {
        // Columns without a picture stay 0, the black that Draw clears to.
        std::vector<int> greys(8);
        std::ranges::transform(names, greys.begin(), GreyOf);
        greys.back() = 255;
        EXPECT_EQ(Draw(names), greys);
    }
    // The frames drawn in the meantime have to be right as well, not just the last one. At least
    // one is drawn even if nothing is being fetched.
    void ShowUntilFetched(const Names& names) {
        do {
            ExpectShown(names);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        } while (_art.IsFetching());
    }

    // The order of these members matters: _sprites opens the folder that WriteArt has just filled,
    // and _renderer is given the window, art and pages made before it. They are destroyed the
    // other way round, so _log outlasts the others.
    RecordedLog _log;
    TemporaryFolder _folder;
    Window _window{{.Size = {64, 64}, .Hidden = true}};
    SpriteLibrary _sprites{WriteArt()};
    ArtPages _art{_sprites, 1};
    RunningPages _pages{kPageSize / 2};
    Renderer _renderer{_window, _art, _pages};
    DrawList _list;
};

TEST_F(ArtPagesTest, APictureIsThereInItsFirstFrameInThePlaceOfTheOldest) {
    EXPECT_FALSE(_art.IsLoaded("items/a"));
    ExpectShown({"items/a", "items/b", "items/c", "items/d"});
    ExpectShown({"items/a", "items/c", "items/d"});
    // The page is full, and b was last shown one frame before the others, so b makes way for e.
    ExpectShown({"items/e"});
    EXPECT_FALSE(_art.IsLoaded("items/b"));
    EXPECT_TRUE(_art.IsLoaded("items/a"));
    // Now d has to go to let b in: a and c were last shown in the same frame as d, but this one
    // needs them.
    ExpectShown({"items/b", "items/e", "items/a", "items/c"});
    EXPECT_EQ(_art.PageCount(), 1);
}

TEST_F(ArtPagesTest, OnlyAFrameThatNeedsMorePagesGetsThem) {
    ExpectShown({"items/a", "items/b"});
    ExpectShown({"items/c", "items/d", "items/e", "items/a", "items/b"});
    const int pages = _art.PageCount();
    EXPECT_GT(pages, 1);
    // One at a time, the pictures find room by taking the place of older ones, so no page is
    // added.
    for (const char* name : kNames) ShowUntilFetched({name});
    EXPECT_EQ(_art.PageCount(), pages);
}

// One page is full; the fifth picture needs a second one, and the sky a page for itself.
const std::vector<std::vector<std::string_view>> kFullerAndFuller = {
    {"items/a", "items/b", "items/c", "items/d"},
    {"items/a", "items/b", "items/c", "items/d", "items/e"},
    {"items/a", "items/e", "scenery/sky"},
};

TEST_F(ArtPagesTest, WhatIsShownIsNeverLoadedAgainToMakeRoom) {
    std::vector<int> sent;
    for (const Names& names : kFullerAndFuller) sent.push_back(SentFor(names));
    // Four new pictures, then only e, then only the sky. The sky needs an empty page, but a and e,
    // still shown, are not sent again for it.
    EXPECT_EQ(sent, (std::vector{4, 1, 1}));
}

TEST_F(ArtPagesTest, PicturesMoveTogetherBeforeThereAreMorePages) {
    for (const Names& names : kFullerAndFuller) ExpectShown(names);
    // The first page holds a and the second e. Only if they end up on one page is the other free
    // for the sky; otherwise there would be three.
    EXPECT_EQ(_art.PageCount(), 2);
}

TEST_F(ArtPagesTest, PicturesMoveTogetherWithinAPage) {
    ExpectShown({"items/a"});
    ExpectShown({"items/a", "items/b"});
    ExpectShown({"items/a", "items/b", "items/c"});
    // The two remaining ones are in opposite corners, but the sea needs half of the page.
    ExpectShown({"items/b", "items/c", "scenery/sea"});
    EXPECT_EQ(_art.PageCount(), 1);
    // Smaller sides call for coarser levels, so this checks that more than the finest one is right
    // after the move.
    for (float side : {1024.0f, 512.0f, 256.0f, 64.0f}) {
        _list.Begin({64, 64});
        DrawStretched(_list, {}, {}, {0, 0, side, side}, *_sprites.Find("items/c"), {});
        _renderer.Draw(_list, {0, 0, 0});
        const Bitmap image = _renderer.Capture();
        for (int i = 0; i < 64; ++i) EXPECT_EQ(image.At(i, i)[0], GreyOf("items/c")) << side << ", " << i;
    }
}

TEST_F(ArtPagesTest, AGroupComesWithItsFirstPictureAndGoesWhenItIsLeft) {
    // The host comes along with the tent, and egg_2 with egg_1. Together these four fill the page.
    ShowUntilFetched({"events/fair/tent", "items/egg_1"});
    EXPECT_TRUE(_art.IsLoaded("events/fair/host"));
    EXPECT_TRUE(_art.IsLoaded("items/egg_2"));
    ExpectShown({"events/fair/host", "items/egg_2"});

    // Placing empty frames makes time pass for the pages without drawing. After that many, the
    // whole group of the fair is dropped, while the eggs stay.
    for (int frame = 0; frame < ArtPages::kFramesUntilLeft; ++frame) _art.Place({});
    EXPECT_FALSE(_art.IsLoaded("events/fair/host"));
    EXPECT_FALSE(_art.IsLoaded("events/fair/tent"));
    EXPECT_TRUE(_art.IsLoaded("items/egg_2"));
}

TEST_F(ArtPagesTest, FetchingAheadPushesNothingOutThatWasJustShown) {
    ExpectShown({"items/a", "items/b", "items/c"});
    _art.FetchAhead("maps/Zoo/");
    // A quarter of the page is free and goes to the cage. The lion could only come in for a
    // picture that was just shown, so it is left out.
    ShowUntilFetched({});
    for (const char* name : {"items/a", "items/b", "items/c", "maps/Zoo/cage"})
        EXPECT_TRUE(_art.IsLoaded(name)) << name;
    EXPECT_FALSE(_art.IsLoaded("maps/Zoo/lion"));
    _art.Free("maps/Zoo/");
    EXPECT_FALSE(_art.IsLoaded("maps/Zoo/cage"));
    // Unlike fetching ahead, a frame that shows the lion has it at once.
    ExpectShown({"maps/Zoo/lion", "items/a"});
}

TEST_F(ArtPagesTest, ADamagedFileIsReportedAndShowsNothing) {
    // The library is already open, but the file of a picture is read only when the picture is
    // needed, so the change still counts. The line of measures is kept; what follows can't be
    // unpacked.
    _folder.Write(Format("{0}.sheet", GreyOf("items/a")), "measures\nrubbish");
    EXPECT_EQ(Draw({"items/a", "items/b"}), (std::vector{0, GreyOf("items/b"), 0, 0, 0, 0, 0, 255}));
    EXPECT_NE(_log.Take().find("items/a"), std::string::npos);
}

}  // namespace
