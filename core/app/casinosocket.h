#pragma once

#include "app.h"
#include "foundation/json.h"

/// The push connection of the player: each message goes to the one handler of its channel.
class CasinoSocket : public QObject
{
    Q_OBJECT
public:
    using Parser = std::function<void(const Json &message)>;

    explicit CasinoSocket(App &) { }

    /// A channel is named by the scope, target and type of its messages: "suite_user_wallet", "_user_derby". Its first
    /// handler keeps it.
    void addParser(const QString &channel, Parser parser);
    void removeParser(const QString &channel);

    void connect() { }

    /// What the connection brings. A handler that fails harms nobody else.
    void receive(const Json &message);

Q_SIGNALS:
    /// Every message, also those that no handler wants.
    void messageReceived(const Json &message);

private:
    QHash<QString, Parser> m_parsers;
};
