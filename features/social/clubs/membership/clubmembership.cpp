#include "clubmembership.h"

#include "app/player/userdata.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "foundation/richtext.h"
#include "framework/content/avatarcache.h"
#include "framework/features/settle.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/notifications.h"
#include "framework/texts/localization.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QLocale>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr int noClubFound = 421;

ClubMembership::ClubMembership(App &app)
    : m_app(app), m_clubs(app.get<Clubs>()), m_popups(app.get<ClubPopups>()),
      m_search(new Loading(this, [this] { return m_found.isEmpty(); })), m_joining(new Action(app, this)),
      m_saving(new Action(app, this)), m_deciding(new Action(app, this))
{
    connect(&m_clubs, &Clubs::updated, this, [this] { m_popups.noteStanding(m_clubs.me().status); });
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this](const Purchase &purchase) {
        if (m_clubs.isActive() && m_clubs.isUserInClub() && !purchase.isOfAnother)
            start(shareWithClub(purchase.transactionId));
    });
}

QCoro::Task<Outcome> ClubMembership::settled(Reply reply, std::function<bool()> isBooked)
{
    const auto outcome = co_await m_clubs.settled(reply, std::move(isBooked));
    if (outcome.end != Outcome::End::Failed || isLost(reply) || reply.error.message.isEmpty())
        co_return outcome;
    m_popups.tell(ClubPopups::Popup::Refused, {.message = reply.error.message});
    co_return Outcome::cancelled();
}

void ClubMembership::searchClubs(const QString &query)
{
    m_search->replace(&ClubMembership::find, this, query);
}

QCoro::Task<bool> ClubMembership::find(QString query)
{
    const auto answer = co_await m_clubs.read<QList<Club>>({"clubs/club/search"}, {{"query", query}});
    if (!answer)
        co_return false;
    m_found = *answer;
    Q_EMIT foundChanged();
    co_return true;
}

QCoro::Task<Outcome> ClubMembership::join(QString clubId)
{
    co_return co_await takeJoined(co_await m_clubs.ask<ClubWorld>({"clubs/club/join"}, {{"clubId", clubId}}));
}

void ClubMembership::joinRandomClub()
{
    if (m_joining->isBusy())
        return;
    m_popups.tell(ClubPopups::Popup::Searching);
    m_joining->run(&ClubMembership::joinAny, this);
}

QCoro::Task<Outcome> ClubMembership::joinAny()
{
    co_await m_app.scope().delay(4s); // the player reads the notice first
    const bool mayCreate = m_app.get<UserData>().level() >= m_clubs.world().config.clubCreateLevelMin;
    co_return co_await takeJoined(
        co_await m_clubs.ask<ClubWorld>({.path = "clubs/club/join", .quietCodes = {noClubFound}},
                                        {{"autoJoin", true}, {"skipAutoCreate", !mayCreate}}));
}

QCoro::Task<Outcome> ClubMembership::takeJoined(Answer<ClubWorld> answer)
{
    if (!answer && answer.error.code == noClubFound) {
        m_popups.tell(ClubPopups::Popup::NoneFound);
        co_return Outcome::cancelled();
    }
    m_clubs.takeState(answer, [&] { m_clubs.setUserClub(*answer); });
    const auto outcome = co_await settled(answer, [this] { return m_clubs.isUserInClub() || m_clubs.hasRequested(); });
    if (!isDone(outcome))
        co_return outcome;
    if (m_clubs.isUserInClub())
        m_popups.tell(ClubPopups::Popup::Joined, {.club = m_clubs.myClub()});
    else if (m_clubs.hasRequested())
        m_popups.tell(ClubPopups::Popup::RequestSent);
    co_return outcome;
}

QCoro::Task<bool> ClubMembership::isLeavingMeant(bool isLast)
{
    const auto &club = m_clubs.myClub();
    if (!m_clubs.isUserClubLeader())
        co_return bool(co_await m_popups.ask(ClubPopups::Popup::Leave, {.club = club}));
    if (isLast)
        co_return bool(co_await m_popups.ask(ClubPopups::Popup::DeleteClub,
                                             {.values = {{u"clubName"_s, club.name}}, .club = club}));
    const auto answer = co_await m_popups.ask(ClubPopups::Popup::NewLeaderFirst);
    if (answer.choice == ClubPopups::Choice::Declined)
        Q_EMIT leaderWanted();
    co_return bool(answer);
}

