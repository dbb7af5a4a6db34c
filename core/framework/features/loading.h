#pragma once

#include "foundation/scope.h"

#include <QtQml/qqmlregistration.h>

#include <functional>

/// How it stands with the data of a screen. The function that fetches them tells whether they came.
///
///     Q_INVOKABLE void showRanking() { m_ranking->run(&League::loadRanking, this); }
class Loading : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A feature has it.")
    Q_PROPERTY(Loading::State state READ state NOTIFY stateChanged)

public:
    enum class State { Loading, Ready, Empty, Failed };
    Q_ENUM(State)
    using Fetch = std::function<QCoro::Task<bool>()>;

    explicit Loading(QObject *parent = nullptr, std::function<bool()> isEmpty = {});

    /// Fetches the data, unless that is under way. Those that are there stay in sight, also when no newer ones come.
    template <class Function, class... Arguments>
    void run(Function function, Arguments... arguments)
    {
        if (m_running)
            return;
        m_fetch = std::bind_front(std::move(function), std::move(arguments)...);
        retry();
    }
    /// Fetches other data in their place, as for another tab. A late answer never has the last word.
    template <class Function, class... Arguments>
    void replace(Function function, Arguments... arguments)
    {
        m_fetch = std::bind_front(std::move(function), std::move(arguments)...);
        m_outdated = true;
        m_loaded = false;
        retry();
    }
    Q_INVOKABLE void retry();

    State state() const { return m_state; }
    /// The data have changed in another way: they may be empty now, or no longer.
    void update();

Q_SIGNALS:
    void stateChanged();

private:
    QCoro::Task<> fetch();

    const std::function<bool()> m_isEmpty;
    Fetch m_fetch;
    State m_state = State::Loading;
    bool m_running = false;
    bool m_outdated = false; // what is on its way is no longer wanted
    bool m_loaded = false;
};
