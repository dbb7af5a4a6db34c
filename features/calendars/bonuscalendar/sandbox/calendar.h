#pragma once

#include "season.h"

namespace Backend::BonusCalendarPart {

struct Offer {
    const char *slug;
    const char *variant;
    int tier;
    qint64 chips;
    qint64 plainChips;
};
constexpr std::array offers{Offer{"dbc-plus-first", "first", 499, 6'000'000, 2'500'000},
                            Offer{"dbc-plus-double", "double", 899, 14'000'000, 5'000'000},
                            Offer{"dbc-plus-single", "single", 499, 6'000'000, 2'500'000}};

Rewards contentsOf(const Offer &offer);

/// The calendar of one player at a time.
class Calendar
{
public:
    explicit Calendar(Server &server) : m_server(server) { }

    int today() const;
    /// The first door that isn't open, up to today; -1 without one.
    int nextDoor(const Season &season) const;

    void pushCurrency(Player &player) const;
    Json collectables(const Player &player) const;

    Json answer(Player &player);

    Json openDoor(Player &player, int day);
    Json takePlus(Player &player, int day);
    Json collectTrophies(Player &player);
    Json exchange(Player &player, qint64 jokers);
    Json buyBooster(Player &player);
    Json buyTalent(Player &player, const QString &name, bool forJokers);
    Json buyTicket(Player &player, const QString &slug);

    void bookTickets(Player &player, qint64 count);
    void addCurrency(Player &player, qint64 amount);
    void countRound(Player &player);

    /// Draws at its time, with symbols that may be wished for, and pays.
    void draw(Player &player, const QString &slug, QString symbols = {});
    void drawNow(Player &player, bool asWinner);
    /// The alarms of this season: its draws, and the storekeeper's.
    void begin(Player &player);
    void keepStorage(Player &player);
    void fillStorage(Player &player);
    /// What the player has won and not taken when the season is gone comes by mail.
    void sendRest(Player &player);

private:
    /// The chips that the player's tickets win.
    qint64 hold(Player &player, const QString &slug, QString symbols = {});
    void spend(Player &player, qint64 amount);
    void empty(Player &player, const Factory &factory);
    void watchStorage(Player &player);
    QString randomSymbols();
    void addTicket(Player &player, const QString &draw);

    static Json packs();
    Json plus(const Season &season) const;
    Json doors(const Season &season) const;

    Server &m_server;
};

} // namespace Backend::BonusCalendarPart
