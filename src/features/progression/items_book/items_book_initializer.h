/*
 * Runs at level start-up: it makes sure the saved book section exists and then rebuilds the book's
 * lists for the level.
 */
#pragma once

#include "features/progression/items_book/item_book_service.h"
#include "save/sections/items_book_data.h"
#include "startup/base_init_service.h"

namespace game {

// Opens the books of the level that is being loaded.
class ItemsBookInitializer final : public BaseInitService {
public:
    ItemsBookInitializer(ApplicationEntry& entry, ItemsBookDataProvider& section, ItemBookService& book)
        : BaseInitService(entry), _section(section), _book(book) {}

    // All work happens before the return, so the task handed back is already complete.
    engine::Task<> Init() override {
        _section.Data.GetOrCreate();
        _book.Init();
        return engine::DoneTask();
    }

private:
    ItemsBookDataProvider& _section;
    ItemBookService& _book;
};

}  // namespace game
