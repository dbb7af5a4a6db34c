#pragma once

#include "bonustheme.h"
#include "ui/audio/sounds.h"

#include <QQmlParserStatus>

class BonusSounds;
class DailyBonusCalendar;

/// What an open calendar sounds like. It ends with its screen; while the player has muted the calendar, the whole app
/// is silent, and afterwards as loud as before.
class CalendarSound : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT

public:
    using QObject::QObject;
    ~CalendarSound() override;

    Q_INVOKABLE void playIntro();

    void classBegin() override { }
    void componentComplete() override;

private:
    void playAmbient();

    DailyBonusCalendar *m_calendar = nullptr;
    BonusSounds *m_cues = nullptr;
    Sounds *m_sounds = nullptr;
    std::shared_ptr<Voice> m_intro;
    std::shared_ptr<Voice> m_ambient;
};
