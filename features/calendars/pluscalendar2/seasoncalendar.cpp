#include "seasoncalendar.h"

#include "foundation/numbers.h"

#include <QMetaEnum>

#include <cmath>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

const QStringList &SeasonCalendar::themes()
{
    static const QStringList all{u"reef"_s, u"blossom"_s, u"volcano"_s};
    return all;
}

SeasonCalendar::SeasonCalendar(const QString &slug, Clock now, QObject *parent, KnowsText knowsText)
    : QObject(parent), m_slug(slug), m_now(std::move(now)), m_knowsText(std::move(knowsText))
{
    m_chestTimer.setInterval(1s); // one long wait would stand still while the device sleeps
    connect(&m_chestTimer, &QTimer::timeout, this, &SeasonCalendar::watchChest);
}

QString SeasonCalendar::theme() const
{
    return themes().contains(m_theme) ? m_theme : themes().first();
}

void SeasonCalendar::update(const PlusCalendarData &data)
{
    m_data = data;
    m_loaded = true;
    m_finished = false;
    if (m_data.overchargeChestExpiration && m_data.overchargeChestExpiration != m_expiredChest)
        m_chestTimer.start();
    else
        m_chestTimer.stop();
    refresh();
}

void SeasonCalendar::watchChest()
{
    if (m_data.isTempChestActive(m_now()))
        return;
    m_chestTimer.stop();
    m_expiredChest = m_data.overchargeChestExpiration;
    refresh();
    Q_EMIT chestExpired();
}

void SeasonCalendar::setTheme(const QString &theme)
{
    if (std::exchange(m_theme, theme) != theme)
        refresh();
}

void SeasonCalendar::setEnd(const QDateTime &end)
{
    m_end = end;
}

QDateTime SeasonCalendar::end() const
{
    return m_data.expireCalendar > 0 ? QDateTime::fromSecsSinceEpoch(m_data.expireCalendar) : m_end;
}

bool SeasonCalendar::setProgress(int number, int progress)
{
    auto *stage = m_data.stage(number);
    if (!stage)
        return false;
    stage->progress = std::min(progress, 100);
    refreshSoon();
    return true;
}

bool SeasonCalendar::setChest(const QString &status, int progress)
{
    if (!m_data.overchargeChest)
        return false;
    m_data.overchargeChest->progress = std::clamp(progress, 0, 100);
    const auto names = QMetaEnum::fromType<OverchargeChest::Status>();
    for (int i = 0; i < names.keyCount(); ++i) {
        if (status.compare(QLatin1StringView(names.key(i)), Qt::CaseInsensitive) == 0)
            m_data.overchargeChest->status = OverchargeChest::Status(names.value(i));
    }
    refreshSoon();
    return true;
}

void SeasonCalendar::finish()
{
    if (std::exchange(m_finished, true))
        return;
    m_chestTimer.stop();
    Q_EMIT ended();
    Q_EMIT changed();
}

void SeasonCalendar::refresh()
{
    m_days = SeasonDays::all(m_data, m_now());
    Q_EMIT changed();
}

/// However many messages there are, they are told once.
void SeasonCalendar::refreshSoon()
{
    if (std::exchange(m_refreshing, true))
        return;
    QMetaObject::invokeMethod(
        this,
        [this] {
            m_refreshing = false;
            refresh();
        },
        Qt::QueuedConnection);
}

QList<SeasonDay> SeasonCalendar::cards() const
{
    auto cards = m_days;
    cards.removeIf(
        [](const SeasonDay &day) { return day.kind == SeasonDay::Kind::First || day.kind == SeasonDay::Kind::Chest; });
    return cards;
}

QString SeasonCalendar::current() const
{
    const auto *running = m_data.runningStage();
    return running && !running->isSpecial() ? QString::number(running->number) : u"end"_s;
}

SeasonDay SeasonCalendar::today() const
{
    const auto *running = m_data.runningStage();
    return running ? SeasonDays::of(m_data, *running, m_now()) : SeasonDay();
}

SeasonDay SeasonCalendar::special() const
{
    const auto *special = m_data.specialStage();
    return special ? SeasonDays::of(m_data, *special, m_now()) : SeasonDay();
}

bool SeasonCalendar::offersBoth() const
{
    return offersPlus() && !ownsPlus() && !ownsUltimate() && !m_data.completeShopItems.isEmpty();
}

/// With the last goal behind him, nothing fills it any more.
bool SeasonCalendar::promisesChest() const
{
    return hasChest() && !m_data.collectableStatus && (m_data.expireLastGoal <= 0 || m_now() < lastGoal());
}

bool SeasonCalendar::promisesBonus() const
{
    const auto *special = m_data.specialStage();
    return special && !special->rewardsUltimate.isEmpty();
}

bool SeasonCalendar::isChestFull() const
{
    return m_data.overchargeChest && m_data.overchargeChest->status == OverchargeChest::Status::Collectable;
}

SeasonCalendar::OverchargeState SeasonCalendar::chestStateOf(const PlusCalendarData &data, const QDateTime &now)
{
    using enum OverchargeState;
    if (!data.ultimateEnabled)
        return data.isTempChestActive(now) ? TemporaryChest : NoUltimate;
    if (data.overchargeChest && data.overchargeChest->status == OverchargeChest::Status::Collectable)
        return Collectable;
    const auto *running = data.runningStage();
    return running && running->collectedRewardsFree ? NormalProgress : FirstTimeProgress;
}

int SeasonCalendar::discountOf(double rate)
{
    return Numbers::whole(std::nearbyint((1 - rate) * 100));
}
