// Keeps a secret in the system's keychain in one process and reads it in the next: bench/keychain starts both.
#include "foundation/secretstore.h"

#include <QCoreApplication>

#include <cstdio>

using namespace Qt::StringLiterals;

static QCoro::Task<> readBack(Scope &scope)
{
    const auto secret = co_await SecretStore::read(scope, u"token"_s);
    std::printf("read back: %s\n", qPrintable(secret));
    QCoreApplication::exit(secret == u"s3cret" ? 0 : 1);
}

int main(int argc, char *argv[])
{
    QCoreApplication app(argc, argv);
    Scope scope;
    if (argc > 1) {
        SecretStore::write(u"token"_s, QString::fromLocal8Bit(argv[1]));
        return 0; // ends at once: the secret must be kept all the same
    }
    QTimer::singleShot(0, &app, [&] { start(readBack(scope)); });
    return app.exec();
}
