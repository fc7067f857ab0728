/*
 * Repairs references between records when some of the records they name are gone. It first gathers
 * the ids of all records, then tries a fixed series of repairs on each one; a repair does nothing
 * unless the record has the type that owns the field. Records are changed in place and none is
 * added or removed, so a repair can't make another id go missing and one pass is enough.
 */
#include "save/config/missing_records.h"

#include <algorithm>
#include <functional>
#include <string>
#include <string_view>
#include <unordered_set>
#include <vector>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/world/transport_configs.h"

using namespace engine;

namespace game {
namespace {

using Ids = std::vector<std::string>;

class Gaps {
public:
    explicit Gaps(const ConfigRecords& records) {
        for (const auto& record : records) _known.insert(record->Id);
    }

    // For lists that are read by index.
    template <class Config>
    void Fill(EntityWithId& record, Ids Config::* list) const {
        // The cast also matches types derived from Config, so a list declared in a base is mended
        // in its derived records too.
        if (auto* config = dynamic_cast<Config*>(&record)) Close(record.Id, config->*list, true);
    }
    // For lists whose order has no meaning.
    template <class Config>
    void Drop(EntityWithId& record, Ids Config::* list) const {
        if (auto* config = dynamic_cast<Config*>(&record)) Close(record.Id, config->*list, false);
    }

    // For fields that may be empty.
    template <class Config>
    void Clear(EntityWithId& record, std::string Config::* id) const {
        auto* config = dynamic_cast<Config*>(&record);
        // An empty id means no reference, so it is left alone and not logged.
        if (!config || (config->*id).empty() || _known.contains(config->*id)) return;
        LogMissing(record.Id, config->*id);
        (config->*id).clear();
    }

private:
    static void LogMissing(const std::string& owner, const std::string& id) {
        LogError(Format("{0} goes on without {1}, which has no record", owner, id));
    }

    void Close(const std::string& owner, Ids& list, bool isReadByPlace) const {
        auto isKnown = [this](const std::string& id) { return _known.contains(id); };
        auto missing = std::ranges::find_if_not(list, isKnown);
        if (missing == list.end()) return;
        // Only the first missing id of a list is logged, however many there are.
        LogMissing(owner, *missing);
        // Starts as the first known entry, which gaps at the head of the list take.
        auto neighbour = std::ranges::find_if(list, isKnown);
        // If no entry is left, the reader of the list must handle that.
        if (neighbour == list.end()) return;
        // Later entries move forward: with B gone, A, B, C becomes A, C.
        if (!isReadByPlace) return void(std::erase_if(list, std::not_fn(isKnown)));
        // Each later gap takes the nearest known id before it. With A and B known, x, A, y, B
        // becomes A, A, A, B: the length stays, and an id may repeat.
        for (std::string& id : list) {
            if (isKnown(id)) neighbour = list.begin() + (&id - list.data());
            id = *neighbour;
        }
    }

    // Views of the records' own Id strings, not copies, so the records must outlive this object
    // and keep their ids unchanged.
    std::unordered_set<std::string_view> _known;
};

}  // namespace

void CloseGaps(const ConfigRecords& records) {
    const Gaps gaps(records);
    for (const auto& record : records) {
        gaps.Fill(*record, &AirShipRewardUnitSet::RewardUnits);
        gaps.Fill(*record, &AirShipRewardsByLevelConfig::Rewards);
        gaps.Fill(*record, &AviaryConfig::LevelConfigIDs);
        gaps.Fill(*record, &BattlePassCommonConfig::Levels);
        gaps.Fill(*record, &DovoredoVaruLineConfig::RewardIds);
        gaps.Fill(*record, &GeneratorConfig::LevelConfigs);
        gaps.Fill(*record, &LotteryConfig::WheelLevelsIds);
        gaps.Fill(*record, &LotteryLevelsConfig::LotteryRewardsIds);
        gaps.Fill(*record, &MainLiveOpsCollectionSourceConfig::LevelConfigs);
        gaps.Fill(*record, &MainLiveOpsResourceSourceConfig::LevelConfigs);
        gaps.Fill(*record, &MainLiveOpsSourceGeneratorConfig::LevelConfigs);
        gaps.Fill(*record, &MiniLiveOpsConfig::Levels);
        gaps.Fill(*record, &ProductSourceConfig::LevelConfigs);
        gaps.Fill(*record, &RandomSourceGeneratorConfig::LevelConfigs);
        gaps.Fill(*record, &ResourceSourceConfig::LevelConfigs);
        gaps.Fill(*record, &StaticResourceSourceConfig::ExtraConfigs);
        gaps.Fill(*record, &TwistedGeneratorVariantConfig::FinishedLevelConfigs);
        gaps.Fill(*record, &TwistedGeneratorVariantConfig::LevelConfigs);

        gaps.Drop(*record, &AirShipConfig::RewardsByLevel);
        gaps.Drop(*record, &HouseConfig::Goods);
        gaps.Drop(*record, &LotteryWheelLevelConfig::LotteryLevelsIds);

        gaps.Clear(*record, &GameEntityConfig::MergedID);
    }
}

}  // namespace game
