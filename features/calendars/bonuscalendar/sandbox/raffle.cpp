#include "season.h"

#include "sandbox/texts.h"

namespace Backend::BonusCalendarPart {

QList<Draw> drawsOf(const Server &server, const Season &season)
{
    const auto first = server.events.run(event).start;
    QList<Draw> draws;
    for (const int day : {3, 6, 10, 17}) {
        const auto slug = QStringLiteral("draw-%1").arg(draws.size() + 1);
        draws += {slug, season.started.value(slug, first + day * Clock::secondsADay)};
    }
    return draws;
}

int matchesOf(const QString &symbols, const QString &drawn)
{
    int matches = 0;
    while (matches < std::min(symbols.size(), drawn.size()) && symbols[matches] == drawn[matches])
        ++matches;
    return matches;
}

Json raffleOf(const Server &server, const Season &season, const QString &locale)
{
    static constexpr std::array prizes{"console", "bicycle", "camera", "journey"};
    static const std::array titles{Title{"Games console", "Spielkonsole", "Konsola do gier"},
                                   Title{"Bicycle", "Fahrrad", "Rower"}, Title{"Camera", "Kamera", "Aparat"},
                                   Title{"Weekend away", "Wochenendreise", "Wyjazd na weekend"}};
    Members configs, winners;
    QList<Json> broadcasts;
    for (const auto &draw : drawsOf(server, season)) {
        const auto place = size_t(broadcasts.size());
        const auto slug = draw.slug.toUtf8();
        const bool over = season.drawn.contains(draw.slug) && draw.start <= server.clock.now();
        configs.emplaceBack(slug,
                            Json::object({{"prize", ticketPrice},
                                          {"prizes",
                                           Json::array({Json::object({{"slug", prizes[place]},
                                                                      {"amount", 1},
                                                                      {"altChips", 5'000'000 * qint64(place + 1)},
                                                                      {"title", titles[place].in(locale)}})})}}));
        Members broadcast{{"slug", draw.slug},
                          {"session_status", over ? "over" : "planned"},
                          {"start", draw.start},
                          {"end", draw.start + 1800},
                          {"stream_url", ""}};
        if (over) {
            broadcast.emplaceBack("output", Json::object({{"drawn", Json::array({season.drawn[draw.slug]})}}));
            winners.emplaceBack(slug, arrayOf(crowd(Name("raffle ") + draw.slug, 7), [](const Person &person) {
                                    return Json::object({{"avatarData", avatarDataOf(person)}});
                                }));
        }
        broadcasts += Json::object(broadcast);
    }
    const auto digits
        = [](const QString &text) { return arrayOf(text, [](QChar digit) { return Json(digit.digitValue()); }); };
    return Json::object({{"raffleConfig", Json::object(configs)},
                         {"broadcasts", Json::array(broadcasts)},
                         {"winners", winners.isEmpty() ? Json::array({}) : Json::object(winners)},
                         {"raffles", arrayOf(season.tickets, [&](const RaffleTicket &ticket) {
                              const int matches = matchesOf(ticket.symbols, season.drawn.value(ticket.draw));
                              return Json::object({{"broadcast", ticket.draw},
                                                   {"config", digits(ticket.symbols)},
                                                   {"matches", digits(ticket.symbols.first(matches))}});
                          })}});
}

} // namespace Backend::BonusCalendarPart
