#pragma once

#include "stickerrecords.h"

#include <QSet>

/// What waits for the player in the album, one thing at a time.
struct StickerDue {
    enum class Kind { Nothing, Pack, Set, Album, NextRun, WildStickers };

    Kind kind = Kind::Nothing;
    QString set;
    bool operator==(const StickerDue &) const = default;
};

/// What has had its turn. It comes up again when the backend tells of a new collection.
struct StickersShown {
    bool packs = false;
    QSet<QString> sets;
    bool album = false;
    bool nextRun = false;
    int wildStickers = 0; // announced, and not shown yet
    bool noNextRun = false; // the backend has none: it isn't asked again in this run of the album
};

/// Everything else may come up again.
inline StickersShown forgotten(const StickersShown &shown)
{
    return {.wildStickers = shown.wildStickers, .noNextRun = shown.noNextRun};
}

StickerDue nextDue(const CollectionObject &collection, const StickersShown &shown);

/// Words for a pack: the key of a translation and its values.
struct PackWords {
    QString key;
    QVariantMap values;
    bool operator==(const PackWords &) const = default;
};

/// On the pack itself. Empty for a tier that isn't known.
PackWords packDescription(const QString &tier, int stickers, int specialAmount);
/// In its details, which tell one from many in another way.
PackWords packDetails(const QString &tier, int stickers, int specialAmount);
/// The number in "tier-3"; 0 for all others.
int starsOfTier(const QString &tier);

/// Seconds from one card of a pack to the next.
double cardRevealTime(int cards, bool quick);
