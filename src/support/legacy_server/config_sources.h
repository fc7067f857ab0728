/*
 * Offers config records from JSON text, from binary data or from a ready list, all through
 * IConfigContent. The JSON and binary sources keep their data undecoded and run it through the
 * format for each GetContent, so repeated calls repeat that work. The ready list needs no format.
 */
#pragma once

#include <filesystem>

#include "engine/files/files.h"
#include "engine/records/describe.h"
#include "support/server/i_config_format.h"

// The format must outlive the source.
namespace game::support {

class JsonConfig final : public IConfigContent {
public:
    static JsonConfig FromJson(const IConfigFormat& format, std::string json) { return {format, std::move(json)}; }
    // Reads the file at once. Throws a FileError.
    static JsonConfig FromFile(const IConfigFormat& format, const std::filesystem::path& file) {
        std::optional<std::string> json = engine::ReadFile(file);
        // No value from ReadFile is reported as a missing file.
        if (!json) throw engine::FileError("read", file, ENOENT);
        return {format, std::move(*json)};
    }

    // This coroutine reads members, so the source must stay alive until the task is done.
    engine::Task<ConfigEntities> GetContent() override { co_return _format.ReadJson(_json); }

private:
    // Private, so that callers state through FromJson or FromFile whether their string is the JSON
    // itself or they have a path to it.
    JsonConfig(const IConfigFormat& format, std::string json) : _format(format), _json(std::move(json)) {}

    const IConfigFormat& _format;
    std::string _json;
};

class RawConfig final : public IConfigContent {
public:
    explicit RawConfig(ConfigEntities entities) : _entities(std::move(entities)) {}
    // The records are already there, so this needs no coroutine and returns a finished task.
    engine::Task<ConfigEntities> GetContent() override { return engine::DoneTask(_entities); }

private:
    ConfigEntities _entities;
};

class BinaryConfig final : public IConfigContent {
public:
    BinaryConfig(const IConfigFormat& format, std::string bytes) : _format(format), _bytes(std::move(bytes)) {}
    engine::Task<ConfigEntities> GetContent() override { co_return _format.ReadBinary(_bytes); }

private:
    const IConfigFormat& _format;
    std::string _bytes;
};

}  // namespace game::support
