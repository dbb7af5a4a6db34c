#pragma once

#include "app/app.h"

/// What a price tier costs in the player's currency: `text: price.text`. Asks until the store tells.
class StorePrice : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// 0: nothing is for sale.
    Q_PROPERTY(int tier MEMBER m_tier WRITE setTier NOTIFY tierChanged)
    Q_PROPERTY(QString text READ text NOTIFY textChanged)

public:
    explicit StorePrice(QObject *parent = nullptr) : QObject(parent) { }

    void setTier(int tier);
    QString text() const { return m_text; }

Q_SIGNALS:
    void tierChanged();
    void textChanged();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    static QCoro::Task<> ask(App &app, QPointer<StorePrice> self, int tier);

    App *m_app = nullptr;
    int m_tier = 0;
    QString m_text;
};
