/*
 * Declares the window that sells inventory slots. Init takes the figures once from the service, so
 * it has to run before they are shown and before AddButtonClick.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/tasks/task.h"
#include "features/animals/ui/zoo_window_base.h"

namespace game {

class ZooInventoryService;

class ZooInventoryAddSlotsPopupViewModel final : public ZooWindowBase {
public:
    engine::Property<int> FreeSlots{this};
    engine::Property<int> SlotsAmount{this};
    engine::Property<int> CurrencyValue{this};
    // Comes from the record and stays fixed, so it needs no property.
    std::string CurrencyIcon;

    void Construct(ZooInventoryService& inventory) { _inventory = &inventory; }

    // The callback must not be empty, as a purchase calls it without a test.
    void Init(std::function<void()> onBought);
    // Closes, bought or not.
    engine::Task<> AddButtonClick();

    BOUND(FreeSlots, SlotsAmount, CurrencyValue, CurrencyIcon, AddButtonClick)
    RECORD_FROM(ZooWindowBase, ZooInventoryAddSlotsPopupViewModel, CurrencyIcon)

private:
    ZooInventoryService* _inventory = nullptr;
    std::function<void()> _onBought;
};

}  // namespace game
