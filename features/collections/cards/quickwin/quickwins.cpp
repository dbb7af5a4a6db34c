#include "quickwins.h"

#include "framework/features/settle.h"
#include "framework/rewards/rewards.h"
#include "framework/texts/localization.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;

QuickWins::QuickWins(App &app)
    : m_app(app), m_symbols(app.get<Symbols>()), m_loading(new Loading(this, [this] { return m_prizes.isEmpty(); })),
      m_spinning(new Action(app, this)), m_winning(new Action(app, this))
{
    connect(&m_symbols, &BaseFeature::updated, this, &QuickWins::changed);
}

QCoro::Task<bool> QuickWins::load()
{
    auto prizes = co_await m_symbols.read<QList<SerializedReward>>(
        {.path = "symbols/quick-win/init", .at = "data/rewardOptions"});
    if (!prizes)
        co_return false;
    if (m_prizes != prizes.value) {
        m_prizes = std::move(prizes.value);
        Q_EMIT restocked();
    }
    co_return true;
}

QVariantList QuickWins::reel(int count) const
{
    if (m_prizes.isEmpty())
        return {};
    QList<SerializedReward> rewards;
    for (int i = 0; i < count; ++i)
        rewards += m_prizes[QRandomGenerator::global()->bounded(m_prizes.size())];
    return m_app.get<RewardHelper>().toRewards(rewards);
}

QVariant QuickWins::prize() const
{
    const auto *drawn = m_symbols.status().drawnWin();
    return drawn ? QVariant::fromValue(m_app.get<RewardHelper>().toReward(drawn->reward)) : QVariant();
}

QCoro::Task<Outcome> QuickWins::draw()
{
    if (m_symbols.status().drawnWin())
        co_return true;
    if (m_symbols.status().quickWinAmount < 1) {
        const auto &texts = m_app.get<LocalizationManager>();
        m_symbols.showErrorPopup(u"Locked"_s, texts.translated(u"symbols.info_quickwin_no_spins_title"_s),
                                 texts.translated(u"symbols.info_quickwin_no_spins_desc"_s));
        co_return Outcome::cancelled();
    }
    const auto wins = co_await m_symbols.ask<QList<QuickWin>>(
        {.path = "symbols/quick-win/draw", .handleBadConnection = false, .at = "data/quickWins/wins"});
    if (!wins) // it may be drawn all the same
        co_return co_await settle(
            wins, [this] { return m_symbols.loadStatus(); },
            [this] { return m_symbols.status().drawnWin() != nullptr; });
    if (wins->isEmpty() || wins.overtaken)
        co_await m_symbols.loadStatus();
    else
        m_symbols.takeQuickWins(wins.value);
    co_return m_symbols.status().drawnWin() != nullptr;
}

QCoro::Task<Outcome> QuickWins::book()
{
    const auto *drawn = m_symbols.status().drawnWin();
    if (!drawn) // paid, although its answer was lost
        co_return true;
    const auto won = *drawn;
    auto left = co_await m_symbols.ask<QList<QuickWin>>(
        {.path = "symbols/quick-win/collect", .handleBadConnection = false, .at = "data/quickWins/wins"});
    m_symbols.takeState(left, [&] { m_symbols.takeQuickWins(left.value, int(left.value.size())); });
    const auto isPaid = [this, &won] {
        const auto *waiting = m_symbols.status().drawnWin();
        return !waiting || waiting->id != won.id;
    };
    co_return co_await settle(left, [this] { return m_symbols.loadStatus(); }, isPaid, {won.reward});
}
