#include "bonusraffle.h"

#include "app/backend/serverclock.h"
#include "app/player/format.h"
#include "features/calendars/bonuscalendar/dailybonuscalendar.h"
#include "features/calendars/bonuscalendar/themes/bonuslook.h"
#include "foundation/text.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr int symbolsOfADraw = 4;
static constexpr int shownSlots = 10;

QList<BonusTicket> ticketSlots(const QList<BonusRaffleTicket> &tickets, const BonusBroadcast &draw, bool upcoming)
{
    const bool pending = draw.drawn().size() != symbolsOfADraw;
    QList<BonusTicket> all;
    for (const auto &ticket : tickets) {
        if (ticket.broadcastSlug == draw.slug)
            all += {.symbols = ticket.config.first(qMin<qsizetype>(symbolsOfADraw, ticket.config.size())),
                    .lit = int(ticket.matches.size()),
                    .pending = pending};
    }
    // A past draw with many tickets needs no empty ones.
    if (all.size() <= (upcoming ? shownSlots - 1 : shownSlots / 2))
        all.resize(shownSlots);
    return all;
}

int nextDraw(const QList<BonusDraw> &draws)
{
    const auto next = std::ranges::find(draws, true, &BonusDraw::upcoming);
    return next == draws.end() ? int(draws.size()) - 1 : int(next - draws.begin());
}

BonusRaffle::BonusRaffle(App &app)
    : m_app(app), m_calendar(app.get<DailyBonusCalendar>()), m_buying(new Action(app, this))
{
    connect(&m_calendar, &DailyBonusCalendar::updated, this, &BonusRaffle::update);
    connect(&app.get<LocalizationManager>(), &LocalizationManager::changed, this, &BonusRaffle::update);
    m_nextStart.setSingleShot(true);
    connect(&m_nextStart, &QTimer::timeout, this, [this] {
        update();
        const Unasked unasked;
        m_calendar.reload();
    });
}

BonusDraw BonusRaffle::shown(const BonusBroadcast &broadcast) const
{
    const auto &data = m_calendar.data();
    const auto start = broadcast.start.toLocalTime();
    BonusDraw draw{.slug = broadcast.slug,
                   .start = broadcast.start,
                   .upcoming = broadcast.start >= m_app.get<ServerClock>().now(),
                   .day = Text::toPlace(start.date().day(), m_app.get<LocalizationManager>().locale()),
                   .monthKey = u"timemonth.month_short_%1"_s.arg(start.date().month()),
                   .time = Format::time(start),
                   .date = Format::date(start),
                   .drawn = broadcast.drawn()};
    draw.tickets = ticketSlots(data.raffles, broadcast, draw.upcoming);
    draw.winners = Records::readList<BonusWinner>(data.winners[broadcast.slug]);
    const auto config = data.raffleConfigs.constFind(broadcast.slug);
    if (config == data.raffleConfigs.cend())
        return draw;
    draw.forSale = draw.upcoming;
    draw.price = Format::toChipString(config->prize);
    if (!config->prizes.isEmpty()) {
        const auto &prize = config->prizes.first();
        draw.prizePicture
            = m_app.get<BonusLook>().picture(u"images/lotterie/prizes_small/"_s + prize.slug, u"icons/gift"_s);
        draw.prizeTitle = prize.title;
        draw.prizeChips = Format::toChipString(prize.altChips);
    }
    return draw;
}

void BonusRaffle::update()
{
    m_draws.clear();
    for (const auto &broadcast : m_calendar.data().broadcasts)
        m_draws += shown(broadcast);
    std::ranges::stable_sort(m_draws, {}, &BonusDraw::start);

    m_nextStart.stop();
    const int upcoming = next();
    if (upcoming >= 0 && m_draws[upcoming].upcoming) {
        constexpr std::chrono::milliseconds longest = 24h; // the heartbeat brings news until then
        const auto wait = std::chrono::milliseconds(m_app.get<ServerClock>().now().msecsTo(m_draws[upcoming].start));
        m_nextStart.start(std::min(longest, wait + 100ms));
    }
    Q_EMIT updated();
}

void BonusRaffle::select(int row)
{
    m_selected = m_draws.value(row).slug;
    Q_EMIT updated();
}

BonusDraw BonusRaffle::draw(const QString &slug) const
{
    const auto found = std::ranges::find(m_draws, slug, &BonusDraw::slug);
    return found == m_draws.end() ? BonusDraw() : *found;
}

bool BonusRaffle::buyTicket(const QString &slug)
{
    if (!draw(slug).forSale)
        return false;
    if (m_calendar.data().collectables.amount < m_calendar.data().raffleConfigs[slug].prize) {
        m_calendar.showCurrencyBailout();
        return false;
    }
    m_buying->run(&BonusRaffle::bookTicket, this, slug);
    return true;
}

QCoro::Task<Outcome> BonusRaffle::bookTicket(QString slug)
{
    const auto before = m_calendar.data().raffles.size();
    co_return co_await m_calendar.book(
        {.path = "daily-bonus-calendar2/user/raffle/ticket/buy", .handleBadConnection = false}, {{"broadcast", slug}},
        [&] { return m_calendar.data().raffles.size() > before; });
}
