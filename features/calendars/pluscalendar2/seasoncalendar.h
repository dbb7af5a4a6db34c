#pragma once

#include "seasonday.h"

#include <QTimer>

/// One season: what its screens show, all bound to this one object. It stays when the season has ended, so that a
/// screen that is just closing still has it.
class SeasonCalendar : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("PlusCalendar2 has them.")
    Q_PROPERTY(QString slug READ slug CONSTANT)
    /// Its data are there, and it runs.
    Q_PROPERTY(bool exists READ exists NOTIFY changed)
    /// One of the themes that the client has pictures for.
    Q_PROPERTY(QString theme READ theme NOTIFY changed)
    Q_PROPERTY(QString titleKey READ titleKey NOTIFY changed)
    Q_PROPERTY(QString boosterKey READ boosterKey NOTIFY changed)
    Q_PROPERTY(bool tiles READ hasTileLayout CONSTANT)
    Q_PROPERTY(QDateTime end READ end NOTIFY changed)

    Q_PROPERTY(QList<SeasonDay> days READ days NOTIFY changed)
    /// Without the first tile and the chest.
    Q_PROPERTY(QList<SeasonDay> cards READ cards NOTIFY changed)
    /// Without the first tile.
    Q_PROPERTY(QList<SeasonDay> columns READ columns NOTIFY changed)
    /// The key of the day that runs, else of the season's end.
    Q_PROPERTY(QString current READ current NOTIFY changed)
    Q_PROPERTY(SeasonDay today READ today NOTIFY changed)
    Q_PROPERTY(bool hasToday READ hasToday NOTIFY changed)
    Q_PROPERTY(SeasonDay special READ special NOTIFY changed)
    Q_PROPERTY(bool hasSpecial READ hasSpecial NOTIFY changed)
    /// Of the chest while that fills, else of the day.
    Q_PROPERTY(double progress READ progress NOTIFY changed)

    Q_PROPERTY(bool ownsPlus READ ownsPlus NOTIFY changed)
    Q_PROPERTY(bool ownsUltimate READ ownsUltimate NOTIFY changed)
    Q_PROPERTY(bool ownsAll READ ownsAll NOTIFY changed)
    Q_PROPERTY(bool offersPlus READ offersPlus NOTIFY changed)
    Q_PROPERTY(PlusShopItem plusItem READ plusItem NOTIFY changed)
    Q_PROPERTY(PlusShopItem ultimateItem READ ultimateItem NOTIFY changed)
    Q_PROPERTY(PlusShopItem completeItem READ completeItem NOTIFY changed)
    Q_PROPERTY(bool offersBoth READ offersBoth NOTIFY changed)
    Q_PROPERTY(int discount READ discount NOTIFY changed)

    Q_PROPERTY(bool hasChest READ hasChest NOTIFY changed)
    /// What who buys ultimate now still gets of it.
    Q_PROPERTY(bool promisesChest READ promisesChest NOTIFY changed)
    Q_PROPERTY(bool promisesBonus READ promisesBonus NOTIFY changed)
    Q_PROPERTY(double chestProgress READ chestProgress NOTIFY changed)
    Q_PROPERTY(bool chestOpen READ isChestOpen NOTIFY changed)
    Q_PROPERTY(bool chestFull READ isChestFull NOTIFY changed)
    Q_PROPERTY(bool chestFills READ isChestFilling NOTIFY changed)
    Q_PROPERTY(bool chestCollectable READ isChestCollectable NOTIFY changed)
    /// The same for the older chest screen, which knows no lent chest without a finished day.
    Q_PROPERTY(bool olderChestCollectable READ isOlderChestCollectable NOTIFY changed)
    Q_PROPERTY(bool chestIsLent READ isChestLent NOTIFY changed)
    Q_PROPERTY(QDateTime chestLentUntil READ chestLentUntil NOTIFY changed)
    Q_PROPERTY(SeasonCalendar::OverchargeState chestState READ chestState NOTIFY changed)

    Q_PROPERTY(int daysTotal READ daysTotal NOTIFY changed)
    Q_PROPERTY(double seasonProgress READ seasonProgress NOTIFY changed)
    Q_PROPERTY(QString seasonLabel READ seasonLabel NOTIFY changed)
    Q_PROPERTY(QDateTime lastGoal READ lastGoal NOTIFY changed)
    Q_PROPERTY(bool collectsAll READ collectsAll NOTIFY changed)
    Q_PROPERTY(bool unlocksAll READ unlocksAll NOTIFY changed)
    Q_PROPERTY(int unlockAllPrice READ unlockAllPrice NOTIFY changed)
    Q_PROPERTY(bool isCollecting READ isCollecting NOTIFY changed)
    Q_PROPERTY(int boosterPrice READ boosterPrice NOTIFY changed)
    Q_PROPERTY(bool hasCollectables READ hasCollectables NOTIFY changed)

