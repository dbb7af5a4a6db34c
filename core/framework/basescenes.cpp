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

void BaseScenes::goToPlayScene(const QString &slug, qint64 bet, const QVariantMap &parameter)
{
    auto all = parameter;
    all.insert({{u"game"_s, slug}, {u"userDefinedBet"_s, bet}});
    m_app.get<ScenesManager>().showBaseScene(u"play/scenes/Play"_s, all);
}
