/*
 * Writes the game's headers into a metadata provider and formats or checks their values. The
 * setters pass a fixed key and a value to SetEntry, so calling one twice leaves two entries;
 * RemoveAll is the way to start afresh.
 */
#include "net/metadata/grpc_extensions.h"

#include <algorithm>

#include "engine/strings/format.h"
#include "engine/time/world_clock.h"
#include "net/metadata/metadata_provider.h"

namespace game::GrpcExtensions {

using namespace engine;
using namespace GrpcHeaderId;

void SetVersion(IMetadataProvider& provider, std::string_view version) {
    provider.SetEntry(kVersion, GetTrimmedVersion(version));
}

void SetPlatform(IMetadataProvider& provider, std::optional<std::string_view> platform) {
    // The default steps in only when no platform is given; an empty string is kept as it is.
    provider.SetEntry(kPlatform, platform.value_or(GetPlatform()));
}

void SetStore(IMetadataProvider& provider, std::optional<std::string_view> store) {
    provider.SetEntry(kStore, store.value_or(GetStore()));
}

void SetSecretKey(IMetadataProvider& provider, std::string_view secret) { provider.SetEntry(kSecretId, secret); }

void SetPlayerId(IMetadataProvider& provider, std::string_view playerId) { provider.SetEntry(kPlayerId, playerId); }

void SetRegionId(IMetadataProvider& provider, std::string_view regionId) { provider.SetEntry(kRegionId, regionId); }

void SetClientZoneOffset(IMetadataProvider& provider) { provider.SetEntry(kClientZoneOffset, GetClientZoneOffset()); }

void RemoveAll(IMetadataProvider& provider, std::string_view keyToRemove) {
    std::erase_if(provider.Entries(), [keyToRemove](const MetadataEntry& entry) { return entry.Key == keyToRemove; });
}

bool HasSecretKey(IMetadataProvider& provider) {
    auto first = std::ranges::find(provider.Entries(), kSecretId, &MetadataEntry::Key);
    return first != provider.Entries().end() && !first->Value.empty();
}

std::string_view GetTrimmedVersion(std::string_view version) {
    int dots = 0;
    // Stops at the third dot. A version with fewer dots, such as "1.12", comes back whole. The
    // result points into the argument, which must outlive it.
    auto end = std::ranges::find_if(version, [&dots](char sign) { return sign == '.' && ++dots == kVersionPartCount; });
    return {version.begin(), end};
}

std::string GetClientZoneOffset() {
    DateTime now = UtcNow();
    // The offset at this moment, so it can change with summer time.
    TimeSpan offset = now.ToLocal() - now;
    // The sign comes from the whole offset, as -00:30 has zero hours and would lose its minus.
    return Format("{0}{1:00}:{2:00}", offset.Ticks < 0 ? "-" : "+", std::abs(offset.Hours()),
                  std::abs(offset.Minutes()));
}

bool FitsIntoHeader(std::string_view value) {
    // Accepts space to tilde. A line feed or any byte of an accented UTF-8 letter fails; an empty
    // value passes.
    return std::ranges::all_of(value, [](unsigned char sign) { return sign >= 0x20 && sign <= 0x7E; });
}

}  // namespace game::GrpcExtensions
