#include "journeyscenes.h"

#include "foundation/enums.h"
#include "framework/scenes/notifications.h"
#include "journeyworlds.h"
#include "ui/audio/sounds.h"

using namespace Qt::StringLiterals;

namespace {

enum class Way { Overlay, Popup };

struct Opener {
    JourneyScenes::Screen screen;
    const char *address;
    Way way;
    const char *sound = nullptr;
    bool needsSeason = false;
};

constexpr auto small = "journeyworlds/sounds/popup-small";
constexpr auto big = "journeyworlds/sounds/popup-big";

constexpr Opener openers[] = {
    {JourneyScenes::World, "journeyworlds/scenes/journeyworldscene", Way::Overlay},
    {JourneyScenes::EventWorld, "journeyworlds/scenes/journeyeventworldscene", Way::Overlay},
    {JourneyScenes::Chapter, "journeyworlds/scenes/journeychapterscene", Way::Overlay},
    {JourneyScenes::Announcement, "journeyworlds/scenes/journeyworldpopupannouncementscene", Way::Popup},
    {JourneyScenes::Notification, "journeyworlds/scenes/journeynotification", Way::Popup, small},
    {JourneyScenes::Help, "journeyworlds/scenes/journeyworldhelpscene", Way::Popup, small},
    {JourneyScenes::EndOfSeason, "journeyworlds/scenes/journeyworldendofseasonscene", Way::Popup, small},
    {JourneyScenes::FinishedScore, "journeyworlds/scenes/journeyworldfinishedscorescene", Way::Popup},
    {JourneyScenes::FinishedDecide, "journeyworlds/scenes/journeyworldfinisheddecidescene", Way::Popup},
    {JourneyScenes::KeyConversion, "journeyworlds/scenes/journeycrystalkeyconversion", Way::Popup, small},
    {JourneyScenes::OverchargeReward, "journeyworlds/scenes/journeyworldoverchargechestrewardscene", Way::Popup,
     nullptr, true},
    {JourneyScenes::OverchargeChest, "journeyworlds/scenes/journeyworldoverchargechestscene", Way::Popup, nullptr,
     true},
    {JourneyScenes::FinishedConfirmation, "journeyworlds/scenes/journeyworldfinishedconfirmationscene", Way::Popup,
     nullptr, true},
    {JourneyScenes::Finished, "journeyworlds/scenes/journeyworldfinishedscene", Way::Popup, nullptr, true},
    {JourneyScenes::ChapterCollect, "journeyworlds/scenes/journeychaptercollectscene", Way::Popup, nullptr, true},
    {JourneyScenes::Compass, "journeyworlds/scenes/journeycompassevent", Way::Popup, nullptr, true},
    {JourneyScenes::PlusShop, "journeyworlds/scenes/journeyworldplusshopscene", Way::Overlay, small, true},
    {JourneyScenes::KeyShop, "journeyworlds/scenes/journeyworldkeyshopscene", Way::Popup, small, true},
    {JourneyScenes::KeyFactory, "journeyworlds/scenes/journeyworldkeyfactoryscene", Way::Overlay, big, true},
    {JourneyScenes::ChapterFinished, "journeyworlds/scenes/journeyworldchapterfinishedscene", Way::Popup, small, true},
    {JourneyScenes::CollectAll, "journeyworlds/scenes/journeycollectallscene", Way::Popup, small, true},
    {JourneyScenes::OutOfKeys, "journeyworlds/scenes/journeyworldoutofkeysscene", Way::Popup, small, true},
    {JourneyScenes::GoldLayer, "journeyworlds/scenes/journeyworldchapterfinishedgoldlayer", Way::Popup, small, true},
    {JourneyScenes::Reset, "journeyworlds/scenes/journeyresetscene", Way::Popup, nullptr, true},
};

const Opener &openerOf(JourneyScenes::Screen screen)
{
    return *std::ranges::find(openers, screen, &Opener::screen);
}

} // namespace

JourneyScenes::JourneyScenes(App &app) : m_app(app), m_journey(app.get<JourneyWorlds>()) { }

QString JourneyScenes::addressOf(Screen screen)
{
    return QString::fromLatin1(openerOf(screen).address);
}

