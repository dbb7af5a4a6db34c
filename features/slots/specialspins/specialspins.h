#pragma once

#include "framework/features/feature.h"

#include <QElapsedTimer>

/// Spins that were booked for a player on one game.
struct OpenSpin {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(QString variant MEMBER variant)
    Q_PROPERTY(QString gameSlug MEMBER gameSlug)
    Q_PROPERTY(int amount MEMBER amount)
    Q_CLASSINFO("json:id", "_id")
    Q_CLASSINFO("json:gameSlug", "value")
public:
    QString id;
    QString variant; // "spins" or "special-spins"
    QString gameSlug;
    int amount = 0;
    bool operator==(const OpenSpin &) const = default;
};

/// Games that the player may play for nothing wear the number of spins.
class SpecialSpins : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(SpecialSpins)

public:
    explicit SpecialSpins(App &app);

    void handleReward(QString &key, SerializedReward &reward) const override;
    RewardLook rewardLook(const SerializedReward &reward) const override;

protected:
    QCoro::Task<bool> initialize() override;

private:
    std::optional<GameBadge> badgeOf(const QString &game) const;
    QCoro::Task<bool> loadSpins();
    void add(const Json &bookings);
    void announce(const Json &bookings);
    QSet<QString> gamesWithSpins() const;
    void followGames();
    void followGame();
    void tell();

    QMap<QString, OpenSpin> m_open; // by booking: one that is told twice counts once
    QString m_played; // the game on the screen
    int m_left = 0; // spins that were open in it
    bool m_isUntold = false; // that they begin or end
    QElapsedTimer m_counted; // since that number has changed
    QElapsedTimer m_run; // since the first of them, or since the game was covered last
};
