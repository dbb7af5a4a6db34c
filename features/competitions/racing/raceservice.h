#pragma once

#include "app/push/commandsocket.h"
#include "racemodel.h"

/// The line to the races' server. What the player wants goes out once; what comes in moves the race on.
class RaceService : public CommandSocket
{
    Q_OBJECT
    QML_ANONYMOUS
public:
    RaceService(App &app, const QString &url, const char *logTag);

    const Race::Model &model() const { return m_model; }
    // These are false when nothing went out.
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
    void collectSent();

protected:
    void onBinaryMessageReceived(const QString &event, const QList<QByteArray> &attachments) override;

private:
    App &m_app;
    const char *m_tag;
    Race::Model m_model;
    QTimer m_routine; // screens follow a busy race no more than ten times a second
};
