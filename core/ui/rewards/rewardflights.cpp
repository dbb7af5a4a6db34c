#include "rewardflights.h"

#include "framework/scenes/stage.h"
#include "ui/particles/particleflight.h"

#include <QQmlComponent>

using namespace Qt::StringLiterals;

static constexpr qreal aboveAllScenes = 1000;
static constexpr qint64 mostPieces = 10;
static constexpr int fromOneToTheNext = 150; // milliseconds

RewardFlights::RewardFlights(App &app) : m_app(app)
{
    const auto *helper = app.find<RewardHelper>();
    if (!helper)
        return;
    connect(helper, &RewardHelper::flightWanted, this,
            [this](const QVariantList &rewards, std::optional<QPointF> from) {
                const auto *stage = m_app.get<Stage>().item();
                sendFrom(rewards, from ? stage->mapFromScene(*from) : stage->boundingRect().center());
            });
}

void RewardFlights::send(const QVariantList &rewards, QQuickItem *from)
{
    sendFrom(rewards, from->mapToItem(m_app.get<Stage>().item(), from->boundingRect().center()));
}

void RewardFlights::sendFrom(const QVariantList &rewards, QPointF start)
{
    int delay = 0;
    for (const auto &value : rewards) {
        const auto reward = value.value<Reward>();
        if (auto *place = placeOf(reward.key)) {
            fly(reward, start, place, delay);
            delay += fromOneToTheNext;
        }
    }
}

RewardPlace *RewardFlights::placeOf(const QString &key) const
{
    RewardPlace *forAll = nullptr;
    for (auto *place : QList(m_places.crbegin(), m_places.crend())) { // that of the newest screen first
        if (!place->isVisible())
            continue;
        if (place->keeps().contains(key))
            return place;
        if (place->keeps().isEmpty() && !forAll)
            forAll = place;
    }
    return forAll;
}

void RewardFlights::fly(const Reward &reward, QPointF from, RewardPlace *place, int delay)
{
    auto *stage = m_app.get<Stage>().item();
    const auto to = place->mapToItem(stage, place->boundingRect().center());
    const auto aside = QPointF(to.y() - from.y(), from.x() - to.x()) / 4;
    const auto picture = place->piece().isEmpty() ? reward.image : place->piece();
    QQmlComponent component(qmlEngine(place), QUrl(u"qrc:/qt/qml/Casino/Ui/rewards/RewardFlight.qml"_s));
    auto *flight = qobject_cast<ParticleFlight *>(component.createWithInitialProperties(
        {{u"points"_s, QVariant::fromValue(QList{from, (from + to) / 2 + aside, to})},
         {u"pictures"_s, QStringList{picture}},
         {u"spawnCount"_s, int(qBound<qint64>(1, reward.amount, mostPieces))},
         {u"startDelay"_s, delay}}));
    if (!flight)
        return;
    flight->setParent(stage);
    flight->setParentItem(stage);
    flight->setZ(aboveAllScenes);
    connect(flight, &ParticleFlight::landed, place, &RewardPlace::landed);
    connect(flight, &ParticleFlight::completed, flight, &QObject::deleteLater);
    flight->play();
}

RewardPlace::~RewardPlace()
{
    if (m_flights)
        m_flights->remove(this);
}

void RewardPlace::componentComplete()
{
    QQuickItem::componentComplete();
    m_flights = &App::of(qmlEngine(this)).get<RewardFlights>();
    m_flights->add(this);
}
