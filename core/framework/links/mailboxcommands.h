#pragma once

#include "app/app.h"
#include "foundation/json.h"

/// What the button of a message does, by the name of its action. Where "open-feature-or-event" leads stands under
/// "links" in config/features.json, so that no feature has to be known here.
class MailboxCommands : public QObject
{
    Q_OBJECT
public:
    explicit MailboxCommands(App &app);

    /// Unknown names do nothing but warn.
    void run(const QString &name, const Json &parameters) const;
    QStringList allActionKeys() const { return m_actions.keys(); }

private:
    void openFeatureOrEvent(const Json &parameters) const;
    void startLastGameWithEvent(const QString &feature) const;
    void closeMailbox() const;

    App &m_app;
    QMap<QString, std::function<void(const Json &parameters)>> m_actions;
};

/// A full address that leads out of the device.
bool isOutsideLink(const QUrl &url);

/// Each row of the links whose feature this client doesn't have, as "row: feature".
QStringList linksWithoutFeature(const App &app);
