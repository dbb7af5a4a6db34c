#include "tapplate.h"

#include "framework/scenes/scene.h"
#include "framework/scenes/stage.h"
#include "ui/audio/sounds.h"
#include "ui/theme/theme.h"

static const ThemeMotion &plateMotion()
{
    static const auto motion = SkinManager::skin().section<ThemeMotion>("motion");
    return motion;
}

/// Scales the plate around its middle, apart from its "scale": that belongs to the screen, which may be animating it.
class TapPlate::Spring : public QQuickTransform
{
public:
    explicit Spring(QQuickItem *plate) : QQuickTransform(plate), m_plate(plate)
    {
        appendToItem(plate);
        connect(&motion, &QVariantAnimation::valueChanged, this, [this](const QVariant &now) {
            if (motion.state() == QAbstractAnimation::Running)
                setShare(now.toReal());
        });
    }
    qreal share() const { return m_share; }
    void setShare(qreal share)
    {
        m_share = share;
        update();
    }
    void applyTo(QMatrix4x4 *matrix) const override
    {
        const QVector3D middle(m_plate->boundingRect().center());
        matrix->translate(middle);
        matrix->scale(float(m_share), float(m_share));
        matrix->translate(-middle);
    }

    QVariantAnimation motion;

private:
    const QQuickItem *m_plate;
    qreal m_share = 1;
};

static struct {
    const TapPlate *plate = nullptr; // while there is one, and it is visible
    QString purpose;
    QPointF place; // in the window
    Gaze::Time time; // of the tap, or when its plate has left
    int number = 0;
} lastTap;

TapPlate::TapPlate(QQuickItem *parent) : PlateItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptTouchEvents(true);
    renew();
}

TapPlate::~TapPlate()
{
    noteLeaving();
}

void TapPlate::setInteractable(bool interactable)
{
    if (m_interactable == interactable)
        return;
    m_interactable = interactable;
    m_spent = m_spent && !interactable;
    renew();
    if (!interactable)
        cancel();
    Q_EMIT interactableChanged();
}

void TapPlate::setDisabled(bool disabled)
{
    if (std::exchange(m_disabled, disabled) == disabled)
        return;
    renew();
    if (disabled)
        cancel();
    else if (m_spent)
        setInteractable(true);
    Q_EMIT disabledChanged();
}

void TapPlate::setHidden(bool hidden)
{
    if (m_hidden == hidden)
        return;
    m_hidden = hidden;
    cancel();
    if (!isComponentComplete()) {
        setVisible(!hidden);
    } else if (hidden) {
        springTo(0, plateMotion().hide, QEasingCurve::InBack);
    } else {
        if (spring().motion.state() != QAbstractAnimation::Running)
            spring().setShare(0);
        setVisible(true);
        springTo(1, plateMotion().hide, QEasingCurve::OutBack);
    }
    Q_EMIT hiddenChanged();
}

bool TapPlate::contains(const QPointF &point) const
{
    const qreal side = qMax(0.0, (m_touch - width()) / 2), above = qMax(0.0, (m_touch - height()) / 2);
    return boundingRect().adjusted(-side, -above, side, above).contains(point);
}

bool TapPlate::hears(QPointF inWindow) const
{
    return !m_gate.isPausing(std::chrono::steady_clock::now()) && isMeant(inWindow);
}

/// Whether a tap there, also one that has just begun, isn't for what was there before.
bool TapPlate::isMeant(QPointF inWindow) const
{
    const auto *stage = App::of(qmlEngine(this)).find<Stage>();
    const auto purpose = this->purpose();
    const bool isSame = purpose == lastTap.purpose && (lastTap.plate == this || !purpose.isEmpty());
    if (!stage || (isSame && !m_costs))
        return true;
    const bool hasSucceeded = !lastTap.plate || boundingRect().contains(mapFromScene(lastTap.place));
    const auto risk = m_costs ? Gaze::Much : m_guard ? Gaze::Round : Gaze::Nothing;
    return stage->isSeenAt(inWindow, hasSucceeded ? qMax(m_coming, lastTap.time) : m_coming, risk);
}

/// Each page may have its own arrow, and that is still the same one.
QString TapPlate::purpose() const
{
    for (const auto *child : children()) {
        if (child->inherits("QQuickAccessibleAttached"))
            return withoutNumbers(child->property("name").toString());
    }
    return {};
}

