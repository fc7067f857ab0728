#pragma once

#include "framework/commands/i_command_save_processor.h"
#include "save/store/i_data_saver.h"

namespace game {

// The save step that writes the whole save at once. The game's own only marks its state as changed.
class CommandSaveProcessor final : public ICommandSaveProcessor {
public:
    explicit CommandSaveProcessor(IDataSaver& dataSaver) : _dataSaver(dataSaver) {}

    engine::Task<> SaveAsync() override { return _dataSaver.SaveAsync(); }

private:
    IDataSaver& _dataSaver;
};

}  // namespace game
