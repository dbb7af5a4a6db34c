#pragma once

#include "fishingdata.h"
#include "seacreature.h"

#include <QRandomGenerator>

#include <memory>

/// The sea beside the slot. The backend says how deep the hook is and what hangs on it; the sea gets there in its own
/// time: fish swim to the hook, and what is lost goes to the shark.
class FishingSea : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The event has it.")
    Q_PROPERTY(double depth READ depth NOTIFY moved)
    /// The same in units of the panel.
    Q_PROPERTY(double scrolled READ scrolled NOTIFY moved)
    Q_PROPERTY(double hookX READ hookX NOTIFY moved)
    Q_PROPERTY(double hookY READ hookY NOTIFY moved)
    /// Degrees.
    Q_PROPERTY(double swing MEMBER m_swing NOTIFY moved)
    Q_PROPERTY(int zone MEMBER m_zone NOTIFY zoneChanged)
    /// The hook hasn't moved for a while.
    Q_PROPERTY(bool idle READ isIdle NOTIFY idleChanged)
    /// The shark comes, until it has gone again.
    Q_PROPERTY(bool attacked READ isAttacked NOTIFY sharkChanged)
    Q_PROPERTY(bool biting READ isBiting NOTIFY sharkChanged)
    Q_PROPERTY(int caught READ caught NOTIFY caughtChanged)
    Q_PROPERTY(QList<int> counts READ counts NOTIFY caughtChanged)
    Q_PROPERTY(SeaCreatures *fish READ fish CONSTANT)
    /// Their places are those beside the hook.
    Q_PROPERTY(SeaCreatures *hooked READ hooked CONSTANT)
    Q_PROPERTY(SeaCreature *shark READ shark CONSTANT)
    Q_PROPERTY(QVariantList bubbles READ bubbles CONSTANT)

public:
    explicit FishingSea(QRandomGenerator random, QObject *parent = nullptr);

    /// At once, as the panel finds it.
    void begin(double depth, const Fishing::Catch &caught);
    /// The line flies out anew, also while the hook was still on its way up.
    void cast();
    void moveHook(double depth) { moveHook(depth, hookSpeed); }
    /// A line that is out for nothing comes home twice as fast.
    void pullHookUp() { moveHook(0, 2 * hookSpeed); }
    /// What the backend has on the hook.
    void hold(const Fishing::Catch &caught);
    /// All that hangs there goes with the net.
    void release();
    /// The same steps whatever the frame rate.
    Q_INVOKABLE void advance(double seconds);

    double depth() const { return m_depth; }
    double scrolled() const { return m_depth * SeaCreature::unit; }
    double hookX() const { return m_hook.x() * SeaCreature::unit; }
    double hookY() const { return m_hook.y() * SeaCreature::unit; }
    bool isIdle() const { return m_still > idleAfter; }
    bool isAttacked() const { return isBiting() || m_shark->state == SeaCreature::Attacking; }
    bool isBiting() const { return m_shark->state == SeaCreature::Biting; }
    const Fishing::Catch &shown() const { return m_shown; }
    int caught() const { return Fishing::sizeOf(m_shown); }
    QList<int> counts() const { return {m_shown.begin(), m_shown.end()}; }
    SeaCreatures *fish() const { return m_fish; }
    SeaCreatures *hooked() const { return m_hooked; }
    SeaCreature *shark() const { return m_shark; }
    QVariantList bubbles() const;
    /// Nothing is on its way any more.
    bool isSettled() const;

Q_SIGNALS:
    void moved();
    void zoneChanged();
    void idleChanged();
    void sharkChanged();
    void caughtChanged();
    /// A fish has bitten. Two kinds do it quietly.
    void bitten(bool quietly);
    /// The shark has had some.
    void eaten();
    /// The hook comes out of the water, and hangs below the boat a moment later.
    void surfaced();
    void reeledIn();

private:
    static constexpr double idleAfter = 30; // seconds
    static constexpr double hookSpeed = 300; // units of depth a second

    struct Bubble {
        SeaCreature *drawn;
        QPointF from;
        double rise = 0;
        double aside = 0;
        double age = 3; // seconds: its time is over
        bool gone = false; // as it was last drawn
    };

    double random(double from, double to) { return from + (to - from) * m_random.generateDouble(); }
    int randomInt(int from, int to) { return m_random.bounded(from, to + 1); }
    bool oneIn(int chances) { return m_random.bounded(chances) == 0; }

    void moveHook(double depth, double speed);
    void step();
    void moveHookOn();
    void swingHook();
    void keepUp();
    void sendFish();
    void moveShark();
    void setShark(SeaCreature::State state);
    void bite();
    void fadeLeaving();
    void moveBubbles();

    SeaCreature *newFish();
    int randomKind();
    void dress(SeaCreature &fish);
    void placeAside(SeaCreature &fish);
    double randomHeight(double openFrom);
    double waterline() const;
    /// False: it has reached the other side.
    bool swimAcross(SeaCreature &fish);
    void rest(SeaCreature &fish);
    void swim(SeaCreature &fish);
    void swimToHook(SeaCreature &fish);
    void hang(SeaCreature &fish, int slot);

    Fishing::Catch onHook() const;
    Fishing::Catch coming() const;
    int freeSlot() const;
    void count();

    QRandomGenerator m_random;
    double m_rest = 0; // seconds that don't make a step yet
    double m_depth = 0;
    double m_target = 0;
    double m_speed = hookSpeed;
    double m_sunk = 0; // in this step
    QPointF m_hook;
    bool m_hanging = true; // below the boat
    double m_swing = 0;
    double m_swinging = 0; // degrees a second
    double m_still = 0; // seconds
    int m_zone = 0;
    Fishing::Catch m_wanted{}; // as many as can be drawn
    Fishing::Catch m_more{}; // those beyond
    Fishing::Catch m_shown{};
    QList<int> m_queue; // kinds that still have to set off
    SeaCreatures *const m_fish;
    SeaCreatures *const m_hooked;
    SeaCreature *const m_shark;
    QList<Bubble> m_bubbles;
};
