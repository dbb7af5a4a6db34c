#include "app/main.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "tests/housetest.h"
#include "tests/inspection.h"
#include "ui/buttons/tapplate.h"

#include <QDirIterator>
#include <QScopeGuard>

static QStringList complaints;

/// What QML and the scenes' manager have to say; tiles have addresses too, but aren't scenes.
static void collect(QtMsgType type, const QMessageLogContext &context, const QString &message)
{
    const bool ours = qstrcmp(context.category, "qml") == 0 || qstrcmp(context.category, "overlay") == 0;
    if (ours && type != QtInfoMsg && type != QtDebugMsg && !message.endsWith(u"it is no Scene"))
        complaints += message;
}

/// Opens every screen of the client, in the language with the longest words, and looks at it as players do.
class ScenesTest : public QObject
{
    Q_OBJECT

    std::unique_ptr<Main> m_main;

    static Json parameters()
    {
        QFile file(u":/merged/scenes.json"_s);
        return file.open(QIODevice::ReadOnly) ? Json::parse(file.readAll()) : Json();
    }
    /// All that can be opened, with what it is opened with.
    static void addScenes()
    {
        QTest::addColumn<QString>("address");
        QTest::addColumn<QVariantMap>("parameter");
        const auto known = parameters();
        QDirIterator files(u":/scenes"_s, {u"*.qml"_s}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const auto address = files.next().mid(int(strlen(":/scenes/"))).chopped(int(strlen(".qml")));
            const auto entry = known[address];
            for (const auto &parameter : entry.isArray() ? entry : Json::array({entry}))
                QTest::newRow(address.toUtf8() + (entry.isArray() ? parameter.toJson() : ""))
                    << address << parameter.toVariant().toMap();
        }
    }

    static bool hasButton(const QQuickItem &item)
    {
        const auto *button = qobject_cast<const TapPlate *>(&item);
        const auto children = item.childItems();
        return item.isVisible()
            && ((button && button->isInteractable())
                || std::ranges::any_of(children, [](const QQuickItem *child) { return hasButton(*child); }));
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_main = std::make_unique<Main>(Options{.lobby = false, .config = {.locale = u"de_DE"_s}});
        const auto &startUp = m_main->app().get<StartUp>();
        QTRY_VERIFY_WITH_TIMEOUT(startUp.isStarted(), 20'000);
    }
    void cleanupTestCase() { m_main.reset(); }

    void everyScene_isFitForPlayers_data() { addScenes(); }
    void everyScene_isFitForPlayers()
    {
        QFETCH(QString, address);
        QFETCH(QVariantMap, parameter);
        auto &scenes = m_main->app().get<ScenesManager>();
        complaints.clear();
        const auto previous = qInstallMessageHandler(collect);
        const bool wasOpen = scenes.isSceneOpen(address);
        auto *scene = wasOpen ? scenes.scene(address) : scenes.showPopupScene(address, parameter);
        QTest::qWait(100);
        const auto faults = scene ? Inspection::faultsOf(scene) : QStringList();
        if (!wasOpen)
            scenes.closeScene(address, false);
        QTest::qWait(20);
        qInstallMessageHandler(previous);
        QCOMPARE((complaints + faults).join(u'\n'), QString());
    }

    /// The backend names scenes and what they are opened with.
    void everyScene_letsThePlayerOutWhateverItWasOpenedWith_data() { addScenes(); }
    void everyScene_letsThePlayerOutWhateverItWasOpenedWith()
    {
        QFETCH(QString, address);
        QFETCH(QVariantMap, parameter);
        auto &scenes = m_main->app().get<ScenesManager>();
        if (scenes.isSceneOpen(address))
            QSKIP("It is the ground on which the others stand");
        const auto previous = qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &) { });
        const auto putBack = qScopeGuard([previous] { qInstallMessageHandler(previous); });
        for (const auto &strange : {QVariant(), QVariant(-1), QVariant(u"???"_s), QVariant(QVariantList{1, u"?"_s}),
                                    QVariant(QVariantMap{{u"?"_s, 1}})}) {
            for (auto &value : parameter)
                value = strange;
            auto *scene = scenes.showPopupScene(address, strange.isValid() ? parameter : QVariantMap());
            if (!scene)
                continue;
            QTest::qWait(20);
            QTest::keyClick(scene->window(), Qt::Key_Escape);
            QVERIFY2(!scenes.isSceneOpen(address) || !scene->isVisible() || hasButton(*scene),
                     qPrintable(strange.toString()));
            scenes.closeScene(address, false);
        }
    }
};

HOUSE_TEST(ScenesTest)
#include "tst_scenes.moc"
