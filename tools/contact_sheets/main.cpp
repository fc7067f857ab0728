// contact_sheets FOLDER: combines the pictures in the folder, in the order of their names, into FOLDER_01.png,
// FOLDER_02.png …
#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <vector>

#include "engine/render/bitmap.h"
#include "engine/strings/format.h"

using namespace engine;

namespace {

// About what a screen shows at once.
constexpr int kSheetWidth = 2200;
constexpr int kSheetHeight = 1640;
constexpr int kGap = 6;

void Put(const Bitmap& picture, Bitmap& sheet, int left, int top) {
    for (int y = 0; y < picture.Height; ++y) {
        std::copy_n(picture.At(0, y), size_t(picture.Width) * 4, sheet.At(left, top + y));
    }
}

void JoinFolder(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) files.push_back(entry.path());
    // A directory iterator has no fixed order, so this sort is what puts the pictures in the order
    // of their names.
    std::ranges::sort(files);
    size_t next = 0;
    for (int number = 1; next < files.size(); ++number) {
        // The first picture of a sheet sets the size of all its cells. It is read again in the
        // loop below, since next still points to it.
        Bitmap first = Bitmap::ReadPng(files[next]);
        const int width = first.Width + kGap, height = first.Height + kGap;
        // A picture 400 wide makes cells of 406, so 2200 / 406 gives 5 columns and a sheet 2030
        // wide. At least one cell must remain: with none, next would not advance and the outer
        // loop would never end.
        const int columns = std::max(1, kSheetWidth / width), rows = std::max(1, kSheetHeight / height);
        Bitmap sheet(columns * width, rows * height);
        std::string name = Format("{0}_{1:00}.png", folder.string(), number);
        std::printf("%s:", name.c_str());
        for (int place = 0; place < columns * rows && next < files.size(); ++place, ++next) {
            // Cells fill row by row: with 5 columns, place 7 is column 2 of row 1, both counted
            // from 0.
            Put(Bitmap::ReadPng(files[next]), sheet, place % columns * width, place / columns * height);
            std::printf(" %s", files[next].stem().c_str());
        }
        std::puts("");
        sheet.WritePng(name);
    }
}

}  // namespace

int main(int count, char** words) {
    try {
        for (int i = 1; i < count; ++i) JoinFolder(words[i]);
        return 0;
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "contact_sheets: %s\n", failure.what());
        return 1;
    }
}
