#include "tests/housetest.h"
#include "ui/teasers/teaserslots.h"

using namespace Qt::StringLiterals;

namespace {

/// "derby:event:lobby=1" is an event with a priority for the lobby; also "off", "bare", "all=" and "game=".
struct Contender : TeaserSource {
    explicit Contender(const QString &text) : words(text.split(u':')) { }
    int number(const QString &start) const
    {
        const auto found = words.filter(start);
        return found.isEmpty() ? -1 : found.first().mid(start.size()).toInt();
    }
    QString name() const override { return words.first(); }
    bool isEnabled() const override { return !words.contains(u"off"); }
    bool isAnEvent() const override { return words.contains(u"event"); }
    int remotePriority() const override { return number(u"all="_s); }
    int remoteSlotLobbyPriority() const override { return number(u"lobby="_s); }
    int remoteSlotPlayScenePriority() const override { return number(u"game="_s); }
    QList<Teaser> shownTeasers() const override
    {
        return {{.type = words.contains(u"bare") ? Teaser::Type::Lobby : Teaser::Type::Bar, .view = name()}};
    }

    QStringList words;
};

} // namespace

class TeaserSlotsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void winners_data()
    {
        QTest::addColumn<QString>("sources");
        QTest::addColumn<QString>("lobby"); // club, left and right
        QTest::addColumn<QString>("game");
        QTest::newRow("named ones first") << "cup:event pig pot" << "- pot pig" << "- pot pig";
        QTest::newRow("the next for one that is off") << "pot:off pig shop" << "- pig shop" << "- pig shop";
        QTest::newRow("or has no bar teaser") << "pot:bare shop cup:event" << "- cup shop" << "- cup shop";
        QTest::newRow("or can't be loaded") << "broken:event cup:event" << "- cup -" << "- cup -";
        QTest::newRow("left takes no plain feature") << "shop" << "- - shop" << "- - shop";
        QTest::newRow("nobody wins twice") << "clubs" << "clubs - -" << "- - clubs";
        QTest::newRow("a scene's priority beats the general one")
            << "pot:all=3 cup:event:all=5:lobby=1" << "- cup pot" << "- pot cup";
        QTest::newRow("ties keep their order") << "a:event:all=7 b:event:all=7" << "- a b" << "- a b";
        QTest::newRow("the backend's own share a name")
            << "remote:event remote:event" << "- remote remote" << "- remote remote";
    }
    void winners()
    {
        QFETCH(QString, sources);
        std::list<Contender> contenders;
        QList<const TeaserSource *> all;
        for (const auto &text : sources.split(u' '))
            all += &contenders.emplace_back(text);
        const QList<TeaserSlotConfig> configs{
            {.name = u"club"_s, .featureOrder = {u"clubs"_s}, .lobbyOnly = true},
            {.name = u"left"_s, .featureOrder = {u"pot"_s, u"pig"_s}, .fillEvents = true},
            {.name = u"right"_s, .featureOrder = {u"pig"_s}, .fillEvents = true, .fillFeatures = true}};
        const auto shown = [&](SlotScene scene) {
            const auto winners = slotWinners(configs, all, scene, {u"broken"_s});
            QStringList names;
            for (const auto &config : configs)
                names += winners.value(config.name, {.feature = u"-"_s}).feature;
            return names.join(u' ');
        };
        QTEST(shown(SlotScene::Lobby), "lobby");
        QTEST(shown(SlotScene::Game), "game");
    }
};

HOUSE_TEST(TeaserSlotsTest)
#include "tst_teaserslots.moc"
