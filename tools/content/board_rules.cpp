/*
 * Checks the rules that records of the board game must keep among themselves, such as chains whose
 * items merge into the next one or sources that can always give something. CheckBoardRules hands
 * the records, in their order, to a single BoardRules object. Its CheckAs tries a record as each
 * of the listed classes and runs the Check overload for those that fit. The overloads report
 * through Require, which adds the place of the current record. Areas and player levels are
 * compared with records seen before, so the object and the order must stay the same for the whole
 * run.
 */
#include <algorithm>
#include <map>
#include <set>

#include "content_checks.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/player_configs.h"
#include "save/config/world/reward_configs.h"
#include "save/constants.h"

namespace game {

using namespace engine;

namespace {

// {0, 3} can be drawn from; {}, {0, 0} and {-1, 5} can't. The test for empty must come first,
// because min and max need at least one element.
bool CanBeDrawnBy(const std::vector<int>& weights) {
    return !weights.empty() && std::ranges::min(weights) >= 0 && std::ranges::max(weights) > 0;
}

// Counts and weights belong together by position, up to the end of the shorter list. Counts {0, 2}
// with weights {0, 5} always give an item, since the 0 is never drawn; with weights {1, 5} they
// don't.
bool AlwaysGivesAnItem(const RewardUnitConfig& unit) {
    for (size_t i = 0; i < std::min(unit.TotalCounts.size(), unit.TotalWeights.size()); ++i) {
        if (unit.TotalWeights[i] > 0 && unit.TotalCounts[i] < 1) return false;
    }
    return !unit.TotalCounts.empty();
}

class BoardRules {
public:
    BoardRules(const ContentSources& sources, Faults& faults) : _sources(sources), _faults(faults) {}

    // A record that is of several of these classes goes through the check of each. The overload is
    // chosen by the listed class, so a new rule needs both an overload of Check and its class in
    // the list in CheckBoardRules.
    template <class... Configs>
    void CheckAs(const EntityWithId& record) {
        _record = &record;
        auto check = [this](const auto* config) {
            if (config) Check(*config);
        };
        (check(dynamic_cast<const Configs*>(&record)), ...);
    }

private:
    void Require(bool holds, std::string_view field, const std::string& reason) {
        if (!holds) _faults.push_back(_sources.PlaceOf(*_record, field) + ": " + reason);
    }

    void Check(const GameEntityConfig& entity) {
        Require(entity.SizeX == entity.SizeY && entity.SizeX >= 0 && entity.SizeX <= 2, "SizeX",
                "an item is 1 by 1 or 2 by 2");
    }

    void Check(const CollectableConfig& item) {
        Require(item.ResourceID != Constants::kPlayerExperienceId, "ResourceID",
                "experience would land in the wallet, not in the player's level");
    }

    void Check(const ResourceSourceConfig& source) {
        std::optional<EntityType> type = EntityTypeOf(source);
        // Only the type ResourceSource needs the four pieces: "a_b_c_d" is enough, "a_b_c" is not.
        // A source without a known type passes here, but isn't excused from having levels below.
        Require(type != EntityType::ResourceSource || Split(source.Id, '_').size() >= 4, "Id",
                "analytics reads four pieces between \"_\" from the id of a source");
        Require(type == EntityType::TwistedParkSource || !source.LevelConfigs.empty(), "LevelConfigs",
                "a source needs a level");
    }

    void Check(const SourceLevelConfig& level) {
        // A reward whose id isn't found counts as one that may give nothing. With an empty list of
        // rewards, the rule fails as well.
        auto givesAnItem = [this](const std::string& id) {
            const auto* unit = _sources.Find<RewardUnitConfig>(id);
            return unit && AlwaysGivesAnItem(*unit);
        };
        Require(std::ranges::any_of(level.Rewards, givesAnItem), "Rewards",
                "one of them must always give an item, or the source reports \"no space\" for ever");
    }

    void Check(const RewardUnitConfig& unit) {
        const std::string reason = "a draw needs a weight above 0, and none below";
        Require(CanBeDrawnBy(unit.TotalWeights), "TotalWeights", reason);
        Require(CanBeDrawnBy(unit.ItemWeights), "ItemWeights", reason);
    }

    // Rewards find an item of a chain by its prefix and number. The last item may have an id of its own (a house, a
    // character, a product). It then has no such number, so that no reward can drop it.
    void Check(const EntityChainConfig& chain) {
        const std::vector<std::string>& ids = chain.Entities;
        if (ids.empty() || !ids[0].ends_with("_1")) return Require(false, "Entities", "the first must end in \"_1\"");
        // "oak_1" gives the prefix "oak_".
        const std::string prefix = ids[0].substr(0, ids[0].size() - 1);
        // In "oak_1", "oak_2", "house" two items are counted, and "house" may keep its name. In
        // "oak_1", "oak_2", "oak_house" the last one has the prefix too, so it is counted and must
        // be named "oak_3".
        const size_t counted = ids.back().starts_with(prefix) ? ids.size() : ids.size() - 1;
        bool hasItemOfItsType = false;
        for (size_t i = 0; i < ids.size(); ++i) {
            std::string wanted = i < counted ? prefix + std::to_string(i + 1) : ids[i];
            Require(ids[i] == wanted, "Entities", Format("\"{0}\" must be named \"{1}\"", ids[i], wanted));
            const auto* item = _sources.Find<GameEntityConfig>(ids[i]);
            // An id without a record ends the check of this chain, including the rule about its
            // type.
            if (!item) return;
            hasItemOfItsType |= EntityTypeOf(*item) == chain.Type;
            std::string next = i + 1 < ids.size() ? ids[i + 1] : "";
            // The last counted item may have no MergedID although another item follows. In the
            // chain "oak_1", "oak_2", "house", "oak_2" may name "house" or nothing, while "oak_1"
            // must name "oak_2".
            bool isBuiltOrHarvested = i + 1 == counted && item->MergedID.empty();
            Require(item->MergedID == next || isBuiltOrHarvested, "Entities",
                    Format("the MergedID of \"{0}\" is \"{1}\", not \"{2}\"", ids[i], item->MergedID, next));
        }
        Require(hasItemOfItsType, "Type", Format("none of its items is a {0}", chain.Type));
    }

