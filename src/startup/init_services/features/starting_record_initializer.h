#pragma once

#include "startup/base_init_service.h"

namespace game {

// The init service of a feature that needs only its section of the save. Creates the record when the save has none.
template <class Provider>
class StartingRecordInitializer : public BaseInitService {
public:
    StartingRecordInitializer(ApplicationEntry& entry, Provider& section) : BaseInitService(entry), _section(section) {}

    engine::Task<> Init() override {
        _section.Data.GetOrCreate();
        return engine::DoneTask();
    }

private:
    Provider& _section;
};

}  // namespace game
