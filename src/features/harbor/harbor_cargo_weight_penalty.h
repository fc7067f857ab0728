#pragma once

#include <algorithm>
#include <span>
#include <string>
#include <string_view>

namespace game {

class IConfigManager;
class IWallet;
class ManufacturingHelperService;
struct HarborData;
struct HarborShipData;

// One candidate of a cargo draw.
struct CargoLoadData {
    std::string ProductID;
    float RepeatPenalty = 1;     // what is left of its weight
    float NotEnoughPenalty = 0;  // what is taken from it
    int MinCount = 0;
    int MaxCount = 0;

    float ProductWeight() const { return std::max((1 - NotEnoughPenalty) * RepeatPenalty, 0.01f); }
};

// Makes a cargo rarer when ships ask for it already, or when the player can't provide it.
class HarborCargoWeightPenalty {
public:
    HarborCargoWeightPenalty(const IConfigManager& configs, const IWallet& wallet,
                             const ManufacturingHelperService& goods);

    // Draws a cargo for that slot of the ship. It writes the penalties into the candidates, of which there must be one
    // at least.
    const CargoLoadData& GetRandomWithWeightPenalty(const HarborData& harbor, std::span<CargoLoadData> candidates,
                                                    const HarborShipData& ship, size_t slotIndex) const;

private:
    struct Penalty {
        bool IsOn = false;
        float Fraction = 0;
    };
    // From a meta value such as "true;25".
    static Penalty Parse(const IConfigManager& configs, std::string_view key);
    bool HasEnough(const std::string& productId) const;

    const IWallet& _wallet;
    const ManufacturingHelperService& _goods;
    Penalty _repeat;
    Penalty _notEnough;
};

}  // namespace game
