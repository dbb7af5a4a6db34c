#pragma once

#include "app/app.h"
#include "framework/rewards/videoads.h"

#include <QQmlParserStatus>

/// Tries what the client does with other companies' services, and lets their stand-ins misbehave.
class OutsideTools : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// Works, none, never loads.
    Q_PROPERTY(int advert READ advert WRITE setAdvert NOTIFY changed)
    /// Ready, after five seconds, never; from the next reload.
    Q_PROPERTY(int analytics READ analytics WRITE setAnalytics NOTIFY changed)
    Q_PROPERTY(bool signInFails READ signInFails WRITE setSignInFails NOTIFY changed)
    /// How the last thing that was tried has ended.
    Q_PROPERTY(QString outcome MEMBER m_outcome NOTIFY changed)

public:
    using QObject::QObject;

    int advert() const;
    void setAdvert(int condition);
    int analytics() const;
    void setAnalytics(int condition);
    bool signInFails() const;
    void setSignInFails(bool fails);

    Q_INVOKABLE void watchVideo(VideoAds::Placement placement) { start(watch(placement)); }
    Q_INVOKABLE void listPrizes() { start(list()); }
    Q_INVOKABLE void bookPrize() { start(book()); }
    Q_INVOKABLE void showInterstitial();
    Q_INVOKABLE void forgetConsent();
    Q_INVOKABLE void showSupport();

Q_SIGNALS:
    void changed();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    App &app() const { return App::of(qmlEngine(this)); }
    QCoro::Task<> watch(VideoAds::Placement placement);
    QCoro::Task<> list();
    QCoro::Task<> book();
    void tell(const QString &outcome);

    QString m_outcome;
    Scope m_scope;
};
