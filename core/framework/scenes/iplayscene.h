#pragma once

#include <QString>

enum class Occasion;

/// What the rest of the house tells and asks the scene around a game, where there is one.
class IPlayScene
{
public:
    virtual ~IPlayScene() = default;

    /// True while what comes by itself on that occasion has to wait. This call begins the wait, which ends with
    /// ScenesManager::showWhatWaits().
    virtual bool makeWait(Occasion occasion) = 0;
    /// The feature beside the games has something live that the player is in: each question on the way there costs him.
    virtual bool isLive(const QString &feature) const = 0;
    /// The player has asked for the game that he plays, maybe for the sake of an event. What lay over it has gone.
    virtual void stay(const QString &event) = 0;
};
