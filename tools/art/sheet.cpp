#include "sheet.h"

#include <zstd.h>

#include <algorithm>
#include <sstream>

#include "engine/render/art_file.h"

namespace {

using engine::kSheetRim;

struct Sheet {
    int Width;
    int Height;
    std::vector<uint8_t> Pixels = std::vector<uint8_t>(size_t(Width) * Height * 4);

    uint8_t* At(int x, int y) { return &Pixels[(size_t(y) * Width + x) * 4]; }
};

// Whether it is opaque up to all four corners, like a tile or a backdrop.
bool FillsItsFrame(const Picture& p) {
    if (p.Width != p.FullWidth + 2 || p.Height != p.FullHeight + 2) return false;
    auto isOpaque = [&](int x, int y) { return p.Pixels[(size_t(y) * p.Width + x) * 4 + 3] == 255; };
    return isOpaque(1, 1) && isOpaque(p.FullWidth, 1) && isOpaque(1, p.FullHeight) &&
           isOpaque(p.FullWidth, p.FullHeight);
}

// Adds a transparent border. Around a picture that fills its frame, the border repeats the outermost pixels, so that
// tiles fit together without a gap at every level.
Sheet WithRim(const Picture& p) {
    Sheet sheet{engine::SheetSide(p.Width), engine::SheetSide(p.Height)};
    auto from = [&p](int x, int y) { return &p.Pixels[(size_t(y) * p.Width + x) * 4]; };
    if (!FillsItsFrame(p)) {
        for (int y = 0; y < p.Height; ++y) std::copy_n(from(0, y), p.Width * 4, sheet.At(kSheetRim, kSheetRim + y));
        return sheet;
    }
    for (int y = 0; y < sheet.Height; ++y)
        for (int x = 0; x < sheet.Width; ++x)
            std::copy_n(from(std::clamp(x - kSheetRim, 1, p.FullWidth), std::clamp(y - kSheetRim, 1, p.FullHeight)), 4,
                        sheet.At(x, y));
    return sheet;
}

// Averages two by two pixels.
Sheet Halved(Sheet& from) {
    Sheet half{from.Width / 2, from.Height / 2};
    for (int y = 0; y < half.Height; ++y)
        for (int x = 0; x < half.Width; ++x) {
            const uint8_t *upper = from.At(2 * x, 2 * y), *lower = from.At(2 * x, 2 * y + 1);
            for (int i = 0; i < 4; ++i)
                half.At(x, y)[i] = static_cast<uint8_t>((upper[i] + upper[i + 4] + lower[i] + lower[i + 4] + 2) / 4);
        }
    return half;
}

std::string Compressed(const std::vector<uint8_t>& bytes) {
    std::string packed(ZSTD_compressBound(bytes.size()), '\0');
    packed.resize(ZSTD_compress(packed.data(), packed.size(), bytes.data(), bytes.size(), 3));
    return packed;
}

// The pixels that are opaque, four in each hexadecimal digit. It is used to find out which picture a finger touches.
std::string OpacityOf(const Sheet& sheet) {
    std::string digits((size_t(sheet.Width) * sheet.Height + 3) / 4, '0');
    for (size_t i = 0; i < sheet.Pixels.size() / 4; ++i) {
        char& digit = digits[i / 4];
        const int value = (digit > '9' ? digit - 'a' + 10 : digit - '0') | (sheet.Pixels[i * 4 + 3] >= 128) << i % 4;
        digit = "0123456789abcdef"[value];
    }
    return digits;
}

std::string MeasuresOf(const Picture& p) {
    std::ostringstream out;
    out << p.Left << ' ' << p.FullHeight - p.Top - p.Height << ' ' << p.Width << ' ' << p.Height << ' ' << p.FullWidth
        << ' ' << p.FullHeight << ' ' << p.PivotX * float(p.FullWidth) << ' ' << p.PivotY * float(p.FullHeight) << ' '
        << p.PixelsPerUnit;
    for (float border : p.Border) out << ' ' << border;
    for (const auto& corner : p.EmptyCorners) out << ' ' << corner[0] << ' ' << corner[1];
    return out.str();
}

}  // namespace

std::string ArtFileOf(const Picture& picture) {
    Sheet sheet = WithRim(picture);
    std::string levels = Compressed(sheet.Pixels);
    for (int level = 1; level < engine::kPageLevels; ++level) {
        sheet = Halved(sheet);
        levels += Compressed(sheet.Pixels);
    }
    return MeasuresOf(picture) + ' ' + OpacityOf(sheet) + '\n' + levels;
}
