#pragma once

#include "bingodata.h"
#include "framework/features/feature.h"

/// Slot play fills a drum with balls; they are drawn one by one, and the player hits their numbers on a ticket.
class BlitzBingoEvent : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(BlitzBingoEvent)
    Q_PROPERTY(BingoData data MEMBER m_data NOTIFY updated)
    Q_PROPERTY(BingoStatus status READ status NOTIFY updated)
    /// A game is under way, or its win waits.
    Q_PROPERTY(bool collectableOrStarted READ isCollectableOrStarted NOTIFY updated)
    Q_PROPERTY(Action *starting MEMBER m_starting CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    enum BingoStatus { Running, Pending, Playable, Collectable, Started };
    Q_ENUM(BingoStatus)

    explicit BlitzBingoEvent(App &app);

    const BingoData &data() const { return m_data; }
    static BingoStatus statusOf(const QString &status);
    BingoStatus status() const { return statusOf(m_data.status); }
    bool isCollectableOrStarted() const { return status() == Collectable || status() == Started; }

    /// From now on slot play brings balls.
    Q_INVOKABLE void optIn() { m_starting->run(&BlitzBingoEvent::sendOptIn, this); }
    /// The upgrade costs chips, and a line pays more.
    Q_INVOKABLE void startBingo(bool useUpgrade) { m_starting->run(&BlitzBingoEvent::sendStart, this, useUpgrade); }
    Q_INVOKABLE void drawBall();
    /// The backend decides whether it counts.
    Q_INVOKABLE void hitField(int number);
    Q_INVOKABLE void collect() { m_collecting->run(&BlitzBingoEvent::sendCollect, this); }

    Q_INVOKABLE void openBingoScene();
    /// Beside the game that is played, or beside the last one.
    Q_INVOKABLE void openPanel();

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"bingo2"; }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    bool isHeld() const override { return isCollectableOrStarted(); }
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return m_data.ballsMax > 0 && m_data.ballsMax == m_data.ballsCurrent; }

private:
    QCoro::Task<Outcome> change(Endpoint endpoint, QList<Json::Member> fields, std::function<bool()> isDone);
    QCoro::Task<Outcome> sendOptIn();
    QCoro::Task<Outcome> sendStart(bool useUpgrade);
    QCoro::Task<Outcome> sendCollect();
    void move(int number);
    QCoro::Task<> sendMoves();

    BingoData m_data;
    QList<int> m_moves; // numbers that were tapped, and 0 for a ball to be drawn
    bool m_moving = false;
    Action *const m_starting = newAction();
    Action *const m_collecting = newAction();
};
