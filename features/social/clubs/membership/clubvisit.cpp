#include "clubvisit.h"

#include "app/player/format.h"
#include "clubmembership.h"
#include "clubpopups.h"
#include "features/social/clubs/jackpot/clubjackpots.h"
#include "framework/scenes/stage.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using Status = ClubMember::UserStatus;

namespace {

/// Only these three differ: in a club, waiting to get in, or in none.
Status placeOf(Status status)
{
    return status == Status::Confirmed || status == Status::Requested ? status : Status::Pending;
}

} // namespace

ClubVisit::ClubVisit(QObject *parent) : QObject(parent)
{
    m_clock.setInterval(30s);
}

void ClubVisit::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    m_clubs = &m_app->get<Clubs>();
    connect(m_clubs, &Clubs::updated, this, &ClubVisit::look);
    connect(&m_app->get<Stage>(), &Stage::handRested, this, &ClubVisit::look);
    connect(&m_clock, &QTimer::timeout, m_clubs, &Clubs::refreshCards);
    m_clock.start();
    m_endOfBan.setSingleShot(true);
    m_endOfBan.callOnTimeout(this, &ClubVisit::watchBan);
    look();
}

bool ClubVisit::noteNews(const QString &event)
{
    const bool isNews = !m_told.contains(event);
    m_told += event;
    return isNews;
}

void ClubVisit::look()
{
    const auto status = m_clubs->me().status;
    if (const auto before = std::exchange(m_status, status); before != status) {
        greet(status, !before);
        if (before && (placeOf(*before) != placeOf(status) || status == Status::Banned))
            Q_EMIT moved();
    }
    watchBan();
    if (!m_clubs->isUserInClub())
        return;
    const auto members = m_clubs->clubMembers();
    m_told.removeIf([&members](const QString &event) { // who was refused may ask again, and is told again
        const auto asks = [&event](const ClubMember &member) {
            return member.isRequested() && event == u"request %1"_s.arg(member.userId);
        };
        return event.startsWith(u"request ") && std::ranges::none_of(members, asks);
    });
    const auto request = std::ranges::find_if(members, [this](const ClubMember &member) {
        return member.isRequested() && !m_told.contains(u"request "_s + member.userId);
    });
    // Who writes in the chat is asked when he has finished.
    if (request != members.end() && m_clubs->isUserClubLeader() && !m_asksAboutRequest
        && !m_app->get<Stage>().isHandBusy())
        start(askAboutRequest(request->userId));
    tellOfRise();
    tellOfJackpot();
}

void ClubVisit::greet(Status status, bool isFirst)
{
    auto &popups = m_app->get<ClubPopups>();
    const auto confirmRefusal = [](App &app, ClubPopups &popups) -> QCoro::Task<> {
        const auto &clubs = app.get<Clubs>();
        const auto answer = co_await popups.ask(ClubPopups::Popup::RequestRejected, {.club = clubs.myClub()});
        if (answer && clubs.me().status == Status::Refused) // else he is in another club by now
            app.get<ClubMembership>().leaveClub(true);
    };
    if (status == Status::Requested && isFirst) // later he has just sent it himself
        popups.tell(ClubPopups::Popup::RequestPending);
    else if (status == Status::Refused)
        start(confirmRefusal(*m_app, popups));
    else if (m_clubs->takeDismissal())
        popups.tell(ClubPopups::Popup::Dismissed, {.club = m_clubs->myClub()});
}

/// When a ban is over, the backend is asked once how things stand.
void ClubVisit::watchBan()
{
    const auto until = m_clubs->me().bannedUntil;
    const bool wasBanned = m_banned;
    m_banned = m_clubs->me().status == Status::Banned && until > m_clubs->serverTime();
    if (m_banned && noteNews(u"ban"_s))
        m_app->get<ClubPopups>().tell(ClubPopups::Popup::Banned,
                                      {.values = {{u"date"_s, Format::dateTime(until.toLocalTime())}}});
    if (m_banned)
        m_endOfBan.start(std::min<std::chrono::milliseconds>(24h, until - m_clubs->serverTime() + 100ms));
    if (!m_banned && m_clubs->me().status == Status::Banned && noteNews(u"end of ban"_s))
        start(m_clubs->reload());
    if (std::exchange(m_bannedUntil, until) != until || m_banned != wasBanned)
        Q_EMIT changed();
}

QCoro::Task<> ClubVisit::askAboutRequest(QString userId)
{
    m_asksAboutRequest = true;
    noteNews(u"request "_s + userId);
    const QPointer<ClubVisit> self(this);
    auto &membership = m_app->get<ClubMembership>();
    const auto choice = co_await membership.askToAccept(userId);
    using enum ClubPopups::Choice;
    if (choice == Confirmed)
        membership.acceptMember(userId);
    else if (choice == Declined)
        membership.rejectMember(userId);
    if (!self)
        co_return;
    m_asksAboutRequest = false;
    look();
}

void ClubVisit::tellOfRise()
{
    const auto ranks = m_clubs->allRanks();
    const auto &club = m_clubs->myClub();
    if (!ClubRules::rankNumbered(ranks, club.rank))
        return;
    auto &scenes = m_app->get<ScenesManager>();
    if (!m_clubs->lastLevel())
        m_clubs->setLastLevel(club.rankLevel);
    if (*m_clubs->lastLevel() < club.rankLevel && noteNews(u"level %1 of %2"_s.arg(club.rankLevel).arg(club.uuid)))
        scenes.queuePopupScene(u"clubs/scenes/levelup"_s, Occasion::News,
                               {{u"clubRank"_s, club.rank}, {u"clubLevel"_s, club.rankLevel}});
    if (!m_clubs->lastRank())
        m_clubs->setLastRank(club.rank);
    if (*m_clubs->lastRank() < club.rank && noteNews(u"rank %1 of %2"_s.arg(club.rank).arg(club.uuid)))
        scenes.queuePopupScene(u"clubs/scenes/rankup"_s, Occasion::News, {{u"clubRank"_s, club.rank}});
}

void ClubVisit::tellOfJackpot()
{
    const auto &win = m_clubs->jackpot().openWin;
    if (win.exists() && noteNews(u"win of "_s + win.winner + QString::number(chipsIn(win.rewards))))
        m_app->get<ClubJackpots>().tellOfWin();
}
