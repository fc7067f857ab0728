#pragma once

#include <string>
#include <typeinfo>

namespace game {

// The exact class of a window as a value: WindowType::Of<ShopWindow>(), or typeid(window).
class WindowType {
public:
    WindowType(const std::type_info& type) : _type(&type) {}
    template <class T>
    static WindowType Of() {
        return typeid(T);
    }

    // For example "ShopWindow".
    std::string Name() const;
    // The name under which the containers know the window. It is unique for each class.
    std::string BindingId(std::string_view windowId) const { return std::string(_type->name()) + "/" += windowId; }
    bool operator==(const WindowType& other) const { return *_type == *other._type; }

private:
    const std::type_info* _type;
};

}  // namespace game
