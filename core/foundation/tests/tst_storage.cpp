#include "foundation/localstorage.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "foundation/scope.h"
#include "tests/housetest.h"

#include <QBuffer>
#include <QDir>
#include <QTimeZone>

using namespace Qt::StringLiterals;

namespace Kept {
struct Visit {
    Q_GADGET
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(qint64 chips MEMBER chips)
public:
    QString slug;
    qint64 chips = 0;
    bool operator==(const Visit &) const = default;
};
enum class Kind : quint8 { A, B };
} // namespace Kept

class StorageTest : public QObject
{
    Q_OBJECT

    QStringList m_errors;

    static QByteArray picture()
    {
        QImage image(3, 2, QImage::Format_RGB32);
        image.fill(Qt::red);
        QByteArray bytes;
        QBuffer buffer(&bytes);
        image.save(&buffer, "PNG");
        return bytes;
    }

private Q_SLOTS:
    void init()
    {
        QDir(LocalStorage::root()).removeRecursively();
        m_errors.clear();
        Log::hooks().crashLog = [this](const QString &, const QString &text) { m_errors += text; };
    }
    void cleanup() { Log::hooks().crashLog = {}; }

    void save_refusesToReplaceWhenToldSo()
    {
        QVERIFY(LocalStorage::saveText(u"old"_s, u"notes"_s, false));
        QVERIFY(!LocalStorage::saveText(u"new"_s, u"notes"_s, false));
        QCOMPARE(m_errors, QStringList(u"File \"notes\" already exists!"_s));
        QCOMPARE(LocalStorage::loadText(u"notes"_s), u"old"_s);
        QVERIFY(LocalStorage::saveText(u"new"_s, u"notes"_s));
        QCOMPARE(LocalStorage::loadText(u"notes"_s), u"new"_s);
    }

    void names_neverLeaveTheirFolder()
    {
        const QStringList names{u"../up"_s, u"a/b"_s,           u"de_DE"_s,
                                u"c:\\x"_s, u"söt %2F"_s,       u".."_s,
                                u""_s,      QString(300, u'x'), QString(300, u'x') + u'y'};
        for (const auto &name : names)
            QVERIFY2(LocalStorage::saveText(name, name), qPrintable(name));
        for (const auto &name : names)
            QCOMPARE(LocalStorage::loadText(name), name);
        QCOMPARE(QDir(LocalStorage::root()).entryList(QDir::AllEntries | QDir::Hidden | QDir::NoDotAndDotDot),
                 QStringList(u"Saves"_s));
        QVERIFY(QFile::exists(LocalStorage::root() + u"/Saves/de_DE.txt"_s));
    }

    /// Whatever became of a file, the client starts with what it would have without it, and can save again.
    void brokenFiles_readAsAbsentAndAreSetAside_data()
    {
        QTest::addColumn<QByteArray>("content");
        QTest::newRow("empty") << QByteArray();
        QTest::newRow("cut") << QByteArray("{\"SessionId\": \"abc\", \"Val");
        QTest::newRow("garbled") << QByteArray("\xff\0\x13{]\x80 3", 8);
        QTest::newRow("of another kind") << QByteArray("17");
    }
    void brokenFiles_readAsAbsentAndAreSetAside()
    {
        QFETCH(QByteArray, content);
        Preferences::set(u"muted"_s, true);
        LocalStorage::saveJson(Json::object({{"SessionId", "abc"}}), u"LastLogin"_s);
        const QString saves = LocalStorage::root() + u"/Saves/"_s;
        for (const auto &name : {u"LastLogin.json"_s, u"Preferences.json"_s}) {
            QFile file(saves + name);
            QVERIFY(file.open(QFile::WriteOnly));
            file.write(content);
        }
        QVERIFY(!LocalStorage::loadJson(u"LastLogin"_s));
        QCOMPARE(Preferences::get(u"muted"_s, false), false);
        QVERIFY(QFile::exists(saves + u"LastLogin.json.unreadable"_s));
        QVERIFY(Preferences::set(u"muted"_s, true));
        QCOMPARE(Preferences::get(u"muted"_s, false), true);
    }

