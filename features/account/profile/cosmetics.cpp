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
        take(*answer);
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
    return change(buyItems(m_app, std::move(slugs)), u"profile.buy_failed"_s);
}

QCoro::Task<bool> Cosmetics::wear(Outfit outfit)
{
    return change(CosmeticsApi::activate(m_app, outfit.slugs()), u"profile.wear_failed"_s);
}

QCoro::Task<bool> Cosmetics::change(QCoro::Task<Answer<AvatarItemsResponse>> request, QString failureKey)
{
    ++m_requests;
    Q_EMIT changed();
    const auto answer = co_await request;
    --m_requests;
    if (answer)
        take(*answer);
    else
        m_toasts.showFailure(failureKey);
    Q_EMIT changed();
    co_return bool(answer);
}

void Cosmetics::take(const AvatarItemsResponse &answer)
{
    if (!answer.cosmeticsCatalog.isEmpty())
        m_catalog = answer.cosmeticsCatalog;
    QList<AvatarCosmeticData> worn;
    for (auto &item : m_catalog) {
        if (answer.cosmeticsUser.contains(item))
            item.shop = {};
        if (answer.cosmeticsActive.contains(item) || (item.isEquipped() && !answer.cosmeticsCatalog.isEmpty()))
            worn += item;
    }
    m_worn = Outfit(worn);
}
