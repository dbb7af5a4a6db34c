#pragma once

#include "foundation/richtext.h"

#include <QQuickItem>

/// Icons, sizes and colours within a text. A Label shows the tags of translations by itself, and never those of names
/// and messages.
///
///     Label { text: Tr.text("shop.price", {price: amount + " " + Markup.icon("joker")}) }
class Markup : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    Q_INVOKABLE static QString icon(const QString &name);
    /// For tags that stand in the code; never for what comes from outside.
    Q_INVOKABLE static QString trusted(const QString &markup) { return RichText::trusted(markup); }
    /// In one line and without tags: for accessible names.
    Q_INVOKABLE static QString plain(const QString &text) { return RichText::plain(text, u' '); }

    /// With an unseen sign behind the hyphen of "e-mail", so that no line ends there.
    static QString heldTogether(QString text);

    /// For Label: sets the text and its format in such an order that no plain text is ever read as rich text.
    Q_INVOKABLE static void show(QQuickItem *label, const QString &text, int pixelSize);
};
