#pragma once

#include <string>

namespace engine {

// Code that is loaded when it is first needed, so that a start without it pays nothing. It stays until the process
// ends. What is missing throws std::runtime_error.
class SharedLibrary {
public:
    // One of the system's, "libcurl.so.4", or any by its path.
    explicit SharedLibrary(const std::string& name);
    // One that is built beside this program.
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
