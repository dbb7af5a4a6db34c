#pragma once

#include "assets/paint/plate.h"
#include "ui/theme/themerecords.h"

/// How one kind of plate looks in the active skin, with the colours of the texts on it. For the main thread.
struct Look {
    Paint::Plate plate;
    Paint::Plate pressed;
    std::optional<ThemeInk> ink; // what holds no text leaves it to the ground below
    enum class LetterStyle { Plain, Outlined, Raised }; // as Text.Normal, Text.Outline and Text.Raised
    LetterStyle letterStyle = LetterStyle::Plain;
    QColor letterColor;

    static const Look &named(const QString &name);

    /// Painted once for all plates of that size.
    Paint::PlatePicture picture(QSizeF size, qreal density, bool pressed) const;
};
