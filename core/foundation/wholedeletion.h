#pragma once

#include <QObject>

/// While it lives, what a deleted object leaves for a later deletion goes with it, before any other event.
///
/// A view releases the delegates of a list inside a delegate only once the outer one is gone. In between their bindings
/// run in a context that nothing holds, and Qt 6.4 reads it without looking.
class WholeDeletion : public QObject
{
    Q_OBJECT

public:
    WholeDeletion();

protected:
    bool eventFilter(QObject *object, QEvent *event) override;
};
