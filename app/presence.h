#pragma once

#include <QDateTime>
#include <QObject>

class App;
class DeepLinkManager;

/// Notices when the player leaves the app and comes back. After a long while the client starts anew: what it shows then
/// is old. Links wait for the player's return.
class Presence : public QObject
{
public:
    /// Who stays away for less finds everything as it was.
    explicit Presence(DeepLinkManager &links, std::chrono::milliseconds patience = std::chrono::minutes(10));

    /// The run that is shown from now on.
    void follow(App &app);

private:
    void leave();
    void comeBack();
    bool isStarted() const;

    DeepLinkManager &m_links;
    const std::chrono::milliseconds m_patience;
    App *m_app = nullptr;
    QDateTime m_leftAt = QDateTime::currentDateTimeUtc();
    bool m_wasSuspended = false;
};
