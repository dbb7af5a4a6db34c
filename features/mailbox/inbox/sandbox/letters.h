#pragma once

#include "sandbox/server.h"

namespace Backend::InboxPart {

struct Letter {
    qint64 id = 0;
    bool broadcast = false;
    QString type;
    bool large = false;
    bool pinned = false;
    Json look; // the template
    QString action;
    Rewards rewards;
    // Milliseconds; 0: not so.
    qint64 sent = 0;
    qint64 expires = 0;
    qint64 read = 0;
    qint64 collected = 0;
    SAVED(id, broadcast, type, large, pinned, look, action, rewards, sent, expires, read, collected)

    const char *kind() const { return broadcast ? "broadcast" : "message"; }
    Json toJson() const;
};

/// English is the fallback.
Json inThreeLanguages(const char *english, const char *german, const char *polish);

/// "welcome", "refund", "news", "fair", "offer", "long", "system", "gift" or "prize", as if sent now.
Letter letterOf(Server &server, const Player &player, const Name &sample);
/// With texts in the fallback language alone, and a button that runs this action.
Letter letterWithAction(Server &server, const QString &title, const QString &action);

} // namespace Backend::InboxPart
