#include "theme.h"

#include "assets/paint/fonts.h"
#include "ui/painted/look.h"

#include <QLocale>

Theme::Theme(const Skin &skin)
    : m_skin(skin), m_color(skin.section<ThemeColors>("color")), m_font(skin.section<ThemeFonts>("font")),
      m_size(skin.section<ThemeSizes>("size")), m_radius(skin.section<ThemeRadii>("radius")),
      m_space(skin.section<ThemeSpaces>("space")), m_measure(skin.section<ThemeMeasures>("measure")),
      m_motion(skin.section<ThemeMotion>("motion"))
{
    Fonts::load();
}

QStringList Theme::logo(const QString &languageLong) const
{
    const auto logos = m_skin.value("logo");
    const auto own = logos[languageLong];
    return (own ? own : logos["en_GB"]).toTexts();
}

QString Theme::buttonText(const QString &text) const
{
    // Turkish has two letters for "i", each with its own capital.
    return m_font.capitals ? QLocale().toUpper(text) : text;
}

ThemeInk Theme::inkOn(const QString &plate) const
{
    return plate.isEmpty() ? ThemeInk() : Look::named(plate).ink.value_or(ThemeInk());
}

void Theme::tighten(QQuickItem *text)
{
    const qreal height = text->property("contentHeight").toReal();
    if (m_tightening || height <= 0 || text->implicitHeight() == height)
        return;
    m_tightening = true;
    text->setImplicitHeight(height);
    m_tightening = false;
}
