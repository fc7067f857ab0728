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
    // The ids of all twisted sources. The player is led to the first.
    virtual const std::vector<std::string>& GeneratorIds() const = 0;
    // The id of a TwistedGeneratorVariantConfig.
    virtual std::string GeneratorVariantId() const = 0;
    // These two are null while there is no variant.
    virtual const EntityChain* HealingItemChain() const = 0;
    virtual const HealingItemRewardConfig* HealingItemRewards() const = 0;
    // What the ids of the variant's healing items begin with, and those of their chests.
    virtual std::string HealingItemPrefix() const = 0;
    virtual std::string HealingItemCollectionPrefix() const = 0;

    // Chooses the variant. Call it when the save is loaded.
    virtual void Initialize() = 0;
};

}  // namespace game
