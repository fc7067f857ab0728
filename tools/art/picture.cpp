#include "picture.h"

#include <librsvg/rsvg.h>

#include <algorithm>
#include <cmath>
#include <memory>
#include <pugixml.hpp>
#include <sstream>
#include <stdexcept>

#include "engine/render/texture_pages.h"

namespace {

// The number of a drawing's user units in one unit of the world. The UI uses user units.
constexpr float kUserUnitsPerUnit = 100;

// Pixels per user unit if the drawing doesn't tell. A phone shows the board at up to twice its drawn size, but that
// many pixels aren't worth the memory.
float DefaultScale(const std::string& folder) {
    return folder == "items" || folder == "ground" || folder == "fx" ? 1.3f : 1.0f;
}

std::vector<float> Numbers(const pugi::xml_node& root, const char* attribute, size_t count) {
    std::vector<float> numbers;
    std::string text = root.attribute(attribute).as_string();
    std::replace(text.begin(), text.end(), ',', ' ');
    std::istringstream in(text);
    for (float number; in >> number;) numbers.push_back(number);
    if (!text.empty() && numbers.size() != count)
        throw std::runtime_error(std::string(attribute) + " needs " + std::to_string(count) + " numbers: \"" + text +
                                 "\"");
    return numbers;
}

void Check(bool done, GError* error) {
    if (done) return;
    std::string reason = error ? error->message : "unknown reason";
    g_clear_error(&error);
    throw std::runtime_error(reason);
}

struct Pixels {
    int Width;
    int Height;
    std::vector<uint32_t> Colors;  // In cairo's format: opacity in the highest byte, then red, green, blue.
};

Pixels Rasterise(const std::string& svg, int width, int height) {
    Pixels pixels{width, height, std::vector<uint32_t>(size_t(width) * height)};
    GError* error = nullptr;
    std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> handle(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error), g_object_unref);
    Check(handle != nullptr, error);
    std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface(
        cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(pixels.Colors.data()), CAIRO_FORMAT_ARGB32,
                                            width, height, width * 4),
        cairo_surface_destroy);
    std::unique_ptr<cairo_t, decltype(&cairo_destroy)> context(cairo_create(surface.get()), cairo_destroy);
    RsvgRectangle area{0, 0, double(width), double(height)};
    bool done = rsvg_handle_render_document(handle.get(), context.get(), &area, &error);
    Check(done, error);
    cairo_surface_flush(surface.get());
    return pixels;
}

// Copies the part that isn't transparent, with one transparent pixel around it for smooth edges.
void Trim(const Pixels& pixels, Picture& picture) {
    int left = pixels.Width, right = -1, top = pixels.Height, bottom = -1;
    for (int y = 0; y < pixels.Height; ++y)
        for (int x = 0; x < pixels.Width; ++x)
            if (pixels.Colors[size_t(y) * pixels.Width + x] >> 24) {
                left = std::min(left, x), right = std::max(right, x);
                top = std::min(top, y), bottom = y;
            }
    if (right < 0) return;
    picture.Left = left - 1;
    picture.Top = top - 1;
    picture.Width = right - left + 3;
    picture.Height = bottom - top + 3;
    picture.Pixels.resize(size_t(picture.Width) * picture.Height * 4);
    for (int y = top; y <= bottom; ++y)
        for (int x = left; x <= right; ++x) {
            uint32_t color = pixels.Colors[size_t(y) * pixels.Width + x];
            uint8_t* pixel = &picture.Pixels[(size_t(y - picture.Top) * picture.Width + (x - picture.Left)) * 4];
            pixel[0] = static_cast<uint8_t>(color >> 16);
            pixel[1] = static_cast<uint8_t>(color >> 8);
            pixel[2] = static_cast<uint8_t>(color);
            pixel[3] = static_cast<uint8_t>(color >> 24);
        }
}

// The largest transparent triangle in a corner. It reaches at most to the middle of both sides.
std::array<int, 2> EmptyCorner(const Picture& picture, bool isRight, bool isTop) {
    constexpr int kMargin = 3;  // the smaller levels blur this far
    std::vector<int> clear;     // pixels from the side, for each row from the corner
    for (int row = 0; row < picture.Height / 2 + kMargin && row < picture.Height; ++row) {
        const uint8_t* pixels = &picture.Pixels[size_t(isTop ? row : picture.Height - 1 - row) * picture.Width * 4];
        int run = 0;
        while (run < picture.Width && pixels[(isRight ? picture.Width - 1 - run : run) * 4 + 3] == 0) ++run;
        clear.push_back(run);
    }
    std::array<int, 2> best{};
    for (int height = 1; height <= picture.Height / 2; ++height) {
        int width = picture.Width / 2;
        for (int row = 0; row < static_cast<int>(clear.size()) && row - kMargin < height; ++row)
            width = std::min(width, std::max(clear[row] - kMargin, 0) * height / (height - std::max(row - kMargin, 0)));
        if (width * height > best[0] * best[1]) best = {width, height};
    }
    return best;
}

}  // namespace

Picture DrawPicture(const std::string& svg, const std::string& folder) {
    pugi::xml_document document;
    auto parsed = document.load_buffer(svg.data(), svg.size());
    if (!parsed) {
        auto line = 1 + std::count(svg.begin(), svg.begin() + parsed.offset, '\n');
        throw std::runtime_error("line " + std::to_string(line) + ": " + parsed.description());
    }
    pugi::xml_node root = document.document_element();

    auto box = Numbers(root, "viewBox", 4);
    float width = box.empty() ? root.attribute("width").as_float() : box[2];
    float height = box.empty() ? root.attribute("height").as_float() : box[3];
    if (!(width > 0 && height > 0)) throw std::runtime_error("the drawing has no viewBox");

    float scale = root.attribute("data-scale").as_float(DefaultScale(folder));
    if (!(scale > 0)) throw std::runtime_error("data-scale must be greater than 0");
    // A drawing that is too large for a page gets fewer pixels, but keeps its size in the game.
    scale = std::min(scale, float(engine::kPageSize - 16) / std::max(width, height));

    Picture picture;
    picture.FullWidth = static_cast<int>(std::ceil(width * scale - 0.01f));
    picture.FullHeight = static_cast<int>(std::ceil(height * scale - 0.01f));
    picture.PixelsPerUnit = kUserUnitsPerUnit * scale;
    if (auto pivot = Numbers(root, "data-pivot", 2); !pivot.empty())
        picture.PivotX = pivot[0], picture.PivotY = pivot[1];
    if (auto border = Numbers(root, "data-border", 4); !border.empty())
        for (int i = 0; i < 4; ++i) picture.Border[i] = border[i] * scale;
    Trim(Rasterise(svg, picture.FullWidth, picture.FullHeight), picture);
    picture.EmptyCorners = {EmptyCorner(picture, false, false), EmptyCorner(picture, true, false),
                            EmptyCorner(picture, true, true), EmptyCorner(picture, false, true)};
    return picture;
}
