#pragma once

#include <QTest>

/// The player's hand in all tests: a finger on glass, or a mouse with CASINO_HAND=mouse. Qt treats them differently.
class Hand
{
public:
    static void tap(QWindow &window, QPoint place)
    {
        if (isMouse())
            return QTest::mouseClick(&window, Qt::LeftButton, {}, place);
        // Both go out before the client runs on: it may show another view there in between.
        auto finger = QTest::touchEvent(&window, glass(), false);
        finger.press(0, place, &window);
        finger.commit(false);
        finger.release(0, place, &window);
        finger.commit();
    }
    static void press(QWindow &window, QPoint place)
    {
        if (isMouse())
            QTest::mousePress(&window, Qt::LeftButton, {}, place);
        else
            QTest::touchEvent(&window, glass()).press(0, place, &window);
    }
    /// The delay before it, in milliseconds, tells a swipe's speed.
    static void move(QWindow &window, QPoint place, int delay = -1)
    {
        if (isMouse())
            return QTest::mouseMove(&window, place, delay);
        if (delay > 0)
            QTest::qWait(delay);
        QTest::touchEvent(&window, glass()).move(0, place, &window);
    }
    static void release(QWindow &window, QPoint place)
    {
        if (isMouse())
            QTest::mouseRelease(&window, Qt::LeftButton, {}, place);
        else
            QTest::touchEvent(&window, glass()).release(0, place, &window);
    }

    static bool isMouse() { return qgetenv("CASINO_HAND") == "mouse"; }
    /// For what takes several fingers.
    static QPointingDevice *glass()
    {
        static auto *const device = QTest::createTouchDevice();
        return device;
    }
};
