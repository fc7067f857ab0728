// art_builder DRAWINGS OUTPUT: turns every SVG drawing below a folder into texture pages and a table of pictures.
#include <algorithm>
#include <atomic>
#include <cstdio>
#include <fstream>
#include <functional>
#include <mutex>
#include <sstream>
#include <thread>

#include "page_writer.h"

namespace fs = std::filesystem;

namespace {

// Change it whenever the same drawing gives other pixels or the table another form.
constexpr const char* kVersion = "3";

struct Drawing {
    std::string Name;
    fs::path File;
};

std::vector<Drawing> FindDrawings(const fs::path& folder) {
    std::vector<Drawing> drawings;
    if (!fs::exists(folder)) return drawings;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.path().extension() == ".svg")
            drawings.push_back({fs::relative(entry.path(), folder).replace_extension().generic_string(), entry.path()});
    std::sort(drawings.begin(), drawings.end(), [](auto& a, auto& b) { return a.Name < b.Name; });
    return drawings;
}

std::string Hash(const std::string& text) {
    uint64_t hash = 14695981039346656037ull;
    for (unsigned char c : text) hash = (hash ^ c) * 1099511628211ull;
    char digits[17];
    std::snprintf(digits, sizeof digits, "%016llx", static_cast<unsigned long long>(hash));
    return digits;
}

// The folder that says what a picture is: "items", both for "items/berry_1" and "maps/ZooLevel/items/lion_1".
std::string KindOf(std::string name) {
    if (name.starts_with("maps/") || name.starts_with("events/") || name.starts_with("windows/"))
        name.erase(0, name.find('/', name.find('/') + 1) + 1);
    return name.substr(0, name.find('/'));
}

// Runs the work for 0 to count - 1 on a few threads.
void InParallel(size_t count, const std::function<void(size_t)>& work) {
    std::atomic<size_t> next = 0;
    std::vector<std::jthread> threads;
    for (unsigned i = 0; i < std::clamp(std::thread::hardware_concurrency(), 1u, 4u); ++i)
        threads.emplace_back([&] {
            for (size_t job; (job = next++) < count;) work(job);
        });
}

std::string TableOf(const std::vector<PlacedPicture>& pictures, int pages) {
    std::ostringstream out;
    out << "pages " << pages << '\n';
    for (const PlacedPicture& p : pictures) {
        const Picture& c = p.Content;
        int bottom = c.FullHeight - c.Top - c.Height;
        out << p.Name << ' ' << p.Page << ' ' << p.X << ' ' << p.Y << ' ' << c.Left << ' ' << bottom << ' ' << c.Width
            << ' ' << c.Height << ' ' << c.FullWidth << ' ' << c.FullHeight << ' ' << c.PivotX * float(c.FullWidth)
            << ' ' << c.PivotY * float(c.FullHeight) << ' ' << c.PixelsPerUnit;
        for (float border : c.Border) out << ' ' << border;
        for (const auto& corner : c.EmptyCorners) out << ' ' << corner[0] << ' ' << corner[1];
        out << '\n';
    }
    return out.str();
}

int Build(const fs::path& source, const fs::path& target) {
    std::vector<Drawing> drawings = FindDrawings(source);
    std::vector<PlacedPicture> pictures(drawings.size());
    std::string everything = kVersion;
    std::vector<std::string> texts;
    for (size_t i = 0; i < drawings.size(); ++i) {
        const auto& [name, file] = drawings[i];
        if (name.find_first_of(" \t\n") != std::string::npos)
            return std::fprintf(stderr, "%s: error: a picture's name must not have blanks\n", file.c_str()), 1;
        texts.push_back(ReadWholeFile(file));
        pictures[i].Name = name;
        // The folder decides the scale, so it belongs to the key.
        pictures[i].Key = Hash(kVersion + KindOf(name) + ' ' + texts.back());
        everything += name + ' ' + pictures[i].Key + '\n';
    }
    fs::path table = target / "pictures.txt", stamp = target / "built_from";
    std::string now = Hash(everything);
    if (fs::exists(table) && fs::exists(stamp) && ReadWholeFile(stamp) == now) return 0;

    PictureStore store(target / "drawn");
    fs::remove(stamp);
    std::atomic<int> errors = 0;
    InParallel(drawings.size(), [&](size_t i) {
        const std::string& name = drawings[i].Name;
        try {
            pictures[i].Content = store.Prepare(pictures[i].Key, texts[i], KindOf(name));
        } catch (const std::exception& e) {
            std::fprintf(stderr, "%s: error: %s\n", drawings[i].File.c_str(), e.what());
            ++errors;
        }
    });
    if (errors) return 1;

    int pages = PlacePictures(pictures);
    InParallel(static_cast<size_t>(pages), [&](size_t page) {
        WritePage(target / ("page" + std::to_string(page) + ".zst"), static_cast<int>(page), pictures, store);
    });
    std::ofstream(table) << TableOf(pictures, pages);
    std::ofstream(stamp) << now;
    std::vector<std::string> keys;
    for (const PlacedPicture& p : pictures) keys.push_back(p.Key);
    store.KeepOnly(keys);
    std::printf("%zu pictures on %d pages\n", pictures.size(), pages);
    return 0;
}

}  // namespace

int main(int argc, char** argv) {
    if (argc != 3) return std::fprintf(stderr, "Usage: art_builder DRAWINGS OUTPUT\n"), 2;
    try {
        return Build(argv[1], argv[2]);
    } catch (const std::exception& e) {
        std::fprintf(stderr, "art_builder: error: %s\n", e.what());
        return 1;
    }
}
