#include "clubs.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "foundation/text.h"
#include "framework/content/avatarcache.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

static const auto anonymizeKey = u"clubs.anonymizePayments"_s;
static const auto lastLevelKey = u"clubs.lastLevel"_s;
static const auto lastRankKey = u"clubs.lastRank"_s;
static const auto lastClubKey = u"clubs.lastClubUuid"_s;
static const auto dismissalKey = u"clubs.dismissalSeen"_s;

Clubs::Clubs(App &app) : BaseFeature(app, u"clubs"_s)
{
    connect(&app.get<LocalizationManager>(), &LocalizationManager::changed, this, &Clubs::setDirty);
    onLineReturned(app, this, [this] { start(reload()); });
}

QCoro::Task<bool> Clubs::initialize()
{
    // Earlier versions kept one answer for the whole device. It is the one of whoever plays on it first.
    if (const auto before = Preferences::find<int>(anonymizeKey)) {
        if (!anonymizePayments())
            Preferences::set(app().get<UserData>().ownKey(anonymizeKey), *before);
        Preferences::remove(anonymizeKey);
    }
    if (anonymizePayments())
        start(loadSettings());
    auto options = read<ClubOptions>({"clubs/club/options/get"});
    const bool hasClub = co_await reload();
    if (hasClub) // before the options have come, so that no message is missed
        on(u"_user_clubs"_s, [this](const Json &payload) { parseMessage(payload); });
    const auto known = co_await options;
    if (!hasClub || !known)
        co_return false;
    m_options = *known;
    co_return true;
}

QCoro::Task<> Clubs::loadSettings()
{
    const auto answer = co_await read<Json>({"clubs/user/settings/get"});
    if (answer && answer->contains("purchaseAnonymize"))
        setAnonymizePayments((*answer)["purchaseAnonymize"].toBool());
}

QCoro::Task<bool> Clubs::reload()
{
    const auto answer = co_await read<ClubWorld>({"clubs/user/get"});
    if (answer)
        setUserClub(*answer);
    co_return bool(answer);
}

QCoro::Task<Outcome> Clubs::settled(Outcome answer, std::function<bool()> isBooked, QList<SerializedReward> won)
{
    return settle(std::move(answer), [this] { return reload(); }, std::move(isBooked), std::move(won));
}

QString Clubs::userId() const
{
    return app().get<UserData>().id();
}

void Clubs::openMainScene(const QStringList &parameters)
{
    if (app().get<UserData>().level() >= activateLevel())
        openFeature(parameters.value(0));
}

void Clubs::openFeature(const QString &section)
{
    if (isActive())
        scenes().showOverlayScene(u"clubs/scenes/clubs"_s,
                                  section.isEmpty() ? QVariantMap() : QVariantMap{{u"goto"_s, section}});
}

