#include "plateitem.h"

void PlateItem::setLookName(const QString &name)
{
    if (m_lookName == name)
        return;
    m_lookName = name;
    m_look = name.isEmpty() ? nullptr : &Look::named(name);
    markDirty();
    Q_EMIT lookChanged();
}

void PlateItem::setPressed(bool pressed)
{
    if (m_pressed == pressed)
        return;
    m_pressed = pressed;
    markDirty();
    pressedHasChanged();
    Q_EMIT pressedChanged();
}

void PlateItem::paint()
{
    if (!m_look || width() <= 0 || height() <= 0) {
        show({});
        return;
    }
    const auto picture = m_look->picture(size(), density(), m_pressed);
    show(picture.image, picture.overhang, picture.cap);
}
