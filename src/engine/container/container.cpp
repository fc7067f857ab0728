/*
 * Carries out what the Container templates ask for: it records bindings, looks them up, creates
 * their objects and destroys them. A binding is listed once under its own class and once under
 * each contract added to it. A lookup picks one of these entries and passes it to Give, which
 * returns the existing object or has the container that owns the binding run Create. Requests form
 * a stack across all containers, from which the error messages and the consumer of a factory are
 * taken. Finished objects are recorded in the order of completion, and the container ends by going
 * through that record backwards.
 */
#include "engine/container/container.h"

#include <algorithm>
#include <deque>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/container/lifecycle.h"
#include "engine/log/log.h"

namespace engine {
namespace detail {

struct Binding {
    Bindings& Owner;
    const TypeKey& Class;
    CreateFunction Create;
    CreatedFunction OnCreated;
    std::string Id;
    bool Eager = false;
    bool PerInjection = false;
    bool InCreation = false;
    // Stays null until the first creation, and for good if PerInjection is set, which is why such
    // a binding creates a new object for each request.
    void* Object = nullptr;
};

namespace {

// The innermost request, shared by all containers. It isn't guarded by a lock, so objects have to
// be resolved from one thread at a time.
const Request* currentRequest = nullptr;

std::string Quoted(std::string_view id) { return '"' + std::string(id) + '"'; }

std::string Described(const TypeKey& type, std::string_view id) {
    return id.empty() ? type.Name() : type.Name() + " with the id " + Quoted(id);
}

std::string WhoAsks() { return currentRequest ? ", which " + currentRequest->Consumer.Name() + " asks for" : ""; }

// "BoardSystem > MergeService > IWallet"
std::string Chain(const TypeKey& last) {
    std::string chain = last.Name();
    for (const Request* r = currentRequest; r; r = r->Outer) chain = r->Consumer.Name() + " > " + chain;
    return chain;
}

}  // namespace

// Outer has to read currentRequest before the body replaces it. Requests must end in the reverse
// order of their creation, as local variables do.
Request::Request(const TypeKey& consumer) : Consumer(consumer), Outer(currentRequest) { currentRequest = this; }
Request::~Request() { currentRequest = Outer; }

// The part of a container without templates.
class Bindings {
public:
    static Bindings& Of(Container& container) { return *container._bindings; }

    // The parent is kept as a plain pointer, so it has to outlive this container.
    Bindings(Container& container, Container* parent)
        : _container(container), _parent(parent ? &Of(*parent) : nullptr) {}

    ~Bindings() {
        for (size_t i = _created.size(); i-- > 0;) Dispose(_created[i]);
        _ending = true;
        while (!_created.empty()) {
            // If a destructor asks for an object that is already gone, the null leads the request
            // to Create, which throws because of _ending. Otherwise it would get a pointer to a
            // destroyed object.
            _created.back().Of.Object = nullptr;
            _created.pop_back();
        }
    }

    Binding& Add(const TypeKey& type, CreateFunction create) {
        Binding& binding = _bindings.emplace_back(Binding{*this, type, std::move(create)});
        AddContract(binding, type, nullptr);
        return binding;
    }

    Binding& AddInstance(const TypeKey& type, Instance instance) {
        Binding& binding = Add(type, nullptr);
        binding.Object = instance.Object;
        // Recorded like a created object, so that Dispose is called on it too if it is bound as
        // IDisposable, even when the container doesn't own it.
        _created.push_back({binding, instance.Object, std::move(instance.Keep)});
        return binding;
    }

    void AddContract(Binding& binding, const TypeKey& type, void* (*cast)(void*)) {
        _contracts[&type].push_back({&binding, cast});
    }

    // Only the lookup entries go. The binding itself stays in _bindings, so an eager one is still
    // created.
    void RemoveContracts(Binding& binding) {
        for (auto& [type, contracts] : _contracts) {
            std::erase_if(contracts, [&](const Contract& c) { return c.Of == &binding; });
        }
    }

    void* Resolve(const TypeKey& type, std::string_view id) {
        if (void* object = TryResolve(type, id)) return object;
        std::string ids;
        for (const Contract& contract : ContractsInSight(type)) {
            ids += (ids.empty() ? " It is bound with other ids: " : ", ") + Quoted(contract.Of->Id);
        }
        throw ContainerError("Nothing is bound as " + Described(type, id) + WhoAsks() + ": " + Chain(type) + "." + ids +
                             " Bind it in an installer of this context or of its parent.");
    }

