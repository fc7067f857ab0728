#pragma once

#include <string>

namespace engine {

// A library that is loaded when it is first needed, so that it doesn't slow down the start. It stays loaded until the
// process ends. Throws std::runtime_error when something is missing.
class SharedLibrary {
public:
    // Loads a system library, like "libcurl.so.4", or any other by its path.
    explicit SharedLibrary(const std::string& name);
    // Loads a library that is built beside this program.
    static SharedLibrary OfBuild(const std::string& name);

    template <class Function>
    Function* Find(const char* symbol) const {
        return reinterpret_cast<Function*>(AddressOf(symbol));
    }

private:
    void* AddressOf(const char* symbol) const;

    void* _handle;
};

}  // namespace engine
