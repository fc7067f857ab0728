#pragma once

#include <optional>
#include <span>
#include <string_view>

#include "engine/strings/text_key.h"
#include "engine/ui/reason.h"

namespace game {

class IWallet;
struct RewardEntry;

// The text to show when something costs more than the player has. Whoever shows it also tells where to get more.
inline const std::string& kLackText = "toast__notEnoughResourcesBubble"_text;

// The player has too little of this.
inline engine::Reason LackOf(std::string_view id) { return {kLackText, std::string(id)}; }

// The first part of a price that the wallet lacks; nothing when it can be paid. A price may name a currency twice.
std::optional<engine::Reason> FirstLack(const IWallet& wallet, std::span<const RewardEntry> price);
std::optional<engine::Reason> FirstLack(const IWallet& wallet, std::span<const std::string> ids,
                                        std::span<const int> amounts);

}  // namespace game
