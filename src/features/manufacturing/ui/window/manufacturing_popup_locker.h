/*
 * Declares the limits that a lesson puts on the window, and the class that keeps them. Dragging,
 * clicking and long clicking have separate lists, so limiting one leaves the others free. The
 * window asks before it acts; the locker itself stops nothing.
 */
#pragma once

#include <utility>
#include <vector>

namespace game {

class AvailableItemViewModel;
class ManufacturingPopupViewModel;

// How a lesson limits the manufacturing window. Indices count its AvailableItems; an empty list allows all.
class IManufacturingPopupLocker {
public:
    virtual ~IManufacturingPopupLocker() = default;

    // Dropping goods then sells all their ingredients, even those that the player has.
    virtual bool IsForceBuyIngredients() const = 0;
    virtual bool CanDragItem(const AvailableItemViewModel& item) const = 0;
    virtual bool CanClickItem(const AvailableItemViewModel& item) const = 0;
    virtual bool CanLongClickItem(const AvailableItemViewModel& item) const = 0;
    // Replaces the earlier list and does not add to it.
    virtual void SetAvailableDragItems(std::vector<int> indices) = 0;
    virtual void SetAvailableClickItems(std::vector<int> indices) = 0;
    virtual void SetAvailableLongClickItems(std::vector<int> indices) = 0;
    // The empty list lifts the limit; it does not forbid everything. The forced purchase has no
    // reset of its own and is ended with SetForceBuyIngredients(false).
    void ResetAvailableDragItems() { SetAvailableDragItems({}); }
    void ResetAvailableClickItems() { SetAvailableClickItems({}); }
    void ResetAvailableLongClickItems() { SetAvailableLongClickItems({}); }
    virtual void SetForceBuyIngredients(bool isForce) = 0;
};

class ManufacturingPopupLocker final : public IManufacturingPopupLocker {
public:
    // Only stores the reference, so the window must outlive the locker. Its items are read anew at
    // each question.
    explicit ManufacturingPopupLocker(const ManufacturingPopupViewModel& window) : _window(window) {}

    bool IsForceBuyIngredients() const override { return _isForceBuyIngredients; }
    bool CanDragItem(const AvailableItemViewModel& item) const override { return Allows(_drag, item); }
    bool CanClickItem(const AvailableItemViewModel& item) const override { return Allows(_click, item); }
    bool CanLongClickItem(const AvailableItemViewModel& item) const override { return Allows(_longClick, item); }
    void SetAvailableDragItems(std::vector<int> indices) override { _drag = std::move(indices); }
    void SetAvailableClickItems(std::vector<int> indices) override { _click = std::move(indices); }
    void SetAvailableLongClickItems(std::vector<int> indices) override { _longClick = std::move(indices); }
    void SetForceBuyIngredients(bool isForce) override { _isForceBuyIngredients = isForce; }

private:
    // Compares the identity of the item, so another view of the same goods does not match.
    bool Allows(const std::vector<int>& indices, const AvailableItemViewModel& item) const;

    const ManufacturingPopupViewModel& _window;
    // The three lists start empty, so a window without a lesson is not limited.
    std::vector<int> _drag;
    std::vector<int> _click;
    std::vector<int> _longClick;
    bool _isForceBuyIngredients = false;
};

}  // namespace game
