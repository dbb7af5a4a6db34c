#pragma once

#include "foundation/json.h"

#include <QImage>
#include <QQuickItem>
#include <QTimer>

class AssetManager;

/// Where the frames of an animation lie in one picture, in their order:
///     {"size": [512, 256], "frames": {"coin_1": [0, 0, 128, 128], "coin_2": [128, 0, 128, 128]}}
struct SpriteSheet {
    QSize size;
    QList<QRectF> frames;

    /// By the number that each name ends in.
    static SpriteSheet read(const Json &json);
    /// Without frames, and with a line in the log, when there is none.
    static SpriteSheet at(const QString &address, const AssetManager &assets);
};

/// Plays the frames of a sheet at a fixed rate, once or for ever. The sheet is a picture and its data at one address.
class SpriteSheetAnimator : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString address READ address WRITE setAddress NOTIFY addressChanged)
    /// Address of a colour that the frames are seen through.
    Q_PROPERTY(QString colorAddress READ colorAddress WRITE setColorAddress NOTIFY colorAddressChanged)
    /// Frames a second.
    Q_PROPERTY(int fps READ fps WRITE setFps NOTIFY fpsChanged)
    Q_PROPERTY(bool isLooping READ isLooping WRITE setLooping NOTIFY isLoopingChanged)
    /// Starts whenever it comes into sight.
    Q_PROPERTY(bool animateOnAwake MEMBER m_animateOnAwake NOTIFY animateOnAwakeChanged)
    Q_PROPERTY(bool isPlaying READ isPlaying NOTIFY isPlayingChanged)
    /// The frame that is shown; -1 before there is one.
    Q_PROPERTY(int frame READ frame NOTIFY frameChanged)
    /// Seconds that one run takes.
    Q_PROPERTY(qreal playTime READ playTime NOTIFY sheetChanged)

public:
    explicit SpriteSheetAnimator(QQuickItem *parent = nullptr);

    QString address() const { return m_address; }
    void setAddress(const QString &address);
    QString colorAddress() const { return m_colorAddress; }
    void setColorAddress(const QString &address);
    int fps() const { return m_fps; }
    void setFps(int fps);
    bool isLooping() const { return m_looping; }
    void setLooping(bool looping);
    bool isPlaying() const { return m_playing; }
    int frame() const { return m_frame; }
    bool isLoading() const { return !m_wanted.isEmpty(); }
    qreal playTime() const;
    void setSheet(const SpriteSheet &sheet, const QImage &image);

    Q_INVOKABLE void animate(bool startFromLastPlayingFrame = false);
    Q_INVOKABLE void animateBackwards();
    Q_INVOKABLE void stopAnimation(bool resetToFirstFrame = false);
    /// Now, or as soon as there is one.
    Q_INVOKABLE void showLastFrame();

Q_SIGNALS:
    void addressChanged();
    void colorAddressChanged();
    void fpsChanged();
    void isLoopingChanged();
    void animateOnAwakeChanged();
    void isPlayingChanged();
    void frameChanged();
    void sheetChanged();
    /// A run has ended, or there is nothing to play. A looping one goes on.
    void animationFinished();

protected:
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData &data) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    void load();
    void run(int step, int from);
    void advance();
    void showFrame(int frame);
    void setPlaying(bool playing);

    QTimer m_clock;
    SpriteSheet m_sheet;
    QImage m_image;
    QString m_address;
    QString m_colorAddress;
    QString m_wanted; // what is being loaded
    int m_fps = 15;
    int m_step = 1; // -1 backwards
    int m_frame = -1;
    int m_resumeAt = 0; // the last frame of a run forwards
    bool m_looping = true;
    bool m_animateOnAwake = true;
    bool m_playing = false;
    bool m_lastFrameWanted = false;
};
