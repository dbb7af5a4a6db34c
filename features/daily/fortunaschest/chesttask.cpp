/*
 * Turns the JSON of one task into what its card shows and what a tap on it does. ChestTask::from
 * looks the type up in a table, reads amount and game, and then picks text, pictures and start
 * action; the helpers before it serve types whose wording hangs on more than the amount. What it
 * has to know of games, texts, pictures and features comes in through ChestTaskNeeds. The game has
 * to be read early and may be dropped only at the end, because the start action, the texts and the
 * symbol's address depend on it.
 */
#include "chesttask.h"

#include "app/player/format.h"

#include <utility>

using namespace Qt::StringLiterals;

namespace {

struct TaskKind {
    const char *type;
    const char *oneText; // the keys of its texts, behind "fortuna.task_"
    const char *manyText;
    const char *amountName = nullptr; // how the texts call the amount
    ChestTask::Start start = ChestTask::Start::Nothing;
    // Zero or more also lets the task through when its options are null; an amount that was sent
    // is then ignored.
    int fixedAmount = -1; // then it needs no options
    bool digits = false; // else the amount is written like chips
};

constexpr auto game = ChestTask::Start::Game;

// A type that is missing here isn't refused: as long as it has options, its own name serves as the
// text key and its amount is written like chips.
constexpr TaskKind kinds[]{
    {"collect-symbols", "collectsymbols", "collectsymbols", "symbolAmount", game, -1, true},
    {"special-win", "specialwin", "specialwin", "specialWinTypeAmount", game},
    {"win-chips", "winchips2", "winchips2", "chipAmount", game},
    {"win-streak", "winstreak", "winstreak", "winAmount", game},
    {"make-spins", "makespins1", "makespins1", "spinAmount", game},
    {"collect-treasure-cards", "collecttc", "collecttc", "cardAmount", {}, -1, true},
    {"collect-daily-league-bonus", "collectleague1", "collectleague2", "starAmount"},
    {"collect-stars", "collectstars1", "collectstars2", "starAmount", ChestTask::Start::Journey},
    {"magic-bonus-wheel", "collectbonus", "collectbonus", "collectAmount", ChestTask::Start::Wheel, -1, true},
    {"watch-videos", "watchvideo", "watchvideos", "watchAmount", ChestTask::Start::Video, -1, true},
    {"watch-video", "watchvideo", "watchvideo", "watchAmount", ChestTask::Start::Video, 1, true},
    {"verify-email", "email", "email", nullptr, ChestTask::Start::Account, 0},
    {"level-up", "levelup", "levelup", nullptr, {}, 0},
    {"change-picture", "changepicture", "changepicture", nullptr, ChestTask::Start::Avatar, 1}};

const TaskKind *kindOf(const QString &type)
{
    const auto found
        = std::ranges::find_if(kinds, [&](const TaskKind &kind) { return type == QLatin1StringView(kind.type); });
    return found == std::end(kinds) ? nullptr : found;
}

QString textOf(const ChestTask &task, const TaskKind &kind, const Json &options, const ChestTaskNeeds &needs)
{
    // Three stars give "collectstars" where there are journeys and "collectstars2" where there are
    // none. An amount of 0 takes the plural here, unlike in the last line.
    if (task.taskType == u"collect-stars") {
        if (needs.hasJourneys)
            return task.amount == 1 ? u"collectstar"_s : u"collectstars"_s;
        return QLatin1StringView(task.amount == 1 ? kind.oneText : kind.manyText);
    }
    if (task.taskType == u"win-chips" && options["singleWin"].toBool())
        return u"winchips1"_s;
    if (task.taskType == u"make-spins" && options["minBet"].toInteger() > 0)
        return u"makespins2"_s;
    return QLatin1StringView(task.amount < 2 ? kind.oneText : kind.manyText);
}

/// The picture of a symbol stands beside the text; where there is none the text names it.
void takeSymbol(ChestTask &task, const QString &name, const ChestTaskNeeds &needs)
{
    // "Honey Pot" in honey-heist becomes fortuna_symbols/honey-heist-honey-pot. This needs the
    // game's slug, so it must run before from() empties it for an unknown game.
    const auto address = u"fortuna_symbols/%1-%2"_s.arg(task.gameSlug, name.toLower().replace(u' ', u'-'));
    if (needs.hasImage(address))
        task.symbol = address;
    task.symbolName = name;
    task.replacements[u"symbolType"_s] = task.symbol.isEmpty() ? name : QString();
}

void takeSpecialWin(ChestTask &task, const QString &type, const ChestTaskNeeds &needs)
{
    // Two wins of type "big" ask for fortuna.task_specialwin_big_plural, and without such a text
    // they fall back to fortuna.task_specialwin_any_plural.
    const auto ending = task.amount < 2 ? QString() : u"_plural"_s;
    task.wordKey = u"fortuna.task_specialwin_"_s + type + ending;
    if (!needs.hasText(task.wordKey))
        task.wordKey = u"fortuna.task_specialwin_any"_s + ending;
}

} // namespace

