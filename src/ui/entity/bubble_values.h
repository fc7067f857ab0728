#pragma once

#include <string>
#include <string_view>

#include "engine/math/color.h"

// Numbers and colours that several bubbles show in the same way.

namespace game {

class GameState;
class IEnergyService;
class IWallet;
struct VisualSystemSettings;

// 0 when the whole is 0.
inline float ShareOf(double part, double whole) { return whole == 0 ? 0 : static_cast<float>(part / whole); }

// The two fills of a usage bar: the uses that are left, and those that are left after the next one.
inline float UsesLeft(int currentLevel, int maxLevel) { return ShareOf(maxLevel - currentLevel, maxLevel); }
inline float UsesSpentNext(int currentLevel, int maxLevel) { return ShareOf(currentLevel + 1, maxLevel); }

// Counts the wallet and the board together.
int OwnedAmount(const IWallet& wallet, const GameState& state, std::string_view id);
engine::Color EnergyPriceColor(const IEnergyService& energy, const VisualSystemSettings& settings, int price);

}  // namespace game
