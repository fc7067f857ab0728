#pragma once

#include <string>
#include <string_view>

namespace game {

// Owns one section of the save. Most are a SectionProvider.
class ISaveDataProvider {
public:
    virtual ~ISaveDataProvider() = default;
    // Constant, and different for each provider.
    virtual std::string_view Key() const = 0;
    // The section as JSON.
    virtual std::string GetData() = 0;
    // Replaces the provider's state. A text that doesn't fit throws, which fails the load.
    virtual void SetData(std::string_view jsonData) = 0;
};

}  // namespace game
