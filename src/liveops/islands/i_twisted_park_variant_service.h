#pragma once

#include <string>

namespace game {

// Which variant of the twisted park runs now.
class ITwistedParkVariantService {
public:
    virtual ~ITwistedParkVariantService() = default;
    // The id of a TwistedGeneratorVariantConfig.
    virtual std::string GeneratorVariantId() const = 0;
    // What the ids of its healing items, and of their chests, begin with.
    virtual std::string HealingItemPrefix() const = 0;
    virtual std::string HealingItemCollectionPrefix() const = 0;
};

class NoTwistedParkVariant : public ITwistedParkVariantService {
public:
    std::string GeneratorVariantId() const override { return {}; }
    std::string HealingItemPrefix() const override { return {}; }
    std::string HealingItemCollectionPrefix() const override { return {}; }
};

}  // namespace game
