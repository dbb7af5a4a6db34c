#pragma once

#include "app/app.h"
#include "assets/skin/skin.h"
#include "themerecords.h"

#include <QQuickItem>

/// The colours, fonts, sizes, distances and durations of the active skin. No screen invents its own.
class Theme : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QString skin READ skin CONSTANT)
    Q_PROPERTY(ThemeColors color MEMBER m_color CONSTANT)
    Q_PROPERTY(ThemeFonts font MEMBER m_font CONSTANT)
    Q_PROPERTY(ThemeSizes size MEMBER m_size CONSTANT)
    Q_PROPERTY(ThemeRadii radius MEMBER m_radius CONSTANT)
    Q_PROPERTY(ThemeSpaces space MEMBER m_space CONSTANT)
    Q_PROPERTY(ThemeMeasures measure MEMBER m_measure CONSTANT)
    Q_PROPERTY(ThemeMotion motion MEMBER m_motion CONSTANT)
    /// What the loading screen is made of.
    Q_PROPERTY(QVariant loading READ loading CONSTANT)

public:
    explicit Theme(const Skin &skin = SkinManager::skin());

    QString skin() const { return m_skin.name(); }
    QVariant loading() const { return m_skin.value("loading").toVariant(); }
    /// The lines of the product's name in the device's language, else in English.
    Q_INVOKABLE QStringList logo(const QString &languageLong) const;
    /// Button texts are set in capitals in some skins.
    Q_INVOKABLE QString buttonText(const QString &text) const;
    /// Gives a text the height of what it shows: its own is that of the text before it shrank to fit.
    Q_INVOKABLE void tighten(QQuickItem *text);
    /// For a text that moves from one plate to another; all others take Ink.
    Q_INVOKABLE ThemeInk inkOn(const QString &plate) const;

private:
    const Skin &m_skin;
    bool m_tightening = false;
    ThemeColors m_color;
    ThemeFonts m_font;
    ThemeSizes m_size;
    ThemeRadii m_radius;
    ThemeSpaces m_space;
    ThemeMeasures m_measure;
    ThemeMotion m_motion;
};
