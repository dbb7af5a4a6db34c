#pragma once

#include <QQuickItem>
#include <QVariantAnimation>

/// A page that comes and goes. It works alone, and among its siblings in a ViewHistory.
class ViewPage : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    /// What the player's way leads to it by; letter case doesn't matter.
    Q_PROPERTY(QString name MEMBER m_name NOTIFY nameChanged)
    /// The page is there, and not on its way out.
    Q_PROPERTY(bool active READ isActive NOTIFY activeChanged)
    /// From 0, away, to 1, all there: what its look follows on the way in and out.
    Q_PROPERTY(qreal presence READ presence NOTIFY presenceChanged)
    /// Milliseconds of each way.
    Q_PROPERTY(int duration MEMBER m_duration NOTIFY durationChanged)

public:
    ViewPage();

    QString name() const { return m_name; }
    bool isActive() const { return m_state == Entering || m_state == There; }
    qreal presence() const { return m_presence; }

    Q_INVOKABLE void activate(bool instant = false);
    Q_INVOKABLE void deactivate(bool instant = false);

Q_SIGNALS:
    void nameChanged();
    void activeChanged();
    void presenceChanged();
    void durationChanged();
    /// The page has been switched on, and its entry begins.
    void activated(bool instant);
    /// Its entry is over, or was cut short.
    void entryAnimationFinished();
    void exitAnimationStarted();
    /// The page is gone from the screen.
    void deactivated(bool instant);

protected:
    void itemChange(ItemChange change, const ItemChangeData &data) override;

private:
    enum State { Away, Entering, There, Leaving };

    void moveTo(qreal presence);
    void setPresence(qreal presence);
    void finishEntry();
    void finishExit(bool instant);

    QString m_name;
    QVariantAnimation m_way;
    int m_duration = 0;
    qreal m_presence = 0;
    State m_state = Away;
};
