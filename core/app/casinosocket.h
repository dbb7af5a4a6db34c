#pragma once

#include "app.h"
#include "foundation/json.h"

/// The push connection of the player: each message goes to the one handler of its channel.
class CasinoSocket
{
public:
    explicit CasinoSocket(App &) { }

    /// The first handler of a channel keeps it.
    void addParser(const QString &channel, std::function<void(const Json &message)> parser)
    {
        if (!m_parsers.contains(channel))
            m_parsers.insert(channel, std::move(parser));
    }
    void removeParser(const QString &channel) { m_parsers.remove(channel); }
    void connect() { }

private:
    QHash<QString, std::function<void(const Json &)>> m_parsers;
};
