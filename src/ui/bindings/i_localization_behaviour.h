#pragma once

#include <string>

namespace game {

// A component that shows the text of a key.
class ILocalizationBehaviour {
public:
    // A new key is shown at the next refresh.
    std::string LocalizationKey = "{0}";

protected:
    ~ILocalizationBehaviour() = default;
};

}  // namespace game
