#pragma once

#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace pugi {
class xml_document;
}

namespace engine {

class Template;

// Everything authored, by path without extension. Folders are searched in order: what the content build made first,
// then what is read as it was written.
class Resources {
public:
    explicit Resources(std::vector<std::filesystem::path> folders);
    ~Resources();
    static Resources& Current();
    // Those of the build that this program belongs to.
    static std::vector<std::filesystem::path> FoldersOfBuild();
    const std::vector<std::filesystem::path>& Folders() const { return _folders; }

    // The file of a resource, "configs/config" with ".bin"; none when there is no such file.
    std::optional<std::filesystem::path> FileOf(std::string_view path, std::string_view extension) const;
    // Its content; none when it is missing. Throws when it is there but can't be read.
    std::optional<std::string> Read(std::string_view path, std::string_view extension) const;
    // The paths of all resources of a kind below a folder, sorted.
    std::vector<std::string> List(std::string_view folder, std::string_view extension) const;

    // An object tree below "templates", loaded once; null when there is none. Throws when it has a fault.
    const Template* FindTemplate(std::string_view path);
    // The same, but not kept: for what is copied once.
    std::unique_ptr<Template> LoadTemplate(std::string_view path) const;

private:
    std::unique_ptr<Template> Load(std::string_view path, pugi::xml_document* shelf) const;

    std::vector<std::filesystem::path> _folders;
    std::unique_ptr<pugi::xml_document> _shelf;  // the trees of all kept templates
    std::unordered_map<std::string, std::unique_ptr<Template>> _templates;
};

}  // namespace engine
