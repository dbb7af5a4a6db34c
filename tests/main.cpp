#include "app/window.h"
#include "housetest.h"
#include "standinbrowser.h"

#include <QDir>
#include <QGuiApplication>
#include <QTemporaryDir>

#if __has_feature(address_sanitizer)
/// Libraries stay loaded: what a driver keeps for the life of the process counts as lost once its library is gone.
extern "C" int dlclose(void *)
{
    return 0;
}
#endif

/// foundation_tests [name] [options of Qt Test]
int main(int argc, char *argv[])
{
    // Every run starts as a new player, and leaves the developer's own files and keychain alone. This comes first: the
    // application's threads read the environment.
    const QTemporaryDir home;
    qputenv("XDG_DATA_HOME", home.path().toUtf8());
    qputenv("XDG_CONFIG_HOME", home.path().toUtf8());
    qputenv("DBUS_SESSION_BUS_ADDRESS", "unix:path=/nowhere");
    // A new name may move all of the environment while another thread reads it: the windows' have their place by now.
    for (const char *name : Window::environment)
        qputenv(name, qgetenv(name));
    QGuiApplication app(argc, argv);
    QDir::setCurrent(QStringLiteral(HOUSE_ROOT));
    StandInBrowser browser;
    const bool named = argc > 1 && argv[1][0] != '-';
    const QByteArray name = named ? argv[1] : "";
    QStringList arguments = app.arguments();
    if (named)
        arguments.removeAt(1);

    int failures = 0;
    int run = 0;
    for (const auto &test : HouseTest::all()) {
        if (named && test.name != name)
            continue;
        ++run;
        failures += QTest::qExec(test.create().get(), arguments);
    }
    if (run == 0)
        qCritical("There is no test of the name '%s'", name.constData());
    return run == 0 ? 1 : failures;
}
