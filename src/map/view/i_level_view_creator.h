/*
 * Creates and releases a level's view for callers that needn't know its class.
 */
#pragma once

namespace game {

class ILevelViewCreator {
public:
    virtual ~ILevelViewCreator() = default;

    virtual void CreateLevelView() = 0;
    virtual void DestroyLevelView() = 0;
};

}  // namespace game
