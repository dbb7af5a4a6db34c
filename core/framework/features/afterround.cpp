/*
 * Holds back push payloads for the wallet's delay. Each timer takes the oldest payload instead of
 * its own: of pushes 1 and 2, the first is handled first, even if the second timer ends earlier.
 */
#include "afterround.h"

#include "app/app.h"
#include "app/push/coreparsers.h"
#include "foundation/delayed.h"

std::function<void(const Json &payload)> afterRound(App &app, QObject *owner,
                                                    std::function<void(const Json &payload)> handler)
{
    // Timers of the same length may end in any order.
    const auto waiting = std::make_shared<QList<Json>>();
    return [&app, owner, handler = std::move(handler), waiting](const Json &payload) {
        waiting->append(payload);
        delayAction(owner, [handler, waiting] { handler(waiting->takeFirst()); }, app.get<CoreParsers>().delays.wallet);
    };
}
