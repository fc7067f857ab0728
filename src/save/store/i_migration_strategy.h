#pragma once

#include <string>
#include <string_view>

namespace game {

// One step from a format version of the save to a higher one.
class IMigrationStrategy {
public:
    virtual ~IMigrationStrategy() = default;
    virtual int FromVersion() const = 0;
    virtual int ToVersion() const = 0;
    // The whole save text at FromVersion gives the whole save text at ToVersion.
    virtual std::string Migrate(std::string_view dataChunk) = 0;
};

}  // namespace game
