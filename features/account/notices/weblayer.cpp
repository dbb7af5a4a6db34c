#include "weblayer.h"

#include "foundation/log.h"
#include "framework/scenes/scenesmanager.h"

using namespace Qt::StringLiterals;

void WebLayer::triggerWebOffer(const QString &url)
{
    m_app.get<ScenesManager>().showOverlayScene(u"weblayer/weblayerscene"_s, {{u"url"_s, url}});
}

bool WebLayer::mayLoad(const QString &url) const
{
    const QUrl address(url);
    return !address.host().isEmpty() && (address.scheme() == u"http" || address.scheme() == u"https");
}

bool WebLayer::asksToClose(const QString &message) const
{
    Log::print(u"The web layer's page says: "_s + message.left(200), "web");
    return message == u"close";
}
