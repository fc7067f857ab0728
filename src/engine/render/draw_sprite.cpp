/*
 * Turns sprites into quads for a DrawList: at natural size, clipped, stretched, nine-sliced, tiled
 * or partly filled. A corner pairs a point on the screen with a pixel of the picture, and CornerOf
 * packs the two with the paint into a vertex. DrawSprite calls it directly; the other drawing
 * functions go through PartWriter, whose AddRect cuts off the transparent border, so that they can
 * calculate with the whole picture. Picture pixels count upwards from the lower left, but sheet
 * positions count downwards from the upper left.
 */
#include "engine/render/draw_sprite.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/render/clip_quad.h"

namespace engine {
namespace {

// Draws parts of a picture, given in its pixels, at positions in the object's own space.
class PartWriter {
public:
    PartWriter(DrawList& list, DrawOrder order, const Affine& toScreen, const Sprite& sprite, const Paint& paint)
        : _list(list), _order(order), _toScreen(toScreen), _sprite(sprite), _paint(paint) {}

    Vertex Corner(Vector2 place, Vector2 pixel) const {
        return CornerOf(_sprite, pixel, _toScreen.Point(place), _paint);
    }

    // Leaves out the transparent border of the picture.
    void AddRect(const Rect& area, const Rect& pixels) {
        Rect shown = pixels.Intersection(_sprite.Rectangle);
        // If something is shown, `pixels` has a width and a height too, so the divisions below are
        // not by zero.
        if (shown.Empty() || area.Empty()) return;
        // The scale comes from the uncut rectangles, so the cut does not move the picture. With
        // 100 pixels on a width of 200 and pixels 10 to 90 visible, the scale is 2 and the quad
        // reaches from 20 to 180.
        Vector2 scale = {area.Width / pixels.Width, area.Height / pixels.Height};
        Vector2 low = area.Position() + (shown.Position() - pixels.Position()) * scale;
        Vector2 high = low + shown.Size() * scale;
        _list.Add(_order, Quad{Corner(low, shown.Position()), Corner({high.X, low.Y}, {shown.Right(), shown.Bottom()}),
                               Corner(high, {shown.Right(), shown.Top()}),
                               Corner({low.X, high.Y}, {shown.Left(), shown.Top()})});
    }

