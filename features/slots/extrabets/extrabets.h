#pragma once

#include "app/player/format.h"
#include "extrabetsapi.h"
#include "framework/features/feature.h"

/// While it runs, some games have a side bet: the backend settles it with each round, and a panel beside the game tells
/// how it went.
class ExtraBets : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(ExtraBets)
    Q_PROPERTY(QList<ExtraBetWin> latestRewards READ latestRewards NOTIFY updated)
    /// As the player reads it; empty while no sizes are known.
    Q_PROPERTY(QString betSize READ betSizeText NOTIFY updated)
    Q_PROPERTY(bool canDecrease READ canDecrease NOTIFY updated)
    Q_PROPERTY(bool canIncrease READ canIncrease NOTIFY updated)
    Q_PROPERTY(bool betActive READ isBetActive NOTIFY updated)
    /// The player has fewer chips than one side bet takes.
    Q_PROPERTY(bool lacksChips READ lacksChips NOTIFY updated)

public:
    explicit ExtraBets(App &app);

    QList<ExtraBetWin> latestRewards() const { return settings().latestRewards; }
    int betSize() const { return settings().betSizes.value(step()); }
    QString betSizeText() const { return betSize() > 0 ? Format::toChipString(betSize()) : QString(); }
    bool canDecrease() const { return step() > 0; }
    bool canIncrease() const { return step() + 1 < settings().betSizes.size(); }
    bool isBetActive() const { return m_wish ? m_wish->active : settings().userBetActive; }
    bool lacksChips() const;

    Q_INVOKABLE void decreaseBetSize();
    Q_INVOKABLE void increaseBetSize();
    Q_INVOKABLE void setBetActive(bool active);
    Q_INVOKABLE void openShop() const;
    Q_INVOKABLE QString publisherOf(const QString &game) const;
    /// Shows its games in the lobby.
    void openMainScene(const QStringList &) override;

Q_SIGNALS:
    void won(const SerializedReward &reward);
    void lost();

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"extra-bets"; }
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    QList<Teaser> teasers() const override;

private:
    ExtraBetSettings settings() const { return m_settings.value_or(ExtraBetSettings()); }
    qsizetype step() const { return betStep(settings().betSizes, m_wish ? m_wish->size : settings().userBetSize); }
    bool hasSideBet(const QString &game) const;
    void followGame();
    QCoro::Task<> loadSettings(QString game);
    void hear(const Json &news);
    void want(const ExtraBetWish &wish);
    QCoro::Task<> sendWishes();

    QString m_game; // that is played, if it has a side bet
    std::optional<ExtraBetSettings> m_settings; // the backend's last answer for it
    std::optional<ExtraBetWish> m_wish; // that it hasn't answered yet
    bool m_sending = false;
};
