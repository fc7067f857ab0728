#pragma once

#include <string>
#include <string_view>

namespace game {

// A reward id taken apart: "HousePart_3" has the base "HousePart" and the index "3". It borrows the id. Draws and
// previews cut ids of three pieces and more differently, and configs are written for that.
class PlaceholderId {
public:
    // The index is the last two pieces, if that leaves a base; "0" without any.
    static PlaceholderId ForDraw(std::string_view id);
    // The base is the first piece and the index the last.
    static PlaceholderId ForPreview(std::string_view id);

    std::string_view Whole;
    std::string_view Base;
    std::string_view Index;

    // The second and the third piece. Both throw when there is no such number.
    int FirstNumber() const { return Number(1); }
    int SecondNumber() const { return Number(2); }

    // The item of a chain that has this index.
    std::string Behind(std::string_view prefix) const;

private:
    int Number(size_t piece) const;
};

}  // namespace game
