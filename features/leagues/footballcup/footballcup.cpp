#include "footballcup.h"

#include "app/player/userdata.h"
#include "app/session/session.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/sceneparameter.h"
#include "framework/scenes/shopscenes.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char cupTag[] = "worldcup";
static const auto mainSceneAddress = u"worldcup/scenes/mainscene"_s;
static const auto collectSceneAddress = u"worldcup/scenes/collectscene"_s;
static const auto kickOffId = u"WorldCupStart"_s;

FootballCup::FootballCup(App &app) : BaseEvent(app, u"worldcup"_s)
{
    addScreens({mainSceneAddress, u"worldcup/scenes/helpscene"_s});
    onLineReturned(app, this, [this] { start(loadAll(false), cupTag); });
}

/// Stays connected after the event, for the last match ends later.
QCoro::Task<bool> FootballCup::activate()
{
    for (const auto &channel : {u"suite_user_world-cup-win"_s, u"suite_user_world-cup-loose"_s})
        onAlways(channel, [this](const Json &) { resultCame(); });
    m_putOff.clear();
    return loadAll(true);
}

void FootballCup::deactivate()
{
    clearDelayedActionWithId(this, kickOffId);
}

QString FootballCup::country() const
{
    return app().get<UserData>().record().geoCountry.toUpper();
}

QCoro::Task<bool> FootballCup::loadAll(bool announce)
{
    const auto answer = co_await read<Json>({.path = "world-cup/get/all", .at = ""});
    if (!answer) {
        followMatch(); // else nobody would ask again after the kick-off
        co_return false;
    }
    m_data = Records::read<CupData>(answer.json["data"]); // without data there is no match any more
    for (const auto &record : m_data.records)
        FootballRules::store(m_records, record);
    setDirty();
    followMatch();
    if (announce)
        showMainScene(true);
    start(showResults(), cupTag);
    co_return true;
}

/// Asks soon after the kick-off, when the match has news, and then now and then while it is still open.
void FootballCup::followMatch()
{
    clearDelayedActionWithId(this, kickOffId);
    if (const auto *match = configs().isEmpty() ? nullptr : openMatch())
        waitUntil(match->start > now() ? match->start.addSecs(dice(1, 9)) : now().addSecs(30));
}

/// Waits in steps, because the moment may be weeks away, which is more than a timer can wait.
void FootballCup::waitUntil(const QDateTime &moment)
{
    const auto left = std::chrono::seconds(std::max<qint64>(0, now().secsTo(moment)));
    delayActionWithId(
        this, kickOffId,
        [this, moment] {
            if (now() < moment)
                waitUntil(moment);
            else
                start(loadAll(false), cupTag);
        },
        std::clamp<std::chrono::milliseconds>(left, 100ms, 1h));
}

void FootballCup::resultCame()
{
    Log::print(u"Event - world-cup - Socket update"_s, cupTag);
    m_putOff.clear();
    delayAction(this, [this] { start(loadResults(), cupTag); }, std::chrono::seconds(dice(1, 9)));
}

QCoro::Task<> FootballCup::loadResults()
{
    const auto answer = co_await read<Json>({.path = "world-cup/collectables/get", .at = ""});
    if (!answer)
        co_return;
    for (const auto &record : Records::readList<CupRecord>(answer.json["data"]))
        FootballRules::store(m_records, record);
    co_await showResults();
}

/// One after the other. One that is closed without collecting comes back with the next news. What has happened while
/// the player was away covers no game, and holds up no result that comes there.
QCoro::Task<> FootballCup::showResults()
{
    if (const auto &base = app().get<BaseScenes>(); !isActive() && !base.isLobbyActive()) {
        while (const auto *old = FootballRules::nextResult(m_records, m_collected + m_putOff + m_forLobby))
            m_forLobby += old->stake.id;
        if (!m_forLobby.isEmpty())
            co_await app().scope().signal(&base, &BaseScenes::lobbySceneActivated);
        m_forLobby.clear();
    }
    if (m_showing)
        co_return;
    m_showing = true;
    bool shown = false;
    bool collected = false;
    while (const auto *next = FootballRules::nextResult(m_records, m_collected + m_putOff + m_forLobby)) {
        const int id = next->stake.id;
        const auto answer
            = co_await scenes().askInTurn(collectSceneAddress, {{u"collectData"_s, QVariant::fromValue(*next)}});
        (answer.toBool() ? m_collected : m_putOff) += id;
        collected |= answer.toBool();
        shown = true;
    }
    m_showing = false;
    if (collected)
        app().get<Session>().reload(false);
    if (shown)
        co_await loadAll(false); // the next match
}

QCoro::Task<Outcome> FootballCup::collectReward(int id)
{
    const auto paid = std::ranges::find(m_records, id, [](const CupRecord &record) { return record.stake.id; });
    const auto chips = paid != m_records.end() && paid->stake.status == u"collectable" ? paid->stake.rewardAmount : 0;
    const auto won = chips > 0 ? QList{SerializedReward::of(u"chips"_s, chips)} : QList<SerializedReward>();
    const auto answer = co_await send({"world-cup/collect"}, {{"worldCupId", id}});
    if (CupRecord record; answer && Records::readInto(record, answer.json["data"]) && record.stake.id > 0)
        FootballRules::store(m_records, record);
    const auto isPaid = [this, id] { return !isWaiting(id); };
    co_return co_await settle(answer, [this] { return loadAll(false); }, isPaid, won);
}

bool FootballCup::isWaiting(int id) const
{
    return std::ranges::any_of(
        m_records, [id](const CupRecord &record) { return record.stake.id == id && record.stake.hasResult(); });
}

CupView FootballCup::match() const
{
    const auto *match = openMatch();
    return match ? FootballRules::viewOf(*match, {}, country(), m_data) : CupView();
}

CupView FootballCup::resultIn(const QVariant &parameter) const
{
    const auto record = recordIn<CupRecord>(parameter);
    return FootballRules::viewOf(record.match, record.stake, country(), m_data);
}

void FootballCup::showMainScene(bool queue)
{
    if (!hasMatch())
        return;
    if (queue)
        scenes().queueOverlayScene(mainSceneAddress, Occasion::Intro);
    else
        scenes().showOverlayScene(mainSceneAddress);
}

void FootballCup::showShop()
{
    app().get<ShopScenes>().showShop(u"chips"_s);
}

QList<Teaser> FootballCup::teasers() const
{
    const auto *match = openMatch();
    if (!match)
        return {};
    return {{.type = Teaser::Type::Lobby, .view = u"worldcup/teaser/lobby teaser"_s, .endTime = match->start}};
}
