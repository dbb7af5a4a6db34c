#include "spinbot.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/minigames/common/stake.h"
#include "foundation/preferences.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/start/startup.h"

using namespace Qt::StringLiterals;

static const auto workshop = u"spinbot/scenes/spinbotmainscene"_s;
static const auto help = u"spinbot/scenes/spinbothelpscene"_s;
static const auto summary = u"spinbot/scenes/spinbotsummaryscene"_s;
static const auto summaryKey = u"SpinBotShowSummary"_s;
static const auto betKey = u"SpinBotBet"_s;

SpinBot::SpinBot(App &app) : BaseFeature(app, u"idle-slot"_s)
{
    onLineReturned(app, this, [this] { start(catchUp()); });
}

void SpinBot::setShowSummary(bool show)
{
    m_showSummary = show;
    Preferences::set(app().get<UserData>().ownKey(summaryKey), show);
    setDirty();
}

QCoro::Task<bool> SpinBot::initialize()
{
    // Earlier versions kept one for the whole device. It is the one of whoever plays on it first.
    const auto ownKey = app().get<UserData>().ownKey(summaryKey);
    if (const auto before = Preferences::find<bool>(summaryKey)) {
        if (!Preferences::hasKey(ownKey))
            Preferences::set(ownKey, *before);
        Preferences::remove(summaryKey);
    }
    m_showSummary = Preferences::get<bool>(ownKey);
    m_lastBet = Preferences::get<qint64>(betKey);
    on(u"_user_idle-slot"_s, [this](const Json &payload) { hear(payload); });
    start(fetchConfig(), "spinbot");
    co_await loadState(); // if it fails, the workshop asks again
    co_return true;
}

/// Fetches what the settings offer once the lobby is there.
QCoro::Task<> SpinBot::fetchConfig()
{
    if (auto &startUp = app().get<StartUp>(); !startUp.isStarted())
        co_await app().scope().signal(&startUp, &StartUp::finished);
    co_await load(m_config, {.path = "idleslot/config", .inBackground = true});
}

QCoro::Task<bool> SpinBot::loadState()
{
    const auto state = co_await read<SpinBotState>({"idleslot/get"});
    if (!state)
        co_return false;
    m_stats = state->stats;
    m_status = state->slot;
    if (m_status.status.isEmpty())
        m_status.status = u"inactive"_s;
    setDirty();
    co_return true;
}

/// The run may have ended while the line was down.
QCoro::Task<> SpinBot::catchUp()
{
    const bool ran = m_status.isActive();
    if (co_await loadState() && ran && !m_status.isActive() && scenes().isSceneOpen(workshop))
        showHistory();
}

QList<Teaser> SpinBot::teasers() const
{
    return {{.type = Teaser::Type::Feature, .view = u"spinbot/teaser/feature teaser"_s}};
}

void SpinBot::openMainScene(const QStringList &parameters)
{
    const auto wanted = parameters.value(0);
    if (wanted == u"settings")
        showSettings();
    else if (wanted == u"help")
        showHelp();
    else if (wanted == u"history")
        showHistory();
    else
        app().get<GamesManager>().playLastGame();
}

void SpinBot::openWorkshop()
{
    scenes().showOverlayScene(workshop);
}

void SpinBot::showSettings()
{
    scenes().showPopupScene(u"spinbot/scenes/spinbotsettingsscene"_s);
}

void SpinBot::showHelp()
{
    scenes().showPopupScene(help);
}

QCoro::Task<> SpinBot::arrive()
{
    const bool known = !m_status.status.isEmpty() || co_await loadState();
    if (known && m_showSummary && !m_status.isActive() && scenes().isSceneOpen(workshop))
        showHistory();
}

/// The summary counts as seen only when its figures have come; else it is shown the next time.
QCoro::Task<Outcome> SpinBot::openHistory()
{
    const bool inWorkshop = scenes().isSceneOpen(workshop);
    if (!co_await load(m_stats, {"idleslot/stats"}))
        co_return false;
    if (inWorkshop && !scenes().isSceneOpen(workshop))
        co_return Outcome::cancelled(); // the player has gone on meanwhile
    if (scenes().isSceneOpen(help)) // he reads it first
        scenes().queuePopupScene(summary, Occasion::News);
    else
        scenes().showPopupScene(summary);
    if (!m_status.isActive())
        setShowSummary(false);
    co_return true;
}

void SpinBot::hear(const Json &payload)
{
    if (payload["event"].toText() != u"stats" || !payload["data"].isObject())
        return;
    const auto data = payload["data"];
    const auto news = Records::read<SpinBotNews>(data);
    const auto before = m_status;
    if (m_stopped && news.status == u"active" && news.spins <= before.spins)
        return; // the message is older than the stop
    m_status = before.after(news);
    if (data["wins"].isObject())
        m_stats = {news.won, news.spins, Records::read<SpinBotWins>(data["wins"])};
    setDirty();
    if (before.isActive() && m_status.isActive() && news.won > before.chipsWon)
        Q_EMIT won(Format::toChipString(news.won - before.chipsWon));
    if (before.isActive() && !m_status.isActive() && scenes().isSceneOpen(workshop))
        showHistory();
}

QCoro::Task<bool> SpinBot::loadConfig()
{
    const bool known = !m_config.bets.isEmpty() || co_await load(m_config, {"idleslot/config"});
    offerChoices();
    co_return known;
}

void SpinBot::offerChoices()
{
    m_bet.init(m_config.bets, m_config.bets.indexOf(m_config.defaultBet));
    m_spins.init(m_config.spins, m_config.spins.indexOf(m_config.defaultSpin));
    m_wallet.init(SpinBotRules::walletStopLevels(app().get<UserData>().walletChips()), 9, false);
}

QCoro::Task<Outcome> SpinBot::startRun()
{
    const auto bet = m_bet.value().value_or(0);
    if (!co_await Stake::canPay(app(), bet))
        co_return Outcome::cancelled();
    const bool summaryWaits = m_showSummary;
    setShowSummary(true); // first: the run's end may be pushed before this is answered
    const auto asJson = [](std::optional<qint64> value) { return value ? Json(*value) : Json(); };
    const auto begun = co_await act(m_status, {"idleslot/start"},
                                    {{"bet", bet},
                                     {"spins", asJson(m_spins.value())},
                                     {"wallet", asJson(m_wallet.value())},
                                     {"useBoosters", m_useBoosters}});
    if (begun.isNews() && m_status.status.isEmpty()) // some answers come without data
        co_await loadState();
    const auto outcome = co_await settle(begun, [this] { return loadState(); }, [this] { return m_status.isActive(); });
    if (isDone(outcome)) {
        m_stopped = false;
        m_lastBet = bet;
        Preferences::set(betKey, bet);
        if (m_showSummary && !m_status.isActive() && scenes().isSceneOpen(workshop))
            showHistory();
    } else {
        setShowSummary(summaryWaits);
    }
    co_return outcome;
}

QCoro::Task<Outcome> SpinBot::stopRun()
{
    setShowSummary(true); // a push may tell of the end, and show it, before this is answered
    const auto stopped = co_await act(m_status, {"idleslot/stop"});
    const auto outcome
        = co_await settle(stopped, [this] { return loadState(); }, [this] { return !m_status.isActive(); });
    if (isDone(outcome)) {
        m_stopped = true;
        if (m_showSummary && scenes().isSceneOpen(workshop)) // else it shows when the player comes back there
            showHistory();
    }
    co_return outcome;
}