std::optional<ChestTask> ChestTask::from(const Json &json, const ChestTaskNeeds &needs)
{
    const auto options = json["options"];
    ChestTask task;
    task.taskType = json["type"].toText();
    const auto *kind = kindOf(task.taskType);
    const bool optionless = kind && kind->fixedAmount >= 0;
    // An unknown type without options ends here, since there is nothing to tell about it.
    if (!optionless && !options.isObject())
        return {};

    task.id = int(json["id"].toInteger());
    // Comes in percent: 45 becomes 0.45, and 120 is cut to 1.
    task.progress = qBound(0., json["progress"].toReal() / 100, 1.);
    task.finished = json["state"].toInteger() != 0;
    task.goldenSlotUsable = json["isGoldenSlotUsable"].toBool();
    task.amount = optionless ? kind->fixedAmount : options["amount"].toInteger();
    // Types that the table gives another start, or none, keep an empty slug even if the options
    // name a game.
    if (!kind || kind->start == game)
        task.gameSlug = options["gameSlug"].toText();
    // A type that is meant for a game but names none can't be started.
    task.start = !task.gameSlug.isEmpty() ? game : kind && kind->start != game ? kind->start : Start::Nothing;
    if ((task.start == Start::Journey && !needs.hasJourneys) || (task.start == Start::Video && !needs.hasVideos))
        task.start = Start::Nothing;

    const auto amount = kind && kind->digits ? QString::number(task.amount) : Format::toChipString(task.amount);
    task.replacements = {{QString::fromLatin1(kind && kind->amountName ? kind->amountName : "amount"), amount},
                         {u"slotname"_s, needs.gameTitle(task.gameSlug)}};
    task.textKey = u"fortuna.task_"_s + (kind ? textOf(task, *kind, options, needs) : task.taskType);
    // The general text still differs by whether there is a game to name.
    if (!needs.hasText(task.textKey))
        task.textKey = task.gameSlug.isEmpty() ? u"fortuna.task_any"_s : u"fortuna.task_any_game"_s;
    if (task.taskType == u"make-spins")
        task.replacements[u"minbetAmount"_s] = Format::toChipString(options["minBet"].toInteger());
    else if (task.taskType == u"collect-symbols")
        takeSymbol(task, options["symbolName"].toText(), needs);
    else if (task.taskType == u"special-win")
        takeSpecialWin(task, options["type"].toText(), needs);

    // The catalogue has no title for the game. Its slug moves into the text in place of the title,
    // and the empty gameSlug keeps the task from matching a game on the screen.
    if (!task.gameSlug.isEmpty() && needs.gameTitle(task.gameSlug).isEmpty()) {
        task.replacements[u"slotname"_s] = std::exchange(task.gameSlug, {}); // nobody can play it here
        task.start = Start::Nothing;
    }
    task.image = u"fortunachest/icons/icon_"_s + task.taskType;
    if (!needs.hasImage(task.image))
        task.image = u"fortunachest/icons/icon_general"_s;
    return task;
}
