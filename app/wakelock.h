#pragma once

#include <QObject>

/// Keeps the screen bright while the client is in front: reels also turn without a touch.
class WakeLock : public QObject
{
public:
    WakeLock();

private:
    void follow(Qt::ApplicationState state);
    void release();

    bool m_isWanted = false;
    uint m_cookie = 0; // by which the desktop knows our wish
};
