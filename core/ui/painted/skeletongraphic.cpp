#include "skeletongraphic.h"

#include <QMatrix4x4>

#include <cmath>
#include <numbers>

using namespace Qt::StringLiterals;

namespace {

constexpr qreal circle = 2 * std::numbers::pi;

struct Motion {
    QLatin1StringView word;
    int milliseconds;
    Pose (*pose)(qreal share);
};

/// A hop: down first, up, and down again.
Pose hop(qreal share, qreal height)
{
    if (share < .2)
        return {.wide = 1 + share * .5, .tall = 1 - share * .7};
    if (share > .8)
        return {.wide = 1 + (1 - share) * .4, .tall = 1 - (1 - share) * .6};
    const qreal air = (share - .2) / .6;
    return {.y = -height * 4 * air * (1 - air), .wide = .97, .tall = 1.05};
}

// A word that comes earlier wins when a name holds several.
constexpr Motion motions[] = {
    {"open"_L1, 620,
     [](qreal t) {
         const qreal swing = std::sin(t * circle * 1.5) * (1 - t);
         return Pose{.wide = 1 + swing * .12, .tall = 1 - swing * .16};
     }},
    {"win"_L1, 1100, [](qreal t) { return hop(std::fmod(t * 2, 1.0), .2); }},
    {"jump"_L1, 650, [](qreal t) { return hop(t, .28); }},
    {"shake"_L1, 600, [](qreal t) { return Pose{.lean = 9 * std::sin(t * circle * 4) * (1 - t)}; }},
    {"hit"_L1, 380,
     [](qreal t) {
         const qreal dent = std::exp(-5 * t) * std::cos(t * circle * 2);
         return Pose{.wide = 1 + dent * .16, .tall = 1 - dent * .2};
     }},
    {"spin"_L1, 900, [](qreal t) { return Pose{.turn = 360 * t * t * (3 - 2 * t)}; }},
    {"intro"_L1, 520,
     [](qreal t) {
         const qreal size = t >= 1 ? 1 : 1 - std::exp(-7 * t) * std::cos(t * circle * 1.2);
         return Pose{.wide = size, .tall = size};
     }},
    {"walk"_L1, 560,
     [](qreal t) { return Pose{.y = -.05 * std::abs(std::sin(t * circle)), .lean = 3.5 * std::sin(t * circle)}; }},
    {"wave"_L1, 900, [](qreal t) { return Pose{.lean = 7 * std::sin(t * circle * 2)}; }},
    {"float"_L1, 2600,
     [](qreal t) { return Pose{.y = -.035 * std::sin(t * circle), .lean = 1.5 * std::cos(t * circle)}; }},
    {"idle"_L1, 2400,
     [](qreal t) { return Pose{.wide = 1 - .008 * std::sin(t * circle), .tall = 1 + .02 * std::sin(t * circle)}; }},
};

const Motion &motionOf(const QString &name)
{
    const auto known = std::ranges::find_if(
        motions, [&](const Motion &motion) { return name.contains(motion.word, Qt::CaseInsensitive); });
    return known == std::end(motions) ? *std::prev(std::end(motions)) : *known;
}

} // namespace

class SkinableSkeletonGraphic::Stance : public QQuickTransform
{
public:
    using QQuickTransform::QQuickTransform;

    void take(const Pose &pose)
    {
        m_pose = pose;
        update();
    }
    void applyTo(QMatrix4x4 *matrix) const override
    {
        const auto *item = static_cast<QQuickItem *>(parent());
        const float width = float(item->width()), height = float(item->height());
        matrix->translate(float(m_pose.x) * width + width / 2, float(m_pose.y) * height + height);
        matrix->rotate(float(m_pose.lean), 0, 0, 1);
        matrix->scale(float(m_pose.wide), float(m_pose.tall));
        matrix->translate(0, -height / 2);
        matrix->rotate(float(m_pose.turn), 0, 0, 1);
        matrix->translate(-width / 2, -height / 2);
    }

private:
    Pose m_pose;
};

SkinableSkeletonGraphic::SkinableSkeletonGraphic(QQuickItem *parent)
    : SkinableImage(parent), m_stance(std::make_unique<Stance>(this))
{
    m_stance->appendToItem(this);
    m_run.setStartValue(0.0);
    m_run.setEndValue(1.0);
    connect(&m_run, &QVariantAnimation::valueChanged, this,
            [this](const QVariant &share) { m_stance->take(poseOf(m_name, share.toReal())); });
    connect(&m_run, &QVariantAnimation::finished, this, [this] {
        if (m_loop)
            play();
        Q_EMIT completed(m_track, m_name);
    });
    connect(this, &PaintedItem::readyChanged, this, [this] {
        if (isReady() && m_name.isEmpty() && !m_startingAnimation.isEmpty())
            setAnimation(0, m_startingAnimation, m_startingLoop);
    });
    connect(this, &QQuickItem::visibleChanged, this, [this] {
        // Nothing moves that can't be seen.
        if (m_run.state() == (isVisible() ? QAbstractAnimation::Paused : QAbstractAnimation::Running))
            m_run.setPaused(!isVisible());
    });
}

SkinableSkeletonGraphic::~SkinableSkeletonGraphic() = default;

Pose SkinableSkeletonGraphic::poseOf(const QString &name, qreal share)
{
    return motionOf(name).pose(share);
}

void SkinableSkeletonGraphic::setAnimation(int track, const QString &name, bool loop)
{
    m_track = track;
    m_name = name;
    m_loop = loop;
    play();
}

void SkinableSkeletonGraphic::play()
{
    m_run.stop();
    m_run.setDuration(motionOf(m_name).milliseconds);
    m_run.start();
}

void SkinableSkeletonGraphic::resetToSetupPose()
{
    m_run.stop();
    m_stance->take({});
}
