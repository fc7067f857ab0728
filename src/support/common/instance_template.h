#pragma once

#include <memory>

namespace game::support {

// Gives its heir one shared T, made on first use and seen as a V: class Never : public InstanceTemplate<Never>.
template <class T, class V = T>
class InstanceTemplate {
public:
    static V& Instance() {
        static const auto instance = std::make_unique<T>();
        return *instance;
    }

protected:
    InstanceTemplate() = default;
};

}  // namespace game::support
