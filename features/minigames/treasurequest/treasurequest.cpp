#include "treasurequest.h"

#include "app/player/userdata.h"
#include "boardfields.h"
#include "features/minigames/common/leftovers.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/playersplace.h"

using namespace Qt::StringLiterals;

static const auto scenesFolder = u"treasurequest/scenes/"_s;
static const auto gameScene = u"treasurequest/scenes/gamescene"_s;

namespace EndPoints {
constexpr auto getLatestGameInfo = "board-game2/game/get";
constexpr auto runPendingGame = "board-game2/game/run";
constexpr auto diceRoll = "board-game2/game/dice/roll";
constexpr auto diceBuy = "board-game2/game/dice/roll/buy";
constexpr auto collectDiceRewards = "board-game2/game/dice/rewards/collect";
constexpr auto collectFieldReward = "board-game2/game/field/reward/collect";
constexpr auto collectFinalReward = "board-game2/game/collect";
} // namespace EndPoints

TreasureQuest::TreasureQuest(App &app) : BaseEvent(app, u"board-game"_s)
{
    onLineReturned(app, this, [this] { start(catchUp()); });
    new Leftovers(app, *this, u"treasurequest"_s, u"treasurequest/tile"_s, [this] { return m_data.amountThrows; });
}

QCoro::Task<bool> TreasureQuest::activate()
{
    on(u"_user_board-game2"_s, [this](const Json &payload) {
        if (!payload.isObject())
            return;
        m_data.merge(payload);
        setDirty();
    });
    // Without its data the event is there all the same: a message brings them, or the next opening.
    co_await load(m_data, {EndPoints::getLatestGameInfo});
    co_return true;
}

void TreasureQuest::deactivate()
{
    if (!isWanted())
        leave();
}

/// Closes the board before its popups, because it would open them again.
void TreasureQuest::leave()
{
    scenes().closeScene(gameScene);
    for (const auto *layer : {"RewardLayer", "FinalRewardLayer", "NextStageLayer", "BuyDiceLayer", "NoDiceLayer"})
        scenes().closeScene(scenesFolder + QLatin1StringView(layer));
}

/// Reads the game anew, but not the throw that the player is just watching.
QCoro::Task<> TreasureQuest::catchUp()
{
    const auto game = co_await read<Json>({EndPoints::getLatestGameInfo});
    if (!game)
        co_return;
    m_data.merge(game.value);
    setDirty();
}

QList<Teaser> TreasureQuest::teasers() const
{
    return {{.type = Teaser::Type::Tab, .view = u"treasurequest/teaser/tab teaser"_s},
            {.type = Teaser::Type::Game, .view = u"treasurequest/ingame/gameview teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"treasurequest/teaser/featureteaser/eventbar teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"treasurequest/teaser/featureteaser/eventfeature teaser"_s}};
}

TreasureField TreasureQuest::field(int index) const
{
    const auto fields = treasureBoard()["fields"];
    const auto treasure = fields.size() - 1;
    const bool isWon = m_data.isCollectable() && index == m_data.fieldPosition;
    const auto last = m_data.isRunning() ? treasure - 1 : treasure;
    const auto field = fields.at(isWon ? treasure : std::clamp<qsizetype>(index, 0, last));
    return {.place = {field["x"].toReal(), field["y"].toReal()},
            .blink = field["blink"].toText(),
            .walk = field["walk"].toText(),
            .ambient = field["ambient"].toText()};
}

QString TreasureQuest::staySound(const QList<int> &way)
{
    if (way.isEmpty())
        return {};
    const auto fields = treasureBoard()["fields"];
    const auto last = fields.at(std::clamp<qsizetype>(way.last(), 0, fields.size() - 1));
    return last["stay"][jumpType(way, int(way.size()) - 1)].toText();
}

void TreasureQuest::openMainScene(const QStringList &)
{
    if (app().get<UserData>().level() >= activateLevel())
        openGameScene();
}

void TreasureQuest::openLayer(QStringView name, const QVariantMap &parameter)
{
    const auto address = scenesFolder + name.toString();
    if (!scenes().isSceneOpen(address))
        scenes().showPopupScene(address, parameter);
}

