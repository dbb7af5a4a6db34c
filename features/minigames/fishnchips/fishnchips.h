#pragma once

#include "fishingsea.h"
#include "framework/features/feature.h"

/// Fishing beside the slot: the player casts, every spin lets the hook sink, and he chooses when to reel in.
class FishNChips : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(FishNChips)
    Q_PROPERTY(FishingSea *sea MEMBER m_sea CONSTANT)
    Q_PROPERTY(FishingButton::Button button MEMBER m_button NOTIFY updated)
    Q_PROPERTY(int rodLevel READ rodLevel NOTIFY updated)
    /// Of one round; 0 when it isn't known.
    Q_PROPERTY(int fishLimit READ fishLimit NOTIFY updated)
    Q_PROPERTY(int fishTotal READ fishTotal NOTIFY updated)
    Q_PROPERTY(int fishRoundTotal READ fishRoundTotal NOTIFY updated)
    Q_PROPERTY(QList<RodCard> rods READ rods NOTIFY updated)
    /// One of each kind.
    Q_PROPERTY(QList<CatchCard> catchCards READ catchCards NOTIFY updated)
    /// The net is under the catch.
    Q_PROPERTY(bool netRaised MEMBER m_netRaised NOTIFY netMoved)
    /// Casting, reeling in and asking anew.
    Q_PROPERTY(Action *fishing MEMBER m_fishing CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *upgrading MEMBER m_upgrading CONSTANT)
    Q_PROPERTY(Loading *shop MEMBER m_shop CONSTANT)

public:
    explicit FishNChips(App &app);

    int rodLevel() const { return m_state.rodId; }
    int fishLimit() const { return m_state.fishLimit(); }
    int fishTotal() const { return m_state.fishTotal.value_or(0); }
    int fishRoundTotal() const { return m_state.fishRoundTotal.value_or(0); }
    QList<RodCard> rods() const { return m_state.rodCards(); }
    QList<CatchCard> catchCards() const { return m_state.catchCards(); }

    void openMainScene(const QStringList &) override { openPanel(); }
    /// Beside the game that is played, or beside the last one.
    Q_INVOKABLE void openPanel();
    /// The panel has opened, and its sea is told how things stand.
    Q_INVOKABLE void enter();
    /// Asks how things stand, for a tab that shows before any message has come.
    Q_INVOKABLE void lookUp();
    /// The same for a tile.
    Q_INVOKABLE void lookUpUnasked()
    {
        const Unasked unasked;
        lookUp();
    }

    Q_INVOKABLE void runGame() { m_fishing->run(&FishNChips::castRod, this); }
    Q_INVOKABLE void reelIn() { m_fishing->run(&FishNChips::pullIn, this); }
    Q_INVOKABLE void retry() { m_fishing->run(&FishNChips::askAgain, this); }
    /// Opens what there is to collect, if the backend agrees.
    Q_INVOKABLE void showCatch() { m_fishing->run(&FishNChips::raiseNet, this); }
    Q_INVOKABLE void collect() { m_collecting->run(&FishNChips::collectCatch, this); }

    Q_INVOKABLE void showRodScene();
    /// Four rods are drawn: better ones look like the last.
    Q_INVOKABLE QString rodPicture(const QString &address, int level) const
    {
        return address + QString::number(std::clamp(level, 1, 4));
    }
    Q_INVOKABLE void loadShop() { m_shop->run(&FishNChips::getGameData, this); }
    Q_INVOKABLE void upgradeWithFish(int level);
    /// False when the player has too few jokers.
    Q_INVOKABLE bool offerRodForJokers(int level);
    Q_INVOKABLE void upgradeWithJokers(int level);

Q_SIGNALS:
    void netMoved();
    /// The sea begins anew, with what the backend has told.
    void begun();
    /// A round runs: the line flies out.
    void cast();

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"fish-n-chips"; }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    /// A catch is on its way, or waits.
    bool isHeld() const override;
    QList<Teaser> teasers() const override;

private:
    QCoro::Task<bool> getGameData();
    QCoro::Task<> enterSea();
    QCoro::Task<Outcome> castRod();
    QCoro::Task<Outcome> pullIn();
    QCoro::Task<Outcome> askAgain();
    QCoro::Task<Outcome> raiseNet();
    QCoro::Task<> showCollectScene(PlayersPlace askedAt);
    QCoro::Task<Outcome> collectCatch();
    QCoro::Task<Outcome> upgradeRod(QString currency, int price);
    void store(const Json &state);
    QCoro::Task<> lookAfterCatch();
    void updateGameData(const Json &payload);
    void tellSea();
    void setButton(FishingButton::Button button);
    void setNetRaised(bool raised);

    FishingSea *const m_sea;
    FishingData m_state;
    bool m_known = false; // the backend has answered
    bool m_entered = false; // the sea was told how things stand
    FishingButton::Button m_button = FishingButton::None;
    bool m_netRaised = false;
    int m_newRodShown = 0; // the player's rod when a better one was last announced
    Action *const m_fishing = newAction();
    Action *const m_collecting = newAction();
    Action *const m_upgrading = newAction();
    Loading *const m_shop = newLoading([this] { return m_state.rods.isEmpty(); });
};
