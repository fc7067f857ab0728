#pragma once

#include <map>
#include <string>

#include "engine/records/describe.h"

namespace game {

// The texts of the items book, as localization keys.
struct ItemBookSettings {
    struct BookItemData {
        std::string TitleKey;
        std::string DescriptionKey;
        RECORD(BookItemData, TitleKey, DescriptionKey)
    };

    BookItemData DefaultBookItemData;
    std::map<std::string, BookItemData> BookItemsData;  // by map level id
    RECORD(ItemBookSettings, DefaultBookItemData, BookItemsData)

    const BookItemData& GetBookItemData(const std::string& id) const {
        auto found = BookItemsData.find(id);
        return found != BookItemsData.end() ? found->second : DefaultBookItemData;
    }
};

}  // namespace game
