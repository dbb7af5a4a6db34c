#pragma once

#include "painteditem.h"

/// What lies behind a screen: a calm room, the world outside, or the ground of the bars above and below; and what hangs
/// over the upper edge of a popup, which is nothing in some skins.
class Scenery : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Scenery::View view READ view WRITE setView NOTIFY viewChanged)

public:
    enum View { Room, Outdoors, TopBar, BottomBar, PopupTop };
    Q_ENUM(View)

    using PaintedItem::PaintedItem;

    View view() const { return m_view; }
    void setView(View view) { change(m_view, view, &Scenery::viewChanged); }

Q_SIGNALS:
    void viewChanged();

protected:
    void paint() override;

private:
    View m_view = Room;
};
