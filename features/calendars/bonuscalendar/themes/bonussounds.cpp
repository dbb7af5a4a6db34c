#include "bonussounds.h"

#include "app/player/userdata.h"
#include "features/calendars/bonuscalendar/dailybonuscalendar.h"
#include "foundation/preferences.h"
#include "ui/audio/sounds.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;

BonusSounds::BonusSounds(App &app) : m_app(app), m_silence(app.get<AudioChannels>())
{
    const auto &calendar = app.get<DailyBonusCalendar>();
    connect(&calendar, &DailyBonusCalendar::visitBegan, this, [this] { m_silence.begin(isMuted()); });
    connect(&calendar, &DailyBonusCalendar::visitEnded, this, [this] { m_silence.end(); });
}

QString BonusSounds::statusKey() const
{
    return m_app.get<UserData>().ownKey(u"DBC_SFX_"_s);
}

bool BonusSounds::isMuted() const
{
    return Preferences::get(statusKey(), false);
}

void BonusSounds::setMuted(bool muted)
{
    Preferences::set(statusKey(), muted);
    if (m_silence.isOn())
        m_silence.begin(muted);
    Q_EMIT mutedChanged();
}

QString BonusSounds::cue(QStringList BonusCues::*what) const
{
    const auto &addresses = m_app.get<DailyBonusCalendar>().theme().cues.*what;
    return addresses.isEmpty() ? QString() : addresses[QRandomGenerator::global()->bounded(addresses.size())];
}

void BonusSounds::play(const QString &what) const
{
    static const QHash<QString, QStringList BonusCues::*> cues{
        {u"dayClick"_s, &BonusCues::dayClick},     {u"tap"_s, &BonusCues::tap},
        {u"showReward"_s, &BonusCues::showReward}, {u"openDay"_s, &BonusCues::openDay},
        {u"newDoor"_s, &BonusCues::newDoor},       {u"zoom"_s, &BonusCues::zoom},
        {u"collect"_s, &BonusCues::collect}};
    const auto found = cues.find(what);
    const auto address = found == cues.end() ? QString() : cue(*found);
    if (!address.isEmpty())
        m_app.get<Sounds>().playOneShot(address);
}
