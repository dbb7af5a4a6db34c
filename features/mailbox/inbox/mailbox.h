#pragma once

#include "framework/features/feature.h"
#include "mailboxstore.h"

/// The player's inbox. It is fetched once and then follows the backend's pushes, which also tell what became of a
/// collect or a delete.
class Mailbox : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Mailbox)
    Q_PROPERTY(MailboxStore *store READ store CONSTANT)
    Q_PROPERTY(bool newMessageAvailable READ newMessageAvailable NOTIFY updated)

public:
    explicit Mailbox(App &app);

    MailboxStore *store() { return &m_store; }
    bool newMessageAvailable() const;
    /// Its texts. The language is an argument only so that a binding follows it.
    Q_INVOKABLE MailboxWords words(const MailboxMessage &message, const QString &language) const;

    /// For a tap on the letter.
    Q_INVOKABLE void showMessages();
    Q_INVOKABLE void read(int id) { start(requestToSetMessageToRead(id)); }
    Q_INVOKABLE void collect(int id) { start(requestToCollectRewards(id)); }
    /// Asks the player first.
    Q_INVOKABLE void remove(int id) { start(requestToDeleteMessage(id)); }
    Q_INVOKABLE void runAction(int id);

    void openMainScene(const QStringList &) override;

    /// Players answer a broadcast at different times, so that the backend isn't overrun. The chance is from 0 to 1.
    static std::chrono::milliseconds acknowledgementDelay(bool live, double chance);

protected:
    QCoro::Task<bool> initialize() override;
    void onHeartbeat(const Heartbeat &) override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return newMessageAvailable(); }

private:
    QCoro::Task<> requestInitData();
    QCoro::Task<> requestToSetMessageToRead(int id);
    QCoro::Task<> requestToCollectRewards(int id);
    QCoro::Task<bool> lookForCollected(int id);
    QCoro::Task<> requestToDeleteMessage(int id);
    QCoro::Task<bool> confirmDeletion(MailboxMessage message);
    QCoro::Task<> acknowledge(qint64 id);

    void hear(const QString &event, const Json &payload);
    void onMessageReceived(const Json &wire);
    void onMessageUpdate(const Json &wire);
    void onMessageDeleted(int number);
    void onRewardsCollected(int id, const Json &rewards);
    void showNextGift();
    bool isCollecting(int id) const;
    int idOf(const Json &wire) const; // of the letter that it is or tells of

    MailboxStore m_store;
    bool m_loaded = false;
    QSet<int> m_awaitedGifts; // the player has asked for them and hasn't seen them yet
    QList<QVariantMap> m_giftsToShow;
};
