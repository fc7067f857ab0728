#pragma once

#include <string>
#include <string_view>

namespace game {

// The parts of a reward id: "HousePart_3" has the base "HousePart" and the index "3". It refers to the id's text, which
// must stay valid. Ids with three and more parts are divided differently for draws and previews. Existing configs
// depend on that.
class PlaceholderId {
public:
    // The index is the last two parts, or the last one if there are only two; "0" without any.
    static PlaceholderId ForDraw(std::string_view id);
    // The base is the first part, the index the last one.
    static PlaceholderId ForPreview(std::string_view id);

    std::string_view Whole;
    std::string_view Base;
    std::string_view Index;

    // These are the second and third part. Both throw when there is no such number.
    int FirstNumber() const { return Number(1); }
    int SecondNumber() const { return Number(2); }

    // The id of the item with this index, in the chain with this prefix.
    std::string Behind(std::string_view prefix) const;

private:
    int Number(size_t piece) const;
};

}  // namespace game
