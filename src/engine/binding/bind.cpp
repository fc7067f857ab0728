/*
 * Connects the attributes of a Bind to members of the components beside it. Each attribute with an
 * expression gets a Link, which either calls a view model's method on an event or shows a value
 * and follows its changes. A Link reports its own failure to connect, so the next attribute still
 * gets its turn. Check walks the same attributes without connecting them and throws at the first
 * fault.
 */
#include "engine/binding/bind.h"

#include "engine/binding/adapter.h"
#include "engine/binding/binding_check.h"
#include "engine/binding/item_list.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

namespace engine {
namespace {

// Belongs to the object itself and to no component. The cast holds because FindViewMember pairs
// this member with an Object.
const BoundMember kActiveMember{.Name = "Active", .Set = [](Tracked& object, const BoundValue& value) {
                                    static_cast<Object&>(object).SetActive(value.As<bool>());
                                }};

}  // namespace

// The first component in order with a fitting member wins. "Label.Text" looks for Text in
// components of the class Label alone.
ViewMember FindViewMember(Object& object, std::string_view name) {
    if (name == kActiveMember.Name) return {&object, &kActiveMember};
    size_t dot = name.find('.');
    bool isNamed = dot != std::string_view::npos;
    for (const auto& component : object.Components()) {
        const RecordType* type = ClassOf(*component);
        if (!type || (isNamed && type->Name != name.substr(0, dot))) continue;
        // Without this, a view model with a Text of its own could be taken for the view.
        if (!isNamed && name != "Model" && ComponentCast<PropertyNotifier>(component.get())) continue;
        const BoundMember* member = FindBoundMember(*type, isNamed ? name.substr(dot + 1) : name);
        if (member && (member->Set || member->Listen)) return {component.get(), member};
    }
    throw BindingError(Format("no component of {0} has a bound {1}", object.Name, name));
}

// The connection that one attribute has made.
class Bind::Link final : public Tracked {
public:
    Link(Bind& binding, std::shared_ptr<const BindingExpression> expression)
        : _binding(binding), _expression(std::move(expression)) {}

    void Connect(const std::string& target) {
        OrStop([&] {
            Object& object = _binding.Owner();
            ViewMember view = FindViewMember(object, target);
            _view = view.Owner;
            _member = view.Member;
            for (const BindingPath& path : _expression->Paths) _sources.emplace_back(object, path);
            // An event needs nothing of what follows. _sources must be filled before, as Call()
            // uses the first one.
            if (_member->Listen)
                return _member->Listen(*_view, *this, [this](const BoundValue& value) { Call(value); });
            if (_expression->Errors) _errors.emplace(object, _expression->Errors);
            if (_expression->IsBothWays) ListenToView(FindViewMember(object, target + "Changed"));
            if (!_expression->IsOnce) {
                for (const EndPoint& source : _sources) Watch(source);
            }
            Show();
        });
    }

    void Stop() {
        MarkGone();
        _watchers.clear();
    }

private:
    void OrStop(FunctionRef<void()> step) {
        try {
            step();
        } catch (...) {
            _binding.Report(std::current_exception(), _expression->Text);
            Stop();
        }
    }

    // With an "errors" property, a failed conversion leaves the link at work: the message is
    // written there, and the next success empties it. Without one, the exception goes on to
    // OrStop, which ends the link.
    void Convert(FunctionRef<void()> conversion) {
        OrStop([&] {
            try {
                conversion();
                if (_errors) _errors->Write({});
            } catch (const std::exception& failure) {
                if (!_errors) throw;
                _errors->Write(failure.what());
            }
        });
    }

    void Watch(const EndPoint& source) {
        _watchers.emplace_back(source, [this] { Show(); });
        const Adapter* adapter = source.Path().FindAdapter();
        // The adapter's results can change while the source stays the same, so both lead to
        // Show().
        if (Event<>* changed = adapter ? adapter->Changed() : nullptr) changed->Add(*this, [this] { Show(); });
    }

    BoundValue Read() const {
        // A single value keeps its type, while a pattern makes text. The arrays have kMostPaths
        // places, which the number of paths must not exceed.
        if (_expression->Pattern.empty()) return _sources[0].Read();
        std::array<BoundValue, BindingExpression::kMostPaths> values;
        std::array<FormatArgument, BindingExpression::kMostPaths> arguments;
        for (size_t i = 0; i < _sources.size(); ++i) arguments[i] = (values[i] = _sources[i].Read()).ToArgument();
        return FormatList(_expression->Pattern, std::span(arguments).first(_sources.size()));
    }

