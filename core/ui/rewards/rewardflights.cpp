#include "rewardflights.h"

#include "app/player/userdata.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "ui/particles/particleflight.h"
#include "ui/topbar/chipcounter.h"

#include <QQmlComponent>
#include <QQuickWindow>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr qreal aboveAllScenes = 1000;
static constexpr qint64 mostPieces = 10;
static constexpr int fromOneToTheNext = 150; // milliseconds
static constexpr auto recently = 8s; // what was won may be booked before the player lets it fly

RewardFlights::RewardFlights(App &app) : m_app(app)
{
    if (const auto *user = app.find<UserData>()) {
        m_chips = m_chipsBefore = user->walletChips();
        connect(user, &UserData::walletChanged, this, &RewardFlights::noteChips);
    }
    if (const auto *scenes = app.find<ScenesManager>())
        connect(scenes, &ScenesManager::coverageChanged, this, [this] {
            if (!m_purse)
                return;
            placePurse();
            closeIdlePurse();
        });
    const auto *helper = app.find<RewardHelper>();
    if (!helper)
        return;
    connect(helper, &RewardHelper::flightWanted, this,
            [this](const QVariantList &rewards, std::optional<QPointF> from) {
                const auto *stage = m_app.get<Stage>().item();
                sendFrom(rewards, from ? stage->mapFromScene(*from) : stage->boundingRect().center());
            });
}

void RewardFlights::noteChips(qint64 chips)
{
    const auto before = std::exchange(m_chips, chips);
    if (!m_gain.hasExpired() && chips > before)
        return;
    m_chipsBefore = std::min(before, chips);
    m_gain.setRemainingTime(recently);
}

void RewardFlights::send(const QVariantList &rewards, QQuickItem *from)
{
    sendFrom(rewards, from->mapToItem(m_app.get<Stage>().item(), from->boundingRect().center()));
}

void RewardFlights::sendFrom(const QVariantList &rewards, QPointF start)
{
    Q_EMIT sent(rewards);
    QVariantList homeless;
    for (const auto &reward : rewards) {
        if (!placeOf(reward.value<Reward>().key))
            homeless += reward;
    }
    if (!homeless.isEmpty())
        openPurse(homeless);
    int delay = 0;
    for (const auto &reward : rewards)
        fly(reward.value<Reward>(), start, std::exchange(delay, delay + fromOneToTheNext));
}

/// The place on the newest screen comes first, and the purse last.
RewardPlace *RewardFlights::placeOf(const QString &key) const
{
    RewardPlace *forAll = nullptr;
    RewardPlace *inPurse = nullptr;
    for (auto *place : QList(m_places.crbegin(), m_places.crend())) {
        if (!place->isVisible())
            continue;
        const bool keepsIt = place->keeps().contains(key);
        if (m_purse && m_purse->isAncestorOf(place)) {
            if (keepsIt)
                inPurse = place;
        } else if (keepsIt) {
            return place;
        } else if (place->keeps().isEmpty() && !forAll) {
            forAll = place;
        }
    }
    return forAll ? forAll : inPurse;
}

RewardPlace *RewardFlights::placeOrPurse(const Reward &reward)
{
    if (auto *place = placeOf(reward.key))
        return place;
    openPurse({QVariant::fromValue(reward)});
    return placeOf(reward.key);
}

void RewardFlights::openPurse(const QVariantList &rewards)
{
    if (!m_engine)
        return;
    if (!m_purse) {
        auto *stage = m_app.get<Stage>().item();
        QQmlComponent component(m_engine, QUrl(u"qrc:/qt/qml/Casino/Ui/rewards/Purse.qml"_s));
        m_purse = qobject_cast<QQuickItem *>(component.create());
        if (!m_purse)
            return;
        m_purse->setParent(stage);
        m_purse->setParentItem(stage);
        m_purse->setZ(aboveAllScenes - 1);
        connect(m_purse, SIGNAL(gone()), m_purse, SLOT(deleteLater()));
        if (auto *counter = m_purse->findChild<ChipCounter *>())
            counter->countFrom(m_gain.hasExpired() ? m_chips : m_chipsBefore);
        m_gain.setRemainingTime(0); // it is told
    }
    placePurse();
    QMetaObject::invokeMethod(m_purse, "take", Q_ARG(QVariant, rewards));
}

void RewardFlights::placePurse()
{
    const auto *scenes = m_app.find<ScenesManager>();
    // A whole page has its title at the top, however it was opened.
    const auto isWindow
        = [](const Scene *scene) { return scene->kind() == Scene::Kind::Popup && scene->isSeeThrough(); };
    m_purse->setProperty("overPopup", scenes && std::ranges::any_of(scenes->scenes(), isWindow));
}

/// The player is back where his balances are.
void RewardFlights::closeIdlePurse()
{
    const auto isNeeded = [this](const RewardPlace *place) {
        return m_purse->isAncestorOf(place) && place->isVisible()
            && m_purse->isAncestorOf(placeOf(place->keeps().first()));
    };
    if (std::ranges::none_of(m_places, isNeeded))
        QMetaObject::invokeMethod(m_purse, "leave");
}

QPointF RewardFlights::middleOf(const RewardPlace *place) const
{
    return place->mapToItem(m_app.get<Stage>().item(), place->boundingRect().center());
}

void RewardFlights::fly(const Reward &reward, QPointF from, int delay)
{
    const auto goal = std::make_shared<QPointer<RewardPlace>>(placeOf(reward.key));
    if (!*goal)
        return;
    auto *stage = m_app.get<Stage>().item();
    const auto to = middleOf(*goal);
    const auto aside = QPointF(to.y() - from.y(), from.x() - to.x()) / 4;
    const auto picture = (*goal)->piece().isEmpty() ? reward.image : (*goal)->piece();
    QQmlComponent component(qmlEngine(*goal), QUrl(u"qrc:/qt/qml/Casino/Ui/rewards/RewardFlight.qml"_s));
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
    // The place may slide in, and its screen may close meanwhile: then it turns to where the reward is kept now.
    connect(stage->window(), &QQuickWindow::afterAnimating, flight, [=, this] {
        if (!*goal || !(*goal)->isVisible())
            *goal = placeOrPurse(reward);
        if (*goal)
            flight->turnTo(middleOf(*goal));
    });
    connect(flight, &ParticleFlight::landed, this, [goal] {
        if (*goal)
            Q_EMIT(*goal)->landed();
    });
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
