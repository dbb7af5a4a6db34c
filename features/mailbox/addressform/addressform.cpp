#include "addressform.h"

#include "app/player/userdata.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/offers.h"
#include "framework/features/settle.h"
#include "framework/scenes/notifications.h"

#include <QDesktopServices>

using namespace Qt::StringLiterals;

static const auto mainSceneAddress = u"addresslayercollection/scenes/mainscene"_s;
static const auto collectLayerAddress = u"addresslayercollection/scenes/collect-layer"_s;
static const auto cancelLayerAddress = u"addresslayercollection/scenes/cancel-layer"_s;

static const auto comesByItself = u"comesByItself"_s;

static const auto firstLayerKey = u"address-collection-is-first-layer"_s;
static const auto showLayerLaterKey = u"address-collection-show-layer-later"_s;
static const auto nextShowTimeKey = u"address-layer-collection-next-show-time"_s;

AddressFormMemory AddressFormMemory::stored()
{
    return {Preferences::get(firstLayerKey, true), Preferences::get(showLayerLaterKey, true),
            Preferences::get<QDateTime>(nextShowTimeKey)};
}

bool AddressFormMemory::isDue(const QDateTime &now) const
{
    return isFirstLayer || (showLayerLater && (!nextShowTime.isValid() || now >= nextShowTime));
}

AddressForm::AddressForm(App &app) : BaseEvent(app, u"address-layer-collection"_s)
{
    m_delay.setSingleShot(true);
    connect(&m_delay, &QTimer::timeout, this, &AddressForm::showIfDue);
    connect(&scenes(), &ScenesManager::sceneActivated, this, [this](const QString &address) {
        if (address == mainSceneAddress)
            formOpened();
    });
    connect(&scenes(), &ScenesManager::sceneRemoved, this, [this](const QString &address) {
        if (address == mainSceneAddress)
            formClosed();
    });
}

bool AddressForm::isCorrectAction(UserAction action)
{
    return action >= UserAction::AddressLayerNonPay && action <= UserAction::AddressLayerHighPay;
}

bool AddressForm::isEvent(const EventConfigResponseData &config) const
{
    return isCorrectAction(UserActionConfig::of(config).action);
}

QCoro::Task<bool> AddressForm::activate()
{
    auto &actions = app().get<UserActions>();
    if (!co_await actions.sendStatusRequest(UserActionConfig::of(config()).action))
        co_return false;
    const auto &standing = actions.actionResponse();
    m_offered = standing.userParticipated ? QList<SerializedReward>() : standing.rewards;
    co_return true;
}

void AddressForm::started()
{
    m_delay.start(std::chrono::seconds(qBound(0, UserActionConfig::of(config()).showLayerInSec, 24 * 3600)));
}

void AddressForm::showIfDue()
{
    if (!m_offered.isEmpty() && AddressFormMemory::stored().isDue(now()))
        scenes().queueOverlayScene(mainSceneAddress, Occasion::Intro, {{comesByItself, true}});
}

void AddressForm::openMainScene(const QStringList &)
{
    if (!isActive() || scenes().isSceneOpen(mainSceneAddress))
        return;
    if (m_offered.isEmpty() && !m_performed) // he has sent it already
        app().get<Notifications>().showFailure(u"div.event_over"_s);
    else
        scenes().showOverlayScene(mainSceneAddress);
}

void AddressForm::showNow()
{
    scenes().showOverlayScene(mainSceneAddress);
}

void AddressForm::formOpened()
{
    if (isActive() && !m_performed) {
        m_action = m_offered.isEmpty() ? UserAction::None : UserActionConfig::of(config()).action;
        m_rewards = m_offered;
        setDirty();
        if (m_offered.isEmpty())
            Log::error(
                u"Cannot initialize Address collection layer, user action response is null or rewards are null or empty"_s);
    }
    if (m_action == UserAction::None) {
        scenes().closeScene(mainSceneAddress);
        return;
    }
    if (scenes().scene(mainSceneAddress)->parameter().toMap().contains(comesByItself)) {
        Preferences::set(firstLayerKey, false);
        Preferences::set(nextShowTimeKey, now().addDays(UserActionConfig::of(config()).intervalDays));
    }
    app().get<OfferManager>().blockOffers(name());
    if (m_phoneCode.e164.isEmpty()) {
        m_phoneCode = PhoneCodesManager::byGeo(app().get<UserData>().record().geoCountry);
        Q_EMIT fieldsChanged();
    }
    start(fillFromProfile());
}

