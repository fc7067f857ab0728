/*
 * Declares typed constants that bind a controller name and an action name to the parameters the
 * action takes. The type arguments and the parameter names pair up in order, and both follow the
 * signature of the method of the same name in IEntityController. When a signature changes, its
 * route has to change with it: the types, the names and their order. Being inline constexpr, each
 * constant is one object for the whole program, however many files include this header.
 */
#pragma once

#include <string>

#include "engine/scene/ref.h"
#include "framework/routes/action_route.h"

namespace engine {
class Object;
}

// The routes that EntityControllerProxy calls and EntityController answers.
namespace game::entity_routes {

inline constexpr ActionRoute<int, int> kActivateEntity{"Entity", "ActivateEntity", "x", "y"};
inline constexpr ActionRoute<int, int> kPerformMerge{"Entity", "PerformMerge", "x", "y"};
// The cell the drag started from comes first, then the cell of the drop. All four values are ints,
// so the compiler can't notice exchanged pairs: a drag from (2, 3) to (5, 3) is passed as 2, 3, 5,
// 3.
inline constexpr ActionRoute<int, int, int, int> kMove{"Entity", "Move", "oldX", "oldY", "x", "y"};
inline constexpr ActionRoute<int, int, bool> kCollectEntities{"Entity", "CollectEntities", "x", "y", "force"};
inline constexpr ActionRoute<int, int> kStartProducing{"Entity", "StartProducing", "x", "y"};
inline constexpr ActionRoute<int, int> kFinishProducing{"Entity", "FinishProducing", "x", "y"};
inline constexpr ActionRoute<int, int> kFinishSourceGenerator{"Entity", "FinishSourceGenerator", "x", "y"};
inline constexpr ActionRoute<int, int> kProcessProductProducer{"Entity", "ProcessProductProducer", "x", "y"};
inline constexpr ActionRoute<int, int> kCollectManufacturingGoods{"Entity", "CollectManufacturingGoods", "x", "y"};
inline constexpr ActionRoute<int, int> kCollectAviaryProducts{"Entity", "CollectAviaryProducts", "x", "y"};
inline constexpr ActionRoute<int, int> kOpenCollection{"Entity", "OpenCollection", "x", "y"};
// Takes an index into the spawned rewards, not a cell.
inline constexpr ActionRoute<int> kSpawnWorldRewards{"Entity", "SpawnWorldRewards", "rewardIndex"};
inline constexpr ActionRoute<std::string, int, int, float> kCreateResourceFromFloatingGift{
    "Entity", "CreateResourceFromFloatingGift", "resourceId", "x", "y", "delay"};
inline constexpr ActionRoute<int, int> kReplaceObsoleteEntity{"Entity", "ReplaceObsoleteEntity", "x", "y"};
inline constexpr ActionRoute<int> kUnlockArea{"Entity", "UnlockArea", "areaIndex"};
inline constexpr ActionRoute<int, int> kAddPartToHouse{"Entity", "AddPartToHouse", "x", "y"};
inline constexpr ActionRoute<int, int> kCollectBuiltHouseRewards{"Entity", "CollectBuiltHouseRewards", "x", "y"};
// The cell of the part comes first and that of the house second. As with kMove, exchanged pairs
// would still compile.
inline constexpr ActionRoute<int, int, int, int> kUpgradeHouse{"Entity", "UpgradeHouse", "partX",
                                                               "partY",  "houseX",       "houseY"};
inline constexpr ActionRoute<int, int, std::string> kStartCharacterProducing{"Entity", "StartCharacterProducing", "x",
                                                                             "y", "productID"};
inline constexpr ActionRoute<int, int> kFinishCharacterProducing{"Entity", "FinishCharacterProducing", "x", "y"};
inline constexpr ActionRoute<int, int> kCollectCharacterExploredRewards{"Entity", "CollectCharacterExploredRewards",
                                                                        "x", "y"};
inline constexpr ActionRoute<int, int> kFinishUpgradeAviary{"Entity", "FinishUpgradeAviary", "x", "y"};
// The last two arguments are both bools, so mind their order: openWindow, then requestConfirm.
inline constexpr ActionRoute<int, int, bool, bool> kAddEntityToAviary{"Entity", "AddEntityToAviary", "x",
                                                                      "y",      "openWindow",        "requestConfirm"};
// The second argument is a reference to a live scene object, unlike the plain values that the
// other routes take.
inline constexpr ActionRoute<std::string, engine::Ref<engine::Object>> kCollectEntityExplorationReward{
    "Entity", "CollectEntityExplorationReward", "entityId", "sourceTransform"};

}  // namespace game::entity_routes
