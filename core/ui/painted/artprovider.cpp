#include "artprovider.h"

#include "foundation/log.h"

#include <QQmlEngine>
#include <QUrl>

using namespace Qt::StringLiterals;

static constexpr QSize sizeOfChoice(128, 128);

ArtProvider::ArtProvider(const AssetManager &assets, const QString &folder, Flags flags)
    : QQuickImageProvider(Image, flags), m_assets(assets), m_folder(folder)
{
}

void ArtProvider::install(QQmlEngine &engine, const AssetManager &assets)
{
    engine.addImageProvider(u"art"_s, new ArtProvider(assets, {}, ForceAsynchronousImageLoading));
    // A text is laid out once: its icons must be there by then.
    engine.addImageProvider(u"icons"_s, new ArtProvider(assets, u"icons/"_s, {}));
}

QImage ArtProvider::requestImage(const QString &id, QSize *size, const QSize &requested)
{
    const auto address = m_folder + QUrl::fromPercentEncoding(id.toUtf8());
    const auto picture = m_assets.painter().picture(address, requested.isEmpty() ? sizeOfChoice : requested);
    if (picture.isNull())
        Log::warning(u"There is no picture at "_s + address, "skinables");
    *size = picture.size();
    return picture;
}
