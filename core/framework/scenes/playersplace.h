#pragma once

#include "scenesmanager.h"

/// Where the player was when something began that takes a while: it opens nothing once he has gone on.
class PlayersPlace
{
public:
    explicit PlayersPlace(const App &app) : m_scenes(&app.get<ScenesManager>()), m_step(m_scenes->steps()) { }

    bool isLeft() const { return m_scenes->steps() != m_step; }

private:
    const ScenesManager *m_scenes;
    int m_step;
};
