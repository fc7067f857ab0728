#pragma once

#include <string>

#include "engine/scene/object.h"

namespace engine {
class Container;
}

namespace game {

// Shows one template of a folder at a time, by the name of its file. Each is created when it is first needed.
class HelpFolder final : public engine::Component {
public:
    void Construct(engine::Container& container) { _container = &container; }

    bool Has(const std::string& name) const;
    // Replaces the one that was shown before. Logs an error and returns null when there is none of that name.
    engine::Object* Show(const std::string& name);

    RECORD_FROM(engine::Component, HelpFolder, _folder)

private:
    std::string PathOf(const std::string& name) const { return _folder + "/" + name; }

    std::string _folder;
    engine::Container* _container = nullptr;
};

}  // namespace game
