#pragma once

#include "features/mailbox/useractions/useractions.h"

/// A raffle at Christmas: every purchase brings a ticket. After the draw the user actions open its ends: a prize, or a
/// consolation to choose.
class XmasLottery : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(XmasLottery)
    /// Tickets of the player.
    Q_PROPERTY(QString amountText READ amountText NOTIFY updated)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit XmasLottery(App &app);

    qint64 amount() const { return m_amount; }
    QString amountText() const;
    void openMainScene(const QStringList &parameters = {}) override
    {
        m_entering->open(&XmasLottery::showTickets, this);
    }

    Q_INVOKABLE void toTheShop();
    Q_INVOKABLE void openConditions() const;
    /// What a player who lost may choose from; groups without rewards are none. A screen that is shown by itself brings
    /// its own.
    Q_INVOKABLE QList<RewardsGroupData> consolationGroups(const QVariantList &given) const;
    /// An avatar that wears what the group holds.
    Q_INVOKABLE static QVariant avatarOf(const QVariant &group);
    Q_INVOKABLE void collect(const RewardsGroupData &group)
    {
        m_collecting->run(&XmasLottery::collectGroup, this, group);
    }
    Q_INVOKABLE void openProfileAtCosmetics();
    /// The prize was seen.
    Q_INVOKABLE void endWin();

protected:
    bool isEvent(const EventConfigResponseData &config) const override;
    QList<Teaser> teasers() const override;

private:
    QCoro::Task<Reply> loadTickets();
    QCoro::Task<Outcome> showTickets();
    QCoro::Task<Outcome> collectGroup(RewardsGroupData group);

    qint64 m_amount = 0;
    Action *const m_entering = newAction();
    Action *const m_collecting = newAction();
};
