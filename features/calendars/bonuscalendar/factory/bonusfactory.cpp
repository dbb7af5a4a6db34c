#include "bonusfactory.h"

#include "app/backend/serverclock.h"
#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/calendars/bonuscalendar/dailybonuscalendar.h"
#include "features/calendars/bonuscalendar/themes/bonuslook.h"
#include "features/status/trophyshop/trophyshop.h"
#include "foundation/log.h"
#include "foundation/numbers.h"
#include "framework/features/settle.h"
#include "framework/texts/localization.h"

#include <QLocale>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

BonusFactory::BonusFactory(App &app)
    : m_app(app), m_calendar(app.get<DailyBonusCalendar>()), m_collecting(new Action(app, this)),
      m_buying(new Action(app, this))
{
    connect(&m_calendar, &DailyBonusCalendar::updated, this, [this] {
        m_calendar.isActive() ? m_clock.start(1s) : m_clock.stop();
        Q_EMIT updated();
        tick();
    });
    connect(&m_clock, &QTimer::timeout, this, &BonusFactory::tick);
    // Prices are compared with the player's jokers.
    connect(&app.get<UserData>(), &UserData::updated, this, &BonusFactory::updated);
    connect(&app.get<LocalizationManager>(), &LocalizationManager::changed, this, &BonusFactory::updated);
}

void BonusFactory::tick()
{
    const auto &state = m_calendar.data().secondary;
    const auto passed = state.collectionBaseAt.isValid()
        ? double(state.collectionBaseAt.msecsTo(m_app.get<ServerClock>().now())) / 1000
        : 0;
    m_production = {.elapsed = passed, .rate = state.amountPerSecond, .capacity = state.storageMaxAmount};
    Q_EMIT ticked();
}

const Talents &BonusFactory::talents() const
{
    return m_calendar.data().talents;
}

QString BonusFactory::storedText() const
{
    return u"%1/%2"_s.arg(stored()).arg(qMax(0, capacity()));
}

QString BonusFactory::readyIn() const
{
    return runs() && !isFull() ? Format::remaining(Numbers::whole<qint64>(std::ceil(m_production.nextTrophyReadyIn())))
                               : QString();
}

QString BonusFactory::perHour() const
{
    return numberText(m_calendar.data().secondary.amountPerHour);
}

QString BonusFactory::numberText(double number) const
{
    return QLocale(m_app.get<LocalizationManager>().localeLong()).toString(number, 'g', 6);
}

QVariantMap BonusFactory::valuesOf(const Talent &talent, const TalentConfig &level, int number) const
{
    auto amount = QString::number(level.amount);
    if (talent.name.startsWith(u"storage-expansion"))
        amount = QString::number(m_calendar.data().secondary.storageExpansionAmount);
    else if (talent.name.startsWith(u"marketing-1"))
        amount = level.requirement;
    else if (talent.name.contains(u"storekeeper"))
        amount = QString::number(talents().getStorageAmount(talent.name));
    return {{u"multiplier"_s, numberText(level.multiplier)},
            {u"amount"_s, amount},
            {u"level"_s, u"%1/%2"_s.arg(number).arg(talent.maxLevel)}};
}

/// Multipliers count from the very first speed.
QString BonusFactory::speedUp(const Talent &talent) const
{
    const auto *next = talent.isAtTop() ? nullptr : talent.next();
    if (talent.type != BonusCalendar::TalentType::Production || !next)
        return {};
    const auto now = talent.currentLevel > 0 ? talent.levels[talent.currentLevel - 1].multiplier : 1;
    const auto after = now > 0 ? m_calendar.data().secondary.amountPerHour * next->multiplier / now : 0;
    // Else they count from level to level, and nobody knows.
    return after > m_calendar.data().secondary.amountPerHour ? perHour() + u" → "_s + numberText(std::round(after))
                                                             : QString();
}

