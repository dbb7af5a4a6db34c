#include "featurebar.h"

#include "app/player/userdata.h"
#include "foundation/delayed.h"
#include "framework/features/featurelist.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

FeatureBar::FeatureBar(App &app) : BaseFeature(app, u"featurebar"_s)
{
    connect(&app.get<TeaserManager>(), &TeaserManager::changed, this, &FeatureBar::lookSoon);
}

void FeatureBar::openMainScene(const QStringList &)
{
    scenes().showOverlayScene(u"featurebar/scenes/featurebarscene"_s);
}

void FeatureBar::openFromBar()
{
    app().get<KpiManager>().track(KpiManager::MainMenuFirstClick);
    openMainScene();
}

bool FeatureBar::awaitsLevel() const
{
    const int level = app().get<UserData>().level();
    return std::ranges::any_of(app().get<FeatureList>().all(), [level](const BaseFeature *feature) {
        return !feature->isAnEvent() && feature->isEnabled() && level < feature->activateLevel();
    });
}

/// Collects the changes: at the start some forty features change one after the other.
void FeatureBar::lookSoon()
{
    if (!std::exchange(m_looksSoon, true))
        delayAction(this, [this] { lookForNews(); }, 50ms);
}

void FeatureBar::lookForNews()
{
    m_looksSoon = false;
    bool any = false;
    for (const auto &teaser : app().get<TeaserManager>().teasers(Teaser::Type::Feature)) {
        if (const auto *feature = app().get<FeatureList>().find(teaser.feature)) {
            connect(feature, &BaseFeature::updated, this, &FeatureBar::lookSoon, Qt::UniqueConnection);
            any = any || feature->hasNotification();
        }
    }
    if (std::exchange(m_hasNews, any) != any)
        Q_EMIT hasNewsChanged();
}
