#include "wardrobe.h"

#include "app/player/format.h"
#include "app/player/userdata.h"

Wardrobe::Wardrobe(App &app, Cosmetics &cosmetics, QObject *parent)
    : QObject(parent), m_app(app), m_cosmetics(cosmetics)
{
    connect(&cosmetics, &Cosmetics::changed, this, [this] { mark(m_marked); });
    connect(&app.get<UserData>(), &UserData::avatarChanged, this, &Wardrobe::changed);
    connect(&app.get<UserData>(), &UserData::cosmeticChanged, this, &Wardrobe::changed);
}

void Wardrobe::load()
{
    m_filter = CosmeticFilter::Hats | CosmeticFilter::Frames | CosmeticFilter::Effects;
    mark(Outfit(m_app.get<UserData>().equippedCosmetics()));
    m_loading->replace(&Wardrobe::fetch, this);
}

QCoro::Task<bool> Wardrobe::fetch()
{
    if (!co_await m_cosmetics.load())
        co_return false;
    mark(m_cosmetics.worn());
    co_return true;
}

/// Takes each piece as the catalogue has it now: what has been bought costs nothing any more.
void Wardrobe::mark(const Outfit &outfit)
{
    auto items = outfit.items();
    for (auto &item : items)
        item = m_cosmetics.bySlug(item.itemSlug).value_or(item);
    m_marked = Outfit(items);
    Q_EMIT changed();
}

void Wardrobe::setFilter(CosmeticFilter::Flag flag, bool on)
{
    m_filter = on ? m_filter | flag : m_filter & ~flag;
    Q_EMIT changed();
}

void Wardrobe::tap(const QString &slug)
{
    const auto item = m_cosmetics.bySlug(slug);
    if (!item)
        return;
    mark(m_marked.toggled(*item));
    if (m_marked.has(*item))
        Q_EMIT putOn(RackItem::kindOf(item->group));
}

QCoro::Task<Outcome> Wardrobe::buyAndWear(Outfit outfit)
{
    if (outfit.price() > 0) {
        if (m_app.get<UserData>().tryJokerBailout(outfit.price()) || !co_await m_cosmetics.buy(outfit.slugs()))
            co_return Outcome::cancelled();
        Q_EMIT bought();
    }
    co_return co_await m_cosmetics.wear(outfit) ? Outcome(true) : Outcome::cancelled();
}

QList<RackItem> Wardrobe::items() const
{
    return RackItem::of(m_cosmetics.catalog(), m_marked,
                        [this](const auto &item) { return CosmeticFilter::shows(m_filter, item); });
}

QVariantMap Wardrobe::marked() const
{
    QVariantMap marked;
    for (const auto &item : m_marked.items())
        marked[RackItem::kindOf(item.group)] = item.itemSlug;
    return marked;
}

QVariant Wardrobe::preview() const
{
    return m_marked.wornBy(m_app.get<UserData>().avatar());
}

QString Wardrobe::price() const
{
    return m_marked.price() > 0 ? Format::toChipString(m_marked.price()) : QString();
}

bool Wardrobe::canSave() const
{
    return !std::ranges::is_permutation(m_marked.items(), m_app.get<UserData>().equippedCosmetics());
}
