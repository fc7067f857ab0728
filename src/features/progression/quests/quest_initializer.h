#pragma once

#include "engine/container/injected.h"
#include "startup/base_init_service.h"

namespace game {

class MapLevelDataProvider;
class QuestService;
class QuestsDataProvider;

// A tool or a test binds this so that no quest is ever given.
struct WithoutQuests {};

// Brings the saved quests back to life at each load, and gives those that are due.
class QuestInitializer final : public BaseInitService {
public:
    QuestInitializer(ApplicationEntry& entry, QuestService& quests, QuestsDataProvider& section,
                     MapLevelDataProvider& mapLevel, engine::Optional<WithoutQuests> without)
        : BaseInitService(entry), _quests(quests), _section(section), _mapLevel(mapLevel), _givesQuests(!without) {}

    ExceptionBehaviour RegularInitBehaviour() const override { return ExceptionBehaviour::Continue; }
    engine::Task<> Init() override;
    // Keeps the quests of the story and the bootcamp, and starts the day and the week anew.
    engine::Task<> CleanInit() override;
    engine::Task<> Release() override;

private:
    QuestService& _quests;
    QuestsDataProvider& _section;
    const MapLevelDataProvider& _mapLevel;
    const bool _givesQuests;
};

}  // namespace game
