// Precompiled for all code. Of the standard library only, so that a change of our own never rebuilds everything.
#include <algorithm>
#include <chrono>
#include <cmath>
#include <coroutine>
#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <random>
#include <set>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <variant>
#include <vector>

// What nearly every unit uses: clang instantiates it once, here.
namespace precompiled {

template <class T>
void UseList(std::vector<T>& list, T item) {
    list.push_back(item);
    list.push_back(std::move(item));
    list.erase(list.begin());
    list = std::vector<T>(list);
}

inline void UseCommonTemplates(std::vector<int>& numbers, std::vector<std::string>& texts, std::function<void()>& call,
                               std::optional<std::string>& text, std::optional<int>& number,
                               std::map<std::string, int>& sorted, std::unordered_map<std::string, int>& hashed) {
    UseList(numbers, 0);
    UseList(texts, "a" + texts[0] + "b" + std::to_string(numbers[0]) + std::string(std::string_view("c")));
    call = std::function<void()>(call);
    text = std::optional(texts[0]);
    number = std::optional(sorted[*text] + hashed[*text]);
    std::ranges::find(texts, *text);
}

}  // namespace precompiled
