#include "look.h"

#include "assets/skin/skin.h"

#include <QCache>

#include <map>

using namespace Qt::StringLiterals;

const Look &Look::named(const QString &name)
{
    static std::map<std::pair<const Skin *, QString>, Look> looks;
    const auto &skin = SkinManager::skin();
    const auto [entry, isNew] = looks.try_emplace({&skin, name});
    auto &look = entry->second;
    if (isNew) {
        look.plate = skin.plate(name);
        look.pressed = skin.plate(name, true);
        for (const auto &[key, style] : {std::pair("outline", LetterStyle::Outlined), {"drop", LetterStyle::Raised}}) {
            if (const QColor color(skin.plateValue(name, key).toText()); color.isValid()) {
                look.letterStyle = style;
                look.letterColor = color;
            }
        }
        if (const auto ink = skin.plateValue(name, "ink"))
            look.ink = Records::read<ThemeInk>(skin.value("ink", ink.toText().toUtf8()), name);
    }
    return look;
}

namespace {

struct PlateKey {
    const Paint::Plate *plate;
    int width; // 0: as narrow as can be, to be stretched
    int height;
    int density;

    bool operator==(const PlateKey &) const = default;
    friend size_t qHash(const PlateKey &key, size_t seed = 0)
    {
        return qHashMulti(seed, key.plate, key.width, key.height, key.density);
    }
};

} // namespace

Paint::PlatePicture Look::picture(QSizeF size, qreal density, bool isPressed) const
{
    static QCache<PlateKey, Paint::PlatePicture> pictures(32 * 1024); // kilobytes
    const auto &style = isPressed ? pressed : plate;
    const auto thousandths = [](qreal value) { return qRound(value * 1000); };
    PlateKey key{&style, 0, thousandths(size.height()), thousandths(density)};
    if (const auto *known = pictures.object(key); known && 2 * (known->cap - known->overhang.left()) <= size.width())
        return *known;
    key.width = thousandths(size.width());
    if (const auto *known = pictures.object(key))
        return *known;
    const auto picture = Paint::plate(style, size, density);
    if (picture.cap > 0)
        key.width = 0;
    pictures.insert(key, new Paint::PlatePicture(picture), picture.image.sizeInBytes() / 1024 + 1);
    return picture;
}
