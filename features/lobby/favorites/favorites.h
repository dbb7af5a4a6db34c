#pragma once

#include "app/app.h"

/// The games that the player likes best. They are known to this device only, whoever plays on it.
class Favorites : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Favorites)

public:
    explicit Favorites(App &app);

    Q_INVOKABLE bool contains(const QString &game) const;
    Q_INVOKABLE void set(const QString &game, bool favorite);

    /// Whether a game can be made golden, or is golden already.
    Q_INVOKABLE bool canBeGolden(const QString &game) const;
    Q_INVOKABLE bool isGolden(const QString &game) const;
    Q_INVOKABLE void makeGolden(const QString &game) const;

private:
    App &m_app;
};
