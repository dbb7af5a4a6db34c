#include "timetask.h"

#include "app/backend/serverclock.h"
#include "app/player/format.h"
#include "app/player/userdata.h"
#include "journeyworlds.h"

using namespace Qt::StringLiterals;

QString TimeTask::nameOf(Journey::TimeTask state)
{
    static const std::array names{u"startable"_s, u"running"_s, u"won"_s, u"lost"_s, u"collected"_s};
    return names.at(size_t(state));
}

int TimeTask::marksOf(double progress)
{
    return int(std::ranges::count_if(std::array{.3, .6, .9}, [progress](double mark) { return progress >= mark; }));
}

void TimeTask::componentComplete()
{
    auto &app = App::of(qmlEngine(this));
    m_journey = &app.get<JourneyWorlds>();
    m_user = &app.get<UserData>();
    m_startWallet = m_user->walletChips();
    connect(m_user, &UserData::walletChanged, this, [this](qint64 chips) {
        if (m_node.type == Journey::NodeType::Special && state() == u"startable") {
            m_startWallet = chips;
            Q_EMIT changed();
        }
    });
    m_end.setSingleShot(true);
    connect(&m_end, &QTimer::timeout, this, &TimeTask::wait);
    wait();
}

void TimeTask::setNode(const ChapterNodeData &node)
{
    if (node.index != m_node.index)
        m_reached = 0;
    m_node = node;
    if (!m_journey)
        return;
    if (state() == u"startable")
        m_startWallet = m_user->walletChips(); // the stop before may have won some
    wait();
}

/// What runs out of time changes without a word from the backend.
void TimeTask::wait()
{
    if (state() == u"running")
        m_reached = marks();
    const auto left = App::of(qmlEngine(this)).get<ServerClock>().now().msecsTo(stage().deadline);
    if (stage().deadline.isValid() && left > 0)
        m_end.start(int(std::min<qint64>(left + 50, 3'600'000)));
    Q_EMIT changed();
}

QString TimeTask::state() const
{
    const auto *engine = qmlEngine(this);
    if (!m_journey || !engine)
        return nameOf(Journey::TimeTask::NotStarted);
    if (m_node.isFailed())
        return nameOf(Journey::TimeTask::Lost);
    return nameOf(stage().timeTask(App::of(engine).get<ServerClock>().now()));
}

QString TimeTask::duration() const
{
    return Format::readable(stage().taskSeconds.value_or(0), 4);
}

QString TimeTask::clock() const
{
    return Format::remaining(stage().taskSeconds.value_or(0));
}

QString TimeTask::walletGoal() const
{
    return Format::toChipString(stage().walletGoal(m_startWallet));
}
