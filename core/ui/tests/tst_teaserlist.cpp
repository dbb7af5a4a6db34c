#include "framework/features/teasers.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/housetest.h"
#include "ui/teasers/teaserlistmodel.h"

#include <QAbstractItemModelTester>
#include <QQmlComponent>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

namespace {

struct Source : TeaserSource {
    Source(const QString &name, int priority, const QString &view = u"tests/tile"_s)
        : title(name), teasers{{.type = Teaser::Type::Lobby, .view = view, .priority = priority}}
    {
    }
    QString name() const override { return title; }
    bool isEnabled() const override { return true; }
    QList<Teaser> shownTeasers() const override { return teasers; }

    QString title;
    QList<Teaser> teasers;
};

} // namespace

class TeaserListTest : public QObject
{
    Q_OBJECT

    QQmlEngine m_engine;
    App m_app;
    std::unique_ptr<TeaserListModel> m_model;

    QString shown() const
    {
        QStringList names;
        for (int row = 0; row < m_model->rowCount(); ++row)
            names += m_model->index(row).data(TeaserListModel::TeaserRole).value<Teaser>().feature;
        return names.join(u' ');
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_app.serve(&m_engine);
        m_app.add<TeaserManager>();
        QQmlComponent component(&m_engine);
        component.setData("import Casino.Ui\nTeaserListModel { type: TeaserType.Lobby }", {});
        m_model.reset(qobject_cast<TeaserListModel *>(component.create()));
        QVERIFY2(m_model, qPrintable(component.errorString()));
    }

    void teasers_standByPriorityAndKeepTheirTiles()
    {
        const QAbstractItemModelTester tester(m_model.get(), QAbstractItemModelTester::FailureReportingMode::QtTest);
        auto &manager = m_app.get<TeaserManager>();
        Source race(u"race"_s, 5), club(u"club"_s, 5), wheel(u"wheel"_s, 1);
        for (auto *source : {&race, &club, &wheel})
            manager.add(source);
        QCOMPARE(shown(), u"wheel race club"_s);

        const QPersistentModelIndex tileOfClub = m_model->index(2);
        club.teasers.first().priority = 0;
        manager.refresh(&club);
        QCOMPARE(shown(), u"club wheel race"_s);
        QCOMPARE(tileOfClub.row(), 0);

        const QSignalSpy removed(m_model.get(), &QAbstractItemModel::rowsRemoved);
        const QSignalSpy inserted(m_model.get(), &QAbstractItemModel::rowsInserted);
        manager.remove(&wheel);
        QCOMPARE(shown(), u"club race"_s);
        QCOMPARE(removed.size(), 1);
        QCOMPARE(inserted.size(), 0);
        manager.remove(&club);
        manager.remove(&race);
        QCOMPARE(m_model->rowCount(), 0);
    }

    void teaserWithoutATile_leavesNoGap()
    {
        auto &manager = m_app.get<TeaserManager>();
        Source good(u"good"_s, 1), nowhere(u"nowhere"_s, 2, u"http://evil.example/tile"_s), bad(u"bad"_s, 3, u"a"_s);
        for (auto *source : {&good, &nowhere, &bad})
            manager.add(source);
        QCOMPARE(shown(), u"good bad"_s);
        m_model->drop(1);
        QCOMPARE(shown(), u"good"_s);
        for (auto *source : {&good, &nowhere, &bad})
            manager.remove(source);
    }
};

HOUSE_TEST(TeaserListTest)
#include "tst_teaserlist.moc"
