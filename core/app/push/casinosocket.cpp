#include "casinosocket.h"

#include "app/session/session.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr char mainSocketTag[] = "mainsocket";

CasinoSocket::CasinoSocket(App &app) : BaseSocket(app, {}, mainSocketTag, {.steady = Pauses().steady}), m_app(app)
{
    m_catchUp.setSingleShot(true);
    QObject::connect(&m_catchUp, &QTimer::timeout, this, &CasinoSocket::catchUp);
    QObject::connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this,
                     [this](const Heartbeat &heartbeat) { setAddress(heartbeat->socketConfigs.casinoSocket); });
}

/// A connection that stands keeps its address; one that is lost is looked for at the new one.
void CasinoSocket::setAddress(const SocketConfig &config)
{
    if (config.host.isEmpty())
        return;
    setSocketUri(u"%1://%2:%3/socket.io/"_s.arg(config.ssl ? u"wss"_s : u"ws"_s, config.host).arg(config.port));
}

void CasinoSocket::onConnected()
{
    BaseSocket::onConnected();
    m_missed |= std::exchange(m_misses, true);
    if (!m_missed)
        return;
    const std::chrono::milliseconds sinceLast(m_lastCatchUp.isValid() ? m_lastCatchUp.elapsed() : 0);
    m_catchUp.start(std::max(pauses.steady, m_pause - sinceLast));
}

void CasinoSocket::catchUp()
{
    if (!isOnline()) // it broke meanwhile: the next connection counts anew
        return;
    m_missed = false;
    const bool isCalm = !m_lastCatchUp.isValid() || m_lastCatchUp.hasExpired(pauses.calm.count());
    m_pause = isCalm ? pauses.first : std::min(2 * m_pause, pauses.longest);
    m_lastCatchUp.start();
    m_app.get<Session>().reload(true);
    const Unasked unasked;
    Q_EMIT returned();
}

bool CasinoSocket::addParser(const QString &channel, Parser parser)
{
    if (m_parsers.contains(channel)) {
        Log::warning(u"Parser %1 already added."_s.arg(channel), mainSocketTag);
        return false;
    }
    m_parsers.insert(channel, std::move(parser));
    Log::print(u"Parser %1 added."_s.arg(channel), mainSocketTag);
    return true;
}

void CasinoSocket::removeParser(const QString &channel)
{
    if (m_parsers.remove(channel))
        Log::print(u"Parser %1 removed."_s.arg(channel), mainSocketTag);
}

void CasinoSocket::onMessageReceived(const Json &message)
{
    const auto channel = u"%1_%2_%3"_s.arg(message["s"].toText(), message["target"].toText(), message["type"].toText());
    // Mail and chat are private: what they say is nobody else's business.
    Log::breadcrumb(u"Socket: "_s + channel, Json::object({{"event", message["payload"]["event"].toText()}}));
    const auto parser = m_parsers.value(channel);
    const Unasked unasked;
    if (parser) {
        Log::print(u"parsing data with: "_s + channel, mainSocketTag);
        try {
            parser(message);
        } catch (const std::exception &error) {
            Log::error(u"%1 failed: %2"_s.arg(channel, QString::fromUtf8(error.what())), mainSocketTag);
        }
    } else if (!m_expectedTypes.contains(message["type"].toText())) {
        Log::warning(u"parser for: %1 not defined"_s.arg(channel), mainSocketTag);
    }
    Q_EMIT messageReceived(message);
}
