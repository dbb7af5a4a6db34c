// What the backend and stored files send through the JSON tree and into records.
#include "foundation/log.h"
#include "foundation/records.h"

namespace Fuzz {
Q_NAMESPACE
enum class State { Unknown, Open };
Q_ENUM_NS(State)

struct Prize {
    Q_GADGET
    Q_PROPERTY(QString a MEMBER a)
    Q_PROPERTY(qint64 b MEMBER b)
    Q_PROPERTY(double c MEMBER c)
    Q_PROPERTY(QDateTime d MEMBER d)
public:
    QString a;
    qint64 b = 0;
    double c = 0;
    QDateTime d;
    bool operator==(const Prize &) const = default;
};

struct Answer {
    Q_GADGET
    Q_PROPERTY(bool a MEMBER a)
    Q_PROPERTY(int b MEMBER b)
    Q_PROPERTY(float c MEMBER c)
    Q_PROPERTY(Fuzz::State d MEMBER d)
    Q_PROPERTY(Fuzz::Prize e MEMBER e)
    Q_PROPERTY(QList<Fuzz::Prize> f MEMBER f)
    Q_PROPERTY(QList<QList<int>> g MEMBER g)
    Q_PROPERTY(QMap<QString, Fuzz::Prize> h MEMBER h)
    Q_PROPERTY(QStringList i MEMBER i)
    Q_PROPERTY(Json j MEMBER j)
public:
    bool a = false;
    int b = 0;
    float c = 0;
    State d = State::Unknown;
    Prize e;
    QList<Prize> f;
    QList<QList<int>> g;
    QMap<QString, Prize> h;
    QStringList i;
    Json j;
    bool operator==(const Answer &) const = default;
};
} // namespace Fuzz

extern "C" int LLVMFuzzerInitialize(int *, char ***)
{
    qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &) { });
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    const auto json = Json::parse(QByteArrayView(data, qsizetype(size)));
    if (!json)
        return 0;
    const auto written = json.toJson();
    if (Json::parse(written).toJson() != written)
        qFatal("What was written reads differently");
    const auto answer = Records::read<Fuzz::Answer>(json, QStringLiteral("fuzz"));
    Records::read<Fuzz::Answer>(Records::write(answer));
    return 0;
}

#include "json.moc"
