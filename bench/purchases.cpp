// Kills the client, and its sandbox with it, in the middle of purchases. In the end everything that was paid must be
// booked, once, and nothing else.
//
//     bench_purchases [kills at random moments, 100]     the fixed moments come first
#include "app/main.h"
#include "foundation/localstorage.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/payment/paymentmanager.h"
#include "framework/start/startup.h"
#include "sandbox/sandbox.h"
#include "sandbox/server.h"
#include "services/frameworkmanager.h"

#include <QGuiApplication>
#include <QProcess>
#include <QRandomGenerator>
#include <QTemporaryDir>
#include <QThread>

#include <csignal>
#include <cstdio>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr int chipsOfThePack = 1'300'001;

static void say(const char *what, const QString &value = {})
{
    std::printf("%s %s\n", what, qPrintable(value));
    std::fflush(stdout);
}

static qsizetype unconfirmed()
{
    return Preferences::get<QList<StoreProduct>>(u"store-purchases"_s).size();
}

static QCoro::Task<> shop(App &app, Sandbox &sandbox, QString moment)
{
    co_await app.scope().signal(&app.get<StartUp>(), &StartUp::finished);
    if (moment != u"random") { // else the kills also meet what the last run has left
        while (unconfirmed() > 0)
            co_await app.scope().delay(10ms);
    }
    if (moment == u"never") {
        sandbox.run([](Backend::Server &server) {
            const auto &player = *server.players.latest();
            for (const auto &transaction : player.state<Backend::TillAccount>().answers.keys())
                say("booked", transaction);
            say("chips", QString::number(player.chips));
        });
        QCoreApplication::exit(0);
        co_return;
    }

    const QHash<QString, QString> crumbs{
        {u"after open"_s, u"Mapi-Response: /purchase/playstore/open"_s},
        {u"after payment"_s, u"Mapi-request: "_s + sandbox.url() + u"/purchase/playstore/close"_s},
        {u"after booking"_s, u"Mapi-Response: /purchase/playstore/close"_s},
        {u"after the answer"_s, u"Purchase Product Done"_s}};
    Log::hooks().breadcrumb = [fatal = crumbs.value(moment)](const QString &text, const Json &) {
        if (text == fatal)
            std::raise(SIGKILL);
    };
    say("buying");
    for (;;)
        co_await app.get<PaymentManager>().purchase({.tier = 299, .itemSlug = u"pack"_s});
}

static int runClient(const QString &moment)
{
    Sandbox sandbox({.folder = LocalStorage::root() + u"/Sandbox"_s, .lively = false});
    sandbox.start();
    sandbox.run([](Backend::Server &server) {
        server.till.addItem({.slug = "pack", .tier = 299, .goods = {{"chips", chipsOfThePack}}});
    });
    Main client({.lobby = false, .config = {.server = sandbox.url()}});
    auto &app = client.app();
    app.get<FrameworkManager>().prompts().setAsk(
        [](QString, QVariantMap) -> QCoro::Task<QVariant> { co_return u"paid"_s; });
    QObject::connect(&app.get<IStore>(), &IStore::purchased,
                     [](const StoreProduct &product) { say("paid", product.transactionId); });
    start(shop(app, sandbox, moment));
    return QCoreApplication::exec();
}

struct Ledger {
    QSet<QByteArray> paid;
    QSet<QByteArray> booked;
    qint64 chips = 0;
};

/// False when the client didn't end as it was meant to.
static bool live(const QString &moment, Ledger &ledger)
{
    QProcess client;
    client.setStandardErrorFile(QProcess::nullDevice());
    client.start(QCoreApplication::applicationFilePath(), {u"--dies"_s, moment});
    QByteArray said;
    if (moment == u"random") {
        while (!said.contains("buying") && client.waitForReadyRead(60'000))
            said += client.readAll();
        QThread::usleep(QRandomGenerator::global()->bounded(300'000));
        client.kill();
    }
    const bool ended = client.waitForFinished(60'000);
    said += client.readAll();
    for (const auto &line : said.split('\n')) {
        const auto value = line.mid(line.indexOf(' ') + 1);
        if (line.startsWith("paid "))
            ledger.paid += value;
        else if (line.startsWith("booked "))
            ledger.booked += value;
        else if (line.startsWith("chips "))
            ledger.chips = value.toLongLong();
    }
    return ended
        && (moment == u"never" ? said.contains("chips ") : said.contains("buying") && client.exitCode() == SIGKILL);
}

int main(int argc, char *argv[])
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    Main::prepareProcess();
    const QGuiApplication application(argc, argv);
    const auto arguments = QCoreApplication::arguments();
    if (arguments.value(1) == u"--dies")
        return runClient(arguments.value(2));

    const QTemporaryDir home;
    for (const auto *folder : {"XDG_DATA_HOME", "XDG_CONFIG_HOME", "XDG_CACHE_HOME"})
        qputenv(folder, home.path().toUtf8());
    QStringList moments{u"after open"_s, u"after payment"_s, u"after booking"_s, u"after the answer"_s};
    moments += QStringList(arguments.value(1, u"100"_s).toInt(), u"random"_s);

    Ledger before;
    Ledger ledger;
    bool asPlanned = live(u"never"_s, before);
    for (const auto &moment : std::as_const(moments))
        asPlanned &= live(moment, ledger);
    asPlanned &= live(u"never"_s, ledger); // ends only when the store holds nothing unconfirmed
    const auto packs = double(ledger.chips - before.chips) / chipsOfThePack;
    std::printf("%d kills: %d paid, %d booked, the chips of %g packs%s\n", int(moments.size()), int(ledger.paid.size()),
                int(ledger.booked.size()), packs, asPlanned ? "" : "; a client hung or crashed");
    return asPlanned && ledger.paid.size() >= 3 && ledger.paid == ledger.booked && packs == double(ledger.paid.size())
        ? 0
        : 1;
}
