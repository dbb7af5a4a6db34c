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
        return QCoro::waitFor(services.ads().rewarded(u"unit"_s, {})).outcome;
    }

private Q_SLOTS:
    void init() { m_asked.clear(); }

    void abandonedAdvert_neverComesUp()
    {
        FrameworkManager services;
        answer(services);
        services.postStartUpInit(false);
        start(services.ads().interstitial(u"unit"_s, [this] { m_asked += u"too late"_s; }));
        services.ads().abandon();
        m_answers = {{u"advert"_s, u"rewarded"_s}};
        QCOMPARE(reward(services), AdResult::Rewarded);
        QCOMPARE(m_asked, QStringList{u"advert"_s});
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
