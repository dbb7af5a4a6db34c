#include "giftbox.h"

#include <QEasingCurve>
#include <QLineF>
#include <QRandomGenerator>
#include <QTransform>

#include <box2d/box2d.h>

static constexpr qreal unitsAMetre = 100;
static constexpr qreal stepTime = 1. / 60;
static constexpr qreal longestFrame = .1; // after a pause it doesn't catch up
static constexpr int contactThatRests = 10;
static constexpr qreal glideTime = .5, jumpTime = .2;
static constexpr int mostTurn = 15;

static b2Vec2 metres(QPointF units)
{
    return {float(units.x() / unitsAMetre), float(units.y() / unitsAMetre)};
}

static b2FixtureDef piece(const b2Shape &shape, uint16 category, uint16 touches)
{
    b2FixtureDef fixture;
    fixture.shape = &shape;
    fixture.density = 1;
    fixture.friction = .6F;
    fixture.restitution = .22F;
    fixture.filter.categoryBits = category;
    fixture.filter.maskBits = touches;
    return fixture;
}

static constexpr uint16 ground = 1, box = 2, lid = 4;

GiftBox::GiftBox(QObject *parent)
    : QObject(parent), m_world(std::make_unique<b2World>(b2Vec2(0, 14))),
      m_box{{home.x(), -height}, qreal(QRandomGenerator::global()->bounded(-mostTurn, mostTurn))}
{
    const float floor = float((home.y() + height / 2) / unitsAMetre);
    b2BodyDef still;
    m_ground = m_world->CreateBody(&still);
    for (const auto &[from, to] :
         {std::pair{b2Vec2(-20, floor), b2Vec2(30, floor)}, std::pair{b2Vec2(.5F, -20), b2Vec2(.5F, floor)},
          std::pair{b2Vec2(9.5F, -20), b2Vec2(9.5F, floor)}}) {
        b2EdgeShape edge;
        edge.SetTwoSided(from, to);
        const auto fixture = piece(edge, ground, box | lid);
        m_ground->CreateFixture(&fixture);
    }

    b2BodyDef falling;
    falling.type = b2_dynamicBody;
    falling.position = metres(m_box.place);
    falling.angle = float(qDegreesToRadians(m_box.turn));
    m_boxBody = m_world->CreateBody(&falling);
    b2PolygonShape shape;
    shape.SetAsBox(float(width / 2 / unitsAMetre), float(height / 2 / unitsAMetre));
    const auto fixture = piece(shape, box, ground);
    m_boxBody->CreateFixture(&fixture);
    m_lid = closedLid();
}

GiftBox::~GiftBox() = default;

GiftBox::Pose GiftBox::poseOf(const b2Body &body)
{
    const auto &place = body.GetPosition();
    return {QPointF(place.x, place.y) * unitsAMetre, qRadiansToDegrees(qreal(body.GetAngle()))};
}

GiftBox::Pose GiftBox::between(const Pose &from, const Pose &to, qreal share)
{
    const qreal eased = QEasingCurve(QEasingCurve::InOutQuad).valueForProgress(share);
    return {from.place + (to.place - from.place) * eased, from.turn + (to.turn - from.turn) * eased};
}

GiftBox::Pose GiftBox::closedLid() const
{
    return {m_box.place + QTransform().rotate(m_box.turn).map(QPointF(0, -height / 2 - lidHeight * .2)), m_box.turn};
}

void GiftBox::setState(State state)
{
    if (std::exchange(m_state, state) != state)
        Q_EMIT stateChanged();
}

void GiftBox::advance(qreal seconds)
{
    m_rest += qBound(0., seconds, longestFrame);
    for (; m_rest >= stepTime; m_rest -= stepTime)
        step();
    Q_EMIT moved();
}

