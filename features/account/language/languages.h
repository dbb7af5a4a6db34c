#pragma once

#include "app/app.h"

/// The selected one first, supported or not, then each of the others once, by its name.
QStringList orderLanguages(QStringList supported, const QString &selected, const QLocale &reader,
                           const std::function<QString(const QString &)> &nameOf);

/// The languages that can be chosen, as long locales such as "de_DE".
class Languages : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Languages)

public:
    explicit Languages(App &app) : m_app(app) { }

    /// Without a selected one the app's own comes first.
    Q_INVOKABLE QStringList beginningWith(const QVariant &selected) const;

private:
    App &m_app;
};
