#pragma once

#include "app/app.h"
#include "bonustheme.h"
#include "silence.h"

/// The sounds of the season that runs. While the player has muted the calendar, the whole app is silent as long as it
/// is open.
class BonusSounds : public QObject
{
    Q_OBJECT
    APP_SINGLETON(BonusSounds)
    Q_PROPERTY(bool muted READ isMuted WRITE setMuted NOTIFY mutedChanged)

public:
    explicit BonusSounds(App &app);

    bool isMuted() const;
    void setMuted(bool muted);
    /// One of the sounds that tell this; empty without any.
    QString cue(QStringList BonusCues::*what) const;
    /// Named like the member of BonusCues.
    Q_INVOKABLE void play(const QString &what) const;

Q_SIGNALS:
    void mutedChanged();

private:
    QString statusKey() const;

    App &m_app;
    Silence m_silence;
};
