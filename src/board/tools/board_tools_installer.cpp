#include "board/tools/board_tools_installer.h"

#include "board/merging/i_merge_service.h"
#include "board/sorting/i_entity_sorting_service.h"
#include "engine/container/container.h"

namespace game {

void InstallBoardTools(engine::Container& container) {
    container.Bind<NoMergeUndo>().As<IMergeService>();
    container.Bind<NoSorting>().As<IEntitySortingService>();
}

}  // namespace game
