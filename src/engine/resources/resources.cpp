#include "engine/resources/resources.h"

#include <algorithm>
#include <fstream>
#include <set>
#include <sstream>
#include <stdexcept>

#include "engine/scene/template.h"

namespace engine {
namespace {

Resources* current = nullptr;

}  // namespace

Resources::Resources(std::vector<std::filesystem::path> folders) : _folders(std::move(folders)) {
    if (current) throw std::logic_error("the resources are open already");
    current = this;
}
Resources::~Resources() { current = nullptr; }

Resources& Resources::Current() {
    if (!current) throw std::logic_error("no resources are open");
    return *current;
}
bool Resources::Exists() { return current != nullptr; }

std::optional<std::filesystem::path> Resources::FileOf(std::string_view path, std::string_view extension) const {
    for (const auto& folder : _folders) {
        std::filesystem::path file = folder / (std::string(path) + std::string(extension));
        if (std::filesystem::is_regular_file(file)) return file;
    }
    return std::nullopt;
}

std::optional<std::string> Resources::Read(std::string_view path, std::string_view extension) const {
    auto file = FileOf(path, extension);
    if (!file) return std::nullopt;
    std::ifstream stream(*file, std::ios::binary);
    std::ostringstream text;
    text << stream.rdbuf();
    if (!stream) throw std::runtime_error("can't read " + file->string());
    return std::move(text).str();
}

std::vector<std::string> Resources::List(std::string_view folder, std::string_view extension) const {
    std::set<std::string> paths;
    for (const auto& root : _folders) {
        if (!std::filesystem::is_directory(root / folder)) continue;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(root / folder)) {
            if (entry.path().extension() != extension) continue;
            paths.insert(entry.path().lexically_relative(root).replace_extension().generic_string());
        }
    }
    return {paths.begin(), paths.end()};
}

const Template* Resources::FindTemplate(std::string_view path) {
    auto [place, isNew] = _templates.try_emplace(std::string(path));
    if (!isNew) return place->second.get();
    try {
        auto text = Read("templates/" + std::string(path), ".xml");
        std::unique_ptr<Template> loaded = text ? std::make_unique<Template>(std::string(path), *text) : nullptr;
        // Templates that it stands on were loaded meanwhile.
        return (_templates[std::string(path)] = std::move(loaded)).get();
    } catch (...) {
        _templates.erase(std::string(path));
        throw;
    }
}

}  // namespace engine
