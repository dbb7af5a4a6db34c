#pragma once

#include "app/app.h"

/// What a link asks the client to do: "app_cmd" names it, "app_cmd_param" says more. The modules that own a place to go
/// to add its name.
class AppCommands : public QObject
{
    Q_OBJECT
public:
    using Command = std::function<void(const QString &parameter)>;

    explicit AppCommands(App &app);

    void add(const QString &name, Command command) { m_commands.insert(name, std::move(command)); }
    QStringList names() const { return m_commands.keys(); }
    /// Unknown names do nothing but warn.
    void run(const QString &name, const QString &parameter) const;

private:
    void addGames();
    void addFeatures();

    App &m_app;
    QHash<QString, Command> m_commands;
};
