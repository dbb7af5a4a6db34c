#include "assets/skin/skin.h"
#include "foundation/enums.h"
#include "foundation/log.h"
#include "main.h"

#include <QCommandLineParser>
#include <QFile>
#include <QGuiApplication>
#include <QThreadPool>

#include <cstdio>

using namespace Qt::StringLiterals;

/// What was begun beside the main thread has to end before the program can.
static void endThreads()
{
    QThreadPool::globalInstance()->waitForDone();
}

[[noreturn]] static void refuse(const QString &mistake)
{
    std::fputs(qPrintable(mistake + u'\n'), stderr);
    endThreads();
    std::exit(1);
}

/// A name that there isn't would otherwise choose the usual one, which may be the live server.
static void checkNames(const QCommandLineParser &parser)
{
    const std::pair<QString, QStringList> choices[] = {{u"server"_s, Config::namesOf("servers")},
                                                       {u"edition"_s, Config::namesOf("editions")},
                                                       {u"platform"_s, Enums::lowerNames<Config::Platform>()},
                                                       {u"skin"_s, Skin::names()}};
    for (const auto &[option, known] : choices) {
        const auto name = parser.value(option);
        const bool address = option == u"server" && name.contains(u"://"_s);
        if (!name.isEmpty() && !address && !known.contains(name, Qt::CaseInsensitive))
            refuse(u"There is no %1 \"%2\". There are: %3"_s.arg(option, name, known.join(u", "_s)));
    }
}

static QSize sizeOf(const QString &text)
{
    const auto sides = text.split(u'x');
    const QSize size(sides.value(0).toInt(), sides.value(1).toInt());
    if (size.isEmpty())
        refuse(u"\"%1\" is no size such as 844x390"_s.arg(text));
    return size;
}

static QVariantMap parameterOf(const QString &text)
{
    const auto json = Json::parse(text.toUtf8());
    if (!text.isEmpty() && !json.isObject())
        refuse(u"The parameter has to be a JSON object, such as '{\"level\":5}'"_s);
    return json.toVariant().toMap();
}

/// Qt would take "--platform" for an option of its own, so it never sees that one.
static char otherPlatformOption[] = "--device";

static Options readOptions(const QCoreApplication &app)
{
    QCommandLineParser parser;
    parser.setApplicationDescription(u"A casino in a window, with a backend of its own unless you name another. "
                                     "Without a display, ./run starts it on a virtual one, and --grab shows it."_s);
    parser.addHelpOption();
    parser.addVersionOption();
    const QCommandLineOption size(u"size"_s, u"Size of the window, such as 844x390."_s, u"width x height"_s,
                                  u"1280x720"_s);
    const QCommandLineOption server(u"server"_s, u"A server of config/client.json, or an address."_s, u"name"_s);
    const QCommandLineOption platform({u"platform"_s, QString::fromLatin1(otherPlatformOption).mid(2)},
                                      u"android, ios, windows, huawei or amazon."_s, u"name"_s);
    const QCommandLineOption edition(u"edition"_s, u"The product to be, such as tovrin."_s, u"name"_s);
    const QCommandLineOption locale(u"locale"_s, u"The device's language, such as de_DE."_s, u"name"_s);
    const QCommandLineOption skin(u"skin"_s, u"dravo or tovrin, whatever the edition."_s, u"name"_s);
    const QCommandLineOption notch(u"notch"_s, u"Lays screens out as beside a notch."_s);
    const QCommandLineOption scene(u"scene"_s, u"Opens one scene, such as gallery/scenes/gallery."_s, u"address"_s);
    const QCommandLineOption parameter(u"parameter"_s, u"What the scene is opened with."_s, u"JSON"_s);
    const QCommandLineOption grab(u"grab"_s, u"Takes a picture of the scene, or of what the start shows, and quits."_s,
                                  u"file.png"_s);
    const QCommandLineOption settle(u"settle"_s, u"Time before the picture."_s, u"milliseconds"_s, u"900"_s);
    const QCommandLineOption turn(u"switch"_s, u"Turns a switch of the sandbox first. May be given several times."_s,
                                  u"name=value"_s);
    parser.addOptions({server, platform, edition, locale, size, skin, notch, turn, scene, parameter, grab, settle});
    parser.addPositionalArgument(u"link"_s, u"What to open, such as casino://open?app_cmd=start_game."_s, u"[link]"_s);
    if (!parser.parse(QCoreApplication::arguments()) || parser.isSet(u"help"_s) || parser.isSet(u"version"_s))
        endThreads();
    parser.process(app);

    checkNames(parser);
    if (parser.isSet(turn) && !parser.value(server).isEmpty())
        refuse(u"Only the client's own sandbox has switches: leave out --server"_s);
    return {.size = sizeOf(parser.value(size)),
            .scene = parser.value(scene),
            .parameter = parameterOf(parser.value(parameter)),
            .grab = parser.value(grab),
            .link = parser.positionalArguments().value(0),
            .settle = parser.value(settle).toInt(),
            .skin = parser.value(skin),
            .notch = parser.isSet(notch),
            .switches = parser.values(turn),
            .config = {.server = parser.value(server),
                       .platform = parser.value(platform),
                       .edition = parser.value(edition),
                       .locale = parser.value(locale),
                       .store = parser.value(platform) == u"amazon" ? u"amazon"_s : QString()}};
}

int main(int argc, char *argv[])
{
    Main::prepareProcess();
    QCoreApplication::setApplicationVersion(u"" CASINO_VERSION ""_s);
    for (int i = 1; i < argc; ++i) {
        if (qstrcmp(argv[i], "--platform") == 0)
            argv[i] = otherPlatformOption;
    }
    QGuiApplication app(argc, argv);
    QFile logSettings(u":/config/log.json"_s);
    auto log = logSettings.open(QFile::ReadOnly) ? Json::parse(logSettings.readAll()) : Json();
#ifdef HOUSE_DEVPAGE
    log = log.with("mode", int(Log::Mode::PrintsWarningsErrors)).with("rules", QStringList());
#endif
    Log::setUp(log);
    Main main(readOptions(app));
    return QGuiApplication::exec();
}
