#pragma once

#include "app/push/basesocket.h"
#include "racemodel.h"

#include <QTimer>

/// The line to the races' server. What the player wants goes out once; what comes in moves the race on.
class RaceService : public BaseSocket
{
    Q_OBJECT
    QML_ANONYMOUS
public:
    RaceService(App &app, const QString &url, const char *logTag);

    const Race::Model &model() const { return m_model; }
    /// A command waits for its answer: no other one goes out before, unless the server keeps silent.
    bool isAsking() const { return m_asking; }

    void sendInfoCommand() { sendCommand(Json::object({{"type", "info"}})); }
    // These are false when nothing went out: the line is down, or another one is on its way.
    bool sendOptInCommand() { return ask(Json::object({{"type", "optin"}})); }
    bool sendBetCommand(bool withWager)
    {
        return ask(Json::object({{"type", "bet"}, {"data", withWager ? "" : "free"}}));
    }
    bool sendCancelCommand() { return ask(Json::object({{"type", "cancel"}})); }
    bool sendCollectCommand();
    /// Closes the line; the next one begins with what the backend says then.
    void reset();

Q_SIGNALS:
    void news(Race::News news);
    /// Screens follow it, so a busy race tells them no more than ten times a second.
    void changed();
    void collectSent();

protected:
    void onConnected() override;
    void onBinaryMessageReceived(const QString &event, const QList<QByteArray> &attachments) override;

private:
    bool ask(const Json &command);
    void setAsking(bool asking);

    App &m_app;
    const char *m_tag;
    Race::Model m_model;
    bool m_asking = false;
    QTimer m_routine;
    QTimer m_patience;
};
