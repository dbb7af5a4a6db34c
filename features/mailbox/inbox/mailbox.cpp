#include "mailbox.h"

#include "app/start/config.h"
#include "foundation/log.h"
#include "foundation/richtext.h"
#include "framework/features/linereturned.h"
#include "framework/links/mailboxcommands.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/notifications.h"
#include "framework/texts/localization.h"
#include "services/kpimanager.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

/// So long a collect waits for its push, which is lost when the line is down.
constexpr auto pushPatience = 5s;

const auto mailboxScreen = u"mailbox/scenes/main"_s;
const auto collectScreen = u"mailbox/scenes/collect"_s;

QList<Json::Member> entityOf(const MailboxMessage &message)
{
    return {{"id", message.number}, {"messageType", message.internalType}};
}

/// Logs which step has failed: reading the template, or the message itself.
void report(const MailboxReading &reading, const Json &wire, const QString &templateStep, const QString &step)
{
    const auto id = u"ID:%1"_s.arg(wire["id"].toInteger());
    Log::unicorn(reading.inTemplate ? u"%1 %2 Errpr:%3"_s.arg(templateStep, id, reading.error)
                                    : u"%1 ERROR %2"_s.arg(step, id));
    Log::trace(reading.inTemplate ? templateStep : step, id + u" Error Stack: "_s + reading.error);
}

} // namespace

Mailbox::Mailbox(App &app) : BaseFeature(app, u"mailbox"_s), m_store(this)
{
    connect(&m_store, &MailboxStore::changed, this, &Mailbox::setDirty);
    connect(&scenes(), &ScenesManager::sceneRemoved, this, &Mailbox::showNextGift, Qt::QueuedConnection);
    onLineReturned(app, this, [this] { start(requestInitData()); });
}

QCoro::Task<bool> Mailbox::initialize()
{
    on(u"_user_mailbox"_s, [this](const Json &payload) { hear(payload["event"].toText(), payload); });
    on(u"_broadcast_mailbox"_s, [this](const Json &payload) {
        const auto event = payload["event"].toText();
        hear(event == u"broadcast-received" ? u"asking-for-ack"_s : event, payload);
    });
    co_return true; // the lobby doesn't wait for the mail
}

void Mailbox::onHeartbeat(const Heartbeat &)
{
    if (isActive() && !m_loaded)
        start(requestInitData());
}

QCoro::Task<> Mailbox::requestInitData()
{
    const auto known = m_store.messages();
    const auto reply = co_await BaseFeature::read<Json>({.path = "mailbox/get", .at = ""});
    if (!reply)
        co_return;
    QSet<int> held;
    for (const auto &wire : reply.at("data/messages"))
        held += idOf(wire);
    for (const auto &message : known) { // the push that takes a letter back may have been missed
        if (!held.contains(message.id) && !isCollecting(message.id))
            m_store.remove(message.id);
    }
    for (const auto &wire : reply.at("data/messages")) {
        if (const auto reading = readMessage(wire))
            m_store.add(reading.message);
        else
            report(reading, wire, u"MailBoxParseError"_s, u"UpdateFromInitData"_s);
    }
    m_loaded = true;
    setDirty();
}

QList<Teaser> Mailbox::teasers() const
{
    if (!m_loaded)
        return {};
    return {{.type = Teaser::Type::Bar, .view = u"mailbox/prefabs/bar teaser"_s}};
}

bool Mailbox::newMessageAvailable() const
{
    return std::ranges::any_of(m_store.messages(),
                               [](const auto &message) { return !message.alreadyRead && !message.deleting; });
}

MailboxWords Mailbox::words(const MailboxMessage &message, const QString &language) const
{
    const auto &texts = app().get<LocalizationManager>();
    const auto translate = [&texts](const QString &line) {
        return RichText::plain(texts.keyExists(line) ? texts.translated(line) : RichText::trusted(line));
    };
    return wordsOf(message, {texts.culture(), language, texts.appName(), translate});
}

void Mailbox::showMessages()
{
    app().get<KpiManager>().track(KpiManager::IgmButtonFirstClick);
    openMainScene({});
}

void Mailbox::openMainScene(const QStringList &)
{
    scenes().showPopupScene(mailboxScreen);
}

void Mailbox::runAction(int id)
{
    if (const auto message = m_store.find(id))
        app().get<MailboxCommands>().run(message->mobileEmitterType, message->mobileEmitterParams);
}

QCoro::Task<> Mailbox::requestToSetMessageToRead(int id)
{
    const auto message = m_store.find(id);
    if (!message || message->alreadyRead)
        co_return;
    if (co_await send({"mailbox/read"}, {{"entities", Json::array({Json::object(entityOf(*message))})}}))
        m_store.change(id, [](auto &stored) { stored.alreadyRead = true; });
}

int Mailbox::idOf(const Json &wire) const
{
    return m_store.idOf(int(wire["id"].toInteger()), wire["messageType"].toText());
}

bool Mailbox::isCollecting(int id) const
{
    const auto message = m_store.find(id);
    return message && message->collecting;
}

QCoro::Task<> Mailbox::requestToCollectRewards(int id)
{
    const auto message = m_store.find(id);
    if (!message || !message->hasGift() || message->collecting)
        co_return;
    read(id);
    m_awaitedGifts += id;
    m_store.change(id, [](auto &stored) { stored.collecting = true; });
    if (co_await send({"mailbox/collect"}, entityOf(*message)))
        co_await app().scope().delay(pushPatience);
    const bool isKnown = co_await lookForCollected(id); // also after a failure: only the answer may have been lost
    if (!isCollecting(id))
        co_return;
    m_store.change(id, [](auto &stored) { stored.collecting = false; });
    app().get<Notifications>().showFailure(isKnown ? QString() : u"div.no_answer"_s);
}