public:
    enum class OverchargeState { NoUltimate, TemporaryChest, Collectable, FirstTimeProgress, NormalProgress };
    Q_ENUM(OverchargeState)
    using Clock = std::function<QDateTime()>;
    using KnowsText = std::function<bool(const QString &key)>;

    /// Such a word in its slug gives a season the layout of tiles.
    static constexpr QStringView tileLayoutWord = u"mountdoom";
    /// The themes that the client has pictures for; the first stands in for all others.
    static const QStringList &themes();

    SeasonCalendar(
        const QString &slug, Clock now, QObject *parent, KnowsText knowsText = [](const QString &) { return false; });

    const PlusCalendarData &data() const { return m_data; }
    bool isFinished() const { return m_finished; }
    void update(const PlusCalendarData &data);
    void setTheme(const QString &theme);
    void setEnd(const QDateTime &end);
    /// False: it has no such day.
    bool setProgress(int number, int progress);
    bool setChest(const QString &status, int progress);
    /// The season is over for this player: its screens close.
    void finish();

    QString slug() const { return m_slug; }
    bool exists() const { return m_loaded && !m_finished; }
    QString sentTheme() const { return m_theme; }
    QString theme() const;
    QString titleKey() const { return themedKey(QStringLiteral("pluscalendar2.title")); }
    QString boosterKey() const { return themedKey(QStringLiteral("pluscalendar2.booster")); }
    bool hasTileLayout() const { return m_slug.contains(tileLayoutWord); }
    QDateTime end() const;
    QDateTime eventEnd() const { return m_end; }

    QList<SeasonDay> days() const { return m_days; }
    QList<SeasonDay> cards() const;
    QList<SeasonDay> columns() const { return m_days.mid(hasSpecial() ? 1 : 0); }
    QString current() const;
    SeasonDay today() const;
    bool hasToday() const { return m_data.runningStage() != nullptr; }
    SeasonDay special() const;
    bool hasSpecial() const { return m_data.specialStage() != nullptr; }
    double progress() const { return m_data.stageProgress(m_now()); }

    bool ownsPlus() const { return m_data.plusEnabled; }
    bool ownsUltimate() const { return m_data.ultimateEnabled; }
    bool ownsAll() const { return m_data.isPlusUltiBought(); }
    bool offersPlus() const { return m_data.isPlusEnabled; }
    PlusShopItem plusItem() const { return m_data.plusShopItems.value(0); }
    PlusShopItem ultimateItem() const { return m_data.ultimateShopItems.value(0); }
    PlusShopItem completeItem() const { return m_data.completeShopItems.value(0); }
    bool offersBoth() const;
    int discount() const { return discountOf(m_data.discountRate); }

    bool hasChest() const { return m_data.overchargeChest.has_value(); }
    bool promisesChest() const;
    bool promisesBonus() const;
    double chestProgress() const { return m_data.overchargeChestProgress(); }
    bool isChestOpen() const { return m_data.isOverchargeChestUnlocked(m_now()); }
    bool isChestFull() const;
    bool isChestFilling() const { return m_data.isOverchargeChestActive(m_now()); }
    bool isChestCollectable() const { return m_data.isOverchargeChestCollectable(m_now()); }
    bool isOlderChestCollectable() const { return isChestFull() && isChestFilling(); }
    bool isChestLent() const { return m_data.isTempChestActive(m_now()); }
    QDateTime chestLentUntil() const { return m_data.tempChestEnd(); }
    OverchargeState chestState() const { return chestStateOf(m_data, m_now()); }

    int daysDone() const { return std::min(m_data.collectedDays(), m_data.totalDays()); }
    int daysTotal() const { return m_data.totalDays(); }
    double seasonProgress() const { return daysDone() < 1 ? 0 : double(daysDone()) / daysTotal(); }
    QString seasonLabel() const { return QStringLiteral("%1/%2").arg(daysDone()).arg(daysTotal()); }
    QDateTime lastGoal() const { return QDateTime::fromSecsSinceEpoch(m_data.expireLastGoal); }
    bool collectsAll() const { return m_data.isCollectAllButtonEnabled(); }
    bool unlocksAll() const { return m_data.isUnlockAllAndCollectButtonEnabled(); }
    int unlockAllPrice() const { return m_data.unlockAllPrice(); }
    bool isCollecting() const { return m_data.collectableStatus; }
    int boosterPrice() const { return m_data.collectableStatus ? 0 : m_data.boosterJokerPrice; }
    bool hasCollectables() const { return m_data.hasCollectables(); }

    static OverchargeState chestStateOf(const PlusCalendarData &data, const QDateTime &now);
    /// A price factor of 0.75 is 25 percent off.
    static int discountOf(double rate);

Q_SIGNALS:
    void changed();
    void ended();
    /// The lent chest has gone back.
    void chestExpired();

private:
    /// A season that is newer than this client's pictures has its own words, or those of any season.
    QString themedKey(const QString &key) const
    {
        const auto themed = key + u'_' + m_theme;
        return m_knowsText(themed) ? themed : key;
    }
    void refresh();
    void refreshSoon();
    void watchChest();

    const QString m_slug;
    const Clock m_now;
    const KnowsText m_knowsText;
    QString m_theme;
    QDateTime m_end; // of its event
    PlusCalendarData m_data;
    QList<SeasonDay> m_days;
    bool m_loaded = false;
    bool m_finished = false;
    bool m_refreshing = false;
    QTimer m_chestTimer;
    std::optional<qint64> m_expiredChest; // told already
};
