/*
 * Declares an adapter that gathers five zoo services behind the single interface IZooLessons, so
 * that its users depend on none of them directly.
 */
#pragma once

#include <string>
#include <vector>

#include "features/animals/i_zoo_lessons.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnimalFeedService;
class AviaryService;
class GameEntity;
class IFeedBubbles;
class IUiManager;
class ZooInventoryService;

// Holds references and owns nothing, so the five services must outlive it.
class ZooLessons final : public IZooLessons {
public:
    ZooLessons(AnimalFeedService& feeding, IFeedBubbles& bubbles, const AviaryService& aviaries,
               const ZooInventoryService& inventory, IUiManager& windows)
        : _feeding(feeding), _bubbles(bubbles), _aviaries(aviaries), _inventory(inventory), _windows(windows) {}

    // The one query that isn't const, because it gives out a mutable reference; the other getters
    // return their results by value.
    Entities& ActiveAnimals() override;
    void SetFeedState(GameEntity& animal, bool isHungry) override;
    Entities GetOverflowAviaries() const override;
    EntityPtr FindAviaryToSettle() const override;
    std::vector<std::string> GetInventoryItems() const override;
    void UpdateAviaryWindow() override;

private:
    AnimalFeedService& _feeding;
    IFeedBubbles& _bubbles;
    const AviaryService& _aviaries;
    const ZooInventoryService& _inventory;
    IUiManager& _windows;
};

}  // namespace game
