#include "dailyshares.h"

#include "foundation/preferences.h"

using namespace Qt::StringLiterals;

static constexpr qint64 day = 24 * 60 * 60;

DailyShares::DailyShares(const UserData &user) : m_user(user), m_key(u"DailyShares"_s + user.id()) { }

void DailyShares::noteOffer(const QString &type, qint64 perDay)
{
    const auto known = Preferences::get(m_key, Json::object({}));
    if (known[type]["perDay"].toInteger() != perDay)
        Preferences::set(m_key, known.with(type.toUtf8(), Json::object({{"perDay", perDay}})));
}

QList<SerializedReward> DailyShares::takeNews(const QDateTime &now)
{
    QList<SerializedReward> news;
    const auto known = Preferences::get(m_key, Json::object({}));
    auto current = known;
    for (const auto &[type, goods, subscription] : {std::tuple("dlb-chips", u"chips"_s, m_user.chipsSubscription()),
                                                    {"dlb-joker", u"joker"_s, m_user.jokersSubscription()}}) {
        const auto before = known[type]["next"].toInteger(), perDay = known[type]["perDay"].toInteger();
        if (subscription.nextBook == before || !subscription.exists())
            continue;
        current = current.with(type, Json::object({{"perDay", perDay}, {"next", subscription.nextBook}}));
        if (before > 0 && before <= now.toSecsSinceEpoch() && subscription.nextBook > before)
            news += SerializedReward::of(goods,
                                         perDay * qMax<qint64>(1, (subscription.nextBook - before + day / 2) / day));
    }
    if (current != known)
        Preferences::set(m_key, current);
    return news;
}
