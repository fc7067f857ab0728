#pragma once

#include "engine/scene/component.h"
#include "engine/scene/routine.h"

namespace engine {
class Label;
}

namespace game {

class ITextAnimation {
public:
    virtual ~ITextAnimation() = default;
    virtual bool IsFinished() const = 0;
    virtual void Animate(engine::Label& text) = 0;
    // Shows the whole text at once.
    virtual void ForceFinish() = 0;
};

// Runs only while its owner's object is shown.
class BaseTextAnimation : public ITextAnimation {
public:
    explicit BaseTextAnimation(engine::Component& owner) : _owner(owner) {}
    ~BaseTextAnimation() override { _routine.Stop(); }

    bool IsFinished() const override { return _isFinished; }
    void Animate(engine::Label& text) override;
    void ForceFinish() override;

protected:
    virtual engine::Task<> Run(engine::CancelToken stop) = 0;
    virtual void ShowAll() = 0;

    engine::Ref<engine::Label> _text;
    bool _isFinished = false;

private:
    engine::Ref<engine::Component> _owner;
    engine::Routine _routine;
};

// Fades in one character after another. All have the colour of the first one.
class AlphaTextAnimation final : public BaseTextAnimation {
public:
    AlphaTextAnimation(engine::Component& owner, float characterDelay, float characterAppearTime)
        : BaseTextAnimation(owner), _characterDelay(characterDelay), _characterAppearTime(characterAppearTime) {}

private:
    engine::Task<> Run(engine::CancelToken stop) override;
    void ShowAll() override { SetAlpha(1); }
    void SetAlpha(float alpha);

    float _characterDelay;
    float _characterAppearTime;
};

// Adds one character at each step.
class AppearTextAnimation final : public BaseTextAnimation {
public:
    AppearTextAnimation(engine::Component& owner, float characterDelay)
        : BaseTextAnimation(owner), _characterDelay(characterDelay) {}

private:
    engine::Task<> Run(engine::CancelToken stop) override;
    void ShowAll() override;

    float _characterDelay;
};

}  // namespace game
