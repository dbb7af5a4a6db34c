#include "features/minigames/pegdrop/field.h"
#include "sandbox/server.h"

#include <box2d/box2d.h>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::PegDropPart {

constexpr auto event = "beetle-tomb";
constexpr int bugsNeeded = 3;
constexpr int roundsPerBug = 20;
constexpr int fps = 60;
constexpr int longestDrop = 12 * fps;

struct Beetles {
    int held = 2;
    int progress = 0; // rounds towards the next one
    qint64 bet = 0; // of the risk game that is about to be played
    QList<qint64> riskPrizes;
    SAVED_AS("beetles", held, progress, bet, riskPrizes)
};

const QList<qint64> prizes{20'000, 5'000, 50'000, 10'000, 250'000, 10'000, 100'000, 5'000, 20'000};

Json stateOf(const Beetles &beetles)
{
    return Json::object({{"type", "ramses-bug"},
                         {"ballsMin", bugsNeeded},
                         {"ballsMax", bugsNeeded},
                         {"ballsRiskMin", bugsNeeded},
                         {"ballsRiskMax", bugsNeeded},
                         {"ballsCollected", beetles.held},
                         {"prizes", arrayOf(prizes, [](qint64 chips) { return Json(chips); })},
                         {"riskPrizes", arrayOf(beetles.riskPrizes, [](qint64 chips) { return Json(chips); })},
                         {"ballProgress", beetles.held < bugsNeeded ? beetles.progress * 100.0 / roundsPerBug : 0}});
}

/// A beetle on its way down. Beetles don't touch each other, so that each drop stands for itself.
class Drop
{
public:
    struct Frame {
        int x = 0; // steps of the grid
        int y = 0;
        bool hit = false;
    };

    Drop(int position, double nudge);
    /// Until it has come to rest.
    QList<Frame> run();
    int slot() const { return m_slot; }

private:
    static constexpr float scale = 40; // units of the screen for a metre

    void addCircle(double x, double y, double radius);

    b2World m_world{{0, 13}};
    b2Body *m_ground = nullptr;
    b2Body *m_bug = nullptr;
    int m_slot = 0;
};

Drop::Drop(int position, double nudge)
{
    using namespace PegField;
    b2BodyDef still;
    m_ground = m_world.CreateBody(&still);
    for (const auto &peg : pegs())
        addCircle(peg.x, peg.y, pegRadius);
    const auto wall = [&](double x0, double y0, double x1, double y1) {
        b2EdgeShape edge;
        edge.SetTwoSided({float(x0) / scale, float(y0) / scale}, {float(x1) / scale, float(y1) / scale});
        m_ground->CreateFixture(&edge, 0);
    };
    // No beetle gets stuck between a wall and the peg beside it.
    for (int row = 0; row < rows; row += 2) {
        const double top = firstRow + row * rowHeight - pegRadius;
        wall(0, top - 30, column / 2, top);
        wall(width, top - 30, width - column / 2, top);
    }
    wall(0, -200, 0, height);
    wall(width, -200, width, height);
    wall(0, ground + bugRadius, width, ground + bugRadius);
    for (int i = 1; i < columns; ++i) {
        addCircle(i * column, wallTop, 7);
        for (const double side : {-wallRadius, wallRadius})
            wall(i * column + side, wallTop, i * column + side, height);
    }
    b2BodyDef falling;
    falling.type = b2_dynamicBody;
    falling.position = {float(middle(position) + nudge) / scale, float(dropHeight) / scale};
    falling.linearVelocity = {float(nudge) / 4, 0};
    m_bug = m_world.CreateBody(&falling);
    b2CircleShape round;
    round.m_radius = float(bugRadius) / scale;
    b2FixtureDef body;
    body.shape = &round;
    body.density = 1;
    body.restitution = .46F;
    body.friction = .1F;
    m_bug->CreateFixture(&body);
}

void Drop::addCircle(double x, double y, double radius)
{
    b2CircleShape circle;
    circle.m_p = {float(x) / scale, float(y) / scale};
    circle.m_radius = float(radius) / scale;
    m_ground->CreateFixture(&circle, 0);
}

QList<Drop::Frame> Drop::run()
{
    QList<Frame> frames;
    bool touched = false;
    for (int calm = 0; calm < 8 && frames.size() < longestDrop;) {
        const auto place = m_bug->GetPosition();
        const double x = place.x * scale, y = place.y * scale;
        bool touches = false;
        for (const auto *contact = m_bug->GetContactList(); contact; contact = contact->next)
            touches |= contact->contact->IsTouching();
        frames
            += Frame{int(std::lround(x / PegField::step)), int(std::lround(y / PegField::step)), touches && !touched};
        touched = touches;
        m_slot = std::clamp(int(x / PegField::column), 0, PegField::columns - 1);
        calm = y > PegField::ground - 4 && m_bug->GetLinearVelocity().Length() < .6F ? calm + 1 : 0;
        m_world.Step(1.F / fps, 6, 3);
    }
    return frames;
}

struct Fall {
    QList<Drop::Frame> frames;
    int slot = 0;
};

/// Lets a beetle fall until it lands in one of the highest slots, or, without top, in another one.
Fall fall(Dice &dice, const QList<qint64> &row, int position, bool top)
{
    const auto highest = std::ranges::max(row);
    Fall fall;
    for (int attempt = 0; attempt < 60; ++attempt) {
        Drop drop(position, (dice.real() - .5) * 12);
        fall.frames = drop.run();
        fall.slot = drop.slot();
        if ((row[fall.slot] == highest) == top)
            break;
    }
    return fall;
}

/// How often a beetle has to reach the top for a return of this much.
double topShare(const QList<qint64> &row, double wanted)
{
    const auto highest = std::ranges::max(row);
    double others = 0;
    int count = 0;
    for (const auto prize : row) {
        if (prize < highest) {
            others += double(prize);
            ++count;
        }
    }
    others /= std::max(1, count);
    return std::clamp((wanted - others) / (double(highest) - others), 0., 1.);
}

/// A beetle that has not moved since the last frame has no place in this one.
Json pathsOf(const QList<Fall> &falls)
{
    return arrayOf(falls, [](const Fall &fall) {
        QList<Json> frames;
        std::pair<int, int> last;
        for (const auto &frame : fall.frames) {
            const std::pair place(frame.x, frame.y);
            frames += place == last ? Json(nullptr) : Json::array({frame.x, frame.y});
            last = place;
        }
        return Json::array(frames);
    });
}

Json collisionsOf(const QList<Fall> &falls)
{
    qsizetype count = 0;
    for (const auto &fall : falls)
        count = std::max(count, fall.frames.size());
    QList<Json> frames;
    for (qsizetype i = 0; i < count; ++i) {
        QList<Json> hits;
        for (int bug = 0; bug < falls.size(); ++bug) {
            if (i < falls[bug].frames.size() && falls[bug].frames[i].hit)
                hits += bug;
        }
        frames += Json::array(hits);
    }
    return Json::array(frames);
}

/// Quotes and brackets arrive escaped.
QString escaped(const Json &json)
{
    return QString::fromUtf8(json.toJson()).replace(u'[', u"\\["_s);
}

QList<int> positionsOf(const Json &request, int least)
{
    QList<int> positions;
    for (const auto &position : request["positions"])
        positions += int(position.toInteger()) - 1;
    if (positions.size() < least || positions.size() > bugsNeeded)
        throw Refusal{40, "Another number of beetles has to be placed"};
    for (const int position : positions) {
        if (position < 0 || position >= PegField::columns || positions.count(position) > 1)
            throw Refusal{41, "There is no such place"};
    }
    return positions;
}

Json play(Server &server, Player &player, QList<int> positions, const QList<qint64> &row, double wanted)
{
    // The paths belong to the beetles in the order of their places, from left to right.
    const auto asked = positions;
    std::ranges::sort(positions);
    const bool sure = server.switches.isOn("pegdrop.top");
    QList<Fall> falls;
    qint64 sum = 0;
    for (const int position : positions) {
        const bool top = (sure && falls.isEmpty()) || (!sure && server.dice.real() < topShare(row, wanted));
        falls += fall(server.dice, row, position, top);
        sum += row[falls.last().slot];
    }
    server.pay(player, sum);
    const auto number = [](int position) { return Json(position + 1); };
    return Json::object(
        {{"ballData",
          Json::object({{"startPositions", arrayOf(asked, number)},
                        {"endPositions", arrayOf(falls, [](const Fall &fall) { return Json(fall.slot + 1); })},
                        {"paths", escaped(pathsOf(falls))},
                        {"collisions", escaped(collisionsOf(falls))},
                        {"prizes",
                         arrayOf(falls,
                                 [&](const Fall &fall) {
                                     return Json::object({{"chips", row[fall.slot]}, {"slot", fall.slot + 1}});
                                 })},
                        {"prizeSum", sum}})}});
}

/// Three slots pay the most that the stake can win, the others a part of the stake.
QList<qint64> riskRow(qint64 bet, qint64 percent)
{
    const auto exact = bet * percent;
    qint64 power = 10;
    while (power <= exact)
        power *= 10;
    const auto unit = std::max<qint64>(1, power / 40);
    const auto most = unit * ((exact + unit / 2) / unit);
    return {bet / 5, most, bet / 10, bet / 4, most, bet / 4, bet / 10, most, bet / 5};
}

void setHeld(Server &server, Player &player, int held)
{
    auto &beetles = player.state<Beetles>();
    beetles.held = held;
    beetles.progress = 0;
    server.push(player, "suite_user_pegDrop", stateOf(beetles));
}

} // namespace Backend::PegDropPart

