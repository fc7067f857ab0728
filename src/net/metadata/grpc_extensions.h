#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace game {

class IMetadataProvider;

// The game's headers, and the formats of their values. Every Set… function appends an entry.
namespace GrpcExtensions {

inline constexpr int kVersionPartCount = 3;
// The trailer with the server's reason for a refusal.
inline constexpr std::string_view kRpcErrorCode = "rpc-error-code";

void SetVersion(IMetadataProvider& provider, std::string_view version);
void SetPlatform(IMetadataProvider& provider, std::optional<std::string_view> platform = {});
void SetStore(IMetadataProvider& provider, std::optional<std::string_view> store = {});
void SetSecretKey(IMetadataProvider& provider, std::string_view secret);
void SetPlayerId(IMetadataProvider& provider, std::string_view playerId);
void SetRegionId(IMetadataProvider& provider, std::string_view regionId);
void SetClientZoneOffset(IMetadataProvider& provider);
void RemoveAll(IMetadataProvider& provider, std::string_view keyToRemove);
// Looks at the first secret only. The game's first one is always empty: a log-in appends the real one.
bool HasSecretKey(IMetadataProvider& provider);

// "1.12.3.456" gives "1.12.3".
std::string_view GetTrimmedVersion(std::string_view version);
// "+03:00", "-05:30"
std::string GetClientZoneOffset();
inline std::string_view GetPlatform() { return "GP"; }
inline std::string_view GetStore() { return "GP"; }

// Whether the value is printable ASCII. gRPC aborts the process for anything else.
bool FitsIntoHeader(std::string_view value);

}  // namespace GrpcExtensions
}  // namespace game
