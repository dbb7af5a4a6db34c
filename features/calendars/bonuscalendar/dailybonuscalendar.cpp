#include "dailybonuscalendar.h"

#include "app/player/datamanager.h"
#include "app/player/format.h"
#include "app/player/userdata.h"
#include "doors/doorrules.h"
#include "features/daily/prizetool/prizetool.h"
#include "features/status/boosters/boosters.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/offers.h"
#include "framework/features/settle.h"
#include "framework/payment/paymentmanager.h"
#include "themes/bonuslook.h"
#include "themes/bonussounds.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr auto tag = "dailybonuscalendar";
static constexpr auto calendarAt = "daily-bonus-calendar/data";

DailyBonusCalendar::DailyBonusCalendar(App &app) : BaseEvent(app, u"daily-bonus-calendar2"_s)
{
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, &DailyBonusCalendar::onPayment);
    connect(this, &DailyBonusCalendar::visitEnded, &app.get<PrizeTool>(), &PrizeTool::checkForOpenPrize);
    onLineReturned(app, this, [this] { start(requestInitData()); });
}

QString DailyBonusCalendar::titleKey() const
{
    return app().get<BonusLook>().textKey(u"title"_s);
}

const BonusCalendarData &DailyBonusCalendar::data() const
{
    static const BonusCalendarData none;
    return m_data ? *m_data : none;
}

QCoro::Task<bool> DailyBonusCalendar::activate()
{
    const auto output = config().outputData;
    const auto variant = output["variant"].toText();
    if (std::exchange(m_variant, variant) != variant)
        m_data.reset(); // those were the doors of another season
    m_forcePlusLayer = output["forcePlusLayerOnStartup"].toBool();
    m_showPlusOfferTeaser = output["showPlusOfferTeaser"].toBool(true);
    if (m_variant.isEmpty()) {
        Log::error(u"DBC Variant is not set correctly in remote event"_s, tag);
        co_return true; // asking again wouldn't help
    }
    if (!BonusTheme::exists(m_variant))
        Log::warning(u"DBC %1 has no theme here: it looks like the default one"_s.arg(m_variant), tag);
    on(u"_user_daily-bonus-calendar2"_s, [this](const Json &payload) { parseMessage(payload); });
    co_return co_await requestInitData() || isLoaded();
}

bool DailyBonusCalendar::isHeld() const
{
    return (m_heldDay >= 0 && door(m_heldDay).bought)
        || scenes().isSceneOpen(theme().getAssetAddressVariant(u"scenes/CollectPlusScene"_s));
}

void DailyBonusCalendar::deactivate()
{
    if (isWanted() && config().outputData["variant"].toText() == m_variant)
        return; // the season goes on, with new dates
    for (const auto &scene :
         {u"MainScene"_s, u"BuyDayScene"_s, u"PlusScene"_s, u"SinglePlusScene"_s, u"CurrencyShopScene"_s,
          u"UpgradeScene"_s, u"BuyTalentScene"_s, u"BuyTicketScene"_s, u"ReminderScene"_s, u"NotEnoughCurrencyScene"_s,
          u"HelpScene"_s, u"LockedDayScene"_s, u"CollectPlusScene"_s})
        scenes().closeScene(theme().getAssetAddressVariant(u"scenes/"_s + scene));
    for (const auto &offer : {u"PlusScene"_s, u"SinglePlusScene"_s})
        scenes().dropQueued(theme().getAssetAddressVariant(u"scenes/"_s + offer));
}

QCoro::Task<Answer<Json>> DailyBonusCalendar::askForCalendar(Endpoint endpoint, QList<Json::Member> fields)
{
    endpoint.at = calendarAt;
    auto answer = co_await ask<Json>(std::move(endpoint), std::move(fields));
    if (answer && !answer->isObject())
        answer.fail(u"The calendar is missing"_s);
    co_return answer;
}

QCoro::Task<Outcome> DailyBonusCalendar::book(Endpoint endpoint, QList<Json::Member> fields,
                                              std::function<bool()> isDone)
{
    const int balanceBefore = m_balanceRevision;
    auto answer = co_await askForCalendar(std::move(endpoint), std::move(fields));
    takeState(answer, [&] {
        auto told = BonusCalendarData::read(*answer);
        if (m_data && balanceBefore != m_balanceRevision) // a newer one was pushed
            told.collectables = m_data->collectables;
        setData(std::move(told));
    });
    co_return co_await settle(answer, [this] { return requestInitData(); }, std::move(isDone));
}

QCoro::Task<bool> DailyBonusCalendar::requestInitData()
{
    const auto answer = co_await read<Json>({.path = "daily-bonus-calendar2/user/initial", .at = calendarAt});
    if (!answer || !answer->isObject())
        co_return false;
    setData(BonusCalendarData::read(*answer));
    offerPlusByItself();
    co_return true;
}

