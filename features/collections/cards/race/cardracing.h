#pragma once

#include "app/app.h"
#include "cardrace.h"
#include "framework/features/loading.h"

/// Who was first to fill a book.
class CardRacing : public QObject
{
    Q_OBJECT
    APP_SINGLETON(CardRacing)
    Q_PROPERTY(CardRaces races MEMBER m_races NOTIFY changed)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)

public:
    explicit CardRacing(App &app) : m_app(app) { }

    Q_INVOKABLE void show(const QString &book)
    {
        if (!book.isEmpty())
            m_loading->replace(&CardRacing::load, this, book);
    }
    Q_INVOKABLE static QVariant avatarOf(const RaceRider &rider) { return QVariant::fromValue(rider.avatar); }

Q_SIGNALS:
    void changed();

private:
    QCoro::Task<bool> load(QString book);

    App &m_app;
    CardRaces m_races;
    Loading *const m_loading = new Loading(this);
};
