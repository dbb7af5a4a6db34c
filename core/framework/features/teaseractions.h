#pragma once

#include "app/app.h"

#include <QStringList>

/// What a click on a teaser does, by the name that the teaser or the backend gives it. The modules that own a place
/// to go to add its name.
class TeaserActions : public QObject
{
    Q_OBJECT
    APP_SINGLETON(TeaserActions)

public:
    using Action = std::function<void(const QStringList &parameters)>; // three of them

    explicit TeaserActions(App &app);

    void add(const QString &name, Action action) { m_actions.insert(name, std::move(action)); }
    /// Unknown names do nothing but warn.
    Q_INVOKABLE void run(const QString &name, QStringList parameters = {}) const;
    QStringList names() const { return m_actions.keys(); }

private:
    QHash<QString, Action> m_actions;
};
