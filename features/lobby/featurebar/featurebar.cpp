#include "featurebar.h"

#include "framework/features/featurelist.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;

FeatureBar::FeatureBar(App &app) : BaseFeature(app, u"featurebar"_s)
{
    connect(&app.get<TeaserManager>(), &TeaserManager::changed, this, &FeatureBar::lookForNews, Qt::QueuedConnection);
}

void FeatureBar::openMainScene(const QStringList &)
{
    scenes().showOverlayScene(u"featurebar/Scenes/FeatureBarScene"_s);
}

void FeatureBar::openFromBar()
{
    app().get<KpiManager>().track(KpiManager::MainMenuFirstClick);
    openMainScene();
}

void FeatureBar::lookForNews()
{
    bool any = false;
    for (const auto &teaser : app().get<TeaserManager>().teasers(Teaser::Type::Feature)) {
        if (const auto *feature = app().get<FeatureList>().find(teaser.feature)) {
            connect(feature, &BaseFeature::updated, this, &FeatureBar::lookForNews, Qt::UniqueConnection);
            any = any || feature->hasNotification();
        }
    }
    if (std::exchange(m_hasNews, any) != any)
        Q_EMIT hasNewsChanged();
}
