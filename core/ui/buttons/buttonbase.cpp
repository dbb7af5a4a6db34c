#include "buttonbase.h"

#include "assets/paint/fonts.h"
#include "assets/skin/skin.h"
#include "foundation/richtext.h"
#include "ui/painted/skinableimage.h"
#include "ui/theme/markup.h"

#include <QFontMetricsF>
#include <QLocale>

namespace {

constexpr qreal lineHeight = .95; // of the size

const ThemeFonts &buttonFonts()
{
    static const Skin *skin = nullptr;
    static ThemeFonts fonts;
    if (std::exchange(skin, &SkinManager::skin()) != skin)
        fonts = skin->section<ThemeFonts>("font");
    return fonts;
}

/// Widths grow with the size, so one font does for all.
const QFontMetricsF &displayMetrics()
{
    static std::map<QString, QFontMetricsF> metrics;
    const auto &family = buttonFonts().display;
    auto known = metrics.find(family);
    if (known == metrics.end())
        known = metrics.emplace(family, QFontMetricsF(Fonts::font(family, 100))).first;
    return known->second;
}

/// The largest size at which the words, put into lines one by one, fill no more room than there is.
int sizeInLines(const QString &text, int wanted, QSizeF room)
{
    const auto words = text.split(u' ');
    const auto &metrics = displayMetrics();
    for (int size = wanted; size > 11; --size) {
        int lines = 1;
        qreal width = 0;
        qreal longest = 0;
        for (const auto &word : words) {
            const qreal advance = metrics.horizontalAdvance(word + u' ') * size / 100;
            longest = qMax(longest, advance - size * .2);
            if (width > 0 && width + advance - size * .2 > room.width()) {
                ++lines;
                width = 0;
            }
            width += advance;
        }
        if (longest <= room.width() && lines * size * lineHeight <= room.height())
            return size;
    }
    return 11;
}

} // namespace

void ButtonBase::setText(const QString &text)
{
    if (m_text == text)
        return;
    if (withoutNumbers(m_text) != withoutNumbers(text))
        renew();
    m_text = text;
    const auto plain = RichText::plain(text, u' ');
    // Turkish has two letters for "i", each with its own capital.
    m_letters = Markup::heldTogether(buttonFonts().capitals ? QLocale().toUpper(plain) : plain);
    measure();
    Q_EMIT textChanged();
}

QString ButtonBase::icon() const
{
    return m_picture ? m_picture->address() : QString();
}

void ButtonBase::setIcon(const QString &icon)
{
    if (icon == this->icon())
        return;
    if (!m_picture) {
        m_picture = new SkinableImage(this);
        QQmlEngine::setContextForObject(m_picture, qmlContext(this));
        m_picture->completeByHand();
        const auto follow = [this] { m_picture->setGrey(lookName() == u"disabled"); };
        connect(this, &PlateItem::lookChanged, m_picture, follow);
        follow();
    }
    m_picture->setAddress(icon);
    measure();
    Q_EMIT iconChanged();
}

void ButtonBase::setLetterShare(qreal share)
{
    if (m_letterShare == share)
        return;
    m_letterShare = share;
    measure();
    Q_EMIT letterShareChanged();
}

void ButtonBase::setLabel(QQuickItem *label)
{
    if (m_label == label)
        return;
    m_label = label;
    m_label->setParentItem(this);
    connect(label, &QQuickItem::opacityChanged, this, &ButtonBase::layOut);
    layOut();
    Q_EMIT labelChanged();
}

void ButtonBase::componentComplete()
{
    TapPlate::componentComplete();
    measure();
}

void ButtonBase::geometryChange(const QRectF &now, const QRectF &before)
{
    TapPlate::geometryChange(now, before);
    if (now.height() != before.height())
        measure();
    else if (now.width() != before.width())
        layOut();
}

/// What the text would like to have.
void ButtonBase::measure()
{
    if (!isComponentComplete())
        return;
    const qreal wanted = m_letterShare * height();
    m_lettersWidth = displayMetrics().horizontalAdvance(m_letters) * wanted / 100;
    const qreal picture = icon().isEmpty() ? 0 : height() * .74;
    setImplicitWidth(qMax(120.0, m_lettersWidth + picture + height() * .9));
    layOut();
}

void ButtonBase::layOut()
{
    if (!isComponentComplete() || !m_label)
        return;
    const qreal margin = height() * .25, gap = height() * .14;
    const bool hasPicture = !icon().isEmpty();
    const qreal picture = hasPicture ? height() * .6 : 0;
    const qreal room = qMax(1.0, width() - 2 * margin - picture - (hasPicture && !m_letters.isEmpty() ? gap : 0));
    const int wanted = qRound(m_letterShare * height());
    const qreal share = m_lettersWidth > 0 ? room / m_lettersWidth : 1;
    const bool oneLine = share >= .8 || !m_letters.contains(u' ');
    setLetterSize(share >= 1    ? wanted
                      : oneLine ? qMax(11, int(wanted * share))
                                : sizeInLines(m_letters, int(wanted * .8), {room, height() * .86}));

    // The face stands on a lip, and sinks when it is pressed.
    const qreal down = height() * (buttonFonts().baseline + (isPressed() ? .03 : -.03));
    const qreal letters = qMin(room, oneLine ? m_lettersWidth * qMin(1.0, share) : room);
    const qreal left = (width() - picture - letters - (hasPicture && letters > 0 ? gap : 0)) / 2;
    if (m_picture) {
        m_picture->setOpacity(m_label->opacity());
        m_picture->setSize({picture, picture});
        m_picture->setPosition({left, (height() - picture) / 2 + down});
    }
    // Set in whole pixels, the letters can be a little wider than they were measured.
    const qreal spare = oneLine ? gap : 0;
    const qreal start = hasPicture ? left + picture + gap / 2 : margin - spare;
    m_label->setPosition({start, down});
    m_label->setSize({hasPicture ? letters + gap : room + 2 * spare, height()});
}

void ButtonBase::setLetterSize(int size)
{
    if (m_letterSize == size)
        return;
    m_letterSize = size;
    Q_EMIT letterSizeChanged();
}
