/*
 * Defines the UI routes as constants, each with a group, an action name and the names of its
 * parameters. A caller invokes a constant with the arguments and gives the result to the router,
 * as the proxy does. The constants are inline, so every source file that includes them shares the
 * same objects.
 */
#pragma once

#include "framework/routes/action_route.h"

// The routes that UIControllerProxy calls and UIController answers.
namespace game::ui_routes {

// The template arguments are the parameter types, and the trailing strings are their names in the
// same order. Both lists must be changed together.
inline constexpr ActionRoute<int, int> kShowEntityPopup{"UI", "ShowEntityPopup", "x", "y"};
inline constexpr ActionRoute<int, int> kHandleCellClick{"UI", "HandleCellClick", "x", "y"};
inline constexpr ActionRoute<int, int> kOpenCollectionWindow{"UI", "OpenCollectionWindow", "x", "y"};
inline constexpr ActionRoute<> kOpenEnergyWindow{"UI", "OpenEnergyWindow"};
inline constexpr ActionRoute<> kOpenEnergyLotteryWindow{"UI", "OpenEnergyLotteryWindow"};
inline constexpr ActionRoute<> kOpenExtraWorkerWindow{"UI", "OpenExtraWorkerWindow"};
inline constexpr ActionRoute<> kShowLoadingScreen{"UI", "ShowLoadingScreen"};
inline constexpr ActionRoute<> kHideLoadingScreen{"UI", "HideLoadingScreen"};
inline constexpr ActionRoute<> kOpenRewardObjectWindow{"UI", "OpenRewardObjectWindow"};
// "index" belongs to the single int of this route.
inline constexpr ActionRoute<int> kOpenQuestWindow{"UI", "OpenQuestWindow", "index"};
inline constexpr ActionRoute<> kOpenDailyQuestWindow{"UI", "OpenDailyQuestWindow"};
inline constexpr ActionRoute<> kOpenBootcampRewardWindow{"UI", "OpenBootcampRewardWindow"};
inline constexpr ActionRoute<> kOpenFloatingInfoWindow{"UI", "OpenFloatingInfoWindow"};
inline constexpr ActionRoute<> kOpenDefaultMergeWindow{"UI", "OpenDefaultMergeWindow"};
inline constexpr ActionRoute<> kOpenBigMergeWindow{"UI", "OpenBigMergeWindow"};

}  // namespace game::ui_routes
