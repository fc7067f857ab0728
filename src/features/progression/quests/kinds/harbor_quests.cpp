#include "controllers/ui_routes.h"
#include "engine/log/log.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/routes/i_app_router.h"

namespace game {

using namespace engine;

namespace {

class SendShipsQuest final : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override {
        EntityPtr harbor =
            FirstWhere(Context.State, [](const GameEntity& entity) { return entity.Type == EntityType::Harbor; });
        if (!harbor) return LogError("Harbor not found");
        FocusAndShowMarker(harbor);
    }

private:
    void Subscribe() override {
        Listen<ShipSentEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(SendShipsQuest)

class CollectFloatingQuest final : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override { Context.Router->Run(ui_routes::kOpenFloatingInfoWindow()).Forget(); }

private:
    void Subscribe() override {
        Listen<FloatingCollectedEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(CollectFloatingQuest)

}  // namespace

}  // namespace game
