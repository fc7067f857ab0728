/*
 * Passes clip events straight on to a referenced view and keeps no state of its own, apart from
 * that reference.
 */
#include "simulation/effects/animation_proxies.h"

#include "engine/animation/clip_events.h"
#include "engine/scene/define_component.h"
#include "simulation/views/entity_back_container_view.h"
#include "simulation/views/offer_object_view.h"

DEFINE_COMPONENT(game::BackViewProxy)
DEFINE_COMPONENT(game::OfferViewCallbackReceiver)
CLIP_EVENTS(game::BackViewProxy, PlayBackViewAnimation)
CLIP_EVENTS(game::OfferViewCallbackReceiver, OnDestroyCallback)

namespace game {

void BackViewProxy::PlayBackViewAnimation(std::string_view key) {
    // The check is made at each event, so an entity that is freed later reacts to the next one.
    if (!BackView->IsObstructed()) BackView->PlayAnimation(key);
}

void OfferViewCallbackReceiver::OnDestroyCallback() { OfferView->OnDestroyCallback(); }

}  // namespace game
