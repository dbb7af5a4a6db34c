#include "prizetool.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "assets/assetmanager.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto prizeScene = u"prizetool/prizetoolscene"_s;
static constexpr int incompleteAddress = 610;

QString OpenPrize::chipsText() const
{
    return Format::toChipString(altChips);
}

PrizeTool::PrizeTool(App &app) : BaseFeature(app, u"prizetool"_s)
{
    onLineReturned(app, this, [this] { start(showNewPrize()); });
    // Another prize may wait behind the one that was claimed.
    connect(&scenes(), &ScenesManager::sceneRemoved, this, [this](const QString &address) {
        if (address == prizeScene && std::exchange(m_claimed, false))
            checkForOpenPrize();
    });
}

QCoro::Task<bool> PrizeTool::initialize()
{
    on(u"_user_show-prizetool"_s, [this](const Json &) { // it may be told several times in a row
        delayActionWithId(this, u"told"_s, [this] { checkForOpenPrize(); }, 300ms);
    });
    return requestPrize();
}

void PrizeTool::present(Occasion occasion)
{
    if (!m_waiting)
        return;
    m_told = m_waiting->id;
    // When the screen is open, it stays as it is with all that was typed.
    scenes().queuePopupScene(prizeScene, occasion, {{u"openPrize"_s, QVariant::fromValue(*m_waiting)}});
}

QString PrizeTool::imageOf(const QString &prizeSlug) const
{
    const auto address = u"prizetool/prizes/"_s + prizeSlug;
    const bool known = app().get<AssetManager>().doesAddressableExist(address, Asset::Type::Picture);
    return known ? address : u"prizetool/parcel"_s;
}

QCoro::Task<bool> PrizeTool::requestPrize()
{
    const auto answer = co_await read<Json>({.path = "prizetool/open", .at = ""});
    const auto prize = answer.json["open"];
    if (answer)
        m_waiting = prize.isObject() ? std::optional(Records::read<OpenPrize>(prize)) : std::nullopt;
    co_return bool(answer);
}

QCoro::Task<> PrizeTool::showOpenPrize()
{
    if (co_await requestPrize())
        present(Occasion::News);
}

/// Shows a prize that no message has told of. One that the player has closed comes again with the next start.
QCoro::Task<> PrizeTool::showNewPrize()
{
    if (co_await requestPrize() && m_waiting && m_waiting->id != m_told)
        present(Occasion::News);
}

QCoro::Task<bool> PrizeTool::requestPrizeAndPlayer()
{
    co_return co_await reloadPlayer(app()) && co_await requestPrize();
}

/// No answer came, so the backend may have booked the claim.
static bool isOpen(const Reply &answer)
{
    return isLost(answer) && answer.error.httpStatus / 100 != 4;
}

/// The backend names only one prize at a time. When it names another one now, isProven() has to tell whether this one
/// was claimed.
QCoro::Task<Outcome> PrizeTool::claimed(Outcome answer, int prizeId, std::function<bool()> isProven)
{
    const auto isClaimed = [&] { return !m_waiting || (m_waiting->id != prizeId && isProven()); };
    co_return co_await settle(std::move(answer), [this] { return requestPrizeAndPlayer(); }, isClaimed);
}

/// A prize whose claim has failed is offered again: at once when its screen has closed meanwhile, else when the line is
/// back.
void PrizeTool::endClaim(bool isClaimed)
{
    if (!isClaimed)
        m_told.reset();
    if (scenes().isSceneOpen(prizeScene))
        m_claimed = isClaimed;
    else
        checkForOpenPrize();
}

void PrizeTool::setFaults(const QList<int> &faults, const QString &message)
{
    m_faults = faults;
    m_message = message;
    Q_EMIT faultsChanged();
}

void PrizeTool::submit(int prizeId, const QStringList &inputs)
{
    const auto form = PrizeForm::of(inputs);
    if (form.fault) {
        Log::print(u"Errors validating."_s);
        setFaults({*form.fault}, form.message);
        return;
    }
    clearFaults();
    m_sending->run(&PrizeTool::sendAddress, this, prizeId, form.fields);
}

QCoro::Task<Outcome> PrizeTool::sendAddress(int prizeId, QList<Json::Member> address)
{
    address.prepend({"id", prizeId});
    const auto answer = co_await send({.path = "prizetool/update", .quietCodes = {incompleteAddress}}, address);
    const auto missing = answer.json["missing"].toTexts();
    const bool isAccepted = answer && answer.json["update"].toBool();
    if ((isAccepted || missing.isEmpty())
        && isDone(co_await claimed(isAccepted || !answer ? Outcome(answer) : Outcome(false), prizeId,
                                   [&] { return isOpen(answer); }))) {
        endClaim(true);
        co_return true;
    }

    endClaim(false);
    QList<int> faults;
    for (const auto &name : missing) {
        if (const auto field = PrizeForm::fieldNamed(name))
            faults += *field;
    }
    if (!missing.isEmpty())
        Log::warning(u"Missing fields: "_s + missing.join(u", "_s));
    setFaults(faults, faults.isEmpty() ? u"prizetool.not_accepted"_s : u"prizetool.missing"_s);
    if (!scenes().isSceneOpen(prizeScene))
        co_return false;
    co_return Outcome::cancelled(); // the form says so itself
}

QCoro::Task<Outcome> PrizeTool::requestChips(OpenPrize prize)
{
    const QList won{SerializedReward::of(u"chips"_s, prize.altChips)};
    auto &user = app().get<UserData>();
    const int balance = user.walletRevision();
    const auto &isInWallet = m_attempts.try_emplace(QString::number(prize.id), app(), won).first->second;
    const auto answer = co_await send({"prizetool/chips"}, {{"id", prize.id}});
    const bool isClosed = answer && answer.json["close"].toBool();
    if (isClosed)
        user.takeBalance(answer.json["user"]["wallet"]["chips"], balance);
    auto outcome = co_await claimed(isClosed || !answer ? Outcome(answer) : Outcome(false), prize.id,
                                    [&] { return isOpen(answer) || isInWallet(); });
    endClaim(isDone(outcome));
    if (isDone(outcome))
        outcome.rewards = won;
    co_return outcome;
}
