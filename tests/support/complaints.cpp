#include "complaints.h"

#include <QFile>
#include <QMutex>
#include <QRegularExpression>
#include <QThread>

#include <atomic>

using namespace Qt::StringLiterals;

namespace {

QMutex heardLock;
QStringList heard;
std::atomic<QtMessageHandler> nextListener;

bool isComplaint(QtMsgType type, QByteArrayView category, const QString &message)
{
    static const bool hasWebEngine = QFile::exists(u":/qt/qml/Casino/Web/qmldir"_s);
    if (!hasWebEngine && message.contains(u"module \"Casino.Web\" is not installed"))
        return false;
    if (category == "qml" || category == "js")
        return true;
    if (type == QtDebugMsg || type == QtInfoMsg)
        return false;
    // The engine's own warnings have no category, but begin with their place.
    static const QRegularExpression place(uR"(^(qrc:|file:|<Unknown File>)|\.qml:\d)"_s);
    if (message.contains(place) || message.startsWith(u"QQmlExpression") || category.startsWith("qt.qml")
        || category.startsWith("qt.quick"))
        return true;
    if (category == "sandbox" || QThread::currentThread()->objectName() == u"sandbox")
        return true;
    if (category == "overlay") // a feature may lead to one that this client doesn't have
        return type == QtCriticalMsg && !message.contains(u"There is no scene");
    return category == "asset-manager" || category == "skinables" || message.contains(u"Textmapping not found");
}

void listen(QtMsgType type, const QMessageLogContext &context, const QString &message)
{
    static const bool verbose = qEnvironmentVariableIsSet("CASINO_LOG");
    const bool complains = type != QtFatalMsg && isComplaint(type, context.category, message);
    if (complains) {
        const QMutexLocker lock(&heardLock);
        if (!heard.contains(message))
            heard += message;
    }
    const bool isQts = message.startsWith(u'Q'); // such as "QObject::connect: …"
    const bool matters = type == QtWarningMsg ? isQts : type != QtInfoMsg;
    if (const auto next = nextListener.load(); next && (verbose || (matters && !complains)))
        next(type, context, message);
}

} // namespace

Complaints::Complaints() : m_before(qInstallMessageHandler(listen))
{
    Q_ASSERT_X(m_before != listen, "Complaints", "one road at a time");
    nextListener = m_before;
    take();
}

Complaints::~Complaints()
{
    qInstallMessageHandler(m_before);
}

QStringList Complaints::take()
{
    const QMutexLocker lock(&heardLock);
    return std::exchange(heard, {});
}
