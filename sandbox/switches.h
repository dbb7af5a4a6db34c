#pragma once

#include "foundation/json.h"

#include <QList>

namespace Backend {

/// What people turn on the sandbox's page, and tests by POST /sandbox/switch {"name":"play.answer","value":"slow"}.
///
/// A name has two parts, "play.answer": the page groups the switches by the first.
class Switches
{
public:
    using Changed = std::function<void(const QString &value)>;

    /// The first choice stands until another is made.
    void choice(const QString &name, const QString &title, const QStringList &choices, Changed changed = {});
    void toggle(const QString &name, const QString &title, bool on, std::function<void(bool)> changed = {});
    void button(const QString &name, const QString &title, std::function<void()> pressed);

    QString value(const QString &name) const;
    bool isOn(const QString &name) const { return value(name) == QStringLiteral("on"); }

    /// False when there is no such switch or choice.
    bool turn(const QString &name, const QString &value);
    Json toJson() const;

private:
    struct Switch {
        QString name;
        QString title;
        QStringList choices; // none: a button
        QString value;
        Changed changed;
    };
    QList<Switch> m_switches;
};

} // namespace Backend
