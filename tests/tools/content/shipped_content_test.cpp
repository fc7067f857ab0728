#include <gtest/gtest.h>

#include "content_checks.h"
#include "engine/resources/resources.h"
#include "engine/strings/strings.h"
#include "framework/loggers/named_simple_logger.h"
#include "save/config/config_manager.h"
#include "save/config/entities/source_configs.h"
#include "save/config/world/reward_configs.h"
#include "support/engine_fixture.h"

// Tests the parts of `content_tool check`.
namespace {

using namespace engine;
using namespace game;

class ShippedContent : public EngineTest {
protected:
    void TearDown() override { EXPECT_TRUE(Found.empty()) << Join(Found, "\n"); }

    Faults Found;
    const ContentSources Sources = ContentSources::Read("content", Found);
};

TEST_F(ShippedContent, RecordsKeepTheRules) {
    CheckRecordFields(Sources, Found);
    CheckBoardRules(Sources, Found);
}

TEST_F(ShippedContent, RecordsHaveTheirTextsAndPictures) {
    CheckTexts(Sources, Found);
    CheckRecordPictures(Sources, Found);
}

TEST_F(ShippedContent, RecordsHaveTheirTemplates) {
    if (!std::filesystem::exists("content/templates/Entities")) GTEST_SKIP() << "no entity has a template yet";
    CheckRecordTemplates(Sources, Found);
}

TEST_F(ShippedContent, TemplatesAndSettingsLoadAndNoTextIsMissingOrLeftOver) {
    CheckAskedTexts(Sources, CheckAuthoredFiles(Found), Found);
}

TEST_F(ShippedContent, EveryButtonAnswers) { CheckButtons(Found); }

TEST_F(ShippedContent, LayoutsFitTheRecords) { CheckLayouts(Sources, Found); }

// The last use of a source replaces it by the last item drawn, so there is always something to do with energy.
TEST_F(ShippedContent, EveryBushOfTheBuiltBlobRenewsItself) {
    NamedSimpleLogger logger("ConfigManager", LogLevel::All, LogLevel::All);
    ConfigManager configs(logger);
    configs.Load(Resources::Current().Read(kConfigBlobPath, ".bin").value(), "config");
    int bushes = 0;
    for (const auto* bush : configs.Get<ResourceSourceConfig>()) {
        if (!bush->Id.starts_with("bush_")) continue;
        const auto* last = configs.Get<SourceLevelConfig>(bush->LevelConfigs.back());
        const auto* unit = configs.Get<RewardUnitConfig>(last->Rewards.back());
        EXPECT_EQ(unit->Items, std::vector{bush->Id});
        EXPECT_EQ(unit->TotalCounts, std::vector{1});
        ++bushes;
    }
    EXPECT_GT(bushes, 0);
}

}  // namespace
