#include "features/animals/ui/aviary/aviary_add_animal_view_model.h"

#include <functional>
#include <utility>

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::AviaryAddAnimalViewModel)

namespace game {

using namespace engine;

void AviaryAddAnimalViewModel::SetData(AnimalRarity rarity, std::string icon, std::string name,
                                       std::function<void()> confirm, std::function<void()> cancel) {
    Rarity = rarity;
    AnimalIcon = std::move(icon);
    AnimalName = std::move(name);
    _confirm = std::move(confirm);
    _cancel = std::move(cancel);
}

void AviaryAddAnimalViewModel::Confirm() {
    if (IsClosing) return;
    _cancel = nullptr;
    if (auto confirm = std::exchange(_confirm, nullptr)) confirm();
    Close();
}

void AviaryAddAnimalViewModel::Close() {
    ZooWindowBase::Close();
    if (auto cancel = std::exchange(_cancel, nullptr)) cancel();
}

}  // namespace game
