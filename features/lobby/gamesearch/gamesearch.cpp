#include "gamesearch.h"

#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"

#include <QCollator>

using namespace Qt::StringLiterals;

SearchEntry::SearchEntry(const Game &game)
    : slug(game.slug), name(game.title.toUpper()), plainName(name.normalized(QString::NormalizationForm_D))
{
    plainName.removeIf([](QChar letter) { return letter.isMark(); });
    plainName.replace(u'Ł', u'L');
}

QStringList matching(const QList<SearchEntry> &entries, const QString &text)
{
    const auto wanted = text.trimmed().toUpper(); // nobody sees a blank at the end
    QStringList slugs;
    for (const auto &entry : entries) {
        if (entry.name.contains(wanted) || entry.plainName.contains(wanted))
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
            m_byOrder += SearchEntry(*game);
    }
    if (m_byOrder.isEmpty()) { // the backend recommends none
        for (const auto &game : games.games())
            m_byOrder += SearchEntry(game);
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

/// A text that finds nothing wouldn't let it recommend anything either.
void GameSearch::recommend()
{
    if (m_found.isEmpty())
        m_text.clear();
    m_recommended = true;
    search();
}

void GameSearch::search()
{
    m_found = matching(m_recommended ? m_byOrder : m_byName, m_text);
    Q_EMIT found();
}
