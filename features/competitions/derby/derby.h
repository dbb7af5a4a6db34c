#pragma once

#include "features/competitions/racing/raceevent.h"
#include "features/competitions/racing/racefield.h"

/// Four horses, one lap, and a wager or the trophies along the way.
class Derby : public RaceEvent
{
    Q_OBJECT
    APP_SINGLETON(Derby)
    Q_PROPERTY(RaceField *field READ field CONSTANT)
    Q_PROPERTY(bool hasWager READ hasWager NOTIFY changed)
    Q_PROPERTY(QString wagerText READ wagerText NOTIFY changed)
    Q_PROPERTY(bool affordable READ isAffordable NOTIFY changed)
    /// Chips with a wager, else the trophies of the whole way.
    Q_PROPERTY(QString scoreText READ scoreText NOTIFY changed)
    /// How many of the steps the player's horse has passed.
    Q_PROPERTY(int passed MEMBER m_passed NOTIFY passedChanged)
    Q_PROPERTY(int finalPlace READ finalPlace NOTIFY changed)

public:
    enum View { Connecting, Choice, Paid, Matching, Countdown, Track, Finish };
    Q_ENUM(View)

    explicit Derby(App &app);

    RaceField *field() { return &m_field; }
    bool hasWager() const { return model().wager > 0; }
    QString wagerText() const;
    bool isAffordable() const;
    QString scoreText() const;
    int finalPlace() const { return hasResult() ? result().place : player().userId.isEmpty() ? 0 : player().place; }

    Q_INVOKABLE void bet(bool withWager);

    static View after(Race::News news, View view);
    /// Steps are ordered by their percentage, of which a started one counts.
    static int stepsPassed(const QList<RaceStep> &steps, double progress);
    static qint64 trophiesOf(const QList<RaceStep> &steps);
    /// What the way has brought up to there, each kind once.
    static QList<SerializedReward> rewardsOf(const QList<RaceStep> &steps, int percent);

Q_SIGNALS:
    void passedChanged();

protected:
    LiveGame sign() const override { return {text(titleKey()), QStringLiteral("derby/tile")}; }
    QString helpScene() const override { return QStringLiteral("derby/scenes/helpscene"); }
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"competitions2" && config.subType == u"DERBY";
    }
    void hear(Race::News news) override;
    void forget() override;
    QList<Teaser> teasers() const override;

private:
    void show(View view) { setView(int(view)); }
    void countSteps();
    void awaitFinish();
    void finish();
    void planResult();
    QList<RaceFigure *> finalOrder() const;
    void openResult();

    RaceField m_field;
    int m_passed = 0;
    QDateTime m_called; // the start to which the bugle has called
    bool m_waits = false; // the race is over, and the horses still run
    bool m_resultWaits = false; // to be shown
    bool m_finished = false; // the place was shown, the result wasn't
};
