#pragma once

#include "basescenes.h"
#include "scenesmanager.h"

/// Where the player was when something began that takes a while: it opens nothing once he has gone on.
class PlayersPlace
{
public:
    explicit PlayersPlace(App &app)
        : m_scenes(app.get<ScenesManager>()), m_places(app.get<BaseScenes>()), m_overlay(openOverlay()),
          m_onScreen(!m_overlay.isNull()), m_atHome(m_places.isLobbyActive())
    {
    }

    bool isLeft() const
    {
        const bool closed = m_onScreen && m_overlay.isNull();
        return closed || m_overlay != openOverlay() || (!m_onScreen && hasBegunGame());
    }
    /// Less strict, for what a link opens as well: after the start, screens still come by themselves.
    bool hasBegunGame() const { return m_atHome && !m_places.isLobbyActive(); }

private:
    /// One on its way out was left before: an announcement closes, and then opens what it is about.
    Scene *openOverlay() const
    {
        auto *overlay = m_scenes.currentOverlay();
        return overlay && !overlay->isClosing() ? overlay : nullptr;
    }

    const ScenesManager &m_scenes;
    const BaseScenes &m_places;
    const QPointer<Scene> m_overlay;
    const bool m_onScreen;
    const bool m_atHome; // in the lobby, or in a screen above it
};
