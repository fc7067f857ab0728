/*
 * Declares the startup step for offers, which borrows the offers service, the triggers and the
 * windows and drives them from Init.
 */
#pragma once

#include "engine/tasks/task.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class IOfferWindows;
class OffersService;
class TriggersProcessor;

class OffersInitializer final : public BaseInitService {
public:
    OffersInitializer(ApplicationEntry& entry, OffersService& offers, TriggersProcessor& triggers,
                      IOfferWindows& windows)
        : BaseInitService(entry), _offers(offers), _triggers(triggers), _windows(windows) {}

    engine::Task<> Init() override;
    // Completes at once and undoes nothing, so the restored offers stay as they are.
    engine::Task<> CleanInit() override { return engine::DoneTask(); }

private:
    OffersService& _offers;
    TriggersProcessor& _triggers;
    IOfferWindows& _windows;
};

}  // namespace game
