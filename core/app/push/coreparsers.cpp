#include "coreparsers.h"

#include "app/player/inventory.h"
#include "app/player/userdata.h"
#include "casinosocket.h"
#include "foundation/delayed.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr char socketTag[] = "mainsocket";

static QList<LevelUpReward> newLevelCards(const Json &cards)
{
    QList<LevelUpReward> rewards;
    for (const auto &card : cards) {
        auto reward = Records::read<LevelUpReward>(card, u"suite_user_payload"_s);
        if (!card["diffAbs"])
            reward.difference = card["bonusAbs"].toInteger();
        if (!card["diffPct"])
            reward.diffPercentage = int(card["bonusPct"].toInteger());
        rewards += reward;
    }
    return rewards;
}

CoreParsers::CoreParsers(App &app) : m_user(app.get<UserData>()), m_inventory(app.get<InventoryData>())
{
    auto &socket = app.get<CasinoSocket>();
    socket.addParser(u"suite_user_payload"_s, [this](const Json &message) { parsePayload(message); });
    socket.addParser(u"suite_user_wallet"_s, [this](const Json &message) { parseWallet(message); });
    socket.addParser(u"suite_user_user-inventory"_s, [this](const Json &message) { parseInventory(message); });
}

void CoreParsers::parsePayload(const Json &message)
{
    const auto payload = message["payload"];
    const auto user = payload["user"];
    if (!user)
        return;
    if (const auto level = user["level"])
        m_user.setLevel(int(level.toInteger(m_user.level())));
    if (const auto progress = user["levelProgress"])
        m_user.setLevelProgress(progress.toReal(m_user.levelProgress()));
    if (const auto maxLevel = user["maxLevel"])
        m_user.setMaxLevel(maxLevel.toBool());
    if (const auto jokers = user["jackpotJoker"])
        m_user.setWalletJoker(int(jokers.toInteger(m_user.walletJoker())));
    for (const auto &jackpot : user["jackpotData"]["jackpots"])
        Q_EMIT jackpotAmountReceived(jackpot["slug"].toText(), jackpot["amount"].toInteger());
    if (const auto levelUp = user["levelUp"]; !levelUp.isEmpty())
        Q_EMIT this->levelUp(int(levelUp["newLevel"].toInteger()), newLevelCards(levelUp["cards"]["newCards"]));
    if (!parseRound(payload))
        applyWallet(user["wallet"]);
}

bool CoreParsers::parseRound(const Json &payload)
{
    if (!payload["round"])
        return false;
    const auto win = payload["winAmount"].toInteger();
    if (win > 0) {
        Log::print(u"Received Win with Amount: %1"_s.arg(win), socketTag);
        Q_EMIT winReceived(win);
        if (const auto wallet = payload["user"]["wallet"]) {
            const auto apply = [this, wallet, revision = m_user.announceWallet()] {
                if (revision == m_user.walletRevision())
                    applyWallet(wallet);
            };
            delayActionWithId(this, u"slot_win_wallet_update_delay"_s, apply, delays.wallet);
        }
    }
    if (const auto bet = payload["round"]["betAmount"].toInteger(); bet != 0)
        Q_EMIT betReceived(bet);
    return win > 0;
}

void CoreParsers::parseWallet(const Json &message)
{
    applyWallet(message["payload"]["user"]["wallet"]);
}

/// What isn't sent stays as it is.
void CoreParsers::applyWallet(const Json &wallet)
{
    if (const auto chips = wallet["chips"])
        m_user.setWalletChips(chips.toInteger(m_user.walletChips()));
    if (const auto real = wallet["real"])
        m_user.setWalletReal(int(real.toInteger(m_user.walletReal())));
}

void CoreParsers::parseInventory(const Json &message)
{
    const auto inventory = message["payload"];
    if (!inventory.isObject()) {
        Log::error(u"Error while setting inventory: it is no object"_s);
        return;
    }
    const auto apply = [this, inventory, revision = m_inventory.announce()] {
        if (revision == m_inventory.revision())
            m_inventory.set(inventory);
    };
    delayActionWithId(this, u"inventory_update_delay"_s, apply, delays.inventory);
}
