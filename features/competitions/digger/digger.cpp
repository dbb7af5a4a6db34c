#include "digger.h"

#include "app/player/userdata.h"
#include "assets/assetmanager.h"
#include "features/slots/play/playscene.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "foundation/messagepack.h"
#include "framework/features/settle.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/sceneparameter.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr auto logTag = "razo-digger";
static constexpr auto rivalStays = 5s;
static constexpr auto nextTry = 20s;
static constexpr auto silence = 2s;
static const auto shopLayer = u"dinodigger/scenes/shoplayer"_s;
static const auto infoLayer = u"dinodigger/scenes/infolayer"_s;

Digger::Digger(App &app) : BaseEvent(app, u"dinodigger"_s), m_line(app, "competitions3/initData", logTag)
{
    addScreens({infoLayer, shopLayer});
    connect(&m_line, &LiveLine::socketConnected, this, &Digger::begin);
    connect(&m_line, &LiveLine::received, this, &Digger::receive);
    connect(&m_line, &LiveLine::onlineChanged, this, &Digger::changed);
    connect(&m_line, &LiveLine::changed, this, &Digger::tryAgain);
}

QCoro::Task<bool> Digger::activate()
{
    m_line.open();
    co_return true;
}

void Digger::deactivate()
{
    m_line.shut();
    m_begun &= !configs().isEmpty(); // when only the event's data change, the game goes on
}

/// An open line is enough to begin, for between two games the server may send nothing.
void Digger::begin()
{
    m_line.heard();
    if (!std::exchange(m_begun, true))
        setDirty();
    const auto show = [this] {
        m_view = Dig::viewFor(m_data, m_view);
        Q_EMIT changed();
    };
    if (m_view == DigView::Unset)
        delayActionWithId(this, u"silence"_s, show, silence);
}

/// Before the first connection there is no panel in which the player could try again, so this does.
void Digger::tryAgain()
{
    const auto open = [this] {
        if (m_line.hasFailed())
            m_line.open();
    };
    if (m_line.hasFailed() && !m_begun)
        delayActionWithId(this, u"line"_s, open, nextTry);
}

/// There are none until the server was reached.
QList<Teaser> Digger::teasers() const
{
    if (!m_begun)
        return {};
    return {{.type = Teaser::Type::Game, .view = u"dinodigger/teaser/gameview teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"dinodigger/teaser/eventfeature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"dinodigger/teaser/eventbar teaser"_s},
            {.type = Teaser::Type::Tab, .view = u"dinodigger/teaser/tab teaser"_s}};
}

void Digger::receive(const QList<QByteArray> &parts)
{
    for (const auto &part : parts) {
        const auto json = MessagePack::read(part);
        if (json.isObject() && json.isEmpty())
            return;
        const auto message = Dig::readMessage(json);
        if (!message) {
            Log::warning(u"A message of the dig can't be read"_s, logTag);
            return;
        }
        take(*message);
    }
}

void Digger::take(const Dig::Message &message)
{
    if (message.status == Dig::GameStatus::Playing && std::exchange(m_ended, false)) {
        m_field.clear();
        m_data.detector = {};
        m_rivals.clear();
        m_closing = {};
    }
    const bool wasCollectable = isCollectable();
    m_data.take(message);
    if (wasCollectable != isCollectable())
        setDirty(); // its tiles tell of finds that wait
    if (wasCollectable && !isCollectable())
        endIfOver();
    m_view = Dig::viewFor(m_data, m_view);
    if (m_view == DigView::Reward && !std::exchange(m_ended, true))
        m_data.gameData.reset(); // what comes from now on is the next game's, also before it begins
    m_tab = Dig::tabFor(m_data, m_tab.badge);
    QList<Dig::Happening> happenings;
    if (m_data.gameData && m_data.status == Dig::GameStatus::Playing && (message.gameData || message.status)) {
        happenings = m_field.take(m_data.gameData->stages);
        if (message.gameData || !m_closing.isValid())
            followClosing(m_data.gameData->autoClose);
    }
    m_field.scan(m_data.detector);
    for (const auto &happening : happenings) {
        if (!happening.userId.isEmpty() && happening.userId != app().get<UserData>().id())
            showRival(happening.userId, happening.tile);
    }
    Q_EMIT changed();
    for (const auto &happening : happenings)
        tell(happening);
}

void Digger::tell(const Dig::Happening &happening)
{
    const auto tile = m_field.tiles().value(happening.tile);
    switch (happening.kind) {
    case Dig::Happening::DigBegan:
        if (happening.userId == app().get<UserData>().id())
            Q_EMIT ownDigBegan(happening.tile);
        break;
    case Dig::Happening::DigGoesOn:
        break;
    case Dig::Happening::Uncovered:
        Q_EMIT uncovered(happening.tile, tile.bone.isEmpty());
        break;
    case Dig::Happening::Prize:
        Q_EMIT prizeFound(happening.tile, QVariant::fromValue(app().get<RewardHelper>().toReward(happening.reward)));
        break;
    case Dig::Happening::SkeletonWhole:
        Q_EMIT skeletonWhole(tile.shape);
        break;
    case Dig::Happening::NewStage:
        Q_EMIT stageBegan();
        break;
    }
}

