#include "content_build.h"

#include "content_checks.h"
#include "engine/files/files.h"
#include "engine/resources/resources.h"
#include "ui/localization/localization_serializer.h"

namespace game {

using namespace engine;

namespace {

ContentSources ReadCheckedRecords(const std::filesystem::path& contentFolder, Faults& faults) {
    ContentSources sources = ContentSources::Read(contentFolder, faults);
    // If a file couldn't be read, the rules would only report its records as missing.
    if (!faults.empty()) return sources;
    CheckRecordFields(sources, faults);
    CheckBoardRules(sources, faults);
    return sources;
}

void WriteIfChanged(std::filesystem::path file, const std::string& bytes) {
    file += ".bin";
    if (ReadFile(file) == bytes) return;
    std::filesystem::create_directories(file.parent_path());
    ReplaceFile(file, bytes);
}

}  // namespace

Faults BuildContent(const std::filesystem::path& contentFolder, const std::filesystem::path& outputFolder) {
    Faults faults;
    ContentSources sources = ReadCheckedRecords(contentFolder, faults);
    if (!faults.empty()) return faults;
    WriteIfChanged(outputFolder / kConfigBlobPath, ConfigSerializer::Serialize(sources.Records));
    WriteIfChanged(outputFolder / "BinConfigs/Locales", LocalizationSerializer::Serialize(sources.Texts));
    return faults;
}

Faults CheckContent() {
    Faults faults;
    ContentSources sources = ReadCheckedRecords(Resources::FoldersOfBuild().back(), faults);
    if (!faults.empty()) return faults;
    CheckStory(sources, faults);
    CheckTexts(sources, faults);
    CheckRecordPictures(sources, faults);
    CheckRecordTemplates(sources, faults);
    CheckAskedTexts(sources, CheckAuthoredFiles(faults), faults);
    CheckButtons(faults);
    CheckLayouts(sources, faults);
    CheckTutorials(sources, faults);
    return faults;
}

}  // namespace game
