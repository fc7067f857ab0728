#pragma once

#include <filesystem>
#include <functional>
#include <set>
#include <string>

// The files of a build's pictures. Each is named after the hash of its source. All builds of this user share them
// through a cache, so that a new checkout draws only new pictures.
class PictureStore {
public:
    explicit PictureStore(std::filesystem::path folder);

    // Creates the file unless it exists here or in the cache. Returns its first line.
    std::string Prepare(const std::string& file, const std::function<std::string()>& make) const;
    // Removes all other files. Also removes files from the cache that no build has used for a long time.
    void KeepOnly(const std::set<std::string>& files) const;

private:
    std::filesystem::path _folder;
    std::filesystem::path _cache;
};
