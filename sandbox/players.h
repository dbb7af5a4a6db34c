#pragma once

#include "player.h"

#include <deque>

namespace Backend {

/// Everyone who ever signed in. With a folder they are kept in one small file there.
class Players
{
public:
    explicit Players(const QString &folder);

    Player *bySession(const QString &session);
    Player *byKey(const QString &key);
    Player *byEmail(const QString &email);
    Player *byId(const QString &id);
    /// Who was seen last: whom the buttons of the sandbox's page mean.
    Player *latest() { return m_latest; }
    void seen(Player &player) { m_latest = &player; }
    std::deque<Player> &all() { return m_players; }

    Player &add(Player player);
    /// A new session id of this player.
    QString openSession(Player &player);
    void endSessions();

    /// What parts of the backend keep that belongs to no player.
    Json common;
    Shelf house;

    /// Writes what has changed since the last time. Before each answer that is what the parts have asked for since
    /// then; now and then they are all looked through.
    void save(bool thoroughly = false);

private:
    void load();

    QString m_file;
    QByteArray m_saved;
    std::deque<Player> m_players; // keeps its elements in place
    Player *m_latest = nullptr;
};

} // namespace Backend
