#include "maps.h"

#include <QFile>

#include <cmath>

using namespace Qt::StringLiterals;

namespace Backend::JourneyPart {

namespace {

/// A chapter in letters: the stops of the main way, and those beside it with the stop they branch off.
///
/// S start, t m h tasks by difficulty, P plus task, R reward, X multiplier, W wallet, C compass, E end; a small "?"
/// behind a branch hides it until a compass finds it.
struct Plan {
    const char *main;
    QList<std::pair<const char *, int>> sides;
    QStringList pieces;
    quint64 seed = 1;
};

Kind kindOf(char letter)
{
    switch (letter) {
    case 'S':
        return Kind::Start;
    case 'P':
        return Kind::Plus;
    case 'R':
        return Kind::Prize;
    case 'X':
        return Kind::Multiplier;
    case 'W':
        return Kind::Shortcut;
    case 'C':
        return Kind::Compass;
    case 'E':
        return Kind::End;
    default:
        return Kind::Task;
    }
}

int difficultyOf(char letter)
{
    return letter == 'h' ? 2 : letter == 'm' ? 1 : 0;
}

/// Where the river of a piece runs at that height.
double riverAt(double y)
{
    return 438 + 16 * std::sin(y / 52);
}

void bend(Way &way, QPointF from, QPointF to, double side)
{
    const auto step = to - from;
    const QPointF across(-step.y() * side, step.x() * side);
    way.leaving = from + step * .33 + across;
    way.arriving = from + step * .67 + across * .6;
}

/// Nobody can stand in the river.
double dry(double x, double y, const QStringList &pieces)
{
    const int piece = int(x) / 900;
    if (piece >= pieces.size() || pieces[piece] != u"river")
        return x;
    const double river = piece * 900 + riverAt(y);
    return std::abs(x - river) > 96 ? x : x < river ? river - 96 : river + 96;
}

QList<Stop> stopsOf(const Plan &plan)
{
    Dice dice(plan.seed);
    const QByteArray letters(plan.main);
    const double width = double(plan.pieces.size()) * 900;
    const double step = (width - 500) / double(letters.size() - 1);
    struct Draft {
        Stop stop;
        QList<int> next; // by their place in the drafts
        QList<int> hiddenNext;
    };
    QList<Draft> drafts;
    for (int i = 0; i < letters.size(); ++i) {
        const bool isEnd = letters[i] == 'E';
        const double y = isEnd ? 380 : i == 0 ? 470 : 460 + 84 * std::sin(i * 1.7 + double(plan.seed));
        const double x = isEnd ? width - 250 : 210 + i * step + double(dice.between(-14, 14));
        drafts
            += Draft{{0, kindOf(letters[i]), difficultyOf(letters[i]), false, {dry(x, y, plan.pieces), y}, {}}, {}, {}};
        if (i > 0)
            drafts[i - 1].next += i;
    }
    for (const auto &[side, after] : plan.sides) {
        const bool hidden = side[1] == '?';
        const auto beside = drafts[std::min<qsizetype>(after + 1, letters.size() - 1)].stop.at;
        const double y = beside.y() > 460 ? beside.y() - 190 : beside.y() + 190;
        const double x = beside.x() + (hidden ? 60 : -40);
        const int number = int(drafts.size());
        drafts += Draft{{0, kindOf(side[0]), difficultyOf(side[0]), hidden, {dry(x, y, plan.pieces), y}, {}}, {}, {}};
        (hidden ? drafts[after].hiddenNext : drafts[after].next) += number;
        if (after + 2 < letters.size() - 1)
            (hidden ? drafts[number].hiddenNext : drafts[number].next) += after + 2;
    }
    // Numbers go from left to right, and the end is the last.
    QList<int> order;
    for (int i = 0; i < drafts.size(); ++i)
        order += i;
    std::ranges::sort(order, {}, [&](int i) {
        return drafts[i].stop.kind == Kind::End ? 1e9 : drafts[i].stop.kind == Kind::Start ? -1 : drafts[i].stop.at.x();
    });
    QList<Stop> stops;
    for (const int i : order) {
        auto stop = drafts[i].stop;
        stop.number = int(stops.size());
        for (const auto &[targets, hidden] : {std::pair(drafts[i].next, false), {drafts[i].hiddenNext, true}}) {
            for (const int target : targets) {
                Way way{.to = int(order.indexOf(target)), .hidden = hidden, .leaving = {}, .arriving = {}};
                bend(way, stop.at, drafts[target].stop.at, (stop.number % 2 ? .16 : -.16));
                stop.next += way;
            }
        }
        stops += stop;
    }
    return stops;
}

Chapter chapter(int number, const char *landmark, QPointF at, QList<int> next, Plan plan)
{
    plan.seed = quint64(number * 7 + plan.pieces.size());
    return {.number = number,
            .landmark = landmark,
            .at = at,
            .next = std::move(next),
            .pieces = plan.pieces,
            .stops = stopsOf(plan)};
}

Chapter plusChapter(Chapter chapter)
{
    chapter.plus = true;
    return chapter;
}

QList<World> makeWorlds()
{
    const QStringList three{u"start"_s, u"river"_s, u"end"_s}, four{u"start"_s, u"meadow"_s, u"river"_s, u"end"_s},
        wild{u"start"_s, u"river"_s, u"meadow"_s, u"end"_s};
    World palms{
        "world-palms", {"Palm Coast", "Palmenküste", "Palmowe Wybrzeże"}, "palms", {140, 640}, false, false, {}};
    palms.chapters = {
        chapter(1, "hut", {344, 628}, {2, 5},
                {"StmCtXmWE", {{"R", 1}, {"P", 3}, {"t?", 4}, {"R?", 5}, {"h", 6}}, four}),
        chapter(2, "lighthouse", {540, 522}, {3}, {"SttmhmE", {{"R", 1}, {"X", 2}, {"P", 3}, {"m", 4}}, three}),
        chapter(3, "temple", {846, 530}, {4, 6}, {"SmtCmhtmE", {{"R", 2}, {"P", 4}, {"t?", 3}, {"R?", 5}}, wild}),
        chapter(4, "castle", {942, 386}, {7}, {"ShmWhCmthE", {{"R", 1}, {"P", 3}, {"m?", 5}, {"h", 6}}, four}),
        plusChapter(
            chapter(5, "crystals", {412, 430}, {}, {"SPmPhE", {{"R", 1}, {"P", 2}, {"R", 3}, {"X", 3}}, three})),
        chapter(6, "vault", {970, 646}, {}, {"SmhXhRmE", {{"R", 1}, {"R", 3}, {"h", 4}}, three}),
        chapter(7, "ship", {1000, 506}, {6}, {"ShCRhmE", {{"R", 1}, {"W", 2}, {"R?", 3}}, three}),
    };
    palms.chapters[5].vault = true;
    palms.chapters[6].hidden = true;
    World dunes{
        "world-dunes", {"Golden Dunes", "Goldene Dünen", "Złote Wydmy"}, "dunes", {1560, 740}, false, false, {}};
    dunes.chapters = {
        chapter(1, "tent", {380, 600}, {2}, {"SttRmtE", {{"m", 1}, {"P", 2}, {"X", 3}}, three}),
        chapter(2, "mosque", {620, 560}, {3}, {"SmCtmXhE", {{"R", 1}, {"t?", 3}, {"P", 4}}, wild}),
        chapter(3, "shrine", {850, 600}, {4}, {"SmhWmthE", {{"R", 2}, {"P", 3}, {"m", 5}}, four}),
        chapter(4, "pagoda", {920, 440}, {}, {"ShmChmhtE", {{"R", 1}, {"R?", 4}, {"P", 5}}, four}),
    };
    World fair{"world-fair", {"Fun Fair", "Jahrmarkt", "Wesołe Miasteczko"}, "fair", {2980, 650}, false, true, {}};
    fair.chapters = {
        chapter(1, "circus", {440, 600}, {2}, {"StXtRmE", {{"t", 1}, {"R", 2}, {"W", 3}}, three}),
        chapter(2, "wheel", {800, 560}, {}, {"SmRXmRhE", {{"R", 1}, {"t", 3}, {"m", 5}}, four}),
    };
    return {
        palms,
        dunes,
        fair,
        {"world-jungle", {"Deep Jungle", "Tiefer Dschungel", "Głęboka Dżungla"}, "jungle", {260, 20}, true, false, {}},
        {"world-ice", {"Ice Bay", "Eisbucht", "Lodowa Zatoka"}, "ice", {1640, 0}, true, false, {}},
        {"world-moon", {"Moon Harbour", "Mondhafen", "Księżycowy Port"}, "moon", {2960, 40}, true, false, {}}};
}

// Bundles

QByteArray picture(const QString &name)
{
    QFile file(u":/drawings/journeyworlds/bundles/%1.webp"_s.arg(name));
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

Json point(QPointF at)
{
    return Json::array({std::round(at.x()), std::round(at.y())});
}

QPointF along(const Stop &from, const Way &way, QPointF to, double t)
{
    const double u = 1 - t;
    return u * u * u * from.at + 3 * u * u * t * way.leaving + 3 * u * t * t * way.arriving + t * t * t * to;
}

Json placed(const QString &name, double x, double y, double width, double height, const char *sound = "")
{
    return Json::object(
        {{"picture", name}, {"at", point({x, y})}, {"width", width}, {"height", height}, {"sound", sound}});
}

/// Where a way crosses the river of a piece.
QList<Json> bridges(const Chapter &chapter)
{
    QList<Json> bridges;
    for (const auto &stop : chapter.stops) {
        for (const auto &way : stop.next) {
            const auto to = chapter.stops[way.to].at;
            for (int piece = 0; piece < chapter.pieces.size(); ++piece) {
                if (chapter.pieces[piece] != u"river" || way.hidden)
                    continue;
                const auto sideOf = [&](double t) {
                    const auto place = along(stop, way, to, t);
                    return place.x() - piece * 900 - riverAt(place.y());
                };
                for (double t = 0; t < 1; t += .02) {
                    if (sideOf(t) < 0 && sideOf(t + .02) >= 0) {
                        const auto place = along(stop, way, to, t + .01);
                        bridges += placed(u"bridge.webp"_s, place.x() - 60, place.y() - 39, 120, 78);
                    }
                }
            }
        }
    }
    return bridges;
}

QList<Json> scenery(const Chapter &chapter)
{
    QList<QPointF> taken;
    for (const auto &stop : chapter.stops) {
        for (const auto &way : stop.next) {
            for (double t = 0; t <= 1; t += .1)
                taken += along(stop, way, chapter.stops[way.to].at, t);
        }
    }
    const auto isFree = [&](QPointF place) {
        if (chapter.pieces.value(int(place.x()) / 900) == u"river"
            && std::abs(place.x() - int(place.x()) / 900 * 900 - riverAt(place.y())) < 90)
            return false;
        const double toEdge = std::min(place.x(), chapter.width() - place.x());
        if (toEdge < 520 && place.y() > 330 + toEdge * .75)
            return false; // the sea
        return std::ranges::all_of(taken, [&](QPointF other) {
            // A thing stands on its place, and reaches as high as a palm.
            const double below = place.y() - other.y();
            return std::abs(other.x() - place.x()) > 88 || below > 178 || below < -52;
        });
    };
    static constexpr double sizes[] = {116, 96, 52, 58, 110, 84};
    Dice dice(quint64(chapter.number * 31 + chapter.width()));
    QList<std::pair<double, Json>> plants;
    for (int tries = 0; tries < 420 && plants.size() < chapter.width() / 62; ++tries) {
        const QPointF place(double(dice.between(30, chapter.width() - 30)), double(dice.between(215, 700)));
        if (!isFree(place))
            continue;
        taken += place;
        const int kind = dice.weighted({34, 20, 12, 10, 22, 2});
        const double size = sizes[kind];
        plants += {place.y(),
                   placed(u"plant %1.webp"_s.arg(kind), place.x() - size / 2, place.y() - size * .9, size,
                          kind == 4 ? 74 : size, kind == 5 ? "fire" : "")};
    }
    // At the seams of the ground something tall stands in the background.
    for (int seam = 1; seam < chapter.pieces.size(); ++seam)
        plants += {0, placed(u"plant 0.webp"_s, seam * 900 - 58, 72, 116, 116)};
    for (int piece = 0; piece < chapter.pieces.size(); ++piece) {
        if (chapter.pieces[piece] == u"river")
            plants += {0, placed({}, piece * 900 + 410, 130, 80, 90, "waterfall")};
    }
    std::ranges::stable_sort(plants, {}, [](const auto &plant) { return plant.first; });
    QList<Json> sorted;
    for (const auto &[y, plant] : plants)
        sorted += plant;
    return sorted;
}

const char *typeOf(Kind kind)
{
    switch (kind) {
    case Kind::Start:
        return "StartPoint";
    case Kind::Task:
    case Kind::Plus:
        return "Task";
    case Kind::Prize:
        return "Reward";
    case Kind::End:
        return "Endpoint";
    default:
        return "Special";
    }
}

} // namespace

const QList<World> &worlds()
{
    static const auto worlds = makeWorlds();
    return worlds;
}

const World &worldOf(const QString &slug)
{
    const auto world
        = std::ranges::find_if(worlds(), [&](const World &one) { return slug == QLatin1StringView(one.slug); });
    return world == worlds().end() ? worlds().first() : *world;
}

BundleFiles worldBundle(const World &world)
{
    const auto look = QString::fromLatin1(world.look);
    BundleFiles files{{u"island.webp"_s, picture(look + u"/island"_s)},
                      {u"thumbnail.webp"_s, picture(look + u"/thumbnail"_s)}};
    if (!world.chapters.isEmpty()) {
        files.insert(u"topbar-left.webp"_s, picture(look + u"/topbar left"_s));
        files.insert(u"topbar-right.webp"_s, picture(look + u"/topbar right"_s));
    }
    QList<Json> nodes;
    for (const auto &chapter : world.chapters) {
        const auto landmark = u"landmark/"_s + QLatin1StringView(chapter.landmark);
        const auto name = QString::fromLatin1(chapter.landmark);
        files.insert(name + u".webp"_s, picture(landmark));
        files.insert(name + u" waiting.webp"_s, picture(landmark + u" waiting"_s));
        nodes += Json::object(
            {{"number", chapter.number},
             {"at", point(chapter.at)},
             {"picture", name + u".webp"_s},
             {"waiting", name + u" waiting.webp"_s},
             {"next", arrayOf(chapter.next, [&](int to) {
                  Way way;
                  const auto there = world.chapters[to - 1].at;
                  bend(way, chapter.at, there, to % 2 ? .2 : -.2);
                  return Json::object({{"to", to}, {"leaving", point(way.leaving)}, {"arriving", point(way.arriving)}});
              })}});
    }
    Members map{{"width", 1400},
                {"height", 800},
                {"at", point(world.at)},
                {"ground", Json::array({placed(u"island.webp"_s, 0, 0, 1400, 800)})},
                {"nodes", Json::array(nodes)}};
    if (qstrcmp(world.look, "palms") == 0)
        map.emplaceBack("totem", Json::array({516, 372}));
    else if (!world.chapters.isEmpty())
        map.emplaceBack("totem", Json::array({760, 420}));
    files.insert(u"bundle.json"_s,
                 Json::object({{"world-map", Json::object(map)}, {"thumbnail", "thumbnail.webp"}}).toJson());
    return files;
}

BundleFiles chapterBundle(const World &world, const Chapter &chapter)
{
    const auto look = QString::fromLatin1(world.look) + u'/';
    BundleFiles files{{u"bridge.webp"_s, picture(u"bridge"_s)}};
    QList<Json> ground;
    for (const auto &piece : chapter.pieces) {
        files.insert(piece + u".webp"_s, picture(look + piece));
        ground += placed(piece + u".webp"_s, double(ground.size()) * 900, 0, 900.5, 720);
    }
    ground += bridges(chapter);
    for (int i = 0; i < 6; ++i)
        files.insert(u"plant %1.webp"_s.arg(i), picture(look + u"plant %1"_s.arg(i)));
    const auto node = [](const Stop &stop) {
        return Json::object({{"number", stop.number},
                             {"type", typeOf(stop.kind)},
                             {"at", point(stop.at)},
                             {"next", arrayOf(stop.next, [](const Way &way) {
                                  return Json::object({{"to", way.to},
                                                       {"leaving", point(way.leaving)},
                                                       {"arriving", point(way.arriving)}});
                              })}});
    };
    const auto trail = qstrcmp(world.look, "fair") == 0 ? Json::array({"#FFD8F0", "#D080C0"})
        : qstrcmp(world.look, "dunes") == 0             ? Json::array({"#FFF4D0", "#C88848"})
                                                        : Json::array({"#FBE4A4", "#E0B468"});
    const auto map = Json::object({{"width", chapter.width()},
                                   {"height", 720},
                                   {"trail", trail},
                                   {"ground", Json::array(ground)},
                                   {"scenery", Json::array(scenery(chapter))},
                                   {"nodes", arrayOf(chapter.stops, node)}});
    files.insert(u"bundle.json"_s, Json::object({{"map", map}}).toJson());
    return files;
}

} // namespace Backend::JourneyPart
