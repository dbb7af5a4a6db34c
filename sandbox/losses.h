#pragma once

#include <QSet>
#include <QString>

namespace Backend {

struct Player;

/// Loses the first answer to each deed, as a line does that breaks after the backend has booked. A client that sends
/// such a request again by itself, and is booked once more, makes its player pay twice.
class Losses
{
public:
    /// What is saved of the player, but for moments and carts.
    static QByteArray stateOf(const Player &player);

    struct Finding {
        bool losesAnswer = false;
        bool isTwice = false;
    };
    /// The request has been answered, and the player was saved so before.
    Finding look(const Player &player, const QString &path, const QString &body, const QByteArray &before);

private:
    QSet<QString> m_paths; // of which one was lost
    QString m_lost; // the request, until something else is asked: a second tap comes after a look at how things stand
};

} // namespace Backend
