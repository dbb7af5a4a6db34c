#pragma once

#include "framework/features/feature.h"
#include "jackpotapi.h"

/// A jackpot of the player's own. Playing slots grows it and brings lucky numbers; a draw decides how much of it he
/// wins.
class PersonalJackpot : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(PersonalJackpot)
    Q_PROPERTY(QList<int> numbersCollected READ numbersCollected NOTIFY updated)
    /// So many make a full set.
    Q_PROPERTY(int numbersTotal READ numbersTotal NOTIFY updated)
    Q_PROPERTY(bool complete READ isComplete NOTIFY updated)
    /// As the backend writes it.
    Q_PROPERTY(QString jackpotSizeText READ jackpotSizeText NOTIFY updated)
    /// From 0 to 1.
    Q_PROPERTY(double progress READ progress NOTIFY updated)
    Q_PROPERTY(double numberProgress READ numberProgress NOTIFY updated)
    /// In percent.
    Q_PROPERTY(int loyaltyBonus READ loyaltyBonus NOTIFY updated)
    Q_PROPERTY(QDateTime nextNumberAt READ nextNumberAt NOTIFY updated)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit PersonalJackpot(App &app);

    QList<int> numbersCollected() const { return m_state.numbersCollected; }
    int numbersTotal() const { return m_state.numbersTotal; }
    bool isComplete() const { return m_state.isComplete(); }
    QString jackpotSizeText() const { return m_state.amountText; }
    double progress() const { return share(m_state.progress); }
    double numberProgress() const { return share(m_state.numberProgress); }
    int loyaltyBonus() const { return int(m_state.loyalty["bonus"].toInteger()); }
    QDateTime nextNumberAt() const { return m_nextNumberAt; }
    PersonalJackpots::JackpotStatus status() const { return m_state.status; }

    /// The wheel, or without a number the time to the next one.
    Q_INVOKABLE void openWheel();
    void openWheelOnlyIfMaxNumberCollected();
    /// "when-complete" opens the wheel only for a full set.
    void openMainScene(const QStringList &parameters) override;
    Q_INVOKABLE void openNumbers();
    void handleReward(QString &key, SerializedReward &reward) const override
    {
        PersonalJackpots::normaliseReward(key, reward);
    }

    /// For the feature's own screens. Each leaves the status as the answer says.
    QCoro::Task<Answer<LuckyDrawState>> initDraw();
    QCoro::Task<Answer<LuckyDrawState>> spin();
    void collect(const LuckyDrawState &draw) { m_collecting->run(&PersonalJackpot::collectPrize, this, draw); }
    Q_INVOKABLE void reload() { start(loadState()); }

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return isComplete(); }

private:
    static double share(qint64 percent) { return double(std::clamp<qint64>(percent, 0, 100)) / 100; }
    void takeNews(const Json &payload);
    void tellOfWinner(const Json &news) const;
    QCoro::Task<bool> loadState();
    Answer<LuckyDrawState> take(Answer<LuckyDrawState> answer);
    QCoro::Task<Outcome> collectPrize(LuckyDrawState draw);

    LuckyState m_state;
    QDateTime m_nextNumberAt;
    Action *const m_collecting = newAction();
};
