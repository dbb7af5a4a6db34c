#pragma once

#include "app/app.h"
#include "app/session/heartbeat.h"

/// What decides whether a player sees an advert before a game.
struct AdvertFacts {
    AdvertisementConfig told; // by the backend
    bool blocked = false;
    int target = 0; // the game of the day that it comes before; 0: none
    int mostPerDay = 0;
    int game = 0; // of this day, from 1
    int shownToday = 0;
    bool hadOne = false; // on this day of the backend
    bool allowedOnPlatform = true;
};
/// Says in the log why not.
bool isTimeForAdvert(const AdvertFacts &facts);

/// Players who never pay see an advert between two games, once a day at the most.
class GameAdverts : public QObject
{
    Q_OBJECT
public:
    explicit GameAdverts(App &app);

private:
    void follow(int gamesToday);

    App &m_app;
};
