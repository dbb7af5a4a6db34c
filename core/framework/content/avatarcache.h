#pragma once

#include "app/app.h"
#include "records/avatardata.h"

/// The names, pictures and cosmetics of other players, for whom lists and chats bring only ids.
///
/// Ids asked for in one turn of the event loop go out in one request, and none is asked for twice at a time.
class AvatarCache : public QObject
{
    Q_OBJECT
public:
    /// By the player's id. Somebody whom the backend doesn't know has nothing but the id.
    using AvatarMap = QHash<QString, AvatarData>;

    explicit AvatarCache(App &app) : m_app(app), m_nextDone(app.scope()) { }

    /// Those whose request failed are missing.
    QCoro::Task<AvatarMap> load(QStringList ids);
    /// The same, but asks again for those who are known.
    QCoro::Task<AvatarMap> update(QStringList ids);
    /// Null when nobody has asked for this player yet.
    const AvatarData *find(const QString &id) const;
    /// Details that came another way.
    void addOrReplace(const AvatarData &avatar);

Q_SIGNALS:
    void changed(const QStringList &ids);

private:
    AvatarMap known(const QStringList &ids) const;
    Later<> request(const QString &id);
    QCoro::Task<> sendRequest();
    void store(AvatarData avatar);

    App &m_app;
    AvatarMap m_known;
    QHash<QString, Later<>> m_loading; // set when the request with this id has ended
    QStringList m_next; // go out together at the end of this turn
    Later<> m_nextDone;
};
