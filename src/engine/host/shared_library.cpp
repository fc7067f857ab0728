#include "engine/host/shared_library.h"

#include <dlfcn.h>

#include <filesystem>
#include <stdexcept>

namespace engine {

SharedLibrary::SharedLibrary(const std::string& name) : _handle(dlopen(name.c_str(), RTLD_NOW | RTLD_LOCAL)) {
    if (!_handle) throw std::runtime_error(std::string("can't load ") + dlerror());
}

SharedLibrary SharedLibrary::OfBuild(const std::string& name) {
    return SharedLibrary(std::filesystem::read_symlink("/proc/self/exe").replace_filename(name));
}

void* SharedLibrary::AddressOf(const char* symbol) const {
    if (void* address = dlsym(_handle, symbol)) return address;
    throw std::runtime_error(std::string("a library lacks ") + symbol);
}

}  // namespace engine
