#include "assets/content/packagestore.h"
#include "features/slots/play/playscene.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

struct Dig : TeaserSource {
    QString name() const override { return u"dig"_s; }
    bool isEnabled() const override { return true; }
    QList<Teaser> shownTeasers() const override { return {teaser}; }

    /// A panel that can't do without art from the content network.
    Teaser teaser{.type = Teaser::Type::Game,
                  .view = u"test/sidepanel"_s,
                  .parameters = {{u"art"_s, QStringList{u"stickers/1f996"_s}}}};
};

} // namespace

/// The places that the lobby and the games keep for what features show there.
class TilesTest : public QObject
{
    Q_OBJECT

    Dig m_dig;

    void open(const Road &road)
    {
        road.get<TeaserManager>().show(&m_dig);
        road.get<PlayScene>().showGameTeaser(m_dig.name());
    }

private Q_SLOTS:
    void slowPanel_hasAPlaceholder_thatCanBePushedAway()
    {
        Road road;
        road.play("dino-derby");
        road.turn("network.speed=3G");
        open(road);
        road.see("* / * MB");
        road.drag("div.close", {90, 0});
        road.seeNo("* / * MB");
        open(road);
        road.see("Side panel");
        road.get<TeaserManager>().remove(&m_dig);
    }

    void panelWhoseArtFails_givesItsPlaceBack()
    {
        Road road;
        road.play("dino-derby");
        road.script("app_production/assets/stickers.rcc", R"({"status":404,"times":9})");
        const auto &job = road.get<PackageStore>().job();
        open(road);
        QVERIFY(road.runUntil([&] { return job.hasFailed(); }, 30s));
        for (const auto &complaint : road.takeComplaints())
            QVERIFY2(complaint.contains(u"stickers"), qPrintable(complaint));
        road.see("div.action_failed");
        road.waitUntil("the place is free", [&] { return road.get<PlayScene>().panelTeaser().view.isEmpty(); });
        road.get<TeaserManager>().remove(&m_dig);
    }

    void banner_turnsByItselfByADotAndByASwipe()
    {
        Road road({.switches = {"event.jackpot-week=off"}});
        Dig pages[2];
        for (const auto *title : {"First page", "Second page"}) {
            auto &page = pages[title[0] == 'S'];
            page.teaser = {.type = Teaser::Type::Rotation,
                           .view = u"test/page"_s,
                           .parameters = {{u"title"_s, QString::fromLatin1(title)}}};
            road.get<TeaserManager>().add(&page);
        }
        road.see("First page");
        road.see("Second page");
        road.tap("1");
        road.see("First page");
        road.drag("First page", {-200, 0});
        road.see("Second page");
        road.get<TeaserManager>().remove(&pages[1]);
        road.see("First page");
        road.seeNo("Second page");
        road.get<TeaserManager>().remove(&pages[0]);
    }
};

HOUSE_TEST(TilesTest)
#include "tst_tiles.moc"