void AddressForm::formClosed()
{
    if (!scenes().isSceneOpen(mainSceneAddress)) // else a new copy has opened while the old one was leaving
        app().get<OfferManager>().unblockOffers(name());
}

QCoro::Task<> AddressForm::fillFromProfile()
{
    const auto answer = co_await PersonalDataApi::get(app());
    if (!answer)
        co_return;
    const auto &data = answer->data;
    const auto phone = PhoneCodesManager::split(data.phone, app().get<UserData>().record().geoCountry);
    const QStringList held{data.forename, data.lastname, data.address, data.city,
                           data.zip,      data.state,    data.country, phone.number};
    for (int field = 0; field < held.size(); ++field) {
        if (!m_edited.contains(field))
            m_fields[field] = held[field];
    }
    if (!m_edited.contains(LayerFields::Phone))
        m_phoneCode = phone.code;
    Q_EMIT fieldsChanged();
}

int AddressForm::filled() const
{
    return int(std::ranges::count_if(m_fields, [](const QString &text) { return !text.trimmed().isEmpty(); }));
}

void AddressForm::edit(LayerFields::Field field, const QString &text)
{
    m_fields[field] = text;
    m_edited += field;
    m_refusal.clear();
    Q_EMIT fieldsChanged();
}

QCoro::Task<> AddressForm::askForPhoneCode()
{
    if (const auto code = co_await PhoneCodesManager::choose(app(), m_phoneCode)) {
        m_phoneCode = *code;
        edit(LayerFields::Phone, m_fields[LayerFields::Phone]);
    }
}

QCoro::Task<Outcome> AddressForm::saveAddress()
{
    using namespace LayerFields;
    if (!isComplete())
        co_return Outcome::cancelled();
    if (m_phoneCode.e164.isEmpty())
        co_return Outcome::failed(u"profile.phone_code_missing"_s);
    if (!m_performed) {
        const auto performed = co_await app().get<UserActions>().sendPerformRequest(m_action);
        if (!isDone(performed))
            co_return performed;
        m_performed = true;
    }
    const auto typed = [this](Field field) { return m_fields[field].trimmed(); };
    const auto stored = co_await PersonalDataApi::updateAddress(
        app(),
        {typed(FirstName), typed(LastName), typed(StreetAddress), typed(City), typed(ZipCode), typed(State),
         typed(Country), PhoneCodesManager::join({m_phoneCode, typed(Phone)})});
    if (!stored || !stored->errors.isEmpty()) {
        Log::unicorn(u"Update user data failed: "_s + stored.error.message); // a refusal may quote the address
        m_refusal = stored->errors.value(0).message;
        Q_EMIT fieldsChanged();
        co_return false;
    }
    m_action = UserAction::None;
    m_performed = false;
    m_edited.clear();
    m_offered.clear(); // the backend may go on telling of the action
    scenes().closeScene(mainSceneAddress);
    co_return Outcome::presents(collectLayerAddress, {{u"reward"_s, QVariant::fromValue(m_rewards.first())}});
}

void AddressForm::cancel()
{
    if (m_saving->isBusy())
        return;
    scenes().closeScene(mainSceneAddress);
    scenes().showPopupScene(cancelLayerAddress);
}

void AddressForm::showLayerLater()
{
    Preferences::set(showLayerLaterKey, true);
}

void AddressForm::dontShowLayerLater()
{
    Preferences::set(showLayerLaterKey, false);
}

void AddressForm::openPrivacyPolicy() const
{
    QDesktopServices::openUrl(QUrl(app().get<Config>().serverSiteUrl() + u"/privacy-statement"_s));
}
