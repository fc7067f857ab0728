#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/container/injected.h"

namespace game {

struct TutorialLevelGroupSettings;
struct TutorialSettings;

// If a tool or a test binds this, the tutorials of all maps are switched off.
struct WithoutTutorials {};

// All tutorials and their settings, from settings/TutorialSettings and settings/TutorialLevelGroupSettings.
class TutorialCatalogue {
public:
    explicit TutorialCatalogue(engine::Optional<WithoutTutorials> without);
    ~TutorialCatalogue();

    std::vector<std::unique_ptr<TutorialSettings>> Maps;
    std::vector<std::unique_ptr<TutorialLevelGroupSettings>> Groups;

    // Null when there is none.
    const TutorialSettings* FindMap(std::string_view mapId) const;
    const TutorialLevelGroupSettings* FindGroup(std::string_view levelId) const;
    // These throw std::out_of_range instead.
    const TutorialSettings& Map(std::string_view mapId) const;
    const TutorialLevelGroupSettings& Group(std::string_view levelId) const;
};

}  // namespace game