    void* TryResolve(const TypeKey& type, std::string_view id) {
        // The nearest container with a match wins, which is how a child hides a binding of its
        // parent. Two matches are an error only within the same container.
        for (Bindings* bindings = this; bindings; bindings = bindings->_parent) {
            const Contract* found = nullptr;
            for (const Contract& contract : bindings->ContractsOf(type)) {
                if (contract.Of->Id != id) continue;
                if (found) {
                    throw ContainerError(found->Of->Class.Name() + " and " + contract.Of->Class.Name() +
                                         " are both bound as " + Described(type, id) + WhoAsks() + ": " + Chain(type) +
                                         ". Ask for All of them or give them ids.");
                }
                found = &contract;
            }
            if (found) return Give(*found);
        }
        return nullptr;
    }

    void* TryResolveClass(std::string_view className, const TypeKey& type, std::string_view id) {
        for (const Contract& contract : ContractsInSight(type)) {
            std::string name = contract.Of->Class.Name();
            // The "::" makes sure that only whole names match: "ShopWindow" finds
            // "game::ShopWindow", but "Window" doesn't.
            bool matches = name == className || name.ends_with("::" + std::string(className));
            if (matches && contract.Of->Id == id) return Give(contract);
        }
        return nullptr;
    }

    // Takes bindings with any id, and those of a child don't hide those of its parents.
    // ContractsInSight returns a copy, so creating an object may add bindings during the loop.
    std::vector<void*> ResolveAll(const TypeKey& type) {
        std::vector<void*> objects;
        for (const Contract& contract : ContractsInSight(type)) objects.push_back(Give(contract));
        return objects;
    }

    void CreateEagerInstances() {
        // Creating an instance may add bindings.
        while (_nextEager < _bindings.size()) {
            // The deque keeps this reference valid when Create adds bindings. The index moves on
            // first, so a binding whose creation throws is skipped by the next call.
            Binding& binding = _bindings[_nextEager++];
            if (binding.Eager && !binding.Object) Create(binding);
        }
    }

    void Initialize() {
        while (_nextInitialized < ContractsOf(kTypeKey<IInitializable>).size()) {
            // Copied, since creating or initializing the service may bind another IInitializable
            // and move the elements of the vector. The loop then reaches the new one as well.
            Contract contract = ContractsOf(kTypeKey<IInitializable>)[_nextInitialized++];
            static_cast<IInitializable*>(Give(contract))->Initialize();
        }
    }

private:
    struct Contract {
        Binding* Of;
        void* (*Cast)(void*);  // converts from the bound class; null for the class itself
    };
    struct Created {
        Binding& Of;
        void* Object;  // null when its creation has failed
        Owned Keep;
    };
    struct InCreation {
        explicit InCreation(Binding& binding) : Of(binding) { Of.InCreation = true; }
        ~InCreation() { Of.InCreation = false; }
        Binding& Of;
    };

    const std::vector<Contract>& ContractsOf(const TypeKey& type) const {
        static const std::vector<Contract> none;
        auto found = _contracts.find(&type);
        return found == _contracts.end() ? none : found->second;
    }

    // The parents' bindings come first, since they were bound first.
    std::vector<Contract> ContractsInSight(const TypeKey& type) const {
        std::vector<Contract> contracts;
        if (_parent) contracts = _parent->ContractsInSight(type);
        contracts.insert(contracts.end(), ContractsOf(type).begin(), ContractsOf(type).end());
        return contracts;
    }

    // Takes the contract by value, because Create may add bindings and so move the vector that it
    // came from. The owner of the binding creates the object, so a parent's service gets its
    // parameters from the parent, even when a child asks for it.
    static void* Give(Contract contract) {
        Binding& binding = *contract.Of;
        void* object = binding.Object ? binding.Object : binding.Owner.Create(binding);
        return contract.Cast ? contract.Cast(object) : object;
    }

