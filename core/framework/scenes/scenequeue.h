#pragma once

#include "scene.h"

#include <QDateTime>

inline constexpr char overlayTag[] = "overlay";

/// The windows of other programs, such as the store's till. Not even banners come before them.
inline bool isForeign(const QString &address)
{
    return address.startsWith(QLatin1String("outside/"));
}

/// A screen that somebody has asked for.
struct SceneRequest {
    Scene::Kind kind = Scene::Kind::Popup;
    QString address;
    QVariantMap parameter = {};
    bool kept = false; // it waits while another of its address is open
    std::optional<Later<QVariant>> question = {};
    bool paid = false; // it thanks for a purchase, and greets nobody
    bool greets = false; // it is meant for a lobby in which nothing else is open

    bool isFor(const QString &other) const { return address.compare(other, Qt::CaseInsensitive) == 0; }
    /// News that were told twice.
    bool isLike(const SceneRequest &other) const
    {
        return kind == other.kind && isFor(other.address) && parameter == other.parameter;
    }
    void giveUp() const
    {
        if (question)
            question->set({});
    }
};

/// What waits to come by itself, and what may not come at all. After two greetings the lobby is the player's; the
/// others follow, one each time when he is back from a screen or a game that he has opened.
class SceneQueue
{
public:
    void setClock(std::function<QDateTime()> serverTime) { m_serverTime = std::move(serverTime); }
    void block(const QString &address, int seconds);
    /// From now on nothing new waits.
    void shut() { m_shut = true; }
    /// Says why in the log.
    bool isRefused(const QString &address) const;
    int secondsBlocked(const QString &address) const;

    void add(SceneRequest request);
    bool holds(Scene::Kind kind, const QString &address) const;
    bool holds(const SceneRequest &request) const;
    /// Scenes that wait for a turn of their own stay if they bring news.
    void drop(Scene::Kind kind, const QString &address);
    void dropAll(Scene::Kind kind, const QString &address);
    /// The next one whose time has come. Greetings never cover a screen: then the lobby isn't free.
    std::optional<SceneRequest> take(Scene::Kind kind, bool isLobbyFree,
                                     const std::function<bool(const QString &)> &isOpen);

    void countGreeting(const SceneRequest &shown) { m_greetings += shown.greets; }
    /// The player has opened something, or has come or gone.
    void endGreeting();
    /// What still waits when the player goes into a game doesn't follow him there, but greets him when he is back. Only
    /// what has its own turn may belong to his rounds.
    void setAtHome(bool atHome);
    bool isAtHome() const { return m_atHome; }

private:
    QList<SceneRequest> m_waiting;
    QHash<QString, QDateTime> m_blockedUntil;
    std::function<QDateTime()> m_serverTime = [] { return QDateTime::currentDateTime(); };
    bool m_shut = false;
    bool m_atHome = true;
    bool m_greeting = true; // the player hasn't opened anything yet
    int m_greetings = 0; // in a row
};
