/*
 * Turns the club's challenge into the values its screen shows, and runs the player's requests on
 * it: collecting a task, opening the vault and buying the missing keys. Clubs holds the challenge
 * itself. Each update of Clubs or of the golden slot rebuilds the view, the task's words and the
 * contributors, and then reports progress if the task's game is being played. The requests hand
 * their results to Clubs rather than to the view, and copy what they need before they wait, since
 * the challenge may change meanwhile.
 */
#include "clubchallenges.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "app/push/coreparsers.h"
#include "features/slots/goldenslot/goldenslot.h"
#include "features/slots/play/playscene.h"
#include "features/status/boosters/boosters.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/notifications.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using Phase = ClubChallenge::ChallengeStatus;
using Vault = ClubVault::VaultStatus;

namespace {

// The index counts the tasks that bear keys, from 0. Once the challenge has expired, the keys fill
// the marks from the left whatever the tasks say: with two keys, marks 0 and 1 show "key" and the
// rest "fail". Before that, a task that expired or was not open to the player is looked up by its
// key's position, which counts from 1. A collected task has its key, and others are still a
// preview.
QString keyState(const ClubChallenge &challenge, const ClubTask &task, int index)
{
    using enum ClubTask::TaskStatus;
    const auto &keys = challenge.vault.keys;
    bool isWon = task.status == Collected;
    if (challenge.status == Phase::Expired)
        isWon = index < keys.size();
    else if (task.status == Expired || task.status == Unauthorized)
        isWon = std::ranges::find(keys, index + 1, &ClubVaultKey::position) != keys.end();
    else if (!isWon)
        return u"preview"_s;
    return isWon ? u"key"_s : u"fail"_s;
}

// A mark sits where its task ends: the fourth of eight tasks gives 4 / 8 = 0.5. The size of the
// list before the new mark goes in is that mark's index among the keys.
QList<ClubKeyMark> keyMarks(const ClubChallenge &challenge)
{
    QList<ClubKeyMark> marks;
    int end = 0;
    for (const auto &task : challenge.tasks) {
        ++end;
        if (task.bearsKey())
            marks += {double(end) / double(challenge.tasks.size()), keyState(challenge, task, int(marks.size()))};
    }
    return marks;
}

// The safe has a button only when the challenge is over. A vault that is neither unlocked nor
// locked, such as a collected one, gets none.
QString safeAction(const ClubChallenge &challenge)
{
    if (challenge.status != Phase::Expired && challenge.status != Phase::Finished)
        return {};
    const auto vault = challenge.vault.status;
    return vault == Vault::Unlocked ? u"open"_s : vault == Vault::Locked ? u"buy"_s : QString();
}

} // namespace

ClubChallengeView ClubChallengeView::of(const ClubChallenge &challenge, bool hasGoldenSlot)
{
    // The phase's number is the index here, so the order must follow the enum's. The clamp keeps a
    // number outside 0 to 4 within the array.
    static const char *const titles[]{"running", "expired", "closing", "collected", "closing"};
    const auto phase = challenge.status;
    const auto &vault = challenge.vault;
    const auto *task = challenge.currentTask();
    // The share also picks the size of the safe: 3 of 8 tasks give int(1.5) + 1 = 2, and all of
    // them give 5, which is clamped to 4. Without tasks the share is 1, so the safe is at its
    // largest although the progress shown is 0.
    const auto share = challenge.taskTotal > 0 ? double(challenge.taskFinished) / challenge.taskTotal : 1.;
    const bool isEmptied = vault.status == Vault::Collected;
    const bool isOver = phase == Phase::Expired || phase == Phase::Finished;
    // The emptied vault has to be asked about first in "until", or a finished challenge would fall
    // through to closeAt. After the end a task is still shown while its reward can be collected;
    // otherwise the summary takes its place.
    ClubChallengeView view{.exists = challenge.exists(),
                           .titleKey
                           = u"clubs.challenge_task_title_"_s + QLatin1StringView(titles[std::clamp(int(phase), 0, 4)]),
                           .until = isOver && isEmptied  ? QDateTime()
                               : phase == Phase::Running ? challenge.expireAt
                               : phase == Phase::Closed  ? challenge.startAt
                                                         : challenge.closeAt,
                           .next = phase == Phase::Closed ? challenge.startAt : challenge.closeAt,
                           .progress = challenge.taskTotal > 0 ? share : 0,
                           .finished = challenge.taskFinished,
                           .total = challenge.taskTotal,
                           .failed = std::max(0, challenge.taskTotal - challenge.taskFinished),
                           .marks = keyMarks(challenge),
                           .keys = int(vault.keys.size()),
                           .totalKeys = vault.totalKeys,
                           .missingKeys = vault.missingKeys(),
                           .keyPrice = vault.unlockJokerPrice,
                           .safe = std::clamp(int(share * 4) + 1, 1, 4),
                           .safeButton = safeAction(challenge),
                           .chips = Format::toChipString(vault.chips()),
                           .showsTask = task && (phase == Phase::Running || (isOver && task->isCollectable()))};
    view.safePicture = u"clubs/challenge/vault/img_safe_%1"_s.arg(view.safe) + (isEmptied ? u"_open"_s : QString());
    if (challenge.activeBonus > 0)
        view.bonus = Format::number(challenge.activeBonus);
    // Without a current task the fields below keep their defaults: no game, no rewards and nothing
    // to collect.
    if (!task)
        return view;
    view.collectable = task->isCollectable();
    view.taskProgress = std::clamp(task->progress, 0, 100) / 100.;
    view.game = task->game;
    view.golden = task->isGoldenSlotUsable && hasGoldenSlot;
    view.rewards = task->rewards;
    return view;
}

