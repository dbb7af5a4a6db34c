#include "useractions.h"

#include "app/session/session.h"
#include "foundation/log.h"
#include "framework/features/settle.h"

using namespace Qt::StringLiterals;

static const auto userActionsType = u"user-actions"_s;

/// In the order of UserAction.
static const QStringList actionNames{QString(),
                                     u"incentive-layer"_s,
                                     u"welcome-mrl2-layer"_s,
                                     u"address-layer-non-pay"_s,
                                     u"address-layer-low-pay"_s,
                                     u"address-layer-mid-pay"_s,
                                     u"address-layer-high-pay"_s,
                                     u"xmas23"_s};

UserActionConfig UserActionConfig::of(const EventConfigResponseData &event)
{
    if (event.eventType != userActionsType)
        return {};
    const auto settings = event.settings.isText() ? Json::parse(event.settings.toText().toUtf8()) : event.settings;
    return {.action = UserAction(qMax(0, actionNames.indexOf(event.subType))),
            .outcome = settings["outcome"].toText(),
            .showLayerInSec = int(settings["showLayerInSec"].toInteger()),
            .intervalDays = int(settings["intervalDays"].toInteger())};
}

LotteryResult UserActionConfig::lotteryResult() const
{
    return outcome == u"win" ? LotteryResult::Win : outcome == u"lose" ? LotteryResult::Lose : LotteryResult::None;
}

UserActions::UserActions(App &app) : BaseEvent(app, userActionsType) { }

bool UserActions::isEvent(const EventConfigResponseData &config) const
{
    return config.eventType == userActionsType;
}

QCoro::Task<Reply> UserActions::request(Endpoint endpoint, UserAction action, Json rewardGroupId)
{
    const auto reply
        = co_await send(endpoint, {{"action", actionNames[qToUnderlying(action)]}, {"rewardGroupId", rewardGroupId}});
    if (reply) {
        m_response = Records::read<ActionResponse>(reply.json["data"]);
        setDirty();
    }
    co_return reply;
}

QCoro::Task<bool> UserActions::sendStatusRequest(UserAction action)
{
    co_return bool(co_await request({.path = "user-actions/status", .force = true}, action));
}

QCoro::Task<Outcome> UserActions::sendPerformRequest(UserAction action, std::optional<int> rewardGroupId)
{
    const auto reply
        = co_await request({"user-actions/perform"}, action, rewardGroupId ? Json(*rewardGroupId) : Json());
    const auto outcome = co_await settle(
        reply, [=, this] { return sendStatusRequest(action); }, [this] { return m_response.userParticipated; });
    if (isDone(outcome))
        reloadTeasers();
    else
        Log::unicorn(u"Collect reward failed: "_s + reply.error.message);
    co_return outcome;
}

void UserActions::reloadTeasers()
{
    app().get<Session>().reload(true);
}

QCoro::Task<Outcome> UserActions::openLottery()
{
    UserActionConfig lottery; // several actions may run at once
    for (const auto &event : configs()) {
        if (const auto action = UserActionConfig::of(event); action.action == UserAction::Xmas23)
            lottery = action;
    }
    if (lottery.action == UserAction::None)
        co_return Outcome::cancelled();
    if (!co_await sendStatusRequest(UserAction::Xmas23))
        co_return false;
    switch (lottery.lotteryResult()) {
    case LotteryResult::Win:
        co_return Outcome::leadsTo(u"xmaslottery/scenes/winscene"_s);
    case LotteryResult::Lose:
        co_return Outcome::leadsTo(u"xmaslottery/scenes/losescene"_s);
    case LotteryResult::None:
        break;
    }
    Log::warning(u"Unknown LotteryResult: "_s + lottery.outcome);
    co_return Outcome::cancelled();
}
