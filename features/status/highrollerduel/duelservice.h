#pragma once

#include "app/push/commandsocket.h"
#include "duelcourse.h"

/// The duel's own line to the backend. What the player wants goes out once; what comes in moves the duel on.
class DuelService : public CommandSocket
{
    Q_OBJECT
public:
    DuelService(App &app, const QString &url);

    static constexpr auto logTag = "event_duel";

    const Duel::Course &course() const { return m_course; }
    bool sendBetCommand(qint64 amount) { return ask(Json::object({{"type", "bet"}, {"data", amount}})); }
    bool sendCancelCommand() { return ask(Json::object({{"type", "cancel"}})); }
    bool sendCollectCommand() { return ask(Json::object({{"type", "collect"}})); }
    void leaveResult();
    /// The panel has closed: the next one begins with what the backend says then, and a loss is still shown.
    void reset();

protected:
    void onBinaryMessageReceived(const QString &event, const QList<QByteArray> &attachments) override;

private:
    Duel::Course m_course;
};
