/*
 * Fills records from authored XML outside of templates and lists the assets of a settings class,
 * both through the current Resources, which must be open.
 */
#include "engine/resources/settings.h"

#include "engine/resources/resources.h"
#include "engine/scene/authored_reader.h"
#include "engine/scene/template_error.h"
#include "engine/strings/format.h"

namespace engine {

void ReadAuthored(std::string_view path, const RecordType& type, void* record) {
    std::string file = std::string(path) + ".xml";
    std::optional<std::string> text = Resources::Current().Read(path, ".xml");
    if (!text) throw TemplateError(Format("content/{0} is missing", file));
    pugi::xml_document document;
    pugi::xml_node root = ParseAuthored(document, file, *text);
    if (root.name() != type.Name) FailAt(root, Format("the outermost element must be {0}", type.Name));
    // Without a tree, the reader leaves references unset and only notes them, so the check after
    // reading can reject the file.
    AuthoredReader reader(nullptr, nullptr);
    reader.ReadRecord(root, type, record);
    if (reader.HasReferences) FailAt(root, "only templates can refer to objects");
}

std::vector<std::string> SettingsPaths(const RecordType& type) {
    std::string own = "settings/" + std::string(type.Name);
    std::vector<std::string> paths = Resources::Current().List(own, ".xml");
    // The class's own file lies beside its folder, so List has not found it. It goes before the
    // sorted paths.
    if (Resources::Current().FileOf(own, ".xml")) paths.insert(paths.begin(), own);
    return paths;
}

}  // namespace engine
