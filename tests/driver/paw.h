#pragma once

#include "tests/support/sight.h"

#include <QRandomGenerator>

#include <chrono>
#include <functional>

/// The monkey's: it touches whatever a window shows, and writes down what it does in the words of a road. It knows no
/// feature.
class Paw
{
public:
    /// Lets the client run for a while.
    using Wait = std::function<void(std::chrono::milliseconds)>;

    Paw(quint32 seed, Wait wait) : m_dice(seed), m_wait(std::move(wait)) { }

    /// Of two things the one that it has touched less. Tells its name.
    QString touch(QQuickWindow &window);
    /// Right across, as a pack is cut open or a pane put aside.
    void swipe(QQuickWindow &window);
    void scroll(QQuickWindow &window);
    void goBack(QQuickWindow &window);

    QRandomGenerator &dice() { return m_dice; }
    template <class List>
    auto anyOf(const List &list)
    {
        return list[m_dice.bounded(int(list.size()))];
    }
    int touches() const { return m_touches; }

    /// At once, for a crash leaves no time.
    static void tell(const QString &deed) { std::fprintf(stderr, "  %s\n", qUtf8Printable(deed)); }

private:
    QRandomGenerator m_dice;
    const Wait m_wait;
    QHash<QString, int> m_touched; // by scene and name
    int m_touches = 0;
};
