#pragma once

#include "app/start/config.h"

#include <QUrl>

enum class StorePage { Update, Review };

/// Empty where the platform's store has no such page, or the edition has no entry there.
QUrl storeLink(StorePage page, Config::Platform platform, Config::Store store, const Edition &edition);

/// Leads to the app's pages in its store.
class StoreLinks : public QObject
{
    Q_OBJECT
    APP_SINGLETON(StoreLinks)

public:
    explicit StoreLinks(App &app);

    /// The edition's web site where there is no store.
    Q_INVOKABLE void openUpdate();
    Q_INVOKABLE void openReview();

    /// Every link goes through here.
    std::function<void(const QUrl &)> open;

private:
    QUrl linkTo(StorePage page) const;

    const Config &m_config;
};
