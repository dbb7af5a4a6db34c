#include "kpireporter.h"

#include "foundation/log.h"
#include "foundation/preferences.h"
#include "foundation/text.h"

#include <QMetaEnum>

using namespace Qt::StringLiterals;

static constexpr char kpiTag[] = "kpi";
static const auto userSwitchKey = u"meta_data_kpi_switch_user"_s; // "<type>,<id before>"

static QString nameOf(KpiManager::KpiEvent event)
{
    const auto *name = QMetaEnum::fromType<KpiManager::KpiEvent>().valueToKey(event);
    return name ? QString::fromLatin1(name) : QString::number(event);
}

/// Its name, the first time.
static QString reachedFirst(const std::optional<KpiCatalogue::Milestone> &milestone)
{
    if (!milestone)
        return {};
    if (Preferences::get(milestone->flag, false)) {
        Log::print(milestone->name + u" already tracked"_s, kpiTag);
        return {};
    }
    Preferences::set(milestone->flag, true);
    return milestone->name;
}

static int countVideo()
{
    const auto key = u"ad_shown_amount"_s;
    const int seen = Preferences::get<int>(key) + 1;
    Preferences::set(key, seen);
    return seen;
}

static bool countsStarts(const TrackingData &data)
{
    bool isNumber = false;
    data.attribution.toInt(&isNumber);
    if (!isNumber)
        Log::error(u"Invalid arguments send to AppStartedKpiEvent"_s, kpiTag);
    return isNumber;
}

/// False when the run before this one didn't end with a switch.
static bool takeUserSwitch(TrackingData &data)
{
    const auto stored = Preferences::get<QString>(userSwitchKey);
    Log::print(stored.isEmpty() ? u"startup_user_switched to meta-data not found"_s
                                : u"startup_user_switched to meta-data found"_s,
               kpiTag);
    const auto parts = stored.split(u',');
    if (parts.size() != 2)
        return false;
    data.analytics += {{"switched_user_via", parts[0]}, {"user_id_before_switch", parts[1]}};
    data.backend += parts;
    Preferences::remove(userSwitchKey);
    return true;
}

KpiReporter::KpiReporter(ITelemetry &telemetry, Facts facts, Funnel funnel, std::chrono::milliseconds patience)
    : m_telemetry(telemetry), m_facts(std::move(facts)), m_funnel(std::move(funnel))
{
    connect(&m_patience, &QTimer::timeout, this, &KpiReporter::flush);
    m_patience.start(patience);
    start(awaitAnalytics(), kpiTag);
}

QCoro::Task<> KpiReporter::awaitAnalytics()
{
    auto starting = m_telemetry.start();
    if (!starting.isReady()) // else not even the first event has to wait
        starting = m_scope.wait(std::move(starting));
    m_analyticsReady = co_await starting;
    flush();
}

void KpiReporter::flush()
{
    m_patience.stop();
    for (const auto &tracked : std::exchange(m_pending, {}))
        dispatch(tracked);
}

void KpiReporter::track(KpiEvent event, const TrackingData &data)
{
    if (m_patience.isActive()) {
        Log::print(u"Analytics isn't ready, %1 waits"_s.arg(nameOf(event)), kpiTag);
        m_pending += Tracked{event, data, m_facts().allowsTracking};
    } else {
        dispatch({event, data});
    }
}

void KpiReporter::setUp(KpiEvent event, const QMap<QString, QString> &details)
{
    if (event != StartupUserSwitched || !details.contains(u"type"_s) || !details.contains(u"userid"_s))
        return;
    Log::print(u"startup_user_switched set up"_s, kpiTag);
    Preferences::set(userSwitchKey, QString(details[u"type"_s] + u',' + details[u"userid"_s]));
}

void KpiReporter::dispatch(Tracked tracked)
{
    using namespace KpiCatalogue;
    Log::print(u"Requested to track kpi event type: "_s + nameOf(tracked.event), kpiTag);
    const auto *entry = find(tracked.event);
    if (!entry) {
        Log::error(u"Requested  kpi event type %1 implementation not found"_s.arg(nameOf(tracked.event)), kpiTag);
        return;
    }
    auto &data = tracked.data;
    if ((entry->rule == Rule::AppStarted && !countsStarts(data))
        || (entry->rule == Rule::UserSwitched && !takeUserSwitch(data)))
        return;

    // The rules count on while nobody may hear: what a player did then isn't told later either.
    const auto facts = m_facts();
    QStringList attribution{QString::fromLatin1(entry->attribution)};
    auto analytics = QString::fromLatin1(entry->analytics);
    if (entry->rule == Rule::LevelMilestones) {
        analytics = reachedFirst(levelMilestone(facts.level, facts.sinceRegistration));
        attribution += analytics;
    } else if (entry->rule == Rule::VideoMilestones) {
        attribution += reachedFirst(videoMilestone(countVideo()));
    }
    attribution.removeAll(QString());

    if (tracked.wasAllowed && facts.allowsTracking) {
        for (const auto &name : std::as_const(attribution))
            toAttribution(name, data, facts);
        if (m_analyticsReady && !analytics.isEmpty())
            toAnalytics(analytics, entry->category, data, facts);
    }
    if (entry->step)
        toFunnel(*entry, data);
}

void KpiReporter::toAttribution(const QString &name, const TrackingData &data, const KpiFacts &facts)
{
    QList<Json::Member> params{{"af_customer_user_id", facts.userId},
                               {"af_level", QString::number(facts.level)},
                               {"chips", QString::number(facts.chips)},
                               {"appversion", facts.appVersion},
                               {"premium", "false"},
                               {"payuser", facts.isPayUser ? "true" : "false"}};
    if (const auto &payment = data.payment) {
        params += {{"af_revenue", Text::toStringInvariant(payment->revenue)},
                   {"af_currency", payment->currency},
                   {"af_content_id", payment->productId},
                   {"af_content_type", "Shop"}};
    }
    params.emplaceBack("af_param_1", data.attribution);
    params.removeIf([](const Json::Member &param) { return param.second.isEmpty(); });
    m_telemetry.setUser(TelemetryRecord::Attribution, facts.userId);
    m_telemetry.send({TelemetryRecord::Attribution, u"event"_s, name, Json::object(params)});
}

void KpiReporter::toAnalytics(const QString &name, const char *category, const TrackingData &data,
                              const KpiFacts &facts)
{
    const QList<Json::Member> standard{{"category", category}, {"level", facts.level}, {"wallet", facts.chips}};
    QList<Json::Member> params;
    for (const auto &[key, value] : data.analytics + standard) {
        const bool isNew = std::ranges::find(params, key, &Json::Member::first) == params.end();
        if (isNew && (value.isNumber() || value.isText()))
            params.emplaceBack(key, value);
        else
            Log::error(u"'%1' can't take '%2' as '%3'"_s.arg(name, value.toText(), QString::fromUtf8(key)), kpiTag);
    }
    m_telemetry.setUser(TelemetryRecord::Analytics, facts.userId);
    m_telemetry.send({TelemetryRecord::Analytics, u"event"_s, name, Json::object(params)});
}

/// Counted first: a step that is lost on its way stays lost.
void KpiReporter::toFunnel(const KpiCatalogue::Entry &entry, const TrackingData &data)
{
    const auto key = QString::fromLatin1(entry.key);
    const int sent = Preferences::get<int>(key);
    if (sent >= (entry.rule == KpiCatalogue::Rule::FirstFiveSlots ? 5 : 1))
        return;
    Preferences::set(key, sent + 1);
    m_funnel(QString::fromLatin1(entry.step), data.backend);
}