/// Each player has one face, which goes a while after he was last seen to dig.
void Digger::showRival(const QString &userId, int tile)
{
    const auto known = std::ranges::find(m_rivals, userId, &DigRival::userId);
    if (known == m_rivals.end())
        m_rivals += {userId, tile};
    else
        known->tile = tile;
    const auto hide = [this, userId] {
        m_rivals.removeIf([&](const DigRival &rival) { return rival.userId == userId; });
        Q_EMIT changed();
    };
    delayActionWithId(this, u"rival "_s + userId, hide, rivalStays);
}

/// Once it runs, it runs to its end or until the server takes it back.
void Digger::followClosing(const Dig::AutoCloseData &close)
{
    if (!close.hint)
        m_closing = {};
    else if (!m_closing.isValid() || m_closing <= now())
        m_closing = now().addSecs(close.offset);
}

void Digger::act(const char *gameAction, int tile, int tools)
{
    const auto place = m_field.tiles().value(tile);
    if (tools > 0)
        m_acting->run(&Digger::triggerAction, this, gameAction, place.x, place.y);
    else if (hasShop())
        openShop();
    else
        app().get<Notifications>().showFailure(qstrcmp(gameAction, "x-ray") == 0 ? u"dinodigger.no_detector"_s
                                                                                 : u"dinodigger.no_shovel"_s);
}

QCoro::Task<Outcome> Digger::triggerAction(const char *gameAction, int x, int y)
{
    const int before = shovels() + detectors();
    const auto reply = co_await send({.path = "competitions3/triggerGameAction", .handleBadConnection = false},
                                     {{"type", gameAction}, {"data", Json::object({{"x", x}, {"y", y}})}});
    if (reply || isRefused(reply))
        co_return outcomeOf(reply, u"dinodigger.refused"_s);
    co_return co_await settle(
        reply, [this] { return m_line.look(); }, [=, this] { return shovels() + detectors() < before; });
}

QCoro::Task<Outcome> Digger::buyItem(QString id)
{
    const auto shop = m_data.gameData.value_or(Dig::GameData()).shop;
    const auto offer = std::ranges::find(shop, id, &DigShopData::id);
    scenes().closeScene(shopLayer);
    if (offer == shop.end())
        co_return Outcome::failed(u"dinodigger.not_sold"_s);
    if (app().get<UserData>().tryJokerBailout(offer->price))
        co_return Outcome::cancelled();
    const int before = shovels() + detectors();
    const auto reply = co_await send({.path = "competitions3/buyGameItem", .handleBadConnection = false},
                                     {{"type", id}, {"price", offer->price}});
    if (reply || isRefused(reply))
        co_return outcomeOf(reply, u"dinodigger.not_sold"_s);
    co_return co_await settle(
        reply, [this] { return m_line.look(); }, [=, this] { return shovels() + detectors() > before; });
}

bool Digger::collect()
{
    const bool sent = m_line.sendCommandNow(Json::object({{"type", "collect"}}));
    if (!sent)
        app().get<Notifications>().showFailure(u"racing.no_game"_s);
    return sent;
}

void Digger::openShop()
{
    if (!hasShop()) {
        app().get<Notifications>().showFailure(u"dinodigger.not_sold"_s);
        return;
    }
    QVariantList items;
    for (const auto &offer : m_data.gameData->shop)
        items += QVariant::fromValue(offer);
    scenes().showPopupScene(shopLayer, {{u"items"_s, items}});
}

void Digger::openRewards()
{
    if (!m_data.hasReward())
        return;
    QVariantList rewards;
    for (const auto &reward : m_data.lastGame->rewards)
        rewards += QVariant::fromValue(reward);
    scenes().showPopupScene(u"dinodigger/scenes/rewardslayer"_s, {{u"rewards"_s, rewards}});
}

void Digger::openHelp()
{
    scenes().showPopupScene(infoLayer);
}

void Digger::openPanel()
{
    app().get<PlayScene>().playWith(name());
}

QString Digger::pictureOf(const QString &bone) const
{
    static const QStringList drawn{u"1-shell"_s, u"2-lizard"_s, u"3-swimmer"_s, u"4-hunter"_s};
    if (bone.isEmpty() || app().get<AssetManager>().doesAddressableExist(bone))
        return bone;
    const int bones = std::clamp(bone.section(u'/', -2, -2).left(1).toInt(), 1, int(drawn.size()));
    const int part = std::max(1, bone.right(1).toInt());
    return Dig::TileData::boneAt(drawn[bones - 1], QString::number((part - 1) % bones + 1));
}

QString Digger::nameOf(const DigShopData &offer) const
{
    const bool many = offer.amount > 1;
    const auto key = offer.isShovels() ? many ? u"dinodigger.shovels"_s : u"dinodigger.shovel"_s
        : many                         ? u"dinodigger.detectors"_s
                                       : u"dinodigger.detector"_s;
    return u"%1x %2"_s.arg(offer.amount).arg(text(key, {{u"count"_s, offer.amount}}));
}

QList<DigShopData> Digger::offersIn(const QVariant &items) const
{
    return recordsIn<DigShopData>(items);
}

QVariantList Digger::rewardsIn(const QVariant &rewards) const
{
    const auto records = recordsIn<SerializedReward>(rewards);
    if (records.isEmpty())
        Log::error(u"Invalid Scene parameter : rewards"_s, logTag);
    return app().get<RewardHelper>().toRewards(Dig::grouped(records));
}
