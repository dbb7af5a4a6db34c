#include "raceoffice.h"

#include "app/player/format.h"

QString RaceLevel::flagsText() const
{
    return Format::toChipString(flags);
}

RaceInvitation RaceInvitation::in(const Json &answer)
{
    return Records::read<RaceInvitation>(answer["data"].isObject() ? answer["data"] : answer);
}

QCoro::Task<RaceOffice::Invitation> RaceOffice::invitation()
{
    if (m_asked) {
        const auto asked = *m_asked;
        co_return co_await asked;
    }
    const Later<Invitation> asked(m_app.scope());
    m_asked = asked;
    const auto answer = co_await m_app.get<ApiManager>().send({"competitions2/initial"});
    m_asked.reset();
    const auto invitation = answer ? Invitation(RaceInvitation::in(answer.json)) : Invitation();
    asked.set(invitation);
    co_return invitation;
}
