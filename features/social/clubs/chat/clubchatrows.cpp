#include "clubchatrows.h"

#include "app/player/format.h"
#include "features/social/clubs/ranks/clubranks.h"
#include "foundation/log.h"

#include <QMetaEnum>

using namespace Qt::StringLiterals;

namespace {

/// What stands in the text of a member's news, by its name there and in the message.
struct Replacement {
    const char *slug;
    const char *name;
    const char *member;
};
constexpr Replacement replacements[]{
    {"league_promotion", "newLeagueName", "new"}, {"league_relegation", "newLeagueName", "new"},
    {"symbols_book_finish", "bookName", "title"}, {"symbols_chapter_finish", "chapterName", "title"},
    {"journey_finish", "mapName", "map"},         {"pjp_drawing_hits", "amount", "hits"},
    {"club_rank_level_up", "from", "levelOld"},   {"club_rank_level_up", "to", "levelNew"}};

QString logoOf(const QString &kind)
{
    static const std::pair<const char *, const char *> logos[]{{"league", "personal_jackpot_league"},
                                                               {"pjp", "personal_jackpot"},
                                                               {"journey", "jackpot_journey"},
                                                               {"symbols", "symbols"}};
    for (const auto &[part, logo] : logos) {
        if (kind.contains(QLatin1StringView(part)))
            return u"clubs/icons/chat/special_logos/"_s + QLatin1StringView(logo);
    }
    return u"clubs/icons/chat/"_s + kind;
}

ClubTask taskOf(const Json &data)
{
    auto task = Records::read<ClubTask>(data);
    task.taskId = int(data["taskId"].toInteger());
    return task;
}

void tellOfTask(ClubChatRow &row, const ClubMessage &message, const ClubChatRows::Needs &needs)
{
    const auto task = taskOf(message.replaceData);
    row.view = u"Task"_s;
    row.values[u"taskTitle"_s] = ClubRules::describe(task, needs.tasks);
    row.open = needs.challenge && std::ranges::any_of(needs.challenge->tasks, [&](const ClubTask &held) {
                   return held.taskId == task.taskId && held.isCollectable();
               });
}

void tellOfRank(ClubChatRow &row, const ClubMessage &message, const ClubChatRows::Needs &needs)
{
    const auto &data = message.replaceData;
    const bool isNewRank = row.textKey.endsWith(u"achieved");
    const auto *rank = isNewRank ? ClubRules::rankNumbered(needs.ranks, int(data["rank"].toInteger()))
                                 : ClubRules::rankOfLevel(needs.ranks, int(data["levelNew"].toInteger()));
    if (rank)
        row.picture = ClubRanks::badge(rank->rank);
    if (isNewRank)
        row.values[u"number"_s]
            = needs.tasks.text(u"clubs.rank_title"_s, {{u"number"_s, ClubRanks::numeral(data["rank"].toInteger())}});
}

void tellOfGift(ClubChatRow &row, const ClubMessage &message, const QDateTime &now)
{
    const auto gift = ClubChatRows::giftAt(message, now);
    row.view = u"Gift"_s;
    row.amount = Format::toChipString(chipsIn(message.rewards));
    row.state = gift.state;
    row.until = gift.until;
}

void tellNews(ClubChatRow &row, const ClubMessage &message, const ClubChatRows::Needs &needs)
{
    const auto kind = message.kind();
    const auto &data = message.replaceData;
    row.view = u"News"_s;
    row.textKey = u"clubs.chat_system_message_"_s + kind;
    row.picture = logoOf(kind);
    for (const auto &[slug, name, member] : replacements) {
        if (kind == QLatin1StringView(slug))
            row.values[QString::fromLatin1(name)] = data[member].toText();
    }
    if (kind == u"challenge_task_finish") {
        tellOfTask(row, message, needs);
    } else if (kind.startsWith(u"purchase_")) {
        tellOfGift(row, message, needs.now);
    } else if (kind.startsWith(u"club_rank_")) {
        tellOfRank(row, message, needs);
    } else if (kind == u"jackpot_cracked") {
        row.amount = Format::toChipString(data["amount"].toInteger());
    } else if (kind == u"league_promotion" || kind == u"league_relegation") {
        row.state = kind == u"league_promotion" ? u"clubs/icons/league/ico_up"_s : u"clubs/icons/league/ico_down"_s;
        if (const auto league = u"clubs/icons/league/"_s + data["new"].toText().toLower(); needs.hasPicture(league))
            row.picture = league;
    } else if (kind == u"game_win_special") {
        const auto game = needs.tasks.gameName(data["game"].toText());
        const auto size = data["type"].toText().toLower();
        const auto inSentence = u"clubs.chat_win_size_"_s + size;
        row.values[u"game"_s] = game;
        const QString alone = u"clubs.task_type_win_size_"_s + size;
        row.values[u"specialWinTextWithAmount"_s]
            = needs.tasks.text(needs.hasText(inSentence)  ? inSentence
                                   : needs.hasText(alone) ? alone
                                                          : u"clubs.chat_win_size_other"_s,
                               {});
        if (const QString somewhere = row.textKey + u"_somewhere"_s; game.isEmpty() && needs.hasText(somewhere))
            row.textKey = somewhere;
    }
    if (!needs.hasPicture(row.picture))
        row.picture = u"clubs/icons/chat/news"_s;
    if (!needs.hasText(row.textKey)) {
        row.text = message.text;
        row.textKey = message.text.isEmpty() ? u"clubs.chat_system_message_news"_s : QString();
    }
}

} // namespace

