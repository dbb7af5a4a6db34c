#pragma once

#include "cupdata.h"
#include "foundation/numbers.h"
#include "framework/features/feature.h"

/// Chips bought before the match of the player's country are multiplied when it wins. The backend decides all of it:
/// here the next match is announced, and each result is shown and collected.
class FootballCup : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(FootballCup)
    Q_PROPERTY(bool hasMatch READ hasMatch NOTIFY updated)
    /// The next one of the player's country.
    Q_PROPERTY(CupView match READ match NOTIFY updated)
    /// The highest bonus, in percent.
    Q_PROPERTY(int maxBonus READ maxBonus NOTIFY updated)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit FootballCup(App &app);

    bool hasMatch() const { return openMatch() != nullptr; }
    CupView match() const;
    int maxBonus() const { return m_data.maxMultiplier * 100; }

    void openMainScene(const QStringList &parameters = {}) override { showMainScene(false); }
    /// Nothing without a match. A queued one waits for the screens before it.
    Q_INVOKABLE void showMainScene(bool queue = false);
    Q_INVOKABLE void showShop();
    Q_INVOKABLE void collect(int id) { m_collecting->run(&FootballCup::collectReward, this, id); }
    Q_INVOKABLE CupView resultIn(const QVariant &parameter) const;

    /// A number from the first to the last one: spreads the requests of all players over some seconds.
    std::function<int(int first, int last)> dice = Numbers::randomBetween;

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"world-cup"; }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    QList<Teaser> teasers() const override;

private:
    QString country() const;
    const CupMatch *openMatch() const { return FootballRules::openMatch(m_data, country()); }
    QCoro::Task<bool> loadAll(bool announce);
    void followMatch();
    void waitUntil(const QDateTime &moment);
    void resultCame();
    QCoro::Task<> loadResults();
    QCoro::Task<> showResults();
    QCoro::Task<Outcome> collectReward(int id);
    /// Its result is still to be collected.
    bool isWaiting(int id) const;

    CupData m_data;
    QList<CupRecord> m_records;
    QSet<int> m_collected; // a late answer may still call them collectable
    QSet<int> m_putOff; // closed by the player, until there are news
    QSet<int> m_forLobby; // from while he was away
    bool m_showing = false;
    Action *const m_collecting = newAction();
};
