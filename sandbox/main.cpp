#include "sandbox.h"

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QStandardPaths>

using namespace Qt::StringLiterals;

int main(int argc, char *argv[])
{
    qputenv("QT_QPA_PLATFORM", "offscreen"); // it paints, but shows nothing
    QGuiApplication app(argc, argv);
    QCoreApplication::setApplicationName(u"casino-sandbox"_s);

    QCommandLineParser parser;
    parser.setApplicationDescription(u"The local backend: the client's API, its push connection and all its files."_s);
    parser.addHelpOption();
    const QCommandLineOption port(u"port"_s, u"Listens on this port of the loopback address."_s, u"number"_s,
                                  u"8080"_s);
    const QCommandLineOption folder(u"folder"_s, u"Keeps players and painted pictures there."_s, u"path"_s,
                                    QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
    const QCommandLineOption calm(u"calm"_s, u"Nobody else plays, so nothing happens by itself."_s);
    parser.addOptions({port, folder, calm});
    parser.process(app);

    Sandbox sandbox(
        {.port = parser.value(port).toUShort(), .folder = parser.value(folder), .lively = !parser.isSet(calm)});
    if (!sandbox.start()) {
        qCritical("Port %s is taken", qPrintable(parser.value(port)));
        return 1;
    }
    qInfo("The casino is open at %s", qPrintable(sandbox.url()));
    return QGuiApplication::exec();
}
