#pragma once

#include "app/app.h"
#include "foundation/delayed.h"
#include "foundation/log.h"

class RecordCacheSignals : public QObject
{
    Q_OBJECT
Q_SIGNALS:
    /// Also when their request failed.
    void changed(const QStringList &ids);
};

/// What the backend knows of players, clubs and others for whom lists and chats bring only ids.
///
/// Ids asked for in one turn of the event loop go out in one request, and none is asked for twice at a time.
template <class Record>
class RecordCache : public RecordCacheSignals
{
public:
    using Map = QHash<QString, Record>; // by id

    explicit RecordCache(App &app) : m_app(app), m_nextDone(app.scope()) { }

    /// Records whose request failed are missing.
    QCoro::Task<Map> load(QStringList ids)
    {
        auto unknown = ids;
        unknown.removeIf([this](const QString &id) { return m_known.contains(id); });
        co_await update(unknown);
        co_return known(ids);
    }
    /// The same, but asks again for those that are known.
    QCoro::Task<Map> update(QStringList ids)
    {
        QList<Later<>> requests;
        for (const auto &id : ids) {
            if (!id.isEmpty())
                requests += request(id);
        }
        for (const auto &request : requests)
            co_await request;
        co_return known(ids);
    }
    /// For a view of one record: null while that isn't known, which it is asked for then. A backend that has just
    /// failed is left alone for a while, and asked for all that views have missed together.
    const Record *findOrLoad(const QString &id)
    {
        const auto *record = find(id);
        if (record || id.isEmpty())
            return record;
        if (!m_rests)
            start(load({id}));
        else if (!m_missed.contains(id))
            m_missed += id;
        return nullptr;
    }
    /// Lets the view look when the record of its id has come or changed, or the request for it has failed.
    void follow(QObject *view, std::function<QString()> id, std::function<void()> look)
    {
        connect(this, &RecordCacheSignals::changed, view, [=](const QStringList &ids) {
            if (ids.contains(id()))
                look();
        });
    }
    /// Null when nobody has asked for it yet.
    const Record *find(const QString &id) const
    {
        const auto known = m_known.constFind(id);
        return known == m_known.cend() ? nullptr : &*known;
    }

    std::chrono::milliseconds restAfterFailure = std::chrono::seconds(20);

protected:
    /// One for each id, also for those that the backend doesn't know; none at all when it failed.
    virtual QCoro::Task<Map> fetch(QStringList ids) = 0;
    App &app() const { return m_app; }
    void store(const Map &records)
    {
        m_known.insert(records);
        Q_EMIT changed(records.keys());
    }

private:
    Map known(const QStringList &ids) const
    {
        Map records;
        for (const auto &id : ids) {
            if (const auto *record = find(id))
                records[id] = *record;
        }
        return records;
    }
    Later<> request(const QString &id)
    {
        if (const auto underWay = m_loading.constFind(id); underWay != m_loading.cend())
            return *underWay;
        if (m_next.isEmpty()) {
            m_nextDone = Later<>(m_app.scope());
            QMetaObject::invokeMethod(this, [this] { start(sendRequest()); }, Qt::QueuedConnection);
        }
        m_next += id;
        m_loading.insert(id, m_nextDone);
        return m_nextDone;
    }
    QCoro::Task<> sendRequest()
    {
        const auto ids = std::exchange(m_next, {});
        const auto done = m_nextDone;
        const auto records = co_await fetch(ids);
        if (records.isEmpty()) {
            Log::error(QStringLiteral("The details behind %1 ids didn't come").arg(ids.size()));
            rest();
        }
        m_loading.removeIf([&](const auto &entry) { return ids.contains(entry.key()); });
        m_known.insert(records);
        Q_EMIT changed(ids);
        done.set();
    }
    void rest()
    {
        if (std::exchange(m_rests, true))
            return;
        const auto goOn = [this] {
            m_rests = false;
            start(load(std::exchange(m_missed, {})));
        };
        delayAction(this, goOn, restAfterFailure);
    }

    App &m_app;
    Map m_known;
    QHash<QString, Later<>> m_loading; // set when the request with this id has ended
    QStringList m_next; // go out together at the end of this turn
    Later<> m_nextDone;
    bool m_rests = false;
    QStringList m_missed; // by views, since the backend has failed
};
