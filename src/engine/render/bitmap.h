#pragma once

#include <cstdint>
#include <filesystem>
#include <vector>

namespace engine {

// A picture in memory: four bytes a pixel (red, green, blue, opacity), rows from the top.
struct Bitmap {
    int Width = 0;
    int Height = 0;
    std::vector<uint8_t> Pixels;

    Bitmap() = default;
    Bitmap(int width, int height) : Width(width), Height(height), Pixels(size_t(width) * height * 4) {}
    uint8_t* At(int x, int y) { return &Pixels[(size_t(y) * Width + x) * 4]; }
    const uint8_t* At(int x, int y) const { return &Pixels[(size_t(y) * Width + x) * 4]; }

    // Both throw std::runtime_error with the file's name and the reason.
    static Bitmap ReadPng(const std::filesystem::path& file);
    void WritePng(const std::filesystem::path& file) const;
};

}  // namespace engine
