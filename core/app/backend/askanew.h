#pragma once

#include <QtGlobal>

/// As long as one lives, a call is sent although the same one is under way: the answer to that may be older than what
/// the caller wants to know. It holds for what is asked at once, not after an await.
class AskAnew
{
public:
    AskAnew() { ++s_alive; }
    ~AskAnew() { --s_alive; }
    Q_DISABLE_COPY_MOVE(AskAnew)

    static bool isWanted() { return s_alive > 0; }

private:
    static inline int s_alive = 0;
};