    void Show() {
        if (!_view) return;
        // Setting the view can lead to a Show() inside this one. Restoring the old value keeps the
        // flag set until the outer one has finished.
        bool wasShowing = std::exchange(_isShowing, true);
        Convert([this] { _member->Set(*_view, Read()); });
        _isShowing = wasShowing;
    }

    void ListenToView(ViewMember changed) {
        if (!changed.Member->Listen) throw BindingError(Format("{0} is no event", changed.Member->Name));
        if (!_expression->BackAdapter.empty()) _backAdapter = MakeAdapter(_expression->BackAdapter);
        changed.Member->Listen(*changed.Owner, *this, [this](const BoundValue&) {
            // A widget reports also the changes that the binding itself has made.
            if (_isShowing) return;
            // Writing can come back through the watcher: the source changes, Show() sets the view,
            // the view reports again, and _isShowing ends the circle there.
            Convert([this] {
                BoundValue value = _member->Get(*_view);
                _sources[0].Write(_backAdapter ? _backAdapter->Convert(value) : value);
            });
        });
    }

    // The button must work again after the method has thrown. The exception goes to whoever has raised the event.
    void Call(const BoundValue& argument) {
        if (_isRunning && !_expression->MayOverlap) return;
        // The method is called before HoldUntil starts, so if it throws at once, _isRunning has
        // not been set.
        HoldUntil(*this, _sources.at(0).Call(argument)).Forget();
    }

    // The link is held in the coroutine's frame and tested before each use, since the task can
    // outlast the Link. Release clears the flag after a normal end and after an exception.
    static Task<> HoldUntil(Ref<Link> link, Task<> task) {
        struct Release {
            Ref<Link>& Held;
            ~Release() {
                if (Held) Held->_isRunning = false;
            }
        } release{link};
        if (link) link->_isRunning = true;
        co_await task;
    }

    Bind& _binding;
    std::shared_ptr<const BindingExpression> _expression;
    Ref<Tracked> _view;
    const BoundMember* _member = nullptr;
    std::vector<EndPoint> _sources;
    std::vector<Watcher> _watchers;
    std::optional<EndPoint> _errors;
    std::unique_ptr<Adapter> _backAdapter;
    bool _isShowing = false;
    bool _isRunning = false;
};

// Defined here because destroying _links needs the complete Link.
Bind::Bind() = default;
Bind::~Bind() = default;

void Bind::Connect() {
    for (const auto& [target, shared] : OtherAttributes) {
        if (shared.Expression) _links.emplace_back(std::make_unique<Link>(*this, shared.Expression))->Connect(target);
    }
}

void Bind::Disconnect() {
    for (const auto& link : _links) link->Stop();
}

void Bind::DropMissing() {
    // A copy, since Remove() would change the map during the loop.
    const auto attributes = OtherAttributes;
    for (const auto& [target, shared] : attributes) {
        try {
            FindViewMember(Owner(), target);
        } catch (const BindingError&) {
            OtherAttributes.Remove(target);
        }
    }
}

void Bind::Check(BindingCheck& check) const {
    for (const auto& [target, shared] : OtherAttributes) {
        if (!shared.Expression) continue;
        const BindingExpression& expression = *shared.Expression;
        ViewMember view = FindViewMember(Owner(), target);
        for (const BindingPath& path : expression.Paths) {
            // An event needs a method, other members need a value. Null means that nothing can be
            // said about the path, so the rows of a list are then left unchecked.
            const BoundMember* source = view.Member->Listen ? check.Callable(path) : check.Readable(path);
            auto* list = dynamic_cast<ItemList*>(view.Owner);
            if (source && list) check.Rows(*list->Row, *source);
        }
        if (expression.Errors) check.Writable(expression.Errors);
        if (!expression.IsBothWays) continue;
        check.Writable(expression.Paths[0]);
        // Looked up just for the exception when the event is missing.
        FindViewMember(Owner(), target + "Changed");
        if (!expression.BackAdapter.empty()) MakeAdapter(expression.BackAdapter);
    }
}

}  // namespace engine

DEFINE_COMPONENT(engine::Bind)
