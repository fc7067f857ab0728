#pragma once

#include <memory>

namespace game::support {

// Gives a derived class one shared T, which is created on first use and returned as a V: class Never : public
// InstanceTemplate<Never>.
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
