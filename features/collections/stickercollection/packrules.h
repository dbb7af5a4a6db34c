#pragma once

#include <QVariantMap>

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
