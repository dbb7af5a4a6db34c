#include "penthouseparty.h"

#include "features/minigames/common/stake.h"
#include "features/slots/play/playscene.h"
#include "foundation/log.h"
#include "framework/features/afterround.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"

using namespace Qt::StringLiterals;
using enum PenthouseNews::ModifiedBy;

static constexpr auto logTag = "penthouse-party";
static const auto infoScene = u"penthouseparty/scenes/infolayer"_s;

PenthouseParty::PenthouseParty(App &app) : BaseEvent(app, u"penthouseparty"_s)
{
    addScreens({infoScene}); // it leads into a game
    onLineReturned(app, this, [this] {
        if (m_data.level > 0)
            start(fetch());
    });
}

QCoro::Task<bool> PenthouseParty::activate()
{
    on(u"suite_user_penthouse-party"_s,
       [this, later = afterRound(app(), this, [this](const Json &payload) { hear(payload); })](const Json &payload) {
           later(payload.with("moment", app().get<ApiManager>().nextMoment()));
       });
    start(fetch()); // a won floor may wait
    co_return true;
}

QList<Teaser> PenthouseParty::teasers() const
{
    return {{.type = Teaser::Type::Big, .view = u"penthouseparty/teaser/bigteaser/bigteaser"_s},
            {.type = Teaser::Type::Feature, .view = u"penthouseparty/teaser/featureteaser/eventfeature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"penthouseparty/teaser/featureteaser/eventbar teaser"_s},
            {.type = Teaser::Type::Tab, .view = u"penthouseparty/teaser/tabteaser/tabteaser"_s},
            {.type = Teaser::Type::Game, .view = u"penthouseparty/prefabs/gameteaser"_s}};
}

void PenthouseParty::hear(const Json &payload)
{
    if (payload["moment"].toInteger() < m_chosen)
        return; // he has seen it in the panel, and chosen since
    const auto status = payload["status"].toText();
    const auto told = Records::read<PenthouseData>(payload);
    if (status == u"progress")
        take(Progress, told);
    else if (status == u"next-level-play-request")
        take(LevelSuccess, told);
    else if (status == u"level-failed")
        take(LevelFailed, told);
}

void PenthouseParty::take(PenthouseNews::ModifiedBy news, const PenthouseData &told)
{
    m_data = m_data.after(news, told);
    if (news == Collect)
        Log::print(u"collected at level: %1"_s.arg(m_data.collectedAtLevel), logTag);
    setDirty();
    Q_EMIT happened(m_data);
}

QCoro::Task<bool> PenthouseParty::look(PenthouseData &floor)
{
    const auto told = co_await read<PenthouseData>({"penthouse-party/userData"});
    if (!told || told->level == 0)
        co_return false;
    floor = *told;
    co_return true;
}

QCoro::Task<bool> PenthouseParty::fetch()
{
    PenthouseData floor;
    if (!co_await look(floor))
        co_return false;
    take(Init, floor);
    co_return true;
}

/// For a choice whose answer was lost. When that is known only later, nobody else takes the floor from there.
QCoro::Task<bool> PenthouseParty::lookForChoice()
{
    if (!co_await look(m_told))
        co_return false;
    if (!m_choosing->isBusy() && m_data.isWon() && !m_told.isWon())
        take(Init, m_told);
    co_return true;
}

/// When the answer is lost or comes without its data, the floor tells whether the choice has counted.
QCoro::Task<Outcome> PenthouseParty::choose(const char *path, PenthouseNews::ModifiedBy news)
{
    auto told = co_await ask<PenthouseData>({path});
    if (told && told->level == 0)
        told.fail(u"The floor is missing"_s);
    m_told = *told;
    auto outcome = co_await settle(told, [this] { return lookForChoice(); }, [this] { return !m_told.isWon(); });
    if (isDone(outcome)) {
        m_chosen = app().get<ApiManager>().nextMoment();
        take(news, m_told);
    } else if (m_told.level == 0) {
        sendInitRequest();
    } else if (!m_told.isWon()) {
        take(Init, m_told); // the prize is gone, and wasn't paid
    }
    co_return outcome;
}

QCoro::Task<Outcome> PenthouseParty::proceed()
{
    if (!m_data.isWon())
        co_return Outcome::cancelled(); // tapped once more while the doors close
    if (isOver())
        co_return Outcome::failed(u"div.event_over"_s); // only the prize still waits
    co_return co_await choose("penthouse-party/playOn", Proceed);
}

QCoro::Task<Outcome> PenthouseParty::collect()
{
    if (!m_data.isWon())
        co_return Outcome::cancelled();
    const auto chips = SerializedReward::of(u"chips"_s, m_data.targetReward);
    auto outcome = co_await choose("penthouse-party/collect", Collect);
    if (isDone(outcome))
        outcome.rewards = {chips};
    co_return outcome;
}

void PenthouseParty::openInfo()
{
    scenes().showOverlayScene(infoScene);
}

void PenthouseParty::openPanel()
{
    app().get<PlayScene>().playWith(name());
}

void PenthouseParty::openFromTile()
{
    if (app().get<PlayScene>().isActive() || hasNotification())
        openPanel();
    else
        openInfo();
}
