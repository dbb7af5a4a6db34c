#include "cardracing.h"

#include "app/backend/api.h"
#include "app/player/userdata.h"
#include "framework/content/avatarcache.h"

using namespace Qt::StringLiterals;

QCoro::Task<bool> CardRacing::load(QString book)
{
    const auto answer = co_await m_app.get<ApiManager>().ask<QList<RaceDivision>>(
        {.path = "symbols/user/book/leaderboard", .at = "data/leaderboards"}, {{"bookSlug", book}});
    if (!answer)
        co_return false;
    QStringList ids{m_app.get<UserData>().id()};
    for (const auto &division : answer.value) {
        for (const auto &rider : division.ranking)
            ids += rider.userId;
    }
    ids.removeDuplicates();
    m_races.byBook[book] = answer.value;
    Q_EMIT changed();
    const auto avatars = co_await m_app.get<AvatarCache>().load(ids);
    for (auto &division : m_races.byBook[book]) {
        division.user.avatar = avatars.value(division.user.userId);
        for (auto &rider : division.ranking)
            rider.avatar = avatars.value(rider.userId);
    }
    Q_EMIT changed();
    co_return true;
}
