#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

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

}  // namespace engine
