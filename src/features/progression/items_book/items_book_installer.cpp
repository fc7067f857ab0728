#include "features/progression/items_book/items_book_installer.h"

#include "engine/container/container.h"
#include "features/progression/item_book_service.h"
#include "save/sections/items_book_data.h"
#include "startup/bind_init_service.h"
#include "startup/init_services/features/starting_record_initializer.h"

namespace game {

void InstallItemsBook(engine::Container& container) {
    container.Bind<ItemBookService>();
    BindInitService<StartingRecordInitializer<ItemsBookDataProvider>>(container, "ItemsBookInitializer");
}

}  // namespace game
