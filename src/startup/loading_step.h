/*
 * Names the stages of a start for the analytics. The order follows a smooth start, yet a step can
 * be reported twice: each reconnection sends LoggedIn and VersionValidated again.
 */
#pragma once

#include "engine/records/describe.h"

namespace game {

// The steps of a start, as they are reported.
enum class LoadingStep {
    Initial,
    ConsentReceived,
    LoggedIn,
    VersionValidated,
    ProfileDataReceived,
    SaveDataReceived,
    GameSceneLoadingStarted,
    GameSceneLoadingFinished,
    GameSceneActivated,
    ServicesInitializationStarted,
    SaveLoadingStarted,
    SaveLoadingFinished,
    ServicesInitializationFinished,
    GameSceneInitialized,
    LevelLoaded,
};
// Repeats the enumerators in the same order, so a step added above needs its name here too.
ENUM_NAMES(LoadingStep, Initial, ConsentReceived, LoggedIn, VersionValidated, ProfileDataReceived, SaveDataReceived,
           GameSceneLoadingStarted, GameSceneLoadingFinished, GameSceneActivated, ServicesInitializationStarted,
           SaveLoadingStarted, SaveLoadingFinished, ServicesInitializationFinished, GameSceneInitialized, LevelLoaded)

}  // namespace game
