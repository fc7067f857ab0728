#pragma once

#include "engine/tasks/task.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class CharacterOrdersAmountControlService;
class CharacterProductionDataProvider;
class CharacterService;

class CharacterInitializer final : public BaseInitService {
public:
    CharacterInitializer(ApplicationEntry& entry, CharacterProductionDataProvider& production,
                         CharacterService& characters, CharacterOrdersAmountControlService& amountControl)
        : BaseInitService(entry), _production(production), _characters(characters), _amountControl(amountControl) {}

    engine::Task<> Init() override;

private:
    CharacterProductionDataProvider& _production;
    CharacterService& _characters;
    CharacterOrdersAmountControlService& _amountControl;
};

}  // namespace game
