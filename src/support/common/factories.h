#pragma once

#include <functional>

#include "engine/device/device.h"

namespace game::support {

// The platform of the build. Linux takes the place of Android.
namespace Platform {
inline constexpr bool kIsEditor = false;
inline constexpr bool kIsAndroid = engine::Device::kHasAndroidStore;
inline constexpr bool kIsIos = !kIsAndroid;
}  // namespace Platform

template <class T>
class IFactory {
public:
    virtual ~IFactory() = default;
    virtual T Create() = 0;
};

template <class T>
class LambdaFactory final : public IFactory<T> {
public:
    explicit LambdaFactory(std::function<T()> factory) : _factory(std::move(factory)) {}
    T Create() override { return _factory(); }

private:
    std::function<T()> _factory;
};

template <class T>
class PlatformFactory : public IFactory<T> {
public:
    PlatformFactory(IFactory<T>& android, IFactory<T>& ios, IFactory<T>& editor)
        : _chosen(Platform::kIsEditor ? editor
                  : Platform::kIsIos  ? ios
                                      : android) {}
    T Create() override { return _chosen.Create(); }

private:
    IFactory<T>& _chosen;
};

}  // namespace game::support
