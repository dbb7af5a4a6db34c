#include "particleflight.h"

#include "app/app.h"
#include "assets/assetmanager.h"
#include "framework/scenes/stage.h"
#include "ui/motion/spritesheet.h"
#include "ui/painted/skinableimage.h"
#include "ui/painted/texture.h"

#include <QtMath>

/// What a frame may take at most: after a stall everything goes on where it was.
static constexpr qreal longestFrame = .1;
static constexpr int opacitySteps = 8;
static constexpr qreal turning = 12; // the share of the way to a new goal that a second would make up

ParticleFlight::ParticleFlight(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    m_delay.setSingleShot(true);
    connect(&m_delay, &QTimer::timeout, this, &ParticleFlight::launch);
    connect(this, &ParticleFlight::changed, this, [this] {
        if (isComponentComplete())
            preparePictures();
    });
}

void ParticleFlight::componentComplete()
{
    QQuickItem::componentComplete();
    connect(&App::of(qmlEngine(this)).get<AssetManager>(), &AssetManager::catalogChanged, this,
            &ParticleFlight::preparePictures);
    preparePictures();
}

void ParticleFlight::preparePictures()
{
    const auto &app = App::of(qmlEngine(this));
    const auto side = qCeil(m_size * app.get<Stage>().density());
    for (const auto &address : std::as_const(m_pictures)) {
        const auto recipe = SkinableImage::recipe(app.get<AssetManager>(), address, {side, side});
        PictureStore::request(recipe, this, [this, address](const QImage &image) {
            m_images[address] = image;
            update();
        });
    }
    prepareSheet();
}

void ParticleFlight::prepareSheet()
{
    const auto &assets = App::of(qmlEngine(this)).get<AssetManager>();
    if (m_sheet.isEmpty() || assets.comesLater(m_sheet))
        return;
    const auto sheet = SpriteSheet::at(m_sheet, assets);
    if (sheet.frames.isEmpty())
        return;
    PictureStore::request(SkinableImage::recipe(assets, m_sheet, sheet.size), this, [this, sheet](const QImage &image) {
        m_sheetFrames.clear();
        for (const auto &frame : sheet.frames)
            m_sheetFrames += image.copy(frame.toRect());
        update();
    });
}

QImage ParticleFlight::imageOf(const Swarm::Particle &particle) const
{
    if (!m_sheet.isEmpty())
        return m_sheetFrames.value(qsizetype(particle.elapsed * particle.fps) % qMax(1, m_sheetFrames.size()));
    return m_images.value(m_pictures.value(particle.number % qMax(1, m_pictures.size())));
}

void ParticleFlight::play()
{
    if (m_state == State::Paused && m_delayLeft > 0)
        launchAfter(std::exchange(m_delayLeft, 0));
    else if (m_state == State::Idle)
        launchAfter(m_startDelay);
    m_frame.start();
    setState(State::Playing);
    update();
}

void ParticleFlight::pause()
{
    if (m_state != State::Playing)
        return;
    m_delayLeft = qMax(0, m_delay.remainingTime());
    m_delay.stop();
    setState(State::Paused);
}

void ParticleFlight::kill()
{
    m_delay.stop();
    m_delayLeft = 0;
    m_swarm.clear();
    setState(State::Idle);
    update();
}

void ParticleFlight::setState(State state)
{
    if (std::exchange(m_state, state) != state)
        Q_EMIT playingChanged();
}

void ParticleFlight::launchAfter(int delay)
{
    if (delay > 0)
        m_delay.start(delay);
    else
        launch();
}

void ParticleFlight::launch()
{
    constexpr qreal second = 1000;
    m_swarm.start({.way = Swarm::Way(m_mode),
                   .points = m_points,
                   .area = size(),
                   .reach = m_reach,
                   .spread = m_spread,
                   .noise = m_noise,
                   .size = m_size,
                   .count = m_spawnCount,
                   .interval = m_interval / second,
                   .shortest = m_shortest / second,
                   .longest = m_longest / second,
                   .stays = m_stays,
                   .leastFps = m_leastFps,
                   .mostFps = m_mostFps,
                   .easing = m_easing,
                   .scales = m_scales,
                   .opacities = m_opacities,
                   .turns = m_turns});
    m_frame.start();
    Q_EMIT started();
    if (isVisible() || !m_loops)
        update();
}

