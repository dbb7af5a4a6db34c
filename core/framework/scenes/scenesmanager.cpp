#include "scenesmanager.h"

#include "app/backend/masking.h"
#include "foundation/log.h"
#include "stage.h"

#include <QFile>
#include <QQmlComponent>

using namespace Qt::StringLiterals;

/// All features have their entry there: whoever sets out from it comes back to it, however many overlays he has seen.
static const auto eventsScreen = u"featurebar/scenes/featurebarscene"_s;

static constexpr qreal aboveBanners = 1000;

static QString pathOf(const QString &address)
{
    if (address.isEmpty() || address.startsWith(u'/') || address.contains(u".."_s) || address.contains(u':'))
        return {};
    return u":/scenes/"_s + address.toLower() + u".qml"_s;
}

QUrl ScenesManager::viewAt(const QString &address)
{
    const auto path = pathOf(address);
    return !path.isEmpty() && QFile::exists(path) ? QUrl(u"qrc"_s + path) : QUrl();
}

ScenesManager::ScenesManager(App &app)
    : m_app(app), m_usher(app, *this, m_queue, [this](const SceneRequest &next) { return openInTurn(next); })
{
}

void ScenesManager::unloadAllScenes()
{
    for (auto *scene : std::exchange(m_scenes, {}))
        delete scene;
    for (const auto &scene : std::exchange(m_removed, {}))
        delete scene;
    m_overlay = nullptr;
    m_parents.clear();
}

void ScenesManager::setStage(QQmlEngine *engine, QQuickItem *stage)
{
    m_engine = engine;
    m_stage = stage;
}

Scene *ScenesManager::showPopupScene(const QString &address, const QVariantMap &parameter, Scene *parent)
{
    if (auto *open = scene(address)) {
        Log::warning(u"Scene already loaded: "_s + address, overlayTag);
        return open;
    }
    if (m_queue.secondsBlocked(address) > 0)
        return nullptr;
    m_usher.noticePlayer();
    const SceneRequest request{Scene::Kind::Popup, address, parameter};
    m_queue.dropSeen(request);
    return open(request, m_scenes.contains(parent) ? parent : nullptr);
}

void ScenesManager::queuePopupScene(const QString &address, Occasion occasion, const QVariantMap &parameter)
{
    m_usher.queue({Scene::Kind::Popup, address, parameter, occasion});
}

Scene *ScenesManager::showOverlayScene(const QString &address, const QVariantMap &parameter, bool saveHistory)
{
    if (auto *open = scene(address)) {
        Log::warning(u"Scene already loaded: "_s + address, overlayTag);
        return open;
    }
    const SceneRequest request{Scene::Kind::Overlay, address, parameter};
    if (!m_usher.hasStarted()) {
        m_usher.queue(request);
        return nullptr;
    }
    if (m_queue.isRefused(address))
        return nullptr;
    m_usher.noticePlayer();
    m_queue.dropSeen(request);
    countStep();
    if (!m_overlay)
        return open(request);
    std::optional<SceneRequest> previous;
    if (saveHistory && !m_overlay->isClosing()) {
        previous = SceneRequest{Scene::Kind::Overlay, m_overlay->address(), m_overlay->m_parameter};
        previous->parameter.insert(m_overlay->m_whereabouts);
    }
    return replaceOverlay(request, previous);
}

void ScenesManager::queueOverlayScene(const QString &address, Occasion occasion, const QVariantMap &parameter)
{
    m_usher.queue({Scene::Kind::Overlay, address, parameter, occasion});
}

QCoro::Task<QVariant> ScenesManager::askInTurn(QString address, QVariantMap parameter)
{
    const Later<QVariant> question(m_app.scope());
    m_usher.queue({Scene::Kind::Popup, address, parameter, Occasion::News, question});
    co_return co_await question;
}

Scene *ScenesManager::showBaseScene(const QString &address, const QVariantMap &parameter)
{
    auto *open = scene(address);
    return open ? open : this->open({Scene::Kind::Base, address, parameter});
}

