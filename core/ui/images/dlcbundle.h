#pragma once

#include "assets/content/datapack.h"

#include <QObject>
#include <QVariantMap>
#include <QtQml/qqmlregistration.h>

/// A bundle of pictures and data from the content network, held as long as this lives. Nothing is shown until it is
/// there, and nothing when it can't be had.
class DlcBundle : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    /// Such as "avatar-cosmetics/hat-crown"; empty: none.
    Q_PROPERTY(QString address READ address WRITE setAddress NOTIFY addressChanged)
    Q_PROPERTY(bool ready READ isReady NOTIFY changed)
    /// The bundle couldn't be had.
    Q_PROPERTY(bool failed MEMBER m_failed NOTIFY changed)
    /// What the bundle says about itself, with the addresses of its files in the place of their names.
    Q_PROPERTY(QVariantMap contents READ contents NOTIFY changed)

public:
    using QObject::QObject;

    QString address() const { return m_address; }
    void setAddress(const QString &address);
    bool isReady() const { return m_bundle != nullptr; }
    QVariantMap contents() const { return m_contents; }

Q_SIGNALS:
    void addressChanged();
    void changed();

private:
    void hold(BundleLease bundle);

    QString m_address;
    BundleLease m_bundle;
    bool m_failed = false;
    QVariantMap m_contents;
};
