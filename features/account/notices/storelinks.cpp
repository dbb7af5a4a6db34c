#include "storelinks.h"

#include <QDesktopServices>
#include <QFile>

using namespace Qt::StringLiterals;

static QString storeFormOf(StorePage page, Config::Platform platform, Config::Store store)
{
    const bool isUpdate = page == StorePage::Update;
    if (platform == Config::Platform::IOS)
        return isUpdate ? u"apple"_s : QString();
    if (platform == Config::Platform::Windows)
        return isUpdate ? u"windows"_s : u"windows-review"_s;
    if (store == Config::Store::Google)
        return u"google"_s;
    return isUpdate && store == Config::Store::Amazon ? u"amazon"_s : QString();
}

QUrl storeLink(StorePage page, Config::Platform platform, Config::Store store, const Edition &edition)
{
    QFile file(u":/config/features.json"_s);
    const auto settings = Json::parse(file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray());
    const auto stores = settings["stores"];
    auto link = stores["links"][storeFormOf(page, platform, store)].toText().replace(u"{bundleId}"_s, edition.bundleId);
    for (const auto &[name, value] : stores["editions"][edition.name].members())
        link.replace(u'{' + Json(name).toText() + u'}', value.toText());
    return link.contains(u'{') ? QUrl() : QUrl(link);
}

StoreLinks::StoreLinks(App &app) : open(&QDesktopServices::openUrl), m_config(app.get<Config>()) { }

QUrl StoreLinks::linkTo(StorePage page) const
{
    return storeLink(page, m_config.platform(), m_config.store(), m_config.edition());
}

void StoreLinks::openUpdate()
{
    const auto link = linkTo(StorePage::Update);
    open(link.isEmpty() ? QUrl(m_config.websiteUrl()) : link);
}

void StoreLinks::openReview()
{
    if (const auto link = linkTo(StorePage::Review); !link.isEmpty())
        open(link);
}
