#include "features/mailbox/inbox/mailbox.h"
#include "tests/housetest.h"

#include <QAbstractItemModelTester>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class MailboxMessageTest : public QObject
{
    Q_OBJECT

    static MailboxReading readWith(const QByteArray &meta, const QByteArray &look, const MailboxMessage &before = {});

private Q_SLOTS:
    void wire_data();
    void wire()
    {
        QFETCH(QByteArray, meta);
        QFETCH(QByteArray, look);
        const auto reading = readWith(meta, look);
        const auto &message = reading.message;
        const QStringList told{message.background, message.alreadyRead ? u"read"_s : QString(),
                               message.mobileEmitterType, message.mobileEmitterParams["url"].toText()};
        QTEST(reading ? told.join(u' ').simplified() : u"broken"_s, "read");
    }

    void update_keepsWhatItDoesNotTell()
    {
        const MailboxMessage before{.background = u"snow"_s,
                                    .localizedTitle = {{u"_"_s, {u"Old"_s}}},
                                    .mobileEmitterType = u"go"_s,
                                    .rewards = {SerializedReward{.type = u"chips"_s}}};
        const auto after = readWith(R"({"sent":1999})", "{}", before).message;
        QCOMPARE(after.background, u"snow"_s);
        QVERIFY(after.hasGift() && after.hasAction());
        QVERIFY(after.localizedTitle.isEmpty());
        QCOMPARE(after.sentAt.toMSecsSinceEpoch(), 1000);
        QCOMPARE(after.type, MessageType::System);
    }

    void text_data();
    void text()
    {
        QFETCH(QByteArray, text);
        const auto parameters = Json::object({{"day", "date|2026-12-24"},
                                              {"hour", "time|2026-12-24 18:30:00"},
                                              {"dots", "date|24.12.2026"},
                                              {"both", "date|24.12.2026 10:00:00"},
                                              {"names", "date|Dec 24, 2026"},
                                              {"noon", "time|Dec 24, 2026, 12:05 PM"},
                                              {"never", "date|soon"},
                                              {"app", "casinoURL|x"},
                                              {"plain", "<b>"},
                                              {"bars", "x|y|z"}});
        const auto look = Json::object({{"headline", Json::parse(text)}, {"parameters", parameters.toText()}});
        const MailboxReader reader{QLocale(u"de_DE"_s), u"de"_s, u"Kasino"_s,
                                   [](const QString &line) { return line == u"a.key" ? u"Schlüssel"_s : line; }};
        QTEST(wordsOf(readWith("{}", look.toJson()).message, reader).title, "inGerman");
    }

    void cards_standPinnedThenNewestThenAsTheyCame()
    {
        MailboxStore store;
        MailboxCards cards;
        const QAbstractItemModelTester checksStore(&store), checksCards(&cards);
        cards.setStore(&store);
        const auto ids = [&] {
            QList<int> ids;
            for (int row = 0; row < cards.rowCount(); ++row)
                ids += cards.index(row, 0).data(Qt::UserRole).value<MailboxMessage>().id;
            return ids;
        };
        for (const auto &[id, sent] : {std::pair(1, 10), {2, 30}, {3, 30}, {4, 20}, {2, 99}})
            store.add({.number = id, .sentAt = QDateTime::fromSecsSinceEpoch(sent)});
        QCOMPARE(ids(), (QList{2, 3, 4, 1}));
        store.change(1, [](auto &message) { message.pinned = true; });
        store.remove(3);
        QCOMPARE(ids(), (QList{1, 2, 4}));
        for (const auto &kind : {u"message"_s, u"broadcast"_s, u"broadcast"_s})
            store.add({.number = 7, .internalType = kind});
        QCOMPARE(store.rowCount(), 5);
        QVERIFY(store.idOf(7, u"broadcast"_s) != store.idOf(7, u"message"_s));
    }

    void acknowledgement_isSpreadOnTheLiveServerOnly()
    {
        QCOMPARE(Mailbox::acknowledgementDelay(true, 0), 30s);
        QCOMPARE(Mailbox::acknowledgementDelay(true, 1), 60s);
        QCOMPARE(Mailbox::acknowledgementDelay(false, 1), 500ms);
    }
};

// These stand outside the class, for moc can't read their raw strings.
MailboxReading MailboxMessageTest::readWith(const QByteArray &meta, const QByteArray &look,
                                            const MailboxMessage &before)
{
    return readMessage(Json::parse(R"({"id":7,"type":"odd","meta":)" + meta + R"(,"template":)" + look + '}'), before);
}

void MailboxMessageTest::wire_data()
{
    QTest::addColumn<QByteArray>("meta");
    QTest::addColumn<QByteArray>("look");
    QTest::addColumn<QString>("read");
    const auto row = [](const char *name, QByteArray meta, QByteArray look, const char *read) {
        QTest::newRow(name) << meta << look << QString::fromUtf8(read);
    };
    row("bare", "{}", "{}", "feature-mail-template-2575");
    row("a path", "{}", R"({"background":"a/b/snow.png"})", "snow");
    row("a way out of the folder", "{}", R"({"background":"../..\\..\\cv.png"})", "cv");
    row("an encoded way out", "{}", R"({"background":"..%2F..%5ccv.png"})", "cv");
    row("read at 0 is read", R"({"read":0})", R"({"background":"x"})", "x read");
    row("a bar in the action", R"({"mobileEmitter":"go|{\"url\":\"a|b\"}"})", R"({"background":"x"})", "x go a|b");
    row("more after its parameters", R"({"mobileEmitter":"go|{\"url\":\"a\"}|2"})", R"({"background":"x"})", "x go a");
    row("an action without parameters", R"({"mobileEmitter":"go"})", "{}", "broken");
    row("an action with a list", R"({"mobileEmitter":"go|[1]"})", "{}", "broken");
    row("no meta", "null", "{}", "broken");
    row("no template", "{}", "null", "broken");
    row("parameters that are no JSON", "{}", R"({"parameters":"{"})", "broken");
}

void MailboxMessageTest::text_data()
{
    QTest::addColumn<QByteArray>("text");
    QTest::addColumn<QString>("inGerman");
    const auto row = [](const char *name, QByteArray text, const char *shown) {
        QTest::newRow(name) << text << QString::fromUtf8(shown);
    };
    row("its language", R"({"":["Hi"],"de":["Hallo","du"]})", "Hallo\ndu");
    row("the fallback", R"({"":["Hi"],"pl":["Hej"]})", "Hi");
    row("neither", R"({"pl":["Hej"]})", "");
    row("a key", R"({"":["a.key"]})", "Schlüssel");
    row("formats", R"({"":["{{day}} {{day}} {{hour}} {{app}}"]})", "24.12.26 24.12.26 18:30 Kasino");
    row("dates as devices write them", R"({"":["{{dots}} {{both}} {{names}} {{noon}} {{never}}"]})",
        "24.12.26 24.12.26 24.12.26 12:05 soon");
    row("no format", R"({"":["{{plain}} {{bars}} {{ plain }}"]})", "<b> x {{ plain }}");
}

HOUSE_TEST(MailboxMessageTest)
#include "tst_mailboxmessage.moc"