QString TapPlate::withoutNumbers(QString words)
{
    return words.removeIf([](QChar letter) { return letter.isDigit() || letter.isPunct() || letter.isSpace(); });
}

/// A list that flies stops under the finger, and is hardly looked at before. It tells how fast it was.
bool TapPlate::stopsList() const
{
    constexpr qreal standing = 100; // units a second
    for (const auto *list = parentItem(); list; list = list->parentItem()) {
        if (list->inherits("QQuickFlickable") && list->property("moving").toBool()
            && qMax(qAbs(list->property("horizontalVelocity").toReal()),
                    qAbs(list->property("verticalVelocity").toReal()))
                > standing)
            return true;
    }
    return false;
}

/// At its end a list has nothing to scroll and leaves the finger to the plate.
bool TapPlate::isSwipe(QPointF place) const
{
    constexpr qreal slip = 40;
    for (const auto *list = parentItem(); list; list = list->parentItem()) {
        if (!list->inherits("QQuickFlickable") || !list->property("interactive").toBool())
            continue;
        const auto way = list->mapFromScene(place) - list->mapFromScene(m_pressedAt);
        if (QPointF::dotProduct(way, way) > slip * slip)
            return true;
    }
    return false;
}

/// A thumb that lay there for long while another finger tapped.
bool TapPlate::hasOnlyRested() const
{
    const auto *stage = App::of(qmlEngine(this)).find<Stage>();
    return stage && stage->lastTap() != m_pressedSince
        && std::chrono::steady_clock::now() - m_pressedSince > std::chrono::seconds(1);
}

void TapPlate::noteTap(const TapPlate *plate, QPointF inWindow)
{
    lastTap
        = {plate, plate ? plate->purpose() : QString(), inWindow, std::chrono::steady_clock::now(), lastTap.number + 1};
}

/// What was below it comes to light.
void TapPlate::noteLeaving() const
{
    if (lastTap.plate != this)
        return;
    lastTap.plate = nullptr;
    lastTap.time = std::chrono::steady_clock::now();
}

void TapPlate::itemChange(ItemChange change, const ItemChangeData &data)
{
    if (change == ItemVisibleHasChanged) {
        renew();
        if (!data.boolValue)
            noteLeaving();
    }
    PlateItem::itemChange(change, data);
}

bool TapPlate::begin(QPointF inWindow)
{
    if (!isOpen())
        return !m_hidden && (m_solid || m_disabled || m_spent || (m_guard && !isMeant(inWindow)));
    if (!isMeant(inWindow))
        return true;
    if (stopsList()) {
        noteTap(nullptr, inWindow);
        return true;
    }
    m_gate.forgetHold();
    if (m_holdThreshold > 0)
        m_patience.start(int(m_holdThreshold * 1000), this);
    m_isPatienceOver = false;
    m_pressedAt = inWindow;
    m_lastNumber = lastTap.number;
    if (const auto *stage = App::of(qmlEngine(this)).find<Stage>()) {
        m_pressedSince = stage->lastTap();
        m_letGo = connect(stage, &Stage::turned, this, &TapPlate::cancel);
    }
    press(true);
    Q_EMIT touched();
    return true;
}

void TapPlate::follow(QPointF place, QPointF inWindow)
{
    if (isPressed() && (!contains(place) || isSwipe(inWindow)))
        cancel();
}

void TapPlate::end(QPointF inWindow)
{
    if (!isPressed())
        return;
    if ((m_yields && m_lastNumber != lastTap.number) || hasOnlyRested())
        return cancel();
    noteTap(this, inWindow);
    press(false);
    Q_EMIT released();
    click();
}

void TapPlate::mousePressEvent(QMouseEvent *event)
{
    event->setAccepted(begin(event->scenePosition()));
}

void TapPlate::mouseMoveEvent(QMouseEvent *event)
{
    follow(event->position(), event->scenePosition());
}

void TapPlate::mouseReleaseEvent(QMouseEvent *event)
{
    end(event->scenePosition());
}

void TapPlate::mouseUngrabEvent()
{
    cancel();
}

