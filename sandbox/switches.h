#pragma once

#include "wire.h"

#include <QHash>

namespace Backend {

/// What people turn on the sandbox's page or with --switch, and tests by
/// POST /sandbox/switch {"name":"play.answer","value":"slow"}.
class Switches
{
public:
    using Changed = std::function<void(const QString &value)>;
    struct Switch {
        QString name;
        QString title;
        QString part; // its fold on the page
        QStringList choices; // none: a button
        QString value;
        Changed changed;
        bool free = false; // takes any text, the choices are examples
        bool needsPlayer = false;
        bool disruptive = false; // breaks the line, the session or the account on purpose
    };

    /// The first choice stands until another is made. What is returned is valid until the next switch is added.
    Switch &choice(const Name &name, const Name &title, const Names &choices, Changed changed = {});
    Switch &field(const Name &name, const Name &title, const Names &examples, Changed changed = {});
    Switch &toggle(const Name &name, const Name &title, bool on, std::function<void(bool)> changed = {});
    Switch &button(const Name &name, const Name &title, std::function<void()> pressed);

    /// The switches from now on belong to this feature. Without one they fold by their names up to the dot.
    void beginPart(const Name &part) { m_part = part; }

    QString value(const Name &name) const;
    bool is(const Name &name, const Name &choice) const { return value(name) == choice; }
    bool isOn(const Name &name) const { return is(name, "on"); }

    const QList<Switch> &all() const { return m_switches; }
    const Switch *find(const Name &name) const;
    bool accepts(const Name &name, const Name &value) const;
    /// False when there is no such switch or choice.
    bool turn(const Name &name, const Name &value = {});
    Json toJson() const;

private:
    QList<Switch> m_switches;
    QHash<QString, qsizetype> m_places;
    QString m_part;
};

} // namespace Backend
