#pragma once

#include "app/push/basesocket.h"
#include "duelcourse.h"

#include <QTimer>

/// The duel's own line to the backend. What the player wants goes out once; what comes in moves the duel on.
class DuelService : public BaseSocket
{
    Q_OBJECT
public:
    DuelService(App &app, const QString &url);

    static constexpr auto logTag = "event_duel";

    const Duel::Course &course() const { return m_course; }
    /// A command is on its way: no other one goes out before its answer, unless the server keeps silent.
    bool isAsking() const { return m_asking; }

    bool sendBetCommand(qint64 amount) { return ask(Json::object({{"type", "bet"}, {"data", amount}})); }
    bool sendCancelCommand() { return ask(Json::object({{"type", "cancel"}})); }
    bool sendCollectCommand() { return ask(Json::object({{"type", "collect"}})); }
    void leaveResult();
    /// The panel has closed: the next one begins with what the backend says then.
    void reset();

Q_SIGNALS:
    void changed();

protected:
    void onConnected() override;
    void onBinaryMessageReceived(const QString &event, const QList<QByteArray> &attachments) override;

private:
    bool ask(const Json &command);
    void setAsking(bool asking);
    void sendInfoCommand() { sendCommand(Json::object({{"type", "info"}})); }

    Duel::Course m_course;
    bool m_asking = false;
    QTimer m_patience;
};