void Backend::Features::pegdrop(Server &server)
{
    using namespace PegDropPart;
    server.events.addFeature("peg-drop", 5, 7);
    const auto startAnew
        = [&server](Player &player) { player.state<Beetles>() = {.held = server.options.lively ? 0 : 2}; };
    server.onDeed("newcomer", [startAnew](Player &player, const Deed &) { startAnew(player); });
    server.events.add({.slug = event, .type = "peg-drop", .age = 9h, .ended = [startAnew](Player &player) {
                           const auto before = player.state<Beetles>();
                           startAnew(player);
                           player.state<Beetles>().bet = before.bet; // what is staked is played for
                           player.state<Beetles>().riskPrizes = before.riskPrizes;
                       }});
    server.answer("pegdrop/data", [](Player &player, const Json &) {
        return Json::object({{"ballData", stateOf(player.state<Beetles>())}});
    });
    server.answer("pegdrop/play", [&](Player &player, const Json &request) {
        if (player.state<Beetles>().held < bugsNeeded)
            throw Refusal{42, "There are too few beetles"};
        const auto positions = positionsOf(request, bugsNeeded);
        setHeld(server, player, 0);
        return play(server, player, positions, prizes, 30'000);
    });
    server.answer("pegdrop/setRiskBet", [](Player &player, const Json &request) {
        const auto bet = request["betAmount"].toInteger(), percent = request["betStep"].toInteger();
        if (percent < 10 || percent > 50 || bet < 10'000 || bet > player.chips)
            throw Refusal{43, "This can't be staked"};
        auto &beetles = player.state<Beetles>();
        beetles.bet = bet;
        beetles.riskPrizes = riskRow(bet, percent);
        const auto steps = arrayOf(beetles.riskPrizes, [](qint64 chips) { return Json::object({{"chips", chips}}); });
        return Json::object({{"ballData", Json::object({{"betAmount", bet}, {"steps", steps}})}});
    });
    server.answer("pegdrop/playRiskMode", [&](Player &player, const Json &request) {
        auto &beetles = player.state<Beetles>();
        if (beetles.bet == 0)
            throw Refusal{44, "Nothing is staked"};
        const auto positions = positionsOf(request, bugsNeeded);
        server.spendChips(player, beetles.bet);
        const auto bet = std::exchange(beetles.bet, 0);
        return play(server, player, positions, beetles.riskPrizes, double(bet) * .9 / double(positions.size()));
    });

    server.onRound([&](Player &player, const Round &) {
        auto &beetles = player.state<Beetles>();
        if (beetles.held >= bugsNeeded || !server.events.isRunning(event))
            return;
        if (++beetles.progress >= roundsPerBug)
            setHeld(server, player, beetles.held + 1);
        else
            server.push(player, "suite_user_pegDrop", stateOf(beetles));
    });
    server.choice("pegdrop.beetles", "Beetles", {"3", "0", "1", "2"},
                  [&](Player &player, const QString &held) { setHeld(server, player, held.toInt()); });
    server.switches.toggle("pegdrop.top", "The next drops reach the highest prize", false);
}
