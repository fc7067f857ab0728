/*
 * Finds content by going through the folders in order and taking the first match, so a file in an
 * earlier folder hides one of the same path in a later one. One instance at a time is reachable
 * through Current. Templates are built from the text that Read returns; FindTemplate keeps them
 * with the shared shelf, while LoadTemplate gives the caller a new one without it.
 */
#include "engine/resources/resources.h"

#include <algorithm>
#include <pugixml.hpp>
#include <set>
#include <stdexcept>

#include "engine/files/files.h"
#include "engine/scene/template.h"

namespace engine {
namespace {

Resources* currentResources = nullptr;

}  // namespace

Resources::Resources(std::vector<std::filesystem::path> folders)
    : _folders(std::move(folders)), _shelf(std::make_unique<pugi::xml_document>()) {
    // If this throws, the first instance stays current, since no destructor runs for an object
    // whose constructor failed.
    if (currentResources) throw std::logic_error("the resources are open already");
    currentResources = this;
}
Resources::~Resources() { currentResources = nullptr; }

Resources& Resources::Current() {
    if (!currentResources) throw std::logic_error("no resources are open");
    return *currentResources;
}

std::vector<std::filesystem::path> Resources::FoldersOfBuild() {
    // Goes up two levels from the program's file: build/bin/game gives build.
    std::filesystem::path build = std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path();
    return {build / "content", build / "authored"};
}

std::optional<std::filesystem::path> Resources::FileOf(std::string_view path, std::string_view extension) const {
    for (const auto& folder : _folders) {
        // The extension is appended, not replaced, so dots in the path stay: "a.b" with ".xml"
        // becomes a.b.xml.
        std::filesystem::path file = folder / (std::string(path) + std::string(extension));
        if (std::filesystem::is_regular_file(file)) return file;
    }
    return std::nullopt;
}

std::optional<std::string> Resources::Read(std::string_view path, std::string_view extension) const {
    auto file = FileOf(path, extension);
    return file ? ReadFile(*file) : std::nullopt;
}

std::vector<std::string> Resources::List(std::string_view folder, std::string_view extension) const {
    // The set sorts the paths and keeps one entry for a path that several folders have.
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

std::unique_ptr<Template> Resources::Load(std::string_view path, pugi::xml_document* shelf) const {
    auto text = Read("templates/" + std::string(path), ".xml");
    return text ? std::make_unique<Template>(std::string(path), *text, shelf) : nullptr;
}

std::unique_ptr<Template> Resources::LoadTemplate(std::string_view path) const { return Load(path, nullptr); }

const Template* Resources::FindTemplate(std::string_view path) {
    // The null entry is made before loading. A request for the same path during loading gets null
    // instead of loading without end, and a missing template is not searched for again.
    auto [place, isNew] = _templates.try_emplace(std::string(path));
    if (!isNew) return place->second.get();
    try {
        std::unique_ptr<Template> loaded = Load(path, _shelf.get());
        // Looked up by path again, since loading it has added the templates on which it is based.
        return (_templates[std::string(path)] = std::move(loaded)).get();
    } catch (...) {
        // Otherwise the null entry would stay, and the next call would report a missing template
        // instead of the error.
        _templates.erase(std::string(path));
        throw;
    }
}

}  // namespace engine
