/*
 * Answers five building and production services as if nothing had been built, made or unlocked:
 * null, empty, zero or false, except that land counts as open. The actions do nothing. None of the
 * classes has a field, so no answer depends on an earlier call. A test double derives from one of
 * them and overrides the functions whose answers matter to its test.
 */
#pragma once

#include "features/buildings/i_character_service.h"
#include "features/buildings/i_collection_service.h"
#include "features/buildings/i_house_service.h"
#include "features/buildings/i_product_service.h"
#include "features/production/i_manufacturing_helper_service.h"

// Default implementations, for test doubles that need only a few functions.
namespace game {

class NoHouses : public IHouseService {
public:
    const EntityChain* GetCurrentHouse() const override { return nullptr; }
    std::vector<std::string> GetBuiltHouses() const override { return {}; }
    // An int has no empty value, so an unknown house and the one at index 0 look the same here. A
    // test that tells houses apart by index has to override this.
    int GetHouseIndex(std::string_view) const override { return 0; }
    const HouseConfig* GetHouseConfig(std::string_view) const override { return nullptr; }
    bool IsFull(const HouseConfig&) const override { return false; }
    std::string GetHousePrefixFromChain(std::string_view) const override { return {}; }
    std::string GetGeneratorPrefixFromChain(std::string_view) const override { return {}; }
    std::string GetCollectionPrefixFromChain(std::string_view) const override { return {}; }
};

class NoHouseCollections : public ICollectionService {
public:
    std::string GetCurrentHouseCollection() const override { return {}; }
    std::string GetPreviousHouseCollection() const override { return {}; }
};

class NoCharacters : public ICharacterService {
public:
    const EntityChain* GetCurrentCharacter() const override { return nullptr; }
    // The one answer in these classes that permits something: code that asks first whether land is
    // open goes on, while a false would stop it before the part under test.
    bool IsLandOpen(const EntityChain&) const override { return true; }
    std::vector<std::string> GetCurrentIngredientIds() const override { return {}; }
};

class NoProducts : public IProductService {
public:
    std::vector<std::string> GetAllIngredients() const override { return {}; }
    std::vector<std::string> GetAllTools() const override { return {}; }
    std::vector<std::string> GetCurrentIngredients(IngredientType) const override { return {}; }
    std::vector<const EntityChain*> GetCurrentProductSourceChains(IngredientType) const override { return {}; }
    std::string GetProductPartPrefix(std::string_view) const override { return {}; }
    void HighlightAvailableEntities(bool) override {}
};

class NoManufacturing : public IManufacturingHelperService {
public:
    bool IsGoods(std::string_view) const override { return false; }
    std::vector<std::string> GetAvailableGoods() const override { return {}; }
    bool IsGoodsAvailable(std::string_view) const override { return false; }
    // Remembers nothing: after a call, IsGoodsAvailable still says false and GetAvailableGoods is
    // still empty for the same id.
    void UnlockNewGoods(std::string_view) override {}
};

}  // namespace game
