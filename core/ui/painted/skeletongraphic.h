#pragma once

#include "skinableimage.h"

#include <QPropertyAnimation>

/// How a picture stands at one moment, around its foot.
struct Pose {
    qreal x = 0; // shares of its size
    qreal y = 0;
    qreal wide = 1;
    qreal tall = 1;
    qreal lean = 0; // degrees
    qreal turn = 0; // degrees around the middle
};

/// A picture that moves: it breathes, hops, shakes or opens by name, once or for ever.
///
/// The names are those of its place in the product, such as "chest_open" or "idle": the motion follows from the word
/// in it. What has no motion of its own breathes.
class SkinableSkeletonGraphic : public SkinableImage
{
    Q_OBJECT
    QML_ELEMENT
    /// Plays as soon as the picture is there.
    Q_PROPERTY(QString startingAnimation MEMBER m_startingAnimation NOTIFY startingAnimationChanged)
    Q_PROPERTY(bool startingLoop MEMBER m_startingLoop NOTIFY startingLoopChanged)

public:
    explicit SkinableSkeletonGraphic(QQuickItem *parent = nullptr);
    ~SkinableSkeletonGraphic() override;

    /// The later one counts, whatever its track.
    Q_INVOKABLE void setAnimation(int track, const QString &name, bool loop);
    /// Stops where the picture stands by itself.
    Q_INVOKABLE void resetToSetupPose();

    /// Where a motion is after that share of its time.
    static Pose poseOf(const QString &name, qreal share);

Q_SIGNALS:
    void startingAnimationChanged();
    void startingLoopChanged();
    /// At the end of each run; a looping one goes on.
    void completed(int track, const QString &name);

private:
    class Stance;
    void play();

    std::unique_ptr<Stance> m_stance;
    QVariantAnimation m_run;
    QString m_startingAnimation;
    bool m_startingLoop = true;
    QString m_name;
    int m_track = 0;
    bool m_loop = false;
};
