#pragma once

#include "framework/features/feature.h"

/// Tells the player what he has earned in an event and not used yet: a day and an hour before its end, and when it has
/// ended.
///
/// Its texts are "<prefix>.unused" {amount, time} and "<prefix>.unused_over" {amount}. A tap on the first ones calls
/// the event's openGameScene(). The count is -1 while the player is using it: then the end takes nothing away.
class Leftovers : public QObject
{
    Q_OBJECT
public:
    Leftovers(App &app, BaseEvent &event, QString prefix, QString picture, std::function<int()> count);

private:
    void follow();
    /// False when it has to come later.
    bool tell(const QString &text, bool leadsThere);

    QString text(const char *key, qint64 amount, const QString &time = {}) const;

    App &m_app;
    BaseEvent &m_event;
    const QString m_prefix;
    const QString m_picture;
    const std::function<int()> m_count;
};
