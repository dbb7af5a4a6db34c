#include "loyaltylevel.h"

#include "app/player/datamanager.h"

using namespace Qt::StringLiterals;

static QString stoneOf(int level)
{
    static const QStringList stones{u"none"_s,     u"quartz"_s, u"amber"_s,   u"opal"_s,   u"jade"_s,
                                    u"sapphire"_s, u"ruby"_s,   u"emerald"_s, u"diamond"_s};
    return stones[qBound(0, level, int(stones.size()) - 1)];
}

LoyaltyLevel::LoyaltyLevel(App &app)
{
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, [this](const Heartbeat &heartbeat) {
        if (const auto level = heartbeat->json["loyalty"]["level"])
            setLevel(int(level.toInteger()));
    });
}

void LoyaltyLevel::setLevel(int level)
{
    if (std::exchange(m_level, level) != level)
        Q_EMIT changed();
}

QString LoyaltyLevel::picture(int level)
{
    return u"profile/loyalty/ico_"_s + stoneOf(level);
}

QString LoyaltyLevel::nameKey(int level)
{
    return u"loyalty."_s + stoneOf(level);
}
