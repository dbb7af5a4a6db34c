#include "prizetool.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "assets/assetmanager.h"
#include "foundation/log.h"
#include "framework/features/settle.h"

using namespace Qt::StringLiterals;

static const auto prizeScene = u"prizetool/prizetoolscene"_s;
static constexpr int incompleteAddress = 610;

QString OpenPrize::chipsText() const
{
    return Format::toChipString(altChips);
}

PrizeTool::PrizeTool(App &app) : BaseFeature(app, u"prizetool"_s)
{
    // Another prize may have come while this one was claimed.
    connect(&scenes(), &ScenesManager::sceneRemoved, this, [this](const QString &address) {
        if (address == prizeScene && std::exchange(m_claimed, false))
            checkForOpenPrize();
    });
}

QCoro::Task<bool> PrizeTool::initialize()
{
    on(u"_user_show-prizetool"_s, [this](const Json &) { checkForOpenPrize(); });
    checkForOpenPrize();
    co_return true;
}

QString PrizeTool::imageOf(const QString &prizeSlug) const
{
    const auto address = u"prizetool/prizes/"_s + prizeSlug;
    const bool known = app().get<AssetManager>().doesAddressableExist(address, Asset::Type::Picture);
    return known ? address : u"prizetool/parcel"_s;
}

QCoro::Task<bool> PrizeTool::requestPrize()
{
    const auto answer = co_await send({.path = "prizetool/open", .force = true});
    const auto prize = answer.json["open"];
    if (answer)
        m_waiting = prize.isObject() ? std::optional(Records::read<OpenPrize>(prize)) : std::nullopt;
    co_return bool(answer);
}

QCoro::Task<> PrizeTool::showOpenPrize()
{
    // One that is open stays as it is, with all that was typed.
    if (co_await requestPrize() && m_waiting)
        scenes().queuePopupScene(prizeScene, {{u"openPrize"_s, QVariant::fromValue(*m_waiting)}});
}

QCoro::Task<Outcome> PrizeTool::claimed(Outcome answer, int prizeId)
{
    const auto outcome = co_await settle(
        std::move(answer), [this] { return requestPrize(); },
        [=, this] { return !m_waiting || m_waiting->id != prizeId; });
    if (isDone(outcome) && scenes().isSceneOpen(prizeScene))
        m_claimed = true;
    else if (isDone(outcome))
        checkForOpenPrize(); // the player has left before the answer
    co_return outcome;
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
    if ((isAccepted || missing.isEmpty()) && isDone(co_await claimed(isAccepted, prizeId)))
        co_return true;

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
    const auto answer = co_await send({"prizetool/chips"}, {{"id", prize.id}});
    auto outcome = co_await claimed(answer && answer.json["close"].toBool(), prize.id);
    if (!isDone(outcome))
        co_return outcome;
    if (const auto chips = answer.json["user"]["wallet"]["chips"].toInteger(-1); chips >= 0)
        app().get<UserData>().setWalletChips(chips);
    co_return QList{SerializedReward::of(u"chips"_s, prize.altChips)};
}
