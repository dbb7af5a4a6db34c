#include "ink.h"

#include "ui/painted/plateitem.h"

using namespace Qt::StringLiterals;

Ink::Ink(QObject *parent) : QObject(parent)
{
    find();
}

/// Looks for the plate below. The answer holds until a plate on the way changes, or the topmost item gets a parent.
void Ink::find()
{
    for (const auto &connection : std::exchange(m_ground, {}))
        disconnect(connection);
    auto *item = qobject_cast<QQuickItem *>(parent());
    const ThemeInk *ink = nullptr;
    while (item && !ink) {
        if (const auto *plate = qobject_cast<PlateItem *>(item)) {
            ink = plate->ink();
            m_ground.append(connect(plate, &PlateItem::lookChanged, this, &Ink::find));
        }
        if (!item->parentItem())
            m_ground.append(connect(item, &QQuickItem::parentChanged, this, &Ink::find));
        item = item->parentItem();
    }
    const auto &found = ink ? *ink : *Look::named(u"room"_s).ink;
    if (m_ink == found)
        return;
    m_ink = found;
    Q_EMIT changed();
}
