#include "stage.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QQuickWindow>
#include <QStyleHints>

using namespace std::chrono_literals;

static constexpr qreal unitsHigh = 720;
static constexpr qreal leastWidth = 960;
static constexpr qreal slip = 10; // of a finger that taps, in the window
static constexpr qint64 answering = 1000; // what closes so soon after a touch closes because of it
static constexpr auto reacting = 600ms; // from seeing a button to touching it
static constexpr auto stillness = 1000ms; // longer than between two taps of somebody who is busy
static constexpr auto writing = 5000ms; // longer than between two words
static constexpr auto afterClosing = 400ms; // time for the closing, and for what the same tap opens
static constexpr auto longestTouch = 10s; // another window may have got its end

Stage::Stage(App &, bool notch) : m_notch(notch ? 35 : 0)
{
    m_item.setTransformOrigin(QQuickItem::TopLeft);
    m_hand.setSingleShot(true);
    connect(&m_hand, &QTimer::timeout, this, &Stage::handRested);
    // Letters from a phone's keyboard don't come through the window, but they all move the cursor.
    connect(QGuiApplication::inputMethod(), &QInputMethod::cursorRectangleChanged, this, [this] {
        const auto *field = m_window ? m_window->activeFocusItem() : nullptr;
        if (field && field->flags().testFlag(QQuickItem::ItemAcceptsInputMethod)
            && (!m_hand.isActive() || m_hand.remainingTimeAsDuration() < writing))
            m_hand.start(writing);
    });
}

void Stage::showIn(QQuickWindow &window)
{
    m_window = &window;
    auto *content = window.contentItem();
    m_item.setParentItem(content);
    const auto follow = [this, content] { fit(content->size()); };
    connect(content, &QQuickItem::widthChanged, this, follow);
    connect(content, &QQuickItem::heightChanged, this, follow);
    fit(window.size()); // its content learns the size only from the first event
    m_lastTouch = {width() / 2, height() / 2};
    window.installEventFilter(this);
}

bool Stage::eventFilter(QObject *, QEvent *event)
{
    if (event->isPointerEvent())
        m_canceled = event->type() == QEvent::TouchCancel;
    switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate: // a second finger comes or goes, or they only move
        return noticeFingers(*static_cast<QPointerEvent *>(event));
    case QEvent::MouseButtonDblClick: // it follows the second press
        m_hand.start(longestTouch);
        m_sinceInput.start();
        return m_ignoring;
    case QEvent::MouseButtonRelease:
    case QEvent::TouchEnd:
    case QEvent::TouchCancel:
        m_hand.start(stillness);
        [[fallthrough]];
    case QEvent::KeyPress:
        m_sinceInput.start();
        return false;
    default:
        return false;
    }
}

/// Whether what they press is to be ignored.
bool Stage::noticeFingers(const QPointerEvent &event)
{
    bool hasPressed = false, hasReleased = false;
    for (const auto &point : event.points()) {
        hasReleased |= point.state() == QEventPoint::State::Released;
        if (point.state() != QEventPoint::State::Pressed)
            continue;
        m_lastTouch = m_item.mapFromScene(point.position());
        m_gaze.tap(m_lastTouch, std::chrono::steady_clock::now());
        m_ignoring = isShieldedAt(point.position()) || (hasPressed && m_ignoring);
        hasPressed = true;
        Q_EMIT touched();
    }
    if (hasPressed || hasReleased) {
        m_hand.start(hasPressed ? longestTouch : stillness); // a thumb that only rests keeps nothing away
        m_sinceInput.start();
    }
    return hasPressed && m_ignoring && !hasReleased;
}

void Stage::noticeClosing()
{
    noticeOpening(false); // of what was below
    if (!m_sinceInput.isValid() || m_sinceInput.hasExpired(answering))
        shield();
    else if (m_hand.isActive() && m_hand.remainingTimeAsDuration() <= stillness) // no finger is down
        m_hand.start(afterClosing);
}

void Stage::noticeOpening(bool isHidden)
{
    Q_EMIT turned();
    if (!isHidden)
        m_turned = std::chrono::steady_clock::now();
}

void Stage::shield()
{
    m_shield.setRemainingTime(reacting);
}

bool Stage::isSeenAt(QPointF place, Gaze::Time coming, Gaze::Risk risk) const
{
    auto gaze = m_gaze;
    gaze.tap(m_item.mapFromScene(place), std::chrono::steady_clock::now());
    return gaze.hasSeen(coming, risk);
}

qreal Stage::density() const
{
    return m_item.scale() * (m_window ? m_window->effectiveDevicePixelRatio() : 1);
}

Stage::Shape Stage::shape() const
{
    struct Ratio {
        Shape shape;
        qreal value;
    };
    static constexpr Ratio ratios[]
        = {{Shape::Tablet, 4.0 / 3}, {Shape::Wide, 16.0 / 9}, {Shape::SmallTablet, 1.6}, {Shape::ExtraWide, 21.0 / 9}};
    const auto distance = [ratio = width() / height()](const Ratio &r) { return qAbs(r.value - ratio); };
    return std::ranges::min_element(ratios, {}, distance)->shape;
}

/// A window narrower than a tablet gets bars above and below.
void Stage::fit(QSizeF window)
{
    window = window.expandedTo({1, 1});
    const qreal scale = qMin(window.height() / unitsHigh, window.width() / leastWidth);
    m_item.setScale(scale);
    m_item.setSize({window.width() / scale, unitsHigh});
    m_item.setY((window.height() - unitsHigh * scale) / 2);
    // Lists measure it in units, and a finger slips by points.
    QGuiApplication::styleHints()->setStartDragDistance(qRound(qMax(slip, slip / scale)));
    Q_EMIT changed();
}
