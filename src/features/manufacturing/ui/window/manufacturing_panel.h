#pragma once

#include "simulation/entities/entity_ptr.h"

// How a panel gets what it needs of the manufacturing window. Each panel implements the interfaces that it needs.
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
