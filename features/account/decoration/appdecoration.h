#pragma once

#include "framework/features/feature.h"

/// The season that the screens are dressed for. It is read once in a run.
class AppDecoration : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(AppDecoration)
    /// Empty without one.
    Q_PROPERTY(QString theme MEMBER m_theme NOTIFY updated)

public:
    explicit AppDecoration(App &app);

    QList<PlacedView> views() const override;

protected:
    QCoro::Task<bool> initialize() override;

private:
    QString m_theme;
};
