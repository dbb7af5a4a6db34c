#pragma once

#include "app/app.h"
#include "foundation/json.h"
#include "records/reward.h"

class InventoryData;
class UserData;

/// What the push connection says of the player: balances, level, rounds of slot games and inventory.
class CoreParsers : public QObject
{
    Q_OBJECT
public:
    explicit CoreParsers(App &app);

    /// How long a balance waits while the slot page still counts up the win, and an inventory for its news to be shown.
    struct Delays {
        std::chrono::milliseconds wallet{2500};
        std::chrono::milliseconds inventory{1000};
    };
    Delays delays;

    void parsePayload(const Json &message);
    void parseWallet(const Json &message);
    void parseInventory(const Json &message);

Q_SIGNALS:
    void winReceived(qint64 amount);
    void betReceived(qint64 amount);
    void jackpotAmountReceived(const QString &slug, qint64 amount);
    void levelUp(int newLevel, const QList<LevelUpReward> &rewards);

private:
    void applyWallet(const Json &wallet);
    /// Says whether the balance waits.
    bool parseRound(const Json &payload);

    UserData &m_user;
    InventoryData &m_inventory;
};
