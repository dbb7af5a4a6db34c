#include "leftovers.h"

#include "app/backend/serverclock.h"
#include "app/player/datamanager.h"
#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/slots/play/playscene.h"
#include "foundation/delayed.h"
#include "foundation/preferences.h"
#include "framework/scenes/notifications.h"
#include "framework/start/startup.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// The player is warned when so many seconds are left.
static constexpr std::array warnings{86'400, 3'600};

static const auto timer = u"leftovers"_s;

Leftovers::Leftovers(App &app, BaseEvent &event, QString prefix, QString picture, std::function<int()> count)
    : QObject(&event), m_app(app), m_event(event), m_prefix(std::move(prefix)), m_picture(std::move(picture)),
      m_count(std::move(count))
{
    connect(&event, &BaseFeature::updated, this, &Leftovers::follow);
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, &Leftovers::follow);
    if (auto *startUp = app.find<StartUp>())
        connect(startUp, &StartUp::finished, this, &Leftovers::follow);
}

void Leftovers::follow()
{
    const auto *startUp = m_app.find<StartUp>();
    if (!startUp || !startUp->isStarted())
        return;
    if (!m_event.isActive() && !m_event.configs().isEmpty())
        return; // wait until the event has begun
    const auto key = m_app.get<UserData>().ownKey(m_event.name() + u"-unused-"_s);
    const auto held = Preferences::get<Json>(key);
    const auto now = m_app.get<ServerClock>().now().toSecsSinceEpoch();
    const auto heldEnd = held["end"].toInteger(), heldCount = held["count"].toInteger();
    const auto end = m_event.endTime().isValid() ? m_event.endTime().toSecsSinceEpoch() : 0;
    clearDelayedActionWithId(this, timer);
    const qint64 left = m_event.isUnlocked() ? m_count() : 0;
    if (left < 0) {
        if (heldCount > 0)
            Preferences::set(key, held.with("count", 0));
        return;
    }
    const qint64 count = end > now ? left : 0;
    // A backend may carry them over into the next round.
    if (heldEnd <= now && count < heldCount && !tell(text("unused_over", heldCount), false))
        return;
    if (end <= now) {
        if (heldEnd <= now)
            Preferences::remove(key);
        return;
    }
    auto told = heldEnd == end ? held["told"].toInteger() : 0;
    const auto due = std::ranges::count_if(warnings, [&](int left) { return end - now <= left; });
    const auto time = Format::readable(end - now, 1);
    if (count > 0 && due > told && tell(text("unused", count, time), true))
        told = due;
    if (count == 0 || told == due) {
        const auto next = due < std::ssize(warnings) ? end - warnings[size_t(due)] : end;
        const std::chrono::seconds wait(std::clamp<qint64>(next - now + 1, 1, 3'600));
        delayActionWithId(this, timer, [this] { follow(); }, wait);
    }
    const auto state = Json::object({{"end", end}, {"count", count}, {"told", qint64(told)}});
    if (state != held)
        Preferences::set(key, state);
}

bool Leftovers::tell(const QString &text, bool leadsThere)
{
    auto &notices = m_app.get<Notifications>();
    if (notices.view().isEmpty() && m_app.get<PlayScene>().isUncovered()) {
        notices.show({.view = u"minigames/leftover"_s,
                      .data = {{u"text"_s, text},
                               {u"icon"_s, m_picture},
                               {u"event"_s, leadsThere ? QVariant::fromValue<QObject *>(&m_event) : QVariant()}},
                      .time = 8s});
        return true;
    }
    delayActionWithId(this, timer, [this] { follow(); }, 5s);
    return false;
}

QString Leftovers::text(const char *key, qint64 amount, const QString &time) const
{
    return m_app.get<LocalizationManager>().translated(m_prefix + u'.' + QLatin1StringView(key),
                                                       {{u"amount"_s, amount}, {u"time"_s, time}});
}
