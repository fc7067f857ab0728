#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "framework/rewards/reward_entry.h"
#include "save/store/section_provider.h"

namespace game {

// Saved as numbers, so a new kind must come last.
enum class NewsKind {
    Quest,
    Find,
    Neighbour,
    House,
    Level,
    AviaryUnlocked,
    AviaryCompleted,
    AnimalChain,
    IslandArea,
    EventChain,
    GardenCorner,
    TourFinish,
    GardenGrown,
    Reward,  // all rewards that the reward windows have yet to show, as one item
    PassLevel,
    Record,
    FairEnd,
    PassPortrait,
    Products
};
ENUM_NAMES(NewsKind, Quest, Find, Neighbour, House, Level, AviaryUnlocked, AviaryCompleted, AnimalChain, IslandArea,
           EventChain, GardenCorner, TourFinish, GardenGrown, Reward, PassLevel, Record, FairEnd, PassPortrait,
           Products)

struct NewsItem {
    NewsKind Kind{};
    std::string Id;            // the id of the quest, the neighbour and so on
    std::string LevelId;       // the map on which it is shown; empty for any
    bool IsPrizeSeen = false;  // only the dialogue about it is left to show
    int WordsHeard = 0;        // how many of its dialogue lines have been shown
    RewardEntries Prize;       // if no config record tells it
    RECORD(NewsItem, Kind, Id, LevelId, IsPrizeSeen, WordsHeard, Prize)
};

// What the player has won but not seen yet. The prizes are paid already; only their windows wait to be shown.
struct NewsData {
    std::vector<NewsItem> Untold;

    NewsItem& Add(NewsKind kind, std::string id, std::string levelId);
    // Null when the player has seen it already.
    NewsItem* Find(NewsKind kind, std::string_view id);
    void Forget(NewsKind kind, std::string_view id);
    // Forgets the news of an island that begins anew.
    void ForgetMap(std::string_view levelId);
    RECORD(NewsData, Untold)
};

class NewsDataProvider : public SectionProvider<NewsData, "News"> {};

}  // namespace game
