#pragma once

#include "features/shop/offerdata/offerdata.h"

#include <QCoroTask>
#include <QObject>
#include <QPointer>
#include <QtQml/qqml.h>

/// The offer that a tile sells: its first price, with a cart that can be bought once.
class TeaserOffer : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(QString slug MEMBER m_slug NOTIFY slugChanged)
    Q_PROPERTY(bool asking MEMBER m_asking NOTIFY changed)
    /// There is something to buy.
    Q_PROPERTY(bool open MEMBER m_open NOTIFY changed)
    Q_PROPERTY(int tier MEMBER m_tier NOTIFY changed)
    Q_PROPERTY(QString itemSlug MEMBER m_itemSlug NOTIFY changed)
    Q_PROPERTY(QString cartId MEMBER m_cartId NOTIFY changed)

public:
    using QObject::QObject;

    /// For the player. By itself it asks without a word.
    Q_INVOKABLE void ask();

Q_SIGNALS:
    void slugChanged();
    void changed();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    void lookUp();
    void fetchAnew();
    void take(const std::optional<NativeOfferResponse> &offer);
    static QCoro::Task<> fetch(QPointer<TeaserOffer> self);

    QString m_slug;
    bool m_asking = false;
    bool m_wanted = false; // the player has asked
    bool m_open = false;
    int m_tier = 0;
    QString m_itemSlug;
    QString m_cartId;
};
