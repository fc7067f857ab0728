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

// Access to all content by path without extension. Folders are searched in order: first the results of the content
// build, then files that are used as they were written.
class Resources {
public:
    explicit Resources(std::vector<std::filesystem::path> folders);
    ~Resources();
    static Resources& Current();
    // The folders of the build that this program belongs to.
    static std::vector<std::filesystem::path> FoldersOfBuild();
    const std::vector<std::filesystem::path>& Folders() const { return _folders; }

    // The file of a resource, such as "configs/config" with ".bin". Empty when there is no such file.
    std::optional<std::filesystem::path> FileOf(std::string_view path, std::string_view extension) const;
    // The content of that file. Empty when it is missing. Throws when it can't be read.
    std::optional<std::string> Read(std::string_view path, std::string_view extension) const;
    // The paths of all resources of a kind below a folder, sorted.
    std::vector<std::string> List(std::string_view folder, std::string_view extension) const;

    // An object tree from the folder "templates", loaded once. Null when there is none. Throws when it has an error.
    const Template* FindTemplate(std::string_view path);
    // The same without keeping it, for templates that are copied only once.
    std::unique_ptr<Template> LoadTemplate(std::string_view path) const;

private:
    std::unique_ptr<Template> Load(std::string_view path, pugi::xml_document* shelf) const;

    std::vector<std::filesystem::path> _folders;
    std::unique_ptr<pugi::xml_document> _shelf;  // the trees of all kept templates
    std::unordered_map<std::string, std::unique_ptr<Template>> _templates;
};

}  // namespace engine
