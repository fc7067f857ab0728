#include "runner/flows.h"

#include <algorithm>
#include <functional>
#include <utility>
#include <vector>

#include "engine/device/reports.h"
#include "engine/strings/format.h"
#include "support/game/game_run.h"

using namespace engine;

namespace {

// The largest first.
std::string Listed(const std::map<std::string, int>& amounts) {
    std::vector<std::pair<std::string, int>> sorted(amounts.begin(), amounts.end());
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

void Flows::Add(const GameRun& run) {
    for (const RecordedReports::Report& report : run.Get<RecordedReports>().Sent) {
        if (report.Channel != ReportChannel::Events) continue;
        for (const char* currency : {"energy", "soft_currency", "hard_currency", "wand_currency"}) {
            if (report.Name != currency) continue;
            const int value = static_cast<int>(report.Parameters.At("value").AsInteger());
            if (value > 0) _gained[currency][report.Parameters.At("category").AsText()] += value;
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
    return text;
}
