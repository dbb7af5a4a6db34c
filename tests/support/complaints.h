#pragma once

#include <QStringList>

/// Listens to the log, as long as it lives, for what no player's client may say: messages of QML, missing texts and
/// pictures, and errors of the sandbox. Prints and warnings are left out of the output unless CASINO_LOG is set.
class Complaints
{
public:
    Complaints();
    ~Complaints();
    Q_DISABLE_COPY_MOVE(Complaints)

    /// The complaints since the last time.
    QStringList take();

private:
    QtMessageHandler m_before;
};
