#include "services/analytics/analytics_service.h"

#include "engine/strings/strings.h"
#include "services/analytics/currency_event_data.h"
#include "support/game_fixture.h"

namespace game {
namespace {

class Analytics : public GameTest {
protected:
    // The event's own parameters; the global ones follow them.
    void ExpectLast(std::string_view event, std::string_view parameters) {
        std::vector<std::string> sent = EventsOf(Game, event);
        ASSERT_FALSE(sent.empty()) << event;
        EXPECT_TRUE(engine::Contains(sent.back(), parameters)) << sent.back();
    }
};

TEST_F(Analytics, EachCurrencyHasItsOwnEvent) {
    const struct {
        const char* Currency;
        bool IsAdded;
        const char* Event;
        const char* Parameters;
    } cases[] = {
        {"Soft", true, "soft_currency", R"("category":"why","item_id":"thing","screen":"here","value":5)"},
        {"Hard", false, "hard_currency", R"("category":"why","item_id":"thing","screen":"here","value":-5)"},
        {"Wands", true, "wand_currency", R"("category":"why","item_id":"thing","screen":"here","value":5)"},
        {"MainEnergy", false, "energy", R"("category":"why","item_id":"thing","screen":"here","value":-5)"},
        {"LiveOpsIslandEnergy", true, "island_energy", R"("category":"why","item_id":"thing","value":5)"},
        {"BigSortTool", true, "help_item", R"("help_item_id":"big_magnet","value":5,"result":"get")"},
        {"HealingItemsCurrency", false, "item_flow",
         R"("item_id":"HealingItemsCurrency","is_activated":1,"action":"why","value":-5,"location":"MainLevel","box_name":"here")"},
    };
    for (const auto& one : cases) {
        Get<AnalyticsService>().SendCurrency(one.Currency, 5, {one.IsAdded, "thing", "why", "here"});
        ExpectLast(one.Event, one.Parameters);
    }
}

TEST_F(Analytics, SomeChangesAreNotReported) {
    engine::Json before = StateOf(Game).At("events");
    Get<AnalyticsService>().SendCurrency("Experience", 5, {.IsAdded = true});
    Get<AnalyticsService>().SendCurrency("SmallSortTool", 1, {.IsAdded = false});
    EXPECT_EQ(StateOf(Game).At("events"), before);
}

}  // namespace
}  // namespace game
