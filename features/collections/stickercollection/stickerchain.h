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

/// What has had its turn.
struct StickersShown {
    bool packs = false;
    QSet<QString> sets;
    bool album = false;
    bool nextRun = false;
    bool wildStickers = false;
    QString lastRun; // the backend has none after it, and isn't asked again
};

StickerDue nextDue(const CollectionObject &collection, int wildStickers, const StickersShown &shown);
