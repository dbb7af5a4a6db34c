#include "jackpotwheel.h"

#include "app/player/format.h"
#include "app/session/session.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/notifications.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;

static const auto waiting = u"COLLECTABLE"_s;

JackpotWheel::JackpotWheel(App &app) : BaseFeature(app, u"jackpot-wheel"_s)
{
    onLineReturned(app, this, [this] { start(askForWheel(), "jackpot"); });
    connect(&app.get<Notifications>(), &Notifications::notificationReceived, this,
            [this](const QString &type, const Json &news) {
                if (type == u"jackpot")
                    tellOf(news);
            });
}

QCoro::Task<bool> JackpotWheel::initialize()
{
    on(u"suite_user_jackpotWheel"_s, [this](const Json &payload) {
        auto win = Records::read<JackpotWin>(payload["data"]);
        win.jackpotStatus = waiting;
        if (m_collected.contains(win))
            start(askForWheel(), "jackpot"); // an old message again or a new win: only the backend knows
        else
            play(Records::read<JackpotWin>(payload["data"]));
    });
    return askForWheel();
}

QCoro::Task<bool> JackpotWheel::askForWheel()
{
    const auto answer = co_await read<Json>({.path = "jackpot-wheel/init", .at = ""});
    if (!answer)
        co_return false;
    play(Records::read<JackpotWin>((*answer)["jackpotv2"]));
    co_return true;
}

/// A message and an answer may both tell of this wheel, first as new and later as waiting.
void JackpotWheel::play(JackpotWin win)
{
    if (!win.isCollectable())
        return;
    win.jackpotStatus = waiting;
    if (m_wins.contains(win))
        return;
    m_wins += win;
    scenes().queueOverlayScene(win.scene(), Occasion::News, {{u"JackpotWheelData"_s, QVariant::fromValue(win)}});
}

JackpotFields JackpotWheel::fieldsOf(const JackpotWin &win) const
{
    return JackpotFields::of(win, *QRandomGenerator::global());
}

QCoro::Task<Outcome> JackpotWheel::collectWin(JackpotWin win)
{
    const auto *game = app().get<GamesManager>().game(win.gameSlug);
    const QList won{SerializedReward::of(u"chips"_s, win.amount)};
    const auto name = win.gameSlug + u' ' + QString::number(win.amount);
    const auto &isPaid = m_attempts.try_emplace(name, app(), won).first->second;
    const auto paid = co_await send({"jackpot-wheel/collect"}, {{"gameId", game ? game->id : QString()}});
    if (!paid)
        Log::error(u"Jackpot Wheel couldn't be collected! "_s + paid.error.message);
    // The backend names only one wheel at a time. So another one in its answer doesn't prove that this one was paid.
    const auto outcome = co_await settle(paid, [this] { return reloadPlayer(app()); }, isPaid, won);
    if (!isDone(outcome))
        co_return outcome;
    m_attempts.erase(name);
    m_wins.removeOne(win);
    m_collected += win;
    app().get<Session>().reload();
    start(askForWheel(), "jackpot"); // for the next one
    co_return outcome;
}

void JackpotWheel::tellOf(const Json &news) const
{
    const auto slug = news["gameSlug"].toText();
    if (!app().get<GamesManager>().game(slug)) {
        Log::error(u"Received jackpot for an unknown game: "_s + slug);
        return;
    }
    auto &notices = app().get<Notifications>();
    notices.show({.view = u"notifications/prefabs/jackpot notification"_s,
                  .data = {{u"userName"_s, news["avatarData"]["name"].toText()},
                           {u"game"_s, slug},
                           {u"winAmount"_s, Format::toChipString(news["amount"].toInteger())}},
                  .ofOthers = !notices.isAboutThisPlayer(news)});
}
