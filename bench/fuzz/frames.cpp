// Frames of a push connection: a line each, those that begin with "!" as binary ones.
#include "app/push/socketio.h"

extern "C" int LLVMFuzzerInitialize(int *, char ***)
{
    qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &) { });
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    SocketReader reader("fuzz");
    for (const auto &line : QByteArray(reinterpret_cast<const char *>(data), qsizetype(size)).split('\n')) {
        const auto packet
            = line.startsWith('!') ? reader.readBinary(line.mid(1)) : reader.readText(QString::fromUtf8(line));
        if (packet && packet->type == SocketPacket::Type::Event && !packet->content.at(0).isText())
            qFatal("An event without a name");
    }
    return 0;
}
