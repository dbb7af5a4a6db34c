#include "livertp.h"

#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"

using namespace Qt::StringLiterals;

GameBadge returnBadge(int percent)
{
    const bool isUp = percent >= 100;
    return {.place = GameBadge::Place::Plate,
            .picture = isUp ? u"livertp/up"_s : u"livertp/down"_s,
            .text = u"%1%"_s.arg(percent),
            .ink = isUp ? u"done"_s : u"quiet"_s};
}

LiveRtp::LiveRtp(App &app) : BaseEvent(app, u"live-rtp"_s)
{
    // Elsewhere the same games show their jackpots.
    markGames({.badge = [this](const Game &game, const QString &category) -> std::optional<GameBadge> {
        const bool isShown = category == name() || category == u"search";
        return isShown && isRtpGame(game.slug) ? std::optional(returnBadge(game.rtp)) : std::nullopt;
    }});
    const auto &base = app.get<BaseScenes>();
    connect(&base, &BaseScenes::changed, this, [this, &base] {
        const auto before = std::exchange(m_played, base.game());
        if (before != m_played && (isRtpGame(before) || isRtpGame(m_played)))
            setDirty();
    });
}

bool LiveRtp::isRtpGame(const QString &slug) const
{
    return isActive() && app().get<Clusters>().isGameInCluster(name(), slug);
}

QCoro::Task<bool> LiveRtp::activate()
{
    onAlways(u"suite_broadcast_live-rtp-update"_s, [this](const Json &payload) {
        for (const auto &[key, entry] : payload.members())
            app().get<GamesManager>().setRtp(entry["slug"].toText(), int(entry["rtp"].toInteger()));
        setDirty();
    });
    co_return true;
}

QList<PlacedView> LiveRtp::views() const
{
    const auto *game = app().get<GamesManager>().game(m_played);
    if (!game || !isRtpGame(m_played))
        return {};
    return {{.place = u"game sign"_s, .view = u"livertp/sign"_s, .parameters = {{u"rtp"_s, game->rtp}}}};
}