QCoro::Task<Outcome> ClubMembership::leave(bool noConfirm)
{
    const auto isLast = [this] { return m_clubs.isUserClubLeader() && m_clubs.clubMembers().size() == 1; };
    const auto before = m_clubs.me().status; // he may only withdraw a request
    if (!noConfirm && !co_await isLeavingMeant(isLast()))
        co_return Outcome::cancelled();
    const bool closes = isLast(); // somebody may have joined while the player was asked
    auto answer = co_await m_clubs.ask<ClubWorld>({"clubs/club/leave"});
    m_clubs.takeState(answer, [&] { m_clubs.setUserClub(*answer); });
    const auto outcome = co_await settled(answer, [=, this] { return m_clubs.me().status != before; });
    if (isDone(outcome))
        m_popups.tell(closes ? ClubPopups::Popup::Closed : ClubPopups::Popup::Left);
    co_return outcome;
}

bool ClubMembership::mayCreate() const
{
    const int needed = m_clubs.world().config.clubCreateLevelMin;
    const bool may = m_app.get<UserData>().level() >= needed;
    if (!may)
        m_popups.tell(ClubPopups::Popup::LevelTooLow, {.values = {{u"level"_s, needed}}});
    return may;
}

ClubRules::Fault ClubMembership::faultOf(const Club &club, bool isNew) const
{
    auto options = m_clubs.options();
    int level = m_app.get<UserData>().level();
    if (!isNew) { // the club keeps what it has, even if its leader couldn't choose it now
        options.logos += m_clubs.myClub().logo;
        options.locales += m_clubs.myClub().locale;
        level = std::max(level, m_clubs.myClub().levelMin);
    }
    return ClubRules::faultOf(club, options, level);
}

QCoro::Task<Outcome> ClubMembership::send(Club club, bool isNew)
{
    if (faultOf(club, isNew)) {
        Log::warning(u"Club Settings not valid!"_s, "clubs");
        co_return Outcome::cancelled();
    }
    const Endpoint endpoint{isNew ? "clubs/club/create" : "clubs/club/update"};
    const QList<Json::Member> fields{{"name", club.name},
                                     {"logo", club.logo},
                                     {"accessRule", club.isPrivate() ? "private" : "public"},
                                     {"locale", QLocale(club.locale).name()},
                                     {"levelMin", std::max(1, club.levelMin)},
                                     {"description", club.description.isEmpty() ? Json() : Json(club.description)}};
    auto answer = co_await m_clubs.ask<ClubWorld>(endpoint, fields);
    m_clubs.takeState(answer, [&] { m_clubs.setUserClub(*answer); });
    const auto isSaved = [=, this] {
        const auto &now = m_clubs.myClub();
        return std::tie(now.name, now.logo, now.accessRule, now.levelMin, now.description)
            == std::tie(club.name, club.logo, club.accessRule, club.levelMin, club.description);
    };
    const auto outcome = co_await settled(answer, isSaved);
    if (isDone(outcome)) {
        m_popups.tell(isNew ? ClubPopups::Popup::Created : ClubPopups::Popup::Edited);
        Q_EMIT saved();
    }
    co_return outcome;
}

bool ClubMembership::isLeaderWho(const char *does) const
{
    const bool isLeader = m_clubs.isUserClubLeader();
    if (!isLeader)
        Log::error(u"Only the Club Leader can %1!"_s.arg(QLatin1StringView(does)), "clubs");
    return isLeader;
}

/// Each player has an action of his own: the leader can decide about the next one before the backend has answered.
void ClubMembership::decide(QCoro::Task<Outcome> (ClubMembership::*how)(QString), const QString &userId)
{
    if (findChild<Action *>(userId, Qt::FindDirectChildrenOnly))
        return;
    auto *decision = new Action(m_app, this);
    decision->setObjectName(userId);
    connect(decision, &Action::changed, decision, [decision] {
        if (!decision->isBusy())
            decision->deleteLater();
    });
    decision->run(how, this, userId);
}

QCoro::Task<Outcome> ClubMembership::confirm(QString userId)
{
    if (!isLeaderWho("accept new Members"))
        co_return Outcome::cancelled();
    const auto answer = co_await m_clubs.ask<ClubMember>({"clubs/club/member/confirm"}, {{"userId", userId}});
    if (answer)
        m_clubs.updateMember(*answer);
    co_return co_await settled(answer, [=, this] { return m_clubs.memberCard(userId).confirmed; });
}

