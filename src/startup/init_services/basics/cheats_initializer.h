#pragma once

#include "startup/base_init_service.h"

namespace game {

class CheatsDataProvider;
class ICommandsProcessor;
class ITimeService;

// Gives the game's clock its saved offset. The game starts even when this fails.
class CheatsInitializer final : public BaseInitService {
public:
    CheatsInitializer(ApplicationEntry& entry, CheatsDataProvider& cheats, ITimeService& time,
                      ICommandsProcessor& commands)
        : BaseInitService(entry), _cheats(cheats), _time(time), _commands(commands) {}

    engine::Task<> Init() override;
    ExceptionBehaviour RegularInitBehaviour() const override { return ExceptionBehaviour::Continue; }
    engine::Task<> CleanInit() override { return engine::DoneTask(); }

private:
    CheatsDataProvider& _cheats;
    ITimeService& _time;
    ICommandsProcessor& _commands;
};

}  // namespace game
