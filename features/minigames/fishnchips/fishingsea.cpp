#include "fishingsea.h"

#include <cmath>
#include <numbers>

// All lengths are units of depth, all times steps, unless they say otherwise.
static constexpr double stepsASecond = 60;
static constexpr double width = 400 / SeaCreature::unit;
static constexpr double height = 620 / SeaCreature::unit;
static constexpr double surface = 194 / SeaCreature::unit; // where the water begins while the hook is out of it
static constexpr double aside = 60; // how far out of sight fish turn round
static constexpr QPointF hangsAt{206 / SeaCreature::unit, 262 / SeaCreature::unit};
static constexpr QPointF sinksAt{206 / SeaCreature::unit, 360 / SeaCreature::unit};
static constexpr int ambientFish = 6;
static constexpr int mostDrawn = 60; // on the hook
static constexpr int mostBubbles = 30;
static constexpr double bubbleLife = 3; // seconds
static constexpr double sharkBites = 2; // seconds

namespace {

/// Where a fish hangs, seen from the hook.
struct Slot {
    QPointF place;
    double size = 1;
    double turn = 0; // degrees
};

/// The places hang as a fan, each ring from the middle outwards.
QList<Slot> makeSlots()
{
    struct Ring {
        int count;
        double radius, size;
    };
    QList<Slot> places;
    for (const auto &ring : {Ring{5, 74, .7}, Ring{9, 124, .48}, Ring{15, 162, .36}, Ring{31, 192, .28}}) {
        const double gap = 204. / (ring.count - 1);
        for (int i = 0; i < ring.count; ++i) {
            const double turn = (i % 2 ? -1 : 1) * (i + 1) / 2 * gap;
            const double angle = turn * std::numbers::pi / 180;
            places += {QPointF(std::sin(angle), std::cos(angle) * .94 + .16) * ring.radius / SeaCreature::unit,
                       ring.size, -turn};
        }
    }
    return places;
}

const QList<Slot> &hookSlots()
{
    static const auto places = makeSlots();
    return places;
}

double distance(QPointF from, QPointF to)
{
    return std::hypot(to.x() - from.x(), to.y() - from.y());
}

/// Straight on, and never past the end. True when it is there.
bool stepTo(QPointF &place, QPointF to, double speed)
{
    const double far = distance(place, to), length = speed / stepsASecond;
    place = far <= length ? to : place + (to - place) * length / far;
    return far <= length;
}

} // namespace

FishingSea::FishingSea(QRandomGenerator random, QObject *parent)
    : QObject(parent), m_random(random), m_hook(hangsAt), m_fish(new SeaCreatures(this)),
      m_hooked(new SeaCreatures(this)), m_shark(new SeaCreature(this))
{
    m_shark->speed = 2 * randomInt(100, 119);
    placeAside(*m_shark);
    for (int i = 0; i < mostBubbles; ++i) {
        m_bubbles += Bubble{.drawn = new SeaCreature(this)};
        m_bubbles.last().drawn->opacity = 0;
    }
}

QVariantList FishingSea::bubbles() const
{
    QVariantList bubbles;
    for (const auto &bubble : m_bubbles)
        bubbles += QVariant::fromValue(bubble.drawn);
    return bubbles;
}

void FishingSea::begin(double depth, const Fishing::Catch &caught)
{
    m_fish->clear();
    m_hooked->clear();
    m_queue.clear();
    m_depth = m_target = std::max(0., depth);
    m_hanging = m_depth <= 0;
    m_hook = m_hanging ? hangsAt : sinksAt;
    m_still = 0;
    setShark(SeaCreature::Swimming);
    hold(caught);
    for (int kind = 0; kind < Fishing::kinds; ++kind) {
        for (int i = 0; i < m_wanted[kind]; ++i) {
            auto *fish = new SeaCreature(this);
            fish->kind = kind;
            fish->wriggles = true; // before it hangs, for it is drawn at that moment
            hang(*fish, freeSlot());
        }
    }
    count();
    m_zone = Fishing::zoneOf(m_depth);
    for (int i = 0; i < ambientFish; ++i) {
        auto *fish = newFish();
        fish->place.setX(random(0, width));
    }
    Q_EMIT zoneChanged();
    Q_EMIT idleChanged();
    Q_EMIT moved();
}

void FishingSea::cast()
{
    if (m_depth > 0)
        begin(0, {});
    else
        release();
    moveHook(1);
}

void FishingSea::moveHook(double depth, double speed)
{
    m_target = std::max(0., depth);
    m_speed = speed;
}

