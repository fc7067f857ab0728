#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "picture_store.h"

// A picture and its place on the texture pages.
struct PlacedPicture {
    std::string Name;
    std::string Key;
    Picture Content;  // Without pixels.
    int Page = 0;
    int X = 0;
    int Y = 0;
};

// Finds a place for every picture; returns the number of pages.
int PlacePictures(std::vector<PlacedPicture>& pictures);

// Writes one page with its smaller levels.
void WritePage(const std::filesystem::path& file, int page, const std::vector<PlacedPicture>& pictures,
               const PictureStore& store);
