#pragma once

#include "sandbox/server.h"

/// The bonus calendar's side of the backend: a season of doors, its factory and its raffle.
namespace Backend::BonusCalendarPart {

constexpr auto event = "bonus-calendar";
constexpr int dayCount = 24;

struct RaffleTicket {
    Name draw;
    Name symbols;
    SAVED(draw, symbols)
};

struct Season {
    QList<int> opened = {0, 1, 2, 3, 4, 5};
    QList<int> plusTaken;
    qint64 currency = 260;
    double levelProgress = 0.35;
    QString pass; // "single", "first" or "double"
    QMap<QString, int> talents = {{Name("production-expansion-1"), 1}, {Name("croupier-1"), 1}};
    qint64 collectionBaseAt = 0; // 0: half full at first sight
    QList<RaffleTicket> tickets = {{"draw-1", "3051"}, {"draw-1", "3724"}, {"draw-1", "6213"},
                                   {"draw-2", "5140"}, {"draw-2", "0236"}, {"draw-3", "2547"}};
    QMap<QString, QString> drawn = {{Name("draw-1"), Name("3715")}, {Name("draw-2"), Name("6204")}};
    QMap<QString, qint64> started; // draws that were held earlier than planned
    SAVED_AS("bonus calendar", opened, plusTaken, currency, levelProgress, pass, talents, collectionBaseAt, tickets,
             drawn, started)
};

/// An upgrade of the factory.
struct Upgrade {
    const char *name;
    const char *group;
    int levels;
    const char *currency; // "dbc-currency", "dbccurrency" or "joker"
    qint64 price; // of the first level
    double multiplier = 1;
    int amount = 0;
    int days = 0;
    bool plus = false;
};
const QList<Upgrade> &upgrades();
const Upgrade &upgradeNamed(const QString &name);
Json talentsOf(const Season &season, bool broken);
Json talentState(const Season &season, const Upgrade &upgrade);

/// What the factory has made, and how fast.
struct Factory {
    double rate = 0.01;
    int capacity = 10;
    qint64 stored = 0;
    qint64 fullAt = 0;
};
Factory factoryOf(Season &season, qint64 now);

Rewards behindDoor(int day);
Rewards plusBehindDoor(int day);
qint64 priceOf(int day);
int multiplierOf(int day);

struct Draw {
    QString slug;
    qint64 start = 0;
};
QList<Draw> drawsOf(const Server &server, const Season &season);
/// How many symbols of a ticket match from the left.
int matchesOf(const QString &symbols, const QString &drawn);
Json raffleOf(const Server &server, const Season &season, const QString &locale);
constexpr qint64 ticketPrice = 80;

} // namespace Backend::BonusCalendarPart
