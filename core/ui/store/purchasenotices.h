#pragma once

#include "app/app.h"

#include <QTimer>

struct Purchase;

/// Tells the player how purchases go: that the goods are on their way, and whether money was taken when they don't
/// come.
class PurchaseNotices : public QObject
{
public:
    explicit PurchaseNotices(App &app);

private:
    void followFetching(bool isFetching);
    void tellOfFailure(const Purchase &purchase);
    void show(const QString &textKey, const QString &icon, std::chrono::milliseconds time);

    App &m_app;
    QTimer m_patience; // goods that come at once need no words
};
