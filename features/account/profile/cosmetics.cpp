#include "cosmetics.h"

#include "profiletoasts.h"

using namespace Qt::StringLiterals;

std::optional<AvatarCosmeticData> Cosmetics::bySlug(const QString &slug) const
{
    const auto found = std::ranges::find(m_catalog, slug, &AvatarCosmeticData::itemSlug);
    return found == m_catalog.end() ? std::nullopt : std::optional(*found);
}

QCoro::Task<bool> Cosmetics::load()
{
    // A change that is on its way would be missing in the answer, and a second request wouldn't be sent.
    while (isBusy() || m_fetching)
        co_await m_app.scope().signal(this, &Cosmetics::changed);
    m_fetching = true;
    const auto answer = co_await CosmeticsApi::getItems(m_app);
    m_fetching = false;
    if (answer)
        take(*answer, Change::None);
    Q_EMIT changed();
    co_return bool(answer);
}

/// What failed may have been booked all the same: then the player has them, and has paid.
static QCoro::Task<Answer<AvatarItemsResponse>> buyItems(App &app, QStringList slugs)
{
    const auto answer = co_await CosmeticsApi::buy(app, slugs);
    if (answer)
        co_return answer;
    const auto items = co_await CosmeticsApi::getItems(app);
    const auto isOwned = [&](const QString &slug) {
        return std::ranges::find(items->cosmeticsUser, slug, &AvatarCosmeticData::itemSlug)
            != items->cosmeticsUser.end();
    };
    co_return items &&std::ranges::all_of(slugs, isOwned) ? items : answer;
}

QCoro::Task<bool> Cosmetics::buy(QStringList slugs)
{
    return change(Change::Purchase, buyItems(m_app, std::move(slugs)), u"profile.buy_failed"_s);
}

QCoro::Task<bool> Cosmetics::wear(Outfit outfit)
{
    return change(Change::Outfit, CosmeticsApi::activate(m_app, outfit.slugs()), u"profile.wear_failed"_s);
}

QCoro::Task<bool> Cosmetics::change(Change kind, QCoro::Task<Answer<AvatarItemsResponse>> request, QString failureKey)
{
    ++m_requests;
    Q_EMIT changed();
    const auto answer = co_await request;
    --m_requests;
    if (answer)
        take(*answer, kind);
    else
        m_toasts.showFailure(failureKey);
    Q_EMIT changed();
    co_return bool(answer);
}

/// The answer to a change may name only what it is about: the other items stay, and after a purchase they stay on.
void Cosmetics::take(const AvatarItemsResponse &answer, Change change)
{
    if (change == Change::None && !answer.cosmeticsCatalog.isEmpty())
        m_catalog.clear();
    QList<AvatarCosmeticData> named;
    for (const auto &told : answer.cosmeticsCatalog) {
        const auto known = std::ranges::find(m_catalog, told.itemSlug, &AvatarCosmeticData::itemSlug);
        if (known == m_catalog.end())
            m_catalog += told;
        else
            *known = told;
        if (told.isEquipped())
            named += told;
    }
    QList<AvatarCosmeticData> worn;
    for (auto &item : m_catalog) {
        if (answer.cosmeticsUser.contains(item))
            item.shop = {};
        if (answer.cosmeticsActive.contains(item) || named.contains(item))
            worn += item;
    }
    m_worn = Outfit(change == Change::Purchase ? worn + m_worn.items() : worn);
}
