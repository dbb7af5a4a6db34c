#pragma once

#include "framework/features/feature.h"

#include <QPointer>
#include <QQuickItem>

/// The mascot that points at something new, once on a device, and at one thing at a time.
class TutorialStory : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(TutorialStory)
    /// The ObjectTutorial whose turn it is; null when it has gone.
    Q_PROPERTY(QQuickItem *current READ current NOTIFY currentChanged)

public:
    explicit TutorialStory(App &app);

    QQuickItem *current() const { return m_current; }
    Q_INVOKABLE bool canPlay(const QString &key) const;
    Q_INVOKABLE void showTutorial(QQuickItem *tutorial, const QString &key);

Q_SIGNALS:
    void currentChanged();
    /// From a game.
    void cameHome();

private:
    bool isCovered(const QQuickItem &item) const;
    QCoro::Task<> playAll();

    QList<std::pair<QPointer<QQuickItem>, QString>> m_waiting;
    QPointer<QQuickItem> m_current;
    bool m_isPlaying = false;
    bool m_wasInGame = false;
};
