#pragma once

#include "framework/features/feature.h"
#include "goldenslotapi.h"

/// Games that the player makes golden for some days. Other features reward them.
class GoldenSlot : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(GoldenSlot)
    Q_PROPERTY(GoldenSlotState state MEMBER m_state NOTIFY updated)
    /// The game that was played last, if it can be golden.
    Q_PROPERTY(QString playedGame READ playedGame NOTIFY updated)
    /// One to play that is golden already.
    Q_PROPERTY(QString goldenGame READ goldenGame NOTIFY updated)
    Q_PROPERTY(Action *unlocking MEMBER m_unlocking CONSTANT)
    /// So long nobody knows what another golden game costs.
    Q_PROPERTY(bool looking MEMBER m_looking NOTIFY updated)

public:
    explicit GoldenSlot(App &app);

    QString playedGame() const;
    QString goldenGame() const { return m_order.value(0); }
    /// Any game, and this one. Journeys, clubs, the chest and achievements ask.
    bool hasGoldenSlot() const { return !m_state.games.isEmpty(); }
    Q_INVOKABLE bool isSlotGolden(const QString &game) const { return m_state.games.contains(game); }
    /// Some makers don't want that for their games, and one that is locked for the player isn't sold.
    Q_INVOKABLE bool canBeGolden(const QString &game) const;
    /// Invalid for a game that isn't golden.
    Q_INVOKABLE QDateTime goldenUntil(const QString &game) const { return m_state.games.value(game).expired; }
    /// With the player's free item if there is one, else through the store.
    Q_INVOKABLE void unlock(const QString &game) { m_unlocking->run(&GoldenSlot::unlockGame, this, game); }
    /// For a screen that sells: a free item may have come meanwhile, which nobody tells of.
    Q_INVOKABLE void lookAgain() { start(look()); }
    /// Reads the player's golden games again.
    QCoro::Task<bool> reload();
    /// Offers the game that is named, or else the one that was played last.
    void openMainScene(const QStringList &parameters) override;

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    RewardLook rewardLook(const SerializedReward &reward) const override;

private:
    QCoro::Task<Outcome> unlockGame(QString game);
    QCoro::Task<> look();

    void takeGames(const Json &games);

    GoldenSlotState m_state;
    bool m_looking = false;
    QStringList m_order; // of the golden games, as the backend has it
    Action *const m_unlocking = newAction();
};
