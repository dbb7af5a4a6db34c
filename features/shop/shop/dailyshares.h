#pragma once

#include "app/player/userdata.h"
#include "records/reward.h"

/// The backend books what a subscription brings day by day, and says no word of it: only the next day moves on. This
/// remembers that day for a player, and what one is worth, which stands in the catalogue until he has subscribed.
class DailyShares
{
public:
    explicit DailyShares(const UserData &user);

    /// A subscription of this type is for sale.
    void noteOffer(const QString &type, qint64 perDay);
    /// What has been booked since the last call. The amount is 0 where it isn't known.
    QList<SerializedReward> takeNews(const QDateTime &now);

private:
    const UserData &m_user;
    const QString m_key;
};
