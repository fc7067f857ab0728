#pragma once

#include <string>

#include "engine/scene/object.h"

namespace engine {
class Container;
}

namespace game {

// Shows one template of a folder at a time, by its file's name. Each is made when it is first asked for.
class HelpFolder final : public engine::Component {
public:
    void Construct(engine::Container& container) { _container = &container; }

    bool Has(const std::string& name) const;
    // In place of the one shown before. Null, and reported, when there is none of that name.
    engine::Object* Show(const std::string& name);

    RECORD_FROM(engine::Component, HelpFolder, _folder)

private:
    std::string PathOf(const std::string& name) const { return _folder + "/" + name; }

    std::string _folder;
    engine::Container* _container = nullptr;
};

}  // namespace game
