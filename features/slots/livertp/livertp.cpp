#include "livertp.h"

#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"

using namespace Qt::StringLiterals;

LiveRtp::LiveRtp(App &app) : BaseEvent(app, u"live-rtp"_s)
{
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
