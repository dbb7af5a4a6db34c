#include "shelves.h"

namespace Backend::ShopPart {

namespace {

struct Bar {
    qint64 start = 0;
    qint64 cents = 0;
    Rewards waiting;
    SAVED_AS("payment bar", start, cents, waiting)
};

constexpr qint64 barRuns = 30 * day;

struct Threshold {
    qint64 cents;
    Reward reward;
};

QList<Threshold> thresholds()
{
    return {{500, {"Chips", 500'000}},
            {1500, {"JackpotJoker", 20}},
            {4000, {"Chips", 6'000'000}},
            {10'000, {"JackpotJoker", 150}},
            {20'000, {"Chips", 50'000'000}}};
}

/// Rewards wait beyond the end of their month.
Bar &barOf(Server &server, Player &player)
{
    auto &bar = player.state<Bar>();
    if (bar.start + barRuns <= server.clock.now())
        bar = {.start = server.clock.now(), .waiting = bar.waiting};
    return bar;
}

bool isBarOff(const Server &server)
{
    return server.switches.is("shop.bar", "off");
}

} // namespace

Json paymentBarOf(Server &server, Player &player, qint64 justPaid)
{
    if (isBarOff(server))
        return Json::object({{"Enabled", false}});
    const auto &bar = barOf(server, player);
    qint64 from = 0;
    const auto step = [&](const Threshold &threshold) {
        const auto last = std::exchange(from, threshold.cents);
        const auto progress
            = [&](qint64 cents) { return std::clamp<qint64>(100 * (cents - last) / (threshold.cents - last), 0, 100); };
        return Json::object(
            {{"Amount", threshold.cents / 100},
             {"CurrencySymbol", "$"},
             {"Progress", progress(bar.cents)},
             {"progressBefore", progress(bar.cents - justPaid)},
             {"diff", QString::number(double(std::max<qint64>(0, threshold.cents - bar.cents)) / 100, 'f', 2)},
             {"Reward", threshold.reward.toJson()},
             {"EndTime", bar.start + barRuns}});
    };
    const auto waiting = [](const Reward &reward) {
        return Json::object({{"Currency", reward.type}, {"Amount", reward.amount}, {"Reward", reward.toJson()}});
    };
    return Json::object({{"Enabled", true},
                         {"StartTime", bar.start},
                         {"EndTime", bar.start + barRuns},
                         {"PriceFormat", "{{currency}}{{price}}"},
                         {"Rewards", arrayOf(bar.waiting, waiting)},
                         {"Thresholds", arrayOf(thresholds(), step)}});
}

void addPaymentBar(Server &server)
{
    server.till.onPurchase([&](Player &player, const Order &order, Members &answer) {
        if (isBarOff(server))
            return;
        auto &bar = barOf(server, player);
        const auto paid
            = (order.tier + 99) / 100 * 100; // or two small purchases would lack two cents to the first step
        for (const auto &[cents, reward] : thresholds()) {
            if (bar.cents < cents && cents <= bar.cents + paid)
                bar.waiting += reward;
        }
        bar.cents += paid;
        answer.emplaceBack("PaymentBar", paymentBarOf(server, player, paid));
    });
    server.answer("payment-bar/reward/collect", [&](Player &player, const Json &) {
        auto &waiting = player.state<Bar>().waiting;
        if (server.switches.isOn("shop.refuses") || waiting.isEmpty())
            throw Refusal{52, "No reward is waiting"};
        server.grant(player, {waiting.takeFirst()});
        return Json();
    });
    server.choice("shop.bar", "The payment bar", {"empty", "before a threshold", "complete", "off"},
                  [&](Player &player, const QString &choice) {
                      const auto steps = thresholds();
                      barOf(server, player).cents = choice == u"complete" ? steps.last().cents
                          : choice == u"before a threshold"               ? steps[1].cents - 100
                                                                          : 0;
                  });
}

} // namespace Backend::ShopPart
