#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/binding/bound_value.h"
#include "engine/events/event.h"
#include "engine/resources/settings.h"

// Lets templates use an adapter by its class name. To be used in the adapter's source file, outside of any namespace.
// Needs records/define.h.
#define DEFINE_ADAPTER(T)                                                                          \
    [[maybe_unused]] static const bool ENGINE_UNIQUE(adapter) = ::engine::detail::RegisterAdapter( \
        ::engine::detail::ShortName(#T),                                                           \
        []() -> std::unique_ptr<::engine::Adapter> { return std::make_unique<T>(); });

namespace engine {

// Converts a view model's value into what a view shows: Text="Time|TimersTimeSpanToString". All copies of a template
// share one adapter, so it must not keep any state.
class Adapter {
public:
    virtual ~Adapter() = default;
    virtual BoundValue Convert(const BoundValue& value) const = 0;
    // Raised when the adapter's results have changed, for example with the language. Null if they never do.
    virtual Event<>* Changed() const { return nullptr; }
    virtual void LoadOptions(std::string_view) { throw BindingError("this adapter takes no options"); }
};

// An adapter with options: "Amount|IntToShortStringAdapter(Money)" reads content/settings/<class of the
// options>/Money.xml.
template <class T>
class AdapterWith : public Adapter {
public:
    std::unique_ptr<T> Options;  // null when the binding names none

    void LoadOptions(std::string_view name) override {
        Options = LoadAuthored<T>("settings/" + std::string(RecordOf<T>::Get().Name) + "/" + std::string(name));
    }
};

// By "Name" or "Name(Options)". Throws when there is no such adapter or asset.
std::unique_ptr<Adapter> MakeAdapter(std::string_view text);

namespace detail {
bool RegisterAdapter(std::string_view name, std::unique_ptr<Adapter> (*make)());
}

}  // namespace engine
