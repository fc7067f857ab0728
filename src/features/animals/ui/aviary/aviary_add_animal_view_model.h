#pragma once

#include <functional>
#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "features/animals/ui/zoo_window_base.h"
#include "save/config/entities/zoo_configs.h"

namespace game {

// Asks before an animal moves in for good.
class AviaryAddAnimalViewModel final : public ZooWindowBase {
public:
    engine::Property<std::string> AnimalIcon{this};
    engine::Property<std::string> AnimalName{this};
    engine::Property<AnimalRarity> Rarity{this};

    // Closing the window without a confirmation calls the cancel action. Either action may be empty.
    void SetData(AnimalRarity rarity, std::string icon, std::string name, std::function<void()> confirm,
                 std::function<void()> cancel);
    void Confirm();
    void Cancel() { Close(); }
    void Close() override;

    BOUND(AnimalIcon, AnimalName, Rarity, Confirm, Cancel)
    RECORD_FROM(ZooWindowBase, AviaryAddAnimalViewModel)

private:
    std::function<void()> _confirm;
    std::function<void()> _cancel;
};

}  // namespace game
