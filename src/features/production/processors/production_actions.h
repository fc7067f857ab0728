#pragma once

namespace game {

// The names under which analytics reports the end of a production.
inline constexpr char kFinishResourceSourceAction[] = "finish_producing_resource_source";
inline constexpr char kFinishProductSourceAction[] = "finish_producing_product_source";
inline constexpr char kFinishSourceGeneratorAction[] = "finish_producing_source_generator";

}  // namespace game