ClubChatRows::Gift ClubChatRows::giftAt(const ClubMessage &message, const QDateTime &now)
{
    using enum ClubMessage::MessageRewardStatus;
    auto status = message.rewardStatus;
    if (status == Blocked && message.rewardBlocked.isValid() && message.rewardBlocked <= now)
        status = Collectable;
    if (status == Collectable && message.rewardExpired.isValid() && message.rewardExpired <= now)
        status = Expired;
    if (status == Unknown)
        status = Expired;
    const auto name = QMetaEnum::fromType<ClubMessage::MessageRewardStatus>().valueToKey(int(status));
    return {QString::fromLatin1(name).toLower(),
            status == Blocked           ? message.rewardBlocked
                : status == Collectable ? message.rewardExpired
                                        : QDateTime()};
}

ClubChatRow ClubChatRows::rowOf(const ClubMessage &message, const Needs &needs)
{
    ClubChatRow row{.key = u"m%1"_s.arg(message.messageId),
                    .view = u"Post"_s,
                    .messageId = message.messageId,
                    .userId = message.userId,
                    .time = Format::time(QDateTime::fromSecsSinceEpoch(message.created))};
    if (message.isSystem())
        tellNews(row, message, needs);
    else
        row.text = message.text;
    return row;
}

QList<ClubChatRow> ClubChatRows::rowsOf(const QList<ClubMessage> &messages,
                                        const std::function<std::optional<ClubChatRow>(const ClubMessage &)> &shown)
{
    QList<ClubChatRow> rows;
    rows.reserve(messages.size() + 8);
    qint64 dayStart = 0;
    qint64 dayEnd = 0;
    bool toldOfNew = false;
    for (const auto &message : messages) {
        if (message.pinned)
            continue;
        if (message.isSystem() && message.slug.isEmpty()) {
            Log::error(u"[Symbols System Message]: Message Slug is null!"_s, "clubs");
            continue;
        }
        auto row = shown(message);
        if (!row)
            continue;
        if (message.created < dayStart || message.created >= dayEnd) {
            const auto created = QDateTime::fromSecsSinceEpoch(message.created);
            const auto day = created.date();
            dayStart = day.startOfDay().toSecsSinceEpoch();
            dayEnd = day.addDays(1).startOfDay().toSecsSinceEpoch();
            rows += {.key = u"d"_s + day.toString(Qt::ISODate), .view = u"Divider"_s, .text = Format::date(created)};
        }
        if (message.isNew && !std::exchange(toldOfNew, true))
            rows += {.key = u"new"_s, .view = u"Divider"_s, .textKey = u"clubs.chat_new_messages"_s, .open = true};
        rows += *std::move(row);
    }
    std::ranges::reverse(rows);
    return rows;
}
