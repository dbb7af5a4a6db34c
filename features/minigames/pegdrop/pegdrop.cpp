#include "pegdrop.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/minigames/common/leftovers.h"
#include "features/minigames/common/stake.h"
#include "field.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"
#include "riskbet.h"

using namespace Qt::StringLiterals;

static const auto gameScene = u"zudezuziv/scenes/zudezuziv"_s;

PegDrop::PegDrop(App &app) : BaseEvent(app, u"peg-drop"_s)
{
    addScreens({gameScene});
    connect(&app.get<UserData>(), &UserData::walletChanged, this, &PegDrop::walletChanged);
    onLineReturned(app, this, [this] { start(loadData()); });
    new Leftovers(app, *this, u"zudezuziv"_s, u"zudezuziv/beetle"_s, [this] { return int(hasEnoughBugs()); });
}

QCoro::Task<bool> PegDrop::activate()
{
    onAlways(u"suite_user_pegDrop"_s, [this](const Json &payload) { parse(payload); });
    // Starts without its data as well: a message brings them, or the next opening.
    co_await loadData();
    co_return true;
}

bool PegDrop::isHeld() const
{
    return scenes().isSceneOpen(gameScene) && (m_stake > 0 || !m_row.isEmpty());
}

void PegDrop::parse(const Json &payload)
{
    if (payload["type"].toText() != u"ramses-bug")
        return;
    const int before = bugsCollected();
    m_data = Records::read<PegDropData>(payload);
    setDirty();
    // in the game the player sees the new beetle itself
    if (bugsCollected() > before && isActive() && !scenes().isSceneOpen(gameScene))
        app().get<Notifications>().show(
            {.view = u"zudezuziv/notification/notification"_s,
             .data = {{u"bugsCollected"_s, bugsCollected()}, {u"bugsNeeded"_s, minBugs() - bugsCollected()}},
             .holds = [this, told = bugsCollected()] { return bugsCollected() == told; }});
}

QList<Teaser> PegDrop::teasers() const
{
    return {{.type = Teaser::Type::Game, .view = u"zudezuziv/prefabs/gameview teaser"_s},
            {.type = Teaser::Type::Tab, .view = u"zudezuziv/teaser/tab teaser"_s},
            {.type = Teaser::Type::Big, .view = u"zudezuziv/teaser/big teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"zudezuziv/teaser/eventfeature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"zudezuziv/teaser/eventbar teaser"_s}};
}

void PegDrop::openGameScene()
{
    if (!isActive())
        return;
    if (m_data == PegDropData())
        renew(); // the first answer was lost
    app().get<Notifications>().close(); // a banner would hide the places that the beetles drop from
    scenes().showOverlayScene(gameScene);
}

void PegDrop::openHelpPopup()
{
    scenes().showPopupScene(u"zudezuziv/scenes/helplayer"_s);
}

QList<PegPrize> PegDrop::prizesOf(const QList<qint64> &amounts)
{
    const auto highest = amounts.isEmpty() ? 0 : std::ranges::max(amounts);
    QList<PegPrize> prizes;
    for (const auto amount : amounts)
        prizes += {.text = Format::toChipString(amount, Format::Short),
                   .share = highest > 0 ? qBound(0., double(amount) / double(highest), 1.) : 0};
    return prizes;
}

bool PegDrop::canRisk() const
{
    return app().get<UserData>().walletChips() >= RiskBet::minWalletSize;
}

QString PegDrop::minWalletText() const
{
    return Format::toChipString(RiskBet::minWalletSize);
}

void PegDrop::setRiskBetStep(int step)
{
    m_riskBetStep = qBound(0, step, 4);
    Q_EMIT walletChanged();
}

qint64 PegDrop::riskBetAmount() const
{
    return RiskBet::steps(app().get<UserData>().walletChips())[m_riskBetStep];
}

QString PegDrop::riskBetText() const
{
    return Format::toChipString(riskBetAmount());
}

QString PegDrop::maxWinText() const
{
    return Format::toChipString(RiskBet::maxWin(riskBetAmount(), app().get<UserData>().walletChips()));
}

QList<QPointF> PegDrop::pegs()
{
    QList<QPointF> places;
    for (const auto &peg : PegField::pegs())
        places += QPointF(peg.x, peg.y);
    return places;
}

QList<QPointF> PegDrop::dropPlaces()
{
    QList<QPointF> places;
    for (int i = 0; i < PegField::columns; ++i)
        places += QPointF(PegField::middle(i), PegField::dropHeight);
    return places;
}

QList<int> PegDrop::toggled(QList<int> placed, int position, int placeable)
{
    if (placed.removeOne(position) || placeable < 1)
        return placed;
    if (placed.size() >= placeable)
        placed.resize(placeable - 1);
    placed += position;
    return placed;
}

void PegDrop::endDrop()
{
    m_stake = 0;
    m_row.clear();
    setDirty();
}

void PegDrop::renew()
{
    endDrop();
    m_renewing->run(&PegDrop::loadData, this);
}

QCoro::Task<Outcome> PegDrop::loadData()
{
    co_return co_await load(m_data, {.path = "pegdrop/data", .at = "ballData"});
}

QCoro::Task<Outcome> PegDrop::sendRiskBet()
{
    if (!co_await Stake::canPay(app(), RiskBet::minWalletSize))
        co_return Outcome::cancelled();
    const auto bet = riskBetAmount();
    const auto answer = co_await ask<Json>(
        {.path = "pegdrop/setRiskBet", .at = "ballData/steps"},
        {{"betStep", RiskBet::percentage(bet, app().get<UserData>().walletChips())}, {"betAmount", bet}});
    if (!answer)
        co_return false;
    m_riskRow.clear();
    for (const auto &step : answer.value)
        m_riskRow += step["chips"].toInteger();
    m_stake = double(bet);
    setDirty();
    co_return true;
}

QCoro::Task<Outcome> PegDrop::drop(QList<int> placed, bool risk)
{
    const int held = bugsCollected();
    if (!risk) {
        m_stake = 0; // one that he has confirmed and not played for
        m_row = m_data.prizes;
    }
    QList<Json> positions;
    for (const int position : placed)
        positions += position + 1;
    const auto play
        = co_await ask<PegDropPlay>({.path = risk ? "pegdrop/playRiskMode" : "pegdrop/play", .at = "ballData"},
                                    {{"positions", Json::array(positions)}});
    if (!play) {
        const auto reload = [this] { return load(m_data, {.path = "pegdrop/data", .at = "ballData"}); };
        const auto outcome
            = co_await settle(play, reload, [&] { return risk ? isLost(play) : bugsCollected() < held; });
        m_row.clear();
        if (!isDone(outcome) && outcome.textKey.isEmpty())
            co_return outcome; // refused: the beetles stay in place
        endDrop();
        Q_EMIT droppedUnseen();
        // After a refusal no line is shown, for the beetles have only gone because the event has ended.
        co_return Outcome::failed(isLost(play) || play.repeated ? u"div.no_answer"_s : QString());
    }
    m_playedRisk = risk;
    m_play = *play;
    setDirty();
    if (!scenes().isSceneOpen(gameScene)) { // nobody watches them fall
        if (m_play.prizeSum > 0)
            app().get<RewardHelper>().fly({SerializedReward::of(u"chips"_s, m_play.prizeSum)});
        endDrop();
        co_await loadData();
    }
    co_return true;
}