    void Add(const Quad& quad) { _list.Add(_order, quad); }

private:
    // Apart from the order, these are references, so a writer must not outlive the arguments of
    // the function that creates it.
    DrawList& _list;
    DrawOrder _order;
    const Affine& _toScreen;
    const Sprite& _sprite;
    const Paint& _paint;
};

// Includes the transparent border, unlike the sprite's Rectangle.
Rect WholePicture(const Sprite& sprite) { return Rect::FromCorners({}, Vector2(sprite.TextureSize)); }

// Draws a sector of the area between two angles, both clockwise from the top. It must not contain a corner of the area,
// so that it needs no more than four points.
void AddWedge(PartWriter& parts, const Rect& area, const Rect& pixels, float from, float to) {
    auto edge = [](float angle) {
        // Sine comes first because the angle starts at the top and goes clockwise. Dividing by the
        // longer component moves the point from the circle out to the square's edge: 90 degrees
        // gives {1, 0.5}, the middle of the right side, and 45 degrees gives the upper right
        // corner.
        Vector2 direction{std::sin(angle), std::cos(angle)};
        return direction / std::max(std::abs(direction.X), std::abs(direction.Y)) * 0.5f + Vector2{0.5f, 0.5f};
    };
    auto corner = [&](Vector2 part) {
        return parts.Corner(area.Position() + area.Size() * part, pixels.Position() + pixels.Size() * part);
    };
    Vertex end = corner(edge(to));
    parts.Add({corner({0.5f, 0.5f}), corner(edge(from)), end, end});
}

void DrawRoundFill(PartWriter& parts, const Rect& area, const Rect& pixels, const Fill& fill, float amount) {
    constexpr float kTurn = 2 * std::numbers::pi_v<float>;
    constexpr float kEighth = kTurn / 8;
    float start = fill.StartDegrees / 360 * kTurn;
    // The sectors are added clockwise in both cases. A quarter counterclockwise from the top
    // therefore runs from -90 to 0 degrees.
    if (fill.Direction == Fill::Way::CounterClockwise) start -= amount * kTurn;
    float end = start + amount * kTurn;
    // Split at the corners of the area.
    for (float from = start; from < end - 1e-5f;) {
        // The corners lie at 45 degrees plus multiples of 90, and this finds the next one after
        // `from`: 0 leads to 45, and 45 to 135. Without the small addition, a `from` rounded to
        // just below a corner could find the same corner again, and the loop would not advance.
        float corner = (std::floor((from - kEighth) / (2 * kEighth) + 1e-4f) + 1) * 2 * kEighth + kEighth;
        float to = std::min(end, corner);
        AddWedge(parts, area, pixels, from, to);
        from = to;
    }
}

}  // namespace

Vertex CornerOf(const Sprite& sprite, Vector2 pixel, Vector2 screen, const Paint& paint) {
    // Adding a half rounds to the nearest step. The 16 bits hold 32nds of a pixel, so a position
    // on the sheet must be at least 0 and below 2048 pixels. V is flipped: with SheetY 100 and the
    // rectangle's top at 50, pixel row 20 lies at 130, which is stored as 4160.
    auto steps = [](float pixels) { return static_cast<uint16_t>(pixels * kTexelSteps + 0.5f); };
    Vertex corner{.X = screen.X,
                  .Y = screen.Y,
                  .U = steps(static_cast<float>(sprite.SheetX) + pixel.X - sprite.Rectangle.X),
                  .V = steps(static_cast<float>(sprite.SheetY) + sprite.Rectangle.Top() - pixel.Y),
                  .Sheet = sprite.Sheet};
    corner.SetPaint(paint);
    return corner;
}

void DrawSprite(DrawList& list, DrawOrder order, const Affine& toScreen, const Sprite& sprite, const Paint& paint) {
    const Rect& r = sprite.Rectangle;
    float unit = 1 / sprite.PixelsPerUnit;
    // Moves the pivot to the origin and scales pixels to units. With 100 pixels per unit and the
    // pivot at {50, 0}, pixel {150, 100} lands at {1, 1}.
    Affine fromPixels = toScreen * Affine{{unit, 0}, {0, unit}, -sprite.Pivot * unit};
    if (r.Empty() || !fromPixels.Around(r).Overlaps(list.Clip())) return;
    auto at = [&](float x, float y) { return CornerOf(sprite, {x, y}, fromPixels.Point({x, y}), paint); };

    // Transparent pixels take as much time as others, so the empty corners are left out where that saves enough.
    constexpr float kPixelsWorthTwoQuads = 600;
    const auto& [a, b, c, d] = sprite.EmptyCorners;
    // Each empty corner is a right triangle with the legs X and Y, and the determinant converts
    // its area to screen pixels; it is negative for mirrored objects. Four corners of 20 by 20
    // make 800 pixels at full scale, which is worth the cut, but only 200 at half scale.
    float empty = (a.X * a.Y + b.X * b.Y + c.X * c.Y + d.X * d.Y) / 2 * std::abs(fromPixels.Determinant());
    const float left = r.Left(), right = r.Right(), bottom = r.Bottom(), top = r.Top();
    if (empty < kPixelsWorthTwoQuads)
        return list.Add(order, Quad{at(left, bottom), at(right, bottom), at(right, top), at(left, top)});
    // The corners go counterclockwise from the lower left, as in EmptyCorners. The cuts on one
    // side must not overlap, or this quad would turn over. The other two quads reuse its vertices,
    // so that no gap opens between them.
    const Quad middle{at(left, bottom + a.Y), at(right, bottom + b.Y), at(right, top - c.Y), at(left, top - d.Y)};
    const Quad octagon[] = {{at(left + a.X, bottom), at(right - b.X, bottom), middle[1], middle[0]},
                            middle,
                            {middle[3], middle[2], at(right - c.X, top), at(left + d.X, top)}};
    list.Add(order, octagon);
}

void DrawPart(DrawList& list, DrawOrder order, const Affine& toScreen, const Sprite& sprite, const Paint& paint,
              const std::array<Vector2, 4>& corners) {
    // Until the clipping is done, X and Y hold pixels of the picture instead of screen positions.
    Quad pixels;
    for (size_t i = 0; i < corners.size(); ++i) {
        Vector2 pixel = sprite.Pivot + corners[i] * sprite.PixelsPerUnit;
        pixels[i] = {.X = pixel.X, .Y = pixel.Y};
    }
    // Other pictures of the page are outside of its rectangle.
    static std::vector<Quad> pieces;
    // The buffer is shared by all calls and still holds the pieces of the last one.
    pieces.clear();
    ClipQuad(pixels, sprite.Rectangle, pieces);

    PartWriter parts(list, order, toScreen, sprite, paint);
    for (Quad& piece : pieces) {
        for (Vertex& corner : piece) {
            Vector2 pixel{corner.X, corner.Y};
            corner = parts.Corner((pixel - sprite.Pivot) / sprite.PixelsPerUnit, pixel);
        }
        parts.Add(piece);
    }
}

void DrawStretched(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
                   const Paint& paint) {
    PartWriter(list, order, toScreen, sprite, paint).AddRect(area, WholePicture(sprite));
}

void DrawSliced(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
                const Paint& paint, float unit) {
    const Borders& b = sprite.Border;
    if (!b.Any()) return DrawStretched(list, order, toScreen, area, sprite, paint);
    float pixel = unit / sprite.PixelsPerUnit;
    Rect pixels = WholePicture(sprite);
    // The borders get smaller when the area has no room for both.
    auto fit = [](float size, float borders) { return borders > size ? size / borders : 1; };
    // An area 50 wide with two borders of 40 gives 0.625. The smaller factor is used for both
    // directions, so that the corners keep their proportions.
    float fitX = fit(area.Width, (b.Left + b.Right) * pixel), fitY = fit(area.Height, (b.Bottom + b.Top) * pixel);
    float scale = pixel * std::min(fitX, fitY);
    const float placeX[] = {area.Left(), area.Left() + b.Left * scale, area.Right() - b.Right * scale, area.Right()};
    const float placeY[] = {area.Bottom(), area.Bottom() + b.Bottom * scale, area.Top() - b.Top * scale, area.Top()};
    const float pixelX[] = {0, b.Left, pixels.Width - b.Right, pixels.Width};
    const float pixelY[] = {0, b.Bottom, pixels.Height - b.Top, pixels.Height};
    // A squashed middle would be drawn from a coarser level than its borders, so only a part of it is used.
    Vector2 spare{std::max(0.f, pixelX[2] - pixelX[1] - (placeX[2] - placeX[1]) / scale) / 2,
                  std::max(0.f, pixelY[2] - pixelY[1] - (placeY[2] - placeY[1]) / scale) / 2};
    PartWriter parts(list, order, toScreen, sprite, paint);
    for (int y = 0; y < 3; ++y)
        for (int x = 0; x < 3; ++x) {
            // Only the middle column and row are shortened, equally at both ends. If 60 pixels
            // meet room for 40, 10 are dropped on each side; if there is more room than pixels,
            // the cut is 0 and the middle is stretched.
            Vector2 cut{x == 1 ? spare.X : 0, y == 1 ? spare.Y : 0};
            parts.AddRect(
                Rect::FromCorners({placeX[x], placeY[y]}, {placeX[x + 1], placeY[y + 1]}),
                Rect::FromCorners(Vector2{pixelX[x], pixelY[y]} + cut, Vector2{pixelX[x + 1], pixelY[y + 1]} - cut));
        }
}

void DrawTiled(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
               const Paint& paint, float unit) {
    Rect pixels = WholePicture(sprite);
    Vector2 tile = sprite.SizeInUnits() * unit;
    PartWriter parts(list, order, toScreen, sprite, paint);
    // Both loops advance by the tile, so its sides must be greater than 0.
    for (float y = area.Bottom(); y < area.Top(); y += tile.Y)
        for (float x = area.Left(); x < area.Right(); x += tile.X) {
            // The last tile of a row or column is cut, not squeezed: a width of 250 with tiles of
            // 100 gives 100, 100 and 50. The pixels are reduced by the same share, starting at the
            // picture's lower left.
            Vector2 size{std::min(tile.X, area.Right() - x), std::min(tile.Y, area.Top() - y)};
            Vector2 shown = size * (sprite.PixelsPerUnit / unit);
            parts.AddRect({x, y, size.X, size.Y}, {0, 0, shown.X, std::min(shown.Y, pixels.Height)});
        }
}

void DrawFilled(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
                const Paint& paint, const Fill& fill) {
    float amount = std::clamp(fill.Amount, 0.0f, 1.0f);
    if (amount == 0) return;
    Rect part{0, 0, 1, 1};
    PartWriter parts(list, order, toScreen, sprite, paint);
    Rect pixels = WholePicture(sprite);
    switch (fill.Direction) {
        case Fill::Way::Rightwards: part.Width = amount; break;
        // The part is measured from the lower left, so an amount of 0.3 starts at 0.7 here.
        case Fill::Way::Leftwards: part = {1 - amount, 0, amount, 1}; break;
        case Fill::Way::Upwards: part.Height = amount; break;
        case Fill::Way::Downwards: part = {0, 1 - amount, 1, amount}; break;
        case Fill::Way::Clockwise:
        case Fill::Way::CounterClockwise:
            // A full circle is the whole rectangle, which needs a single quad instead of sectors.
            if (amount == 1) break;
            // The sectors are drawn only for the visible rectangle, without the transparent border.
            const Rect& r = sprite.Rectangle;
            Vector2 unit{area.Width / pixels.Width, area.Height / pixels.Height};
            return DrawRoundFill(parts,
                                 {area.X + r.X * unit.X, area.Y + r.Y * unit.Y, r.Width * unit.X, r.Height * unit.Y}, r,
                                 fill, amount);
    }
    // The same share is taken from the area and from the picture, so a growing amount uncovers the
    // picture without distorting it.
    auto cut = [&](const Rect& whole) {
        return Rect{whole.X + whole.Width * part.X, whole.Y + whole.Height * part.Y, whole.Width * part.Width,
                    whole.Height * part.Height};
    };
    parts.AddRect(cut(area), cut(pixels));
}

}  // namespace engine
