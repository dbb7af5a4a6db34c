#pragma once

#include "features/social/clubs/clubs.h"

/// A rank on the club's road.
struct ClubRankCard {
    Q_GADGET
    QML_VALUE_TYPE(clubRankCard)
    Q_PROPERTY(int rank MEMBER rank)
    Q_PROPERTY(QString number MEMBER number)
    Q_PROPERTY(QString levels MEMBER levels)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(QString achieved MEMBER achieved)
    Q_PROPERTY(QString unlocks MEMBER unlocks)
    Q_PROPERTY(QString unlockIcon MEMBER unlockIcon)
public:
    int rank = 0;
    QString number; // in Roman numerals
    QString levels; // "10–19"
    QString status; // "past", "current" or "future"
    double progress = 0; // of the way through it
    QString achieved; // when
    QString unlocks; // what it brings first
    QString unlockIcon;
    bool operator==(const ClubRankCard &) const = default;
};

/// The club's way up.
class ClubRanks : public QObject
{
    Q_OBJECT
    APP_SINGLETON(ClubRanks)
    Q_PROPERTY(QList<ClubRankCard> cards READ cards NOTIFY changed)
    /// What the next rank unlocks.
    Q_PROPERTY(QString nextUnlocks READ nextUnlocks NOTIFY changed)
    Q_PROPERTY(QString nextUnlockIcon READ nextUnlockIcon NOTIFY changed)

public:
    explicit ClubRanks(App &app);

    QList<ClubRankCard> cards() const;
    Q_INVOKABLE ClubRankCard card(int rank) const;
    QString nextUnlocks() const { return description(m_clubs.myClub().rankUnlockNext); }
    QString nextUnlockIcon() const { return icon(m_clubs.myClub().rankUnlockNext); }
    /// In Roman numerals, as ranks are named everywhere.
    Q_INVOKABLE static QString numeral(qint64 rank);
    /// Address of a rank's badge. All above the tenth share one, which bears no number.
    Q_INVOKABLE static QString badge(int rank)
    {
        return QStringLiteral("clubs/rank/icons/icon_%1").arg(std::clamp(rank, 0, 11));
    }

Q_SIGNALS:
    void changed();

private:
    QString description(const ClubUnlockFeature &unlock) const;
    static QString icon(const ClubUnlockFeature &unlock);

    App &m_app;
    Clubs &m_clubs;
};
