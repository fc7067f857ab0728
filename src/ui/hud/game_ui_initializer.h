#pragma once

#include "engine/scene/component.h"

namespace game {

// A part of the HUD that is set up at every level load, when all other features have their data.
class IGameUIInitializable {
public:
    virtual void Init() = 0;

protected:
    ~IGameUIInitializable() = default;
};

// A part of the HUD that lets go of the level before a travel.
class IGameUIReleasable {
public:
    virtual void Release() = 0;

protected:
    ~IGameUIReleasable() = default;
};

// Calls those parts on and below its object, hidden ones too, in the order of the tree.
class GameUIInitializer : public engine::Component {
public:
    void Initialize();
    void Release();

    RECORD_FROM(engine::Component, GameUIInitializer)
};

}  // namespace game
