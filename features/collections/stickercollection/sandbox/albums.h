#pragma once

#include "sets.h"

namespace Backend::StickersPart {

struct Own {
    int count = 0;
    int fresh = 0; // so often its set is still told that it is new
    SAVED(count, fresh)
};
struct Pack {
    qint64 id = 0;
    QString tier;
    int special = 0;
    QStringList stickers;
    SAVED(id, tier, special, stickers)
};
struct Entry {
    qint64 id = 0;
    QString sticker;
    qint64 added = 0;
    QString source; // "sticker-pack", "exchange" or "gift"
    QString tier;
    SAVED(id, sticker, added, source, tier)
};

/// The album of one player.
struct Album {
    QString season;
    bool prestige = false;
    bool paid = false; // for the full album
    qint64 end = 0;
    int stars = 0;
    int wild = 0;
    bool welcome = false; // still to be shown
    bool packInfo = false;
    int rounds = 0; // played before the first pack
    qint64 foundAt = 0; // the last pack, while playing
    qint64 lastId = 100;
    QMap<QString, Own> own;
    QStringList paidSets;
    QStringList freshSets;
    QList<Pack> packs;
    QList<Entry> history;
    Json endStats;
    SAVED_AS("sticker-album", season, prestige, paid, end, stars, wild, welcome, packInfo, rounds, foundAt, lastId, own,
             paidSets, freshSets, packs, history, endStats)
};

/// What a pack of a tier holds, and how likely each rarity is in it, in percent.
struct Tier {
    Name slug;
    int stickers;
    int special; // so many keep its promise
    int stars; // of those; 0: they are new
    QList<double> ordinary;
    QList<double> golden;
};
const QList<Tier> &tiers();
const Tier &tierOf(const QString &slug);

struct Vault {
    int id;
    const char *theme;
    int stars;
    Rewards rewards;
};

/// The backend's side of all sticker albums.
class Albums
{
public:
    explicit Albums(Server &server) : m_server(server) { }

    Album &of(Player &player);
    void beginSeason(Album &album, QString season, bool prestige);

    Json collection(Player &player);
    Json set(Player &player, const SetPlan &set, bool look);
    Json pack(Player &player);
    Json history(Player &player);
    Json vaults(Player &player) const;
    Json wildSets(Player &player);
    QList<Vault> vaultPlans() const;

    void addPack(Player &player, const QString &tier, int stickers = 0, int special = 0,
                 const QStringList &filled = {});
    void take(Player &player, const QString &sticker, const char *source, const QString &tier = {});
    void pushCollection(Player &player);
    void pushPacks(Player &player);
    void announceWild(Player &player);
    /// Stickers that the player still misses, but for so many.
    void fill(Player &player, const QStringList &sets, int gaps);

    Rewards rewardsOf(const Album &album, const SetPlan &set) const;
    bool isFull(const Album &album, const SetPlan &set) const;
    bool isFull(const Album &album) const;

private:
    Json sticker(const Album &album, const StickerRef &sticker) const;
    Json setHead(const Album &album, const SetPlan &set, const QString &locale) const;
    QString draw(const Album &album, const QList<StickerRef> &all, const Tier &tier, int leastStars, bool fresh);
    Json endStatsOf(const Album &album, const QString &locale) const;
    QString m_locale;
    Server &m_server;
};

QString seasonAfter(const QString &season);
Rewards rewardsOfAlbum(const Album &album);

} // namespace Backend::StickersPart