QCoro::Task<bool> Mailbox::lookForCollected(int id)
{
    if (!isCollecting(id))
        co_return true;
    const auto reply = co_await BaseFeature::read<Json>({.path = "mailbox/get", .at = ""});
    for (const auto &wire : reply.at("data/messages")) {
        if (idOf(wire) == id && wire["meta"]["collected"])
            onRewardsCollected(id, wire["rewards"]);
    }
    co_return bool(reply);
}

QCoro::Task<bool> Mailbox::confirmDeletion(MailboxMessage message)
{
    const auto warning = !message.hasGift() ? u"mailbox.delete_message"_s
        : message.rewards.size() == 1       ? u"mailbox.delete_message_with_reward"_s
                                            : u"mailbox.delete_message_with_reward_plural"_s;
    // When a gift would be lost with the letter, the main button is the one that keeps it.
    const auto keep = text(u"mailbox.keep"_s);
    const auto drop = text(u"mailbox.delete"_s);
    const auto answer = co_await Confirmation::ask(app(),
                                                   {.icon = message.hasGift() ? u"icons/gift"_s : u"mailbox/bin"_s,
                                                    .headline = text(u"mailbox.delete_question"_s),
                                                    .description = text(warning),
                                                    .confirmButton = message.hasGift() ? keep : drop,
                                                    .cancelButton = message.hasGift() ? drop : keep,
                                                    .cancelLoses = message.hasGift()});
    co_return answer == (message.hasGift() ? Confirmation::Button::Cancel : Confirmation::Button::Confirm);
}

QCoro::Task<> Mailbox::requestToDeleteMessage(int id)
{
    const auto message = m_store.find(id);
    if (!message || message->deleting || !co_await confirmDeletion(*message) || !m_store.find(id))
        co_return;
    m_store.change(id, [](auto &stored) { stored.deleting = true; });
    if (co_await send({"mailbox/delete"}, entityOf(*message)) || !m_store.find(id))
        co_return;
    m_store.change(id, [](auto &stored) { stored.deleting = false; });
    app().get<Notifications>().showFailure({});
}

std::chrono::milliseconds Mailbox::acknowledgementDelay(bool live, double chance)
{
    return live ? 30s + std::chrono::milliseconds(qRound(30'000 * chance)) : 500ms;
}

QCoro::Task<> Mailbox::acknowledge(qint64 id)
{
    co_await app().scope().delay(
        acknowledgementDelay(app().get<Config>().isLive(), QRandomGenerator::global()->generateDouble()));
    co_await unasked([=, this] { return send({"mailbox/ack"}, {{"id", id}}); });
}

void Mailbox::hear(const QString &event, const Json &payload)
{
    const auto told = [&](const char *key, std::initializer_list<QStringView> events) {
        return std::ranges::count(events, event) > 0 ? payload[key] : Json();
    };
    const auto either = [](const Json &personal, const Json &broadcast) { return personal ? personal : broadcast; };

    if (const auto wire
        = either(told("message", {u"message-received"}), told("broadcast", {u"broadcast-state-received"})))
        onMessageReceived(wire);
    if (const auto wire = either(told("message", {u"message-updated"}), told("broadcast", {u"broadcast-updated"})))
        onMessageUpdate(wire);
    if (const auto id = either(told("messageId", {u"message-deleted", u"message-hard-deleted"}),
                               told("broadcastId", {u"broadcast-state-deleted", u"broadcast-hard-deleted"})))
        onMessageDeleted(int(id.toInteger()));
    if (const auto id = told("broadcast", {u"asking-for-ack"})["id"])
        start(acknowledge(id.toInteger()));
    if (told("id", {u"rewards-collected"}))
        onRewardsCollected(idOf(payload), payload["rewards"]);
}

void Mailbox::onMessageReceived(const Json &wire)
{
    if (const auto reading = readMessage(wire))
        m_store.add(reading.message);
    else
        report(reading, wire, u"BroadcastStateReceivedResponse"_s, u"UpdateFromReceiveData"_s);
}

void Mailbox::onMessageUpdate(const Json &wire)
{
    m_store.change(idOf(wire), [&](MailboxMessage &stored) {
        if (const auto reading = readMessage(wire, stored))
            stored = reading.message;
        else
            report(reading, wire, u"BroadcastUpdatedResponse"_s, u"UpdateFromUpdateData"_s);
    });
}

void Mailbox::onMessageDeleted(int number)
{
    if (std::ranges::count(m_store.messages(), number, &MailboxMessage::number) > 1)
        start(requestInitData()); // which of them isn't told
    else
        m_store.remove(m_store.idOf(number, {}));
}

void Mailbox::onRewardsCollected(int id, const Json &rewards)
{
    m_store.change(id, [this](auto &stored) {
        stored.collecting = false;
        stored.collectedAt = now().toLocalTime();
    });
    if (!m_awaitedGifts.remove(id) || !rewards.isArray() || rewards.isEmpty())
        return;
    const QVariantMap gift{{u"letter"_s, id}, {u"rewards"_s, rewards.toVariant()}};
    if (!scenes().isSceneOpen(mailboxScreen)) // he may be in the middle of a round
        return scenes().queuePopupScene(collectScreen, Occasion::News, gift);
    m_giftsToShow += gift;
    showNextGift();
}

/// Above the mailbox, one after the other.
void Mailbox::showNextGift()
{
    if (!m_giftsToShow.isEmpty() && !scenes().isSceneOpen(collectScreen))
        scenes().showPopupScene(collectScreen, m_giftsToShow.takeFirst());
}
