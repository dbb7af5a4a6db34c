#pragma once

#include "digfield.h"
#include "features/competitions/racing/liveline.h"
#include "framework/features/feature.h"

/// Another player who digs, for a few seconds.
struct DigRival {
    Q_GADGET
    QML_VALUE_TYPE(digRival)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(int tile MEMBER tile)
public:
    QString userId;
    int tile = 0;
    bool operator==(const DigRival &) const = default;
};

/// A dig beside the slot: spins bring shovels, and all players uncover skeletons and prizes in one field. The server
/// runs the game; it is heard as long as the event lasts, so that the tab goes on while the panel is closed.
class Digger : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(Digger)
    Q_PROPERTY(DigView::Value view READ view NOTIFY changed)
    /// False for a game that was quit, whose field may still be in sight.
    Q_PROPERTY(bool playing READ isPlaying NOTIFY changed)
    Q_PROPERTY(bool online READ isOnline NOTIFY changed)
    Q_PROPERTY(LiveLine *line READ line CONSTANT)
    /// Digging, scanning and buying: one at a time.
    Q_PROPERTY(Action *acting MEMBER m_acting CONSTANT)

    Q_PROPERTY(QList<DigSpot> tiles READ tiles NOTIFY changed)
    /// A scan shows bones that nobody has dug up yet.
    Q_PROPERTY(bool haunted READ isHaunted NOTIFY changed)
    Q_PROPERTY(QList<DigRival> rivals MEMBER m_rivals NOTIFY changed)
    Q_PROPERTY(int stage READ stage NOTIFY changed)
    Q_PROPERTY(QString stageText READ stageText NOTIFY changed)
    /// When the game closes; invalid while nobody has said so.
    Q_PROPERTY(QDateTime closing MEMBER m_closing NOTIFY changed)

    /// From spins, then their most and the percent of the next one; all shovels; detectors.
    Q_PROPERTY(int spinShovels READ spinShovels NOTIFY changed)
    Q_PROPERTY(int mostSpinShovels READ mostSpinShovels NOTIFY changed)
    Q_PROPERTY(int shovelProgress READ shovelProgress NOTIFY changed)
    Q_PROPERTY(int shovels READ shovels NOTIFY changed)
    Q_PROPERTY(int detectors READ detectors NOTIFY changed)

    Q_PROPERTY(DigStats stats READ stats NOTIFY changed)
    Q_PROPERTY(bool collectable READ isCollectable NOTIFY changed)

    Q_PROPERTY(bool tabBadge READ hasTabBadge NOTIFY changed)
    Q_PROPERTY(QString tabStages READ tabStages NOTIFY changed)
    Q_PROPERTY(QString tabShovels READ tabShovels NOTIFY changed)

public:
    explicit Digger(App &app);

    DigView::Value view() const { return m_view; }
    bool isPlaying() const { return m_data.status == Dig::GameStatus::Playing; }
    /// Also true while a panel that was just opened renews the line.
    bool isOnline() const { return m_line.isOnline() || m_line.isOpening(); }
    LiveLine *line() { return &m_line; }
    QList<DigSpot> tiles() const { return m_field.tiles(); }
    bool isHaunted() const
    {
        return std::ranges::any_of(m_field.tiles(), [](const DigSpot &spot) { return !spot.ghost.isEmpty(); });
    }
    int stage() const { return m_field.stage(); }
    QString stageText() const { return m_data.gameData ? m_tab.stages : QString(); }
    int spinShovels() const { return shovelData().amount; }
    int mostSpinShovels() const { return shovelData().max; }
    int shovelProgress() const { return shovelData().progress; }
    int shovels() const { return m_data.shovels(); }
    int detectors() const { return m_data.detectors(); }
    DigStats stats() const { return m_data.lastGame.value_or(Dig::LastGameData()).stats; }
    bool isCollectable() const
    {
        const bool isOver = m_data.status == Dig::GameStatus::GameQuit || m_data.status == Dig::GameStatus::RewardOpen;
        return isOver && m_data.hasReward();
    }
    bool hasTabBadge() const { return m_tab.badge; }
    QString tabStages() const { return m_tab.stages; }
    QString tabShovels() const { return m_tab.shovels; }

    /// For the panel: it has opened. Each time the present state is asked for anew.
    Q_INVOKABLE void enter() { m_line.open(); }

    /// Without the tool for it the shop opens, or a line tells where one comes from.
    Q_INVOKABLE void digUp(int tile) { act("dig-up", tile, shovels()); }
    Q_INVOKABLE void scan(int tile) { act("x-ray", tile, detectors()); }
    Q_INVOKABLE void buy(const QString &id) { m_acting->run(&Digger::buyItem, this, id); }
    /// False when the line is down: the rewards can still be collected.
    Q_INVOKABLE bool collect();

    Q_INVOKABLE void openShop();
    Q_INVOKABLE void openRewards();
    Q_INVOKABLE void openHelp();
    Q_INVOKABLE void openPanel();
    void openMainScene(const QStringList &) override { openPanel(); }

    /// For a bone that we have no picture of, that of a skeleton with as many bones.
    Q_INVOKABLE QString pictureOf(const QString &bone) const;
    /// "5x shovels", in the player's language.
    Q_INVOKABLE QString nameOf(const DigShopData &offer) const;
    /// What a scene was opened with.
    Q_INVOKABLE QList<DigShopData> offersIn(const QVariant &items) const;
    Q_INVOKABLE QVariantList rewardsIn(const QVariant &rewards) const;

Q_SIGNALS:
    void changed();
    void ownDigBegan(int tile);
    void uncovered(int tile, bool empty);
    void prizeFound(int tile, const QVariant &reward);
    void skeletonWhole(const QString &shape);
    void stageBegan();

protected:
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"competitions3" && config.subType == u"razo-digger";
    }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    bool hasUserNotification() const override { return isCollectable(); }
    bool isHeld() const override { return isCollectable(); }
    QList<Teaser> teasers() const override;

private:
    Dig::ShovelData shovelData() const { return m_data.shovel.value_or(Dig::ShovelData()); }
    bool hasShop() const { return m_data.gameData && !m_data.gameData->shop.isEmpty(); }
    void begin();
    void receive(const QList<QByteArray> &parts);
    void take(const Dig::Message &message);
    void tell(const Dig::Happening &happening);
    void showRival(const QString &userId, int tile);
    void tryAgain();
    void followClosing(const Dig::AutoCloseData &close);
    void act(const char *gameAction, int tile, int tools);
    QCoro::Task<Outcome> triggerAction(const char *gameAction, int x, int y);
    QCoro::Task<Outcome> buyItem(QString id);

    LiveLine m_line;
    bool m_begun = false; // the server was reached since the event has begun
    bool m_ended = false; // a result was shown, and no game has begun since
    Dig::EventData m_data;
    Dig::Field m_field;
    DigView::Value m_view = DigView::Unset;
    Dig::TabFace m_tab;
    QList<DigRival> m_rivals;
    QDateTime m_closing;
    Action *const m_acting = newAction();
};
