#include "stage.h"

#include <QQuickWindow>

static constexpr qreal unitsHigh = 720;
static constexpr qreal leastWidth = 960;

Stage::Stage(App &, QQuickItem *window, bool notch) : m_window(window), m_notch(notch ? 35 : 0)
{
    m_item.setParentItem(window);
    m_item.setTransformOrigin(QQuickItem::TopLeft);
    connect(window, &QQuickItem::widthChanged, this, &Stage::fit);
    connect(window, &QQuickItem::heightChanged, this, &Stage::fit);
    fit();
    m_lastTouch = {width() / 2, height() / 2};
    if (window->window())
        window->window()->installEventFilter(this);
}

bool Stage::eventFilter(QObject *, QEvent *event)
{
    if (event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin) {
        const auto *pointer = static_cast<QPointerEvent *>(event);
        m_lastTouch = m_item.mapFromItem(m_window, pointer->points().first().position());
        Q_EMIT touched();
    }
    return false;
}

qreal Stage::density() const
{
    const auto *window = m_window->window();
    return m_item.scale() * (window ? window->effectiveDevicePixelRatio() : 1);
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
void Stage::fit()
{
    const QSizeF window(qMax(m_window->width(), 1.0), qMax(m_window->height(), 1.0));
    const qreal scale = qMin(window.height() / unitsHigh, window.width() / leastWidth);
    m_item.setScale(scale);
    m_item.setSize({window.width() / scale, unitsHigh});
    m_item.setY((window.height() - unitsHigh * scale) / 2);
    Q_EMIT changed();
}
