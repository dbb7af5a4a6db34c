#pragma once

#include <QElapsedTimer>
#include <QObject>
#include <QPointF>
#include <QtQml/qqmlregistration.h>

#include <memory>

class b2Body;
class b2MouseJoint;
class b2World;

/// The monthly gift under real gravity: the box thuds down and rocks, its lid hangs from the finger, and in the end the
/// empty box tumbles away. Lengths are units; a pose is that of the middle of a thing.
class GiftBox : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(GiftBox::State state READ state NOTIFY stateChanged)
    Q_PROPERTY(QPointF box READ boxPlace NOTIFY moved)
    Q_PROPERTY(qreal boxTurn READ boxTurn NOTIFY moved)
    Q_PROPERTY(QPointF lid READ lidPlace NOTIFY moved)
    Q_PROPERTY(qreal lidTurn READ lidTurn NOTIFY moved)

public:
    enum State { Falling, Settled, Open, Leaving };
    Q_ENUM(State)

    static constexpr QPointF home{500, 400}; // where it comes to rest, in a room of 1000 x 620
    static constexpr qreal width = 250, height = 190, lidHeight = 54;
    static constexpr qreal opensAt = 100; // how far the lid has to be moved

    explicit GiftBox(QObject *parent = nullptr);
    ~GiftBox() override;

    State state() const { return m_state; }
    QPointF boxPlace() const { return m_box.place; }
    qreal boxTurn() const { return m_box.turn; }
    QPointF lidPlace() const { return m_lid.place; }
    qreal lidTurn() const { return m_lid.turn; }

    /// With every frame.
    Q_INVOKABLE void advance(qreal seconds);
    /// The finger takes the lid, moves, and lets go. A lid that was hardly moved jumps back.
    Q_INVOKABLE void grab(QPointF finger);
    Q_INVOKABLE void drag(QPointF finger);
    Q_INVOKABLE void release();
    /// For those who can't drag: it springs off by itself.
    Q_INVOKABLE void springOpen();
    Q_INVOKABLE void tumbleAway();

Q_SIGNALS:
    void moved();
    void stateChanged();
    /// The box has touched the ground, from 0 to 1.
    void impact(qreal strength);

private:
    struct Pose {
        QPointF place;
        qreal turn = 0; // degrees
    };
    static Pose poseOf(const b2Body &body);
    static Pose between(const Pose &from, const Pose &to, qreal share);

    void step();
    void followGround(qreal speedBefore);
    void freeLid();
    Pose closedLid() const;
    void setState(State state);

    std::unique_ptr<b2World> m_world;
    b2Body *m_ground = nullptr;
    b2Body *m_boxBody = nullptr;
    b2Body *m_lidBody = nullptr; // while it isn't on the box
    b2MouseJoint *m_finger = nullptr;
    State m_state = Falling;
    Pose m_box;
    Pose m_lid;
    Pose m_landed; // from where it glides to its place
    Pose m_dropped; // from where the lid jumps back
    qreal m_homeward = 0; // the share of that way
    qreal m_lidHomeward = 1;
    qreal m_rest = 0; // of the time that isn't simulated yet
    int m_contact = 0; // steps without a break
};
