#pragma once

#include "engine/container/container.h"
#include "save/store/i_save_data_provider.h"

namespace game {

// For installers of the whole run, since the save outlives the scenes. Sections are written in the order of binding.
template <class Provider>
engine::BindingOf<Provider> BindSection(engine::Container& project) {
    return project.Bind<Provider>().template As<ISaveDataProvider>();
}

}  // namespace game
