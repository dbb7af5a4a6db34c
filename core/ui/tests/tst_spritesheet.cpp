#include "tests/housetest.h"
#include "ui/motion/spritesheet.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;

class SpriteSheetTest : public QObject
{
    Q_OBJECT

    /// Five frames, shown as fast as can be told apart.
    struct Player {
        SpriteSheetAnimator animator;
        QList<int> frames;

        explicit Player(bool looping)
        {
            animator.setProperty("animateOnAwake", false);
            animator.setLooping(looping);
            animator.setFps(200);
            QObject::connect(&animator, &SpriteSheetAnimator::frameChanged, &animator,
                             [this] { frames += animator.frame(); });
        }
        void load()
        {
            animator.setSheet({.size = {5, 1}, .frames = QList<QRectF>(5, {0, 0, 1, 1})},
                              QImage(5, 1, QImage::Format_RGB32));
        }
    };

private Q_SLOTS:
    void frames_followTheNumbersInTheirNames()
    {
        const auto sheet
            = SpriteSheet::read(Json::parse("{\"size\": [8, 4], \"frames\": {\"coin_1\": [1, 0, 1, 1], \"coin_10\": "
                                            "[10, 0, 1, 1], \"coin_2\": [2, 0, 1, 1], \"coin_x\": [0, 0, 1, 1]}}"));
        QList<int> order;
        for (const auto &frame : sheet.frames)
            order += int(frame.x());
        QCOMPARE(order, (QList<int>{0, 1, 2, 10}));
    }

    void singleRun_showsEveryFrameAndEndsOnce()
    {
        Player player(false);
        QSignalSpy finished(&player.animator, &SpriteSheetAnimator::animationFinished);
        player.animator.animate(); // before the sheet is there
        player.load();
        QTRY_COMPARE(finished.size(), 1);
        QCOMPARE(player.frames, (QList<int>{0, 1, 2, 3, 4}));
        QVERIFY(!player.animator.isPlaying());

        player.frames.clear();
        player.animator.animateBackwards();
        QTRY_COMPARE(finished.size(), 2);
        QCOMPARE(player.frames, (QList<int>{3, 2, 1, 0}));
    }

    void stoppedRun_goesOnWhereItStood()
    {
        Player player(true);
        player.load();
        player.animator.animate();
        QTRY_VERIFY(player.frames.size() > 6); // a second round
        player.animator.stopAnimation();
        const int stood = player.animator.frame();
        player.animator.showLastFrame();
        player.animator.animate(true);
        QCOMPARE(player.animator.frame(), stood);
    }

    void sheetThatCannotBeLoaded_endsTheRunAndKeepsItsLoop()
    {
        Player player(true);
        QSignalSpy finished(&player.animator, &SpriteSheetAnimator::animationFinished);
        player.animator.setFps(0);
        player.animator.animate();
        player.animator.setSheet({}, {});
        QCOMPARE(finished.size(), 1);
        QVERIFY(player.animator.isLooping() && player.animator.fps() == 1);
    }

    void lostSheet_endsTheRunOnce()
    {
        Player player(false);
        QSignalSpy finished(&player.animator, &SpriteSheetAnimator::animationFinished);
        player.load();
        player.animator.animate();
        player.animator.setSheet({}, {});
        QTest::qWait(50); // ten frames
        QCOMPARE(finished.size(), 1);
        QCOMPARE(player.animator.frame(), -1);
    }

    void lastFrame_isShownAsSoonAsThereIsOne()
    {
        Player player(false);
        player.animator.showLastFrame();
        player.load();
        QCOMPARE(player.animator.frame(), 4);
    }
};

HOUSE_TEST(SpriteSheetTest)
#include "tst_spritesheet.moc"
