#include "app/start/config.h"
#include "features/account/notices/weblayer.h"
#include "framework/scenes/scenesmanager.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

class WebLayerTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void page_closesTheLayer()
    {
        if (!QFile::exists(u":/qt/qml/Casino/Web/qmldir"_s))
            QSKIP("This build has no web engine");
        Road road({.realPages = true});
        road.inSandbox([](Backend::Server &server) {
            server.page("closing", [](const Backend::Request &) -> Backend::Reply {
                return {"<!doctype html><script>alert('upselling:1'); setTimeout(() => alert('close'), 500)</script>"};
            });
        });
        road.get<WebLayer>().triggerWebOffer(
            QUrl(road.get<Config>().apiUrl()).resolved(QUrl(u"/closing"_s)).toString());
        road.waitForScene("weblayer/weblayerscene");
        road.waitForClosed("weblayer/weblayerscene");
    }

    void helpPage_leadsBackByItsButton()
    {
        if (!QFile::exists(u":/qt/qml/Casino/Web/qmldir"_s))
            QSKIP("This build has no web engine");
        Road road({.size = {1280, 720}, .realPages = true}); // all of the page is in view
        road.tap("Menu");
        road.tap("outside.support");
        road.tap("support.help_page");
        road.waitForScene("weblayer/weblayerscene");
        // How far down the button stands depends on the machine's fonts.
        int tries = 0;
        road.waitUntil("the page's button is hit", [&] {
            auto &window = road.window();
            if (!road.get<ScenesManager>().isSceneOpen(u"weblayer/weblayerscene"_s))
                return true;
            const QPoint spot(window.width() / 2, window.height() * (12 + tries++ % 8) / 20);
            QTest::mouseClick(&window, Qt::LeftButton, {}, spot);
            QTest::qWait(200);
            return false;
        });
        road.waitForScene("support/scenes/support");
    }
};

HOUSE_TEST(WebLayerTest)
#include "tst_weblayer.moc"
