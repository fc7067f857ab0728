#pragma once

#include <memory>
#include <string_view>

namespace engine {
class Container;
}

namespace game {

class Booster;
struct BoosterConfig;

// Creates the booster that a config names, with the services that it needs.
class BoosterFactory {
public:
    explicit BoosterFactory(engine::Container& container) : _container(container) {}

    // Throws std::out_of_range for a name that isn't a booster class.
    std::shared_ptr<Booster> Create(std::string_view typeName, const BoosterConfig& config) const;

private:
    engine::Container& _container;
};

}  // namespace game
