/*
 * Keeps the rows of the club's chat in step with the messages that Clubs holds, and sends what the
 * player does there: posting, pinning, collecting a reward and loading older pages. These requests
 * change the messages in Clubs, not the rows; update() then builds the rows from them, with a
 * cache by message id. A timer drops that cache when shared chips run out. A post adds no message
 * itself but waits for it to come by push, and texts whose fate is unclear are watched for by
 * later updates.
 */
#include "clubchat.h"

#include "app/backend/api.h"
#include "assets/assetmanager.h"
#include "challenge/clubchallenges.h"
#include "framework/features/settle.h"
#include "framework/scenes/notifications.h"
#include "framework/texts/localization.h"

#include <QSet>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

ClubChat::ClubChat(App &app) : m_app(app), m_clubs(app.get<Clubs>()), m_pinning(new Action(app, this))
{
    m_nextChange.setSingleShot(true);
    connect(&m_nextChange, &QTimer::timeout, this, &ClubChat::updateAll);
    connect(this, &ClubChat::filtersChanged, this, &ClubChat::update);
    connect(&m_clubs, &Clubs::messagesChanged, this, &ClubChat::update);
    connect(&m_clubs, &Clubs::updated, this, [this] {
        const auto language = m_app.get<LocalizationManager>().localeLong();
        // Rows are worded in the player's language and depend on the challenge, so a change of
        // either makes the cached ones stale. Other updates of the club leave them as they are.
        if (const QPair basis(language, m_clubs.challenge()); std::exchange(m_basis, basis) != basis)
            updateAll();
    });
}

void ClubChat::updateAll()
{
    m_known.clear();
    update();
}

ClubChatRow ClubChat::rowOf(const ClubMessage &message, const ClubChatRows::Needs &needs)
{
    auto &known = m_known[message.messageId];
    const auto until = known.row.until; // of shared chips, which nobody waits for while news are out of sight
    const bool isOver = until.isValid() && until <= needs.now;
    // An empty key means that the entry was created just now by the lookup. Otherwise a row is
    // built again when its time has run out or its message differs from the one it was made of.
    if (known.row.key.isEmpty() || isOver || known.message != message)
        known = {message, ClubChatRows::rowOf(message, needs)};
    return known.row;
}

void ClubChat::update()
{
    // A post that was reported as failed may have reached the club after all. Once it turns up,
    // this is signalled and the text is no longer watched for.
    m_unheard.removeIf([this](const auto &words) {
        const bool isThere = isPosted(words.key(), words.value());
        if (isThere)
            Q_EMIT arrived(words.key());
        return isThere;
    });
    const auto &world = m_clubs.world();
    const auto &texts = m_app.get<LocalizationManager>();
    const auto &assets = m_app.get<AssetManager>();
    const auto now = m_clubs.serverTime();
    // It refers to locals and to the club's state, so it must not be kept beyond this call.
    const ClubChatRows::Needs needs{
        .tasks = m_app.get<ClubChallenges>().taskNeeds(),
        .hasText = [&](const QString &key) { return texts.keyExists(key); },
        .hasPicture
        = [&](const QString &address) { return assets.doesAddressableExist(address, Asset::Type::Picture); },
        .ranks = m_clubs.allRanks(),
        .challenge = &world.challenge,
        .now = now};
    const auto pinned = std::ranges::find_if(world.messages, &ClubMessage::pinned);
    // The pinned message is shown whatever the filters hide from the list.
    const auto shownPin = pinned == world.messages.end() ? ClubChatRow() : rowOf(*pinned, needs);
    const auto rows = ClubChatRows::rowsOf(world.messages, [&](const ClubMessage &message) {
        const bool isShown = message.isSystem() ? m_showsNews : m_showsPosts;
        return isShown ? std::optional(rowOf(message, needs)) : std::nullopt;
    });
    const bool isSamePin = std::exchange(m_pinned, shownPin) == shownPin;
    // The rows are set first in this condition, because && would skip them when the pin has
    // changed.
    const bool isSame = !m_rows.setRows(rows) && isSamePin;
    waitForGifts(now); // again when nothing has changed: a timer can be early
    if (isSame)
        return;
    Q_EMIT rowsChanged();
    const auto last = world.messages.isEmpty() ? ClubMessage() : world.messages.last();
    // The newest id is remembered, so one message is not heard again when the filters change. The
    // player's own posts stay silent.
    if (std::exchange(m_newest, last.messageId) != last.messageId && last.isNew && last.userId != m_clubs.userId())
        Q_EMIT heard();
}

