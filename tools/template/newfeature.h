#pragma once

#include "framework/features/feature.h"

/// How things stand for the player, as the backend tells it.
struct NewFeatureState {
    Q_GADGET
    QML_VALUE_TYPE(newFeatureState)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(bool collected MEMBER collected)
public:
    QList<SerializedReward> rewards;
    bool collected = false;
    bool operator==(const NewFeatureState &) const = default;
};

/// A gift that each player can collect once.
class NewFeature : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(NewFeature)
    Q_PROPERTY(NewFeatureState state MEMBER m_state NOTIFY updated)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit NewFeature(App &app) : BaseFeature(app, QStringLiteral("new-feature")) { }

    Q_INVOKABLE void collect() { m_collecting->run(&NewFeature::collectGift, this); }
    void openMainScene(const QStringList &parameters = {}) override;

protected:
    QCoro::Task<bool> initialize() override { return reload(); }
    QList<Teaser> teasers() const override;

private:
    QCoro::Task<bool> reload() { return load(m_state, {"new-feature/get"}); }
    QCoro::Task<Outcome> collectGift();

    NewFeatureState m_state;
    Action *const m_collecting = newAction();
};
