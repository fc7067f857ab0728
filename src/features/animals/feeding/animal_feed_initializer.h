#pragma once

#include "engine/tasks/task.h"
#include "startup/base_init_service.h"

namespace game {

class AnimalFeedService;
class AnimalsFeedDataProvider;
class ApplicationEntry;

class AnimalFeedInitializer final : public BaseInitService {
public:
    AnimalFeedInitializer(ApplicationEntry& entry, AnimalsFeedDataProvider& feed, AnimalFeedService& service)
        : BaseInitService(entry), _feed(feed), _service(service) {}

    engine::Task<> Init() override;
    engine::Task<> Release() override;

private:
    AnimalsFeedDataProvider& _feed;
    AnimalFeedService& _service;
};

}  // namespace game
