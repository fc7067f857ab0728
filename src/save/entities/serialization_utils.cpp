/*
 * Turns a list of rewards into one text and back. Nothing is escaped, so a resource ID must not
 * contain a comma or a colon.
 */
#include "save/entities/serialization_utils.h"

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace game {

using namespace engine;

std::string RewardEntriesEncode(const RewardEntries& rewards) {
    std::string text;
    for (const RewardEntry& reward : rewards) {
        if (!text.empty()) text += ',';
        text += reward.ResourceID + ':' + std::to_string(reward.Amount);
    }
    return text;
}

RewardEntries RewardEntriesDecode(std::string_view text) {
    RewardEntries rewards;
    if (text.empty()) return rewards;
    for (const std::string& piece : Split(text, ',')) {
        std::vector<std::string> parts = Split(piece, ':');
        // "Soft:5" gives the parts Soft and 5. "Soft" alone or "Soft:x" gives no amount and
        // throws; parts after the second are ignored.
        std::optional<int> amount = parts.size() >= 2 ? ParseNumber<int>(parts[1]) : std::nullopt;
        if (!amount)
            throw DataError({}, Format("The rewards \"{0}\" hold \"{1}\" in place of id:amount.", text, piece));
        rewards.emplace_back(std::move(parts[0]), *amount);
    }
    return rewards;
}

}  // namespace game
