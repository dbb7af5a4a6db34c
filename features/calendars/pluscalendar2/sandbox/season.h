#pragma once

#include "sandbox/server.h"

namespace Backend::Seasons {

/// What a season is made of, the same for everybody.
struct Plan {
    Name slug;
    Name theme;
    bool hasPlus = false;
    int days = 28;
};

/// Comes with the ultimate pass, and in no other way.
inline Reward exclusiveFrame()
{
    return Reward::cosmetic("frame-reef");
}

/// What buying "plus", "ultimate", or "complete" for both of them, brings at once.
Rewards goodsOf(QByteArrayView tiers);

/// What a player has done on one day.
struct Day {
    int progress = 0; // in thousandths
    bool free = false; // collected
    bool plus = false;
    bool ultimate = false;
    SAVED(progress, free, plus, ultimate)

    bool isFull() const { return progress >= 1000; }
};

struct Season {
    QList<Day> days; // the last one is the season's bonus
    bool plus = false;
    bool ultimate = false;
    int chest = 0; // in thousandths
    qint64 lentUntil = 0;
    int ahead = 0; // days by which a switch has moved this player's season on
    SAVED(days, plus, ultimate, chest, lentUntil, ahead)
};

struct Kept {
    QMap<QString, Season> bySlug;
    SAVED_AS("plus seasons", bySlug)
};

/// One player's season, and all that the backend does with it.
class Run
{
public:
    Run(Server &server, Player &player, const Plan &plan);

    /// Counts from 1; beyond the last day only the bonus is left.
    int today() const;
    Json status() const;

    Json collect(int number);
    Json collectAll();
    /// What is finished when the season is gone comes by mail.
    void sendRest();
    Json finishAll(int price);
    void buyDay(int number, int price);
    void buyBooster();
    void collectChest();
    void play();

    void fillToday();
    void fillChest();
    void lendChest();
    void moveTo(int day, bool withMissedDays);
    void own(bool plus, bool ultimate);
    void tell(const char *event, const Members &more = {}) const;

    static Rewards freeRewards(int number);
    static Rewards paidRewards(const char *tier, int number);

private:
    bool hasChest() const { return !m_server.switches.isOn("plus-season.no-chest"); }
    bool isChestOpen() const { return hasChest() && (m_season.ultimate || m_season.lentUntil > m_server.clock.now()); }
    bool isBonus(int number) const { return number > m_plan.days; }
    bool isReady(int number) const;
    bool hasCollectable(int number) const;
    int priceOf(int number) const;
    int priceOfAll() const;
    Rewards take(int number, Members *told = nullptr);
    Rewards takeAll();
    Json stage(int number) const;
    void advance(int &thousandths) const;
    void tellOfChest() const;

    Server &m_server;
    Player &m_player;
    const Plan &m_plan;
    Season &m_season;
};

void serveSeasonPictures(Server &server);

} // namespace Backend::Seasons
