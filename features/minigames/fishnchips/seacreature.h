#pragma once

#include <QAbstractListModel>
#include <QPointF>
#include <QtQml/qqmlregistration.h>

/// Something that is drawn in the sea: a fish, the shark, a bubble. Places are in units of the panel.
class SeaCreature : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The sea has it.")
    Q_PROPERTY(double x READ x NOTIFY moved)
    Q_PROPERTY(double y READ y NOTIFY moved)
    /// The creature looks to the right.
    Q_PROPERTY(bool right MEMBER right NOTIFY moved)
    Q_PROPERTY(double opacity MEMBER opacity NOTIFY moved)
    /// From 0; a fish that has swum out of sight comes back as another one.
    Q_PROPERTY(int kind MEMBER kind NOTIFY changed)
    /// A share of its full size.
    Q_PROPERTY(double size MEMBER size NOTIFY changed)
    /// Small and pale, behind the others.
    Q_PROPERTY(bool far MEMBER far NOTIFY changed)
    /// How it hangs, in degrees, and whether it struggles.
    Q_PROPERTY(double turn MEMBER turn NOTIFY changed)
    Q_PROPERTY(bool wriggles MEMBER wriggles NOTIFY changed)
    Q_PROPERTY(bool leaving READ isLeaving NOTIFY changed)

public:
    enum State { Swimming, ToHook, OnHook, Leaving, Attacking, Biting };

    using QObject::QObject;

    double x() const { return place.x() * unit; }
    double y() const { return place.y() * unit; }
    bool isLeaving() const { return state == Leaving; }

    /// Of the panel, in one of depth. The sea itself reckons in depth alone.
    static constexpr double unit = .6;

    State state = Swimming;
    QPointF place;
    bool right = true;
    double opacity = 1;
    int kind = 0;
    double size = 1;
    bool far = false;
    double turn = 0;
    bool wriggles = false;
    double speed = 100; // a second
    int slot = -1; // on the hook
    int pause = 0; // steps that it still rests
    int rested = 0; // steps until it may rest again
    double drift = 0; // up and down, a step
    double wantedDrift = 0;
    double left = 0; // seconds that it stays

Q_SIGNALS:
    void moved();
    void changed();
};

/// The creatures that come and go, for a Repeater.
class SeaCreatures : public QAbstractListModel
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    using QAbstractListModel::QAbstractListModel;

    const QList<SeaCreature *> &all() const { return m_all; }
    void add(SeaCreature *creature);
    /// The creature belongs to the caller then.
    SeaCreature *take(SeaCreature *creature);
    void remove(SeaCreature *creature) { take(creature)->deleteLater(); }
    void clear();

    int rowCount(const QModelIndex &parent = {}) const override { return parent.isValid() ? 0 : int(m_all.size()); }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "creature"}}; }

private:
    QList<SeaCreature *> m_all;
};
