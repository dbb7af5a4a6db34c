#include "skinableimage.h"

#include "app/app.h"
#include "assets/assetmanager.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr QSizeF iconSize(64, 64);

static PictureStore::Recipe inGrey(const PictureStore::Recipe &recipe)
{
    return {recipe.key + u"|grey"_s, [paint = recipe.paint] { return Paint::grey(paint()); }};
}

static PictureStore::Recipe inColor(const PictureStore::Recipe &recipe, const QColor &color)
{
    return {recipe.key + u'|' + color.name(), [paint = recipe.paint, color] { return Paint::tinted(paint(), color); }};
}

SkinableImage::SkinableImage(QQuickItem *parent) : PaintedItem(parent)
{
    setImplicitSize(iconSize.width(), iconSize.height());
}

void SkinableImage::setAddress(const QString &address)
{
    change(m_address, address, &SkinableImage::addressChanged);
    measure();
}

QString SkinableImage::shownAddress() const
{
    return m_localized ? m_assets->localized(m_address) : m_address;
}

void SkinableImage::measure()
{
    if (!m_assets)
        return;
    const auto own = m_assets->painter().sizeOf(shownAddress());
    const auto size = own.isValid() ? own : iconSize;
    setImplicitSize(size.width(), size.height());
}

void SkinableImage::componentComplete()
{
    m_assets = &App::of(qmlEngine(this)).get<AssetManager>();
    connect(m_assets, &AssetManager::localeChanged, this, [this] {
        if (m_localized)
            markDirty();
    });
    connect(m_assets, &AssetManager::catalogChanged, this, &SkinableImage::markDirty);
    connect(m_assets, &AssetManager::localeChanged, this, &SkinableImage::measure);
    connect(m_assets, &AssetManager::catalogChanged, this, &SkinableImage::measure);
    measure();
    PaintedItem::componentComplete();
}

void SkinableImage::paint()
{
    const auto pixels = (size() * density()).toSize();
    if (m_address.isEmpty() || pixels.isEmpty()) {
        show({});
        return;
    }
    const auto address = shownAddress();
    m_failed = m_comesLater = m_assets->comesLater(address);
    if (m_comesLater) {
        show({});
        return;
    }
    auto wanted = recipe(*m_assets, address, pixels, m_shape);
    if (!m_colorAddress.isEmpty())
        wanted = inColor(wanted, m_assets->color(m_colorAddress));
    if (m_grey)
        wanted = inGrey(wanted);
    request(wanted, [this](const QImage &image) {
        if (!m_address.isEmpty()) // else it was taken away while it was painted
            finish(image);
    });
}

bool SkinableImage::isLoading() const
{
    return m_comesLater || (!m_address.isEmpty() && !size().isEmpty() && !isReady() && !m_failed);
}

PictureStore::Recipe SkinableImage::recipe(const AssetManager &assets, const QString &address, QSize pixels,
                                           const QColor &shape)
{
    const auto painter = assets.painter();
    const auto key = u"%1|%2x%3|%4|%5|%6"_s.arg(address.toLower())
                         .arg(pixels.width())
                         .arg(pixels.height())
                         .arg(shape.rgba())
                         .arg(SkinManager::activeSkin(), painter.fileOf(address));
    const auto paint = [painter, address, pixels, shape] {
        const auto picture = painter.picture(address, pixels);
        return shape.alpha() > 0 && !picture.isNull() ? Paint::silhouette(picture, shape) : picture;
    };
    return {key, paint};
}

void SkinableImage::finish(const QImage &image)
{
    m_failed = image.isNull();
    const QSizeF drawn = QSizeF(image.size()).scaled(size(), Qt::KeepAspectRatio);
    const qreal side = (drawn.width() - width()) / 2, above = (drawn.height() - height()) / 2;
    show(image, {side, above, side, above});
    if (m_failed) {
        Log::warning(u"There is no picture at "_s + m_address, "skinables");
        Q_EMIT loadingFailed();
    }
    Q_EMIT loadingFinished();
}
