#pragma once

#include "foundation/json.h"
#include "http.h"

namespace Backend {

/// What the next requests of a path meet in place of the usual answer.
struct Script {
    QString path; // "*" for any
    int times = 1;
    Json answer; // in place of the usual one
    Json change; // members to change in the usual one; null takes one away
    QString text; // sent as it stands, a web page for instance
    int status = 200; // of HTTP
    Journey journey;

    static Script from(const Json &json);
    Reply applyTo(Reply usual) const;
};

class Scripts
{
public:
    void add(Script script) { m_scripts += std::move(script); }
    void clear() { m_scripts.clear(); }
    /// The first one for this path, which counts as used. Without a path there is none.
    Script take(const QString &path);

private:
    QList<Script> m_scripts;
};

/// The text of an answer, with the envelope that it has to have.
QByteArray inEnvelope(const Json &payload);

} // namespace Backend
