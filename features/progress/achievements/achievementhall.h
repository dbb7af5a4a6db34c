#pragma once

#include "achievementstore.h"
#include "app/app.h"
#include "framework/features/loading.h"

/// Where the player is in the hall of achievements, and what the list there shows.
class AchievementHall : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Achievements has it.")
    /// "main", "general", "games-general", "features" or "games-specific".
    Q_PROPERTY(QString view MEMBER m_view NOTIFY changed)
    /// A category was chosen among those of the view.
    Q_PROPERTY(bool inside READ isInside NOTIFY changed)
    /// The view shows its categories; else, achievements.
    Q_PROPERTY(bool hasTiles READ hasTiles NOTIFY changed)
    Q_PROPERTY(AchievementCategory category READ category NOTIFY changed)
    Q_PROPERTY(QList<Achievement> cards MEMBER m_cards NOTIFY changed)
    Q_PROPERTY(QList<AchievementCategory> tiles MEMBER m_tiles NOTIFY changed)
    Q_PROPERTY(Loading *list MEMBER m_list CONSTANT)
    /// In the order in which they were chosen; their words are "notstarted", "inprogress", "available", "unlocked".
    Q_PROPERTY(QList<int> filters READ filters WRITE setFilters NOTIFY changed)
    /// How many of the list each of the four would leave.
    Q_PROPERTY(QList<int> counts MEMBER m_counts NOTIFY changed)
    Q_PROPERTY(int sort READ sort WRITE setSort NOTIFY changed)

public:
    AchievementHall(App &app, AchievementStore &store, QObject *parent);

    void enter(const Achievement &target);
    void leave();
    /// The view that is shown goes back to its categories.
    Q_INVOKABLE void show(const QString &category);
    Q_INVOKABLE void choose(const QString &category);
    Q_INVOKABLE void goBack() { go(m_view, {}); }
    /// The store has changed: what is shown changes with it, but stays where it is.
    void renew();

    bool isInside() const { return !m_category.isEmpty(); }
    bool hasTiles() const;
    AchievementCategory category() const;
    const QList<int> &filters() const { return m_filters; }
    void setFilters(const QList<int> &filters);
    Q_INVOKABLE void removeFilter(int filter);
    int sort() const { return int(m_sort); }
    void setSort(int sort);

Q_SIGNALS:
    void changed();
    /// The list has been made anew, and is seen from its beginning.
    void arranged();
    /// The store has learned something.
    void storeChanged();

private:
    QString slug() const { return isInside() ? m_category : m_view; }
    void go(const QString &view, const QString &category);
    void refresh();
    void resetFilters();
    QCoro::Task<bool> loadList(QString slug, bool tiles);
    void enterTarget();
    template <class Entry, class NameOf>
    QList<Entry> arranged(QList<Entry> entries, const NameOf &nameOf);

    App &m_app;
    AchievementStore &m_store;
    Loading *const m_list;
    QString m_view = QStringLiteral("main");
    QString m_category;
    std::optional<Achievement> m_target; // whose category opens as soon as it is known
    QList<int> m_filters;
    AchievementSort m_sort = AchievementSort::Default;
    QList<Achievement> m_cards;
    QList<AchievementCategory> m_tiles;
    QList<int> m_counts = QList<int>(4);
};