QCoro::Task<QVariant> ScenesManager::ask(QString address, QVariantMap parameter)
{
    if (isSceneOpen(address)) {
        Log::warning(u"Scene already loaded: "_s + address, overlayTag);
        co_return {};
    }
    auto *scene = showPopupScene(address, parameter);
    if (!scene)
        co_return {};
    const auto question = scene->m_question.emplace(m_app.scope());
    co_return co_await question;
}

void ScenesManager::ask(const QString &address, const QVariantMap &parameter, const QJSValue &whenAnswered)
{
    const auto relay = [](ScenesManager &self, QString address, QVariantMap parameter, QJSValue then) -> QCoro::Task<> {
        const auto answer = co_await self.ask(address, parameter);
        if (then.isCallable())
            then.call({self.m_engine->toScriptValue(answer)});
    };
    start(relay(*this, address, parameter, whenAnswered), overlayTag);
}

void ScenesManager::closeScene(const QString &address, bool showPrevious)
{
    if (auto *open = scene(address)) {
        close(open, showPrevious);
    } else if (!address.isEmpty()) {
        Log::print(u"Scene '%1' already closed"_s.arg(address), overlayTag);
        Q_EMIT sceneRemoved(address.toLower());
    }
}

void ScenesManager::closeFeatureBarScene()
{
    closeScene(eventsScreen, false);
}

void ScenesManager::closeCurrentPopupScene()
{
    Scene *top = nullptr;
    for (auto *scene : std::as_const(m_scenes)) {
        if (scene->kind() == Scene::Kind::Popup && !scene->m_kept && !scene->isClosing()
            && (!top || scene->z() > top->z()))
            top = scene;
    }
    if (top)
        top->closeScene();
}

void ScenesManager::closeAllPopupScenes()
{
    for (auto *scene : QList(m_scenes)) {
        if (m_scenes.contains(scene) && scene->kind() == Scene::Kind::Popup && !scene->m_kept)
            scene->closeScene();
    }
}

void ScenesManager::closeCurrentOverlayScene(bool showPrevious)
{
    if (m_overlay)
        close(m_overlay, showPrevious);
}

void ScenesManager::reloadOverlay(bool keepParameter)
{
    if (!m_overlay || m_queue.isRefused(m_overlay->address()))
        return;
    const auto parameter = keepParameter ? m_overlay->m_parameter : QVariantMap();
    replaceOverlay({Scene::Kind::Overlay, m_overlay->address(), parameter}, m_previousOverlay);
}

bool ScenesManager::doesSceneExist(const QString &address) const
{
    return !viewAt(address).isEmpty();
}

bool ScenesManager::isPopUpVisible() const
{
    return std::ranges::any_of(m_scenes, [](const Scene *scene) { return scene->kind() == Scene::Kind::Popup; });
}

/// A scene that is leaving isn't found any more, so it can be opened anew.
Scene *ScenesManager::scene(const QString &address) const
{
    for (auto *scene : m_scenes) {
        if (!scene->isClosing() && scene->address().compare(address, Qt::CaseInsensitive) == 0)
            return scene;
    }
    return nullptr;
}

static QString kindName(Scene::Kind kind)
{
    return QString::fromLatin1(QMetaEnum::fromType<Scene::Kind>().valueToKey(int(kind)));
}

static Json asJson(const QVariantMap &parameter)
{
    QList<Json::Member> members;
    for (auto it = parameter.begin(); it != parameter.end(); ++it)
        members.append({it.key().toUtf8(), it->toString()});
    return Json::object(members);
}

