#include "stickerscenes.h"

#include "framework/scenes/scenesmanager.h"
#include "stickercollection.h"
#include "ui/audio/sounds.h"

using namespace Qt::StringLiterals;

static const auto folder = u"stickercollection/scenes/"_s;

void StickerScenes::open(const QString &scene, const QVariantMap &parameter)
{
    m_app.get<ScenesManager>().showPopupScene(folder + scene, parameter);
}

void StickerScenes::greet(const QString &address) const
{
    static const QStringList silent{u"mainscene"_s,
                                    u"helpscene"_s,
                                    u"boosteropenscene"_s,
                                    u"collectgiftscene"_s,
                                    u"stickerpackinfoscene"_s,
                                    u"stickerpackdetailsscene"_s};
    if (address.startsWith(folder) && !silent.contains(address.sliced(folder.size())))
        playOpenSound();
}

void StickerScenes::play(const QString &sound) const
{
    m_app.get<Sounds>().playOneShot(u"stickercollection/sounds/cf-"_s + sound, AudioChannels::SFX, 1, 1,
                                    m_app.get<StickerCollection>().name());
}
