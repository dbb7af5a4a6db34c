#include "gamesearch.h"

#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"

#include <QCollator>

using namespace Qt::StringLiterals;

/// As who has no accents on his keyboard types it.
static QString withoutAccents(const QString &name)
{
    auto plain = name.normalized(QString::NormalizationForm_D);
    plain.removeIf([](QChar letter) { return letter.isMark(); });
    return plain.replace(u'Ł', u'L');
}

QStringList matching(const QList<SearchEntry> &entries, const QString &text)
{
    const auto wanted = text.toUpper();
    QStringList slugs;
    for (const auto &entry : entries) {
        if (entry.name.contains(wanted) || withoutAccents(entry.name).contains(wanted))
            slugs += entry.slug;
    }
    return slugs;
}

void GameSearch::componentComplete()
{
    const auto &app = App::of(qmlEngine(this));
    connect(&app.get<GamesManager>(), &GamesManager::gamesChanged, this, &GameSearch::load);
    load();
}

void GameSearch::load()
{
    const auto &app = App::of(qmlEngine(this));
    const auto &games = app.get<GamesManager>();
    m_byOrder.clear();
    for (const auto &slug : app.get<Clusters>().games(u"all"_s)) {
        if (const auto *game = games.game(slug))
            m_byOrder += {slug, game->title.toUpper()};
    }
    if (m_byOrder.isEmpty()) { // the backend recommends none
        for (const auto &game : games.games())
            m_byOrder += {game.slug, game.title.toUpper()};
    }
    m_byName = m_byOrder;
    std::ranges::stable_sort(m_byName, QCollator(), &SearchEntry::name);
    search();
}

void GameSearch::setText(const QString &text)
{
    if (m_text == text && !m_recommended)
        return;
    m_text = text;
    m_recommended = false;
    search();
}

void GameSearch::recommend()
{
    m_recommended = true;
    search();
}

void GameSearch::search()
{
    m_found = matching(m_recommended ? m_byOrder : m_byName, m_text);
    Q_EMIT found();
}
