#include "appdecoration.h"

#include "assets/content/packagestore.h"

using namespace Qt::StringLiterals;

AppDecoration::AppDecoration(App &app) : BaseFeature(app, u"appdecoration"_s) { }

QCoro::Task<bool> AppDecoration::initialize()
{
    m_theme = remoteSetting(QString(), "theme");
    setDirty();
    if (!m_theme.isEmpty()) // a season's art may be newer than the app; without it the app's own shows
        co_await app().get<PackageStore>().preload({u"appdecoration/download-trigger"_s}, false);
    co_return true;
}

QList<PlacedView> AppDecoration::views() const
{
    if (m_theme.isEmpty())
        return {};
    return {{.place = u"lobby decoration"_s, .view = u"appdecoration/lobby"_s},
            {.place = u"top bar"_s, .view = u"appdecoration/top bar"_s, .order = -10}};
}
