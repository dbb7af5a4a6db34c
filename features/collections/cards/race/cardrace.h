#pragma once

#include "app/player/format.h"
#include "records/avatardata.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

#include <optional>

/// Somebody who has filled a book.
struct RaceRider {
    Q_GADGET
    QML_VALUE_TYPE(raceRider)
    Q_PROPERTY(int rank MEMBER rank)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(QDateTime collected MEMBER collected)
    Q_PROPERTY(AvatarData avatar MEMBER avatar)
    Q_PROPERTY(QString name READ name)
    Q_CLASSINFO("json milliseconds", "collected")
    Q_CLASSINFO("json skip", "avatar")
public:
    int rank = 0;
    QString userId;
    QDateTime collected;
    AvatarData avatar; // from the cache; nobody yet without an id
    bool operator==(const RaceRider &) const = default;

    QString name() const { return avatar.name; }
};

struct RaceDivision {
    Q_GADGET
    QML_VALUE_TYPE(raceDivision)
    Q_PROPERTY(QString clusterName MEMBER clusterName)
    Q_PROPERTY(int maxLength MEMBER maxLength)
    Q_PROPERTY(std::optional<qint64> betSizeMin MEMBER betSizeMin)
    Q_PROPERTY(bool isUserCluster MEMBER isUserCluster)
    Q_PROPERTY(RaceRider user MEMBER user)
    Q_PROPERTY(QList<RaceRider> ranking MEMBER ranking)
    Q_PROPERTY(QString betText READ betText)
    Q_PROPERTY(bool hasUser READ hasUser)
    Q_CLASSINFO("json:clusterName", "cluster")
public:
    QString clusterName;
    int maxLength = 0;
    std::optional<qint64> betSizeMin;
    bool isUserCluster = false;
    RaceRider user;
    QList<RaceRider> ranking;
    bool operator==(const RaceDivision &) const = default;

    /// The least bet that counts; empty when any does.
    QString betText() const { return betSizeMin ? Format::toChipString(*betSizeMin) : QString(); }
    bool hasUser() const { return isUserCluster && !user.userId.isEmpty(); }
};

/// The races of all books that were looked at. Bronze, silver and gold count from 0.
struct CardRaces {
    Q_GADGET
    QML_VALUE_TYPE(cardRaces)
public:
    QHash<QString, QList<RaceDivision>> byBook;
    bool operator==(const CardRaces &) const = default;

    Q_INVOKABLE RaceDivision division(const QString &book, int number) const
    {
        return byBook.value(book).value(number);
    }
    /// The division in which the player has a place; -1 when there is none.
    Q_INVOKABLE int divisionOfPlayer(const QString &book) const
    {
        const auto divisions = byBook.value(book).first(qMin<qsizetype>(3, byBook.value(book).size()));
        const auto own = std::ranges::find_if(divisions, &RaceDivision::isUserCluster);
        return own != divisions.end() && own->hasUser() ? int(own - divisions.begin()) : -1;
    }
};
