/*
 * Declares the part of the islands pass window that takes on a level's look; its one method,
 * SetData, picks a background by level id and colours the listed elements.
 */
#pragma once

#include <string>
#include <vector>

#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace game {

struct LiveOpsIslandColorSettings;

// Gives the pass's window the colours and the background of an island.
class LiveOpsIslandsBattlePassDecorationViewModel final : public ViewModelBehaviour {
public:
    // Ties a level to its background. The first entry in the list doubles as the default for
    // levels that have none.
    struct DecorationData {
        std::string LevelID;
        engine::Ref<engine::Object> Background;
        RECORD(DecorationData, LevelID, Background)
    };

    void SetData(const std::string& levelID, const LiveOpsIslandColorSettings& settings);

    RECORD_FROM(ViewModelBehaviour, LiveOpsIslandsBattlePassDecorationViewModel, backgrounds, decorations,
                mainColorElements, miniatureColorElements, textElement, headerBackElement, miniatureMainElement,
                finalRewardImage, angleBack, timerBack, closeBtn)

private:
    std::vector<engine::Ref<engine::Object>> backgrounds;
    std::vector<DecorationData> decorations;
    // Each list shares one colour: the first takes the main colour of the settings, the second the
    // miniature colour.
    std::vector<engine::Ref<engine::Image>> mainColorElements, miniatureColorElements;
    engine::Ref<engine::Label> textElement;
    // SetData uses each of these without a condition, so all of them have to be set.
    engine::Ref<engine::Image> headerBackElement, miniatureMainElement, finalRewardImage, angleBack, timerBack,
        closeBtn;
};

}  // namespace game
