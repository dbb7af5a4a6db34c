#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QTimer>

class DeletionTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void scheduledDeletion_endsWithTheClient()
    {
        Road road;
        road.open("support/scenes/deleteaccount", R"({"delete": true})");
        road.tap("delete_account.delete_btn");
        road.see("delete_account.delete_confirm");
        // Only an application that runs can quit.
        QTimer::singleShot(0, this, [&] { road.tap("delete_account.close_app"); });
        QTimer tooLate;
        tooLate.callOnTimeout([] { QCoreApplication::exit(1); });
        tooLate.start(std::chrono::seconds(30));
        QCOMPARE(QCoreApplication::exec(), 0);
    }
};

HOUSE_TEST(DeletionTest)
#include "tst_deletion.moc"