Scene *ScenesManager::open(const SceneRequest &request, Scene *parent)
{
    Log::breadcrumb(u"Scene open"_s,
                    Json::object({{"Address", request.address},
                                  {"Type", kindName(request.kind)},
                                  {"Params", masked(asJson(request.parameter))}}));
    auto *scene = create(request, orderOf(request, parent));
    if (!scene) {
        request.giveUp();
        return nullptr;
    }
    scene->m_question = request.question;
    if (parent)
        m_parents[scene] = parent;
    m_scenes += scene;
    if (request.kind == Scene::Kind::Overlay && !m_overlay)
        m_overlay = scene; // before anybody hears of it: banners give way
    connect(scene, &Scene::closeRequested, this, [this, scene](bool withHistory) {
        if (!withHistory && scene == m_overlay)
            m_previousOverlay.reset(); // but who leaves by himself still comes back to the Events screen
        close(scene, withHistory || scene->m_leftByPlayer);
    });
    connect(scene, &Scene::closing, this, &ScenesManager::updateCoverage);
    connect(scene, &Scene::enabledChanged, this, &ScenesManager::giveKeysToTop, Qt::QueuedConnection);
    connect(scene, &Scene::gone, this, [this, scene] { remove(scene); });
    connect(scene, &Scene::coverageChanged, this, &ScenesManager::updateCoverage);
    updateCoverage();
    Log::breadcrumb(u"Scene showed"_s);
    Q_EMIT sceneActivated(request.address.toLower());
    return scene;
}

Scene *ScenesManager::create(const SceneRequest &request, qreal order)
{
    const auto file = viewAt(request.address);
    if (!m_stage || file.isEmpty()) {
        Log::error(u"There is no scene '%1'"_s.arg(request.address), overlayTag);
        return nullptr;
    }
    QQmlComponent component(m_engine, file);
    std::unique_ptr<QObject> object(component.beginCreate(m_engine->rootContext()));
    auto *scene = qobject_cast<Scene *>(object.get());
    if (!scene) {
        const auto why = component.isError() ? component.errorString().trimmed() : u"it is no Scene"_s;
        if (object)
            component.completeCreate();
        Log::error(u"Scene '%1' initialization error: %2"_s.arg(request.address, why), overlayTag);
        Log::trace(u"ScenesManager"_s, why);
        return nullptr;
    }
    object.release();
    scene->m_address = request.address.toLower();
    scene->m_kind = request.kind;
    scene->m_parameter = request.parameter;
    scene->setParentItem(m_stage);
    scene->setZ(order);
    scene->setSize(m_stage->size());
    connect(m_stage, &QQuickItem::widthChanged, scene, [this, scene] { scene->setSize(m_stage->size()); });
    connect(m_stage, &QQuickItem::heightChanged, scene, [this, scene] { scene->setSize(m_stage->size()); });
    QJSEngine::setObjectOwnership(scene, QJSEngine::CppOwnership);
    component.completeCreate();
    for (const auto &needed : std::as_const(scene->m_needs)) {
        if (scene->m_parameter.contains(needed))
            continue;
        Log::error(u"'%1' parameter missing in scene '%2'"_s.arg(needed, request.address), overlayTag);
        scene->closeScene();
    }
    if (scene->m_closing) {
        delete scene;
        return nullptr;
    }
    scene->m_isOpen = true;
    auto *stage = m_app.find<Stage>();
    if (stage && request.kind != Scene::Kind::Base) {
        const auto notice = [stage, scene] { stage->noticeOpening(scene->m_waiting); };
        connect(scene, &Scene::waitingChanged, stage, notice);
        notice();
    }
    return scene;
}

Scene *ScenesManager::openInTurn(const SceneRequest &request)
{
    auto *scene = open(request);
    if (scene) { // while it is hidden, taps and keys go to what is below it
        const auto follow = [this, scene] {
            scene->setEnabled(!scene->m_waiting);
            if (auto *stage = m_app.find<Stage>(); stage && !scene->m_waiting)
                stage->shield();
            giveKeysToTop();
        };
        connect(scene, &Scene::waitingChanged, scene, follow);
        follow();
    }
    return scene;
}