void JourneyScenes::open(Screen screen, const QVariantMap &parameter)
{
    const auto &opener = openerOf(screen);
    if (opener.needsSeason && !m_journey.isSeasonRunning()) {
        if (screen == Finished || screen == ChapterFinished) // they come by themselves after a chest
            return;
        const bool isOver = m_journey.season().start < m_journey.serverNow();
        m_app.get<Notifications>().showFailure(isOver ? u"div.event_over"_s : u"journey-worlds.tile_soon"_s);
        return;
    }
    if (opener.sound)
        m_app.get<Sounds>().playOneShot(QString::fromLatin1(opener.sound), AudioChannels::SFX, 1, 1, m_journey.name());
    auto &scenes = m_app.get<ScenesManager>();
    if (opener.way == Way::Overlay)
        scenes.showOverlayScene(addressOf(screen), parameter);
    else
        scenes.showPopupScene(addressOf(screen), parameter);
}

void JourneyScenes::queue(Screen screen, Occasion occasion, const QVariantMap &parameter)
{
    if (!openerOf(screen).needsSeason || m_journey.isSeasonRunning())
        m_app.get<ScenesManager>().queuePopupScene(addressOf(screen), occasion, parameter);
}

void JourneyScenes::openChapter()
{
    open(Chapter,
         {{u"world"_s, QVariant::fromValue(m_journey.activeWorld())},
          {u"chapter"_s, QVariant::fromValue(m_journey.activeChapter())},
          {u"nodes"_s, QVariant::fromValue(m_journey.activeChapterNodes())},
          {u"current"_s, true}});
}

void JourneyScenes::openChapter(const WorldData &world, const ChapterData &chapter, const QList<ChapterNodeData> &nodes)
{
    open(Chapter,
         {{u"world"_s, QVariant::fromValue(world)},
          {u"chapter"_s, QVariant::fromValue(chapter)},
          {u"nodes"_s, QVariant::fromValue(nodes)}});
}

void JourneyScenes::openEventWorld(const WorldData &world, const QList<ChapterData> &chapters)
{
    open(EventWorld, {{u"world"_s, QVariant::fromValue(world)}, {u"chapters"_s, QVariant::fromValue(chapters)}});
}

void JourneyScenes::openCompass(const ChapterNodeData &node)
{
    if (node.subType != Journey::NodeSubType::RandomEvent) {
        Log::error(u"Compass Scene can only be opened for a ChapterNode with SubType: RandomEvent."_s,
                   "journey-worlds");
        return;
    }
    open(Compass, {{u"nodeIndex"_s, node.index}, {u"nodeConfig"_s, QVariant::fromValue(node.stageConfigs.value(0))}});
}

void JourneyScenes::openOverchargeChest()
{
    const auto &chest = m_journey.overchargeChest();
    open(chest.progress >= 1 && !chest.rewards.isEmpty() ? OverchargeReward : OverchargeChest);
}

void JourneyScenes::openKeyFactory(bool openChapterSceneOnBack)
{
    QVariantMap parameter{{u"openChapterSceneOnBack"_s, openChapterSceneOnBack}};
    if (const auto *event = m_app.get<ScenesManager>().scene(addressOf(EventWorld)))
        parameter.insert(u"eventWorld"_s, event->parameter()); // the way back
    open(KeyFactory, parameter);
}

void JourneyScenes::openChapterFinished(bool completed, int nextChapterIndex, bool hasOpenCollectables)
{
    open(ChapterFinished,
         {{u"completed"_s, completed},
          {u"nextChapterIndex"_s, nextChapterIndex},
          {u"openCollectables"_s, hasOpenCollectables}});
}

void JourneyScenes::openNotification(const QString &title, const QString &message)
{
    open(Notification, {{u"title"_s, title}, {u"message"_s, message}});
}

void JourneyScenes::openAnnouncement(const QString &videoName, const QString &action, const QDateTime &start,
                                     const QDateTime &end)
{
    QVariantMap parameter{{u"videoName"_s, videoName}, {u"action"_s, action}};
    if (start.isValid() && end.isValid())
        parameter.insert({{u"startDate"_s, start}, {u"endDate"_s, end}});
    open(Announcement, parameter);
}
