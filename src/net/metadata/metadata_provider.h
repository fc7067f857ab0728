#pragma once

#include <string>
#include <string_view>

#include "net/protocol/rpc_call.h"

namespace game {

namespace GrpcHeaderId {
inline constexpr std::string_view kVersion = "rpc-client-ver";
inline constexpr std::string_view kPlatform = "rpc-client-platform";
inline constexpr std::string_view kStore = "rpc-client-store";
inline constexpr std::string_view kSecretId = "rpc-secret-id";
inline constexpr std::string_view kPlayerId = "rpc-player-id";
inline constexpr std::string_view kRegionId = "x-region";
inline constexpr std::string_view kClientZoneOffset = "x-client-zone-offset";
}  // namespace GrpcHeaderId

// The headers that every call carries.
class IMetadataProvider {
public:
    virtual ~IMetadataProvider() = default;
    virtual Metadata& Entries() = 0;
    // Appends the entry even when the key exists already: the server uses the last one.
    virtual void SetEntry(std::string_view key, std::string_view value) = 0;
};

class MetadataProvider final : public IMetadataProvider {
public:
    Metadata& Entries() override { return _entries; }
    void SetEntry(std::string_view key, std::string_view value) override {
        _entries.push_back({std::string(key), std::string(value)});
    }

private:
    Metadata _entries;
};

}  // namespace game
