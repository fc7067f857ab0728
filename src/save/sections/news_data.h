#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "framework/rewards/reward_entry.h"
#include "save/store/section_provider.h"

namespace game {

// Saved as numbers: a new one comes last.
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
    Reward,  // of the reward windows' own queue: all that it has yet to hand over, as one item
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
    std::string Id;            // of the quest, the neighbour and so on
    std::string LevelId;       // the map on which he sees it; empty for any
    bool IsPrizeSeen = false;  // he has only to hear the words about it
    int WordsHeard = 0;        // of several
    RewardEntries Prize;       // where no record tells it
    RECORD(NewsItem, Kind, Id, LevelId, IsPrizeSeen, WordsHeard, Prize)
};

// What the player has won, but not yet seen: its prize is paid, and its windows wait for their turn.
struct NewsData {
    std::vector<NewsItem> Untold;

    NewsItem& Add(NewsKind kind, std::string id, std::string levelId);
    // Null for what he knows.
    NewsItem* Find(NewsKind kind, std::string_view id);
    void Forget(NewsKind kind, std::string_view id);
    // An island begins anew.
    void ForgetMap(std::string_view levelId);
    RECORD(NewsData, Untold)
};

class NewsDataProvider : public SectionProvider<NewsData, "News"> {};

}  // namespace game
