#include "appdecoration.h"

using namespace Qt::StringLiterals;

AppDecoration::AppDecoration(App &app) : BaseFeature(app, u"appdecoration"_s) { }

QCoro::Task<bool> AppDecoration::initialize()
{
    m_theme = remoteSetting(QString(), "theme");
    setDirty();
    co_return true;
}

QList<PlacedView> AppDecoration::views() const
{
    if (m_theme.isEmpty())
        return {};
    return {{.place = u"lobby decoration"_s, .view = u"appdecoration/lobby"_s},
            {.place = u"top bar"_s, .view = u"appdecoration/top bar"_s, .order = -10}};
}
