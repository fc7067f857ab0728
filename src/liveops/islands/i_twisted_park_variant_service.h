#pragma once

#include <string>

namespace game {

// Which variant of the twisted park runs now.
class ITwistedParkVariantService {
public:
    virtual ~ITwistedParkVariantService() = default;
    // The id of a TwistedGeneratorVariantConfig.
    virtual std::string GeneratorVariantId() const = 0;
};

class NoTwistedParkVariant final : public ITwistedParkVariantService {
public:
    std::string GeneratorVariantId() const override { return {}; }
};

}  // namespace game
