// From the sending of a push message to our handler; bench/push/run sets it beside the official client.
#include "app/push/socketio.h"

#include <QCoreApplication>

#include <algorithm>
#include <cstdio>

static double now()
{
    return std::chrono::duration<double, std::milli>(std::chrono::system_clock::now().time_since_epoch()).count();
}

int main(int argc, char *argv[])
{
    QCoreApplication app(argc, argv);
    QMap<QString, QList<double>> times;
    SocketIo socket(QUrl(QString::fromLocal8Bit(argv[argc - 1])), QStringLiteral("ours"), "push", {});
    QObject::connect(&socket, &SocketIo::eventReceived, &app, [&](const SocketPacket &event) {
        const auto received = now();
        const auto message = event.content.at(1);
        const auto type = message["type"].toText();
        if (type == QStringLiteral("done"))
            QCoreApplication::quit();
        else
            times[type] += received - message["sent"].toReal();
    });
    socket.open();
    app.exec();
    for (auto it = times.begin(); it != times.end(); ++it) {
        std::ranges::sort(*it);
        std::printf("%s %.3f %.3f\n", qPrintable(it.key()), (*it)[it->size() / 2], (*it)[it->size() * 95 / 100]);
    }
    return 0;
}
