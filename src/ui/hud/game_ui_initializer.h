#pragma once

#include "engine/scene/component.h"

namespace game {

// A part of the HUD that is initialised at every level load, after all other features have their data.
class IGameUIInitializable {
public:
    virtual void Init() = 0;

protected:
    ~IGameUIInitializable() = default;
};

// A part of the HUD that must release the level before a travel.
class IGameUIReleasable {
public:
    virtual void Release() = 0;

protected:
    ~IGameUIReleasable() = default;
};

// Calls these parts on and below its object, including hidden ones, in the order of the tree.
class GameUIInitializer : public engine::Component {
public:
    void Initialize();
    void Release();

    RECORD_FROM(engine::Component, GameUIInitializer)
};

}  // namespace game
