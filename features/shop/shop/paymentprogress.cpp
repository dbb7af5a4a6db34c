#include "paymentprogress.h"

using namespace Qt::StringLiterals;

/// Stations stand evenly apart, and the last one with any progress decides.
static double fillOf(const QList<StatusThreshold> &thresholds, int StatusThreshold::*progress)
{
    for (auto i = thresholds.size() - 1; i >= 0; --i) {
        if (const int percent = std::min(thresholds[i].*progress, 100); percent > 0)
            return (double(i) + percent / 100.0) / double(thresholds.size());
    }
    return 0;
}

PaymentProgress progressOf(const PaymentBarStatus &status)
{
    if (!status.enabled)
        return {};
    const auto &thresholds = status.thresholds;
    const auto priceText = [&](const QString &price, const StatusThreshold &threshold) {
        return QString(status.priceFormat)
            .replace(u"{{price}}"_s, price)
            .replace(u"{{currency}}"_s, threshold.currencySymbol);
    };
    PaymentProgress bar{.enabled = true,
                        .fill = fillOf(thresholds, &StatusThreshold::progress),
                        .fillBefore = fillOf(thresholds, &StatusThreshold::previousProgress),
                        .complete = true,
                        .end = status.endDate(),
                        .hasRewards = !status.rewards.isEmpty()};
    for (const auto &threshold : thresholds) {
        const bool reached = threshold.progress >= 100;
        bar.stations += PaymentStation{.price = priceText(QString::number(threshold.amount), threshold),
                                       .reward = threshold.reward,
                                       .place = double(bar.stations.size() + 1) / double(thresholds.size()),
                                       .reached = reached};
        if (!reached && std::exchange(bar.complete, false)) {
            bar.missing = priceText(threshold.difference, threshold);
            bar.next = threshold.reward;
        }
    }
    return bar;
}
