/*
 * Reads the looks of the product from JSON themes in the resources and turns them into colours,
 * plates, letters and chips to paint with. Skin::named() builds a Skin at its first use and keeps
 * it; all but the fallback skin hold a pointer to the fallback skin. Lookups of colours, plates,
 * letters and chips go through value(), which asks the skin's own theme first and the fallback's
 * next. SkinManager keeps just the chosen name and asks Skin::named() for the skin each time.
 */
#include "skin.h"

#include "foundation/log.h"

#include <QDir>
#include <QFile>
#include <QMutex>

#include <map>

using namespace Qt::StringLiterals;

namespace {

constexpr auto fallbackName = "dravo"_L1;

// Lets records hold colours as text. Reading refuses a text that QColor doesn't know; writing puts
// alpha first, so opaque red becomes #ffff0000 and can be read back.
void addColorConverter()
{
    Records::addConverter(
        QMetaType::fromType<QColor>(),
        {.read =
             [](const Json &json, void *value) {
                 auto &color = *static_cast<QColor *>(value);
                 color = QColor(json.toText());
                 return color.isValid();
             },
         .write = [](const void *value) { return Json(static_cast<const QColor *>(value)->name(QColor::HexArgb)); }});
}

} // namespace

QStringList Skin::names()
{
    // Every plate and every colour asks for its skin
    static const auto names = [] {
        QStringList names;
        // dravo.json gives dravo. named() looks for a lower-case key, so a theme file needs a
        // lower-case name to be found.
        for (const auto &file : QDir(u":/themes"_s).entryList())
            names.append(file.section(u'.', 0, 0));
        return names;
    }();
    return names;
}

const Skin &Skin::named(const QString &name)
{
    static QMutex mutex;
    // Nothing is taken out of the map and it holds pointers, so a returned reference stays valid
    // while more skins are added.
    static std::map<QString, std::unique_ptr<const Skin>> skins;
    const QMutexLocker lock(&mutex);
    const auto get = [](const QString &name, const Skin *fallback) -> const Skin & {
        auto &skin = skins[name];
        if (!skin)
            skin.reset(new Skin(name, fallback));
        return *skin;
    };
    // True only at the first call: the converter is added once, before there is a Skin whose
    // section() could read a colour.
    if (skins.empty())
        addColorConverter();
    // Comes before any other skin, since the others keep a pointer to it.
    const auto &fallback = get(fallbackName, nullptr);
    const auto key = name.toLower();
    return names().contains(key) && key != fallbackName ? get(key, &fallback) : fallback;
}

Skin::Skin(const QString &name, const Skin *fallback) : m_name(name), m_fallback(fallback)
{
    QFile file(u":/themes/%1.json"_s.arg(name));
    if (file.open(QIODevice::ReadOnly))
        m_theme = Json::parse(file.readAll());
    // Without a theme the skin still exists, and value() answers from the fallback skin if there
    // is one.
    if (!m_theme)
        Log::error(u"There is no theme for the skin "_s + name, "skinables");
}

Json Skin::value(QUtf8StringView name) const
{
    const auto own = m_theme[name];
    return own || !m_fallback ? own : m_fallback->value(name);
}

// The fallback is asked for a single entry, so a theme can replace one colour of a section. The
// entry is taken whole: fields it lacks aren't filled in from the fallback's entry of the same
// name.
Json Skin::value(QUtf8StringView section, QUtf8StringView name) const
{
    const auto own = m_theme[section][name];
    return own || !m_fallback ? own : m_fallback->value(section, name);
}

QColor Skin::color(const QString &name) const
{
    if (name.startsWith(u'#'))
        return QColor(name);
    const auto color = value("color", name.toUtf8()).toText();
    if (color.isEmpty())
        Log::error(u"The theme has no colour "_s + name, "skinables");
    return QColor(color);
}

// Goes from the plate to the one named in its "like", and on from there, until an entry has the
// value; the nearest entry wins. Each step asks value() anew, so a plate borrowed from the
// fallback skin can be like one that this skin has redrawn.
Json Skin::plateValue(const QString &plate, QUtf8StringView name) const
{
    for (auto entry = value("plate", plate.toUtf8()); entry; entry = value("plate", entry["like"].toText().toUtf8())) {
        if (const auto own = entry[name])
            return own;
    }
    return {};
}

QStringList Skin::plates() const
{
    QStringList names = m_fallback ? m_fallback->plates() : QStringList();
    for (const auto &[name, entry] : m_theme["plate"].members()) {
        if (!names.contains(name))
            names.append(name);
    }
    return names;
}

