#pragma once

#include "app/backend/api.h"
#include "framework/scenes/playersplace.h"
#include "records/reward.h"

#include <QQuickItem>

#include <any>

/// How an action of the player has ended. A flag, a reply and a list of rewards turn into one by themselves.
struct Outcome {
    enum class End { Done, Failed, Cancelled };

    Outcome() = default;
    Outcome(std::same_as<bool> auto done) : end(done ? End::Done : End::Failed) { }
    /// The answer to a call that was under way already belongs to who has made that.
    Outcome(const Reply &reply);
    /// Done, and they fly to where they are kept.
    Outcome(QList<SerializedReward> won) : end(End::Done), rewards(std::move(won)) { }

    /// With a line of its own in the place of "That didn't work".
    static Outcome failed(const QString &textKey);
    /// The player has withdrawn or has been told already: nothing is said.
    static Outcome cancelled();
    /// What the player has asked for: it opens where he asked for it, and nowhere else.
    static Outcome leadsTo(const QString &overlay, const QVariantMap &parameter = {});
    /// What he has won or bought: at once where he still is, else in its turn. It is never lost.
    static Outcome presents(const QString &popup, const QVariantMap &parameter = {});

    End end = End::Failed;
    QString textKey;
    QList<SerializedReward> rewards;
    std::optional<SceneRequest> next;

    // What settle() reads of a reply
    bool mayBeBooked = false; // an answer was lost
    bool isLost = false; // it was this one: the backend may book it yet
    bool overtaken = false;
    std::function<void()> takeAfterAll;
    std::shared_ptr<bool> doubt;
    std::shared_ptr<OpenEnd> openEnd;
};

/// Something that the player does, such as collecting or buying: it runs once at a time, and says when it failed.
///
///     Q_INVOKABLE void collect(int day) { m_collecting->run(&Calendar::collectDay, this, day); }
///     DefaultButton { follows: Calendar.collecting; onClicked: Calendar.collect(day) }
///
/// It belongs to a feature, not to a screen, so it goes on when that closes.
class Action : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A feature has it.")
    Q_PROPERTY(bool busy READ isBusy NOTIFY changed)
    /// The button that began it; null when there was none, or it has gone.
    Q_PROPERTY(QQuickItem *origin READ origin NOTIFY changed)

public:
    using Work = std::function<QCoro::Task<Outcome>()>;

    Action(App &app, QObject *parent) : QObject(parent), m_app(app) { }

    /// Calls the function with the arguments, unless the last call is still under way.
    template <class Function, class... Arguments>
    void run(Function function, Arguments... arguments)
    {
        if (!m_busy)
            start(perform(std::bind_front(std::move(function), std::move(arguments)...)));
    }
    /// For what only opens a screen, and never for what pays, buys or collects: there the last tap counts. While a call
    /// is under way it waits for its turn, and that one opens nothing any more.
    template <class Function, class... Arguments>
    void open(Function function, Arguments... arguments)
    {
        std::tuple call(function, arguments...);
        const auto *last = std::any_cast<decltype(call)>(&m_lastOpened);
        const bool isSame = last && *last == call;
        m_lastOpened = std::move(call);
        openInTurn(std::bind_front(std::move(function), std::move(arguments)...), isSame);
    }

    bool isBusy() const { return m_busy; }
    QQuickItem *origin() const { return m_origin; }
    /// The next run comes from this item: what is won flies from there. Buttons that follow the action say so.
    Q_INVOKABLE void startsAt(QQuickItem *item);

Q_SIGNALS:
    void changed();
    void succeeded();
    void failed();

private:
    struct Wish {
        Work work;
        PlayersPlace place;
    };

    void openInTurn(Work work, bool isSame);
    QCoro::Task<> perform(Work work);
    void finish(const Outcome &outcome, bool isLeft);
    void show(const SceneRequest &next, bool isLeft) const;

    App &m_app;
    bool m_busy = false;
    std::optional<PlayersPlace> m_place; // where the call that is under way was made
    std::any m_lastOpened; // a function and its arguments
    std::optional<Wish> m_next;
    QPointer<QQuickItem> m_origin;
    std::optional<QPointF> m_from; // in the window
};
