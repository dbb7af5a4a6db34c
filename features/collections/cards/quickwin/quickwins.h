#pragma once

#include "features/collections/cards/symbols.h"

/// The little slot that spare cards feed. Every spin wins one of its prizes.
class QuickWins : public QObject
{
    Q_OBJECT
    APP_SINGLETON(QuickWins)
    /// What the last spin has won.
    Q_PROPERTY(QVariant prize READ prize NOTIFY changed)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(Action *spinning MEMBER m_spinning CONSTANT)
    Q_PROPERTY(Action *winning MEMBER m_winning CONSTANT)

public:
    explicit QuickWins(App &app);

    Q_INVOKABLE void loadPrizes() { m_loading->run(&QuickWins::load, this); }
    /// So many prizes as they come by.
    Q_INVOKABLE QVariantList reel(int count) const;
    Q_INVOKABLE void spin() { m_spinning->run(&QuickWins::draw, this); }
    Q_INVOKABLE void collect() { m_winning->run(&QuickWins::book, this); }
    QVariant prize() const;

Q_SIGNALS:
    void changed();
    /// Other prizes are on the reel from now on.
    void restocked();

private:
    QCoro::Task<bool> load();
    QCoro::Task<Outcome> draw();
    QCoro::Task<Outcome> book();

    App &m_app;
    Symbols &m_symbols;
    QList<SerializedReward> m_prizes;
    Loading *const m_loading;
    Action *const m_spinning;
    Action *const m_winning;
};
