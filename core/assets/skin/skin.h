#pragma once

#include "assets/paint/chips.h"
#include "assets/paint/lettering.h"
#include "assets/paint/plate.h"
#include "foundation/json.h"
#include "foundation/records.h"

/// One look of the product: colours, letters, plates and measures, read from its theme.
///
/// What a theme leaves out comes from the fallback skin's.
class Skin
{
public:
    /// Skins are read once and live as long as the process. An unknown name gives the fallback skin.
    static const Skin &named(const QString &name);
    static QStringList names();

    QString name() const { return m_name; }
    /// Drawings and colours that it borrows from the fallback skin take on the lagoon's light.
    bool isByTheSea() const { return m_theme["world"].toText() == QLatin1StringView("riviera"); }
    QColor color(const QString &name) const;
    Paint::Plate plate(const QString &name, bool pressed = false) const;
    /// The plate's entry, with what it takes over from the ones it is like.
    Json plateValue(const QString &plate, QUtf8StringView name) const;
    QStringList plates() const;
    /// Lettering in this skin's headline font, still without text.
    Paint::Lettering letters(const QString &name) const;
    /// The colours that chips come in, the most common first.
    QList<Paint::Chip> chips() const;

    Json value(QUtf8StringView section, QUtf8StringView name) const;
    Json value(QUtf8StringView name) const;

    /// A section of the theme as a record.
    template <Records::Gadget Record>
    Record section(QUtf8StringView name) const
    {
        Record record;
        if (m_fallback)
            record = m_fallback->section<Record>(name);
        if (const auto json = m_theme[name])
            Records::read(json, Record::staticMetaObject, &record, m_name);
        return record;
    }

private:
    Skin(const QString &name, const Skin *fallback);

    QGradientStops stops(const Json &json, const QString &plate) const;
    Paint::Length length(const Json &json, const QString &plate) const;

    QString m_name;
    Json m_theme;
    const Skin *m_fallback;
};

/// Which skin this process shows.
namespace SkinManager {

/// Unknown names and no name choose the product's own.
void choose(const QString &name);
QString activeSkin();
QString fallbackSkin();
/// Without regard to case.
bool isActive(const QString &name);
const Skin &skin();

} // namespace SkinManager
