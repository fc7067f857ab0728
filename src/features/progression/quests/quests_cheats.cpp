#include "features/progression/quests/quests_cheats.h"

#include "engine/strings/format.h"
#include "features/progression/quests/quest_service.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "support/server/request_signing.h"

namespace game {

using namespace engine;

namespace {

// The list is a copy: completed quests leave the service's list. Quests of the skipped kind count how many others were
// completed.
void AddProgressToQuests(QuestList quests, int progress = 1, std::string_view skippedKind = {}) {
    for (const QuestPtr& quest : quests) {
        if (quest->Config->Class != skippedKind && !quest->IsFinished()) quest->AddProgress(progress);
    }
}

}  // namespace

void QuestsCheats::Describe(CheatPage<QuestsCheats>& page) {
    page.Operation("Add 15 weekly currency", &QuestsCheats::AddWeeklyCurrency);
    page.Operation("Add 1 quest progress (Progressive)", &QuestsCheats::AddQuestProgress);
    page.Operation("Add 1 quest progress (Daily)", &QuestsCheats::AddDailyQuestProgress);
    page.Operation("Add 1 quest progress (Weekly)", &QuestsCheats::AddWeeklyQuestProgress);
    page.Operation("Add 1 quest progress (Bootcamp)", &QuestsCheats::AddBootcampQuestProgress);
    page.Operation("Add 10 quest progress (Bootcamp)", &QuestsCheats::Add10BootcampQuestProgress);
    page.Operation("Add fake P quest", &QuestsCheats::AddFakeProgressQuest, {{"className"}, {"target"}, {"extraData"}});
    page.Operation("Add progress quest", &QuestsCheats::AddProgressQuest, {{"id"}});
}

void QuestsCheats::AddWeeklyCurrency() { Service<IWallet>().AddCurrency(Constants::kWeeklyCurrencyId, 15); }

void QuestsCheats::AddQuestProgress() { AddProgressToQuests(Service<QuestService>().ProgressQuests()); }

void QuestsCheats::AddDailyQuestProgress() {
    AddProgressToQuests(Service<QuestService>().DailyQuests(), 1, "CompleteDailysQuest");
}

void QuestsCheats::AddWeeklyQuestProgress() { AddProgressToQuests(Service<QuestService>().WeeklyQuests()); }

void QuestsCheats::AddBootcampProgress(int progress) {
    AddProgressToQuests(Service<QuestService>().BootcampQuests(), progress, "CompleteBootcampQuest");
}

void QuestsCheats::AddFakeProgressQuest(const std::string& className, int target, const std::string& extraData) {
    auto config = std::make_unique<ProgressQuestConfig>();
    config->Id = NewRandomUuid();
    config->Class = className;
    config->ExtraData = extraData;
    config->TargetCount = target;
    config->ResourceIDs = {"Soft"};
    config->ResourceValues = {1};
    config->Name = "Fake quest";
    config->Description = Format("Fake {0} quest for debug (Data: {1})", className, extraData);
    Begin(Service<QuestService>().CreateTemporaryQuest(std::move(config)));
}

void QuestsCheats::AddProgressQuest(const std::string& id) {
    Begin(Service<QuestService>().CreateQuest(id, QuestType::Progress));
}

void QuestsCheats::Begin(const QuestPtr& quest) { Service<QuestService>().StartQuest(quest); }

}  // namespace game
