#pragma once

#include "app/push/basesocket.h"

/// The line to the server of a game that is played live beside a slot. The backend tells its address anew at each
/// opening, and the server the present state at each connection.
class LiveLine : public BaseSocket
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The feature has it.")
    /// Something has come since it was opened.
    Q_PROPERTY(bool live READ isLive NOTIFY changed)
    /// Nothing came in time, or there is no address: the player may try again.
    Q_PROPERTY(bool failed READ hasFailed NOTIFY changed)

public:
    /// The request answers with "socket", an object of "host" and "path".
    LiveLine(App &app, const char *addressRequest, const char *logTag);

    bool isLive() const { return m_live; }
    bool hasFailed() const { return m_failed; }
    /// The line has been opened, and nothing has come yet.
    bool isOpening() const { return m_patience.isActive(); }

    /// A fresh connection takes the place of the one there may be as soon as its address is known.
    Q_INVOKABLE void open();
    /// Nothing comes any more, also from what was on its way.
    void shut();
    /// For settle(): asks for the present state, and tells whether it came. Nobody needs it on a line that is shut: the
    /// next opening asks for it before anything can be done.
    QCoro::Task<bool> look();
    /// The owner has understood a state.
    void heard();
    /// The owner can't go on: the player may try again.
    void giveUp();

Q_SIGNALS:
    void changed();
    /// What a binary message brought, each part as it came.
    void received(const QList<QByteArray> &parts);

protected:
    void onConnected() override;
    void onBinaryMessageReceived(const QString &event, const QList<QByteArray> &parts) override;

private:
    QCoro::Task<> locate();
    void set(bool live, bool failed);

    App &m_app;
    const char *m_request;
    bool m_wanted = false;
    bool m_locating = false;
    bool m_live = false;
    bool m_failed = false;
    QTimer m_patience;
};
