#pragma once

#include "swarm.h"

#include <QElapsedTimer>
#include <QImage>
#include <QQuickItem>
#include <QTimer>

class App;

/// Chips, stars and rewards that fly along a path, burst up like a fountain or fall like rain.
///
///     ParticleFlight {
///         mode: ParticleFlight.Fountain
///         points: [Qt.point(640, 600)]
///         pictures: ["icons/chips", "icons/star"]
///     }
///
/// Points are in its own coordinates. Its pictures are painted before they are needed.
class ParticleFlight : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Mode mode MEMBER m_mode NOTIFY changed)
    /// Two for a line, three or four for a curve; a fountain needs its first.
    Q_PROPERTY(QList<QPointF> points MEMBER m_points NOTIFY changed)
    /// Addresses; the particles take them in turn.
    Q_PROPERTY(QStringList pictures MEMBER m_pictures NOTIFY changed)
    /// Address of a sprite sheet that each plays in the place of a picture, at a rate of its own between the two.
    Q_PROPERTY(QString sheet MEMBER m_sheet NOTIFY changed)
    Q_PROPERTY(int leastFps MEMBER m_leastFps NOTIFY changed)
    Q_PROPERTY(int mostFps MEMBER m_mostFps NOTIFY changed)
    /// Particles lie where they have landed, until the next start or kill().
    Q_PROPERTY(bool stays MEMBER m_stays NOTIFY changed)
    Q_PROPERTY(qreal size MEMBER m_size NOTIFY changed)
    Q_PROPERTY(int spawnCount MEMBER m_spawnCount NOTIFY changed)
    /// How far each start and the middle of each way are moved at random.
    Q_PROPERTY(qreal spread MEMBER m_spread NOTIFY changed)
    Q_PROPERTY(qreal noise MEMBER m_noise NOTIFY changed)
    /// How far a fountain reaches: to both sides together, and up.
    Q_PROPERTY(QSizeF reach MEMBER m_reach NOTIFY changed)
    /// Curves over the way, drawn by up to four numbers: [0.2, 1, 0.6] grows and shrinks again, [1, 1, 0] fades. By
    /// default all are as large as size, opaque, and tumble; turns are degrees.
    Q_PROPERTY(QList<qreal> scales MEMBER m_scales NOTIFY changed)
    Q_PROPERTY(QList<qreal> opacities MEMBER m_opacities NOTIFY changed)
    Q_PROPERTY(QList<qreal> turns MEMBER m_turns NOTIFY changed)
    Q_PROPERTY(QEasingCurve easing MEMBER m_easing NOTIFY changed)
    /// Milliseconds: how long each is on its way, from one to the next, and before the first.
    Q_PROPERTY(int shortest MEMBER m_shortest NOTIFY changed)
    Q_PROPERTY(int longest MEMBER m_longest NOTIFY changed)
    Q_PROPERTY(int interval MEMBER m_interval NOTIFY changed)
    Q_PROPERTY(int startDelay MEMBER m_startDelay NOTIFY changed)
    /// Starts again when all have arrived, after a while. Such a flight rests while it is hidden.
    Q_PROPERTY(bool loops MEMBER m_loops NOTIFY changed)
    Q_PROPERTY(int loopDelay MEMBER m_loopDelay NOTIFY changed)
    Q_PROPERTY(bool playing READ isPlaying NOTIFY playingChanged)

public:
    enum Mode { Path, Fountain, Falling };
    Q_ENUM(Mode)

    explicit ParticleFlight(QQuickItem *parent = nullptr);

    bool isPlaying() const { return m_state == State::Playing; }
    /// Goes on where it was paused.
    Q_INVOKABLE void play();
    Q_INVOKABLE void pause();
    /// Nothing flies any more, and nothing is completed.
    Q_INVOKABLE void kill();
    /// The goal has moved: those under way turn to it.
    void turnTo(QPointF goal) { m_goal = goal; }

Q_SIGNALS:
    void changed();
    void playingChanged();
    void started();
    /// One has arrived.
    void landed();
    void completed();

protected:
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData &data) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    class Place;
    enum class State { Idle, Playing, Paused };

    void preparePictures();
    void prepareSheet();
    QImage imageOf(const Swarm::Particle &particle) const;
    void setState(State state);
    void launchAfter(int delay);
    void launch();
    void advance();

    Mode m_mode = Path;
    QList<QPointF> m_points;
    QStringList m_pictures;
    QString m_sheet;
    int m_leastFps = 15;
    int m_mostFps = 30;
    bool m_stays = false;
    qreal m_size = 48;
    int m_spawnCount = 10;
    qreal m_spread = 0;
    qreal m_noise = 0;
    QSizeF m_reach{400, 500};
    QList<qreal> m_scales;
    QList<qreal> m_opacities;
    QList<qreal> m_turns;
    QEasingCurve m_easing;
    int m_shortest = 500;
    int m_longest = 1500;
    int m_interval = 0;
    int m_startDelay = 0;
    bool m_loops = false;
    int m_loopDelay = 0;

    State m_state = State::Idle;
    std::optional<QPointF> m_goal;
    Swarm m_swarm;
    QTimer m_delay;
    int m_delayLeft = 0; // while it is paused
    QElapsedTimer m_frame;
    QMetaObject::Connection m_frames;
    QHash<QString, QImage> m_images;
    QList<QImage> m_sheetFrames;
};
