#pragma once

#include <exception>

#include "engine/tasks/task.h"

namespace game {

class ISaveDataProvider;

// Nothing has been saved on this device yet. A save that is there but unreadable is another failure.
class SaveNotExistException : public std::exception {};

// Loads and writes the whole save. Both tasks have ended when their call returns.
class IDataSaver {
public:
    virtual ~IDataSaver() = default;
    // Reads the stored save, brings it to the newest version and hands each section to its provider.
    virtual engine::Task<> LoadAsync() = 0;
    virtual engine::Task<> SaveAsync() = 0;
    virtual void AddProvider(ISaveDataProvider& provider) = 0;
    virtual void RemoveProvider(ISaveDataProvider& provider) = 0;
};

}  // namespace game
