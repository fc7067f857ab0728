/*
 * Arranges pictures on square texture pages and writes each page with its smaller levels.
 * PlacePictures must run first, as it fills in the page and position that WritePage reads. Both
 * work with cells whose size follows from the number of levels, so a picture and its gap cover
 * whole pixels even at the smallest level. Pixels are loaded from the store only while a page is
 * being written.
 */
#include "page_writer.h"

#include <algorithm>
#include <stdexcept>

#include "engine/render/rect_packer.h"
#include "engine/render/texture_pages.h"

namespace {

// Pictures start at multiples of this, so that the smallest level still keeps neighbours apart.
using engine::kPageLevels;
using engine::kPageSize;
// A cell shrinks to one pixel at the last level. With 4 levels it would be 8 pixels wide and the
// gap on each side 4.
constexpr int kCell = 1 << (kPageLevels - 1);
constexpr int kGap = kCell / 2;

// Counts the gap on both sides and rounds up. With cells of 8 and gaps of 4, 24 pixels need (24 +
// 8 + 7) / 8 = 4 cells and 25 need 5.
int Cells(int pixels) { return (pixels + 2 * kGap + kCell - 1) / kCell; }

// Averages two by two pixels.
void Halve(const uint8_t* from, int size, uint8_t* to) {
    size_t row = size_t(size) * 4;
    for (int y = 0; y < size / 2; ++y)
        for (int x = 0; x < size / 2; ++x)
            for (int channel = 0; channel < 4; ++channel) {
                // Each step in x skips two pixels of four bytes, each step in y two rows. The + 2
                // rounds to the nearest value: 0, 0, 255 and 255 give 512 / 4 = 128.
                const uint8_t* p = from + size_t(y) * 2 * row + size_t(x) * 8 + channel;
                *to++ = static_cast<uint8_t>((p[0] + p[4] + p[row] + p[row + 4] + 2) / 4);
            }
}

// Opaque up to all four corners, like a tile or a backdrop.
bool FillsItsFrame(const Picture& p) {
    // Trimming leaves one transparent pixel on each side, so a drawing of 64 pixels that is
    // visible up to its edges has a width of 66, with its corners at 1 and 64.
    if (p.Width != p.FullWidth + 2 || p.Height != p.FullHeight + 2) return false;
    auto isOpaque = [&](int x, int y) { return p.Pixels[(size_t(y) * p.Width + x) * 4 + 3] == 255; };
    return isOpaque(1, 1) && isOpaque(p.FullWidth, 1) && isOpaque(1, p.FullHeight) &&
           isOpaque(p.FullWidth, p.FullHeight);
}

// Repeats the outermost pixels over the gap around a picture, so that tiles meet without a seam at every level.
void SpreadEdges(const PlacedPicture& placed, const Picture& p, uint8_t* page) {
    // Covers all cells of the picture, including its transparent rim. The clamp maps any position
    // outside to the nearest pixel of the drawing, so -3 and 0 both read pixel 1.
    for (int y = -kGap; y < Cells(p.Height) * kCell - kGap; ++y)
        for (int x = -kGap; x < Cells(p.Width) * kCell - kGap; ++x) {
            size_t from = size_t(std::clamp(y, 1, p.FullHeight)) * p.Width + std::clamp(x, 1, p.FullWidth);
            std::copy_n(&p.Pixels[from * 4], 4, &page[(size_t(placed.Y + y) * kPageSize + placed.X + x) * 4]);
        }
}

}  // namespace

int PlacePictures(std::vector<PlacedPicture>& pictures) {
    // Pointers into the caller's vector, which keeps its order and must not grow meanwhile.
    // Pictures without visible pixels get no place and stay at page 0.
    std::vector<PlacedPicture*> tallFirst;
    for (PlacedPicture& p : pictures)
        if (p.Content.Width > 0) tallFirst.push_back(&p);
    // Tall pictures first, which usually packs tighter. Equal heights keep their order, so the
    // same input gives the same pages.
    std::stable_sort(tallFirst.begin(), tallFirst.end(),
                     [](auto* a, auto* b) { return a->Content.Height > b->Content.Height; });
    std::vector<engine::RectPacker> pages;
    for (PlacedPicture* p : tallFirst) {
        std::optional<engine::Vector2Int> place;
        // Tries the pages from the first on and moves ahead only after a failure, so Page is right
        // when the loop ends. A picture must fit on an empty page, or the loop would add pages
        // forever.
        for (p->Page = 0; !place; p->Page += !place) {
            if (p->Page == static_cast<int>(pages.size())) pages.emplace_back(kPageSize / kCell, kPageSize / kCell);
            place = pages[p->Page].Add(Cells(p->Content.Width), Cells(p->Content.Height));
        }
        p->X = place->X * kCell + kGap;
        p->Y = place->Y * kCell + kGap;
    }
    return static_cast<int>(pages.size());
}

void WritePage(const std::filesystem::path& file, int page, const std::vector<PlacedPicture>& pictures,
               const PictureStore& store) {
    // Holds all levels one after the other, the largest first. It starts with zeros, so unused
    // space is transparent.
    std::vector<uint8_t> levels(engine::PageBytes());
    for (const PlacedPicture& placed : pictures) {
        // Empty pictures also carry page 0 but have nothing to copy.
        if (placed.Page != page || placed.Content.Width == 0) continue;
        Picture picture = store.Load(placed.Key);
        size_t row = size_t(picture.Width) * 4;
        for (int y = 0; y < picture.Height; ++y)
            std::copy_n(&picture.Pixels[y * row], row, &levels[(size_t(placed.Y + y) * kPageSize + placed.X) * 4]);
        if (FillsItsFrame(picture)) SpreadEdges(placed, picture, levels.data());
    }
    uint8_t* from = levels.data();
    for (int level = 0; level < kPageLevels; ++level) {
        int size = kPageSize >> level;
        uint8_t* to = from + size_t(size) * size * 4;
        WriteCompressed(engine::LevelFileOf(file, level), from, to - from);
        // The last level has no successor; halving it would write beyond the buffer.
        if (level + 1 < kPageLevels) Halve(from, size, to);
        from = to;
    }
}
