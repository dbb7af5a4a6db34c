#pragma once

#include "app/session/heartbeat.h"
#include "basesocket.h"

#include <QElapsedTimer>

/// The push connection of the player: each message goes to the one handler of its channel.
class CasinoSocket : public BaseSocket
{
    Q_OBJECT
public:
    using Parser = std::function<void(const Json &message)>;

    /// After a break the features ask for what they have missed. A server that drops its clients again and again is in
    /// trouble already, so they ask all the more rarely the more often that happens.
    struct Pauses {
        std::chrono::milliseconds steady = std::chrono::seconds(5); // the line has to stand for so long
        std::chrono::milliseconds first = std::chrono::seconds(10); // from one time to the next; each is twice the last
        std::chrono::milliseconds longest = std::chrono::minutes(2);
        std::chrono::milliseconds calm = std::chrono::minutes(5); // without any, and they begin anew
    };
    Pauses pauses;

    explicit CasinoSocket(App &app);

    /// A channel is named by the scope, target and type of its messages: "suite_user_wallet", "_user_derby". Its first
    /// handler keeps it; false for any other.
    bool addParser(const QString &channel, Parser parser);
    void removeParser(const QString &channel);
    /// Messages of this type are taken from messageReceived(): nobody misses a handler of their channel.
    void expectType(const QString &type) { m_expectedTypes.insert(type); }

    /// The features know how things stand: from now on, what is pushed before the line stands is missed.
    void beginToMiss() { m_misses |= !isOnline(); }

    /// A handler that fails harms nobody else.
    void onMessageReceived(const Json &message) override;

Q_SIGNALS:
    /// Every message, also those that no handler wants.
    void messageReceived(const Json &message);
    /// The line stands again after a break, or at last, and has done so for some seconds. What was pushed meanwhile
    /// doesn't come any more.
    void returned();

protected:
    void onConnected() override;

private:
    void setAddress(const SocketConfig &config);
    void catchUp();

    App &m_app;
    QHash<QString, Parser> m_parsers;
    QSet<QString> m_expectedTypes;
    bool m_misses = false; // something, if it stands only later
    bool m_missed = false; // something, and hasn't caught up yet
    QTimer m_catchUp;
    QElapsedTimer m_lastCatchUp;
    std::chrono::milliseconds m_pause{};
};
