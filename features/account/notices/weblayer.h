#pragma once

#include "app/app.h"

#include <QUrl>

/// Shows a page of the web within the app. The page can do nothing but close it.
class WebLayer : public QObject
{
    Q_OBJECT
    APP_SINGLETON(WebLayer)

public:
    explicit WebLayer(App &app) : m_app(app) { }

    Q_INVOKABLE void triggerWebOffer(const QString &url);
    Q_INVOKABLE bool mayLoad(const QString &url) const;
    /// Of what a page has alerted.
    Q_INVOKABLE bool asksToClose(const QString &message) const;

private:
    App &m_app;
};
