#include "secretstore.h"

#include "log.h"

#include <QCoreApplication>
#include <QEventLoopLocker>
#include <QFile>
#include <QPromise>
#include <QStandardPaths>
#include <QThread>

#include <qt6keychain/keychain.h>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

constexpr auto patience = 5s;
constexpr auto farewell = 500ms;

struct Secrets {
    QHash<QString, QString> known;
    bool unanswered = false;
};

Secrets &secrets()
{
    static Secrets secrets;
    return secrets;
}

/// In a container nobody keeps secrets, and nobody can be asked to: they last as long as the process.
bool hasKeychain()
{
#if defined(Q_OS_LINUX) && !defined(Q_OS_ANDROID)
    static const bool hasBus = qEnvironmentVariableIsSet("DBUS_SESSION_BUS_ADDRESS")
        || QFile::exists(QStandardPaths::writableLocation(QStandardPaths::RuntimeLocation) + u"/bus"_s)
        || !QStandardPaths::findExecutable(u"dbus-launch"_s).isEmpty(); // which starts one when it is wanted
    return hasBus;
#else
    return true;
#endif
}

/// Keychain services can block their caller, so they are spoken to on a thread of their own. It is never deleted: a
/// blocked one would take the process's end with it.
struct Keychain {
    QThread thread;
    QObject jobs;
    std::optional<QEventLoopLocker> open{&thread};

    Keychain()
    {
        jobs.moveToThread(&thread);
        thread.start();
        qAddPostRoutine([] { get().close(); });
    }
    static Keychain &get()
    {
        static auto *const keychain = new Keychain;
        return *keychain;
    }
    /// What was written last shall still be kept. Without the application, Qt drops the events by which a job ends.
    void close()
    {
        open.reset();
        if (!thread.wait(farewell))
            thread.quit();
        if (!thread.wait(farewell))
            return;
        const auto unfinished = jobs.children();
        qDeleteAll(unfinished);
    }
};

/// The thread lasts until the work is done.
void onKeychainThread(std::function<void()> work)
{
    auto &keychain = Keychain::get();
    const auto lock = std::make_shared<QEventLoopLocker>(&keychain.thread);
    QMetaObject::invokeMethod(&keychain.jobs, [work = std::move(work), lock] { work(); }, Qt::QueuedConnection);
}

void startKeychainJob(QKeychain::Job *job, const QString &key, std::function<void()> done = {})
{
    job->setParent(&Keychain::get().jobs);
    job->setKey(key);
    const auto lock = std::make_shared<QEventLoopLocker>(job->thread());
    QObject::connect(job, &QKeychain::Job::finished, job, [job, lock, done = std::move(done)] {
        static bool told = false;
        const bool failed = job->error() != QKeychain::NoError && job->error() != QKeychain::EntryNotFound;
        // A process that ends has no log any more, and no event loop that would write to it.
        if (auto *app = QCoreApplication::instance(); app && failed && !std::exchange(told, true)) {
            QMetaObject::invokeMethod(
                app, [error = job->errorString()] { Log::warning(u"The keychain keeps no secrets: "_s + error); },
                Qt::QueuedConnection);
        }
        if (done)
            done();
    });
    job->start();
}

} // namespace

QCoro::Task<QString> SecretStore::read(Scope &scope, QString key)
{
    if (secrets().unanswered || secrets().known.contains(key) || !hasKeychain())
        co_return secrets().known.value(key);

    const auto answer = std::make_shared<QPromise<QString>>();
    answer->start();
    const auto service = QCoreApplication::applicationName();
    onKeychainThread([=] {
        auto *job = new QKeychain::ReadPasswordJob(service);
        startKeychainJob(job, key, [=] {
            answer->addResult(job->textData());
            answer->finish();
        });
    });
    // Whoever comes first ends the wait; what comes later is ignored.
    QTimer::singleShot(patience, qApp, [=] {
        if (answer->future().isFinished())
            return;
        Log::warning(u"The keychain doesn't answer"_s);
        secrets().unanswered = true;
        answer->addResult(QString());
        answer->finish();
    });
    const auto secret = co_await scope.wait(answer->future());
    // The secret may have been written while the keychain was asked.
    if (!secrets().known.contains(key) && !secrets().unanswered)
        secrets().known[key] = secret;
    co_return secrets().known.value(key);
}

void SecretStore::write(const QString &key, const QString &secret)
{
    secrets().known[key] = secret;
    if (!hasKeychain())
        return;
    const auto service = QCoreApplication::applicationName();
    onKeychainThread([=] {
        if (secret.isEmpty()) {
            startKeychainJob(new QKeychain::DeletePasswordJob(service), key);
            return;
        }
        auto *job = new QKeychain::WritePasswordJob(service);
        job->setTextData(secret);
        startKeychainJob(job, key);
    });
}
