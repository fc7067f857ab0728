#include "save/sections/live_ops_data.h"

#include "engine/records/define.h"
#include "engine/strings/format.h"

// The full names stand in the saves.
DEFINE_NAMED_RECORD(game::BaseLiveOpsData, "Model.LiveOps.BaseLiveOpsData")
DEFINE_NAMED_RECORD(game::BattlePassData, "Model.LiveOps.BattlePassData")
DEFINE_NAMED_RECORD(game::LotteryData, "Model.LiveOps.LotteryData")
DEFINE_NAMED_RECORD(game::ParkHealingData, "Model.LiveOps.ParkHealingData")
DEFINE_NAMED_RECORD(game::PelkoShowData, "Model.LiveOps.PelkoShowData")
DEFINE_NAMED_RECORD(game::DovoredoVaruData, "Model.LiveOps.DovoredoVaruData")
DEFINE_NAMED_RECORD(game::MiniLiveOpsData, "Model.LiveOps.MiniLiveOpsData")
DEFINE_NAMED_RECORD(game::IslandData, "Model.LiveOps.IslandData")
DEFINE_NAMED_RECORD(game::TimeReductionData, "Model.LiveOps.TimeReductionData")
DEFINE_NAMED_RECORD(game::SkipBySoftData, "Model.LiveOps.SkipBySoftData")
DEFINE_NAMED_RECORD(game::LiveOpsData, "Model.LiveOps.LiveOpsData")

using namespace engine;

namespace game {

std::string BaseLiveOpsData::ToText() const {
    return Format("{0} {1}", ID.empty() ? "NULL" : ID, RecordType::Of(typeid(*this))->FullName);
}

const RecordTable& LiveOpsData::NamedTypes() {
    static const auto table =
        RecordTable::Of<BaseLiveOpsData, BattlePassData, LotteryData, ParkHealingData, PelkoShowData, DovoredoVaruData,
                        MiniLiveOpsData, IslandData, TimeReductionData, SkipBySoftData>();
    return table;
}

}  // namespace game