/// Shared chips are there for a time, and some only after a while.
void ClubChat::waitForGifts(const QDateTime &now)
{
    constexpr qint64 aDay = 24 * 3'600'000;
    auto next = aDay;
    for (const auto &row : m_rows.rows()) {
        // Chips that end in 5000 ms wake the timer after 5200, so that their time has surely
        // passed. Without any such row it wakes after a day.
        if (row.until.isValid() && row.until > now)
            next = std::min(next, now.msecsTo(row.until) + 200);
    }
    m_nextChange.start(std::chrono::milliseconds(next));
}

QString ClubChat::fitting(const QString &text) const
{
    return ClubRules::shortened(text, ClubsConfig::chatMaxCharacters);
}

void ClubChat::postMessage(const QString &text)
{
    // The text is shortened before it is sent, so that the comparison with the pushed message is
    // made on the same words.
    if (!text.trimmed().isEmpty())
        start(post(fitting(text)));
}

bool ClubChat::isPosted(const QString &text, const QSet<int> &others) const
{
    // The same words may have been posted before, so messages whose ids are in the given set do
    // not count.
    return std::ranges::any_of(m_clubs.world().messages, [&](const ClubMessage &message) {
        return message.userId == m_clubs.userId() && message.text == text && !others.contains(message.messageId);
    });
}

/// The message itself comes by push, as everybody's do.
QCoro::Task<> ClubChat::post(QString text)
{
    // These are the ids held before the first attempt. If the same text is tried again after an
    // unclear failure, the old set is used, so a late arrival of the first attempt counts as
    // success too.
    auto known = m_unheard.value(text);
    if (known.isEmpty()) {
        for (const auto &message : m_clubs.world().messages)
            known += message.messageId;
    }
    const auto isThere = [=, this] { return isPosted(text, known); };
    const auto reply
        = co_await m_clubs.send({.path = "clubs/user/message/post", .handleBadConnection = false, .force = true},
                                {{"text", text}, {"pinned", false}});
    // The list is checked once more after settling, as the push may have come in the meantime.
    if (isDone(co_await m_clubs.settled(reply, isThere)) || isThere())
        co_return;
    // A refused post will not turn up later, so just the unclear failures are watched for.
    if (!isRefused(reply))
        m_unheard[text] = known;
    m_app.get<Notifications>().showFailure(u"clubs.chat_not_sent"_s);
    Q_EMIT returned(text);
}

/// When the page begins. A pinned message can be older than that.
static qint64 beginningOf(const QList<ClubMessage> &messages)
{
    // False sorts before true, so a pinned message decides only if all are pinned. With one pinned
    // at 100 and others at 300 and 400, the page begins at 300.
    const auto age = [](const ClubMessage &message) { return std::pair(message.pinned, message.created); };
    return messages.isEmpty() ? 0 : std::ranges::min(messages, {}, age).created;
}

static bool isAmong(const QList<ClubMessage> &messages, const ClubMessage &message)
{
    return std::ranges::find(messages, message.messageId, &ClubMessage::messageId) != messages.end();
}

