#pragma once

#include <array>
#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

// A drawing of content/art as pixels, without its transparent border.
struct Picture {
    // The whole drawing in pixels.
    int FullWidth = 0;
    int FullHeight = 0;
    // The visible part, from the drawing's upper left corner.
    int Left = 0;
    int Top = 0;
    int Width = 0;
    int Height = 0;
    float PivotX = 0.5f;  // 0 to 1 from the left and from the bottom.
    float PivotY = 0.5f;
    float PixelsPerUnit = 100;
    float Border[4] = {};  // Left, bottom, right, top in pixels.
    // Width and height of the transparent triangle in each corner, counterclockwise from the lower left one.
    std::array<std::array<int, 2>, 4> EmptyCorners = {};
    std::vector<uint8_t> Pixels;  // Premultiplied red, green, blue, opacity; rows from the top.
};

// Throws std::runtime_error with the reason. `folder` is the first folder of the picture's name ("items").
Picture DrawPicture(const std::string& svg, const std::string& folder);
