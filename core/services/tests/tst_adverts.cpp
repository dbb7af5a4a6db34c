#include "core/foundation/preferences.h"
#include "core/services/frameworkmanager.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class AdvertsTest : public QObject
{
    Q_OBJECT

    QStringList m_asked;
    QVariantMap m_answers;

    void answer(FrameworkManager &services)
    {
        services.prompts().setAsk([this](const QString &kind, const QVariantMap &) -> QCoro::Task<QVariant> {
            m_asked += kind;
            co_return m_answers[kind];
        });
    }
    static AdResult::Outcome reward(FrameworkManager &services)
    {
        return QCoro::waitFor(services.ads().rewarded(u"unit"_s)).outcome;
    }

private Q_SLOTS:
    void init()
    {
        m_asked.clear();
        Preferences::remove(u"adverts-consent"_s);
    }

    void advert_asksForConsentOnce_andGoesOnWhateverTheAnswerIs()
    {
        FrameworkManager services;
        answer(services);
        services.postStartUpInit(true);
        m_answers = {{u"consent"_s, false}, {u"advert"_s, u"rewarded"_s}};
        QCOMPARE(reward(services), AdResult::Rewarded);
        m_answers[u"advert"_s] = u"closed"_s;
        QCOMPARE(reward(services), AdResult::Closed);
        QCOMPARE(m_asked, (QStringList{u"consent"_s, u"advert"_s, u"advert"_s}));
        m_answers.remove(u"advert"_s); // then the answer may be wrong: it is asked for again
        QCOMPARE(reward(services), AdResult::Failed);
        QCOMPARE(reward(services), AdResult::Failed);
        QCOMPARE(m_asked.mid(3), (QStringList{u"advert"_s, u"consent"_s, u"advert"_s}));
    }

    void buildsWithoutAdverts_showNone_data()
    {
        QTest::addColumn<QString>("store");
        QTest::addColumn<bool>("isStarted");
        QTest::newRow("before the start is over") << u"playstore"_s << false;
        QTest::newRow("another store") << u"amazon"_s << true;
    }
    void buildsWithoutAdverts_showNone()
    {
        QFETCH(QString, store);
        QFETCH(bool, isStarted);
        FrameworkManager services(store);
        answer(services);
        if (isStarted)
            services.postStartUpInit(true);
        QVERIFY(!services.ads().isAvailable());
        QCOMPARE(reward(services), AdResult::Failed);
        QCOMPARE(m_asked, QStringList());
    }
};

HOUSE_TEST(AdvertsTest)
#include "tst_adverts.moc"
