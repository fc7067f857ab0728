#include "engine/binding/end_point.h"

#include "engine/binding/data_context.h"
#include "engine/binding/i_open_view_model.h"
#include "engine/binding/observable_list.h"
#include "engine/records/value_type.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace engine {
namespace {

bool IsOrDerivesFromNamed(const RecordType* type, std::string_view name) {
    while (type && type->Name != name) type = type->Base;
    return type;
}

// Returns the member's function. Throws when there is none.
template <class Operation>
Operation OperationOf(Tracked& owner, std::string_view name, Operation BoundMember::* operation,
                      std::string_view what) {
    const RecordType* type = ClassOf(owner);
    const BoundMember* member = type ? FindBoundMember(*type, name) : nullptr;
    if (member && member->*operation) return member->*operation;
    throw BindingError(Format("{0} binds no {1} {2}", type ? type->Name : typeid(owner).name(), what, name));
}

bool IsOpen(Tracked* model) { return dynamic_cast<IOpenViewModel*>(model); }

BoundValue ReadStep(Tracked& owner, std::string_view name) {
    if (auto* open = dynamic_cast<IOpenViewModel*>(&owner)) return open->Read(name);
    auto* list = dynamic_cast<ObservableListBase*>(&owner);
    if (!list) return OperationOf(owner, name, &BoundMember::Get, "property")(owner);
    if (name == "Count") return list->Count();
    auto index = ParseNumber<size_t>(name);
    if (!index) throw BindingError(Format("a list has its Count and its indices, but no {0}", name));
    return *index < list->Count() ? BoundValue(list->ItemAt(*index)) : BoundValue();
}

}  // namespace

PathStart FindPathStart(const Object& from, const BindingPath& path) {
    const RecordType* nearest = nullptr;
    for (const Object* object = &from; object; object = object->Parent()) {
        // A DataContext comes first, since a row's template may have a view model of the item's class, too, for its
        // other uses.
        auto* context = object->Get<DataContext>();
        auto fits = [&](const RecordType* type) {
            if (!path->Class.empty()) return IsOrDerivesFromNamed(type, path->Class);
            if (!nearest) nearest = type;
            return type && FindBoundMember(*type, path->Steps[0]);
        };
        if (context && (IsOpen(context->Model->Get()) || fits(context->ModelClass())))
            return {context, context->ModelClass(), nearest};
        for (const auto& component : object->Components()) {
            if (component.get() == context) continue;
            if (ComponentCast<IOpenViewModel>(component.get())) return {component.get()};
            if (path->Class.empty() && !ComponentCast<PropertyNotifier>(component.get())) continue;
            if (fits(ClassOf(*component))) return {component.get(), ClassOf(*component), nearest};
        }
    }
    return {.Nearest = nearest};
}

EndPoint::EndPoint(const Object& from, BindingPath path) : _path(std::move(path)) {
    Component* holder = FindPathStart(from, _path).Holder;
    if (!holder) throw BindingError(Format("no view model above it binds {0}", _path.Text()));
    _start = holder;
    _startsAtContext = ComponentCast<DataContext>(holder);
}

Tracked* EndPoint::Walk(const Visit& visit) const {
    Tracked* owner = _start.Get();
    auto step = [&](std::string_view name) {
        if (owner && visit) visit(*owner, name);
        if (owner) owner = ReadStep(*owner, name).Target();
    };
    if (_startsAtContext) step("Model");
    for (size_t i = 0; i + 1 < _path->Steps.size(); ++i) step(_path->Steps[i]);
    if (owner && visit) visit(*owner, _path->Steps.back());
    return owner;
}

BoundValue EndPoint::Read() const {
    Tracked* owner = Walk();
    return _path.Convert(owner ? ReadStep(*owner, _path->Steps.back()) : BoundValue());
}

void EndPoint::Write(const BoundValue& value) const {
    Tracked* owner = Walk();
    if (owner && !IsOpen(owner))
        OperationOf(*owner, _path->Steps.back(), &BoundMember::Set, "writable property")(*owner, value);
}

Task<> EndPoint::Call(const BoundValue& argument) const {
    Tracked* owner = Walk();
    if (!owner || IsOpen(owner)) return DoneTask();
    auto call = OperationOf(*owner, _path->Steps.back(), &BoundMember::Call, "method");
    return call(*owner, _path->Argument ? BoundValue(*_path->Argument) : argument);
}

struct Watcher::State : std::enable_shared_from_this<State> {
    struct Subscription {
        Ref<Tracked> Owner;
        ListenerId Id;
    };

    State(EndPoint watched, std::function<void()> changed) : Watched(std::move(watched)), Changed(std::move(changed)) {}
    ~State() { Leave(); }

    void Subscribe() {
        Leave();
        size_t stepsLeft = Watched._path->Steps.size() + Watched._startsAtContext;
        Watched.Walk([&](Tracked& owner, std::string_view name) {
            auto hear = [weak = weak_from_this(), isOnTheWay = --stepsLeft > 0] {
                std::shared_ptr<State> self = weak.lock();
                if (!self) return;
                if (isOnTheWay) self->Subscribe();
                self->Changed();
            };
            if (auto* list = dynamic_cast<ObservableListBase*>(&owner)) {
                Subscriptions.push_back({owner, list->Changed.Add([hear](ListChange, size_t) { hear(); })});
            } else if (auto* notifier = dynamic_cast<PropertyNotifier*>(&owner)) {
                // The filter keeps the path, which owns the text of the name.
                auto filter = [hear, name, path = Watched._path](PropertyNotifier&, std::string_view changed) {
                    if (changed.empty() || changed == name) hear();
                };
                Subscriptions.push_back({owner, notifier->PropertyChanged.Add(filter)});
            }
        });
    }

    void Leave() {
        for (const auto& [owner, id] : Subscriptions) {
            if (auto* list = dynamic_cast<ObservableListBase*>(owner.Get())) list->Changed.Remove(id);
            if (auto* notifier = dynamic_cast<PropertyNotifier*>(owner.Get())) notifier->PropertyChanged.Remove(id);
        }
        Subscriptions.clear();
    }

    EndPoint Watched;
    std::function<void()> Changed;
    std::vector<Subscription> Subscriptions;
};

Watcher::Watcher(EndPoint watched, std::function<void()> changed)
    : _state(std::make_shared<State>(std::move(watched), std::move(changed))) {
    _state->Subscribe();
}

}  // namespace engine
