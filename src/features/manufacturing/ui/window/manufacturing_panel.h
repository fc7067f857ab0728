#pragma once

#include "simulation/entities/entity_ptr.h"

// What joins a panel to the manufacturing window. Each panel takes those that it needs.
namespace game {

class ManufacturingPopupViewModel;

class IManufacturingPanel {
public:
    // Once, when the window is made.
    virtual void Attach(ManufacturingPopupViewModel&) {}

protected:
    ~IManufacturingPanel() = default;
};

class IHasInitPanel {
public:
    virtual void SetEntity(const EntityPtr& house) = 0;

protected:
    ~IHasInitPanel() = default;
};

class IHasClearPanel {
public:
    virtual void Clear() = 0;

protected:
    ~IHasClearPanel() = default;
};

}  // namespace game
