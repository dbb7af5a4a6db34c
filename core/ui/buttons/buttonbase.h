#pragma once

#include "tapplate.h"

class SkinableImage;

/// What a button with a text is built on: it finds the size in which the text fits, and places text and picture.
///
/// A text that is too long for its button shrinks to 80 %, then takes two lines, then shrinks on.
class ButtonBase : public TapPlate
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text READ text WRITE setText NOTIFY textChanged)
    /// Address of a picture before the text.
    Q_PROPERTY(QString icon READ icon WRITE setIcon NOTIFY iconChanged)
    /// The text as it is set in this skin, and its size.
    Q_PROPERTY(QString letters READ letters NOTIFY textChanged)
    Q_PROPERTY(int letterSize READ letterSize NOTIFY letterSizeChanged)
    /// The size that the text has when there is room, as a share of the height.
    Q_PROPERTY(qreal letterShare READ letterShare WRITE setLetterShare NOTIFY letterShareChanged)
    /// The item that shows the letters. It is placed by the button.
    Q_PROPERTY(QQuickItem *label READ label WRITE setLabel NOTIFY labelChanged)

public:
    using TapPlate::TapPlate;

    QString text() const { return m_text; }
    void setText(const QString &text);
    QString icon() const;
    void setIcon(const QString &icon);
    QString letters() const { return m_letters; }
    int letterSize() const { return m_letterSize; }
    qreal letterShare() const { return m_letterShare; }
    void setLetterShare(qreal share);
    QQuickItem *label() const { return m_label; }
    void setLabel(QQuickItem *label);

Q_SIGNALS:
    void textChanged();
    void iconChanged();
    void letterSizeChanged();
    void letterShareChanged();
    void labelChanged();

protected:
    void componentComplete() override;
    void geometryChange(const QRectF &now, const QRectF &before) override;
    void pressedHasChanged() override { layOut(); }

private:
    void measure();
    void layOut();
    void setLetterSize(int size);

    QString m_text;
    QString m_letters;
    SkinableImage *m_picture = nullptr;
    QQuickItem *m_label = nullptr;
    qreal m_letterShare = .42;
    int m_letterSize = 24;
    qreal m_lettersWidth = 0; // in one line
};
