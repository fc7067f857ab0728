#pragma once

#include <filesystem>
#include <string>

#include "picture.h"

// Keeps rasterised pictures between builds, by the text they were drawn from.
class PictureStore {
public:
    explicit PictureStore(std::filesystem::path folder);

    // Draws the picture unless it is there. Returns it without pixels.
    Picture Prepare(const std::string& key, const std::string& svg, const std::string& folder) const;
    Picture Load(const std::string& key) const;
    // Forgets the pictures that no drawing needs any more.
    void KeepOnly(const std::vector<std::string>& keys) const;

private:
    std::filesystem::path File(const std::string& key) const { return _folder / (key + ".zst"); }
    std::filesystem::path _folder;
};

std::string ReadWholeFile(const std::filesystem::path& file);
// Replaces the file as a whole.
void WriteCompressed(const std::filesystem::path& file, const void* data, size_t size);