ClubChallenges::ClubChallenges(App &app)
    : m_app(app), m_clubs(app.get<Clubs>()), m_collecting(new Action(app, this)), m_opening(new Action(app, this)),
      m_buying(new Action(app, this))
{
    connect(&m_clubs, &Clubs::updated, this, &ClubChallenges::update);
    connect(&app.get<GoldenSlot>(), &GoldenSlot::updated, this, &ClubChallenges::update);
    // The boosters need no rebuilt view, because boosterSpins() reads the inventory each time it
    // is asked.
    connect(&app.get<Boosters>(), &Boosters::updated, this, &ClubChallenges::changed);
}

void ClubChallenges::update()
{
    const auto needs = taskNeeds();
    const auto &challenge = m_clubs.challenge();
    const auto *task = challenge.currentTask();
    m_view = ClubChallengeView::of(challenge, needs.hasGoldenSlot);
    m_task = task ? ClubRules::describe(*task, needs) : QString();
    m_contributors.clear();
    // An id without a member card belongs to nobody in the club now and is left out.
    for (const auto &id : challenge.bestContributors) {
        if (const auto card = m_clubs.memberCard(id); !card.userId.isEmpty())
            m_contributors += card;
    }
    Q_EMIT changed();
    // This reads the view's golden flag, so the view must be rebuilt before it.
    tellProgress();
}

/// The club's screen would cover the game that the task is played in: there its quarters are told in one line.
void ClubChallenges::tellProgress()
{
    const auto *task = m_clubs.challenge().currentTask();
    // The fourth quarter is reached when the task can be collected, not by its percentage: 60
    // gives 2, and 100 is held at 99 and gives 3 until then.
    const int quarters = !task ? 0 : task->isCollectable() ? 4 : std::clamp(task->progress, 0, 99) / 25;
    const int taskId = task ? int(task->taskId) : 0;
    // The task and its quarters are stored before the checks that may return. So a new task only
    // sets the starting point, and quarters gained outside the game are not told later.
    const bool isSame = std::exchange(m_taskId, taskId) == taskId;
    const int before = std::exchange(m_quarters, quarters);
    const auto &play = m_app.get<PlayScene>();
    if (!isSame || quarters <= before || !play.isActive())
        return;
    // A task that accepts golden games also counts when it is played in the player's golden game,
    // not just in its own.
    const auto golden = m_view.golden ? m_app.get<GoldenSlot>().goldenGame() : QString();
    if (play.game() != task->game && play.game() != golden)
        return;
    const auto tell = [this, quarters] {
        auto &notices = m_app.get<Notifications>();
        const Notice notice{.view = u"clubs/progress"_s, .data = {{u"quarters"_s, quarters}}, .time = 6s};
        // This is asked when the delay is over, as a screen may have opened or closed over the
        // game meanwhile.
        if (quarters == 4 && m_app.get<PlayScene>().isUncovered())
            notices.showInstead(notice);
        else
            notices.show(notice);
    };
    const auto pause = m_app.get<CoreParsers>().delays.wallet;
    delayActionWithId(this, u"progress"_s, tell, pause); // the round that brought it is seen first
}

