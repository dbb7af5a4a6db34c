#include "achievementhall.h"

#include "achievementlists.h"
#include "achievements.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

AchievementHall::AchievementHall(App &app, AchievementStore &store, QObject *parent)
    : QObject(parent), m_app(app), m_store(store),
      m_list(new Loading(this, [this] { return hasTiles() ? m_tiles.isEmpty() : m_cards.isEmpty(); }))
{
}

void AchievementHall::enter(const Achievement &target)
{
    const auto view = AchievementSlugs::top(target.categorySlug);
    m_store.forgetLists(); // one may have come after the last visit
    m_target.reset();
    resetFilters();
    if (view != u"main" && !(AchievementSlugs::below(target.categorySlug) + target.game()).isEmpty())
        m_target = target;
    go(view, {});
}

void AchievementHall::leave()
{
    m_store.forgetLists();
    m_target.reset();
    m_view = u"main"_s;
    m_category.clear(); // nobody is told, for the hall shows its list until it has faded
}

void AchievementHall::show(const QString &category)
{
    const auto known = AchievementSlugs::top(category);
    const auto view = known == u"main" ? category : known; // the backend may have more than we know
    m_target.reset();
    if (view != m_view)
        resetFilters();
    go(view, {});
}

void AchievementHall::choose(const QString &category)
{
    resetFilters();
    go(m_view, category);
}

void AchievementHall::go(const QString &view, const QString &category)
{
    m_view = view;
    m_category = category;
    refresh();
    if (m_view != u"main")
        m_list->replace(&AchievementHall::loadList, this, slug(), hasTiles());
}

AchievementCategory AchievementHall::category() const
{
    auto category = m_store.category(slug());
    category.categorySlug = slug(); // it has a name also before it is known
    return category;
}

bool AchievementHall::hasTiles() const
{
    return !isInside() && (m_view == u"features" || m_view == u"games-specific");
}

QCoro::Task<bool> AchievementHall::loadList(QString slug, bool tiles)
{
    const auto isKnown = [&] { return tiles ? m_store.hasTiles(slug) : m_store.hasCards(slug); };
    if (!isKnown()) {
        const auto answer
            = co_await m_app.get<Achievements>().read<Json>({"achievements/user/category"}, {{"slug", slug}});
        if (!answer)
            co_return false;
        m_store.takeList(answer.value);
        Q_EMIT storeChanged();
    }
    if (slug == this->slug())
        enterTarget();
    refresh();
    co_return true; // there may be nothing in it
}

void AchievementHall::enterTarget()
{
    const auto target = std::exchange(m_target, {});
    if (!target)
        return;
    const auto below = AchievementSlugs::below(target->categorySlug);
    const auto categories = m_store.tiles(m_view);
    const auto found = std::ranges::find_if(categories, [&](const AchievementCategory &category) {
        return (!target->game().isEmpty() && category.gameSlug == target->game())
            || (!below.isEmpty()
                && (AchievementSlugs::below(category.categorySlug) == below || category.categorySlug == below));
    });
    if (found != categories.end())
        choose(found->categorySlug);
}

void AchievementHall::resetFilters()
{
    m_filters.clear();
    m_sort = AchievementSort::Default;
}

void AchievementHall::setFilters(const QList<int> &filters)
{
    m_filters = filters;
    refresh();
}

void AchievementHall::removeFilter(int filter)
{
    m_filters.removeOne(filter);
    refresh();
}

void AchievementHall::setSort(int sort)
{
    m_sort = AchievementSort(sort);
    refresh();
}

template <class Entry, class NameOf>
QList<Entry> AchievementHall::arranged(QList<Entry> entries, const NameOf &nameOf)
{
    const QCollator collator{QLocale(m_app.get<LocalizationManager>().localeLong())};
    m_counts = AchievementLists::counts(entries);
    return AchievementLists::sorted(AchievementLists::filtered(std::move(entries), m_filters), m_sort, collator,
                                    nameOf);
}

void AchievementHall::renew()
{
    m_cards = m_store.renewed(m_cards);
    for (auto &tile : m_tiles)
        tile = m_store.category(tile.categorySlug);
    m_counts = hasTiles() ? AchievementLists::counts(m_store.tiles(slug()))
                          : AchievementLists::counts(m_store.cards(slug()));
    Q_EMIT changed();
}

void AchievementHall::refresh()
{
    const auto &texts = m_app.get<LocalizationManager>();
    m_cards.clear();
    m_tiles.clear();
    if (hasTiles())
        m_tiles = arranged(m_store.tiles(slug()), [&](const AchievementCategory &category) {
            return category.gameName.isEmpty() ? texts.named(category.nameKey(), category.word()) : category.gameName;
        });
    else
        m_cards = arranged(m_store.cards(slug()), [&](const Achievement &achievement) {
            return texts.named(achievement.textKey() + u"_name"_s, achievement.achievementSlug);
        });
    m_list->update();
    Q_EMIT changed();
    Q_EMIT arranged();
}
