#pragma once

#include "framework/features/feature.h"
#include "halloffameapi.h"

/// The best players and clubs of the week, the month and the year.
class HallOfFame : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(HallOfFame)
    /// The ranking that is shown: "winnings", "multipliers", "clubs", "club-members" or "achievements".
    Q_PROPERTY(QString type MEMBER m_type NOTIFY shownChanged)
    /// "week", "month" or "year"; empty while the three stand side by side.
    Q_PROPERTY(QString period MEMBER m_period NOTIFY shownChanged)
    /// Of the three best of each period, by its name.
    Q_PROPERTY(QVariantMap podiums READ podiums NOTIFY shownChanged)
    Q_PROPERTY(QList<HallRow> rows READ rows NOTIFY shownChanged)
    /// Without a place the player has none.
    Q_PROPERTY(HallRow ownRow READ ownRow NOTIFY shownChanged)
    Q_PROPERTY(QDateTime end READ end NOTIFY shownChanged)
    /// Rankings with a prize for the player.
    Q_PROPERTY(QStringList prizes READ prizes NOTIFY updated)
    Q_PROPERTY(Loading *overview MEMBER m_overview CONSTANT)
    Q_PROPERTY(Loading *details MEMBER m_details CONSTANT)

public:
    explicit HallOfFame(App &app) : BaseFeature(app, QStringLiteral("halloffame")) { }

    void openMainScene(const QStringList &parameters) override;
    Q_INVOKABLE void enter();
    Q_INVOKABLE void showRanking(const QString &type);
    Q_INVOKABLE void showPeriod(const QString &period);
    /// Called near the end of the list, again and again.
    Q_INVOKABLE void loadMoreItems();
    Q_INVOKABLE void playGame(const QString &slug) const;
    Q_INVOKABLE void collect(const QString &type, const QVariantList &rewards) { start(collectPrize(type, rewards)); }
    /// "22nd" in English, "22." elsewhere.
    Q_INVOKABLE QString ordinal(int place) const;

    QVariantMap podiums() const;
    QList<HallRow> rows() const;
    HallRow ownRow() const;
    QDateTime end() const { return shown().ranking.timeEnd; }
    QStringList prizes() const;

Q_SIGNALS:
    void shownChanged();

protected:
    QCoro::Task<bool> initialize() override { return requestStatus(); }
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return !prizes().isEmpty(); }

private:
    using Status = QList<RankingStatus>;
    QCoro::Task<bool> requestStatus();
    QCoro::Task<bool> requestOverview(QString type);
    QCoro::Task<> showPrize(RankingOverview overview, QString type);
    QCoro::Task<bool> requestDetails(QString type, QString period);
    QCoro::Task<> requestMore(QString type, QString period);
    QCoro::Task<> collectPrize(QString type, QVariantList rewards);
    void preload(const QList<RankingItem> &items) const;
    HallRow rowOf(const QString &type, const RankingItem &item) const;
    RankingDetail shown() const { return m_rankings.value(m_type + m_period); }

    int m_visit = 0; // counts them
    Status m_status;
    QString m_type = QStringLiteral("winnings");
    QString m_period;
    QMap<QString, RankingOverview> m_overviews; // by type, for one visit
    QMap<QString, RankingDetail> m_rankings; // by type and period
    QSet<QString> m_complete; // those of which there is no more
    bool m_loadsMore = false;
    Loading *const m_overview = newLoading();
    Loading *const m_details = newLoading([this] { return shown().ranking.items.isEmpty(); });
};
