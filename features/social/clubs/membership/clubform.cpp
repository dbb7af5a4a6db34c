#include "clubform.h"

#include "app/player/userdata.h"
#include "clubmembership.h"
#include "foundation/log.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

void ClubForm::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    clear();
    if (m_isNew) {
        connect(&m_app->get<Clubs>(), &Clubs::updated, this, [this] {
            if (m_app->get<Clubs>().isUserInClub())
                clear();
        });
    }
}

void ClubForm::clear()
{
    const auto &clubs = m_app->get<Clubs>();
    m_club = m_isNew ? Club{.logo = logos().value(0),
                            .locale = m_app->get<LocalizationManager>().localeLong(),
                            .userCurrent = 1,
                            .levelMin = 1}
                     : clubs.myClub();
    Q_EMIT changed();
}

QStringList ClubForm::logos() const
{
    return m_app ? m_app->get<Clubs>().options().logos : QStringList();
}

void ClubForm::setLogo(const QString &logo)
{
    if (logos().contains(logo))
        change(m_club.logo, logo);
    else
        Log::error(u"The Logo \"%1\" doesn't exist."_s.arg(logo), "clubs");
}

void ClubForm::setLevelMin(int level)
{
    if (level > 0 && (level <= m_app->get<UserData>().level() || level < m_club.levelMin))
        change(m_club.levelMin, level);
}

ClubRules::Fault ClubForm::check() const
{
    return m_app ? m_app->get<ClubMembership>().faultOf(m_club, m_isNew) : ClubRules::Fault();
}

void ClubForm::save()
{
    m_app->get<ClubMembership>().save(m_club, m_isNew);
}
