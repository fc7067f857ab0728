/*
 * Sets and removes headers by key, for a provider's own list and for a builder's. Both go through
 * the same two helpers, so they follow the same rules. A builder changes its own copy or the list
 * it was given, not the provider's entries.
 */
#include "net/metadata/keyed_metadata.h"

#include <algorithm>

namespace game::GrpcApi {
namespace {

void SetFirst(Metadata& entries, std::string_view key, std::string_view value) {
    auto first = std::ranges::find(entries, key, &MetadataEntry::Key);
    if (first == entries.end()) return entries.push_back({std::string(key), std::string(value)});
    // Overwritten in place, so the header keeps its position.
    first->Value = value;
}

// A missing key is no error. If the list holds the key twice, the second entry remains and becomes
// the first.
void RemoveFirst(Metadata& entries, std::string_view key) {
    auto first = std::ranges::find(entries, key, &MetadataEntry::Key);
    if (first != entries.end()) entries.erase(first);
}

}  // namespace

MetadataBuilder& MetadataBuilder::SetEntry(std::string_view key, std::string_view value) {
    SetFirst(Instance(), key, value);
    return *this;
}

MetadataBuilder& MetadataBuilder::RemoveEntry(std::string_view key) {
    RemoveFirst(Instance(), key);
    return *this;
}

void MetadataProvider::SetEntry(std::string_view key, std::string_view value) { SetFirst(_entries, key, value); }

void MetadataProvider::RemoveEntry(std::string_view key) { RemoveFirst(_entries, key); }

}  // namespace game::GrpcApi
