/*
 * Sums up what the player gained and spent during a run. Look compares the current holdings with
 * those of the previous look, while Add reads the recorded currency reports and groups them by
 * source or by purchased item. ToText prints both sets of totals.
 */
#include "runner/flows.h"

#include <algorithm>
#include <cstdlib>
#include <functional>
#include <utility>
#include <vector>

#include "engine/device/reports.h"
#include "engine/strings/format.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/player_configs.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "support/game/game_run.h"

using namespace engine;
using namespace game;

namespace {

// The largest first.
std::string Listed(const std::map<std::string, int>& amounts) {
    std::vector<std::pair<std::string, int>> sorted(amounts.begin(), amounts.end());
    // The map delivers the names in order and a stable sort keeps it for equal amounts: a 2, b 5,
    // c 2 becomes "9: b 5, a 2, c 2".
    std::ranges::stable_sort(sorted, std::greater(), &std::pair<std::string, int>::second);
    int sum = 0;
    std::string text;
    for (const auto& [name, amount] : sorted) {
        sum += amount;
        text += Format("{0}{1} {2}", text.empty() ? "" : ", ", name, amount);
    }
    return Format("{0}: {1}", sum, text);
}

}  // namespace

void Flows::Look(const GameRun& run) {
    const IConfigManager& configs = run.Get<IConfigManager>();
    const IWallet& wallet = run.Get<IWallet>();
    for (const auto* item : configs.Get<AutoCollectableConfig>())
        Note(dynamic_cast<const GoodsConfig*>(item) ? "goods" : "products", item->Id,
             wallet.GetCurrencyAmount(item->Id));
    for (const auto* tool : configs.Get<ToolConfig>()) Note("tools", tool->Id, wallet.GetCurrencyAmount(tool->Id));

    const MapLevelData& progress = *run.Get<MapLevelDataProvider>().Data;
    if (progress.LevelId != Constants::kMainMap) return;
    // Adds the full cost of the levels already passed, so that a level up does not look like a
    // loss. At level 3 with 20 points, after levels of 100 and 150, the total is 270.
    int experience = progress.Experience;
    for (const auto* level : configs.Get<PlayerLevelConfig>()) {
        if (level->LevelId == progress.LevelId && level->Level < progress.Level) experience += level->Experience;
    }
    Note("experience", "experience", experience);
}

void Flows::Note(const std::string& kind, const std::string& id, int amount) {
    // The first amount seen becomes the baseline and counts as no change. Amounts of 5, 8 and 6
    // then give 3 more and 2 less. A gain and a loss between two looks cancel out.
    int& held = _held.try_emplace(id, amount).first->second;
    const int more = amount - std::exchange(held, amount);
    Change& change = _changes[kind];
    (more > 0 ? change.More : change.Less) += std::abs(more);
}

void Flows::Add(const GameRun& run) {
    // Reads the list from its start and leaves it in place, so a second call on the same reports
    // would count them twice.
    for (const RecordedReports::Report& report : run.Get<RecordedReports>().Sent) {
        if (report.Channel != ReportChannel::Events) continue;
        for (const char* currency : {"energy", "soft_currency", "hard_currency", "wand_currency", "zoo_currency"}) {
            if (report.Name != currency) continue;
            const int value = static_cast<int>(report.Parameters.At("value").AsInteger());
            if (value > 0) _gained[currency][report.Parameters.At("category").AsText()] += value;
            // The value is negative here, so subtracting it makes the spent total grow.
            if (value < 0) _spent[currency][report.Parameters.At("item_id").AsText()] -= value;
        }
    }
}

std::string Flows::ToText() const {
    std::string text;
    for (const auto& [currency, gained] : _gained) {
        text += Format("   {0} +{1}", currency, Listed(gained));
        if (auto spent = _spent.find(currency); spent != _spent.end()) text += "; -" + Listed(spent->second);
        text += "\n";
    }
    std::string changes;
    // The first entry begins with two spaces and gets a third from the pattern, which lines it up
    // with the currencies above.
    for (const auto& [kind, change] : _changes)
        changes += Format("{0} {1} +{2} -{3}", changes.empty() ? "  " : ",", kind, change.More, change.Less);
    return text + changes + "\n";
}
