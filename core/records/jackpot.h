#pragma once

#include "foundation/json.h"

#include <QObject>

/// The spins that jokers buy for one game's joker jackpot.
struct JackpotJoker {
    Q_GADGET
    Q_PROPERTY(QString game MEMBER game)
    Q_PROPERTY(int totalSpins MEMBER totalSpins)
    Q_PROPERTY(int remainingSpins MEMBER remainingSpins)
    Q_PROPERTY(bool activated MEMBER activated)
    Q_PROPERTY(bool expired MEMBER expired)
    Q_PROPERTY(Json config MEMBER config)
    Q_PROPERTY(int jokerCost READ jokerCost)
    Q_PROPERTY(int spinsForJoker READ spinsForJoker)
    Q_CLASSINFO("json:totalSpins", "total_spins")
    Q_CLASSINFO("json:remainingSpins", "remaining_spins")
public:
    QString game; // its slug
    int totalSpins = 0;
    int remainingSpins = 0;
    bool activated = false;
    bool expired = false;
    Json config;

    int jokerCost() const { return int(config["cost"].toInteger()); }
    int spinsForJoker() const { return int(config["spins"].toInteger()); }
    bool operator==(const JackpotJoker &) const = default;
};

/// What sells the spins for a jumbo jackpot in the store.
struct JackpotShopItem {
    Q_GADGET
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(int mobileUsdPrice MEMBER mobileUsdPrice)
public:
    QString slug;
    int mobileUsdPrice = 0; // price tier
    bool operator==(const JackpotShopItem &) const = default;
};

struct JackpotJumboConfig {
    Q_GADGET
    Q_PROPERTY(int spins MEMBER spins)
    Q_PROPERTY(JackpotShopItem shopItem MEMBER shopItem)
public:
    int spins = 0; // in one package
    JackpotShopItem shopItem;
    bool operator==(const JackpotJumboConfig &) const = default;
};

/// The spins from the store for one game's jumbo jackpot.
struct JackpotJumbo {
    Q_GADGET
    Q_PROPERTY(QString game MEMBER game)
    Q_PROPERTY(int totalSpins MEMBER totalSpins)
    Q_PROPERTY(int remainingSpins MEMBER remainingSpins)
    Q_PROPERTY(bool activated MEMBER activated)
    Q_PROPERTY(bool expired MEMBER expired)
    Q_PROPERTY(JackpotJumboConfig config MEMBER config)
    Q_CLASSINFO("json:totalSpins", "total_spins")
    Q_CLASSINFO("json:remainingSpins", "remaining_spins")
public:
    QString game; // its slug
    int totalSpins = 0;
    int remainingSpins = 0;
    bool activated = false;
    bool expired = false;
    JackpotJumboConfig config;
    bool operator==(const JackpotJumbo &) const = default;
};

/// One jackpot of a game, as the games list and each play session bring it.
struct Jackpot {
    Q_GADGET
    Q_PROPERTY(bool active MEMBER active)
    Q_PROPERTY(QString currency MEMBER currency)
    Q_PROPERTY(QString style MEMBER style)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(qint64 minBetAmount MEMBER minBetAmount)
    Q_PROPERTY(int minUserLevel MEMBER minUserLevel)
    Q_PROPERTY(int lobbyIncrement MEMBER lobbyIncrement)
    Q_PROPERTY(QString game MEMBER game)
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(JackpotJoker joker MEMBER joker)
    Q_PROPERTY(JackpotJumbo jumbo MEMBER jumbo)
    Q_PROPERTY(Json amountData MEMBER amountData)
public:
    enum class JackpotType { Jackpot, JokerJackpot, ClubJackpot, MegaJackpot, JumboJackpot, HighrollerJackpot };
    Q_ENUM(JackpotType)

    bool active = false;
    QString currency;
    QString style;
    QString slug;
    QString type;
    qint64 amount = 0;
    qint64 minBetAmount = 0;
    int minUserLevel = 0;
    int lobbyIncrement = 0;
    QString game;
    double progress = 0;
    JackpotJoker joker;
    JackpotJumbo jumbo;
    Json amountData;

    JackpotType kind() const;
    /// Address of what players know this kind by; empty for the usual one.
    QString picture() const;
    bool operator==(const Jackpot &) const = default;
};
