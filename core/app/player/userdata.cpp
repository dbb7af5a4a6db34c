#include "userdata.h"

#include "app/backend/serverclock.h"
#include "app/start/config.h"
#include "app/start/splittests.h"
#include "format.h"
#include "foundation/log.h"
#include "inventory.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// A level that has been reached is pushed with other words for the same.
static LevelUpReward nextLevelCard(Json card)
{
    for (const auto &[here, pushed] :
         {std::pair("rewardType", "type"), {"difference", "diffAbs"}, {"diffPercentage", "diffPct"}}) {
        if (const auto value = card[here])
            card = card.with(pushed, value);
    }
    return Records::read<LevelUpReward>(card, u"heartbeat"_s);
}

qint64 ShopBonus::nextBookIn() const
{
    return clock ? clock->now().secsTo(nextBookDate) : 0;
}

UserData::UserData(App &app)
    : m_config(app.get<Config>()), m_clock(app.get<ServerClock>()), m_kpi(app.get<KpiManager>()),
      m_splitTests(app.get<SplitTests>())
{
    m_update.setSingleShot(true);
    m_update.setInterval(200ms);
    connect(&m_update, &QTimer::timeout, this, &UserData::updated);
    connect(&app.get<InventoryData>(), &InventoryData::updated, this, &UserData::dirty);
}

bool UserData::set(const UserResponseData &user)
{
    if (user.id.isEmpty()) {
        Log::error(u"Malformed SessionResponse.User"_s);
        return false;
    }
    // These two tell others that they change.
    const auto before = std::exchange(m_user, user);
    m_user.avatar = before.avatar;
    m_user.level = before.level;
    dirty();
    m_splitTests.set(user.splitTests);
    setAvatar(user.avatar);
    setLevel(user.level);
    if (user.wallet)
        setWalletChips(user.wallet["chips"].toInteger(m_walletChips));
    setWalletJoker(user.jackpotJoker);
    if (user.levelUp) {
        m_levelRewardCards.clear();
        for (const auto &card : user.levelUp["cards"])
            m_levelRewardCards += nextLevelCard(card);
        m_levelRewardCards.removeIf([](const auto &card) { return card.slug == u"chips"_s; });
    }
    if (user.purgeDate != 0)
        Q_EMIT deletionPending();
    return true;
}

UserData::UserStatus UserData::status() const
{
    return m_user.status == u"pending"_s ? UserStatus::Pending
        : m_user.status == u"banned"_s   ? UserStatus::Banned
                                         : UserStatus::Active;
}

bool UserData::isAdmin() const
{
    return m_user.userGroup == u"admin"_s;
}

bool UserData::isRealEmail(const QString &address) const
{
    return !address.isEmpty() && !address.endsWith(m_config.placeholderMailDomain());
}

QDateTime UserData::purgeDate() const
{
    return m_user.purgeDate == 0 ? QDateTime() : QDateTime::fromSecsSinceEpoch(m_user.purgeDate);
}

void UserData::updateUsername(const QString &name)
{
    if (std::exchange(m_user.name, name) != name)
        dirty();
}

void UserData::setLocaleLong(const QString &locale)
{
    if (std::exchange(m_user.locale, locale) == locale)
        return;
    Q_EMIT localeChanged();
    dirty();
}

void UserData::setAvatar(const QString &avatar)
{
    if (std::exchange(m_user.avatar, avatar) == avatar)
        return;
    Q_EMIT avatarChanged();
    dirty();
}

void UserData::setDivision(int division)
{
    if (std::exchange(m_division, division) != division)
        Q_EMIT avatarChanged();
}

void UserData::setCosmetics(const QList<AvatarCosmeticData> &cosmetics)
{
    if (std::exchange(m_equippedCosmetics, cosmetics) != cosmetics)
        Q_EMIT cosmeticChanged();
}

QString UserData::chipsText() const
{
    return Format::toChipString(m_walletChips);
}

void UserData::setWalletChips(qint64 chips)
{
    ++m_walletRevision;
    dirty();
    if (std::exchange(m_walletChips, chips) != chips)
        Q_EMIT walletChanged(chips);
}

void UserData::takeBalance(const Json &chips, int revision)
{
    const auto balance = chips.toInteger(-1);
    if (balance >= 0 && revision == m_walletRevision)
        setWalletChips(balance);
}

QString UserData::jokersText() const
{
    return Format::toChipString(m_walletJoker);
}

void UserData::setWalletJoker(int jokers)
{
    m_walletJoker = jokers;
    dirty();
}

void UserData::setWalletReal(int real)
{
    m_walletReal = real;
    dirty();
}

void UserData::setLevel(int level)
{
    dirty();
    if (std::exchange(m_user.level, level) == level)
        return;
    m_kpi.track(KpiManager::LevelUp, {.analytics = {{"character", m_user.name}}});
    m_kpi.track(KpiManager::Level);
    Q_EMIT levelChanged();
}

void UserData::setLevelProgress(double progress)
{
    m_user.levelProgress = progress;
    dirty();
}

void UserData::setMaxLevel(bool maxLevel)
{
    m_user.maxLevel = maxLevel;
    dirty();
}

void UserData::setDailyChipsBonus(qint64 amount, qint64 nextBook)
{
    setBonus(m_chipsBonus, Json::object({{"amount", amount}, {"nextBook", nextBook}}));
    dirty();
}

void UserData::setDailyShopBonus(const Json &bonuses)
{
    setBonus(m_chipsBonus, bonuses["chips"]);
    setBonus(m_jokersBonus, bonuses["jokers"]);
    setBonus(m_spinsBonus, bonuses["spins"]);
    dirty();
}

void UserData::setBonus(ShopBonus &bonus, const Json &data)
{
    if (!data.isObject())
        return;
    constexpr qint64 longestWait = 1'000'000'000; // what is more is no wait in seconds, but a time
    const auto nextBook = data["nextBook"].toInteger();
    bonus = {.slug = data["slug"].toText(),
             .targetValue = data["targetValue"].isEmpty() ? bonus.targetValue : data["targetValue"].toText(),
             .amount = data["amount"].toInteger(),
             .nextBookTime = data["nextBookTime"].toInteger(),
             .nextBookDate = nextBook > longestWait ? QDateTime::fromSecsSinceEpoch(nextBook, Qt::UTC)
                                                    : m_clock.now().addSecs(nextBook),
             .clock = &m_clock};
}

void UserData::setChipsSubscription(const SubscriptionData &subscription)
{
    m_chipsSubscription = subscription;
    dirty();
}

void UserData::setJokersSubscription(const SubscriptionData &subscription)
{
    m_jokersSubscription = subscription;
    dirty();
}

bool UserData::tryJokerBailout(int jokersNeeded, const std::function<void()> &okButtonClicked)
{
    if (m_walletJoker >= jokersNeeded)
        return false;
    Q_EMIT jokersMissing(okButtonClicked);
    return true;
}

void UserData::dirty()
{
    if (!m_update.isActive())
        m_update.start();
}