/// As a mouse, which Qt makes of a touch otherwise, only one finger at a time would be heard, and not its second quick
/// tap. Whoever takes a press must take it again: that of a second finger is told twice. On a plate that fills the
/// screen a thumb may rest, so the newest finger counts.
void TapPlate::touchEvent(QTouchEvent *event)
{
    if (event->type() == QEvent::TouchCancel) // its points still say that they are pressed
        return touchUngrabEvent();
    bool takes = true;
    for (const auto &point : event->points()) {
        if (point.state() == QEventPoint::State::Pressed && m_finger != point.id()) {
            if (m_finger != noFinger)
                cancel();
            takes = begin(point.scenePosition());
            if (isPressed())
                m_finger = point.id();
        } else if (point.id() == m_finger && point.state() == QEventPoint::State::Updated) {
            follow(point.position(), point.scenePosition());
        } else if (point.id() == m_finger && point.state() == QEventPoint::State::Released) {
            end(point.scenePosition());
            return; // the tap may have ended the button
        }
    }
    event->setAccepted(takes);
}

void TapPlate::touchUngrabEvent()
{
    cancel();
}

void TapPlate::timerEvent(QTimerEvent *event)
{
    if (event->timerId() != m_patience.timerId())
        return PlateItem::timerEvent(event);
    // After a frame that took long the finger may have left already, and only the news of it wait.
    if (!std::exchange(m_isPatienceOver, true)) {
        m_patience.start(30, this);
        return;
    }
    m_patience.stop();
    m_gate.hold();
    Q_EMIT holdDown();
}

void TapPlate::click()
{
    using Seconds = std::chrono::duration<qreal>;
    const auto pause = std::chrono::duration_cast<ClickGate::Span>(Seconds(m_minTimeBetweenClicks));
    if (!m_gate.accepts(std::chrono::steady_clock::now(), pause, isOpen()))
        return;
    if (m_costs)
        renew();
    m_spent = m_triggerOnce;
    if (m_spent)
        setInteractable(false);
    // Whoever hears of the click may delete the button.
    const QPointer<TapPlate> self(this);
    auto *sounds = m_clickSound ? App::of(qmlEngine(this)).find<Sounds>() : nullptr;
    const auto *scene = Scene::of(parentItem());
    const auto feature = scene ? scene->soundFeature() : QString();
    auto sound = scene && m_clickSoundAddress.isEmpty() ? scene->clickSoundAddress() : m_clickSoundAddress;
    if (sound.isEmpty())
        sound = QStringLiteral("sounds/sfx/click_button");
    Q_EMIT tapped();
    if (sounds)
        sounds->playOneShot(sound, AudioChannels::SFX, .5, 1, feature);
    if (self && m_hideOnClick)
        setHidden(true);
}

void TapPlate::closeSceneUnlessHeard(bool showPrevious)
{
    if (isSignalConnected(metaObject()->method(metaObject()->indexOfSignal("clicked()"))))
        return;
    auto *scene = Scene::of(parentItem());
    if (!scene || scene->kind() == Scene::Kind::Base)
        return;
    if (!showPrevious)
        scene->closeSceneWithoutHistory();
    else if (scene->metaObject()->indexOfMethod("goBack()") >= 0)
        QMetaObject::invokeMethod(scene, "goBack");
    else
        scene->closeScene();
}

void TapPlate::cancel()
{
    if (!isPressed())
        return;
    press(false);
    m_gate.forgetHold();
    Q_EMIT canceled();
}

void TapPlate::press(bool pressed)
{
    if (!pressed) {
        m_patience.stop();
        m_finger = noFinger;
        disconnect(m_letGo);
    }
    setPressed(pressed);
    if (!m_animate)
        return;
    const auto &motion = plateMotion();
    if (pressed)
        springTo(motion.pressScale, motion.press, QEasingCurve::OutQuad);
    else
        springTo(1, motion.release, QEasingCurve::OutBack);
}

TapPlate::Spring &TapPlate::spring()
{
    if (!m_spring) {
        m_spring = new Spring(this);
        connect(&m_spring->motion, &QAbstractAnimation::finished, this, [this] {
            if (m_hidden)
                setVisible(false);
        });
    }
    return *m_spring;
}

/// To a share of the size that it has at rest.
void TapPlate::springTo(qreal share, int duration, QEasingCurve::Type curve)
{
    auto &motion = spring().motion;
    motion.stop();
    motion.setDuration(duration);
    motion.setEasingCurve(curve);
    motion.setStartValue(m_spring->share());
    motion.setEndValue(share);
    motion.start();
}