    void* Create(Binding& binding) {
        // If A takes B in its constructor and B takes A, the second request for A finds no Object
        // yet and ends here with the chain "A > B > A". Construct methods may form a circle, since
        // Object is set before they run, but not if the binding is PerInjection.
        if (binding.InCreation) {
            throw ContainerError("Services need each other in a circle: " + Chain(binding.Class) +
                                 ". One of them has to take the next as Lazy.");
        }
        if (_ending) throw ContainerError(Chain(binding.Class) + " was asked for while its container ends.");

        // Has to come before the Request below, which would make the class its own consumer.
        InjectionContext context{binding.Id, currentRequest ? &currentRequest->Consumer : nullptr};
        Request request(binding.Class);
        InCreation inCreation(binding);
        Instance instance = binding.Create(_container, context);
        void* object = instance.Object;
        if (!object) throw ContainerError("The factory of " + binding.Class.Name() + " gave nothing.");

        // Set before the Construct methods run, so that the services which these ask for can in turn ask for this
        // object.
        if (!binding.PerInjection) binding.Object = object;
        try {
            if (instance.Inject) instance.Inject(_container, object);
        } catch (...) {
            // Other services may refer to the object already. It is never returned again, but it lives as long as they
            // do.
            binding.Object = nullptr;
            // The null keeps Dispose from being called on an object that was only partly injected.
            // The next request creates a new one.
            _created.push_back({binding, nullptr, std::move(instance.Keep)});
            throw;
        }
        // Added only now, after the services that were created for this object, so it is destroyed
        // before them. OnCreated comes later still: if it throws, the object is already owned and
        // stays in use.
        _created.push_back({binding, object, std::move(instance.Keep)});
        if (binding.OnCreated) binding.OnCreated(_container, object);
        return object;
    }

    void Dispose(const Created& created) {
        for (const Contract& contract : ContractsOf(kTypeKey<IDisposable>)) {
            if (contract.Of != &created.Of || !created.Object) continue;
            try {
                static_cast<IDisposable*>(contract.Cast(created.Object))->Dispose();
            } catch (...) {
                LogException(std::current_exception(), created.Of.Class.Name());
            }
        }
    }

    Container& _container;
    Bindings* const _parent;
    std::deque<Binding> _bindings;
    std::unordered_map<const TypeKey*, std::vector<Contract>> _contracts;
    std::vector<Created> _created;
    size_t _nextEager = 0;
    size_t _nextInitialized = 0;
    bool _ending = false;
};

Binding& Bind(Container& container, const Builder& builder) {
    // Keeps a reference to the builder, which must live as long as the binding. Inject is handed
    // over instead of called, so that Create can publish the object in between.
    return Bind(container, builder.Class, [&builder](Container& c, const InjectionContext&) {
        void* object = builder.New(c);
        return Instance{object, Owned(object, builder.Delete), builder.Inject};
    });
}
Binding& Bind(Container& container, const TypeKey& type, CreateFunction create) {
    return Bindings::Of(container).Add(type, std::move(create));
}
Binding& BindInstance(Container& container, const TypeKey& type, Instance instance) {
    return Bindings::Of(container).AddInstance(type, std::move(instance));
}
void AddContract(Binding& binding, const TypeKey& contract, void* (*cast)(void*)) {
    binding.Owner.AddContract(binding, contract, cast);
}
void RemoveContracts(Binding& binding) { binding.Owner.RemoveContracts(binding); }
void SetId(Binding& binding, std::string_view id) { binding.Id = id; }
void SetEager(Binding& binding) { binding.Eager = true; }
void SetPerInjection(Binding& binding) { binding.PerInjection = true; }
void SetOnCreated(Binding& binding, CreatedFunction callback) { binding.OnCreated = std::move(callback); }

void* Resolve(Container& container, const TypeKey& type, std::string_view id) {
    return Bindings::Of(container).Resolve(type, id);
}
void* TryResolve(Container& container, const TypeKey& type, std::string_view id) {
    return Bindings::Of(container).TryResolve(type, id);
}
void* TryResolveClass(Container& container, std::string_view className, const TypeKey& type, std::string_view id) {
    return Bindings::Of(container).TryResolveClass(className, type, id);
}
std::vector<void*> ResolveAll(Container& container, const TypeKey& type) {
    return Bindings::Of(container).ResolveAll(type);
}

}  // namespace detail

Container::Container(Container* parent) : _bindings(std::make_unique<detail::Bindings>(*this, parent)) {
    // Lets services take a Container&. They get the one that they are bound in, since this binding
    // hides that of the parent.
    BindInstance(*this);
}

Container::~Container() = default;

void Container::Start() {
    CreateEagerInstances();
    Initialize();
}

void Container::CreateEagerInstances() { _bindings->CreateEagerInstances(); }

void Container::Initialize() { _bindings->Initialize(); }

}  // namespace engine
