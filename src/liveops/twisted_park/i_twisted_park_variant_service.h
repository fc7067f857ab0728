#pragma once

#include <string>
#include <vector>

namespace game {

class EntityChain;
struct HealingItemRewardConfig;

// Which variant of the twisted park runs now.
class ITwistedParkVariantService {
public:
    virtual ~ITwistedParkVariantService() = default;

    virtual std::string EntityPreset() const = 0;
    // The ids of all twisted sources; the first is the one that the player is led to.
    virtual const std::vector<std::string>& GeneratorIds() const = 0;
    // The id of a TwistedGeneratorVariantConfig.
    virtual std::string GeneratorVariantId() const = 0;
    // These two are null while no variant is chosen.
    virtual const EntityChain* HealingItemChain() const = 0;
    virtual const HealingItemRewardConfig* HealingItemRewards() const = 0;
    // What the ids of its healing items, and of their chests, begin with.
    virtual std::string HealingItemPrefix() const = 0;
    virtual std::string HealingItemCollectionPrefix() const = 0;

    // Chooses the variant, once the save is loaded.
    virtual void Initialize() = 0;
};

}  // namespace game
