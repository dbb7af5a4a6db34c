#include "players.h"

#include "foundation/records.h"

#include <QDir>
#include <QUuid>

#include <cstdio>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr int sessionsKept = 5;

template <class Matches>
Player *findPlayer(std::deque<Player> &players, Matches matches)
{
    const auto found = std::ranges::find_if(players, matches);
    return found == players.end() ? nullptr : &*found;
}

} // namespace

Players::Players(const QString &folder)
{
    if (folder.isEmpty())
        return;
    QDir().mkpath(folder);
    m_file = folder + u"/players.json"_s;
    load();
}

void Players::load()
{
    QFile file(m_file);
    if (!file.open(QFile::ReadOnly))
        return;
    m_saved = file.readAll();
    const auto json = Json::parse(m_saved);
    if (!json.isObject()) {
        QFile::remove(m_file + u".unreadable"_s);
        file.rename(m_file + u".unreadable"_s);
        return;
    }
    for (const auto &player : json["players"])
        m_players.emplace_back(Records::read<Player>(player)).shelf.load(player["shelf"]);
    house.load(json["house"]);
    common = json["common"];
    if (!m_players.empty())
        m_latest = &m_players.back();
}

/// Not with QSaveFile, which waits for the disk: this has to outlive the client, not the machine, and every answer
/// waits for it.
static bool replaceFile(const QString &path, const QByteArray &text)
{
    const QString next = path + u".next"_s;
    QFile file(next);
    const bool written = file.open(QFile::WriteOnly) && file.write(text) == text.size() && file.flush();
    file.close();
    return written && std::rename(QFile::encodeName(next).constData(), QFile::encodeName(path).constData()) == 0;
}

void Players::save(bool thoroughly)
{
    if (m_file.isEmpty())
        return;
    QByteArray text = "{\"players\":[";
    for (const auto &player : m_players) {
        if (&player != &m_players.front())
            text += ',';
        text += Records::write(player).toJson().chopped(1) + ",\"shelf\":" + player.shelf.toText(thoroughly) + '}';
    }
    text += ']';
    if (common)
        text += ",\"common\":" + common.toJson();
    text += ",\"house\":" + house.toText(true) + '}';
    if (text == m_saved)
        return;
    if (replaceFile(m_file, text))
        m_saved = text;
    else
        qWarning("The sandbox can't keep its players in %s", qPrintable(m_file));
}

Player *Players::bySession(const QString &session)
{
    return findPlayer(m_players, [&](const Player &player) { return player.sessions.contains(session); });
}

Player *Players::byKey(const QString &key)
{
    return findPlayer(m_players, [&](const Player &player) { return player.keys.contains(key); });
}

Player *Players::byEmail(const QString &email)
{
    return email.isEmpty() ? nullptr : findPlayer(m_players, [&](const Player &player) {
        return player.email.compare(email, Qt::CaseInsensitive) == 0;
    });
}

Player *Players::byId(const QString &id)
{
    return findPlayer(m_players, [&](const Player &player) { return player.id == id; });
}

Player &Players::add(Player player)
{
    player.id = u"u-"_s + QString::number(1000 + m_players.size() + 1);
    m_latest = &m_players.emplace_back(std::move(player));
    return *m_latest;
}

QString Players::openSession(Player &player)
{
    player.sessions += QUuid::createUuid().toString(QUuid::Id128);
    while (player.sessions.size() > sessionsKept)
        player.sessions.removeFirst();
    seen(player);
    return player.sessions.last();
}

void Players::endSessions()
{
    for (auto &player : m_players)
        player.sessions.clear();
}

} // namespace Backend
