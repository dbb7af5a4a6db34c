#pragma once

#include "app/app.h"
#include "framework/rewards/rewards.h"

/// How much of a reward a pass brings, in words.
class PassTexts : public QObject
{
    Q_OBJECT
    APP_SINGLETON(PassTexts)

public:
    explicit PassTexts(App &app) : m_app(app) { }
    Q_INVOKABLE QString amount(const QVariant &reward) const;

private:
    App &m_app;
};