QCoro::Task<Outcome> ClubChat::pin(int messageId)
{
    const auto isPinnedNow = [=, this] {
        return std::ranges::any_of(m_clubs.world().messages, [messageId](const ClubMessage &message) {
            return message.messageId == messageId && message.pinned;
        });
    };
    // The state before the request decides between pinning and unpinning, and a failed answer is
    // settled by whether it has flipped since.
    const bool isPinned = isPinnedNow();
    const auto answer = co_await m_clubs.ask<QList<ClubMessage>>(
        {.path = isPinned ? "clubs/user/message/unpin" : "clubs/user/message/pin", .at = "data/messages"},
        {{"messageId", messageId}});
    if (!answer)
        co_return co_await m_clubs.settled(answer, [=] { return isPinnedNow() != isPinned; });
    // The answer has the latest page. Older ones stay, for somebody may be reading them, and so do those that have come
    // since it was sent.
    const int latest = answer->isEmpty() ? 0 : std::ranges::max(*answer, {}, &ClubMessage::messageId).messageId;
    QList<ClubMessage> older, newer;
    // Held messages are copies here, as their pin may change. One that lies within the span of the
    // answer but is missing from it is dropped.
    for (auto held : m_clubs.world().messages) {
        if (isAmong(*answer, held))
            continue;
        if (held.messageId > latest) {
            newer += held;
        } else if (held.created < beginningOf(*answer)) {
            // The answer says nothing about older messages, so their pins are worked out here:
            // just the message pinned now keeps one, and after unpinning none does.
            held.pinned = !isPinned && held.messageId == messageId;
            older += held;
        }
    }
    m_clubs.setMessages(older + *answer + newer);
    co_return true;
}

Action *ClubChat::collecting(int messageId)
{
    // The reference is to the map's own slot, so a new action is stored there and later calls for
    // this message get the same one.
    auto *&action = m_collecting[messageId];
    if (!action)
        action = new Action(m_app, this);
    return action;
}

QCoro::Task<Outcome> ClubChat::collectReward(int messageId)
{
    const auto answer
        = co_await m_clubs.ask<ClubMessage>({"clubs/user/message/rewards/collect"}, {{"messageId", messageId}});
    if (answer) {
        m_clubs.replaceMessage(*answer);
        co_return answer->rewards;
    }
    // The message is looked up afresh at each call, because the list may be replaced while the
    // request settles. One that is gone gives an empty message, which does not pass as paid.
    const auto held = [=, this] {
        const auto &messages = m_clubs.world().messages;
        const auto found = std::ranges::find(messages, messageId, &ClubMessage::messageId);
        return found == messages.end() ? ClubMessage() : *found;
    };
    const auto isPaid = [=] { return held().rewardStatus == ClubMessage::MessageRewardStatus::Collected; };
    // The whole club comes with its newest messages only, and would throw the reader back to them.
    auto outcome = co_await settle(answer, [=, this] { return renewMessages(held().created); }, isPaid);
    if (isDone(outcome))
        outcome.rewards = held().rewards;
    co_return outcome;
}

QCoro::Task<bool> ClubChat::renewMessages(qint64 latest)
{
    const auto answer = co_await m_clubs.read<QList<ClubMessage>>(
        {"clubs/user/messages/get"},
        {{"createdBefore", latest + 1}, {"limit", m_clubs.world().config.messageReadLimit}});
    for (const auto &message : answer.value)
        m_clubs.replaceMessage(message);
    co_return bool(answer);
}

void ClubChat::loadMoreMessages()
{
    // One page loads at a time, and without messages there is no beginning to load from.
    if (!m_loading && !m_clubs.world().messages.isEmpty())
        start(loadPage());
}

void ClubChat::setLoading(bool loading)
{
    m_loading = loading;
    Q_EMIT loadingChanged();
}

QCoro::Task<> ClubChat::loadPage()
{
    setLoading(true);
    // If the player has changed clubs by the time the answer is here, the page is thrown away.
    const auto club = m_clubs.myClub().uuid;
    const auto earliest = beginningOf(m_clubs.world().messages);
    const auto answer = co_await m_app.get<ApiManager>().ask<QList<ClubMessage>>(
        {"clubs/user/messages/get"}, {{"createdBefore", earliest}, {"limit", m_clubs.world().config.messageReadLimit}});
    auto older = answer.value;
    // A pinned message may be held already although it is older than the page, and would appear
    // twice.
    older.removeIf([&](const ClubMessage &message) { return isAmong(m_clubs.world().messages, message); });
    if (!older.isEmpty() && m_clubs.myClub().uuid == club)
        m_clubs.setMessages(older + m_clubs.world().messages);
    // The loading flag stays up during this pause, which holds back the next page even if the
    // reader keeps scrolling.
    co_await m_app.scope().delay(2s);
    setLoading(false);
}
