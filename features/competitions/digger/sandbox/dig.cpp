/*
 * Plays the server of the dig for each player of the sandbox. A first command on the line begins
 * the dig; from then on tick drives it by the clock, from pending through playing to the result
 * and round again, while act, sell and countRound change the tools and the field in between. The
 * state lies in the player's Dig, and nearly every change ends in send, which writes that state
 * anew as one MessagePack part. The last methods bring about rare situations on demand, including
 * messages that a client has to reject.
 */
#include "dig.h"

#include "foundation/messagepack.h"

namespace Backend::DiggerPart {

constexpr int columns = 4, rows = 7, stages = 3;
constexpr int mostShovels = 3, roundsPerShovel = 4, digTime = 2;

struct Offer {
    const char *id;
    const char *type;
    int amount;
    int price;
};
// The type decides what sell hands out, and the client's DigShopData::isShovels compares the same
// text.
constexpr std::array offers{
    Offer{"shovel-small", "razo-digger-shovel", 1, 2}, Offer{"shovel-large", "razo-digger-shovel", 5, 8},
    Offer{"scanner-small", "razo-digger-x-ray", 1, 3}, Offer{"scanner-large", "razo-digger-x-ray", 3, 7}};

// The digit that begins the shape must equal wide * high, since the client reads the number of
// bones from it: "4-hunter" is 2 by 2.
struct Skeleton {
    const char *shape;
    int wide;
    int high;
};
/// One of them is newer than the client's pictures.
constexpr std::array<std::array<Skeleton, 4>, stages> skeletons{{
    {{{"3-swimmer", 3, 1}, {"2-runner", 2, 1}, {"1-shell", 1, 1}, {"1-tooth", 1, 1}}},
    {{{"4-hunter", 2, 2}, {"2-lizard", 2, 1}, {"1-tooth", 1, 1}, {"1-shell", 1, 1}}},
    {{{"4-hunter", 2, 2}, {"3-swimmer", 3, 1}, {"2-lizard", 2, 1}, {"1-shell", 1, 1}}},
}};

DigSite::DigSite(Server &server) : m_server(server), m_line(server.socket("fossil-dig"))
{
    m_line.onCommand([this](Player &player, const Json &command) { hear(player, command); });
}

Json DigSite::address() const
{
    const QUrl url(m_line.url());
    return inData({{"socket", Json::object({{"host", url.toString(QUrl::RemovePath)}, {"path", url.path()}})}});
}

void DigSite::hear(Player &player, const Json &command)
{
    auto &dig = player.state<Dig>();
    // Whatever the first command is, it starts the dig; one that isn't a valid collect is just
    // answered with the present state.
    if (!std::exchange(dig.begun, true))
        enter(player, Dig::Pending);
    if (command["type"].toText() == u"collect" && (dig.status == Dig::RewardOpen || dig.status == Dig::GameQuit)) {
        // Taken out before enter sends the state, so that the collected rewards are no longer
        // listed. The new status keeps a second collect from granting anything.
        const auto finds = std::exchange(dig.finds, {});
        enter(player, Dig::RewardCollected);
        m_server.grant(player, finds);
    } else {
        send(player);
    }
}

/// Skeletons first, each where it finds room, then prizes.
void DigSite::bury(Dig &dig)
{
    // Fresh places, so digs, scans and prizes of the stage before are gone.
    dig.places = QList<Place>(qsizetype(columns * rows));
    for (const auto &[shape, wide, high] : skeletons[size_t(dig.stage - 1)]) {
        // A skeleton that finds no free spot in 200 attempts is left out of the stage.
        for (int attempt = 0; attempt < 200; ++attempt) {
            const auto left = int(m_server.dice.between(0, columns - wide));
            const auto top = int(m_server.dice.between(0, rows - high));
            QList<int> lies;
            // Row by row from the top left corner: a 2 by 2 skeleton at left 2, top 1 lies on 6,
            // 7, 10 and 11, as parts 1 to 4.
            for (int i = 0; i < wide * high; ++i)
                lies += (top + i / wide) * columns + left + i % wide;
            if (!std::ranges::all_of(lies, [&](int place) { return dig.places[place].shape.isEmpty(); }))
                continue;
            for (int i = 0; i < lies.size(); ++i) {
                dig.places[lies[i]].shape = QString::fromLatin1(shape);
                dig.places[lies[i]].part = i + 1;
            }
            break;
        }
    }
    for (auto &place : dig.places) {
        // Only where no bone lies, because open gives a bone chips of its own in place of the
        // prize.
        if (place.shape.isEmpty() && m_server.dice.oneIn(4))
            place.prize
                = {m_server.dice.oneIn(3) ? Reward{"joker", 1} : Reward{"chips", 25'000 * m_server.dice.between(1, 5)}};
    }
}

void DigSite::enter(Player &player, Dig::Status status)
{
    auto &dig = player.state<Dig>();
    const auto now = m_server.clock.now();
    dig.begun = true;
    dig.status = status;
    // Zero means that no change is due by time; the cases below set a time where tick shall move
    // on by itself.
    dig.next = 0;
    switch (status) {
    case Dig::Inactive:
        dig.next = now + 20;
        break;
    case Dig::Pending:
        dig.next = now + 5;
        break;
    case Dig::Playing:
        // Begins a new game with an empty tally. Shovels, detectors and counted rounds are kept
        // from the last one.
        dig.stage = 1;
        dig.closes = 0;
        dig.dug = dig.found = dig.missed = 0;
        dig.finds = {};
        dig.nextRival = now + 6;
        bury(dig);
        // Sends the field and then the status as two messages in place of the full state, so a
        // client gets the map before it hears that the game is on.
        if (m_server.switches.isOn("dig.data_first")) {
            const auto state = stateOf(player);
            for (const auto *member : {"gameData", "status"})
                m_line.sendBinary(player, "state", {MessagePack::write(Json::object({{member, state[member]}}))});
            return;
        }
        break;
    case Dig::GameQuit:
    case Dig::RewardOpen:
        dig.hasResult = true;
        // With finds the result stays until the player collects them; without any it gives way to
        // the next game after 20 seconds.
        if (dig.finds.isEmpty())
            dig.next = now + 20;
        break;
    case Dig::RewardCollected:
        dig.next = now + 4;
        break;
    }
    send(player);
}

void DigSite::act(Player &player, const QString &tool, int x, int y)
{
    auto &dig = player.state<Dig>();
    const bool inside = x >= 1 && x <= columns && y >= 1 && y <= rows;
    if (dig.status != Dig::Playing || !inside)
        throw Refusal{40, "Nobody digs there"};
    // Tiles count from 1 on the line and from 0 in the list: x 3, y 2 is place 6.
    auto &place = dig.places[(y - 1) * columns + x - 1];
    if (place.status != Place::Hidden)
        throw Refusal{41, "Somebody was faster"};
    if (tool == u"dig-up") {
        if (dig.shovels + dig.boughtShovels == 0)
            throw Refusal{42, "There is no shovel"};
        // Shovels from spins go first, which makes room below mostShovels for countRound to bring
        // new ones.
        --(dig.shovels > 0 ? dig.shovels : dig.boughtShovels);
        place.status = Place::Dug;
        place.digger = player.id;
        // The tile is only taken for now; tick opens it once this time has come, and until then
        // act refuses it to others.
        place.opensAt = m_server.clock.now() + digTime;
    } else if (tool == u"x-ray") {
        if (dig.detectors == 0)
            throw Refusal{42, "There is no scanner"};
        --dig.detectors;
        place.scanned = true;
        for (int i = 0; i < dig.places.size(); ++i) {
            // Shows the tile and its neighbours, cut off at the edges: a scan at x 1, y 1 covers
            // places 0, 1, 4 and 5. The tiles stay hidden and can still be dug up.
            if (std::abs(i % columns + 1 - x) <= 1 && std::abs(i / columns + 1 - y) <= 1)
                dig.places[i].seen = true;
        }
    } else {
        throw Refusal{43, "There is no such tool"};
    }
    send(player);
}

void DigSite::sell(Player &player, const QString &id, qint64 price)
{
    const auto *offer
        = std::ranges::find_if(offers, [&](const Offer &offer) { return id == QLatin1StringView(offer.id); });
    // The price the client showed has to match too, so nobody pays another amount than the one
    // seen.
    if (offer == offers.end() || offer->price != price)
        throw Refusal{44, "That isn't sold"};
    // Before the tools are given: if this throws, the player gets none.
    m_server.spendJokers(player, offer->price);
    const bool shovels = QLatin1StringView(offer->type) == u"razo-digger-shovel";
    giveTools(player, shovels ? offer->amount : 0, shovels ? 0 : offer->amount);
}

void DigSite::giveTools(Player &player, int shovels, int detectors)
{
    auto &dig = player.state<Dig>();
    // Kept apart from the shovels of spins, so mostShovels doesn't limit them.
    dig.boughtShovels += shovels;
    dig.detectors += detectors;
    send(player);
}

void DigSite::countRound(Player &player)
{
    auto &dig = player.state<Dig>();
    // With a full stock rounds don't count, so none are saved up for later.
    if (dig.status != Dig::Playing || dig.shovels >= mostShovels)
        return;
    if (++dig.rounds >= roundsPerShovel) {
        dig.rounds = 0;
        ++dig.shovels;
    }
    send(player);
}

void DigSite::open(Player &player, Place &place)
{
    auto &dig = player.state<Dig>();
    place.status = Place::Open;
    // Replaces the prize: a bone is worth 10,000 chips in stage 1 and 30,000 in stage 3.
    if (!place.shape.isEmpty())
        place.prize = {{"chips", 10'000 * dig.stage}};
    // A rival's tile opens for everyone to see but adds nothing to the player's tally or finds.
    if (place.digger != player.id)
        return;
    ++dig.dug;
    dig.found += !place.shape.isEmpty();
    // A prize without a bone is neither found nor missed, so the two needn't add up to dug.
    if (place.shape.isEmpty() && place.prize.isEmpty())
        ++dig.missed;
    dig.finds += place.prize;
}

void DigSite::digAsRival(Player &player)
{
    auto &dig = player.state<Dig>();
    QList<int> free;
    for (int i = 0; i < dig.places.size(); ++i) {
        if (dig.places[i].status == Place::Hidden)
            free += i;
    }
    if (free.isEmpty())
        return;
    auto &place = dig.places[m_server.dice.pick(free)];
    // Costs no shovel. The caller sends the state.
    place.status = Place::Dug;
    place.digger = m_server.dice.pick(crowd(QStringLiteral("fossil dig ") + player.id, 2)).id;
    place.opensAt = m_server.clock.now() + digTime;
}

void DigSite::tick(Player &player)
{
    auto &dig = player.state<Dig>();
    const auto now = m_server.clock.now();
    if (!dig.begun)
        return;
    if (dig.next > 0 && now >= dig.next) {
        // Pending leads to Playing, each other timed status back to Pending. enter has sent the
        // state, so this tick is done.
        enter(player, dig.status == Dig::Pending ? Dig::Playing : Dig::Pending);
        return;
    }
    if (dig.status != Dig::Playing)
        return;
    bool changed = false;
    for (auto &place : dig.places) {
        if (place.status == Place::Dug && now >= place.opensAt) {
            open(player, place);
            changed = true;
        }
    }
    if (now >= dig.nextRival && m_server.switches.isOn("dig.rivals")) {
        dig.nextRival = now + m_server.dice.between(6, 10);
        digAsRival(player);
        changed = true;
    }
    // A bone that is still being dug counts as not open, so the stage lasts until tick has opened
    // the last one.
    const bool empty = std::ranges::none_of(
        dig.places, [](const Place &place) { return place.status != Place::Open && !place.shape.isEmpty(); });
    // Closing goes before a new stage. finish and nextStage send by themselves, hence one branch
    // only.
    if (dig.closes > 0 && now >= dig.closes)
        finish(player);
    else if (empty)
        nextStage(player);
    else if (changed || m_server.switches.isOn("dig.busy"))
        send(player);
}

void DigSite::nextStage(Player &player)
{
    auto &dig = player.state<Dig>();
    if (dig.status != Dig::Playing)
        return;
    if (dig.stage >= stages) {
        finish(player);
        return;
    }
    send(player); // the last bone is seen first
    ++dig.stage;
    bury(dig);
    send(player);
}

void DigSite::finish(Player &player)
{
    // Before enter, which looks at the finds to choose between waiting for the player and moving
    // on.
    if (m_server.switches.isOn("dig.no_finds"))
        player.state<Dig>().finds = {};
    enter(player, Dig::RewardOpen);
}

void DigSite::closeSoon(Player &player)
{
    auto &dig = player.state<Dig>();
    // tick ends the game when this time comes; until then gameOf tells the seconds left. A new
    // game resets it.
    dig.closes = m_server.clock.now() + 10;
    send(player);
}

void DigSite::hidePrize(Player &player)
{
    for (auto &place : player.state<Dig>().places) {
        // Nothing is sent, since a prize isn't told before its tile is open.
        if (place.status == Place::Hidden && place.shape.isEmpty())
            place.prize = {{"chips", 75'000}};
    }
}

/// The player digs up all its bones at once.
void DigSite::digUpSkeleton(Player &player)
{
    auto &places = player.state<Dig>().places;
    // Compared as text: "2-runner" sorts after "2" and "1-shell" before it, so only skeletons of
    // two bones or more match.
    const auto bone = std::ranges::find_if(
        places, [](const Place &place) { return place.status == Place::Hidden && place.shape > u"2"; });
    if (bone == places.end())
        return;
    // No shape occurs twice in a stage, so its name picks out one skeleton. No shovel is spent,
    // and the bones open in the same tick.
    for (const auto shape = bone->shape; auto &place : places) {
        if (place.shape != shape || place.status != Place::Hidden)
            continue;
        place.status = Place::Dug;
        place.digger = player.id;
        place.opensAt = m_server.clock.now() + digTime;
    }
    send(player);
}

static Json written(const Place &place, int index, bool shown)
{
    constexpr std::array statuses{"hidden", "dig", "open"};
    Members members{{"status", statuses[size_t(place.status)]},
                    {"x", index % columns + 1},
                    {"y", index / columns + 1},
                    {"userId", place.digger}};
    // The bone is told for an open tile or a scanned one, the reward below for an open one only,
    // so a scan doesn't give prizes away.
    if (shown && !place.shape.isEmpty()) {
        members.emplaceBack("shape", place.shape);
        members.emplaceBack("part", QString::number(place.part));
    }
    if (place.status == Place::Open && !place.prize.isEmpty())
        members.emplaceBack("reward", place.prize.first().toJson());
    return Json::object(members);
}

Json DigSite::gameOf(const Dig &dig) const
{
    QList<Json> shop;
    for (const auto &[id, type, amount, price] : offers)
        shop += Json::object({{"id", id}, {"type", type}, {"amount", amount}, {"price", price}});
    // Seven lists of four tiles, which the client's addTiles joins into one.
    QList<Json> map;
    for (int row = 0; row * columns < dig.places.size(); ++row) {
        QList<Json> tiles;
        for (int index = row * columns; index < (row + 1) * columns; ++index)
            tiles += written(dig.places[index], index, dig.places[index].status == Place::Open);
        map += Json::array(tiles);
    }
    // Without a closing time the difference is negative and becomes 0; the hint tells whether the
    // offset means anything.
    const auto left = std::max<qint64>(0, dig.closes - m_server.clock.now());
    return Json::object(
        {{"shop", Json::array(m_server.switches.isOn("dig.sold_out") ? QList<Json>() : shop)},
         {"autoClose", Json::object({{"hint", dig.closes > 0}, {"offset", left}})},
         {"stages",
          Json::object({{"map", Json::array(map)}, {"finished", false}, {"current", dig.stage}, {"total", stages}})}});
}

Json DigSite::stateOf(const Player &player) const
{
    const auto &dig = player.state<Dig>();
    constexpr std::array statuses{"inactive", "pending", "playing", "game-quit", "reward-open", "reward-collected"};
    QList<Json> scans;
    for (int i = 0; i < dig.places.size(); ++i) {
        // Bones under hidden tiles get out this way only. The center marks where a detector was
        // used, not what it merely reached.
        if (dig.places[i].seen)
            scans += written(dig.places[i], i, true).with("center", dig.places[i].scanned);
    }
    Members state{
        {"status", statuses[size_t(dig.status)]},
        {"userData",
         Json::object({{"xRayAmount", dig.detectors}, {"medicalPackAmount", 0}, {"shovelAmount", dig.boughtShovels}})},
        {"gameUserData",
         Json::object({{"xRay", Json::object({{"tiles", Json::array(scans)}, {"stage", dig.stage}})},
                       {"shovel",
                        Json::object({{"progress", dig.rounds * 100 / roundsPerShovel},
                                      {"amount", dig.shovels},
                                      {"max", mostShovels}})}})}};
    if (dig.status == Dig::Playing)
        state.emplaceBack("gameData", gameOf(dig));
    // Relies on the order of the statuses: those after Playing are the ones with a result. The
    // progress above is in percent, so 3 of 4 rounds give 75.
    if (dig.hasResult && dig.status > Dig::Playing)
        state.emplaceBack(
            "lastGame",
            Json::object(
                {{"rank", 1},
                 {"score", dig.found * 100},
                 {"rewards", toJson(dig.finds)},
                 {"stats", Json::object({{"digUps", dig.dug}, {"digUpHits", dig.found}, {"digUpFail", dig.missed}})}}));
    return Json::object(state);
}

void DigSite::send(Player &player)
{
    if (!m_server.switches.isOn("dig.silent"))
        m_line.sendBinary(player, "state", {MessagePack::write(stateOf(player))});
}

void DigSite::sendBroken(const Player &player)
{
    m_line.sendBinary(player, "state", {QByteArray("\xdd\xff\xff\xff\xff\x01", 6)});
    // No tile has this state, so Dig::readMessage returns nothing. The status and stage 9 beside
    // it would show if a client took over part of such a message.
    const auto tile = Json::object({{"status", "molten"}, {"x", 1}, {"y", 1}});
    const auto stage = Json::object({{"map", Json::array({tile})}, {"current", 9}});
    const auto message = Json::object({{"status", "inactive"}, {"gameData", Json::object({{"stages", stage}})}});
    m_line.sendBinary(player, "state", {MessagePack::write(message)});
}

/// An empty one ends the message: what follows it doesn't count.
void DigSite::sendSeveral(Player &player)
{
    const auto tools = [](int scanners) {
        return MessagePack::write(Json::object({{"userData", Json::object({{"xRayAmount", scanners}})}}));
    };
    // The detectors must end up at 44; 55 would mean that the client read on past the empty part.
    m_line.sendBinary(
        player, "state",
        {MessagePack::write(stateOf(player)), tools(44), MessagePack::write(Json::object({})), tools(55)});
}

} // namespace Backend::DiggerPart
