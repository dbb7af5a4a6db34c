#pragma once

#include "framework/features/teasers.h"

/// Who may stand in a slot of the bars.
struct TeaserSlotConfig {
    QString name;
    QStringList featureOrder;
    bool fillEvents = false; // all other events follow those that are named
    bool fillFeatures = false; // and then all other features
    bool lobbyOnly = false;
};

enum class SlotScene { Lobby, Game };

/// The bar teaser of each slot that has one, by the slot's name. The slots choose in their order, and nobody wins two.
/// Tiles at the broken addresses don't count.
QMap<QString, Teaser> slotWinners(const QList<TeaserSlotConfig> &configs, const QList<const TeaserSource *> &sources,
                                  SlotScene scene, const QStringList &broken = {});

/// What the slots of the bars show now, by their names.
class TeaserSlots : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QVariantMap inLobby MEMBER m_inLobby NOTIFY changed)
    Q_PROPERTY(QVariantMap inGame MEMBER m_inGame NOTIFY changed)

public:
    explicit TeaserSlots(App &app);
    static TeaserSlots *create(QQmlEngine *engine, QJSEngine *) { return new TeaserSlots(App::of(engine)); }

    /// The tile at that address can't be loaded: the next candidate takes its place.
    Q_INVOKABLE void drop(const QString &view);

Q_SIGNALS:
    void changed();

private:
    QList<const TeaserSource *> sources() const;
    void update();

    App &m_app;
    QList<TeaserSlotConfig> m_configs;
    QStringList m_broken;
    QVariantMap m_inLobby;
    QVariantMap m_inGame;
};
