#pragma once

#include "engine/tasks/task.h"

namespace game {

class ApplicationEntry;

// What a failure of an init service does to loading.
enum class ExceptionBehaviour { Continue, Stop };

class IInitService {
public:
    virtual ~IInitService() = default;
    virtual ExceptionBehaviour RegularInitBehaviour() const = 0;
    virtual ExceptionBehaviour CleanInitBehaviour() const = 0;
    // On the first start and after every travel.
    virtual engine::Task<> Init() = 0;
    // Called after a failed Init if the behaviour is Continue.
    virtual engine::Task<> CleanInit() = 0;
    // Before a travel.
    virtual engine::Task<> Release() = 0;
};

// Prepares one feature when a level is loaded. Init services run in the order in which they are made, which is that of
// installers/init_service_installer.cpp.
class BaseInitService : public IInitService {
public:
    explicit BaseInitService(ApplicationEntry& entry);
    ~BaseInitService() override;
    BaseInitService(const BaseInitService&) = delete;

    ExceptionBehaviour RegularInitBehaviour() const override { return ExceptionBehaviour::Stop; }
    ExceptionBehaviour CleanInitBehaviour() const override { return ExceptionBehaviour::Stop; }
    // Fails as not supported.
    engine::Task<> CleanInit() override;
    engine::Task<> Release() override { return engine::DoneTask(); }

protected:
    // Whether Init has run before, for services that call MarkInitialized.
    bool IsInitialized() const { return _isInitialized; }
    void MarkInitialized() { _isInitialized = true; }

    ApplicationEntry& Entry() const { return _entry; }

private:
    ApplicationEntry& _entry;
    bool _isInitialized = false;
};

}  // namespace game