QList<Teaser> Clubs::teasers() const
{
    return {{.type = Teaser::Type::Bar, .view = u"clubs/teaser/bar teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"clubs/teaser/feature teaser"_s}};
}

QList<PlacedView> Clubs::views() const
{
    QList<PlacedView> views{{.place = u"profile tiles"_s, .view = u"clubs/profile tile"_s, .order = 20}};
    if (isUnlocked())
        views += {.place = u"wardrobe tiles"_s, .view = u"clubs/profile link"_s, .order = 20};
    if (isUserInClub() && jackpot().exists())
        views += {.place = u"jackpot row"_s, .view = u"clubs/jackpot row"_s, .id = u"ClubJackpot"_s};
    return views;
}

bool Clubs::isUserClubLeader() const
{
    const auto leader = std::ranges::find_if(m_world.members, &ClubMember::isLeader);
    return isUserInClub() && leader != m_world.members.end() && leader->userId == userId();
}

QList<ClubMember> Clubs::clubMembers() const
{
    return ClubRules::ordered(m_world.members, challenge().bestContributors);
}

QList<ClubMemberCard> Clubs::memberCards() const
{
    QList<ClubMemberCard> cards;
    const auto &games = app().get<GamesManager>();
    for (const auto &member : clubMembers()) {
        const auto away = now().toSecsSinceEpoch() - member.lastActive;
        cards += {.userId = member.userId,
                  .confirmed = member.isConfirmed(),
                  .requested = member.isRequested(),
                  .leader = member.isLeader(),
                  .contributor = challenge().bestContributors.contains(member.userId),
                  .online = isOnline(member),
                  .seen = member.lastActive > 0 ? Format::readable(std::max(1LL, away), 1) : QString(),
                  .bet = member.lastMaxBet ? Format::toChipString(*member.lastMaxBet, Format::Short) : QString(),
                  .game = games.game(member.lastGame) ? member.lastGame : QString()};
    }
    return cards;
}

QVariantMap Clubs::online() const
{
    QVariantMap online;
    for (const auto &member : m_world.members) {
        if (isOnline(member))
            online[member.userId] = true;
    }
    return online;
}

ClubMemberCard Clubs::memberCard(const QString &userId) const
{
    const auto cards = memberCards();
    const auto card = std::ranges::find(cards, userId, &ClubMemberCard::userId);
    return card == cards.end() ? ClubMemberCard() : *card;
}

void Clubs::setUserClub(const ClubWorld &world)
{
    const auto &received = world.members;
    m_world = world;
    m_world.members.clear();
    setClub(world.club);
    setMembers(received);
    setJackpot(world.jackpot);
    setMessages(world.messages);
    if (me().status != ClubMember::UserStatus::Dismissed && Preferences::hasKey(dismissalKey))
        Preferences::remove(dismissalKey);
}

bool Clubs::takeDismissal()
{
    if (me().status != ClubMember::UserStatus::Dismissed || Preferences::get<bool>(dismissalKey))
        return false;
    return Preferences::set(dismissalKey, true);
}

void Clubs::setClub(const Club &club)
{
    // A new club has its own levels and ranks, so the player hears of the first ones again.
    if (Preferences::get<QString>(lastClubKey) != club.uuid) {
        if (club.exists())
            Preferences::set(lastClubKey, club.uuid);
        else
            Preferences::remove(lastClubKey);
        Preferences::remove(lastLevelKey);
        Preferences::remove(lastRankKey);
        scenes().dropQueued(u"clubs/scenes/levelup"_s); // the last club's
        scenes().dropQueued(u"clubs/scenes/rankup"_s);
    }
    m_world.club = club;
    setDirty();
}

void Clubs::setMembers(const QList<ClubMember> &members)
{
    QList<ClubMember> merged;
    QStringList ids;
    for (const auto &member : members) {
        merged = ClubRules::merged(merged, member);
        ids += member.userId;
    }
    if (std::ranges::count_if(merged, &ClubMember::isLeader) > 1)
        Log::error(u"Club '%1' has more than 1 leader!"_s.arg(myClub().uuid), "clubs");
    m_world.members = merged;
    start(app().get<AvatarCache>().load(ids));
    setDirty();
}

void Clubs::updateMember(const ClubMember &member)
{
    setMembers(ClubRules::merged(m_world.members, member));
}

void Clubs::removeMember(const QString &userId)
{
    auto members = m_world.members;
    members.removeIf([&](const ClubMember &member) { return member.userId == userId; });
    setMembers(members);
}

void Clubs::setChallenge(const ClubChallenge &challenge)
{
    m_world.challenge = challenge;
    setDirty();
}

void Clubs::setVault(const ClubVault &vault)
{
    m_world.challenge.vault = vault;
    setDirty();
}

void Clubs::setTask(const ClubTask &task)
{
    const auto held = std::ranges::find(m_world.challenge.tasks, task.taskId, &ClubTask::taskId);
    if (held != m_world.challenge.tasks.end())
        *held = task;
    setDirty();
}

void Clubs::setJackpot(const ClubJackpot &jackpot)
{
    m_world.jackpot = jackpot;
    m_world.jackpot.payout.userShares = ClubRules::ordered(jackpot.payout.userShares);
    showInLobby(m_world.jackpot);
    setDirty();
}

/// The signs of the game show the amount that the club knows; a blocked one stands still.
void Clubs::showInLobby(const ClubJackpot &jackpot) const
{
    auto &games = app().get<GamesManager>();
    const auto *game = games.game(jackpot.game);
    if (!game || jackpot.blockedUntil > now())
        return;
    const auto slugs = game->jackpots;
    for (const auto &sign : slugs) {
        if (sign.kind() == Jackpot::JackpotType::ClubJackpot)
            games.setJackpotAmount(sign.slug, jackpot.amount);
    }
}

/// Changes the list in place, because there are thousands of messages and several new ones a second.
void Clubs::changeMessages(const std::function<void(QList<ClubMessage> &)> &change)
{
    const bool hadNew = hasNewMessages();
    change(m_world.messages);
    Q_EMIT messagesChanged();
    if (hasNewMessages() != hadNew)
        setDirty();
}

/// A club has one at a time, and not every backend tells that the one before it is none any more.
static void keepOnePin(QList<ClubMessage> &messages, const ClubMessage &changed)
{
    if (!changed.pinned)
        return;
    for (auto &message : messages)
        message.pinned = message.messageId == changed.messageId;
}

void Clubs::addMessage(const ClubMessage &message)
{
    changeMessages([&](QList<ClubMessage> &messages) {
        messages.removeIf([&](const ClubMessage &held) { return held.messageId == message.messageId; });
        messages += message;
        keepOnePin(messages, message);
    });
}

void Clubs::replaceMessage(const ClubMessage &message)
{
    const auto place = std::ranges::find(std::as_const(m_world.messages), message.messageId, &ClubMessage::messageId)
        - m_world.messages.cbegin();
    if (place < m_world.messages.size())
        changeMessages([&](QList<ClubMessage> &messages) {
            const bool isRead = !messages[place].isNew; // else a gift that was taken would count as new again
            messages[place] = message;
            messages[place].isNew &= !isRead;
            keepOnePin(messages, message);
        });
}

void Clubs::markMessagesAsRead()
{
    if (!hasNewMessages())
        return;
    changeMessages([](QList<ClubMessage> &messages) {
        for (auto &message : messages)
            message.isNew = false;
    });
}

QUrl Clubs::helpVideo() const
{
    const auto videos = app().get<RemoteConfig>().clubsHelpVideoIds();
    const auto id = videos.value(app().get<LocalizationManager>().localeLong(), videos.value(u"en_GB"_s));
    if (id.isEmpty())
        return {};
    const QUrl site(app().get<Config>().videoSiteUrl());
    auto address = Text::embeddedVideo(site.authority(), id, true, false, false, 0);
    address.setScheme(site.scheme());
    return address;
}

std::optional<int> Clubs::lastLevel() const
{
    return Preferences::find<int>(lastLevelKey);
}

std::optional<int> Clubs::lastRank() const
{
    return Preferences::find<int>(lastRankKey);
}

void Clubs::setLastLevel(int level)
{
    Preferences::set(lastLevelKey, level);
}

void Clubs::setLastRank(int rank)
{
    Preferences::set(lastRankKey, rank);
}

std::optional<bool> Clubs::anonymizePayments() const
{
    const auto stored = Preferences::find<int>(app().get<UserData>().ownKey(anonymizeKey));
    return stored ? std::optional(*stored != 0) : std::nullopt;
}

void Clubs::setAnonymizePayments(bool anonymize)
{
    Preferences::set(app().get<UserData>().ownKey(anonymizeKey), int(anonymize));
    start(send({"clubs/user/settings/set"}, {{"purchaseAnonymize", int(anonymize)}}));
    setDirty();
}

Clubs::PushTable Clubs::pushTable()
{
    const auto takeChallenge
        = [this](const Json &payload) { setChallenge(Records::read<ClubChallenge>(payload["challenge"])); };
    const auto takeMessage = [this](const Json &payload) {
        if (payload["message"].isObject())
            addMessage(Records::read<ClubMessage>(payload["message"]));
    };
    const auto takeWorld = [this](const Json &payload) { setUserClub(Records::read<ClubWorld>(payload["data"])); };
    const auto takeMember = [this](const Json &payload) {
        if (payload["user"].isObject())
            updateMember(Records::read<ClubMember>(payload["user"]));
    };
    const auto takeClub = [this](const Json &payload) {
        if (payload["club"].isObject())
            setClub(Records::read<Club>(payload["club"]));
    };
    return {
        {u"challenge-created"_s, takeChallenge},
        {u"challenge-task-finished"_s, takeChallenge},
        {u"challenge-finished"_s, takeChallenge},
        {u"challenge-task-progress"_s,
         [this](const Json &payload) {
             if (!challenge().exists())
                 return;
             m_world.challenge.bestContributors = payload["challenge"]["bestContributors"].toTexts();
             auto &tasks = m_world.challenge.tasks;
             const auto task = std::ranges::find(tasks, payload["task"]["taskId"].toInteger(), &ClubTask::taskId);
             if (task != tasks.end())
                 task->progress = int(payload["task"]["progress"].toInteger());
         }},
        {u"challenge-vault-updated"_s,
         [this](const Json &payload) {
             if (challenge().exists())
                 setVault(Records::read<ClubVault>(payload["challenge"]["vault"]));
         }},
        {u"message-new"_s, takeMessage},
        {u"message-pin-status"_s, takeMessage},
        {u"user-request-confirmed"_s, takeWorld},
        {u"user-request-refused"_s, takeWorld},
        {u"user-dismissed"_s, takeWorld},
        {u"user-joined"_s, takeMember},
        {u"user-join-request"_s, takeMember},
        {u"user-left"_s, [this](const Json &payload) { removeMember(payload["user"]["userId"].toText()); }},
        {u"user-updated"_s,
         [this, takeMember](const Json &payload) {
             if (me().status != ClubMember::UserStatus::Banned)
                 takeMember(payload);
             else if (payload["user"]["userId"].toText() == userId())
                 start(reload());
         }},
        {u"jackpot-started"_s,
         [this](const Json &payload) { setJackpot(Records::read<ClubJackpot>(payload["jackpot"])); }},
        {u"jackpot-updated"_s,
         [this](const Json &payload) {
             if (!jackpot().exists())
                 return;
             auto newer = jackpot();
             newer.amount = payload["jackpot"]["amount"].toInteger();
             newer.payout = Records::read<ClubJackpotPayout>(payload["jackpot"]["payout"]);
             setJackpot(newer);
         }},
        {u"club-updated"_s, takeClub},
        {u"club-level-achieved"_s, takeClub},
        {u"club-rank-achieved"_s,
         [this, takeClub](const Json &payload) {
             takeClub(payload);
             m_world.ranks = Records::readList<ClubRank>(payload["rankPath"]);
         }},
        {u"club-level-progress"_s,
         [this](const Json &payload) {
             if (!myClub().exists())
                 return;
             m_world.club.rankProgress = int(payload["club"]["rankProgress"].toInteger());
             m_world.club.rankLevelProgress = int(payload["club"]["rankLevelProgress"].toInteger());
         }},
        {u"purchase-message-request"_s,
         [](const Json &) { Log::warning(u"'purchase-message-request' not implemented!"_s, "clubs"); }},
    };
}

void Clubs::parseMessage(const Json &payload)
{
    if (!payload)
        return;
    const auto event = payload["event"].toText();
    if (const auto known = m_events.constFind(event); known != m_events.cend())
        (*known)(payload);
    else
        Log::error(u"Clubs socket message not handled! (%1)"_s.arg(event), "clubs");
    if (!event.startsWith(u"message-")) // the chat has its own signal
        setDirty();
}
