#include "basescenes.h"

#include "scenesmanager.h"

using namespace Qt::StringLiterals;

void BaseScenes::load(const QString &)
{
    auto &scenes = m_app.get<ScenesManager>();
    if (!scenes.showBaseScene(u"lobby/scenes/Lobby"_s))
        throw std::runtime_error("The lobby can't be opened");
    scenes.closeScene(u"common/scenes/loading"_s);
}
