#include <cstdio>

#include "content_build.h"
#include "engine/files/files.h"
#include "engine/host/engine.h"
#include "engine/log/log.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "tutorial/actions/tutorial_action.h"
#include "ui/localization/localization_serializer.h"

using namespace engine;
using namespace game;

namespace {

constexpr char kUsage[] = R"(usage:
  content_tool build CONTENT_FOLDER OUTPUT_FOLDER   make the config blob and the texts file
  content_tool check                                check all content of this build
  content_tool actions                              list the steps that tutorials can use
  content_tool print CONFIG_BLOB                    write a blob as a config file
  content_tool print-texts TEXTS_FILE               write a texts file as JSON
)";

int Report(const Faults& faults) {
    for (const std::string& fault : faults) std::fprintf(stderr, "%s\n", fault.c_str());
    return faults.empty() ? 0 : 1;
}

int Check() {
    SetLogToConsole(false);
    Engine engine({.DataFolder = Resources::FoldersOfBuild().front().parent_path() / "content_check"});
    Scenes::Current().SetActive(Scenes::Current().Add("Check"));
    return Report(CheckContent());
}

std::string BytesOf(const std::string& file) {
    std::optional<std::string> bytes = ReadFile(file);
    if (!bytes) throw std::runtime_error("there is no file " + file);
    return *bytes;
}

int Print(const std::string& text) { return std::fwrite(text.data(), 1, text.size(), stdout) == text.size() ? 0 : 1; }

std::string ListActions() {
    std::string list;
    for (const ActionKind* kind : AllActionKinds()) {
        list += Format("{0}\n    {1}", kind->Label, kind->Name);
        for (const ActionField& field : kind->Make()->Fields()) list += Format(" {0}", field.Name);
        list += kind->End == ActionEnd::Waits ? " (waits)\n" : kind->End == ActionEnd::Decides ? " (may fail)\n" : "\n";
    }
    return list;
}

int Run(const std::vector<std::string>& words) {
    auto is = [&words](std::string_view command, size_t arguments) {
        return words.size() == arguments + 1 && words[0] == command;
    };
    if (is("build", 2)) return Report(BuildContent(words[1], words[2]));
    if (is("check", 0)) return Check();
    if (is("actions", 0)) return Print(ListActions());
    if (is("print", 1)) return Print(PrintRecords(ConfigSerializer::Deserialize(BytesOf(words[1]))));
    if (is("print-texts", 1))
        return Print(LocalizationSerializer::Save(LocalizationSerializer::Deserialize(BytesOf(words[1]))) + "\n");
    std::fputs(kUsage, stderr);
    return 2;
}

}  // namespace

int main(int count, char** arguments) {
    try {
        return Run({arguments + 1, arguments + count});
    } catch (const std::exception& error) {
        return Report({std::string("content_tool: ") + error.what()});
    }
}
