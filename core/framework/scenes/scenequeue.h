#pragma once

#include "scene.h"

#include <QDateTime>

inline constexpr char overlayTag[] = "overlay";

/// The windows of other programs, such as the store's till. Not even banners come before them.
inline bool isForeign(const QString &address)
{
    return address.startsWith(QLatin1String("outside/"));
}

/// Why a screen opens without a tap. The first to come stands first.
enum class Occasion {
    Wanted, ///< paid for, asked for, or badly needed: in a game it waits only for the reels
    News, ///< has just happened: one after the other, in a game between two rounds and not in a race
    Gift, ///< of the day. From here on they wait for a lobby in which nothing else is open
    Missed, ///< from while the player was away: results, prizes, packs. From here on they are few
    Intro, ///< explains or announces
    Offer, ///< sells
};

/// A screen that somebody has asked for.
struct SceneRequest {
    Scene::Kind kind = Scene::Kind::Popup;
    QString address;
    QVariantMap parameter = {};
    Occasion occasion = Occasion::Wanted;
    std::optional<Later<QVariant>> question = {};

    bool isFor(const QString &other) const { return address.compare(other, Qt::CaseInsensitive) == 0; }
    void giveUp() const
    {
        if (question)
            question->set({});
    }
};

/// What waits to come by itself, in the order of its occasions, and what may not come at all.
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
    /// True when the very same news wait already: they take the earlier of the two occasions.
    bool hasten(const SceneRequest &request);
    /// The player has opened that screen himself, and so has seen what waited for it.
    void dropSeen(const SceneRequest &opened);
    /// Only those with a parameter that is meant, if that is asked.
    void dropAll(const QString &address, const std::function<bool(const QVariantMap &)> &isMeant = {});
    QStringList addresses() const;
    std::optional<SceneRequest> take(const std::function<bool(const SceneRequest &)> &hasRoom);

private:
    QList<SceneRequest> m_waiting;
    QHash<QString, QDateTime> m_blockedUntil;
    std::function<QDateTime()> m_serverTime = [] { return QDateTime::currentDateTime(); };
    bool m_shut = false;
};
