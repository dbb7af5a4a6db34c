#pragma once

#include "app/session/session.h"

/// Shows the player what the start-up, the session, the requests and the data of a run have to say.
class Presenter : public QObject
{
public:
    explicit Presenter(App &app);

    struct Message {
        QStringList textKeys; // a line each
        QString code; // for the support
        QString reloadReason; // the run ends when the player has read it
        bool isLast = false; // nothing else may cover it
        QString picture = {}; // in the place of the one that goes with the first text
        QString details = {}; // a last line, as it stands
        QVariantMap replacements = {};
    };
    /// Ends when the player has read it. Messages wait for each other.
    QCoro::Task<> show(Message message);
    /// From now on whatever else fails is only logged: nothing may cover the login.
    QCoro::Task<> askToSignIn();

private:
    QCoro::Task<> loadTexts();

    App &m_app;
    std::optional<Later<>> m_lastRead;
    bool m_quiet = false;
};
