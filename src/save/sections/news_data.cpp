/*
 * Keeps at most one item per kind and id when news comes in through Add. The map isn't part of
 * that key, so Add gives back a known item with its old LevelId.
 */
#include "save/sections/news_data.h"

#include <algorithm>
#include <utility>

namespace game {

NewsItem& NewsData::Add(NewsKind kind, std::string id, std::string levelId) {
    if (NewsItem* known = Find(kind, id)) return *known;
    // The reference points into the vector, so don't keep it past the next Add or Forget.
    return Untold.emplace_back(NewsItem{.Kind = kind, .Id = std::move(id), .LevelId = std::move(levelId)});
}

NewsItem* NewsData::Find(NewsKind kind, std::string_view id) {
    auto item =
        std::ranges::find_if(Untold, [&](const NewsItem& other) { return other.Kind == kind && other.Id == id; });
    return item == Untold.end() ? nullptr : &*item;
}

void NewsData::Forget(NewsKind kind, std::string_view id) {
    std::erase_if(Untold, [&](const NewsItem& item) { return item.Kind == kind && item.Id == id; });
}

void NewsData::ForgetMap(std::string_view levelId) {
    std::erase_if(Untold, [levelId](const NewsItem& item) { return item.LevelId == levelId; });
}

}  // namespace game
