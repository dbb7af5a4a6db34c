#include "letteringitem.h"

#include "assets/skin/skin.h"
#include "foundation/richtext.h"

using namespace Qt::StringLiterals;

LetteringItem::LetteringItem(QQuickItem *parent) : PaintedItem(parent)
{
    setLook(u"gold"_s);
}

void LetteringItem::setText(const QString &text)
{
    const auto plain = RichText::plain(text, u' ');
    if (m_letters.text == plain)
        return;
    m_letters.text = plain;
    measure();
    Q_EMIT textChanged();
}

void LetteringItem::setLook(const QString &look)
{
    if (m_look == look)
        return;
    m_look = look;
    auto letters = SkinManager::skin().letters(look);
    letters.text = m_letters.text;
    letters.size = m_letters.size;
    letters.arc = m_letters.arc;
    m_letters = letters;
    measure();
    Q_EMIT lookChanged();
}

void LetteringItem::setSize(qreal size)
{
    if (m_letters.size == size)
        return;
    m_letters.size = size;
    measure();
    Q_EMIT sizeChanged();
}

void LetteringItem::componentComplete()
{
    PaintedItem::componentComplete();
    measure();
}

void LetteringItem::measure()
{
    if (!isComponentComplete())
        return;
    const auto room = m_letters.text.isEmpty() ? QSizeF(0, 0) : Paint::letteringSize(m_letters);
    setImplicitSize(room.width(), room.height());
    markDirty();
}

void LetteringItem::paint()
{
    if (m_letters.text.isEmpty() || width() <= 0) {
        show({});
        return;
    }
    auto letters = m_letters;
    if (width() < implicitWidth())
        letters.size *= width() / implicitWidth();
    const auto key = u"letters|%1|%2|%3|%4|%5|%6"_s.arg(letters.text, m_look, SkinManager::activeSkin())
                         .arg(letters.size)
                         .arg(letters.arc)
                         .arg(density());
    const auto paint = [letters, density = density()] { return Paint::lettering(letters, density); };
    request({.key = key, .paint = paint, .costly = letters.size > 60}, [this, letters](const QImage &image) {
        // In the middle of the item, whatever its size.
        const auto around = Paint::overhang(letters);
        const auto drawn = image.size() / density();
        const qreal left = (width() - (drawn.width() - around.left() - around.right())) / 2 - around.left();
        const qreal top = (height() - (drawn.height() - around.top() - around.bottom())) / 2 - around.top();
        show(image, {-left, -top, left + drawn.width() - width(), top + drawn.height() - height()});
    });
}
