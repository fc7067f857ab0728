/*
 * Keeps finished picture files in an output folder and shares them with other builds through a
 * cache in the user's home. Prepare looks in the folder, then in the cache, and makes the content
 * only if both lack it. Files are written under a temporary name and then renamed, so a final name
 * stands for a complete file. KeepOnly clears the folder at once, but the cache only of old files.
 */
#include "picture_store.h"

#include <unistd.h>

#include <atomic>
#include <cstdlib>
#include <fstream>
#include <stdexcept>

namespace fs = std::filesystem;

namespace {

fs::path CacheFolder() {
    // An empty variable counts as unset. Without HOME the cache lies below the current folder.
    if (const char* cache = std::getenv("XDG_CACHE_HOME"); cache && *cache)
        return fs::path(cache) / "merge-islands/art";
    const char* home = std::getenv("HOME");
    return fs::path(home ? home : ".") / ".cache/merge-islands/art";
}

// A temporary name until the file is complete, since other builds may read the cache meanwhile.
fs::path Unfinished(const fs::path& file) {
    // The process number keeps builds apart, the counter the threads and calls within one build.
    static std::atomic<int> count = 0;
    return file.string() + '.' + std::to_string(getpid()) + '.' + std::to_string(count++);
}

// Errors are ignored, since the cache only saves time.
bool Share(const fs::path& from, const fs::path& to) {
    std::error_code failure;
    // A link takes no extra space, but it can't cross file systems; then a copy has to do. If the
    // source doesn't exist, both fail and the result is false.
    fs::create_hard_link(from, to, failure);
    if (!failure) return true;
    const fs::path copy = Unfinished(to);
    if (fs::copy_file(from, copy, failure)) fs::rename(copy, to, failure);
    return !failure;
}

}  // namespace

PictureStore::PictureStore(fs::path folder) : _folder(std::move(folder)), _cache(CacheFolder()) {
    // Throws if the output folder can't be made, whereas a missing cache only costs time.
    fs::create_directories(_folder);
    std::error_code ignored;
    fs::create_directories(_cache, ignored);
}

std::string PictureStore::Prepare(const std::string& file, const std::function<std::string()>& make) const {
    const fs::path own = _folder / file;
    if (!fs::exists(own) && !Share(_cache / file, own)) {
        const std::string content = make();
        const fs::path fresh = Unfinished(own);
        if (!(std::ofstream(fresh, std::ios::binary) << content).flush())
            throw std::runtime_error("can't write " + fresh.string());
        fs::rename(fresh, own);
        // The result doesn't matter: the output is already in place.
        Share(own, _cache / file);
    }
    std::string line;
    if (std::ifstream in(own, std::ios::binary); !std::getline(in, line))
        throw std::runtime_error(own.string() + " is damaged; remove it, and its twin in " + _cache.string());
    return line;
}

void PictureStore::KeepOnly(const std::set<std::string>& files) const {
    // Removes everything else, even folders and unfinished files of an aborted build, so the
    // folder must belong to the store alone.
    for (const auto& entry : fs::directory_iterator(_folder))
        if (!files.contains(entry.path().filename().string())) fs::remove_all(entry.path());

    const auto stale = fs::file_time_type::clock::now() - std::chrono::weeks(2);
    std::error_code ignored;
    for (const auto& entry : fs::directory_iterator(_cache, ignored)) {
        // More than one link means that an output folder still uses the file. Copies have a single
        // link, so only their age protects them.
        bool isHeld = files.contains(entry.path().filename().string()) || entry.hard_link_count(ignored) > 1;
        if (!isHeld && entry.last_write_time(ignored) < stale) fs::remove(entry.path(), ignored);
    }
}
