/*
 * Compares a picture of the whole gallery with a stored one, and then tests the comparison itself.
 * The fixture starts an engine with a hidden display, builds the gallery and captures it before
 * each test body runs. Both tests rely on BlocksThatDiffer: one expects no differing block against
 * the stored file, the other expects none for added noise but at least one for each element that
 * is switched off.
 */
#include "gallery.h"

#include <cstdlib>

#include "engine/graphics/graphics.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace {

constexpr const char* kStoredGallery = "tests/engine/gallery/gallery.png";

// Drivers differ in single pixels along edges, which averages out within a block. A missing element doesn't.
int BlocksThatDiffer(const Bitmap& a, const Bitmap& b) {
    // A block has 36 pixels, so a channel may be off by 14 * 36 = 504 in sum. One pixel that is
    // off by 90 passes, a whole block that is off by 15 doesn't.
    constexpr int kBlock = 6, kTolerance = 14;
    int count = 0;
    // Only full blocks count: a rest of fewer than 6 pixels at the right or lower border is not
    // compared.
    for (int top = 0; top + kBlock <= a.Height; top += kBlock) {
        for (int left = 0; left + kBlock <= a.Width; left += kBlock) {
            int sums[3] = {};
            for (int i = 0; i < kBlock * kBlock; ++i) {
                int x = left + i % kBlock, y = top + i / kBlock;
                // The differences keep their sign, so lighter and darker pixels cancel out. Alpha
                // is left out.
                for (int channel = 0; channel < 3; ++channel)
                    sums[channel] += a.At(x, y)[channel] - b.At(x, y)[channel];
            }
            count += std::ranges::any_of(sums, [](int sum) { return std::abs(sum) > kTolerance * kBlock * kBlock; });
        }
    }
    return count;
}

class GalleryTest : public testing::Test {
protected:
    // The order of these members matters: the engine needs the data folder's path, the gallery
    // needs the engine, and the picture needs the gallery.
    RecordedLog Log;
    TemporaryFolder Data;
    engine::Engine Engine{{.DataFolder = Data.Path(), .ExtraContent = {kGalleryContent}, .Output = Display::Hidden}};
    Object& Gallery = ShowGallery();
    Bitmap Picture = Graphics::Current().Capture();
};

TEST_F(GalleryTest, LooksLikeItsStoredPicture) {
    EXPECT_EQ(Log.Take(), "");
    // Storing comes before reading, so such a run compares the new picture with itself.
    if (std::getenv("STORE_PICTURES")) Picture.WritePng(kStoredGallery);
    Bitmap stored = Bitmap::ReadPng(kStoredGallery);
    // The comparison takes its bounds from the first picture alone, so the sizes must be checked
    // before it.
    ASSERT_EQ(stored.Pixels.size(), Picture.Pixels.size());
    if (int blocks = BlocksThatDiffer(Picture, stored); blocks > 0) {
        Picture.WritePng("build/gallery.png");
        FAIL() << blocks << " blocks of build/gallery.png differ from " << kStoredGallery
               << ". If the new picture is right, run this test with STORE_PICTURES=1.";
    }
}

TEST_F(GalleryTest, TheComparisonForgivesNoiseButNoMissingElement) {
    Bitmap noisy = Picture;
    for (size_t i = 0; i < noisy.Pixels.size(); ++i) {
        // The errors run from -1 to 5, and every 148th byte gets 90. The small ones add up to at
        // most 180 in a block's channel, far below the limit of 504.
        int error = i % 148 == 0 ? 90 : static_cast<int>(i % 7) - 1;
        noisy.Pixels[i] = static_cast<uint8_t>(std::clamp(noisy.Pixels[i] + error, 0, 255));
    }
    EXPECT_EQ(BlocksThatDiffer(Picture, noisy), 0);

    for (const char* name :
         {"items/wand_2", "Grey", "Handle", "Arrow", "Faded", "Lifted", "Rich", "Title", "Particles"}) {
        Gallery.FindBelow(name)->SetActive(false);
        Bitmap without = Graphics::Current().Capture();
        // The exchange hands over the previous picture and keeps the new one. Elements stay off,
        // so each is compared with the picture in which only the earlier ones were missing.
        EXPECT_GT(BlocksThatDiffer(std::exchange(Picture, without), without), 0) << name;
    }
}

}  // namespace
