#include "dropslot.h"

#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"

using namespace Qt::StringLiterals;

static constexpr char tag[] = "dropSlot";
static const auto dropScene = u"dropslot/scenes/dropslot"_s;

DropSlot::DropSlot(App &app) : BaseEvent(app, u"drop-slot"_s)
{
    onLineReturned(app, this, [this] { start(loadDrops(), tag); });
    connect(&scenes(), &ScenesManager::sceneRemoved, this, [this](const QString &address) {
        if (isActive() && address == dropScene)
            start(loadDrops(), tag);
    });
}

QCoro::Task<bool> DropSlot::activate()
{
    // A drop from the event's last round may come after the event's end.
    onAlways(u"suite_user_drop-slot-win"_s, [this](const Json &payload) {
        if (payload.isObject())
            receive(Records::read<DropData>(payload), u"Socket"_s);
    });
    return loadDrops();
}

QCoro::Task<bool> DropSlot::loadDrops()
{
    const auto answer = co_await read<DropSlots>({"drop-slot/get/all"});
    if (!answer || !answer.json["data"]["dropSlots"] || !answer.json["data"]["eventSlots"])
        co_return bool(answer);
    Log::print(
        u"DropSlot count: %1 - EventSlots count: %2"_s.arg(answer->dropSlots.size()).arg(answer->eventSlots.size()),
        tag);
    m_eventSlots = answer->eventSlots;
    m_drops.clear();
    for (const auto &drop : answer->dropSlots)
        m_drops.insert(drop.id, drop);
    for (const auto &drop : answer->dropSlots)
        show(drop, isActive() ? Occasion::News : Occasion::Missed);
    setDirty();
    co_return true;
}

void DropSlot::receive(const DropData &drop, const QString &source)
{
    if (drop.id.isEmpty()) {
        Log::error(u"DropReceived[%1] > Received null drop slot!"_s.arg(source), tag);
        return;
    }
    const auto status = drop.status == DropData::DropStatus::Collected ? u"collected"_s : u"collectable"_s;
    if (m_drops.contains(drop.id))
        Log::print(u"DropReceived[%1] > Drop Exists .. id[%2] [%3]"_s.arg(source, drop.id, status), tag);
    else
        Log::unicorn(u"DropReceived[%1] > Add new drop .. id[%2] [%3]"_s.arg(source, drop.id, status), tag);
    m_drops.insert(drop.id, drop);
    show(drop, Occasion::News);
    setDirty();
}

void DropSlot::show(const DropData &drop, Occasion occasion)
{
    if (drop.status != DropData::DropStatus::Collectable || m_shown.contains(drop.id))
        return;
    m_shown += drop.id;
    if (!drop.hasReward()) {
        Log::breadcrumb(u"Drop without a reward"_s, Records::write(drop));
        Log::error(u"DropSlot scene error: _dropData.Reward is null"_s, tag);
        start(collectDrop(drop), tag);
        return;
    }
    scenes().queuePopupScene(dropScene, occasion, {{u"dropData"_s, QVariant::fromValue(drop)}});
}

QCoro::Task<bool> DropSlot::askForAll()
{
    const bool isKnown = co_await loadDrops(); // first: only what is asked at once is asked anew
    co_return co_await reloadPlayer(app()) && isKnown;
}

QCoro::Task<Outcome> DropSlot::collectDrop(DropData drop)
{
    const auto won = drop.hasReward() ? QList{drop.reward} : QList<SerializedReward>();
    const auto &isInWallet = m_attempts.try_emplace(drop.id, app(), won).first->second;
    const auto collected = co_await ask<DropData>({"drop-slot/collect"}, {{"dropSlotId", drop.id}});
    if (!collected) {
        const auto isBooked = [&] {
            const auto held = m_drops.constFind(drop.id);
            return held != m_drops.constEnd() ? held->status == DropData::DropStatus::Collected : isInWallet();
        };
        co_return co_await settle(collected, [this] { return askForAll(); }, isBooked, won);
    }
    receive(*collected, u"Collect Request"_s);
    co_return won;
}

void DropSlot::openMainScene(const QStringList &)
{
    app().get<GamesManager>().playGame(gameSlug(), {{u"event"_s, name()}});
}

QList<Teaser> DropSlot::teasers() const
{
    return {{.type = Teaser::Type::Lobby, .view = u"dropslot/teaser/lobby teaser"_s}};
}
