#include "stickerscenes.h"

#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "stickercollection.h"
#include "ui/audio/sounds.h"

using namespace Qt::StringLiterals;

void StickerScenes::open(const QString &scene, const QVariantMap &parameter)
{
    static const QStringList silent{u"stickerpackinfoscene"_s, u"collectgiftscene"_s, u"stickerpackdetailsscene"_s};
    if (!silent.contains(scene))
        playOpenSound();
    const auto address = u"stickercollection/scenes/"_s + scene;
    auto &scenes = m_app.get<ScenesManager>();
    if (m_app.get<StartUp>().isStarted())
        scenes.showPopupScene(address, parameter);
    else
        scenes.queuePopupScene(address, Occasion::Intro, parameter);
}

void StickerScenes::play(const QString &sound) const
{
    m_app.get<Sounds>().playOneShot(u"stickercollection/sounds/cf-"_s + sound, AudioChannels::SFX, 1, 1,
                                    m_app.get<StickerCollection>().name());
}
