#include "updatereminder.h"

#include "app/player/datamanager.h"
#include "framework/scenes/scenesmanager.h"

using namespace Qt::StringLiterals;

static constexpr int restInSeconds = 1800;

UpdateReminder::UpdateReminder(App &app) : m_app(app)
{
    connect(&app.get<DataManager>(), &DataManager::updateReminder, this, &UpdateReminder::show);
}

/// One that can be put off calls nobody away from his game.
void UpdateReminder::show(qint64 reward, bool closeable)
{
    const auto address = u"update-reminder/scenes/updatereminder"_s;
    const QVariantMap parameter{{u"reward"_s, reward}, {u"closeable"_s, closeable}};
    auto &scenes = m_app.get<ScenesManager>();
    if (scenes.isSceneOpen(address))
        return;
    if (closeable) {
        scenes.queuePopupScene(address, Occasion::Intro, parameter);
        scenes.blockSceneForSeconds(address, restInSeconds);
    } else { // what had been put off has to be done now
        scenes.blockSceneForSeconds(address, 0);
        scenes.showPopupScene(address, parameter);
        scenes.preventSceneLoading();
    }
}
