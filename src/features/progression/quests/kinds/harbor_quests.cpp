/*
 * Counts ships sent and floating things collected, one for each event, without looking at what the
 * event carries. For the next step, the ships quest looks up the harbor on the board, while the
 * other names a fixed kind of help.
 */
#include "board/entities/entity_lists.h"
#include "engine/log/log.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/ways/work_finder.h"
#include "framework/events/catalogue/harbor_events.h"

namespace game {

using namespace engine;

namespace {

class SendShipsQuest final : public Quest {
public:
    using Quest::Quest;

private:
    QuestLead AtHand() const override {
        EntityPtr harbor = FirstOfType(Context.State, EntityType::Harbor);
        // Without a harbor the comma expression logs the error and then returns an empty lead, so
        // With is never called with null.
        if (!harbor) return LogError("Harbor not found"), QuestLead();
        return Context.Work->With(harbor);
    }

    void Subscribe() override {
        Listen<ShipSentEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(SendShipsQuest)

class CollectFloatingQuest final : public Quest {
public:
    using Quest::Quest;

private:
    QuestLead AtHand() const override { return QuestHelp::Floatings; }
    void Subscribe() override {
        Listen<FloatingCollectedEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(CollectFloatingQuest)

}  // namespace

}  // namespace game