void TreasureQuest::openRewardLayer()
{
    openLayer(u"RewardLayer",
              {{u"rewards"_s, QVariant::fromValue(m_data.waitingRewards())}, {u"type"_s, int(m_data.rewardType())}});
}

QCoro::Task<Outcome> TreasureQuest::openGame()
{
    const PlayersPlace place(app());
    if (!co_await load(m_data, {EndPoints::getLatestGameInfo}))
        co_return false;
    if (!isActive() || place.isLeft())
        co_return Outcome::cancelled();
    if (!scenes().isSceneOpen(gameScene))
        scenes().showOverlayScene(gameScene);
    co_return m_data.status() != TreasureQuestData::Pending || co_await runNextStage();
}

QCoro::Task<Outcome> TreasureQuest::change(const char *path, std::function<bool()> isDone)
{
    const auto changed = co_await act(m_data, {.path = path, .handleBadConnection = false});
    co_return co_await settle(changed, [this] { return load(m_data, {EndPoints::getLatestGameInfo}); }, isDone);
}

QCoro::Task<bool> TreasureQuest::runNextStage()
{
    const auto runs = co_await act(m_data, {EndPoints::runPendingGame});
    if (runs.overtaken)
        co_await load(m_data, {EndPoints::getLatestGameInfo});
    if (m_data.isRunning() && isActive() && scenes().isSceneOpen(gameScene))
        openNextStageLayer();
    co_return bool(runs);
}

QCoro::Task<Outcome> TreasureQuest::sendDiceRoll()
{
    if (m_data.status() == TreasureQuestData::Pending) {
        if (!co_await runNextStage())
            co_return false;
        co_return Outcome::cancelled(); // the player has to see the new stage first
    }
    const int throws = m_data.amountThrows;
    const auto thrown = co_await act(m_data, {.path = EndPoints::diceRoll, .handleBadConnection = false});
    const auto outcome = co_await settle(
        thrown, [this] { return load(m_data, {EndPoints::getLatestGameInfo}); },
        [=, this] { return m_data.amountThrows < throws; });
    if (thrown) { // whatever is newer needn't tell of this throw
        const auto own = Records::read<TreasureQuestData>(thrown.at("data"));
        m_data.rolledDices = own.rolledDices;
        m_data.movement = own.movement;
        setDirty();
    }
    co_return outcome;
}

QCoro::Task<Outcome> TreasureQuest::sendDiceBuy()
{
    if (isOver())
        co_return Outcome::failed(u"div.event_over"_s);
    if (app().get<UserData>().tryJokerBailout(m_data.jokerThrowCosts))
        co_return Outcome::cancelled();
    const int throws = m_data.amountThrows;
    co_return co_await change(EndPoints::diceBuy, [=, this] { return m_data.amountThrows > throws; });
}

/// One after the other, so that the newer answer counts.
QCoro::Task<Outcome> TreasureQuest::sendCollectRewards()
{
    const auto isDicePaid = [this] { return !(m_data.rewardType() & TreasureQuestData::DiceReward); };
    const auto isFieldPaid = [this] { return !(m_data.rewardType() & TreasureQuestData::FieldReward); };
    auto won = m_data.wonByDice();
    if (!isDicePaid()) {
        if (const auto dice = co_await change(EndPoints::collectDiceRewards, isDicePaid); !isDone(dice))
            co_return dice;
    }
    if (isFieldPaid())
        co_return won;
    const auto fromField = m_data.fieldReward;
    if (const auto field = co_await change(EndPoints::collectFieldReward, isFieldPaid); !isDone(field)) {
        app().get<RewardHelper>().fly(won); // these are paid
        co_return field;
    }
    co_return won += fromField;
}

QCoro::Task<Outcome> TreasureQuest::sendCollectFinalReward()
{
    const auto treasure = m_data.finalRewards;
    // A paid treasure closes its stage. An expired one is closed as well, but wasn't paid.
    const auto paid = co_await change(EndPoints::collectFinalReward, [this] {
        return !m_data.isCollectable() && m_data.status() != TreasureQuestData::Expired;
    });
    if (!isDone(paid))
        co_return paid;
    // If the next stage fails to begin, it does so with the next throw or the next opening. The treasure is paid in any
    // case.
    if (now() < endTime())
        co_await runNextStage();
    co_return treasure;
}
