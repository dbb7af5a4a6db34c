#include "notifications.h"

#include "app/push/casinosocket.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"
#include "framework/start/startup.h"
#include "scenesmanager.h"

#include <QQmlComponent>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// The scene under which listeners hear of a banner.
static const auto bannerScene = u"notifications/scenes/notification"_s;
static constexpr auto leavingTime = 200ms;
static constexpr auto timeToRead = 2s;
static constexpr auto timeOfCalm = 1s;

/// Whole values only: a player named "a" isn't meant by every text with an "a" in it.
static bool holdsAny(const Json &value, const QStringList &texts)
{
    if (!value.isObject() && !value.isArray())
        return texts.contains(value.isNumber() ? QString::number(value.toInteger()) : value.toText());
    bool found = false;
    for (const auto &[name, member] : value.members())
        found |= holdsAny(member, texts);
    for (const auto &element : value)
        found |= holdsAny(element, texts);
    return found;
}

Notifications::Notifications(App &app) : m_app(app), m_user(app.get<UserData>()), m_remote(app.get<RemoteConfig>())
{
    m_lastOfType[u"jackpot"_s].start(); // none right after the start
    app.get<CasinoSocket>().addParser(u"suite_broadcast_notification"_s,
                                      [this](const Json &message) { parse(message); });
    connect(&app.get<ApiManager>(), &ApiManager::connectionBad, this,
            [this] { show({.view = u"common/badconnection"_s, .time = 10s, .isNews = false}); });
    m_timer.setSingleShot(true);
    connect(&m_timer, &QTimer::timeout, this, [this] { m_leaving ? remove() : close(); });
    m_calm.setSingleShot(true);
    m_calm.setInterval(timeOfCalm);
    connect(&m_calm, &QTimer::timeout, this, &Notifications::showWhatWaits);
}

void Notifications::showOn(QQmlEngine &engine, QQuickItem &stage)
{
    QQmlComponent component(&engine, QUrl(u"qrc:/qt/qml/Casino/Ui/scenes/NotificationLayer.qml"_s));
    auto *layer = qobject_cast<QQuickItem *>(component.create());
    if (!layer)
        qFatal("There is no layer for banners: %s", qPrintable(component.errorString()));
    layer->setParentItem(&stage);
}

void Notifications::parse(const Json &message)
{
    const auto payload = message["payload"];
    const auto type = payload["type"].toText();
    if (type.isEmpty())
        return;
    if (!isAboutThisPlayer(payload)) {
        auto &last = m_lastOfType[type];
        const auto cooldown = std::chrono::milliseconds(m_remote.notificationCoolDown());
        if (last.isValid() && !last.hasExpired(cooldown.count()))
            return;
        last.start();
    }
    Q_EMIT notificationReceived(type, payload);
}

bool Notifications::isAboutThisPlayer(const Json &payload) const
{
    QStringList names{m_user.id(), m_user.userName()};
    names.removeAll({});
    return holdsAny(payload, names);
}

bool Notifications::show(const Notice &notice)
{
    if (!m_app.get<StartUp>().isStarted())
        return false;
    const auto view = ScenesManager::viewAt(notice.view);
    if (view.isEmpty()) {
        Log::error(u"There is no banner '%1'"_s.arg(notice.view));
        return false;
    }
    const auto &scenes = m_app.get<ScenesManager>();
    connect(&scenes, &ScenesManager::coverageChanged, this, &Notifications::giveWay, Qt::UniqueConnection);
    if ((notice.isNews || notice.ofOthers) && isScreenTaken()) {
        if (!notice.ofOthers)
            wait(notice);
        return !notice.ofOthers;
    }
    if (!m_view.isEmpty())
        return false;
    m_view = view;
    m_notice = notice;
    m_isLow = std::ranges::none_of(
        scenes.scenes(), [](const Scene *scene) { return scene->kind() == Scene::Kind::Popup && !scene->isClosing(); });
    m_timer.start(notice.time);
    Q_EMIT changed();
    Q_EMIT m_app.get<ScenesManager>().sceneActivated(bannerScene);
    return true;
}

void Notifications::wait(const Notice &notice)
{
    m_waiting.removeIf([&](const Notice &other) { return other.view == notice.view; });
    m_waiting += notice;
}

void Notifications::showWhatWaits()
{
    if (m_waiting.isEmpty() || !m_view.isEmpty() || isScreenTaken())
        return;
    m_waiting.removeIf([](const Notice &notice) { return notice.holds && !notice.holds(); });
    if (!m_waiting.isEmpty())
        show(m_waiting.takeFirst());
}

bool Notifications::isScreenTaken() const
{
    const auto &scenes = m_app.get<ScenesManager>();
    return scenes.isPopUpVisible() || scenes.isOverlayVisible()
        || std::ranges::any_of(m_ownMoments, [](const auto &isNow) { return isNow(); });
}

void Notifications::giveWay()
{
    m_calm.start();
    if (m_view.isEmpty() || m_leaving || !(m_notice.isNews || m_notice.ofOthers) || !isScreenTaken())
        return;
    const auto seen = m_notice.time - m_timer.remainingTimeAsDuration();
    if (!m_notice.ofOthers && seen < timeToRead)
        wait(m_notice);
    close();
}

void Notifications::showInstead(Notice notice)
{
    notice.isNews = false;
    m_waiting.removeIf([&](const Notice &older) { return older.view == notice.view; });
    if (!m_view.isEmpty())
        remove();
    show(notice);
}

void Notifications::showFailure(const QString &textKey)
{
    showInstead({.view = u"common/failure"_s, .data = {{u"textKey"_s, textKey}}});
}

void Notifications::showDone(const QString &textKey, const QString &icon, const QVariantMap &values)
{
    showInstead(
        {.view = u"common/purchase"_s, .data = {{u"textKey"_s, textKey}, {u"icon"_s, icon}, {u"values"_s, values}}});
}

void Notifications::close()
{
    if (m_view.isEmpty() || m_leaving)
        return;
    m_leaving = true;
    m_timer.start(leavingTime);
    Q_EMIT changed();
}

void Notifications::remove()
{
    m_leaving = false;
    m_view.clear();
    m_calm.start();
    Q_EMIT changed();
    Q_EMIT m_app.get<ScenesManager>().sceneRemoved(bannerScene);
}
