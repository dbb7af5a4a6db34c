#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"
#include "tests/housetest.h"
#include "tests/inspection.h"
#include "tests/support/exhibits.h"
#include "tests/support/roadclient.h"
#include "tests/support/roadfile.h"
#include "tests/support/sight.h"

#include <QDirIterator>
#include <QRegularExpression>

/// Shows every scene, teaser and panel of the feature that HOUSE_FEATURE names, or of all, in the language with the
/// longest words, and looks at it as players do.
class ScenesTest : public QObject
{
    Q_OBJECT

    const QList<Exhibit> m_exhibits = Exhibit::of(qEnvironmentVariable("HOUSE_FEATURE"));
    std::optional<Showroom> m_room;

    static QString contentsOf(const QString &path)
    {
        QFile file(path);
        return file.open(QIODevice::ReadOnly) ? QString::fromUtf8(file.readAll()) : QString();
    }

    /// The backend names scenes and what they are opened with.
    static QStringList trapsOf(Road &road, const Exhibit &exhibit)
    {
        QStringList traps;
        auto parameter = exhibit.parameter();
        for (const auto &strange : {QVariant(), QVariant(-1), QVariant(u"???"_s), QVariant(QVariantList{1, u"?"_s}),
                                    QVariant(QVariantMap{{u"?"_s, 1}})}) {
            for (auto &value : parameter)
                value = strange;
            QPointer scenes = &road.get<ScenesManager>();
            const QPointer scene
                = scenes->showPopupScene(exhibit.address, strange.isValid() ? parameter : QVariantMap());
            const auto hasWayOut = [&] {
                QTest::keyClick(&road.window(), Qt::Key_Escape);
                return !scene || scene->isClosing() || !scene->isVisible()
                    || std::ranges::any_of(Sight::controls(road.window()),
                                           [&](const auto &control) { return scene->isAncestorOf(control.item); });
            };
            if (scene && !road.runUntil(hasWayOut, std::chrono::seconds(15)))
                traps += u"There is no way out when it is opened with "_s + QDebug::toString(strange);
            if (!scenes) { // its way out starts the client anew
                road.settle();
                break;
            }
            scenes->closeScene(exhibit.address, false);
            if (parameter.isEmpty())
                break;
        }
        return traps;
    }

private Q_SLOTS:
    void initTestCase()
    {
        QVERIFY2(!m_exhibits.isEmpty(), "There is no such feature, or it has no scenes");
        m_room.emplace(RoadOptions{.locale = "de_DE", .size = {1280, 720}});
    }
    void cleanupTestCase() { m_room.reset(); }

    void everyScene_isFitForPlayers_data()
    {
        QTest::addColumn<qsizetype>("index");
        for (qsizetype i = 0; i < m_exhibits.size(); ++i)
            QTest::newRow(m_exhibits[i].name.toUtf8()) << i;
    }
    void everyScene_isFitForPlayers()
    {
        QFETCH(qsizetype, index);
        const auto &exhibit = m_exhibits[index];
        const QPointer shown = m_room->show(exhibit);
        const bool isScene = qobject_cast<Scene *>(shown);
        auto faults = shown ? Inspection::faultsOf(shown) : QStringList();
        // A word may only lack the picture that it stands on, or still be on its way.
        if (!faults.isEmpty()) {
            m_room->road().runUntil([this] { return m_room->hasAllPictures(); }, RoadClient::patience());
            m_room->road().settle();
            faults = shown ? Inspection::faultsOf(shown) : QStringList();
        }
        if (faults.isEmpty() && isScene && shown && shown->property("canLeave").isValid()
            && !m_room->letsGo(*qobject_cast<Scene *>(shown)))
            faults += u"Nobody can leave this prize while the line is down."_s;
        faults += m_room->clear();
        if (faults.isEmpty() && isScene && !m_room->road().get<ScenesManager>().isSceneOpen(exhibit.address)) {
            faults = trapsOf(m_room->road(), exhibit);
            m_room->clear(); // it may well complain of nonsense
        }
        QVERIFY2(faults.isEmpty(), qUtf8Printable(u'\n' + faults.join(u'\n')));
    }

    /// Also those of states that the walk doesn't come to. That a key has every language, the build has seen to.
    void everyTextThatQmlNames_exists()
    {
        static const QRegularExpression call(uR"(Tr\.text\(([^(){}]*))"_s);
        static const QRegularExpression key(uR"re((?:^|[?:] )"(\w+\.[\w.-]+)"(?= :|,|$))re"_s);
        const auto &texts = m_room->roadFor(m_exhibits.last()).get<LocalizationManager>();
        QStringList missing;
        for (const auto &folder : {u":/scenes"_s, u":/qt/qml/Casino"_s}) {
            for (QDirIterator files(folder, {u"*.qml"_s}, QDir::Files, QDirIterator::Subdirectories);
                 files.hasNext();) {
                const auto source = contentsOf(files.next()).remove(QRegularExpression(u"///.*"_s));
                for (const auto &arguments : call.globalMatch(source)) {
                    for (const auto &named : key.globalMatch(arguments.captured(1))) {
                        if (!texts.keyExists(named.captured(1)))
                            missing += named.captured(1) + u" in "_s + files.filePath();
                    }
                }
            }
        }
        QVERIFY2(missing.isEmpty(), qUtf8Printable(missing.join(u'\n')));
    }
};

/// Walks the roads that the feature has written down as tests/*.road, or those that a file lists.
class RoadsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void road_leadsToItsEnd_data()
    {
        QTest::addColumn<QString>("path");
        const auto roads = qEnvironmentVariable("HOUSE_ROADS");
        for (const auto &file : QDir(roads).entryInfoList({u"*.road"_s}))
            QTest::newRow(file.baseName().toUtf8()) << file.filePath();
        if (QFile list(roads); list.open(QIODevice::ReadOnly)) {
            for (const auto &path : list.readAll().split('\n')) {
                if (!path.isEmpty())
                    QTest::newRow(path) << QString::fromUtf8(path);
            }
        }
    }
    void road_leadsToItsEnd()
    {
        QFETCH(QString, path);
        const auto file = RoadFile::read(path);
        QVERIFY(!file.isEmpty());
        Road road(file.options(), file.place());
        file.walk(road);
    }
};

HOUSE_TEST(ScenesTest)
HOUSE_TEST(RoadsTest)
#include "tst_scenes.moc"
