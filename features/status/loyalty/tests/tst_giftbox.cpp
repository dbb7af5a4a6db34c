#include "features/status/loyalty/giftbox.h"
#include "tests/housetest.h"

class GiftBoxTest : public QObject
{
    Q_OBJECT

    static void pass(GiftBox &gift, qreal seconds)
    {
        for (qreal time = 0; time < seconds; time += .016)
            gift.advance(.016);
    }
    /// On the ground and in its place.
    static void land(GiftBox &gift)
    {
        pass(gift, 6);
        QCOMPARE(gift.state(), GiftBox::Settled);
        QCOMPARE(gift.boxPlace(), GiftBox::home);
        QCOMPARE(gift.boxTurn(), 0);
    }

private Q_SLOTS:
    void box_fallsThudsAndComesToRest()
    {
        GiftBox gift;
        QSignalSpy thuds(&gift, &GiftBox::impact);
        pass(gift, .3);
        QCOMPARE(gift.state(), GiftBox::Falling);
        land(gift);
        QVERIFY(thuds.size() > 0);
    }

    void lid_opensTheBoxOnlyWhenItIsPulledFarEnough()
    {
        GiftBox gift;
        land(gift);
        const auto closed = gift.lidPlace();
        gift.grab(closed);
        gift.drag(closed - QPointF(0, 60));
        pass(gift, 1);
        QCOMPARE(gift.state(), GiftBox::Settled);
        gift.release();
        pass(gift, 1);
        QCOMPARE(gift.lidPlace(), closed);

        gift.grab(closed);
        gift.drag(closed - QPointF(40, 160));
        pass(gift, 1);
        QCOMPARE(gift.state(), GiftBox::Open);
    }

    void withoutAFinger_theLidSpringsOff_andTheBoxLeaves()
    {
        GiftBox gift;
        gift.springOpen();
        QCOMPARE(gift.state(), GiftBox::Falling);
        land(gift);
        gift.springOpen();
        QCOMPARE(gift.state(), GiftBox::Open);
        gift.tumbleAway();
        pass(gift, 3);
        QVERIFY(gift.boxPlace().y() > 1000 && gift.lidPlace().y() > 1000);
    }
};

HOUSE_TEST(GiftBoxTest)
#include "tst_giftbox.moc"
