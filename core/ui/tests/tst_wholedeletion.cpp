#include "foundation/wholedeletion.h"
#include "tests/housetest.h"

#include <QEventLoop>
#include <QQuickItem>
#include <QQuickView>
#include <QTimer>

using namespace Qt::StringLiterals;

class WholeDeletionTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    /// The picture of a place on a podium arrives in the moment after the podium has gone.
    void innerDelegate_goesWithTheOuterOne()
    {
        const WholeDeletion wholeDeletion;
        QQuickView view;
        QQmlComponent component(view.engine());
        component.setData(R"(
            pragma ComponentBehavior: Bound
            import QtQuick
            Item {
                id: hall
                property bool open: true
                property var picture
                property bool met: false
                signal done
                function leave() {
                    open = false;
                    Qt.callLater(() => {
                        met = hall.picture ? true : false;
                        if (met)
                            hall.picture.arrived = true;
                        done();
                    });
                }
                component Picture: Item {
                    id: picture
                    property bool arrived: false
                    Repeater { model: picture.arrived ? 1 : 0; Image { source: { gc(); return ""; } } }
                }
                Repeater {
                    model: hall.open ? 1 : 0
                    Item {
                        id: podium
                        width: hall.width
                        Repeater {
                            model: 1
                            Item { width: podium.width; Picture { Component.onCompleted: hall.picture = this } }
                        }
                    }
                }
            })",
                          {});
        const std::unique_ptr<QObject> hall(component.create());
        QVERIFY2(hall, qPrintable(component.errorString()));
        QVERIFY(hall->property("picture").value<QObject *>());

        QEventLoop loop;
        QObject::connect(hall.get(), SIGNAL(done()), &loop, SLOT(quit()));
        QTimer::singleShot(0, hall.get(), [&] { QMetaObject::invokeMethod(hall.get(), "leave"); });
        loop.exec();
        QVERIFY(!hall->property("met").toBool());
    }
};

HOUSE_TEST(WholeDeletionTest)
#include "tst_wholedeletion.moc"