static qint64 hourOf(const QDateTime &time)
{
    return time.toSecsSinceEpoch() / 3600;
}

/// The backend doesn't tell at which hour its day turns, so the doors are read anew each hour.
void DailyBonusCalendar::onHeartbeat(const Heartbeat &)
{
    if (isLoaded() && std::exchange(m_hour, hourOf(now())) != hourOf(now()))
        reload();
}

void DailyBonusCalendar::setData(BonusCalendarData data)
{
    const bool wasOpen = door(m_heldDay).bought;
    m_data = std::move(data);
    m_hour = hourOf(now());
    ++m_balanceRevision;
    if (!m_data->plus.bought) {
        QList<PricePoint> prices;
        for (const auto &item : m_data->plus.shopItems)
            prices += {.tier = item.tier};
        start(app().get<PaymentManager>().catalogue().loadProducts(prices));
    }
    setDirty();
    if (!wasOpen && door(m_heldDay).bought && !m_opening->isBusy()) // the answer to that was lost
        Q_EMIT dayPurchased(m_heldDay);
}

void DailyBonusCalendar::setCollectables(const BonusCollectables &collectables)
{
    m_data->collectables = collectables;
    ++m_balanceRevision;
    setDirty();
}

void DailyBonusCalendar::takeTalent(const QString &name, const Json &state, qint64 cost, int balanceBefore)
{
    if (m_data) {
        if (balanceBefore == m_balanceRevision)
            m_data->collectables.amount = qMax<qint64>(0, m_data->collectables.amount - cost);
        m_data->talents.update(name, state);
        setDirty();
    }
    reload();
}

void DailyBonusCalendar::parseMessage(const Json &payload)
{
    if (!m_data || !payload)
        return;
    if (const auto told = payload["collectables"]) {
        if (const auto collectables = BonusCollectables::from(told))
            setCollectables(*collectables);
        else
            Log::error(u"Could not parse DBC Collectables from socket message: "_s + told.toText(), tag);
    }
    if (payload["event"].toText() == u"secondary-auto-collected") {
        Log::printJson(payload["secondary"], tag);
        // The storage is empty now. It may be told several times in a row.
        delayActionWithId(this, u"emptied"_s, [this] { reload(); }, 300ms);
    }
}

void DailyBonusCalendar::onPayment()
{
    if (!isActive() || m_variant.isEmpty())
        return;
    delayAction(this, [this] { reload(); }, 1s);
    delayAction(
        this,
        [this] {
            if (m_data && !m_data->plus.bought)
                reload();
        },
        5s);
}

void DailyBonusCalendar::offerPlusByItself()
{
    const auto &heartbeat = app().get<DataManager>().currentHeartbeat();
    PlusOfferWish wish{.byEvent = m_forcePlusLayer};
    if (heartbeat) {
        wish.byHeartbeat = heartbeat->eventPlusLayer.showOnStart;
        wish.eventType = heartbeat->eventPlusLayer.eventType;
    }
    if (!opensPlusOffer(wish, standing().unlocked, isPlusBought(), m_plusLayerAutoStarted))
        return;
    m_plusLayerAutoStarted = true;
    scenes().queuePopupScene(
        theme().getAssetAddressVariant(u"scenes/"_s + (passes().size() == 1 ? u"SinglePlusScene"_s : u"PlusScene"_s)),
        Occasion::Offer);
}

QString DailyBonusCalendar::currency() const
{
    return Format::toChipString(data().collectables.amount);
}

QList<PassBox> DailyBonusCalendar::passes() const
{
    return passBoxes(data().plus,
                     [this](const SerializedReward &reward) { return app().get<RewardHelper>().toReward(reward).key; });
}

void DailyBonusCalendar::openMainScene(const QStringList &parameters)
{
    if (!isActive() || !isLoaded())
        return;
    const auto page = parameters.value(0);
    if (page == u"plus")
        showPlusLayer();
    else if (page == u"help")
        showHelpLayer();
    else
        showCalendar();
}

void DailyBonusCalendar::showCalendar(bool currentDay)
{
    scenes().showOverlayScene(theme().getAssetAddressVariant(u"scenes/MainScene"_s),
                              {{u"scrollToCurrentDay"_s, currentDay}});
    delayAction(this, [this] { reload(); }, 1s);
}

bool DailyBonusCalendar::showPopup(const QString &sceneName, const QVariantMap &parameter)
{
    return scenes().showPopupScene(theme().getAssetAddressVariant(u"scenes/"_s + sceneName), parameter) != nullptr;
}

