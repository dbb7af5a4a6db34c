#pragma once

#include "app/backend/api.h"

#include <QTimer>

/// What the profile has to tell, one line after the other.
class ProfileToasts : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The profile has it.")
    Q_PROPERTY(bool showing MEMBER m_showing NOTIFY changed)
    Q_PROPERTY(QString text READ text NOTIFY changed)
    Q_PROPERTY(bool isError READ isError NOTIFY changed)

public:
    ProfileToasts(App &app, QObject *parent);

    void show(const QString &message, bool isError, const std::function<void()> &onHide = {});
    void showFailure(const QString &textKey);
    /// In the backend's words, where it has given a reason.
    void showFailure(const Reply &reply, const std::function<void()> &onHide = {});

    /// Screens that show them say when they come and go. Without one, a failure gets the client's own banner.
    Q_INVOKABLE void addScreen() { ++m_screens; }
    Q_INVOKABLE void removeScreen();
    bool hasScreen() const { return m_screens > 0; }

    QString text() const { return m_toasts.value(0).message; }
    bool isError() const { return m_toasts.value(0).isError; }

Q_SIGNALS:
    void changed();

private:
    struct Line {
        QString message;
        bool isError = false;
        std::function<void()> onHide;
    };

    void setShowing(bool showing);
    void drop();

    App &m_app;
    QList<Line> m_toasts; // the first is in sight, or leaves
    QTimer m_timer;
    bool m_showing = false;
    int m_screens = 0;
};
