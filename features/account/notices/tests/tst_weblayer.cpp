#include "app/start/config.h"
#include "features/account/notices/weblayer.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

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
};

HOUSE_TEST(WebLayerTest)
#include "tst_weblayer.moc"