void DailyBonusCalendar::showHelpLayer(int page)
{
    showPopup(u"HelpScene"_s, {{u"startscreen"_s, page}});
}

void DailyBonusCalendar::showPlusLayer()
{
    showPopup(data().plus.shopItems.size() == 1 ? u"SinglePlusScene"_s : u"PlusScene"_s);
}

void DailyBonusCalendar::showBuyDayConfirm(int day, bool showRewardInstantly)
{
    const auto address = theme().getAssetAddressVariant(u"scenes/BuyDayScene"_s);
    if (showRewardInstantly && scenes().isSceneOpen(address))
        scenes().closeScene(address); // it asks about another door, and would keep the reward from showing
    showPopup(u"BuyDayScene"_s, {{u"day"_s, day}, {u"showRewardInstantly"_s, showRewardInstantly}});
}

void DailyBonusCalendar::showLockedDayInfo(int day)
{
    showPopup(u"LockedDayScene"_s, {{u"dayConfig"_s, QVariant::fromValue(door(day))}});
}

void DailyBonusCalendar::showTalentUpgrades(BonusCalendar::TalentType type)
{
    showPopup(u"UpgradeScene"_s, {{u"type"_s, int(type)}});
}

void DailyBonusCalendar::showBuyTalentConfirm(const QString &name)
{
    showPopup(u"BuyTalentScene"_s, {{u"type"_s, name}});
}

void DailyBonusCalendar::showBuyTicketConfirm(const QString &slug)
{
    showPopup(u"BuyTicketScene"_s, {{u"broadcast"_s, slug}});
}

void DailyBonusCalendar::showCurrencyBailout()
{
    showPopup(u"NotEnoughCurrencyScene"_s);
}

void DailyBonusCalendar::showCurrencyShop()
{
    if (!data().jokerExchange.isEmpty())
        showPopup(u"CurrencyShopScene"_s);
}

bool DailyBonusCalendar::isLastWeek() const
{
    return end().isValid() && ::isLastWeek(end(), now());
}

void DailyBonusCalendar::tryShowLastWeekReminder()
{
    const auto key = u"dbc_week_reminder_today_shown_"_s + m_variant;
    if (!isLoaded() || !end().isValid() || !isReminderDue(end(), now(), isPlusBought(), Preferences::get(key, 0)))
        return;
    Preferences::set(key, QDate::currentDate().year());
    showPopup(u"ReminderScene"_s);
}

BonusDoor DailyBonusCalendar::door(int day) const
{
    const auto *found = data().calendar.door(day);
    return found ? *found : BonusDoor();
}

int DailyBonusCalendar::rowOf(int day) const
{
    const auto &doors = data().calendar.rewards;
    return int(std::ranges::find(doors, day, &BonusDoor::day) - doors.begin());
}

bool DailyBonusCalendar::canOpen(int day) const
{
    return data().collectables.amount >= door(day).prize;
}

bool DailyBonusCalendar::hasUserNotification() const
{
    const auto &days = data().calendar;
    const auto *today = days.door(days.currentDay);
    return today && !today->bought && canOpen(today->day);
}

QString DailyBonusCalendar::opensAt(int day) const
{
    const auto &days = data().calendar;
    return days.currentDay < day ? Format::date(days.getCalendarDayDate(day, now())) : QString();
}

QCoro::Task<Outcome> DailyBonusCalendar::openDoor(int day)
{
    const auto opened = co_await book({"daily-bonus-calendar2/user/day-reward/collect"}, {{"day", day}},
                                      [=, this] { return door(day).bought; });
    if (!isDone(opened) || !data().calendar.door(day))
        co_return opened;
    const auto popup = theme().getAssetAddressVariant(u"scenes/BuyDayScene"_s);
    const auto rooms = theme().getAssetAddressVariant(u"scenes/MainScene"_s);
    const bool isAwaited = scenes().isSceneOpen(popup) || (theme().rooms && scenes().isSceneOpen(rooms));
    Q_EMIT dayPurchased(day);
    if (isAwaited)
        co_return opened;
    co_return Outcome::presents(popup, {{u"day"_s, day}, {u"showRewardInstantly"_s, true}});
}

void DailyBonusCalendar::tellOfDay(int day)
{
    const auto popup = theme().getAssetAddressVariant(u"scenes/BuyDayScene"_s);
    if (isActive() && door(day).bought && !scenes().isSceneOpen(popup))
        scenes().queuePopupScene(popup, Occasion::News, {{u"day"_s, day}, {u"showRewardInstantly"_s, true}});
}

