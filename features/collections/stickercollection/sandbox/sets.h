#pragma once

#include "sandbox/server.h"
#include "sandbox/texts.h"

namespace Backend::StickersPart {

struct StickerPlan {
    Name slug;
    Title title;
};

/// Nine stickers, the commonest first.
struct SetPlan {
    Name slug;
    Title title;
    QList<StickerPlan> stickers;
};

struct SeasonPlan {
    Name slug; // and its theme
    Title title;
    Names styles; // of its sets, in turn
    Names sets;
};

/// A sticker with all that its place in the album says of it.
struct StickerRef {
    const SetPlan *set = nullptr;
    const StickerPlan *plan = nullptr;
    int rarity = 0;
    bool gold = false;
    QString style;
};

const QList<SetPlan> &setPlans();
const QList<SeasonPlan> &seasonPlans();
const SeasonPlan &seasonPlan(const QString &slug);
const SetPlan *setPlan(const QString &slug);
StickerRef stickerRef(const SeasonPlan &season, const QString &slug);
/// All stickers of a season, set by set.
QList<StickerRef> stickersOf(const SeasonPlan &season);

} // namespace Backend::StickersPart
