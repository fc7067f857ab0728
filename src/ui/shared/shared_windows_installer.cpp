/*
 * Registers the shared windows and their routes in the container. Two classes are bound by their
 * interfaces, so users depend on those alone, while CollectionWindows is bound as itself because
 * both routes point to its member functions.
 */
#include "ui/shared/shared_windows_installer.h"

#include "board/merging/ui/universal_merge_windows.h"
#include "controllers/ui_routes.h"
#include "engine/container/container.h"
#include "framework/routes/bind_route.h"
#include "ui/entity/collections/collection_windows.h"
#include "ui/entity/skip/purchase_windows.h"

namespace game {

void InstallSharedWindows(engine::Container& container) {
    container.Bind<PurchaseWindows>().As<IPurchaseWindows>();
    container.Bind<UniversalMergeConfirmation>().As<IUniversalMergeConfirmation>();
    container.Bind<CollectionWindows>();
    BindRoute(container, ui_routes::kOpenCollectionWindow, &CollectionWindows::OpenCollectionWindow);
    BindRoute(container, ui_routes::kOpenRewardObjectWindow, &CollectionWindows::OpenRewardObjectWindow);
}

}  // namespace game