void DailyBonusCalendar::tapReward(int day)
{
    app().get<BonusSounds>().play(u"tap"_s);
    switch (plusTap(door(day), isPlusBought())) {
    case PlusTap::Offer:
        return showPlusLayer();
    case PlusTap::Collect:
        return m_collecting->run(&DailyBonusCalendar::openPlusReward, this, day);
    case PlusTap::BuyDoor:
        return showBuyDayConfirm(day);
    case PlusTap::TellLocked:
        return showLockedDayInfo(day);
    case PlusTap::Nothing:
        return;
    }
}

QCoro::Task<Outcome> DailyBonusCalendar::openPlusReward(int day)
{
    const auto opened = co_await book({"daily-bonus-calendar2/user/day-plus-reward/collect"}, {{"day", day}},
                                      [=, this] { return door(day).plusReward.bought; });
    if (!isDone(opened))
        co_return opened;
    co_return Outcome::presents(theme().getAssetAddressVariant(u"scenes/CollectPlusScene"_s),
                                {{u"reward"_s, Records::write(door(day).plusReward.reward).toVariant()}});
}

QCoro::Task<Outcome> DailyBonusCalendar::exchangeJokers(int cost, bool booster)
{
    auto &user = app().get<UserData>();
    if (user.tryJokerBailout(cost, [self = QPointer(this)] {
            if (self)
                Q_EMIT self->jokerBailout();
        }))
        co_return Outcome::cancelled();
    const QList<Json::Member> fields{{"currentJokers", user.walletJoker()}, {"jokerAmount", cost}};
    if (booster) {
        const auto bought = co_await app().get<Boosters>().book(
            BoosterTypes::dbcBooster, {.path = "daily-bonus-calendar2/user/booster/buy", .handleBadConnection = false},
            fields);
        unasked([this] { reload(); }); // the shop may sell another one now
        co_return bought;
    }
    const auto packs = data().jokerExchange;
    const auto pack = std::ranges::find(packs, cost, &BonusPack::joker);
    const auto expected = data().collectables.amount + (pack == packs.end() ? 1 : pack->amount);
    co_return co_await book({.path = "daily-bonus-calendar2/user/joker/exchange", .handleBadConnection = false}, fields,
                            [=, this] { return data().collectables.amount >= expected; });
}

void DailyBonusCalendar::holdOffers()
{
    app().get<OfferManager>().blockOffersWithTimer(name(), 20s);
}

void DailyBonusCalendar::releaseOffers()
{
    app().get<OfferManager>().unblockOffers(name());
}

void DailyBonusCalendar::beginVisit()
{
    ++m_visits;
    Q_EMIT visitBegan();
}

void DailyBonusCalendar::endVisit()
{
    if (--m_visits < 1) // else a new copy of the screen has opened already
        Q_EMIT visitEnded();
}

void DailyBonusCalendar::handleReward(QString &key, SerializedReward &reward) const
{
    if (key == u"dbcmysterybox")
        reward.amount = reward.amountText = u"1"_s;
    if (key == u"dailybonuscalendarbooster" || key == u"dailybonuscalendarspinbooster")
        key = u"daily-bonus-calendar-booster"_s;
    if (key == u"raffle" || key == u"dbcurrency" || (key == u"daily-bonus-calendar-booster" && isLoaded()))
        key += u'-' + theme().name;
}

RewardLook DailyBonusCalendar::rewardLook(const SerializedReward &reward) const
{
    if (reward.type != u"dbcmysterybox")
        return {};
    return {.extension = theme().getAssetAddressVariant(u"prefabs_dynamic/rewards/MysteryBox Reward Extension"_s)};
}

QList<Teaser> DailyBonusCalendar::teasers() const
{
    if (!isLoaded() || m_variant.isEmpty())
        return {};
    using Type = Teaser::Type;
    QList<Teaser> teasers;
    const auto add = [&](Type type, const QString &address) {
        teasers += {.type = type, .view = theme().getAssetAddressVariant(address)};
    };
    add(Type::Game, u"prefabs_dynamic/teaser/GameView Teaser"_s);
    add(Type::Big, u"teaser/Big Teaser"_s);
    add(Type::Feature, u"teaser/Event Feature Teaser"_s);
    add(Type::Tab, u"teaser/Tab Teaser"_s);
    add(Type::Bar, u"teaser/Event Bar Teaser"_s);
    if (!data().calendar.isCurrentDayCollected())
        add(Type::Lobby, u"teaser/Lobby Teaser New Door"_s);
    if (!isPlusBought() && m_showPlusOfferTeaser)
        add(Type::Lobby, u"teaser/Lobby Plus Teaser"_s);
    return teasers;
}

QList<PlacedView> DailyBonusCalendar::views() const
{
    if (!isPlusOffered())
        return {};
    return {{.place = u"shop cards"_s, .view = u"dailybonuscalendar/shop card"_s, .id = u"plus-pass-dbc"_s}};
}
