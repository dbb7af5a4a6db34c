#include "server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

std::pair<QString, QString> nameAndValue(const QString &setting)
{
    return {setting.section(u'=', 0, 0), setting.section(u'=', 1)};
}

QString mistakeIn(const Switches &switches, const QString &setting)
{
    const auto [name, value] = nameAndValue(setting);
    if (switches.accepts(name, value))
        return {};
    if (const auto *known = switches.find(name))
        return u"The switch %1 is one of: %2"_s.arg(name, known->choices.join(u", "_s));
    QStringList names;
    for (const auto &one : switches.all())
        names += one.name;
    const auto alike = names.filter(name.section(u'.', 0, 0));
    return u"There is no switch \"%1\". There are: %2"_s.arg(name, (alike.isEmpty() ? names : alike).join(u", "_s));
}

} // namespace

Switches::Switch &Server::choice(const Name &name, const Name &title, const Names &choices,
                                 std::function<void(Player &, const QString &)> chosen)
{
    auto &added = switches.choice(name, title, choices, [this, chosen = std::move(chosen)](const QString &value) {
        if (auto *player = players.latest())
            chosen(*player, value);
    });
    added.needsPlayer = true;
    return added;
}

Switches::Switch &Server::button(const Name &name, const Name &title, std::function<void(Player &)> pressed)
{
    return choice(name, title, {},
                  [pressed = std::move(pressed)](Player &player, const QString &) { pressed(player); });
}

/// In their order: from the first one that needs a player on, they wait for his first request.
QString Server::turnAtStart(const QStringList &settings)
{
    for (const auto &setting : settings) {
        if (auto mistake = mistakeIn(switches, setting); !mistake.isEmpty())
            return mistake;
        const auto [name, value] = nameAndValue(setting);
        if (m_waitingSwitches.isEmpty() && !switches.find(name)->needsPlayer)
            switches.turn(name, value);
        else
            m_waitingSwitches += setting;
    }
    return {};
}

void Server::turnWaitingSwitches()
{
    m_holdsPushes = true;
    for (const auto &setting : std::exchange(m_waitingSwitches, {})) {
        const auto [name, value] = nameAndValue(setting);
        catchUp(*players.latest());
        switches.turn(name, value);
    }
    m_holdsPushes = false;
}

bool Server::deliverPushes()
{
    if (!m_heldPushes.isEmpty() && !isConnected(*players.latest()))
        return false;
    for (const auto &[message, userId] : std::exchange(m_heldPushes, {}))
        pushAsItIs(message, userId);
    return true;
}

} // namespace Backend
