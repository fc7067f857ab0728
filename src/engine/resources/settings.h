#pragma once

#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/text_form.h"
#include "engine/records/value_type.h"

// A settings asset is a record in content/settings/<class>.xml, written like a component in a template:
//
//     <MergeSystemSettings flyTime="0.2" effectEasing="InOutSine"/>
//
// Several assets of one class stand in the folder content/settings/<class>/. A missing or faulty file throws a
// TemplateError.
namespace engine {

// Reads the file of a resource, "animators/item" for content/animators/item.xml, into a record.
void ReadAuthored(std::string_view path, const RecordType& type, void* record);

template <class T>
std::unique_ptr<T> LoadAuthored(std::string_view path) {
    auto record = std::make_unique<T>();
    ReadAuthored(path, RecordOf<T>::Get(), record.get());
    return record;
}

// The resource paths of the assets of a class: its own file, then those of its folder by name.
std::vector<std::string> SettingsPaths(const RecordType& type);

template <class T>
std::unique_ptr<T> LoadSettings() {
    return LoadAuthored<T>("settings/" + std::string(RecordOf<T>::Get().Name));
}

// Every asset of a class, in the order of SettingsPaths.
template <class T>
std::vector<T> LoadAllSettings() {
    std::vector<T> assets;
    for (const std::string& path : SettingsPaths(RecordOf<T>::Get()))
        ReadAuthored(path, RecordOf<T>::Get(), &assets.emplace_back());
    return assets;
}

// A member of a component or of other settings that names an asset by its path below content/settings:
// "ShortStringAdapterOptions/coins". Copies of a template share the asset.
template <class T>
class SettingsRef {
public:
    SettingsRef() = default;
    explicit SettingsRef(std::string_view path) : _path(path) {
        if (!path.empty()) _asset = LoadAuthored<T>("settings/" + _path);
    }

    const std::string& Path() const { return _path; }
    const T* Get() const { return _asset.get(); }
    explicit operator bool() const { return Get() != nullptr; }
    const T* operator->() const { return &**this; }
    const T& operator*() const {
        if (!_asset) throw std::logic_error("use of a reference to settings that was never set");
        return *_asset;
    }

private:
    std::string _path;
    std::shared_ptr<const T> _asset;
};

template <class T>
struct TextForm<SettingsRef<T>> {
    static std::string_view Write(const SettingsRef<T>& ref) { return ref.Path(); }
    static bool Read(SettingsRef<T>& ref, std::string_view text) {
        ref = SettingsRef<T>(text);
        return true;
    }
};

}  // namespace engine
