#include "app/main.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "tests/housetest.h"
#include "tests/inspection.h"

#include <QDirIterator>
#include <QRegularExpression>

/// The gallery is where controls are looked at: it holds all of them, and they are fit for players in every skin, in
/// short and in long words, on phones and on tablets.
class GalleryTest : public QObject
{
    Q_OBJECT

    static QStringList pages()
    {
        return {u"Controls"_s, u"Dialog"_s, u"List"_s, u"Form"_s, u"Shop"_s, u"States"_s, u"Frame"_s, u"Motion"_s};
    }

    static QString sourceOf(const QString &path)
    {
        QFile file(path);
        return file.open(QIODevice::ReadOnly) ? QString::fromUtf8(file.readAll()) : QString();
    }

private Q_SLOTS:
    void gallery_isFitForPlayers_data()
    {
        QTest::addColumn<QString>("skin");
        QTest::addColumn<QString>("locale");
        for (const auto *skin : {"dravo", "tovrin"}) {
            for (const auto *locale : {"en_GB", "de_DE"})
                QTest::addRow("%s, %s", skin, locale) << QString::fromLatin1(skin) << QString::fromLatin1(locale);
        }
    }
    void gallery_isFitForPlayers()
    {
        QFETCH(QString, skin);
        QFETCH(QString, locale);
        Main client({.lobby = false, .skin = skin, .config = {.locale = locale}});
        QTRY_VERIFY(client.app().get<StartUp>().isStarted());
        auto &scenes = client.app().get<ScenesManager>();
        auto *window = scenes.scenes().first()->window();
        QStringList faults;
        for (const QSize size : {QSize(844, 390), QSize(1280, 720), QSize(1024, 768)}) {
            window->resize(size);
            for (const auto &page : pages()) {
                auto *scene = scenes.showPopupScene(u"gallery/scenes/gallery"_s, {{u"page"_s, page}});
                QVERIFY(scene);
                for (const auto &fault : Inspection::faultsOf(scene))
                    faults += u"%1, %2 x %3: %4"_s.arg(page).arg(size.width()).arg(size.height()).arg(fault);
                scenes.closeScene(scene->address());
            }
        }
        QCOMPARE(faults.join(u'\n'), QString());
    }

    /// The controls that its pages name, and those that these are made of.
    void gallery_showsEveryControl()
    {
        QMap<QString, QString> hidden; // names and files
        for (const auto *room : {"controls", "jackpots", "motion", "pages", "rewards", "scenes", "teasers", "topbar"}) {
            const QDir folder(u":/qt/qml/Casino/Ui/"_s + QString::fromLatin1(room));
            for (const auto &file : folder.entryInfoList({u"*.qml"_s}))
                hidden[file.baseName()] = file.filePath();
        }
        QVERIFY(hidden.size() > 40);
        QStringList sources;
        for (const auto *folder : {":/qt/qml/Casino/Gallery", ":/scenes/gallery/scenes"}) {
            for (QDirIterator files(QString::fromLatin1(folder), {u"*.qml"_s}); files.hasNext();)
                sources += sourceOf(files.next());
        }
        static const QRegularExpression type(u"\\b([A-Z]\\w+)( \\{|\\.qml)"_s);
        for (qsizetype i = 0; i < sources.size(); ++i) {
            for (auto matches = type.globalMatch(QString(sources[i])); matches.hasNext();) {
                if (const auto file = hidden.take(matches.next().captured(1)); !file.isEmpty())
                    sources += sourceOf(file);
            }
        }
        // The base of features' own views, what C++ puts on the screen, and what needs a page of the web.
        for (const auto &type : {u"RewardView"_s, u"RewardFlight"_s, u"Purse"_s, u"NotificationLayer"_s, u"WebPane"_s})
            hidden.remove(type);
        QCOMPARE(QStringList(hidden.keys()).join(u' '), QString());
    }
};

HOUSE_TEST(GalleryTest)
#include "tst_gallery.moc"