void FishingSea::hold(const Fishing::Catch &caught)
{
    int room = mostDrawn;
    for (int kind = 0; kind < Fishing::kinds; ++kind) {
        m_wanted[kind] = std::min(caught[kind], room);
        m_more[kind] = caught[kind] - m_wanted[kind];
        room -= m_wanted[kind];
    }
    count();
}

void FishingSea::release()
{
    m_queue.clear();
    for (auto *fish : m_fish->all())
        fish->state = SeaCreature::Swimming;
    for (auto *fish : m_hooked->all()) {
        if (fish->state == SeaCreature::Leaving)
            continue;
        fish->state = SeaCreature::Leaving;
        fish->left = 1;
        Q_EMIT fish->changed();
    }
    if (m_shark->state == SeaCreature::Attacking)
        setShark(SeaCreature::Swimming);
    hold({});
}

bool FishingSea::isSettled() const
{
    return m_depth == m_target && !isAttacked() && Fishing::sizeOf(coming()) == 0 && onHook() == m_wanted;
}

void FishingSea::advance(double seconds)
{
    m_rest += std::clamp(seconds, 0., .25);
    const int steps = int(m_rest * stepsASecond + 1e-6);
    if (steps == 0)
        return;
    m_rest -= steps / stepsASecond;
    for (int i = 0; i < steps; ++i)
        step();
    for (auto *fish : m_fish->all())
        Q_EMIT fish->moved();
    for (auto &bubble : m_bubbles) {
        if (!std::exchange(bubble.gone, bubble.age >= bubbleLife))
            Q_EMIT bubble.drawn->moved();
    }
    Q_EMIT m_shark->moved();
    Q_EMIT moved();
}

void FishingSea::step()
{
    moveHookOn();
    swingHook();
    keepUp();
    sendFish();
    if (m_fish->all().size() < ambientFish)
        newFish();
    for (auto *fish : QList(m_fish->all()))
        fish->state == SeaCreature::ToHook ? swimToHook(*fish) : swim(*fish);
    moveShark();
    fadeLeaving();
    moveBubbles();
}

void FishingSea::moveHookOn()
{
    const double before = m_depth, length = m_speed / stepsASecond;
    m_depth += std::clamp(m_target - m_depth, -length, length);
    m_sunk = m_depth - before;
    if (before > 0 && m_depth <= 0)
        Q_EMIT surfaced();
    const bool wasIdle = isIdle();
    m_still = m_sunk == 0 ? m_still + 1 / stepsASecond : 0;
    if (wasIdle != isIdle())
        Q_EMIT idleChanged();
    if (const int zone = Fishing::zoneOf(m_depth); std::exchange(m_zone, zone) != zone)
        Q_EMIT zoneChanged();
}

void FishingSea::swingHook()
{
    const bool hangs = m_depth <= 0 && m_target <= 0;
    const auto goal = hangs ? hangsAt : sinksAt;
    const double far = goal.y() - m_hook.y();
    m_hook.ry() += far * .07;
    if (!hangs)
        m_hanging = false;
    else if (!m_hanging && std::abs(far) < 2) {
        m_hanging = true;
        Q_EMIT reeledIn();
    }
    m_swinging += (-10 * m_swing - 1.1 * m_swinging + random(-14, 14)) / stepsASecond;
    m_swing += m_swinging / stepsASecond;
    m_hook.setX(goal.x() - m_swing * 1.6);
}

/// Compares the sea with what the backend has told: new fish swim to the hook, and the shark takes those that are lost.
/// While it bites, nothing changes.
void FishingSea::keepUp()
{
    if (isBiting())
        return;
    bool lost = false;
    const auto expected = Fishing::difference(coming(), Fishing::difference(onHook(), m_wanted));
    for (int kind = 0; kind < Fishing::kinds; ++kind) {
        for (int i = 0; i < expected[kind]; ++i)
            m_queue += kind;
        lost |= expected[kind] < 0;
    }
    if (lost && !isAttacked())
        setShark(SeaCreature::Attacking);
}

/// One in each step: the last one in sight of that kind, or else a new one.
void FishingSea::sendFish()
{
    if (m_queue.isEmpty())
        return;
    const int kind = m_queue.takeFirst();
    const auto fits = [kind](const SeaCreature *fish) {
        return fish->kind == kind && !fish->far && fish->state == SeaCreature::Swimming;
    };
    const auto all = m_fish->all();
    const auto known = std::find_if(all.rbegin(), all.rend(), fits);
    const bool isNew = known == all.rend();
    auto *fish = isNew ? newFish() : *known;
    fish->slot = freeSlot();
    fish->state = SeaCreature::ToHook;
    if (isNew) {
        fish->kind = kind;
        fish->far = false;
        dress(*fish);
    }
}

