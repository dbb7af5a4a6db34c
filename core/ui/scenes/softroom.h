#pragma once

#include "ui/painted/painteditem.h"

/// A still picture of the scene below the one it stands in, so soft that its shapes and colours stay and no word can be
/// read. It is taken once, in the size of a stamp.
class SoftRoom : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    /// The picture has been taken, or there is none.
    Q_PROPERTY(bool done MEMBER m_done NOTIFY doneChanged)

public:
    using PaintedItem::PaintedItem;

Q_SIGNALS:
    void doneChanged();

protected:
    void componentComplete() override;
    void paint() override { }

private:
    void take();
    QQuickItem *sceneBelow() const;
    void finish(const QImage &picture);

    bool m_done = false;
};
