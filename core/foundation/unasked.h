#pragma once

#include <QtGlobal>

/// As long as one lives, no player hears of a request that fails: he hasn't asked for anything. It holds for what is
/// asked at once, not after an await. Pushes, heartbeats, delayed actions and the starts of features have one already.
///
///     const Unasked unasked;
///     start(loadPrices()); // for a tile that has just appeared
class Unasked
{
public:
    Unasked() { ++s_alive; }
    ~Unasked() { --s_alive; }
    Q_DISABLE_COPY_MOVE(Unasked)

    static bool isNow() { return s_alive > 0; }

private:
    static inline int s_alive = 0;
};

/// The same for what is asked after an await:
///
///     co_await unasked([this] { return reload(); });
auto unasked(const auto &question)
{
    const Unasked here;
    return question();
}
