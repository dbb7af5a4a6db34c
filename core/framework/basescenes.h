#pragma once

#include "app/app.h"

/// The lobby and the game that is played: one of them is always there, and the way between them.
class BaseScenes : public QObject
{
    Q_OBJECT
    APP_SINGLETON(BaseScenes)

public:
    explicit BaseScenes(App &app) : m_app(app) { }

    /// Opens the lobby, or at once the game of that slug.
    void load(const QString &directSlot = {});

private:
    App &m_app;
};
