#include "tutorialstory.h"

#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"

using namespace Qt::StringLiterals;

TutorialStory::TutorialStory(App &app) : BaseFeature(app, u"tutorialstory"_s)
{
    auto &base = app.get<BaseScenes>();
    connect(&base, &BaseScenes::playSceneActivated, this, [this] { m_wasInGame = true; });
    // A game that couldn't be opened wasn't played: the player comes home to the reason, not to a tutorial.
    connect(&app.get<GamesManager>(), &GamesManager::startFailed, this, [this] { m_wasInGame = false; });
    connect(
        &base, &BaseScenes::lobbySceneActivated, this,
        [this] {
            if (std::exchange(m_wasInGame, false))
                Q_EMIT cameHome();
        },
        Qt::QueuedConnection);
}

bool TutorialStory::canPlay(const QString &key) const
{
    return Preferences::get(key, true);
}

void TutorialStory::showTutorial(QQuickItem *tutorial, const QString &key)
{
    if (key.isEmpty())
        return Log::warning(u"A tutorial's playerPrefsKey must be set"_s);
    if (!tutorial)
        return Log::error(u"Tutorial data must be not null!"_s);
    if (!isActive() || !canPlay(key))
        return;
    m_waiting.emplaceBack(tutorial, key);
    if (!std::exchange(m_isPlaying, true))
        start(playAll());
}

/// Whether a popup stands above it, such as a prize. Then the tutorial waits for the next time.
bool TutorialStory::isCovered(const QQuickItem &item) const
{
    const auto open = scenes().scenes();
    const auto own = std::ranges::find_if(open, [&item](const Scene *scene) { return scene->isAncestorOf(&item); });
    return own != open.end() && std::ranges::any_of(open, [own](const Scene *scene) {
               return scene->kind() == Scene::Kind::Popup && !scene->isClosing() && scene->z() > (*own)->z();
           });
}

QCoro::Task<> TutorialStory::playAll()
{
    while (!m_waiting.isEmpty()) {
        co_await app().scope().delay(std::chrono::milliseconds(1)); // its own screen may still be opening
        const auto [tutorial, key] = m_waiting.takeFirst();
        if (!tutorial || !tutorial->isVisible() || isCovered(*tutorial) || !canPlay(key))
            continue;
        Preferences::set(key, false);
        m_current = tutorial;
        connect(tutorial, &QObject::destroyed, this, &TutorialStory::currentChanged);
        Q_EMIT currentChanged();
        const auto wasTapped = co_await scenes().ask(u"tutorialstory/scenes/overlay"_s);
        if (wasTapped.toBool() && tutorial)
            QMetaObject::invokeMethod(tutorial, "tap");
    }
    m_isPlaying = false;
}
