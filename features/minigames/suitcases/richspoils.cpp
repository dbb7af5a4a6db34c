#include "richspoils.h"

#include "features/minigames/common/leftovers.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/notifications.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;

static const auto gameScene = u"richspoils/scenes/gamescene"_s;
static const auto infoScene = u"richspoils/scenes/infoscene"_s;

RichSpoils::RichSpoils(App &app) : BaseEvent(app, u"cashcase"_s)
{
    addScreens({gameScene, infoScene});
    onLineReturned(app, this, [this] { start(loadGame()); });
    new Leftovers(app, *this, u"richspoils"_s, u"richspoils/tile"_s,
                  [this] { return isHeld() ? -1 : int(m_data.isComplete()); });
}

QCoro::Task<bool> RichSpoils::activate()
{
    on(u"suite_user_cashcase"_s, [this](const Json &payload) {
        if (!payload.isObject())
            return;
        m_data = Records::read<RichSpoilsData>(payload);
        setDirty();
    });
    // Without its data the event is there all the same: a message brings them, or the next opening.
    co_await loadGame();
    co_return true;
}

/// Who has chosen his suitcase plays for it to the end.
bool RichSpoils::isHeld() const
{
    if (m_data.status == RichSpoilsData::GameStatus::Collectable)
        return m_data.locked() >= 0 || scenes().isSceneOpen(gameScene);
    return !m_data.isRunning();
}

QList<Teaser> RichSpoils::teasers() const
{
    return {{.type = Teaser::Type::Feature, .view = u"richspoils/teaser/eventfeature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"richspoils/teaser/bar teaser"_s},
            {.type = Teaser::Type::Tab, .view = u"richspoils/teaser/tab teaser"_s},
            {.type = Teaser::Type::Game, .view = u"richspoils/ingame/game teaser"_s}};
}

void RichSpoils::openInfoScene()
{
    scenes().showOverlayScene(infoScene);
}

void RichSpoils::playLastGame()
{
    auto &games = app().get<GamesManager>();
    scenes().closeScene(infoScene, !games.lastPlayedGame());
    games.playLastGame({{u"event"_s, name()}});
}

QCoro::Task<Outcome> RichSpoils::openGame()
{
    if (!co_await loadGame())
        co_return false;
    co_return isActive() ? Outcome::leadsTo(gameScene) : Outcome::cancelled();
}

QCoro::Task<bool> RichSpoils::loadGame()
{
    return load(m_data, {.path = "cashcase/userInit", .at = "cashcase"});
}

QCoro::Task<Outcome> RichSpoils::move(const char *path, int index)
{
    const auto before = m_data;
    const auto moved = co_await act(m_data, {.path = path, .at = "cashcase"},
                                    {{"index", index < 0 ? Json() : Json(QString::number(index))}});
    co_return co_await settle(moved, [this] { return loadGame(); }, [&] { return m_data != before; });
}

QCoro::Task<Outcome> RichSpoils::sendClaim()
{
    if (m_data.status != RichSpoilsData::GameStatus::Finished)
        co_return Outcome::cancelled();
    QList<SerializedReward> won;
    if (m_data.chips > 0)
        won = {SerializedReward::of(u"chips"_s, m_data.chips)};
    const auto paid = co_await act(m_data, {.path = "cashcase/claim", .at = "cashcase"});
    const auto isPaid = [this] { return m_data.status != RichSpoilsData::GameStatus::Finished; };
    co_return co_await settle(paid, [this] { return loadGame(); }, isPaid, won);
}

QList<int> RichSpoils::shuffled(int count)
{
    QList<int> order(std::max(0, count));
    std::iota(order.begin(), order.end(), 0);
    std::ranges::shuffle(order, *QRandomGenerator::global());
    return order;
}

QString RichSpoils::nickname() const
{
    static const QStringList mafiaNames{u"Velvet Otto"_s,   u"Midnight Mo"_s,   u"Rosa Raincoat"_s, u"Benny Buttons"_s,
                                        u"Silk Sidney"_s,   u"Two-Hat Hugo"_s,  u"Marla Mint"_s,    u"Gus the Glove"_s,
                                        u"Pepper Paula"_s,  u"Lucky Ludo"_s,    u"Umbrella Uwe"_s,  u"Nina Nickel"_s,
                                        u"Hushed Harvey"_s, u"Dora Diamond"_s,  u"Slow Stefan"_s,   u"Whistling Wim"_s,
                                        u"Olive Odds"_s,    u"Feather Fritz"_s, u"Tilda Trick"_s,   u"Cosmo Cufflink"_s,
                                        u"Puddle Pete"_s,   u"Greta Grin"_s,    u"Moustache Max"_s, u"Ivy Invoice"_s,
                                        u"Rollo Receipt"_s, u"Biscuit Bert"_s,  u"Clara Clover"_s};
    QRandomGenerator dice({quint32(m_data.offer.toInteger()), quint32(m_data.round)});
    return mafiaNames[dice.bounded(mafiaNames.size())];
}

void RichSpoils::tellOfSuitcase()
{
    app().get<Notifications>().show({.view = u"richspoils/notification/notification"_s,
                                     .data = {{u"amount"_s, m_data.amount}, {u"max"_s, m_data.max}},
                                     .holds = [this, told = m_data.amount] { return m_data.amount == told; }});
}