    // At that level, a window announces the recipe.
    void Check(const ProductConfig& order) {
        // Becomes the lowest level that lists the order: with rows at levels 7 and 4 it ends as 4.
        // 0 means that no row has been found.
        int first = 0;
        for (const auto& record : _sources.Records) {
            const auto* row = dynamic_cast<const ProductByLevelConfig*>(&*record);
            if (row && std::ranges::count(row->ProductIDs, order.Id) > 0 && (first == 0 || row->Level < first))
                first = row->Level;
        }
        Require(order.MinPlayerLevel == first, "MinPlayerLevel",
                first == 0 ? "no ProductByLevelConfig lists this order"
                           : Format("neighbours first ask for it at level {0}", first));
    }

    // The book gives a present for the first find of each item.
    void Check(const ItemsBookConfig& book) {
        for (const std::string& chainId : book.Chains) {
            const auto* chain = _sources.Find<EntityChainConfig>(chainId);
            // Ids of chains and items that have no record are passed over here.
            if (!chain) continue;
            for (const std::string& id : chain->Entities) {
                const auto* item = _sources.Find<GameEntityConfig>(id);
                if (!item) continue;
                // Gems are asked for only in the book of the main map, and only for the last item
                // of a chain.
                const bool isGems = book.LevelId == Constants::kMainMap && id == chain->Entities.back();
                Require(item->ExplorationReward > 0, "Chains", Format("\"{0}\" needs an ExplorationReward", id));
                Require(!isGems || item->ExplorationRewardID == Constants::kHardCurrencyId, "Chains",
                        Format("\"{0}\" is the last of its chain, so its ExplorationReward must be in gems", id));
            }
        }
    }

    void Check(const LevelAreaConfig& area) {
        Require(area.Index >= 1, "Index", "areas are counted from 1");
        // The index must be unique within its level, not among all areas. Of two equal ones, the
        // later record gets the fault.
        Require(_areas.emplace(area.LevelId, area.Index).second, "Index", "another area of the level has it too");
        // A list that is left out is fine. Only one that is present and empty is a fault.
        Require(!area.AreaRevealTypes || !area.AreaRevealTypes->empty(), "AreaRevealTypes",
                "leave it out: with an empty list the area is never revealed");
    }

    void Check(const ResourcesLevelAreaConfig& area) {
        Require(!area.UnlockResourcesIds || !area.UnlockResourcesIds->empty(), "UnlockResourcesIds",
                "leave it out: an empty list counts as a price");
    }

    void Check(const PlayerLevelConfig& level) {
        // A new LevelId starts at 0, so its first record must be level 1. After levels 1 and 2, a
        // record with level 4 is a fault, as 3 is wanted; a 5 after it is one too, since the count
        // goes by records.
        int wanted = ++_playerLevels[level.LevelId];
        Require(level.Level == wanted, "Level", Format("levels stand in their order: this is level {0}", wanted));
    }

    // If a booster works only on some maps, it must not be given on others, where it would be of no use.
    void Check(const BoosterConfig& booster) {
        auto isItsHome = [&booster](const auto& record) {
            const auto* home = dynamic_cast<const EntityByMapConfig*>(&*record);
            return home && home->EntityID == booster.Id;
        };
        // One matching record is enough. Instant boosters need none.
        Require(booster.ActivationType == BoosterActivationType::Instant ||
                    std::ranges::any_of(_sources.Records, isItsHome),
                "Levels", "name these maps in an EntityByMapConfig, too");
    }

    // An aviary with n animals pays by its n-th level record, so it needs one for each number.
    void Check(const AviaryConfig& aviary) {
        for (const std::string& id : aviary.LevelConfigIDs) {
            const auto* level = _sources.Find<AviaryLevelConfig>(id);
            // With three level records, a capacity of 3 passes and 4 doesn't. The signed size
            // avoids comparing signed with unsigned numbers.
            Require(!level || level->Capacity <= std::ssize(aviary.LevelConfigIDs), "LevelConfigIDs",
                    Format("\"{0}\" has room for more animals than there are levels", id));
        }
    }

    const ContentSources& _sources;
    Faults& _faults;
    // The record being checked. CheckAs must set it before any Check runs, because Require takes
    // the place of a fault from it.
    const EntityWithId* _record = nullptr;
    std::set<std::pair<std::string, int>> _areas;
    // How many records of each LevelId have been seen so far.
    std::map<std::string, int> _playerLevels;
};

}  // namespace

void CheckBoardRules(const ContentSources& sources, Faults& faults) {
    // One object for all records: with a new one for each, no area would ever be found twice and
    // every player level would have to be 1.
    BoardRules rules(sources, faults);
    for (const auto& record : sources.Records) {
        rules.CheckAs<GameEntityConfig, CollectableConfig, ResourceSourceConfig, SourceLevelConfig, RewardUnitConfig,
                      EntityChainConfig, ItemsBookConfig, ProductConfig, LevelAreaConfig, ResourcesLevelAreaConfig,
                      PlayerLevelConfig, AviaryConfig, BoosterConfig>(*record);
    }
}

}  // namespace game
