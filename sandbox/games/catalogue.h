#pragma once

#include "jackpots.h"

#include <QHash>

namespace Backend {

/// What a game's pictures are painted from; all else follows from its id.
struct Recipe {
    QString title;
    QString hero; // code points of pictures
    QString helper;
    QString palette;
    QString pattern;
    QString font;
    QString letters; // the palette's own when empty
    bool head = false; // the hero is a head: its eyes and mouth must stay free
    bool plate = false; // there is a jackpot to be written below
    uint seed = 0;
};

struct Game {
    QString id;
    QString slug;
    QString publisher;
    QString ratio;
    QString integration;
    QStringList categories;
    Json titles; // by language, where its art comes in several
    int unlockLevel = 1;
    int unlockGroup = 0;
    int rtp = 96;
    QString missingArt; // a file that somebody forgot to upload
    Recipe recipe;
    QList<Jackpot> jackpots;
    Json entry; // in the list of games, but for the jackpots

    /// As its picture has it.
    QString titleIn(const QString &locale) const;
};

/// 2,000 games, every time the same ones, and the groups that the lobby shows them in.
class Catalogue
{
public:
    /// Made when it is first asked for, from any thread.
    static const Catalogue &get();

    const QList<Game> &games() const { return m_games; }
    const Game *bySlug(const QString &slug) const;
    const Game *byId(const QString &id) const;

    struct Cluster {
        QString name;
        QStringList slugs;
    };
    const QList<Cluster> &clusters() const { return m_clusters; }
    QStringList cluster(const char *name) const;

private:
    Catalogue();
    void group();

    QList<Game> m_games;
    QHash<QString, qsizetype> m_bySlug;
    QList<Cluster> m_clusters;
};

} // namespace Backend
