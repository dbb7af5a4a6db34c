#include "app/main.h"
#include "framework/scenesmanager.h"
#include "framework/startup.h"
#include "tests/housetest.h"

#include <QAccessible>
#include <QDirIterator>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

static constexpr qreal fingertip = 44;
static QStringList complaints;

/// What QML and the scenes' manager have to say; tiles have addresses too, but aren't scenes.
static void collect(QtMsgType type, const QMessageLogContext &context, const QString &message)
{
    const bool ours = qstrcmp(context.category, "qml") == 0 || qstrcmp(context.category, "overlay") == 0;
    if (ours && type != QtInfoMsg && type != QtDebugMsg && !message.endsWith(u"it is no Scene"))
        complaints += message;
}

/// Opens every screen of the client, and looks at what a finger finds there.
class ScenesTest : public QObject
{
    Q_OBJECT

    std::unique_ptr<Main> m_main;

    static void check(QQuickItem *item, QStringList &faults)
    {
        if (!item->isVisible() || !item->isEnabled())
            return;
        const bool touchable = item->inherits("TapPlate") || item->inherits("QQuickMouseArea");
        if (touchable && item->acceptedMouseButtons() != Qt::NoButton && item->width() > 0 && item->height() > 0) {
            const auto *accessible = QAccessible::queryAccessibleInterface(item);
            const auto name = accessible ? accessible->text(QAccessible::Name) : QString();
            const auto what = u"%1 '%2' of %3 x %4"_s.arg(QString::fromLatin1(item->metaObject()->className()), name)
                                  .arg(item->width())
                                  .arg(item->height());
            if (name.isEmpty())
                faults += what + u" has no name"_s;
            const QPointF middle(item->width() / 2, item->height() / 2);
            const qreal reach = fingertip / 2 - 0.5;
            if (!item->contains(middle - QPointF(reach, 0)) || !item->contains(middle - QPointF(0, reach)))
                faults += what + u" is smaller than a fingertip"_s;
        }
        for (auto *child : item->childItems())
            check(child, faults);
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_main = std::make_unique<Main>(Options{.lobby = false});
        const auto &startUp = m_main->app().get<StartUp>();
        QTRY_VERIFY_WITH_TIMEOUT(startUp.isStarted(), 20'000);
    }
    void cleanupTestCase() { m_main.reset(); }

    void everyScene_opensWithoutComplaintAndCanBeTouched_data()
    {
        QTest::addColumn<QString>("address");
        QDirIterator files(u":/scenes"_s, {u"*.qml"_s}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const auto address = files.next().mid(int(strlen(":/scenes/"))).chopped(int(strlen(".qml")));
            QTest::newRow(address.toUtf8()) << address;
        }
    }
    void everyScene_opensWithoutComplaintAndCanBeTouched()
    {
        QFETCH(QString, address);
        QFile file(QStringLiteral(SCENE_PARAMETERS));
        QVERIFY(file.open(QIODevice::ReadOnly));
        const auto parameter = Json::parse(file.readAll())[address].toVariant().toMap();
        auto &scenes = m_main->app().get<ScenesManager>();
        complaints.clear();
        const auto previous = qInstallMessageHandler(collect);
        const bool wasOpen = scenes.isSceneOpen(address);
        auto *scene = wasOpen ? scenes.scene(address) : scenes.showPopupScene(address, parameter);
        QTest::qWait(350);
        QStringList faults;
        if (scene)
            check(scene, faults);
        if (!wasOpen)
            scenes.closeScene(address, false);
        QTest::qWait(20);
        qInstallMessageHandler(previous);
        QCOMPARE((complaints + faults).join(u'\n'), QString());
    }
};

HOUSE_TEST(ScenesTest)
#include "tst_scenes.moc"
