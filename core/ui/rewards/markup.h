#pragma once

#include "foundation/richtext.h"

#include <QObject>
#include <QtQml/qqmlregistration.h>

/// The markup of translations and amounts in QML: icons, sizes and colours within a text.
///
///     Label { textFormat: Markup.isIn(amount) ? Text.RichText : Text.PlainText; text: Markup.shown(amount, 20) }
class Markup : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    Q_INVOKABLE static bool isIn(const QString &text) { return text.contains(u'<'); }
    Q_INVOKABLE static QString shown(const QString &text, int pixelSize)
    {
        return isIn(text) ? RichText::toHtml(text, pixelSize) : text;
    }
};