/// Turns down a request, or removes a member.
QCoro::Task<Outcome> ClubMembership::refuse(QString userId)
{
    if (!isLeaderWho("refuse a Member"))
        co_return Outcome::cancelled();
    const bool wasIn = m_clubs.memberCard(userId).confirmed;
    const auto answer = co_await m_clubs.ask<ClubMember>({"clubs/club/member/refuse"}, {{"userId", userId}});
    if (answer)
        m_clubs.removeMember(userId);
    const auto outcome = co_await settled(answer, [=, this] { return m_clubs.memberCard(userId).userId.isEmpty(); });
    if (isDone(outcome) && wasIn) // none after a refused request: it would cover the next one
        m_popups.tell(ClubPopups::Popup::MemberRemoved, {.values = named(userId)});
    co_return outcome;
}

QCoro::Task<Outcome> ClubMembership::transferLead(QString userId)
{
    if (!isLeaderWho("transfer the Leader position"))
        co_return Outcome::cancelled();
    auto answer = co_await m_clubs.ask<ClubWorld>({"clubs/club/leader/transfer"}, {{"userId", userId}});
    m_clubs.takeState(answer, [&] { m_clubs.setUserClub(*answer); });
    co_return co_await settled(answer, [this] { return !m_clubs.isUserClubLeader(); });
}

QVariantMap ClubMembership::named(const QString &userId) const
{
    const auto *avatar = m_app.get<AvatarCache>().find(userId);
    const bool isKnown = avatar && !avatar->name.isEmpty();
    return {{u"name"_s, isKnown ? avatar->name : m_app.get<LocalizationManager>().translated(u"clubs.someone"_s)}};
}

QCoro::Task<ClubPopups::Choice> ClubMembership::askToAccept(QString userId)
{
    co_await m_app.get<AvatarCache>().load({userId});
    co_return (co_await m_popups.ask(ClubPopups::Popup::AcceptMember, {.values = named(userId), .userId = userId}))
        .choice;
}

QCoro::Task<> ClubMembership::askToRemove(QString userId)
{
    if (co_await m_popups.ask(ClubPopups::Popup::RemoveMember, {.values = named(userId), .userId = userId}))
        rejectMember(userId);
}

QCoro::Task<> ClubMembership::askToLead(QString userId)
{
    if (co_await m_popups.ask(ClubPopups::Popup::MakeLeader, {.values = named(userId), .userId = userId}))
        m_deciding->run(&ClubMembership::transferLead, this, userId);
}

void ClubMembership::copyInvitation() const
{
    const auto link = u"%1/clubs/invite/%2"_s.arg(m_app.get<Config>().serverSiteUrl(), m_clubs.myClub().uuid);
    const auto text
        = m_app.get<LocalizationManager>().translated(u"clubs.invite_friend_copied_text"_s, {{u"inviteLink"_s, link}});
    QGuiApplication::clipboard()->setText(RichText::plain(text));
}

QCoro::Task<> ClubMembership::shareWithClub(QString transactionId)
{
    co_await m_app.scope().delay(1s); // what was bought is shown first
    auto anonymous = m_clubs.anonymizePayments();
    bool remember = anonymous.has_value();
    if (!anonymous) {
        const auto answer = co_await m_popups.ask(ClubPopups::Popup::ShowPurchase);
        if (answer.choice == ClubPopups::Choice::None)
            co_return;
        anonymous = answer.choice == ClubPopups::Choice::Declined;
        remember = answer.checked;
        if (remember)
            m_clubs.setAnonymizePayments(*anonymous);
    }
    QSet<int> known;
    for (const auto &message : m_clubs.world().messages)
        known += message.messageId;
    const auto isThere = [=, this] { // a gift that the player may not collect is his own
        return std::ranges::any_of(m_clubs.world().messages, [&](const ClubMessage &message) {
            return message.rewardStatus == ClubMessage::MessageRewardStatus::Unauthorized
                && !known.contains(message.messageId);
        });
    };
    const auto reply = co_await m_clubs.send(
        {.path = "clubs/user/message/purchase/post", .handleBadConnection = false},
        {{"transactionId", transactionId}, {"anonymize", int(*anonymous)}, {"remember", remember}});
    if (isLost(reply)) {
        const auto outcome = co_await m_clubs.settled(reply, isThere);
        if (!isDone(outcome))
            m_app.get<Notifications>().showFailure(outcome.textKey);
    }
}
