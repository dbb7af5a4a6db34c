#include "scene.h"

using namespace std::chrono_literals;

Scene::Scene(QQuickItem *parent) : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::AllButtons);
    setAcceptTouchEvents(true);
    setAcceptHoverEvents(true);
    setFlag(ItemIsFocusScope);
    m_patience.setSingleShot(true);
    m_patience.setInterval(2s);
    connect(&m_patience, &QTimer::timeout, this, &Scene::gone);
}

Scene::~Scene()
{
    if (m_question)
        m_question->set(m_answer);
}

Scene *Scene::of(QQuickItem *item)
{
    while (item && !qobject_cast<Scene *>(item))
        item = item->parentItem();
    return qobject_cast<Scene *>(item);
}

void Scene::setSeeThrough(bool seeThrough)
{
    m_seeThrough = seeThrough;
    Q_EMIT coverageChanged();
}

void Scene::setShown(bool shown)
{
    if (std::exchange(m_shown, shown) != shown)
        Q_EMIT coverageChanged();
}

void Scene::closeScene(const QVariant &answer)
{
    if (m_closing)
        return;
    m_closing = !m_isOpen;
    m_answer = answer;
    Q_EMIT closeRequested(m_withHistory);
}

void Scene::closeSceneWithoutHistory()
{
    m_withHistory = false;
    closeScene();
}

bool Scene::event(QEvent *event)
{
    switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonRelease:
    case QEvent::MouseMove:
    case QEvent::Wheel:
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd:
        event->accept();
        return true;
    default:
        return QQuickItem::event(event);
    }
}

void Scene::leave(const Scene *successor)
{
    m_closing = true;
    m_fading = !successor;
    setFiltersChildMouseEvents(true);
    Q_EMIT closing();
    if (m_question)
        m_question->set(m_answer);
    if (successor && successor->m_waiting) {
        connect(successor, &Scene::waitingChanged, this, &Scene::animateExit, Qt::SingleShotConnection);
        // The player may go back before it was ever seen.
        connect(successor, &Scene::gone, this, [this, successor] {
            if (successor->m_waiting)
                animateExit();
        });
        m_patience.start();
    } else {
        animateExit();
    }
}

void Scene::animateExit()
{
    if (!m_exitAnimation || !QMetaObject::invokeMethod(m_exitAnimation, "restart")) {
        Q_EMIT gone();
        return;
    }
    // "stopped" comes also when the animation is interrupted; an endless one mustn't keep the scene open.
    connect(m_exitAnimation, SIGNAL(stopped()), this, SIGNAL(gone()));
    m_patience.start();
}
