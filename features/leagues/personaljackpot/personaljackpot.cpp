#include "personaljackpot.h"

#include "app/player/format.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;
using PersonalJackpots::JackpotStatus;

PersonalJackpot::PersonalJackpot(App &app) : BaseFeature(app, u"personaljackpot"_s)
{
    connect(&app.get<Notifications>(), &Notifications::notificationReceived, this,
            [this](const QString &type, const Json &news) {
                if (type == u"personal-jackpot" && isActive())
                    tellOfWinner(news);
            });
    onLineReturned(app, this, [this] { start(loadState()); });
}

QCoro::Task<bool> PersonalJackpot::initialize()
{
    on(u"_user_personal-jackpots"_s, [this](const Json &payload) { takeNews(payload); });
    return loadState();
}

QCoro::Task<bool> PersonalJackpot::loadState()
{
    auto answer = co_await read<LuckyState>({"personal-jackpot/jackpot/get"});
    if (!answer)
        co_return false;
    m_state = std::move(answer.value);
    m_nextNumberAt = now().addSecs(m_state.nextDailyNumber);
    setDirty();
    co_return true;
}

void PersonalJackpot::takeNews(const Json &payload)
{
    const auto event = payload["event"].toText();
    if (event == u"jackpot-increased") {
        m_state.amount = payload["amount"].toInteger();
        m_state.amountText = payload["amountText"].toText();
        m_state.progress = payload["progress"].toInteger();
    } else if (event == u"number-collected") {
        m_state.numbersCollected.clear();
        for (const auto &number : payload["numbersCollected"])
            m_state.numbersCollected += int(number.toInteger());
    } else if (event == u"progress") {
        m_state.progress = payload["progress"].toInteger();
    } else {
        return;
    }
    setDirty();
}

void PersonalJackpot::tellOfWinner(const Json &news) const
{
    QVariantMap data{{u"userName"_s, news["avatarData"]["name"].toText()}};
    if (news.contains("numbersHit"))
        data.insert(u"hits"_s, QString::number(news["numbersHit"].toInteger()));
    if (news.contains("amountChips"))
        data.insert(u"winAmount"_s, Format::toChipString(news["amountChips"].toInteger()));
    auto &notices = app().get<Notifications>();
    notices.show({.view = u"personaljackpot/notifications/personaljackpot notification"_s,
                  .data = data,
                  .ofOthers = !notices.isAboutThisPlayer(news)});
}

void PersonalJackpot::openWheel()
{
    if (m_state.numbersCollected.isEmpty())
        scenes().showPopupScene(u"personaljackpot/scenes/notenoughnumbers"_s);
    else
        scenes().showOverlayScene(u"personaljackpot/scenes/wheel"_s);
}

void PersonalJackpot::openWheelOnlyIfMaxNumberCollected()
{
    if (isComplete())
        openWheel();
}

void PersonalJackpot::openMainScene(const QStringList &parameters)
{
    if (parameters.value(0) == u"when-complete")
        openWheelOnlyIfMaxNumberCollected();
    else
        openWheel();
}

void PersonalJackpot::openNumbers()
{
    scenes().showPopupScene(u"personaljackpot/scenes/myluckynumbers"_s);
}

QCoro::Task<Answer<LuckyDrawState>> PersonalJackpot::initDraw()
{
    co_return take(co_await read<LuckyDrawState>({"personal-jackpot/jackpot/draw/init"}));
}

QCoro::Task<Answer<LuckyDrawState>> PersonalJackpot::spin()
{
    // A wheel that was closed a moment ago may still wait for its number.
    co_return take(co_await ask<LuckyDrawState>(
        {.path = "personal-jackpot/jackpot/draw/spin", .handleBadConnection = false, .force = true}));
}

Answer<LuckyDrawState> PersonalJackpot::take(Answer<LuckyDrawState> answer)
{
    if (answer) {
        m_state.status = answer->status;
        setDirty();
    }
    return answer;
}

QCoro::Task<Outcome> PersonalJackpot::collectPrize(LuckyDrawState draw)
{
    const auto paid = co_await send(
        {draw.hasWon() ? "personal-jackpot/payout/collectChips" : "personal-jackpot/payout/collectSolatium"});
    if (paid)
        co_await loadState();
    const auto won = draw.drawCurrentPrizeChips.value_or(draw.solatium.amountChips);
    co_return co_await settle(
        paid, [this] { return loadState(); }, [this] { return m_state.status != JackpotStatus::Collectable; },
        {SerializedReward::of(u"chips"_s, won)});
}

QList<Teaser> PersonalJackpot::teasers() const
{
    return {{.type = Teaser::Type::Feature, .view = u"personaljackpot/teaser/feature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"personaljackpot/teaser/bar teaser"_s}};
}
