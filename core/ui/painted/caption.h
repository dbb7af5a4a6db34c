#pragma once

#include "painteditem.h"

class QFontMetricsF;

/// A line of text in the middle of its item. It is painted like a picture, so it is drawn together with the pictures
/// around it, where each Text costs a draw call. Letters too long for its width shrink.
class Caption : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text MEMBER m_text WRITE setText NOTIFY textChanged)
    Q_PROPERTY(QColor color MEMBER m_color WRITE setColor NOTIFY colorChanged)
    /// Colours from the top down, in place of the one.
    Q_PROPERTY(QStringList gradient MEMBER m_gradient WRITE setGradient NOTIFY colorChanged)
    Q_PROPERTY(QString family MEMBER m_family WRITE setFamily NOTIFY familyChanged)
    Q_PROPERTY(qreal size MEMBER m_size WRITE setSize NOTIFY sizeChanged)
    /// For names: keeps its size, and ends in "…".
    Q_PROPERTY(bool elides MEMBER m_elides WRITE setElides NOTIFY elidesChanged)
    /// Shrinks to 90 %, then takes a second line, as far as its height allows.
    Q_PROPERTY(bool wraps MEMBER m_wraps WRITE setWraps NOTIFY wrapsChanged)

public:
    explicit Caption(QQuickItem *parent = nullptr);

    void setText(const QString &text);
    void setColor(const QColor &color) { change(m_color, color, &Caption::colorChanged); }
    void setGradient(const QStringList &colors) { change(m_gradient, colors, &Caption::colorChanged); }
    void setFamily(const QString &family);
    void setSize(qreal size);
    void setElides(bool elides) { change(m_elides, elides, &Caption::elidesChanged); }
    void setWraps(bool wraps) { change(m_wraps, wraps, &Caption::wrapsChanged); }

Q_SIGNALS:
    void textChanged();
    void colorChanged();
    void familyChanged();
    void sizeChanged();
    void elidesChanged();
    void wrapsChanged();

protected:
    void componentComplete() override;
    void paint() override;

private:
    void measure();
    QStringList lines(const QFontMetricsF &metrics) const;

    QString m_text;
    QColor m_color = Qt::white;
    QStringList m_gradient;
    QString m_family;
    qreal m_size = 16;
    bool m_elides = false;
    bool m_wraps = false;
};
