#pragma once

#include "basescenes.h"
#include "scenesmanager.h"

/// Where the player was when something began that takes a while: it opens nothing once he has gone on.
class PlayersPlace
{
public:
    explicit PlayersPlace(App &app)
        : m_scenes(app.get<ScenesManager>()), m_places(app.get<BaseScenes>()), m_overlay(m_scenes.currentOverlay()),
          m_onScreen(!m_overlay.isNull()), m_inLobby(!m_onScreen && m_places.isLobbyActive())
    {
    }

    bool isLeft() const
    {
        const bool closed = m_onScreen && (m_overlay.isNull() || m_overlay->isClosing());
        return closed || m_overlay != m_scenes.currentOverlay() || (m_inLobby && !m_places.isLobbyActive());
    }

private:
    const ScenesManager &m_scenes;
    const BaseScenes &m_places;
    const QPointer<Scene> m_overlay;
    const bool m_onScreen;
    const bool m_inLobby; // and in no screen above it
};