void FishingSea::setShark(SeaCreature::State state)
{
    if (std::exchange(m_shark->state, state) == state)
        return;
    m_shark->far = false;
    m_shark->opacity = 1;
    Q_EMIT m_shark->changed();
    Q_EMIT sharkChanged();
}

void FishingSea::moveShark()
{
    if (isBiting()) {
        m_shark->left -= 1 / stepsASecond;
        if (m_shark->left <= 0)
            setShark(SeaCreature::Swimming);
    } else if (isAttacked()) {
        const auto goal = m_hook + QPointF(0, 20);
        m_shark->right = goal.x() > m_shark->place.x();
        if (stepTo(m_shark->place, goal, m_depth < 50 ? 1000 : 400))
            bite();
    } else if (!swimAcross(*m_shark)) {
        m_shark->right = !m_shark->right;
        m_shark->far = oneIn(2);
        m_shark->opacity = m_shark->far ? random(.4, .6) : 1;
        m_shark->place.setY(height * random(.4, .9));
        Q_EMIT m_shark->changed();
    }
}

/// The shark takes as many fish as there are too many: first from the hook, then from those on their way.
void FishingSea::bite()
{
    m_shark->left = sharkBites;
    setShark(SeaCreature::Biting);
    m_swinging += m_shark->right ? -190 : 190;
    auto surplus = Fishing::difference(m_wanted, onHook());
    const auto onTheWay = coming();
    bool ate = false;
    const auto isTaken = [&](int kind) {
        const bool taken = surplus[kind] > 0;
        surplus[kind] -= taken;
        ate |= taken;
        return taken;
    };
    for (auto *fish : QList(m_hooked->all())) {
        if (fish->state == SeaCreature::OnHook && isTaken(fish->kind))
            m_hooked->remove(fish);
    }
    surplus = Fishing::difference(m_wanted, onHook());
    for (int kind = 0; kind < Fishing::kinds; ++kind)
        surplus[kind] += onTheWay[kind];
    m_queue.removeIf(isTaken);
    for (auto *fish : m_fish->all()) {
        if (fish->state == SeaCreature::ToHook && isTaken(fish->kind))
            fish->state = SeaCreature::Swimming;
    }
    count();
    if (ate)
        Q_EMIT eaten();
}

void FishingSea::fadeLeaving()
{
    for (auto *fish : QList(m_hooked->all())) {
        if (fish->state != SeaCreature::Leaving)
            continue;
        fish->left -= 1 / stepsASecond;
        fish->opacity = std::max(0., fish->left);
        if (fish->left <= 0)
            m_hooked->remove(fish);
        else
            Q_EMIT fish->moved();
    }
}

void FishingSea::moveBubbles()
{
    const QPointF source(random(0, width), random(0, 1.3) * height);
    int wave = oneIn(10) ? randomInt(1, 7) : 0;
    for (auto &bubble : m_bubbles) {
        if (bubble.age >= bubbleLife) {
            if (wave == 0)
                continue;
            --wave;
            bubble = {bubble.drawn, source, random(240, 400), random(-40, 39), 0};
            bubble.drawn->size = random(.4, 1);
            Q_EMIT bubble.drawn->changed();
        }
        bubble.age += 1 / stepsASecond;
        bubble.from.ry() -= m_sunk;
        const double rest = 1 - std::min(1., bubble.age / bubbleLife);
        auto &drawn = *bubble.drawn;
        drawn.place = bubble.from
            + QPointF(bubble.aside * std::pow(std::min(1., bubble.age), 3), -bubble.rise * (1 - std::pow(rest, 3)));
        drawn.opacity = drawn.place.y() < waterline() ? 0 : std::min(rest, bubble.age * 10);
    }
}

SeaCreature *FishingSea::newFish()
{
    auto *fish = new SeaCreature(this);
    fish->kind = randomKind();
    fish->far = oneIn(2);
    dress(*fish);
    placeAside(*fish);
    m_fish->add(fish);
    return fish;
}

/// The deeper, the stranger.
int FishingSea::randomKind()
{
    return m_zone < 2 ? randomInt(0, m_zone) : m_zone < 6 ? randomInt(m_zone - 1, m_zone + 1) : randomInt(5, m_zone);
}

void FishingSea::dress(SeaCreature &fish)
{
    fish.speed = randomInt(60, 119);
    fish.size = fish.far ? .08 * randomInt(2, 5) : .56; // only some sizes, because a picture is painted for each
    fish.opacity = fish.far ? random(.3, .6) : .95;
    Q_EMIT fish.changed();
}

