#include "clubrules.h"

#include "app/player/format.h"

#include <QLocale>
#include <QMetaEnum>
#include <QTextBoundaryFinder>

using namespace Qt::StringLiterals;

QList<ClubMember> ClubRules::merged(QList<ClubMember> members, const ClubMember &newer)
{
    const auto known = std::ranges::find(members, newer.userId, &ClubMember::userId);
    if (known == members.end())
        members += newer;
    else
        *known = newer;
    return members;
}

QList<ClubMember> ClubRules::ordered(const QList<ClubMember> &members, const QStringList &bestContributors)
{
    QList<ClubMember> ordered;
    const auto add = [&](const auto &belongs) {
        for (const auto &member : members) {
            if (belongs(member) && std::ranges::find(ordered, member.userId, &ClubMember::userId) == ordered.end())
                ordered += member;
        }
    };
    const auto leader = std::ranges::find_if(members, &ClubMember::isLeader);
    if (leader != members.end())
        ordered += *leader;
    add([&](const ClubMember &member) { return !member.isLeader() && bestContributors.contains(member.userId); });
    const auto others = ordered.size();
    add([](const ClubMember &member) { return !member.isLeader() && member.isConfirmed(); });
    std::ranges::stable_sort(ordered.begin() + others, ordered.end(), std::greater(), &ClubMember::lastActive);
    add([](const ClubMember &member) { return member.isRequested(); });
    return ordered;
}

QList<ClubJackpotShare> ClubRules::ordered(QList<ClubJackpotShare> shares)
{
    const auto rank = [](const ClubJackpotShare &share) {
        return std::tuple(share.winner ? int(*share.winner) : -1, share.chipAmount);
    };
    std::ranges::stable_sort(shares, std::greater(), rank);
    return shares;
}

QList<ClubRank> ClubRules::path(const QList<ClubRank> &ranks)
{
    return QList<ClubRank>{{.levelMax = 1}} + ranks;
}

const ClubRank *ClubRules::rankNumbered(const QList<ClubRank> &path, int rank)
{
    const auto found = std::ranges::find(path, rank, &ClubRank::rank);
    return found == path.end() ? nullptr : &*found;
}

const ClubRank *ClubRules::rankOfLevel(const QList<ClubRank> &path, int level)
{
    const auto found = std::ranges::find_if(path, [level](const ClubRank &rank) {
        return rank.levelMin && *rank.levelMin <= level && level <= rank.levelMax.value_or(level);
    });
    return found == path.end() ? nullptr : &*found;
}

ClubRules::Fault ClubRules::faultOf(const Club &club, const ClubOptions &options, int playerLevel)
{
    const auto longLocale = [](const QString &locale) { return QLocale(locale).name(); };
    const bool isSpoken = std::ranges::any_of(
        options.locales, [&](const QString &locale) { return longLocale(locale) == longLocale(club.locale); });
    if (club.name.trimmed().size() < ClubsConfig::clubNameMinCharacters)
        return {u"clubs.reg_text_too_short"_s, ClubsConfig::clubNameMinCharacters};
    if (club.name.size() > ClubsConfig::clubNameMaxCharacters)
        return {u"clubs.reg_text_too_long"_s, ClubsConfig::clubNameMaxCharacters};
    if (club.description.size() > ClubsConfig::clubDescriptionMaxCharacters)
        return {u"clubs.reg_description_too_long"_s, ClubsConfig::clubDescriptionMaxCharacters};
    if (!options.logos.contains(club.logo))
        return {u"clubs.reg_no_logo"_s};
    if (!isSpoken)
        return {u"clubs.reg_no_language"_s};
    if (club.levelMin > playerLevel)
        return {u"clubs.reg_level_too_high"_s, playerLevel};
    return {};
}

QString ClubRules::shortened(const QString &text, int length)
{
    if (text.size() <= length)
        return text;
    QTextBoundaryFinder characters(QTextBoundaryFinder::Grapheme, text);
    characters.setPosition(length);
    return text.first(characters.isAtBoundary() ? length : std::max(0, int(characters.toPreviousBoundary())));
}

QString ClubRules::describe(const ClubTask &task, const TaskNeeds &needs)
{
    const auto chips = [](qint64 amount) { return Format::toChipString(amount, Format::Short); };
    QVariantMap values{{u"goal"_s, chips(task.goal)}};
    const auto name = task.game.isEmpty() ? needs.text(u"clubs.any_game"_s, {}) : needs.gameName(task.game);
    values[u"game"_s] = name.isEmpty() ? task.game : name; // the chat also tells of games that have gone
    const auto &conditions = task.conditions;
    if (conditions.minBet)
        values[u"minbetAmount"_s] = chips(*conditions.minBet);
    if (conditions.winStreak)
        values[u"winAmount"_s] = chips(*conditions.winStreak);
    if (!conditions.winType.isEmpty()) {
        const auto size = u"clubs.task_type_win_size_"_s + conditions.winType.toLower();
        const auto kind
            = needs.text(needs.hasText(size) ? size : u"clubs.task_type_win_size_other"_s, {{u"goal"_s, task.goal}});
        values[u"specialWinTextWithAmount"_s] = u"%1 %2"_s.arg(task.goal).arg(kind);
    }
    const auto type = QString::fromLatin1(QMetaEnum::fromType<ClubTask::TaskTypes>().valueToKey(int(task.type)));
    const bool golden = task.isGoldenSlotUsable && needs.hasGoldenSlot;
    return needs.text(u"clubs.task_type_desc_"_s + type.toLower() + (golden ? u"_goldenslot"_s : QString()), values);
}