/// One colour, colours at equal distances, or pairs of a place and a colour. A word names a colour of the plate, else
/// one of the theme.
QGradientStops Skin::stops(const Json &json, const QString &plate) const
{
    const auto colorOf = [&](const Json &json) {
        const auto text = json.toText();
        // The plate's entry may itself name a colour of the theme, as color() resolves what it
        // holds.
        const auto own = text.startsWith(u'#') ? Json() : plateValue(plate, text.toUtf8());
        return color(own ? own.toText() : text);
    };
    if (!json.isArray())
        return {{0, colorOf(json)}};
    QGradientStops stops;
    // The number of stops so far gives the place: three plain colours lie at 0/2, 1/2 and 2/2. A
    // single one is divided by 1 instead of 0 and lies at 0.
    for (const auto &stop : json) {
        if (stop.isArray())
            stops.append({stop.at(0).toReal(), colorOf(stop.at(1))});
        else
            stops.append({qreal(stops.size()) / qMax<qsizetype>(1, json.size() - 1), colorOf(stop)});
    }
    return stops;
}

/// A number of units, a percentage of the height, or the name of a number of the plate.
Paint::Length Skin::length(const Json &json, const QString &plate) const
{
    if (!json.isText())
        return {.units = json.toReal()};
    const auto text = json.toText();
    if (text.endsWith(u'%'))
        return {.share = text.chopped(1).toDouble() / 100};
    return {.units = plateValue(plate, text.toUtf8()).toReal()};
}

Paint::Plate Skin::plate(const QString &name, bool pressed) const
{
    const auto shapeName = plateValue(name, "shape").toText().toUtf8();
    // The fallback skin is asked for the pressed shape too before the plain one is taken. A shape
    // without a pressed form looks the same when pressed.
    auto shape = pressed ? value("shape", shapeName + " pressed") : Json();
    if (!shape)
        shape = value("shape", shapeName);
    if (!shape)
        Log::error(u"The theme has no plate "_s + name, "skinables");
    Paint::Plate plate{.radius = plateValue(name, "radius").toReal(),
                       .roundness = plateValue(name, "roundness").toReal(.5)};
    for (const auto &layer : shape) {
        const auto fill = stops(layer["fill"], name);
        // One stop that can be seen is enough to keep a layer; a wholly transparent one is left
        // out.
        const bool visible = std::ranges::any_of(fill, [](const auto &stop) { return stop.second.alpha() > 0; });
        if (!visible)
            continue;
        plate.layers.append({.side = length(layer["side"], name),
                             .top = length(layer["top"], name),
                             .bottom = length(layer["bottom"], name),
                             .height = layer["height"] ? std::optional(length(layer["height"], name)) : std::nullopt,
                             .fill = fill,
                             .soft = layer["soft"].toReal()});
    }
    return plate;
}

Paint::Lettering Skin::letters(const QString &name) const
{
    const auto entry = value("letters", name.toUtf8());
    Paint::Lettering letters;
    letters.font = value("font", "display").toText();
    letters.face = stops(entry["face"], {});
    // Read by QColor directly, so unlike the face these can't use the names that the theme gives
    // its colours.
    letters.edge = QColor(entry["edge"].toText());
    letters.deep = QColor(entry["deep"].toText());
    letters.edgeWidth = entry["edgeWidth"].toReal();
    letters.depth = entry["depth"].toReal();
    letters.shadow = entry["shadow"].toReal();
    return letters;
}

QList<Paint::Chip> Skin::chips() const
{
    QList<Paint::Chip> chips;
    // The list comes whole from one theme: a skin with chips of its own gets none of the
    // fallback's.
    for (const auto &chip : value("chips")) {
        chips.append(
            {.light = QColor(chip["light"].toText()),
             .dark = QColor(chip["dark"].toText()),
             .stripes = QColor(chip["stripes"].toText()),
             .stamp = chip["stamp"].toText() == "sun"_L1 ? Paint::Chip::Stamp::Sun : Paint::Chip::Stamp::Star});
    }
    return chips;
}

namespace {

QString &chosenSkin()
{
    static QString name = fallbackName;
    return name;
}

} // namespace

void SkinManager::choose(const QString &name)
{
    // Keeps the name of the skin that was found, not the one asked for: an unknown name is kept as
    // dravo.
    chosenSkin() = Skin::named(name).name();
}

QString SkinManager::activeSkin()
{
    return chosenSkin();
}

QString SkinManager::fallbackSkin()
{
    return fallbackName;
}

bool SkinManager::isActive(const QString &name)
{
    return chosenSkin().compare(name, Qt::CaseInsensitive) == 0;
}

const Skin &SkinManager::skin()
{
    return Skin::named(chosenSkin());
}
