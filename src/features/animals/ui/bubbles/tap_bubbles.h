/*
 * Declares the small bubbles that turn a tap into a call to their owner. One family stores a
 * single action that SetData replaces; the others raise an event that can have several listeners.
 * Neither kind knows what the tap achieves.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// A bubble that hands its tap to its owner.
class ZooTapBubble : public ViewModelBehaviour {
public:
    // Replaces the earlier action, so one tap runs one action at most.
    void SetData(std::function<void()> clickAction) { _clickAction = std::move(clickAction); }
    void OnClick();

    BOUND(OnClick)
    RECORD_FROM(ViewModelBehaviour, ZooTapBubble)

private:
    std::function<void()> _clickAction;
};

// Adds no behaviour; a type of its own lets it be registered and requested apart from the other
// tap bubbles. Aviaries and zoo buildings both use it.
class AviaryBuildFinishedViewModel final : public ZooTapBubble {
    RECORD_FROM(ZooTapBubble, AviaryBuildFinishedViewModel)
};

class AviaryReadyToUpgradeViewModel final : public ZooTapBubble {
    RECORD_FROM(ZooTapBubble, AviaryReadyToUpgradeViewModel)
};

class AviaryCollectionReadyViewModel final : public ZooTapBubble {
public:
    // Not a Property, so a direct write goes unnoticed by the bindings; go through SetData.
    std::string CurrencyIcon;
    std::string ItemIcon;  // empty when there is no product

    void SetData(std::string currencyIcon, std::string itemIcon, std::function<void()> clickAction);

    BOUND(CurrencyIcon, ItemIcon)
    RECORD_FROM(ZooTapBubble, AviaryCollectionReadyViewModel)
};

// Left open for inheritance, so that the inventory variant below can reuse its event and binding.
class AddAnimalViewModel : public ViewModelBehaviour {
public:
    engine::Event<> AddButtonClicked;

    void AddButtonClick() { AddButtonClicked(); }

    BOUND(AddButtonClick)
    RECORD_FROM(ViewModelBehaviour, AddAnimalViewModel)
};

class AnimalBubbleAddToInventoryViewModel final : public AddAnimalViewModel {
    RECORD_FROM(AddAnimalViewModel, AnimalBubbleAddToInventoryViewModel)
};

class AnimalFeedViewModel final : public ViewModelBehaviour {
public:
    // Handlers pile up here with every SetData call: after two calls, one tap runs both actions.
    engine::Event<> ButtonClicked;

    // Adds an action to those that a tap calls already.
    void SetData(std::function<void()> feedAction) { ButtonClicked.Add(*this, std::move(feedAction)); }
    void ButtonClick() { ButtonClicked(); }

    BOUND(ButtonClick)
    RECORD_FROM(ViewModelBehaviour, AnimalFeedViewModel)
};

}  // namespace game
