#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/time/date_time.h"
#include "framework/rewards/reward_entry.h"
#include "save/entities/persistent_game_entity_data.h"

namespace game {

// The named values in which all components of one entity are saved, in the order of writing.
//
// A getter converts whatever is stored and throws a DataError where it can't. A missing key is logged and gives the
// default, so that a save from before the key still loads.
class EntityParameters {
public:
    EntityParameters() = default;
    explicit EntityParameters(const std::vector<EntityParameter>& pairs);

    // Throws for a key that is there already.
    void Add(std::string_view key, engine::Json value);
    void Add(std::string_view key, engine::DateTime date);
    void Add(std::string_view key, const RewardEntries& rewards);
    template <class T>
    void Add(std::string_view key, const std::vector<T>& list) {
        Add(key, engine::Json(engine::Json::List(list.begin(), list.end())));
    }

    bool Contains(std::string_view key) const { return Find(key) != nullptr; }
    const engine::Json* Get(std::string_view key) const;
    // Fractions are rounded, halves to the even neighbour.
    int GetInt(std::string_view key, int defaultValue = 0) const;
    // Whole seconds, at most the greatest int.
    float GetSeconds(std::string_view key) const;
    bool GetBool(std::string_view key, bool defaultValue = false) const;
    std::string GetString(std::string_view key, std::string_view defaultValue = {}) const;
    engine::DateTime GetDateTime(std::string_view key, engine::DateTime defaultValue = {}) const;
    std::vector<int> GetListOfInt(std::string_view key) const;
    std::vector<std::string> GetListOfStrings(std::string_view key) const;
    // Converts nothing: every element must be a T already. For bool, int64_t, double and std::string.
    template <class T>
    std::vector<T> GetList(std::string_view key) const;
    RewardEntries GetRewards(std::string_view key) const;

    std::vector<EntityParameter> ToList() && { return std::move(_pairs); }

private:
    const engine::Json* Find(std::string_view key) const;
    template <class Default>
    const engine::Json* FindOrLog(std::string_view key, const Default& defaultValue) const;
    const engine::Json::List& ListOrEmpty(std::string_view key) const;

    std::vector<EntityParameter> _pairs;
};

}  // namespace game
