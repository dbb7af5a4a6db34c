#include "sets.h"

namespace Backend::StickersPart {

const QList<SeasonPlan> &seasonPlans()
{
    static const QList<SeasonPlan> plans{
        {"autumn-season",
         {"Autumn album", "Herbstalbum", "Jesienny album"},
         {"plum", "amber"},
         {"forest", "bakery", "orchestra", "harvest", "farm", "circus", "space", "cabin", "castle", "toys"}},
        {"seaside-season",
         {"Seaside album", "Meeresalbum", "Morski album"},
         {"turquoise", "coral"},
         {"beach", "reef", "harbour", "circus", "bakery", "toys", "space", "harvest", "orchestra", "castle"}},
    };
    return plans;
}

const SeasonPlan &seasonPlan(const QString &slug)
{
    const auto &plans = seasonPlans();
    const auto plan = std::ranges::find(plans, slug, &SeasonPlan::slug);
    return plan == plans.end() ? plans.first() : *plan;
}

const SetPlan *setPlan(const QString &slug)
{
    const auto &plans = setPlans();
    const auto plan = std::ranges::find(plans, slug, &SetPlan::slug);
    return plan == plans.end() ? nullptr : &*plan;
}

QList<StickerRef> stickersOf(const SeasonPlan &season)
{
    static constexpr int rarities[] = {1, 1, 2, 1, 3, 2, 3, 4, 5};
    QList<StickerRef> all;
    for (qsizetype number = 0; number < season.sets.size(); ++number) {
        const auto *set = setPlan(season.sets[number]);
        for (qsizetype place = 0; place < set->stickers.size(); ++place) {
            // In every other set the rare one is golden, else the legendary one and another.
            const bool gold = number % 2 ? place == 7 : place == 6 || place == 8;
            all += {set, &set->stickers[place], rarities[place], gold, season.styles[number % season.styles.size()]};
        }
    }
    return all;
}

StickerRef stickerRef(const SeasonPlan &season, const QString &slug)
{
    for (const auto &sticker : stickersOf(season)) {
        if (sticker.plan->slug == slug)
            return sticker;
    }
    return {};
}

} // namespace Backend::StickersPart
