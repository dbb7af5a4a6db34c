#pragma once

#include "feature.h"

#include <QTimer>

/// All features of a run. Their order counts: the first one that answers to a name or a reward wins.
class FeatureList : public QObject
{
    Q_OBJECT
public:
    explicit FeatureList(App &app);

    template <class Feature>
    Feature &add()
    {
        auto &feature = m_app.add<Feature>();
        m_all += &feature;
        if (auto *teasers = m_app.find<TeaserManager>())
            teasers->add(&feature); // so that tiles stand in this order, whichever feature begins first
        return feature;
    }

    const QList<BaseFeature *> &all() const { return m_all; }
    /// One of them still waits for its first data.
    bool isAnyStarting() const { return std::ranges::any_of(m_all, &BaseFeature::isStarting); }
    BaseFeature *find(const QString &name) const;
    void open(const QString &name, const QStringList &parameters = {}) const;
    /// For letters and tiles, which may be older than what they lead to. True: it can't be opened, and the player reads
    /// why.
    bool explainClosed(const QString &name) const;

    /// At the start-up: begins all that are switched on, and waits for them, but not for ever. Events
    /// begin after that, and nobody waits for them.
    QCoro::Task<> initialize();

private:
    void refresh(const Heartbeat &heartbeat);
    void startEvents();
    void awaitNextEnd();

    App &m_app;
    QList<BaseFeature *> m_all;
    Heartbeat m_heartbeat;
    bool m_initialized = false;
    bool m_eventsStarted = false;
    QTimer m_nextEnd;
};
