// art_builder DRAWINGS OUTPUT: turns every SVG drawing below a folder into a file of pixels, and lists them in a table.
#include <algorithm>
#include <atomic>
#include <cstdio>
#include <fstream>
#include <functional>
#include <sstream>
#include <thread>

#include "picture_store.h"
#include "sheet.h"

namespace fs = std::filesystem;

namespace {

// Must be changed when the same drawing gives other pixels, or when the format of the table changes.
constexpr const char* kVersion = "6 " SVG_LIBRARY_VERSION;
// Lies in the same folder as the pixel files, so it has to be on the list of files to keep.
constexpr const char* kTable = "pictures.txt";

// Name is the path below the source folder with forward slashes and without the extension, like
// "items/berry_1".
struct Drawing {
    std::string Name;
    fs::path File;
};

// A missing folder gives an empty list. The names are sorted because a directory is listed in no
// particular order, and Build compares whole tables.
std::vector<Drawing> FindDrawings(const fs::path& folder) {
    std::vector<Drawing> drawings;
    if (!fs::exists(folder)) return drawings;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.path().extension() == ".svg")
            drawings.push_back(
                {entry.path().lexically_relative(folder).replace_extension().generic_string(), entry.path()});
    std::sort(drawings.begin(), drawings.end(), [](auto& a, auto& b) { return a.Name < b.Name; });
    return drawings;
}

std::string TextOf(const fs::path& file) {
    std::ostringstream text;
    text << std::ifstream(file, std::ios::binary).rdbuf();
    return std::move(text).str();
}

std::string Hash(const std::string& text) {
    uint64_t hash = 14695981039346656037ull;
    // The bytes are unsigned, so that characters above 127 don't extend their sign into the upper
    // bits. The multiplication wraps at 64 bits, and the result always has 16 digits.
    for (unsigned char c : text) hash = (hash ^ c) * 1099511628211ull;
    char digits[17];
    std::snprintf(digits, sizeof digits, "%016llx", static_cast<unsigned long long>(hash));
    return digits;
}

// The folder that tells the kind of a picture: "items", both for "items/berry_1" and "maps/ZooLevel/items/lion_1".
std::string KindOf(std::string name) {
    // In "maps/ZooLevel/items/lion_1" the second slash is at 13, so 14 characters go and
    // "items/lion_1" remains. Without a second slash, npos + 1 is 0 and nothing is erased.
    if (name.starts_with("maps/") || name.starts_with("events/") || name.starts_with("windows/"))
        name.erase(0, name.find('/', name.find('/') + 1) + 1);
    return name.substr(0, name.find('/'));
}

// Runs the work for 0 to count - 1 on a few threads.
void InParallel(size_t count, const std::function<void(size_t)>& work) {
    // Declared before the threads, so that it outlives them: each jthread joins when the vector is
    // destroyed. Every index goes to one thread only, as next++ is atomic.
    std::atomic<size_t> next = 0;
    std::vector<std::jthread> threads;
    // hardware_concurrency may return 0 if the number is unknown, hence the lower bound.
    for (unsigned i = 0; i < std::clamp(std::thread::hardware_concurrency(), 1u, 4u); ++i)
        threads.emplace_back([&] {
            for (size_t job; (job = next++) < count;) work(job);
        });
}

int Build(const fs::path& source, const fs::path& target) {
    const std::vector<Drawing> drawings = FindDrawings(source);
    const PictureStore store(target);
    // Sized in advance: each job writes only its own elements, which needs no lock.
    std::vector<std::string> files(drawings.size()), measures(drawings.size());
    std::atomic<int> drawn = 0, errors = 0;
    InParallel(drawings.size(), [&](size_t i) {
        // An exception that leaves a thread would end the program. Catching it here also lets one
        // run report all faulty drawings.
        try {
            // Blanks and line breaks separate the fields and rows of the table.
            if (drawings[i].Name.find_first_of(" \t\n") != std::string::npos)
                throw std::runtime_error("a picture's name must not have blanks");
            const std::string svg = TextOf(drawings[i].File), kind = KindOf(drawings[i].Name);
            // The hash includes the kind, since that determines the scale.
            files[i] = Hash(kVersion + kind + ' ' + svg) + ".sheet";
            // The lambda only runs if neither the output folder nor the cache has the file. The
            // result is the first line of the file, which goes into the table.
            measures[i] = store.Prepare(files[i], [&] {
                ++drawn;
                return ArtFileOf(DrawPicture(svg, kind));
            });
        } catch (const std::exception& e) {
            std::fprintf(stderr, "%s: error: %s\n", drawings[i].File.c_str(), e.what());
            ++errors;
        }
    });
    // Returns before the table and the old files are touched, so the previous output stays
    // complete.
    if (errors) return 1;

    std::string table;
    for (size_t i = 0; i < drawings.size(); ++i) table += drawings[i].Name + ' ' + files[i] + ' ' + measures[i] + '\n';
    // An unchanged table isn't rewritten and keeps its time stamp; the cleanup is skipped as well.
    if (fs::exists(target / kTable) && TextOf(target / kTable) == table) return 0;
    if (!(std::ofstream(target / kTable) << table).flush())
        throw std::runtime_error("can't write " + (target / kTable).string());
    // KeepOnly deletes whatever isn't listed. It runs after the new table is written, since the
    // old table may name files that go now.
    files.push_back(kTable);
    store.KeepOnly({files.begin(), files.end()});
    std::printf("%zu pictures, %d of them drawn now\n", drawings.size(), drawn.load());
    return 0;
}

}  // namespace

int main(int argc, char** argv) {
    // The comma operator prints the usage and then returns 2, which differs from the 1 for a
    // failed build.
    if (argc != 3) return std::fprintf(stderr, "Usage: art_builder DRAWINGS OUTPUT\n"), 2;
    try {
        return Build(argv[1], argv[2]);
    } catch (const std::exception& e) {
        std::fprintf(stderr, "art_builder: error: %s\n", e.what());
        return 1;
    }
}
