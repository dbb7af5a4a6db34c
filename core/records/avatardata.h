#pragma once

#include "cosmetic.h"

/// Another player, as rankings, clubs and chats show them.
struct AvatarData {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(QString avatarUrl MEMBER avatarUrl)
    Q_PROPERTY(QString avatarSize MEMBER avatarSize)
    Q_PROPERTY(Json loyalty MEMBER loyalty)
    Q_PROPERTY(Json league MEMBER league)
    Q_PROPERTY(QList<AvatarCosmeticData> cosmetics MEMBER cosmetics)
    Q_PROPERTY(bool premium MEMBER premium)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(int division READ division)
    Q_CLASSINFO("json:id", "_id")
public:
    QString id;
    QString name;
    QString status;
    QString avatarUrl;
    QString avatarSize;
    Json loyalty; // "level" and "show"
    Json league;
    QList<AvatarCosmeticData> cosmetics;
    bool premium = false;
    int level = 0;

    int division() const { return int(league["division"].toInteger()); }
    bool operator==(const AvatarData &) const = default;
};
