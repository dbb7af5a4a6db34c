#include "app/main.h"
#include "commands.h"
#include "tests/standinbrowser.h"

#include <QGuiApplication>
#include <QTemporaryDir>

using namespace Qt::StringLiterals;

/// "1024x768"
static QSize sizeOf(const QString &text)
{
    return {text.section(u'x', 0, 0).toInt(), text.section(u'x', 1).toInt()};
}

/// Uses the client as a player does, for tools/road and tools/pictures, and for frames, openings, closed, monkey and
/// killed in bench/.
int main(int argc, char *argv[])
{
    // A new player plays, and the developer's own files and keychain are left alone. This comes first: threads read
    // the environment.
    std::optional<QTemporaryDir> home;
    const bool isPrey = argc > 4 && qstrcmp(argv[1], "prey") == 0; // it lives in the folder of who kills it
    if (!isPrey) {
        home.emplace();
        qputenv("XDG_DATA_HOME", home->path().toUtf8());
        qputenv("XDG_CONFIG_HOME", home->path().toUtf8());
        if (!qEnvironmentVariableIsSet("KEYCHAIN_HOME")) // bench/withkeychain
            qputenv("DBUS_SESSION_BUS_ADDRESS", "unix:path=/nowhere");
    }
    Main::prepareProcess();
    const QGuiApplication application(argc, argv);
    StandInBrowser browser;
    const auto command = application.arguments().value(1);
    const auto rest = application.arguments().mid(2);
    if (isPrey)
        return Driver::runPrey(rest[0], rest[1].toUInt(), rest[2].toInt());
    if (command == u"road" && rest.size() > 1)
        return Driver::walk(rest.mid(1), rest[0]);
    if (command == u"frames" && !rest.isEmpty())
        return Driver::measureFrames(rest);
    if (command == u"openings")
        return Driver::measureOpenings(rest.value(0));
    if (command == u"closed")
        return Driver::measureClosed(rest.value(0));
    if (command == u"pictures" && rest.size() > 1)
        return Driver::takePictures(rest[1], rest.value(2), rest[0], sizeOf(rest.value(3)));
    if (command == u"sheets" && !rest.isEmpty())
        return Driver::makeSheets(rest.value(1), rest[0]);
    if (command == u"faults" && !rest.isEmpty())
        return Driver::listFaults(rest.value(1), rest[0], sizeOf(rest.value(2)), rest.value(3), rest.value(4));
    if (command == u"monkey" && rest.size() > 1)
        return Driver::runMonkey(rest[0].toUInt(), rest[1], rest.value(2));
    if (command == u"kills" && rest.size() > 1)
        return Driver::killClients(rest[0].toUInt(), rest[1].toInt());
    return Driver::refuse(
        u"driver road <folder> <file or step>.. | frames <file>.. | monkey <seed> <steps or 60min> [way]\n"
        "       | kills <seed> <kills> | openings [feature] | closed [feature]\n"
        "       | pictures <folder> <skin> [feature [size]] | sheets <folder> [feature]\n"
        "       | faults <folder> [feature [size [skin [locale]]]]"_s);
}
