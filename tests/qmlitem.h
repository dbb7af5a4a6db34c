#pragma once

#include <QQmlComponent>
#include <QQuickItem>

/// An item from a line of QML, below another one.
template <class Item = QQuickItem>
std::unique_ptr<Item> makeItem(QQmlEngine &engine, QQuickItem *parent, const QByteArray &qml,
                               QVariantMap properties = {})
{
    QQmlComponent component(&engine);
    component.setData("import QtQuick\nimport Casino.Ui\n" + qml, QUrl(QStringLiteral("test.qml")));
    properties[QStringLiteral("parent")] = QVariant::fromValue(parent);
    std::unique_ptr<Item> item(qobject_cast<Item *>(component.createWithInitialProperties(properties)));
    if (!item)
        qFatal("%s", qPrintable(component.errorString()));
    return item;
}
