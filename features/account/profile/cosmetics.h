#pragma once

#include "app/player/cosmeticsapi.h"
#include "outfit.h"

class ProfileToasts;

/// The cosmetics as the backend last told them. It tells the player of a change that failed.
class Cosmetics : public QObject
{
    Q_OBJECT

public:
    Cosmetics(App &app, ProfileToasts &toasts, QObject *parent) : QObject(parent), m_app(app), m_toasts(toasts) { }

    const QList<AvatarCosmeticData> &catalog() const { return m_catalog; }
    const Outfit &worn() const { return m_worn; }
    std::optional<AvatarCosmeticData> bySlug(const QString &slug) const;
    bool isBusy() const { return m_requests > 0; }

    QCoro::Task<bool> load();
    QCoro::Task<bool> buy(QStringList slugs);
    QCoro::Task<bool> wear(Outfit outfit);

Q_SIGNALS:
    void changed();

private:
    enum class Change { None, Outfit, Purchase };
    QCoro::Task<bool> change(Change kind, QCoro::Task<Answer<AvatarItemsResponse>> request, QString failureKey);
    void take(const AvatarItemsResponse &answer, Change change);

    App &m_app;
    ProfileToasts &m_toasts;
    QList<AvatarCosmeticData> m_catalog;
    Outfit m_worn;
    int m_requests = 0;
    bool m_fetching = false;
};
