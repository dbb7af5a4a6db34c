#include "foundation/richtext.h"
#include "foundation/texticons.h"
#include "tests/housetest.h"

#include <QTextDocument>

using namespace Qt::StringLiterals;

class RichTextTest : public QObject
{
    Q_OBJECT

    static QString shown(const QString &markup)
    {
        QTextDocument document;
        document.setHtml(RichText::toHtml(markup, 20));
        return document.toPlainText();
    }

private Q_SLOTS:
    void toHtml_knowsItsTags_data()
    {
        QTest::addColumn<QString>("markup");
        QTest::addColumn<QString>("html");
        QTest::newRow("amount") << u"<nobr>10 000 K</nobr> now"_s << u"10\u00a0000\u00a0K now"_s;
        QTest::newRow("sizes that nobody closes")
            << u"<size=70%>a<size=100%>\nb"_s
            << u"<span style=\"font-size:14px;\">a</span><br><span style=\"font-size:20px;\">b</span>"_s;
        QTest::newRow("tags across each other")
            << u"<color=#FF000080><B>a</color>b</B>c"_s
            << u"<span style=\"color:rgba(255,0,0,0.50);font-weight:bold;\">a</span>"
               "<span style=\"font-weight:bold;\">b</span>c"_s;
        QTest::newRow("spacing follows the size")
            << u"<size=200%><cspace=-.1em>a"_s << u"<span style=\"font-size:40px;letter-spacing:-4px;\">a</span>"_s;
        QTest::newRow("what is no size or colour shows")
            << u"<size=nan%><cspace><color=a;b:c>"_s << u"&lt;size=nan%&gt;&lt;cspace&gt;&lt;color=a;b:c&gt;"_s;
        QTest::newRow("unknown tags show")
            << u"<i>a</i><start><b onclick=x>"_s << u"&lt;i&gt;a&lt;/i&gt;&lt;start&gt;&lt;b onclick=x&gt;"_s;
        QTest::newRow("tinted icon") << RichText::markupOf(TextIcons::trophyPremiumShopUnavailable)
                                     << u"<img src=\"image://icons/trophy?color=%23999999\" width=\"23\" height=\"23\" "
                                        "style=\"vertical-align:middle\">"_s;
    }
    void toHtml_knowsItsTags()
    {
        QFETCH(QString, markup);
        QTEST(RichText::toHtml(markup, 20), "html");
    }

    void icons_comeFromOurProviderWhateverTheirName()
    {
        const QRegularExpression source(u"src=\"([^\"]*)\""_s);
        const QMap<QString, QString> sources{{TextIcons::chip(u"dravo"_s), u"image://icons/bigchips/dravo"_s},
                                             {TextIcons::loyaltySymbol(8), u"image://icons/diamond"_s},
                                             {u"<sprite=\"merolin\" index=0>"_s, u"image://icons/merolin/0"_s},
                                             {u"<sprite=\"http://x/../y\" name=\"../a'&b\">"_s,
                                              u"image://icons/http%3A%2F%2Fx%2F..%2Fy/..%2Fa%27%26b"_s}};
        for (auto it = sources.begin(); it != sources.end(); ++it)
            QCOMPARE(source.match(RichText::toHtml(it.key(), 20)).captured(1), it.value());
    }

    void playersTexts_showAsWritten()
    {
        for (const auto &text : {u"<color=red>Ann</color> & <b>Bob"_s, u"&lt;b&gt; &amp;lt; <img src='x'>"_s})
            QCOMPARE(shown(u"<b>Hi "_s + RichText::escape(text) + u"</b>!"_s), u"Hi "_s + text + u'!');
    }

    void bullets_endTheirLineOnce()
    {
        QCOMPARE(shown(u"•<indent=15%>One</indent>\n•<indent=15%>Two</indent>\nEnd"_s).simplified(),
                 u"• One • Two End"_s);
        QVERIFY(!RichText::toHtml(u"•<indent=15%>One</indent>\nEnd"_s, 20).contains(u"<br>"));
    }
};

HOUSE_TEST(RichTextTest)
#include "tst_richtext.moc"
