#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QQuickWindow>

class LoginKeysTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void keyboard_isEnough()
    {
        Road road;
        const auto press = [&](Qt::Key key, std::string_view thenTyped = {}) {
            QTest::keyClick(&road.window(), key);
            for (const char letter : thenTyped)
                QTest::keyClick(&road.window(), letter);
        };
        road.open("login/loginscene");
        road.see("login.headline");
        road.settle();
        press(Qt::Key_Return);
        road.see("login.alert_reg_complete_form");
        press(Qt::Key_Tab, "mira@example");
        press(Qt::Key_Down, "sun");
        press(Qt::Key_Up, ".org");
        press(Qt::Key_Tab, "shine");
        press(Qt::Key_Enter);
        road.waitForClosed("login/loginscene");
        road.see("Mirabel");
    }
};

HOUSE_TEST(LoginKeysTest)
#include "tst_loginkeys.moc"
