#pragma once

#include <filesystem>
#include <functional>
#include <set>
#include <string>

// The files of a build's pictures, each named after the text it was drawn from. All builds of this user share them
// through a cache, so that a new checkout draws only what nobody has drawn before.
class PictureStore {
public:
    explicit PictureStore(std::filesystem::path folder);

    // Makes the file unless it is there or in the cache. Returns its first line.
    std::string Prepare(const std::string& file, const std::function<std::string()>& make) const;
    // Removes all other files, and from the cache what no build has held for long.
    void KeepOnly(const std::set<std::string>& files) const;

private:
    std::filesystem::path _folder;
    std::filesystem::path _cache;
};
