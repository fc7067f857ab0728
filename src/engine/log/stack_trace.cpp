#include "engine/log/stack_trace.h"

#ifdef ENGINE_STACK_TRACES

#include <backtrace.h>
#include <cxxabi.h>
#include <dlfcn.h>
#include <unistd.h>

#include <csignal>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <memory>
#include <mutex>
#include <span>
#include <string_view>
#include <unordered_map>

namespace engine {
namespace {

using Destructor = void (*)(void*);

struct ThrowSite {
    Destructor EndException = nullptr;
    uintptr_t Calls[24];
    size_t Count = 0;
};

// The stack traces of all present exceptions, by their addresses.
struct ThrowSites {
    std::mutex Mutex;
    std::unordered_map<const void*, ThrowSite> Of;
    backtrace_state* const Symbols = backtrace_create_state(nullptr, true, nullptr, nullptr);
};

// Never destroyed, since exceptions may outlive every static object.
ThrowSites& Sites() {
    static auto* sites = new ThrowSites;
    return *sites;
}

void IgnoreTraceError(void*, const char*, int) {}

int AddCall(void* data, uintptr_t address) {
    auto& site = *static_cast<ThrowSite*>(data);
    site.Calls[site.Count++] = address;
    return site.Count == std::size(site.Calls);
}

void ForgetThrowSite(void* exception) {
    std::unique_lock lock(Sites().Mutex);
    Destructor end = Sites().Of.extract(exception).mapped().EndException;
    lock.unlock();
    if (end) end(exception);
}

void TakeSymbol(void* data, uintptr_t, const char* name, uintptr_t, uintptr_t) {
    *static_cast<const char**>(data) = name;
}

// Leaves out calls of the standard library and those without a known line, which don't help.
int WriteCall(void* data, uintptr_t address, const char* file, int line, const char* function) {
    if (!file || std::string_view(file).starts_with("/usr/")) return 0;
    // Clang's line tables name a function only where it was inlined.
    if (!function) backtrace_syminfo(Sites().Symbols, address, TakeSymbol, IgnoreTraceError, &function);
    if (!function || std::string_view(function).starts_with("__libc")) return 0;
    std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(function, nullptr, nullptr, nullptr),
                                                     &std::free);
    std::string_view path = file;
    path.remove_prefix(path.rfind('/') + 1);
    std::string& trace = *static_cast<std::string*>(data);
    trace.append(name ? name.get() : function).append(" ").append(path).append(":" + std::to_string(line) + "\n");
    return 0;
}

std::string TextOf(const ThrowSite& site) {
    std::string trace;
    for (uintptr_t call : std::span(site.Calls, site.Count)) {
        backtrace_pcinfo(Sites().Symbols, call, WriteCall, IgnoreTraceError, &trace);
    }
    return trace;
}

ThrowSite ThrowSiteOf(const std::exception_ptr& exception) {
    try {
        if (exception) std::rethrow_exception(exception);
    } catch (const std::exception& thrown) {
        std::lock_guard lock(Sites().Mutex);
        if (auto site = Sites().Of.find(dynamic_cast<const void*>(&thrown)); site != Sites().Of.end()) {
            return site->second;
        }
    } catch (...) {
    }
    return {};
}

// Prints the calls at a crash. Then the program ends as it would without this function.
void PrintCrash(int signal) {
    std::fprintf(stderr, "crash: %s\n", strsignal(signal));
    alarm(10);  // a crash inside malloc could wait for malloc's lock for ever
    ThrowSite site;
    backtrace_simple(Sites().Symbols, 1, AddCall, IgnoreTraceError, &site);
    std::fputs(TextOf(site).c_str(), stderr);
}

bool PrintCrashes() {
    Sites();
    static char stack[1 << 18];  // the normal stack may have overflowed
    const stack_t own{.ss_sp = stack, .ss_flags = 0, .ss_size = sizeof stack};
    sigaltstack(&own, nullptr);
    for (int signal : {SIGSEGV, SIGBUS, SIGFPE, SIGILL, SIGABRT}) {
        struct sigaction present, print{};
        sigaction(signal, nullptr, &present);
        if (present.sa_handler != SIG_DFL) continue;  // a sanitizer prints more details
        print.sa_handler = PrintCrash;
        print.sa_flags = SA_ONSTACK | SA_RESETHAND;
        sigaction(signal, &print, nullptr);
    }
    return true;
}
[[maybe_unused]] const bool printsCrashes = PrintCrashes();

}  // namespace

// The address sanitizer calls this, if the program has one. It would report what graphics drivers never free.
extern "C" const char* __asan_default_options() { return "detect_leaks=0"; }

// Called for every throw, before the runtime's own function. Once an exception is caught, its calls can't be found any
// more.
[[noreturn]] void ThrowWithSite(void* exception, void* type, Destructor end) __asm__("__cxa_throw");
void ThrowWithSite(void* exception, void* type, Destructor end) {
    static auto* const runtimeThrow = reinterpret_cast<decltype(&ThrowWithSite)>(dlsym(RTLD_NEXT, "__cxa_throw"));
    // Storing the trace needs memory, which std::bad_alloc says is missing.
    if (*static_cast<const std::type_info*>(type) != typeid(std::bad_alloc)) {
        ThrowSite site{end};
        backtrace_simple(Sites().Symbols, 1, AddCall, IgnoreTraceError, &site);
        std::lock_guard lock(Sites().Mutex);
        Sites().Of[exception] = site;
        end = ForgetThrowSite;
    }
    runtimeThrow(exception, type, end);
    std::abort();
}

std::string StackTraceOf(const std::exception_ptr& exception) { return TextOf(ThrowSiteOf(exception)); }

}  // namespace engine

#else

std::string engine::StackTraceOf(const std::exception_ptr&) { return {}; }

#endif
