#pragma once

#include "painteditem.h"

/// A line of text in a list of pictures. It is painted like them, so all are drawn together, however many there are;
/// letters too long for its width shrink.
class Caption : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text MEMBER m_text WRITE setText NOTIFY textChanged)
    Q_PROPERTY(QColor color MEMBER m_color WRITE setColor NOTIFY colorChanged)
    Q_PROPERTY(QString family MEMBER m_family WRITE setFamily NOTIFY familyChanged)
    Q_PROPERTY(qreal size MEMBER m_size WRITE setSize NOTIFY sizeChanged)

public:
    explicit Caption(QQuickItem *parent = nullptr);

    void setText(const QString &text);
    void setColor(const QColor &color) { change(m_color, color, &Caption::colorChanged); }
    void setFamily(const QString &family);
    void setSize(qreal size);

Q_SIGNALS:
    void textChanged();
    void colorChanged();
    void familyChanged();
    void sizeChanged();

protected:
    void componentComplete() override;
    void paint() override;

private:
    void measure();

    QString m_text;
    QColor m_color = Qt::white;
    QString m_family;
    qreal m_size = 16;
};
