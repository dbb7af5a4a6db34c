#pragma once

#include <QCoroTask>

#include <functional>

/// How an advert ended.
struct AdResult {
    enum Outcome {
        Rewarded, // the player has seen it to its end
        Closed,
        Failed // nothing was shown, or it broke off
    };
    Outcome outcome = Failed;
    int code = 0;
    QString text = {};
};

/// Adverts over the whole window, one at a time. Their units are in the RuntimeFrameworkSettings.
class IAds
{
public:
    virtual ~IAds() = default;
    /// Never on builds without adverts, and not before the push connection is on its way. Ask before promising one.
    virtual bool isAvailable() const = 0;
    /// `onShown` runs when the advert has come up, long before it ends.
    virtual QCoro::Task<AdResult> interstitial(QString unit, std::function<void()> onShown) = 0;
    virtual QCoro::Task<AdResult> rewarded(QString unit, std::function<void()> onShown) = 0;
    /// Gives up the one that is still loading: it never comes up, and its task is no longer wanted.
    virtual void abandon() = 0;
};
