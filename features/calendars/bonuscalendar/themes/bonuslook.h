#pragma once

#include "app/app.h"

/// The pictures and texts of the season that runs, or the default one's where it has none of its own.
class BonusLook : public QObject
{
    Q_OBJECT
    APP_SINGLETON(BonusLook)

public:
    explicit BonusLook(App &app) : m_app(app) { }

    /// The other one stands in for what is newer than this client.
    Q_INVOKABLE QString picture(const QString &address, const QString &otherwise = {}) const;
    Q_INVOKABLE QString textKey(const QString &key) const;
    bool hasText(const QString &key) const;

private:
    App &m_app;
};
