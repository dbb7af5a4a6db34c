#pragma once

#include "records/jackpot.h"

#include <QtQml/qqmlregistration.h>

/// A slot game as the backend lists it.
struct Game {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(int unlockLevel MEMBER unlockLevel)
    Q_PROPERTY(int unlockGroup MEMBER unlockGroup)
    Q_PROPERTY(int rtp MEMBER rtp)
    Q_PROPERTY(bool disableGoldenSlot MEMBER disableGoldenSlot)
    Q_PROPERTY(bool disableBetSizeLayer MEMBER disableBetSizeLayer)
    Q_PROPERTY(QString mobileRatio MEMBER mobileRatio)
    Q_PROPERTY(QString mobileIntegrationType MEMBER mobileIntegrationType)
    Q_PROPERTY(bool mobileMultilingual MEMBER mobileMultilingual)
    Q_PROPERTY(QString publisher MEMBER publisher)
    Q_PROPERTY(QStringList categories MEMBER categories)
    Q_PROPERTY(QList<Jackpot> jackpots MEMBER jackpots)
    Q_PROPERTY(bool isGoldenSlot MEMBER isGoldenSlot)
    Q_PROPERTY(Json settings MEMBER settings)
public:
    QString id;
    QString slug; // the key of the game everywhere but in the play request
    QString title;
    QString status;
    int unlockLevel = 0;
    int unlockGroup = 0; // compared with the player's loyalty level
    int rtp = 0;
    bool disableGoldenSlot = false;
    bool disableBetSizeLayer = false;
    QString mobileRatio;
    QString mobileIntegrationType;
    bool mobileMultilingual = false;
    QString publisher;
    QStringList categories;
    QList<Jackpot> jackpots; // in the order of the backend: the greatest first
    bool isGoldenSlot = false;
    Json settings;
    bool operator==(const Game &) const = default;

    bool hasJokerJackpot() const;
    /// Of its page, width by height; 0 when nothing tells.
    double aspectRatio(bool phoneShaped) const;
    /// The same on Windows, where its maker decides.
    double windowsAspectRatio(bool phoneShaped) const;
    /// Its page says that it is there before there is something to see.
    bool drawsLate() const;

    /// Art address of its maker's logo; empty for makers without one.
    QString publisherLogo() const;
    /// As players read it.
    QString publisherName() const;

    /// Addresses of its art on the content network.
    enum class Art { Background, Thumbnail, Artwork, Preview, ForegroundTower, BackgroundTower };
    QString art(Art art) const { return artOf(slug, art); }
    static QString artOf(const QString &slug, Art art);
};

/// A named row of the lobby.
struct GamesCategory {
    Q_GADGET
    QML_VALUE_TYPE(gamesCategory)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QStringList games MEMBER games)
    Q_PROPERTY(QString customView MEMBER customView)
public:
    QString name;
    QStringList games; // slugs
    QString customView; // a row that looks different; empty for most
    bool operator==(const GamesCategory &) const = default;
};
