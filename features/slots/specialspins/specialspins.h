#pragma once

#include "framework/features/feature.h"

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

    /// By game, as many as are open.
    const QMap<QString, int> &openFreeSpins() const { return m_free; }
    const QMap<QString, int> &openSpecialSpins() const { return m_special; }
    bool gameHasSpecialSpins(const QString &game) const { return m_free.contains(game) || m_special.contains(game); }
    void handleReward(QString &key, SerializedReward &reward) const override;
    RewardViews rewardViews(const QString &key) const override;

protected:
    QCoro::Task<bool> initialize() override;

private:
    std::optional<GameBadge> badgeOf(const QString &game) const;
    QCoro::Task<bool> loadSpins();
    /// True when a game has spins that had none.
    bool add(const Json &bookings);
    void followGames();
    void followGame();

    QMap<QString, int> m_free;
    QMap<QString, int> m_special;
    QString m_played; // the game on the screen
    int m_left = 0; // spins that were open in it
};
