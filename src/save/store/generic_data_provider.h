/*
 * Saves a list of records as a JSON list, and optionally keeps a second list of models that the
 * game works with. A load fills Values and raises Changed, which rebuilds the models and raises
 * ModelChanged. The other way is manual: edits touch only the models until UpdateModel copies them
 * into Values, from which GetData writes.
 */
#pragma once

#include <algorithm>
#include <span>
#include <string>
#include <vector>

#include "engine/events/event.h"
#include "engine/json/record_json.h"
#include "save/store/i_save_data_provider.h"

namespace game {

// A section that is a list of records.
template <class T>
class GenericSaveDataProvider : public ISaveDataProvider {
public:
    explicit GenericSaveDataProvider(std::string key) : _key(std::move(key)) {}

    std::vector<T> Values;
    // Raised after every load.
    engine::Event<> Changed;

    virtual void TriggerChanged() { Changed(); }
    std::string ToText() const {
        return "GenericSaveDataProvider<" + std::string(engine::RecordOf<T>::Get().Name) + ">";
    }

    std::string_view Key() const override { return _key; }
    std::string GetData() override {
        engine::JsonWriter writer;
        writer.BeginList();
        for (const T& value : Values) engine::WriteJson(writer, engine::DescriptionOf<T>(), &value);
        writer.EndList();
        return writer.Take();
    }
    void SetData(std::string_view jsonData) override {
        // Read into a local list first, so if the text is damaged and the reader throws, Values
        // stays whole and no listener is called.
        std::vector<T> values;
        engine::JsonReader reader(jsonData);
        reader.EnterList();
        while (reader.NextElement()) engine::ReadJson(reader, engine::DescriptionOf<T>(), &values.emplace_back());
        reader.ExpectEnd();
        Values = std::move(values);
        TriggerChanged();
    }

private:
    const std::string _key;
};

template <class TModel>
class IDataProvider {
public:
    virtual ~IDataProvider() = default;
    virtual std::span<const TModel> Model() const = 0;

    engine::Event<> ModelChanged;
};

// A list of models that is saved as a list of other records. Changes reach the save only through UpdateModel.
template <class TModel, class TData>
class GenericDataProvider : public GenericSaveDataProvider<TData>, public IDataProvider<TModel> {
public:
    // The base is built first, so Changed exists when the listener is added. The listener holds
    // this object's address, so the object must not move.
    explicit GenericDataProvider(std::string saveKey)
        : GenericSaveDataProvider<TData>(std::move(saveKey)),
          _loadListener(this->Changed.Add([this] { UpdateFromSource(); })) {}

    std::span<const TModel> Model() const override { return _models; }

    void AddModel(TModel entity) {
        _models.push_back(std::move(entity));
        OnChanged();
    }
    void AddModels(std::vector<TModel> entities) {
        // Raises ModelChanged once per model: three models, three events.
        for (TModel& entity : entities) AddModel(std::move(entity));
    }
    // Removes the first equal one, if any.
    void RemoveModel(const TModel& entity) {
        if (auto found = std::ranges::find(_models, entity); found != _models.end()) _models.erase(found);
        // Raised even when no equal model was found.
        OnChanged();
    }
    void RemoveModels(const std::vector<TModel>& entities) {
        for (const TModel& entity : entities) RemoveModel(entity);
    }
    void ClearAll() {
        _models.clear();
        OnChanged();
    }
    void UpdateModel() {
        // Rebuilds the whole list. Changed isn't raised, as its listener would turn the records
        // back into models.
        this->Values.clear();
        for (const TModel& model : _models) this->Values.push_back(ToData(model));
        OnChanged();
    }
    // Later loads no longer reach the models.
    void Dispose() { this->Changed.Remove(_loadListener); }

protected:
    // UpdateModel ends here too, so an override that calls it without a guard would never return.
    virtual void OnChanged() { this->ModelChanged(); }
    virtual TData ToData(const TModel& model) const = 0;
    virtual TModel ToModel(const TData& data) const = 0;

private:
    void UpdateFromSource() {
        // A load replaces all models, so edits not yet passed through UpdateModel are lost.
        _models.clear();
        for (const TData& data : this->Values) _models.push_back(ToModel(data));
        OnChanged();
    }

    std::vector<TModel> _models;
    const engine::ListenerId _loadListener;
};

}  // namespace game
