#include "tutorial/running/tutorial_catalogue.h"

#include <algorithm>
#include <stdexcept>

#include "engine/resources/settings.h"
#include "engine/strings/format.h"
#include "tutorial/assets/tutorial_level_group_settings.h"
#include "tutorial/assets/tutorial_settings.h"

namespace game {

using namespace engine;

namespace {

template <class T>
std::vector<std::unique_ptr<T>> LoadEveryAsset() {
    std::vector<std::unique_ptr<T>> assets;
    for (const std::string& path : SettingsPaths(RecordOf<T>::Get())) assets.push_back(LoadAuthored<T>(path));
    return assets;
}

}  // namespace

TutorialCatalogue::TutorialCatalogue(Optional<WithoutTutorials> without)
    : Maps(LoadEveryAsset<TutorialSettings>()), Groups(LoadEveryAsset<TutorialLevelGroupSettings>()) {
    if (!without) return;
    for (const auto& map : Maps) map->TutorialEnabled = false;
}

TutorialCatalogue::~TutorialCatalogue() = default;

const TutorialSettings* TutorialCatalogue::FindMap(std::string_view mapId) const {
    auto found = std::ranges::find(Maps, mapId, &TutorialSettings::MapID);
    return found == Maps.end() ? nullptr : found->get();
}

const TutorialLevelGroupSettings* TutorialCatalogue::FindGroup(std::string_view levelId) const {
    auto found = std::ranges::find(Groups, levelId, &TutorialLevelGroupSettings::LevelID);
    return found == Groups.end() ? nullptr : found->get();
}

const TutorialSettings& TutorialCatalogue::Map(std::string_view mapId) const {
    if (const TutorialSettings* settings = FindMap(mapId)) return *settings;
    throw std::out_of_range(Format("no file in settings/TutorialSettings has the MapID \"{0}\"", mapId));
}

const TutorialLevelGroupSettings& TutorialCatalogue::Group(std::string_view levelId) const {
    if (const TutorialLevelGroupSettings* settings = FindGroup(levelId)) return *settings;
    throw std::out_of_range(Format("no file in settings/TutorialLevelGroupSettings has the LevelID \"{0}\"", levelId));
}

}  // namespace game