void FishingSea::placeAside(SeaCreature &fish)
{
    fish.right = oneIn(2);
    fish.place = {(fish.right ? -aside : width + aside) + randomInt(-100, 99) * .4, randomHeight(.2)};
}

double FishingSea::waterline() const
{
    return surface - m_depth;
}

/// Near the surface they keep to the lower half.
double FishingSea::randomHeight(double openFrom)
{
    return random(openFrom * height <= m_depth ? 0 : .5, 1) * height;
}

bool FishingSea::swimAcross(SeaCreature &fish)
{
    const double goal = fish.right ? width + aside : -aside;
    const double way = goal - fish.place.x(), length = fish.speed / stepsASecond;
    if (fish.pause == 0)
        fish.place.rx() += std::clamp(way, -length, length);
    fish.place.ry() += fish.drift - m_sunk;
    fish.place.setY(std::max(fish.place.y(), waterline() + 60));
    if (std::abs(fish.drift - fish.wantedDrift) < 1e-3)
        fish.wantedDrift = random(-1, 1);
    fish.drift += (fish.wantedDrift - fish.drift) * random(.1, .4);
    return std::abs(way) > length;
}

void FishingSea::rest(SeaCreature &fish)
{
    if (fish.pause == 0 && fish.rested == 0 && oneIn(10)) {
        fish.pause = randomInt(100, 199);
        fish.rested = randomInt(800, 3499);
    }
    fish.pause = std::max(0, fish.pause - 1);
    fish.rested = std::max(0, fish.rested - 1);
}

void FishingSea::swim(SeaCreature &fish)
{
    rest(fish);
    if (!swimAcross(fish)) {
        fish.kind = randomKind();
        fish.far = oneIn(2);
        dress(fish);
        fish.right = !fish.right;
        fish.place.setY(randomHeight(.3));
    } else if (oneIn(1000)) {
        fish.right = !fish.right;
        fish.speed = randomInt(100, 119);
    }
    // Out of sight, the fish becomes another one.
    if (fish.place.y() < -40 || (fish.place.y() > height && m_depth > height)) {
        fish.kind = randomKind();
        dress(fish);
        placeAside(fish);
    }
}

void FishingSea::swimToHook(SeaCreature &fish)
{
    const auto goal = m_hook + hookSlots()[fish.slot].place;
    fish.right = goal.x() > fish.place.x();
    if (!stepTo(fish.place, goal, fish.speed))
        return;
    const bool quietly = fish.kind == 6 || fish.kind == 9;
    fish.wriggles = !quietly;
    hang(*m_fish->take(&fish), fish.slot);
    m_hook.ry() += 12;
    m_swinging += goal.x() > m_hook.x() ? 26 : -26;
    count();
    Q_EMIT bitten(quietly);
}

void FishingSea::hang(SeaCreature &fish, int slot)
{
    const auto &[place, size, turn] = hookSlots()[slot];
    fish.state = SeaCreature::OnHook;
    fish.slot = slot;
    fish.place = place;
    fish.size = size;
    fish.turn = turn;
    fish.opacity = 1;
    m_hooked->add(&fish);
}

Fishing::Catch FishingSea::onHook() const
{
    Fishing::Catch fish{};
    for (const auto *hooked : m_hooked->all())
        fish[hooked->kind] += hooked->state == SeaCreature::OnHook;
    return fish;
}

Fishing::Catch FishingSea::coming() const
{
    Fishing::Catch fish{};
    for (const int kind : m_queue)
        ++fish[kind];
    for (const auto *swimming : m_fish->all())
        fish[swimming->kind] += swimming->state == SeaCreature::ToHook;
    return fish;
}

int FishingSea::freeSlot() const
{
    const auto isTaken = [](const SeaCreature *fish, int slot) {
        return fish->slot == slot && (fish->state == SeaCreature::OnHook || fish->state == SeaCreature::ToHook);
    };
    int slot = 0;
    const auto taken = [&](const SeaCreature *fish) { return isTaken(fish, slot); };
    while (slot + 1 < hookSlots().size()
           && (std::ranges::any_of(m_hooked->all(), taken) || std::ranges::any_of(m_fish->all(), taken)))
        ++slot;
    return slot;
}

/// The numbers also count fish that there is no room to draw.
void FishingSea::count()
{
    auto shown = onHook();
    for (int kind = 0; kind < Fishing::kinds; ++kind)
        shown[kind] += shown[kind] == m_wanted[kind] ? m_more[kind] : 0;
    if (std::exchange(m_shown, shown) != shown)
        Q_EMIT caughtChanged();
}
