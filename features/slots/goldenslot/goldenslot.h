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

public:
    explicit GoldenSlot(App &app);

    QString playedGame() const;
    QString goldenGame() const { return m_state.games.isEmpty() ? QString() : m_state.games.firstKey(); }
    /// Some makers don't want that for their games.
    Q_INVOKABLE bool canBeGolden(const QString &game) const;
    /// Invalid for a game that isn't golden.
    Q_INVOKABLE QDateTime goldenUntil(const QString &game) const { return m_state.games.value(game).expired; }
    /// With the player's free item if there is one, else through the store.
    Q_INVOKABLE void unlock(const QString &game) { m_unlocking->run(&GoldenSlot::unlockGame, this, game); }
    QCoro::Task<bool> reload() { return load(m_state, {"golden-slots/get"}); }
    /// Offers the game that is named, or else the one that was played last.
    void openMainScene(const QStringList &parameters) override;

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    RewardViews rewardViews(const QString &key) const override;

private:
    QCoro::Task<Outcome> unlockGame(QString game);

    GoldenSlotState m_state;
    Action *const m_unlocking = newAction();
};