ClubRules::TaskNeeds ClubChallenges::taskNeeds() const
{
    // The functions hold references to the app's managers and look things up when they are called,
    // while hasGoldenSlot is fixed at this moment. A slug without a game gives an empty name.
    return {.text = [&texts = m_app.get<LocalizationManager>()](
                        const QString &key, const QVariantMap &values) { return texts.translated(key, values); },
            .hasText = [&texts = m_app.get<LocalizationManager>()](const QString &key) { return texts.keyExists(key); },
            .gameName =
                [&games = m_app.get<GamesManager>()](const QString &slug) {
                    const auto *game = games.game(slug);
                    return game ? game->title : QString();
                },
            .hasGoldenSlot = !m_app.get<GoldenSlot>().goldenGame().isEmpty()};
}

int ClubChallenges::boosterSpins() const
{
    // No active booster gives -1, which keeps "off" apart from a booster with 0 spins left.
    const auto booster = m_app.get<Boosters>().inventory().activeBooster(BoosterTypes::clubsChallengeBooster);
    return booster.exists() ? booster.spinCount : -1;
}

void ClubChallenges::startTask() const
{
    m_app.get<GamesManager>().playGame(m_view.game, {{u"event"_s, m_clubs.name()}});
}

void ClubChallenges::activateBooster() const
{
    m_app.get<Boosters>().openInventoryScene(BoosterTypes::clubsChallengeBooster);
}

QCoro::Task<Outcome> ClubChallenges::collectTask()
{
    const auto *task = m_clubs.challenge().currentTask();
    if (!task || !task->isCollectable()) {
        Log::error(u"The CurrentTask is not collectable! Task ID: %1"_s.arg(task ? task->taskId : 0), "clubs");
        co_return Outcome::cancelled();
    }
    // A copy, because the pointer leads into the club's challenge, which may be replaced during
    // the wait below.
    const auto wanted = *task;
    auto answer = co_await m_clubs.ask<ClubTask>({"clubs/user/task/rewards/collect"}, {{"taskId", wanted.taskId}});
    m_clubs.takeState(answer, [&] { m_clubs.setTask(*answer); });
    // The task counts as paid when no held task with its id can be collected any more, which
    // includes a task that is gone.
    const auto isPaid = [=, this] {
        return std::ranges::none_of(m_clubs.challenge().tasks, [&](const ClubTask &held) {
            return held.taskId == wanted.taskId && held.isCollectable();
        });
    };
    co_return co_await m_clubs.settled(answer, isPaid, wanted.rewards);
}

QCoro::Task<Outcome> ClubChallenges::collectVault()
{
    // Both are taken before the wait: the rewards to hand back at the end, and the start time to
    // recognise the same challenge by.
    const auto rewards = m_clubs.challenge().vault.rewards;
    const auto startAt = m_clubs.challenge().startAt;
    const auto answer = co_await m_clubs.ask<ClubVault>({"clubs/user/vault/collect"});
    if (!answer)
        co_return co_await m_clubs.settled(
            answer, [this] { return m_clubs.challenge().vault.status == ClubVault::VaultStatus::Collected; }, rewards);
    // The signal comes before the new state, so the vault is not shown as emptied until the pause
    // is over.
    Q_EMIT vaultOpened();
    co_await m_app.scope().delay(2500ms); // the door swings, then they fly
    if (m_clubs.challenge().startAt == startAt) // else the next one has begun meanwhile
        m_clubs.setVault(*answer);
    co_return rewards;
}

QCoro::Task<Outcome> ClubChallenges::unlockVault()
{
    const int price = m_clubs.challenge().vault.unlockJokerPrice;
    // If the bailout takes over, nothing is sent: the scene closes and the action ends as
    // cancelled.
    if (m_app.get<UserData>().tryJokerBailout(price)) {
        m_app.get<ScenesManager>().closeScene(u"clubs/scenes/buymissingkeys"_s);
        co_return Outcome::cancelled();
    }
    auto answer = co_await m_clubs.ask<ClubVault>({"clubs/user/vault/unlock"}, {{"unlockJokerPrice", price}});
    m_clubs.takeState(answer, [&] { m_clubs.setVault(*answer); });
    // Anything but Locked will do, since a vault that has moved on to Collected was unlocked as
    // well.
    co_return co_await m_clubs.settled(
        answer, [this] { return m_clubs.challenge().vault.status != ClubVault::VaultStatus::Locked; });
}
