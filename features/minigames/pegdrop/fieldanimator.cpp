#include "fieldanimator.h"

#include "field.h"

FieldAnimator::FieldAnimator(QObject *parent) : QObject(parent)
{
    m_time.setStartValue(0);
    connect(&m_time, &QVariantAnimation::valueChanged, this, [this](const QVariant &frame) {
        if (isRunning()) // a new end changes the value, too
            show(frame.toInt());
    });
    connect(&m_time, &QVariantAnimation::finished, this, &FieldAnimator::simulationComplete);
    connect(&m_time, &QVariantAnimation::stateChanged, this, &FieldAnimator::changed);
}

static QList<QPointer<QQuickItem>> itemsOf(const QVariantList &list)
{
    QList<QPointer<QQuickItem>> items;
    for (const auto &item : list)
        items += qobject_cast<QQuickItem *>(item.value<QObject *>());
    return items;
}

bool FieldAnimator::simulate(const QString &paths, const QString &collisions, const QVariantList &bugs,
                             const QVariantList &dots)
{
    m_path = FallPath::read(paths, collisions);
    const auto frames = m_path.frames();
    if (frames == 0 || m_targetFps <= 0)
        return false;
    m_bugs = itemsOf(bugs);
    m_dots = itemsOf(dots);
    m_touching = QList<int>(m_bugs.size(), -1);
    m_frame = -1;
    m_time.stop();
    m_time.setEndValue(int(frames) - 1);
    m_time.setDuration(int(frames * 1000 / m_targetFps));
    m_time.start();
    show(0);
    return true;
}

void FieldAnimator::show(int frame)
{
    if (frame <= m_frame)
        return;
    const int before = std::exchange(m_frame, frame);
    for (qsizetype i = 0; i < m_bugs.size(); ++i) {
        const auto place = m_path.at(i, frame);
        const auto &bug = m_bugs[i];
        if (!place || !bug)
            continue;
        const auto middle = QPointF(bug->width(), bug->height()) / 2;
        const double sideways = place->x() - middle.x() - bug->x();
        bug->setPosition(*place - middle);
        if (before >= 0)
            bug->setRotation(bug->rotation() + sideways * 2.4); // it rolls
        touchPegs(i, *place);
        drawTrail(i, frame);
        const auto last = m_path.bugs[i].size() - 1;
        if (before < last && frame >= last)
            Q_EMIT landed(int(i), qBound(0, int(place->x() / PegField::column), PegField::columns - 1));
    }
    if (m_path.collisions.value(frame))
        Q_EMIT collided();
}

void FieldAnimator::touchPegs(qsizetype bug, QPointF place)
{
    static constexpr auto pegs = PegField::pegs();
    constexpr double reach = PegField::pegRadius + PegField::bugRadius + 4;
    int near = -1;
    for (int i = 0; i < PegField::pegCount && near < 0; ++i) {
        if (std::hypot(pegs[size_t(i)].x - place.x(), pegs[size_t(i)].y - place.y()) < reach)
            near = i;
    }
    if (near >= 0 && near != m_touching[bug])
        Q_EMIT pegTouched(near);
    m_touching[bug] = near;
}

void FieldAnimator::drawTrail(qsizetype bug, int frame)
{
    constexpr int framesBetween = 3;
    const auto count = m_dots.size() / m_bugs.size();
    for (qsizetype i = 0; i < count; ++i) {
        const auto &dot = m_dots[bug * count + i];
        const auto then = frame - (i + 1) * framesBetween;
        const auto place = then < 0 ? std::nullopt : m_path.at(bug, then);
        if (!dot)
            continue;
        dot->setVisible(place.has_value());
        if (place)
            dot->setPosition(*place - QPointF(dot->width(), dot->height()) / 2);
    }
}