void GiftBox::step()
{
    const qreal speed = m_boxBody->GetLinearVelocity().Length();
    m_world->Step(float(stepTime), 8, 3);
    if (m_state == Falling) {
        followGround(speed);
    } else if (m_state != Leaving) {
        m_homeward = std::min(1., m_homeward + stepTime / glideTime);
        m_box = between(m_landed, {home, 0}, m_homeward);
    } else {
        m_box = poseOf(*m_boxBody);
    }

    if (m_lidBody) {
        m_lid = poseOf(*m_lidBody);
        if (m_state == Settled && QLineF(m_lid.place, closedLid().place).length() > opensAt)
            setState(Open);
    } else {
        m_lidHomeward = std::min(1., m_lidHomeward + stepTime / jumpTime);
        m_lid = between(m_dropped, closedLid(), m_lidHomeward);
    }
}

/// The box rests once it has touched the ground for a while without a break.
void GiftBox::followGround(qreal speedBefore)
{
    m_box = poseOf(*m_boxBody);
    bool touches = false;
    for (const auto *edge = m_boxBody->GetContactList(); edge; edge = edge->next)
        touches = touches || edge->contact->IsTouching();
    if (touches && m_contact == 0)
        Q_EMIT impact(std::min(1., speedBefore / 8));
    m_contact = touches ? m_contact + 1 : 0;
    if (m_contact <= contactThatRests)
        return;
    m_landed = m_box;
    m_boxBody->SetType(b2_staticBody);
    setState(Settled);
}

void GiftBox::freeLid()
{
    if (m_lidBody)
        return;
    b2BodyDef loose;
    loose.type = b2_dynamicBody;
    loose.position = metres(m_lid.place);
    loose.angle = float(qDegreesToRadians(m_lid.turn));
    loose.linearDamping = 1;
    loose.angularDamping = 1.5F;
    m_lidBody = m_world->CreateBody(&loose);
    b2PolygonShape shape;
    shape.SetAsBox(float(width * .54 / unitsAMetre), float(lidHeight / 2 / unitsAMetre));
    const auto fixture = piece(shape, lid, ground);
    m_lidBody->CreateFixture(&fixture);
}

void GiftBox::grab(QPointF finger)
{
    if (m_state != Settled && m_state != Open)
        return;
    release();
    freeLid();
    b2MouseJointDef hold;
    hold.bodyA = m_ground;
    hold.bodyB = m_lidBody;
    hold.target = metres(finger);
    hold.maxForce = 400 * m_lidBody->GetMass();
    b2LinearStiffness(hold.stiffness, hold.damping, 5, .7F, m_ground, m_lidBody);
    m_finger = static_cast<b2MouseJoint *>(m_world->CreateJoint(&hold));
    m_lidBody->SetAwake(true);
}

void GiftBox::drag(QPointF finger)
{
    if (!m_finger)
        return;
    m_finger->SetTarget(metres(finger));
    // A quick finger is far away before the lid has followed.
    if (m_state == Settled && QLineF(finger, closedLid().place).length() > opensAt + width / 2)
        setState(Open);
}

void GiftBox::release()
{
    if (m_finger)
        m_world->DestroyJoint(std::exchange(m_finger, nullptr));
    if (!m_lidBody || m_state != Settled)
        return;
    m_dropped = m_lid;
    m_lidHomeward = 0;
    m_world->DestroyBody(std::exchange(m_lidBody, nullptr));
}

void GiftBox::springOpen()
{
    if (m_state != Settled)
        return;
    release();
    freeLid();
    m_lidBody->SetLinearVelocity({2.5F, -8});
    m_lidBody->SetAngularVelocity(4);
    setState(Open);
}

void GiftBox::tumbleAway()
{
    if (m_state != Open)
        return;
    release();
    while (m_ground->GetFixtureList())
        m_ground->DestroyFixture(m_ground->GetFixtureList());
    m_boxBody->SetTransform(metres(m_box.place), float(qDegreesToRadians(m_box.turn)));
    m_boxBody->SetType(b2_dynamicBody);
    m_boxBody->SetLinearVelocity({.6F, -3});
    m_boxBody->SetAngularVelocity(1.6F);
    if (m_lidBody)
        m_lidBody->SetAwake(true);
    setState(Leaving);
}