    void images_canBeEmptiedAndFilledAgain()
    {
        const auto name = Preferences::toJson(u"/avatars/1.png"_s).toText();
        LocalStorage::saveImage(picture(), name);
        LocalStorage::removeImages();
        QVERIFY(!LocalStorage::hasImage(name));
        QVERIFY(LocalStorage::saveImage(picture(), name));
        QCOMPARE(LocalStorage::loadImage(name).size(), QSize(3, 2));
    }

    void loadImageLater_alwaysAnswers()
    {
        LocalStorage::saveImage(picture(), u"good"_s);
        LocalStorage::saveImage("no picture", u"bad"_s);
        Scope scope;
        QList<QSize> sizes;
        const auto load = [&]() -> QCoro::Task<> {
            for (const auto &name : {u"good"_s, u"bad"_s, u"missing"_s}) {
                const auto image = co_await scope.wait(LocalStorage::loadImageLater(name));
                sizes += image.size();
            }
        };
        start(load());
        QTRY_COMPARE(sizes, QList<QSize>({{3, 2}, {0, 0}, {0, 0}}));
    }

    void preferences_areKeptAsJsonText()
    {
        const QDateTime time({2024, 5, 17}, {20, 15, 0, 250}, QTimeZone("Europe/Berlin"));
        Preferences::set(u"flag"_s, true);
        Preferences::set(u"amount"_s, 9007199254740993);
        Preferences::set(u"name"_s, u"Änn \"1\"\n"_s);
        Preferences::set(u"time"_s, time);
        Preferences::set(u"games"_s, QStringList{u"a"_s, u"b"_s});
        Preferences::set(u"visit"_s, Kept::Visit{u"tiger"_s, 7});
        Preferences::set(u"visits"_s, QList<Kept::Visit>{{u"tiger"_s, 7}});
        Preferences::set(u"kind"_s, Kept::Kind::B);
        const QMap<QString, QString> texts{{u"flag"_s, u"true"_s},
                                           {u"amount"_s, u"9007199254740993"_s},
                                           {u"name"_s, u"\"Änn \\\"1\\\"\\n\""_s},
                                           {u"time"_s, u"\"2024-05-17T20:15:00.250+02:00\""_s},
                                           {u"games"_s, u"[\"a\",\"b\"]"_s},
                                           {u"visit"_s, u"{\"slug\":\"tiger\",\"chips\":7}"_s}};
        for (auto it = texts.begin(); it != texts.end(); ++it)
            QCOMPARE(Preferences::storedText(it.key()), it.value());
        QCOMPARE(Preferences::get<qint64>(u"amount"_s), 9007199254740993);
        QCOMPARE(Preferences::get<QString>(u"name"_s), u"Änn \"1\"\n"_s);
        QCOMPARE(Preferences::get<QDateTime>(u"time"_s), time);
        QCOMPARE(Preferences::get<QSet<QString>>(u"games"_s), QSet<QString>({u"a"_s, u"b"_s}));
        QCOMPARE(Preferences::get<Kept::Visit>(u"visit"_s), (Kept::Visit{u"tiger"_s, 7}));
        QCOMPARE(Preferences::get<QList<Kept::Visit>>(u"visits"_s).size(), 1);
        QCOMPARE(Preferences::get(u"kind"_s, Kept::Kind::A), Kept::Kind::B);
    }

    void preferences_ofAnotherTypeReadAsTheFallback()
    {
        Preferences::set(u"flag"_s, true);
        Preferences::set(u"amount"_s, 9007199254740993);
        Preferences::storeText(u"plain"_s, u"no quotes"_s);
        QCOMPARE(Preferences::get(u"flag"_s, 5), 5);
        QCOMPARE(Preferences::get(u"amount"_s, 5), 5);
        QCOMPARE(Preferences::get(u"amount"_s, u"x"_s), u"x"_s);
        QCOMPARE(Preferences::get(u"plain"_s, u"x"_s), u"x"_s);
        QCOMPARE(Preferences::get(u"Flag"_s, false), false);
        QVERIFY(Preferences::hasKey(u"flag"_s));
        Preferences::remove(u"flag"_s);
        QVERIFY(!Preferences::hasKey(u"flag"_s));
        QCOMPARE(Preferences::find<bool>(u"flag"_s), std::nullopt);
    }
};

HOUSE_TEST(StorageTest)
#include "tst_storage.moc"