/// The new one stands before the old one goes. History changes only when it does stand.
Scene *ScenesManager::replaceOverlay(const SceneRequest &request, std::optional<SceneRequest> previous)
{
    auto *old = m_overlay;
    auto *scene = open(request);
    if (!scene)
        return nullptr;
    m_overlay = scene;
    m_previousOverlay = std::move(previous);
    if (old && !old->isClosing()) {
        if (old->address() == eventsScreen)
            m_cameFromEvents = true;
        old->leave(scene);
    }
    return scene;
}

void ScenesManager::close(Scene *scene, bool showPrevious)
{
    if (scene->isClosing())
        return;
    auto *stage = m_app.find<Stage>();
    if (stage && scene->kind() != Scene::Kind::Base)
        stage->noticeClosing();
    if (scene == m_overlay && scene->m_leftByPlayer && !m_usher.hasBrought(scene))
        countStep();
    Log::breadcrumb(u"Scene close"_s, Json::object({{"Address", scene->address()}}));
    if (scene == m_overlay && showPrevious) {
        auto previous = std::exchange(m_previousOverlay, {});
        if (!previous && m_cameFromEvents && scene->m_leftByPlayer && scene->address() != eventsScreen)
            previous = SceneRequest{Scene::Kind::Overlay, eventsScreen, {}};
        if (previous && !m_queue.isRefused(previous->address) && replaceOverlay(*previous, {}))
            return;
    }
    scene->leave();
}

void ScenesManager::remove(Scene *scene)
{
    if (!m_scenes.removeOne(scene))
        return;
    const auto address = scene->address();
    m_parents.remove(scene);
    for (auto *child : m_parents.keys(scene)) {
        m_parents.remove(child);
        close(child, false);
    }
    if (m_overlay == scene) {
        m_overlay = nullptr;
        m_previousOverlay.reset();
        m_cameFromEvents = false;
    }
    scene->setVisible(false);
    scene->deleteLater();
    m_removed.removeAll(nullptr);
    m_removed += scene;
    updateCoverage();
    Q_EMIT sceneRemoved(address);
    m_usher.takePlaceOf(*scene);
}

/// Overlays stand above every base scene, popups above every overlay, other programs above all, and children right
/// above their parent.
qreal ScenesManager::orderOf(const SceneRequest &request, Scene *parent) const
{
    if (parent)
        return parent->z() + 0.01 * qreal(m_parents.keys(parent).size() + 1);
    const bool foreign = isForeign(request.address);
    qreal order = request.kind == Scene::Kind::Base ? 0 : request.kind == Scene::Kind::Overlay ? 4 : 49;
    if (foreign)
        order = aboveBanners;
    for (const auto *scene : m_scenes) {
        if (scene->kind() == request.kind && isForeign(scene->address()) == foreign)
            order = qMax(order, std::floor(scene->z()));
    }
    return order + 1;
}

void ScenesManager::updateCoverage()
{
    auto fromTop = m_scenes;
    std::ranges::sort(fromTop, std::greater(), &Scene::z);
    const auto isGuest = [](const Scene *scene) { return scene->kind() != Scene::Kind::Base && !scene->isClosing(); };
    const bool hasOneGuest = std::ranges::count_if(fromTop, isGuest) == 1;
    bool covered = false;
    for (auto *scene : fromTop) {
        scene->setVisible(scene->isShown() && !covered);
        covered |= scene->covers();
        const bool alone = hasOneGuest && isGuest(scene);
        if (std::exchange(scene->m_alone, alone) != alone)
            Q_EMIT scene->aloneChanged();
    }
    giveKeysToTop();
    Q_EMIT coverageChanged();
}

/// A scene remembers which of its items had them.
void ScenesManager::giveKeysToTop()
{
    Scene *top = nullptr;
    for (auto *scene : std::as_const(m_scenes)) {
        if (scene->isShown() && scene->isEnabled() && !scene->isClosing() && (!top || scene->z() >= top->z()))
            top = scene;
    }
    if (top && !top->hasActiveFocus())
        top->forceActiveFocus();
}
