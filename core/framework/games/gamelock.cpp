#include "gamelock.h"

#include "app/player/userdata.h"
#include "framework/scenes/scenesmanager.h"
#include "loyaltylevel.h"

using namespace Qt::StringLiterals;

std::optional<GameLock> GameLock::of(const App &app, const Game &game)
{
    if (app.get<UserData>().level() < game.unlockLevel)
        return GameLock{Kind::Level, game.unlockLevel};
    const auto *loyalty = app.find<LoyaltyLevel>();
    if ((loyalty ? loyalty->level() : 0) < game.unlockGroup)
        return GameLock{Kind::Loyalty, game.unlockGroup};
    return {};
}

bool GameLock::explain(const App &app, const Game &game)
{
    const auto lock = of(app, game);
    if (!lock)
        return false;
    const auto popup = lock->kind == Kind::Level ? u"lobby/scenes/levellocked"_s : u"lobby/scenes/loyaltylocked"_s;
    app.get<ScenesManager>().showPopupScene(popup, {{u"game"_s, game.slug}, {u"minLevel"_s, lock->needed}});
    return true;
}
