#pragma once

#include "app/app.h"

#include <QVariantMap>

/// A view that stands in somebody else's screen.
struct PlacedView {
    Q_GADGET
    QML_VALUE_TYPE(placedView)
    Q_PROPERTY(QString view MEMBER view)
    Q_PROPERTY(QVariantMap parameters MEMBER parameters)
    Q_PROPERTY(QString key READ key)
public:
    QString place; // "top bar", "shop cards"
    QString view; // its address
    int order = 100; // lower stands first
    QVariantMap parameters = {}; // properties of the view
    QString id = {}; // for places that ask for one view, and to tell two of one address apart
    bool operator==(const PlacedView &) const = default;

    QString key() const { return view + u'#' + id; }
};

/// The views that features put into screens which don't know them. A screen shows its share with a Place.
class Places : public QObject
{
    Q_OBJECT
public:
    explicit Places(App &) { }

    /// All views of one owner, in the place of its earlier ones. Features only override views().
    void set(const QString &owner, const QList<PlacedView> &views);
    QList<PlacedView> at(const QString &place) const;

Q_SIGNALS:
    void changed();

private:
    QMap<QString, QList<PlacedView>> m_views; // by owner, so that equal orders don't depend on who came first
};
