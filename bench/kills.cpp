// Kills a process again and again while it saves. Every file must then hold one of its versions, whole.
#include "foundation/localstorage.h"
#include "foundation/preferences.h"

#include <QCoreApplication>
#include <QDir>
#include <QProcess>
#include <QRandomGenerator>
#include <QTemporaryDir>
#include <QThread>

#include <cstdio>

using namespace Qt::StringLiterals;

static const QString name = u"kept"_s;

/// A version is one number, again and again.
static QStringList version(int number)
{
    return QStringList(4000, QString::number(number));
}

static bool isWhole(const QStringList &texts)
{
    return texts.size() == 4000 && texts.count(texts.first()) == texts.size();
}

[[noreturn]] static void saveForEver()
{
    for (int number = 1;; ++number) {
        const auto texts = version(number);
        LocalStorage::saveJson(texts, name);
        LocalStorage::saveText(texts.join(u' '), name);
        LocalStorage::saveBinary(texts.join(u' ').toUtf8(), name);
        Preferences::set(name, texts);
        if (number == 1) {
            std::puts("all saved once");
            std::fflush(stdout);
        }
    }
}

static bool isEveryFileWhole()
{
    return isWhole(LocalStorage::loadJson(name).toTexts())
        && isWhole(LocalStorage::loadText(name).value_or(QString()).split(u' '))
        && isWhole(QString::fromUtf8(LocalStorage::loadBinary(name).value_or(QByteArray())).split(u' '))
        && isWhole(Preferences::get<QStringList>(name));
}

int main(int argc, char *argv[])
{
    QCoreApplication app(argc, argv);
    if (argc > 1 && qstrcmp(argv[1], "save") == 0)
        saveForEver();

    const int kills = argc > 1 ? atoi(argv[1]) : 300;
    const QTemporaryDir home;
    qputenv("XDG_DATA_HOME", home.path().toUtf8());
    int broken = 0;
    for (int i = 0; i < kills; ++i) {
        QProcess process;
        process.start(app.applicationFilePath(), {u"save"_s});
        process.waitForReadyRead();
        QThread::usleep(QRandomGenerator::global()->bounded(10000));
        process.kill();
        process.waitForFinished();
        broken += !isEveryFileWhole();
    }
    const auto files = QDir(LocalStorage::root() + u"/Saves"_s).entryList(QDir::Files);
    std::printf("%d kills while saving: %d times a file was broken; %lld files in the end\n", kills, broken,
                static_cast<long long>(files.size()));
    return broken == 0 ? 0 : 1;
}
