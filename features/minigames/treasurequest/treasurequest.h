#pragma once

#include "framework/features/feature.h"
#include "treasurequestdata.h"

/// A field of the board, as the scene needs it.
struct TreasureField {
    Q_GADGET
    QML_VALUE_TYPE(treasureField)
    Q_PROPERTY(QPointF place MEMBER place CONSTANT)
    Q_PROPERTY(QString blink MEMBER blink CONSTANT)
    /// The ground that is walked on: "jungle", "water" or "temple".
    Q_PROPERTY(QString walk MEMBER walk CONSTANT)
    Q_PROPERTY(QString ambient MEMBER ambient CONSTANT)
public:
    QPointF place;
    QString blink;
    QString walk;
    QString ambient;
    bool operator==(const TreasureField &) const = default;
};

/// Slot play earns dice throws; they move a piece over a board to a treasure, and then the next stage begins.
class TreasureQuest : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(TreasureQuest)
    Q_PROPERTY(TreasureQuestData data MEMBER m_data NOTIFY updated)
    Q_PROPERTY(Action *opening MEMBER m_opening CONSTANT)
    Q_PROPERTY(Action *rolling MEMBER m_rolling CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *finishing MEMBER m_finishing CONSTANT)

public:
    explicit TreasureQuest(App &app);

    const TreasureQuestData &data() const { return m_data; }

    /// The backend's trail may be longer or shorter than the painted one: the piece stands on the treasure when the
    /// game is won, and before it until then.
    Q_INVOKABLE TreasureField field(int index) const;
    /// What is heard when the piece stays at the end of its way; may be empty.
    Q_INVOKABLE static QString staySound(const QList<int> &way);

    Q_INVOKABLE void rollDice() { m_rolling->run(&TreasureQuest::sendDiceRoll, this); }
    Q_INVOKABLE void buyDice() { m_buying->run(&TreasureQuest::sendDiceBuy, this); }
    Q_INVOKABLE void collectRewards() { m_collecting->run(&TreasureQuest::sendCollectRewards, this); }
    Q_INVOKABLE void collectFinalReward() { m_finishing->run(&TreasureQuest::sendCollectFinalReward, this); }

    /// Closes the board and all that lies over it.
    Q_INVOKABLE void leave();
    void openMainScene(const QStringList &parameters) override;
    /// With fresh data; without them it doesn't open.
    Q_INVOKABLE void openGameScene() { m_opening->open(&TreasureQuest::openGame, this); }
    Q_INVOKABLE void openBuyDiceLayer() { openLayer(u"BuyDiceLayer"); }
    Q_INVOKABLE void openNoDiceLayer() { openLayer(u"NoDiceLayer"); }
    Q_INVOKABLE void openInfoLayer() { openLayer(u"InfoLayer"); }
    Q_INVOKABLE void openFinalRewardLayer() { openLayer(u"FinalRewardLayer"); }
    Q_INVOKABLE void openNextStageLayer() { openLayer(u"NextStageLayer"); }
    Q_INVOKABLE void openRewardLayer();

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"board-game"; }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    bool isHeld() const override { return m_data.isCollectable() || m_data.rewardType() != TreasureQuestData::None; }
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return m_data.amountThrows >= 1 || m_data.progress >= 100; }

private:
    void openLayer(QStringView name, const QVariantMap &parameter = {});
    QCoro::Task<> catchUp();
    QCoro::Task<Outcome> openGame();
    QCoro::Task<Outcome> sendDiceRoll();
    QCoro::Task<Outcome> sendDiceBuy();
    QCoro::Task<Outcome> sendCollectRewards();
    QCoro::Task<Outcome> sendCollectFinalReward();
    QCoro::Task<Outcome> change(const char *path, std::function<bool()> isDone);
    /// The backend begins none by itself, whatever it calls the one that is done.
    QCoro::Task<bool> runNextStage();

    TreasureQuestData m_data;
    Action *const m_opening = newAction();
    Action *const m_rolling = newAction();
    Action *const m_buying = newAction();
    Action *const m_collecting = newAction();
    Action *const m_finishing = newAction();
};
