#include "framework/links/deeplinks.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class LoginLinkTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void refusedCode_isTold_andTheNextOneSignsIn()
    {
        Road road;
        auto &links = road.get<DeepLinkManager>();
        links.open(u"casino://open?dl=ffffffffffffffffffffffffffffffffffffffff"_s);
        road.see("login.link_question");
        road.tap("login.sign_in");
        road.see("login.alert_login_failed");
        road.tap("div.ok");
        links.open(u"casino://open?dl=0123456789abcdef0123456789abcdef01234567"_s);
        road.see("login.link_question");
        road.tap("login.sign_in");
        road.see("Mirabel");
    }
};

HOUSE_TEST(LoginLinkTest)
#include "tst_loginlink.moc"
