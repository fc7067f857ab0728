#pragma once

#include <optional>
#include <span>
#include <string_view>

#include "engine/ui/reason.h"

namespace game {

class IWallet;
struct RewardEntry;

// The text for all that costs more than the player has. Whoever tells it says where more of it comes from, too.
inline constexpr std::string_view kLackText = "toast__notEnoughResourcesBubble";

// There is too little of that.
inline engine::Reason LackOf(std::string_view id) { return {std::string(kLackText), std::string(id)}; }

// The first part of a price that the wallet lacks; nothing when it can be paid. A price may name a currency twice.
std::optional<engine::Reason> FirstLack(const IWallet& wallet, std::span<const RewardEntry> price);
std::optional<engine::Reason> FirstLack(const IWallet& wallet, std::span<const std::string> ids,
                                        std::span<const int> amounts);

}  // namespace game
