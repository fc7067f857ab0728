#pragma once

#include <string_view>

#include "net/protocol/rpc_call.h"

// A list of headers with one value for each key. The game's own list (net/metadata) may hold several.
namespace game::GrpcApi {

class MetadataBuilder {
public:
    explicit MetadataBuilder(Metadata entries) : _own(std::move(entries)) {}
    // Works on the given list and replaces its content.
    MetadataBuilder(const Metadata& entries, Metadata& metadata) : _given(&metadata) { metadata = entries; }

    Metadata& Instance() { return _given ? *_given : _own; }
    // Both change the first entry with this key.
    MetadataBuilder& SetEntry(std::string_view key, std::string_view value);
    MetadataBuilder& RemoveEntry(std::string_view key);

private:
    Metadata _own;
    Metadata* _given = nullptr;
};

class IMetadataProvider {
public:
    virtual ~IMetadataProvider() = default;
    // In the order in which their keys were first set.
    virtual const Metadata& Entries() const = 0;
    virtual void SetEntry(std::string_view key, std::string_view value) = 0;
    virtual void RemoveEntry(std::string_view key) = 0;

    MetadataBuilder BuildMetadata() const { return MetadataBuilder(Entries()); }
    MetadataBuilder BuildMetadata(Metadata& metadata) const { return {Entries(), metadata}; }
};

class MetadataProvider final : public IMetadataProvider {
public:
    const Metadata& Entries() const override { return _entries; }
    void SetEntry(std::string_view key, std::string_view value) override;
    void RemoveEntry(std::string_view key) override;

private:
    Metadata _entries;
};

}  // namespace game::GrpcApi
