#pragma once

#include "assets/paint/lettering.h"
#include "painteditem.h"

/// Letters with an edge, a golden face and thickness: for titles and great wins, at most three a screen.
///
/// The item is as large as the letters; their edge and shadow stand out. Letters that are too long for its width
/// shrink.
class LetteringItem : public PaintedItem
{
    Q_OBJECT
    QML_NAMED_ELEMENT(Lettering)
    Q_PROPERTY(QString text READ text WRITE setText NOTIFY textChanged)
    /// The theme's letters: "gold" or "moon".
    Q_PROPERTY(QString look READ look WRITE setLook NOTIFY lookChanged)
    Q_PROPERTY(qreal size READ size WRITE setSize NOTIFY sizeChanged)
    /// How much the middle rises, as a share of the size.
    Q_PROPERTY(qreal arc READ arc WRITE setArc NOTIFY arcChanged)

public:
    explicit LetteringItem(QQuickItem *parent = nullptr);

    QString text() const { return m_letters.text; }
    void setText(const QString &text);
    QString look() const { return m_look; }
    void setLook(const QString &look);
    qreal size() const { return m_letters.size; }
    void setSize(qreal size);
    qreal arc() const { return m_letters.arc; }
    void setArc(qreal arc) { change(m_letters.arc, arc, &LetteringItem::arcChanged); }

Q_SIGNALS:
    void textChanged();
    void lookChanged();
    void sizeChanged();
    void arcChanged();

protected:
    void componentComplete() override;
    void paint() override;

private:
    void measure();

    QString m_look;
    Paint::Lettering m_letters;
};
