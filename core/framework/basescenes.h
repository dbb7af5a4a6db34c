#pragma once

#include "app/app.h"

#include <QVariantMap>

/// The lobby and the game that is played: one of them is always there, and the way between them.
class BaseScenes : public QObject
{
    Q_OBJECT
    APP_SINGLETON(BaseScenes)

public:
    explicit BaseScenes(App &app) : m_app(app) { }

    /// Opens the lobby, or at once the game of that slug.
    void load(const QString &directSlot = {});
    /// Leaves the lobby or another game for this one. A bet of 0 leaves the choice to the backend.
    void goToPlayScene(const QString &slug, qint64 bet = 0, const QVariantMap &parameter = {});

private:
    App &m_app;
};