void ParticleFlight::itemChange(ItemChange change, const ItemChangeData &data)
{
    if (change == ItemSceneChange) {
        disconnect(m_frames);
        if (data.window)
            m_frames = connect(data.window, &QQuickWindow::afterAnimating, this, &ParticleFlight::advance);
    }
    if (change == ItemVisibleHasChanged)
        update();
    QQuickItem::itemChange(change, data);
}

void ParticleFlight::advance()
{
    // The end of any other may be waited for.
    if (m_state != State::Playing || m_delay.isActive() || (m_loops && !isVisible()))
        return;
    const qreal seconds = qMin(qreal(m_frame.restart()) / 1000, longestFrame);
    if (m_goal && !m_swarm.plan().points.isEmpty())
        m_swarm.moveGoal((*m_goal - m_swarm.plan().points.last()) * qMin(1.0, seconds * turning));
    const int arrived = m_swarm.advance(seconds);
    update();
    window()->update(); // the item alone asks for no other frame when it is to be drawn in this one anyway
    const QPointer self(this);
    for (int i = 0; i < arrived && self; ++i)
        Q_EMIT landed();
    if (!self || !m_swarm.isDone() || m_state != State::Playing)
        return;
    if (m_loops) {
        launchAfter(m_loopDelay);
    } else {
        setState(State::Idle);
        Q_EMIT completed();
    }
}

/// Where one particle is drawn. Its picture stays on the graphics card's side; only its pose changes with the frames.
class ParticleFlight::Place : public QSGOpacityNode
{
public:
    Place()
    {
        m_pose->appendChildNode(m_picture);
        appendChildNode(m_pose);
        hide();
    }
    void hide()
    {
        QMatrix4x4 nothing;
        nothing.scale(0);
        m_pose->setMatrix(nothing);
    }
    void show(QQuickWindow *window, const QImage &image, qreal size, const Swarm::Pose &pose)
    {
        if (std::exchange(m_shown, {image.cacheKey(), size}) != std::pair(image.cacheKey(), size))
            m_picture->show(window, {.image = image, .area = QRectF(-size / 2, -size / 2, size, size)});
        QMatrix4x4 matrix;
        matrix.translate(float(pose.position.x()), float(pose.position.y()));
        matrix.rotate(float(pose.turn), 0, 0, 1);
        matrix.scale(float(pose.scale * pose.facing), float(pose.scale));
        m_pose->setMatrix(matrix);
        // Particles that are equally opaque are drawn together.
        setOpacity(std::ceil(pose.opacity * opacitySteps) / opacitySteps);
    }

private:
    QSGTransformNode *m_pose = new QSGTransformNode;
    PictureNode *m_picture = new PictureNode;
    std::pair<qint64, qreal> m_shown;
};

QSGNode *ParticleFlight::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    if (m_state == State::Idle && m_swarm.landed().isEmpty()) {
        delete node;
        return nullptr;
    }
    // One place for each particle from the beginning: nodes that come and go in every frame cost more than they draw.
    auto *all = node ? node : new QSGNode;
    while (all->childCount() < m_swarm.plan().count)
        all->appendChildNode(new Place);
    QList<const Swarm::Particle *> flying(all->childCount());
    for (const auto &particle : m_swarm.particles())
        flying[particle.number] = &particle;
    for (const auto &particle : m_swarm.landed())
        flying[particle.number] = &particle;
    auto *place = static_cast<Place *>(all->firstChild());
    for (const auto *particle : std::as_const(flying)) {
        const auto image = particle ? imageOf(*particle) : QImage();
        if (image.isNull())
            place->hide();
        else
            place->show(window(), image, m_size, m_swarm.pose(*particle));
        place = static_cast<Place *>(place->nextSibling());
    }
    return all;
}
