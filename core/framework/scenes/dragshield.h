#pragma once

#include <QPointer>
#include <QQuickItem>
#include <QSet>

class App;
class QQuickWindow;

/// A list that is dragged hears no further finger: Qt's lists would jump by that one's way. It stands below the Stage,
/// which notices them all.
class DragShield : public QObject
{
    Q_OBJECT

public:
    DragShield(App &, QQuickWindow &window);

protected:
    bool eventFilter(QObject *window, QEvent *event) override;

private:
    QPointer<QQuickItem> m_dragged; // list
    QSet<int> m_unheard; // fingers
    bool m_isSending = false;
};