BonusUpgrade BonusFactory::shown(const Talent &talent) const
{
    const auto text = [&](const QString &kind) { return kind + u'_' + talent.base(); };
    const auto optional = [&](const QString &kind) {
        return m_app.get<BonusLook>().hasText(text(kind)) ? m_app.get<BonusLook>().textKey(text(kind)) : QString();
    };
    // The backend may know upgrades that we have no words for.
    const auto wordsOf = [&](const QString &kind) {
        const auto own = optional(kind);
        return own.isEmpty() ? u"dbc_default.%1_other"_s.arg(kind) : own;
    };
    const bool isKeeper = talent.name.contains(u"storekeeper");
    const auto iconText
        = [&](const QVariantMap &values) { return isKeeper ? u'+' + values[u"amount"_s].toString() : QString(); };
    const auto *next = talent.next();
    const auto values = valuesOf(talent, next ? *next : TalentConfig(), talent.currentLevel);
    BonusUpgrade upgrade{.name = talent.name,
                         .type = talent.type,
                         .title = wordsOf(u"title"_s),
                         .desc = wordsOf(u"desc"_s),
                         .bottomDesc = optional(u"bottom_desc"_s),
                         .extraDesc = optional(u"extra_desc"_s),
                         .values = values,
                         .icon = m_app.get<BonusLook>().picture(u"images/talents/icons/%1_big"_s.arg(talent.name),
                                                                u"dailybonuscalendar/help/upgrades"_s),
                         .iconText = iconText(values),
                         .speedUp = speedUp(talent),
                         .levelText = u"%1/%2"_s.arg(talent.currentLevel).arg(talent.maxLevel),
                         .atTop = talent.maxLevel > 0 && talent.isAtTop(),
                         .forSale = next != nullptr};
    if (!next)
        return upgrade;
    const auto locks = talentLocks(*next, m_calendar.data().calendar.lastOpenDayIndex(), m_calendar.isPlusBought());
    const auto price = talentPrice(*next, m_calendar.data().collectables.amount, m_app.get<UserData>().walletJoker());
    upgrade.price = Format::toChipString(next->price);
    upgrade.priceIcon = next->costsCurrency() ? m_app.get<BonusLook>().picture(u"images/currency/currency_icon"_s)
        : next->costsJokers()                 ? u"rewards/jackpotjoker"_s
                                              : QString();
    upgrade.needsPlus = locks.plus;
    upgrade.neededDays = locks.days;
    upgrade.offer = price.textKey.isEmpty() ? QString() : m_app.get<BonusLook>().textKey(price.textKey);
    upgrade.buyable = price.buyable;
    upgrade.obtainable = !next->costsCurrency() || !m_calendar.packs().isEmpty();
    for (int level = talent.currentLevel; level < qMin<qsizetype>(talent.maxLevel, talent.levels.size()); ++level) {
        const auto comingValues = valuesOf(talent, talent.levels[level], level + 1);
        upgrade.coming += {comingValues, iconText(comingValues), level + 1 == talent.maxLevel};
    }
    return upgrade;
}

QList<BonusUpgrade> BonusFactory::upgrades(BonusCalendar::TalentType type) const
{
    QList<BonusUpgrade> rows;
    for (const auto &talent : talents().all) {
        if (talent.type == type)
            rows += shown(talent);
    }
    return rows;
}

BonusUpgrade BonusFactory::upgrade(const QString &name) const
{
    const auto *talent = talents().find(name);
    return talent ? shown(*talent) : BonusUpgrade();
}

void BonusFactory::collect()
{
    tick();
    if (stored() > 0)
        m_collecting->run(&BonusFactory::collectTrophies, this);
}

QCoro::Task<Outcome> BonusFactory::collectTrophies()
{
    const int trophies = stored();
    const auto before = m_calendar.data().secondary.collectionBaseAt;
    const auto outcome = co_await m_calendar.book({"daily-bonus-calendar2/user/secondary/collect"}, {}, [&] {
        return m_calendar.data().secondary.collectionBaseAt > before;
    });
    if (isDone(outcome)) {
        m_app.get<TrophyShop>().requestWallet();
        Q_EMIT collected(trophies);
    }
    co_return outcome;
}

void BonusFactory::wantTalent(const QString &name)
{
    const auto *talent = talents().find(name);
    const auto *next = talent ? talent->next() : nullptr;
    if (!next) {
        Log::error(u"OnTapBuyButton - GetNextTalentConfig - nextLevelConfig is NIL!"_s, "dailybonuscalendar");
        return;
    }
    const auto locks = talentLocks(*next, m_calendar.data().calendar.lastOpenDayIndex(), m_calendar.isPlusBought());
    if (locks.plus)
        m_calendar.showPlusLayer();
    else if (locks.days == 0)
        m_calendar.showBuyTalentConfirm(name);
}

bool BonusFactory::buyTalent(const QString &name, bool offered)
{
    const auto *talent = talents().find(name);
    const auto *next = talent ? talent->next() : nullptr;
    if (!next || talent->isAtTop())
        return false;
    const auto price = talentPrice(*next, m_calendar.data().collectables.amount, m_app.get<UserData>().walletJoker());
    if (price.buyable && !offered)
        return false; // he has got enough meanwhile, but not agreed to a price
    if (price.buyable) {
        m_buying->run(&BonusFactory::bookTalent, this, name, *next);
        return true;
    }
    if (next->costsCurrency()) {
        m_calendar.showCurrencyShop();
    } else if (next->costsJokers()) {
        auto &scenes = m_app.get<ScenesManager>();
        scenes.closeAllPopupScenes();
        m_app.get<UserData>().tryJokerBailout(int(next->price));
    }
    return false;
}

QCoro::Task<Outcome> BonusFactory::bookTalent(QString name, TalentConfig next)
{
    constexpr auto at = "daily-bonus-calendar/data";
    const auto levelOf = [&] {
        const auto *talent = talents().find(name);
        return talent ? talent->currentLevel : 0;
    };
    const int balance = m_calendar.balanceRevision(), before = levelOf();
    const auto state = next.costsJokers()
        ? co_await m_calendar.ask<Json>(
              {.path = "daily-bonus-calendar2/user/talent/buy/joker", .handleBadConnection = false, .at = at},
              {{"talentName", name},
               {"currentJokers", m_app.get<UserData>().walletJoker()},
               {"jokerAmount", next.price}})
        : co_await m_calendar.ask<Json>(
              {.path = "daily-bonus-calendar2/user/talent/buy/dbc-currency", .handleBadConnection = false, .at = at},
              {{"talentName", name}});
    if (state)
        m_calendar.takeTalent(name, *state, next.costsCurrency() ? next.price : 0, balance);
    co_return co_await settle(
        state, [this] { return m_calendar.requestInitData(); }, [&] { return levelOf() > before; });
}
