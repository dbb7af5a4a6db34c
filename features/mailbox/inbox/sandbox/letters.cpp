#include "letters.h"

#include <QDateTime>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::InboxPart {

namespace {

using Words = std::array<const char *, 3>;

struct Sample {
    const char *name;
    const char *type;
    const char *background; // empty: the client's default
    Words headline, body, text;
    Words button = {};
    const char *action = "";
    Rewards rewards = {};
    std::chrono::hours lasts = 0h;
};

constexpr auto longText
    = "Dear {{name}}, this letter is as long as letters can get, and it still has a gift beside it. You "
      "have played with us for quite a while, and we have kept count of all the evenings: the first small "
      "win, the owl that wouldn't let you go to bed, the wheel that stopped one field too early. Seven "
      "gifts are a lot to carry, so three of them come today, and the others follow when the next letter "
      "finds its way to you.\n\nThe chips are for the games that you know. The jokers are for those that "
      "you don't: take one with you when a door is closed, and see what is behind it. And the golden item "
      "turns your favourite game golden for a day, which looks splendid in the lobby, and helps with "
      "many a task.\n\nThank you for being here, and have a good time at {{casino}}!";

const QList<Sample> &samples()
{
    // clang-format off
    static const QList<Sample> all{
        {"welcome", "news", "welcome",
         {"Welcome to the party!", "Willkommen zur Party!", "Witaj na imprezie!"},
         {"Three gifts to get you going", "Drei Geschenke für deinen Start", "Trzy prezenty na dobry początek"},
         {"Dear {{name}}, we are so glad that you came to {{casino}}. This is for you!",
          "Hallo {{name}}, wie schön, dass du bei {{casino}} bist. Das ist für dich!",
          "Witaj, {{name}}! Cieszymy się, że grasz w {{casino}}. To dla ciebie!"},
         {}, "", {{"chips", 500'000}, {"joker", 10}, {"goldenslot", 1}}, 145h},
        {"refund", "refund", "",
         {"Your bet is back", "Einsatz zurück", "Zwrot stawki"},
         {"A round was cut off", "Eine Runde brach ab", "Runda została przerwana"},
         {"On {{today}} a round couldn't be finished. We are sorry! Here is your bet.",
          "Am {{today}} konnte eine Runde nicht beendet werden. Das tut uns leid! Hier ist dein Einsatz.",
          "Dnia {{today}} nie udało się dokończyć rundy. Przepraszamy! Oto twoja stawka."},
         {}, "", {{"chips", 40'000}}},
        {"news", "news", "snow",
         {"A cold night with the owl", "Frostnacht mit der Eule", "Mroźna noc z sową"},
         {"Moon Owl is our slot of the week", "Moon Owl ist unser Slot der Woche", "Moon Owl to slot tygodnia"},
         {"Snow is falling and the owl is wide awake. Keep her company until {{soon}}!",
          "Es schneit, und die Eule ist hellwach. Leiste ihr bis zum {{soon}} Gesellschaft!",
          "Pada śnieg, a sowa nie śpi. Dotrzymaj jej towarzystwa do {{soon}}!"},
         {"Play now", "Jetzt spielen", "Zagraj"}, R"(start_game|{"slug":"moon-owl"})", {}, 54h},
        {"fair", "news", "fair",
         {"The wheel is turning", "Das Rad dreht sich", "Koło się kręci"},
         {"Free chips, again and again", "Gratis-Chips, immer wieder", "Darmowe żetony raz za razem"},
         {"The magic wheel has chips for you every few hours. Have you turned it today?",
          "Das Zauberrad hat alle paar Stunden Chips für dich. Hast du heute schon gedreht?",
          "Magiczne koło co kilka godzin ma dla ciebie żetony. Kręcisz dziś?"},
         {}, R"(open-feature-or-event|{"slug":"feature-magic-bonus-wheel"})"},
        {"offer", "offer", "sale",
         {"Picked for you", "Für dich ausgesucht", "Wybrane dla ciebie"},
         {"More chips for the same price", "Mehr Chips zum selben Preis", "Więcej żetonów w tej samej cenie"},
         {"We have put a pack aside for you. It waits until {{soon}}.",
          "Wir haben ein Paket für dich zurückgelegt. Es wartet bis zum {{soon}}.",
          "Odłożyliśmy dla ciebie pakiet. Czeka do {{soon}}."},
         {"Show me", "Zeig her", "Pokaż"}, R"(trigger-offer|{"slug":"mailbox-special"})", {}, 54h},
        {"long", "refund", "",
         {"Your welcome pack is finally here", "Dein Willkommenspaket ist endlich hier",
          "Twój pakiet powitalny wreszcie dotarł"},
         {"Be quick and save seven gifts all at once", "Jetzt schnell zugreifen und sieben Geschenke auf einmal sichern",
          "Pospiesz się i zgarnij siedem prezentów naraz"},
         {longText, longText, longText}, {}, "", {{"chips", 500'000}, {"joker", 10}, {"goldenslot", 1}}},
        {"system", "system", "",
         {"Fresh paint", "Frisch gestrichen", "Świeżo malowane"},
         {"Our maintenance is over", "Unsere Wartung ist beendet", "Prace techniczne zakończone"},
         {"All games are open again. Thank you for waiting!", "Alle Spiele sind wieder offen. Danke fürs Warten!",
          "Wszystkie gry znów działają. Dziękujemy za cierpliwość!"}},
        {"gift", "system", "",
         {"A little thank-you", "Ein kleines Dankeschön", "Małe podziękowanie"},
         {"For all our players", "Für alle, die bei uns spielen", "Dla wszystkich graczy"},
         {"It is good to have you here.", "Schön, dass du da bist.", "Dobrze, że jesteś."},
         {}, "", {{"chips", 25'000}}},
        {"prize", "system", "",
         {"You have won!", "Du hast gewonnen!", "Masz wygraną!"},
         {"The event ended while you were away", "Das Event ging ohne dich zu Ende", "Wydarzenie skończyło się bez ciebie"},
         {"Here is the prize that was waiting for you.", "Hier ist der Preis, der auf dich gewartet hat.",
          "Oto nagroda, która na ciebie czekała."}}};
    // clang-format on
    return all;
}

Json textOf(const Words &words)
{
    return words[0] ? inThreeLanguages(words[0], words[1], words[2]) : Json::array({});
}

Json dateParameter(qint64 seconds)
{
    return QString(u"date|"_s + QDateTime::fromSecsSinceEpoch(seconds, Qt::UTC).toString(Qt::ISODate));
}

} // namespace

Json inThreeLanguages(const char *english, const char *german, const char *polish)
{
    return Json::object({{"de", Json::array({german})}, {"pl", Json::array({polish})}, {"", Json::array({english})}});
}

Json Letter::toJson() const
{
    Members meta{{"pinned", pinned}};
    for (const auto &[name, time] :
         {std::pair("sent", sent), {"expires", expires}, {"read", read}, {"collected", collected}}) {
        if (time != 0)
            meta.emplaceBack(name, time);
    }
    if (!action.isEmpty())
        meta.emplaceBack("mobileEmitter", action);
    Members wire{{"id", id}, {"messageType", kind()}, {"type", type}, {"meta", Json::object(meta)}, {"template", look}};
    if (large)
        wire.emplaceBack("messageSlug", "large");
    if (!rewards.isEmpty())
        wire.emplaceBack("rewards", Backend::toJson(rewards));
    return Json::object(wire);
}

Letter letterOf(Server &server, const Player &player, const Name &name)
{
    const auto &sample = *std::ranges::find_if(samples(), [&](const Sample &one) { return name == Name(one.name); });
    const auto parameters = Json::object({{"name", player.name},
                                          {"casino", "casinoURL|"},
                                          {"today", dateParameter(server.clock.now())},
                                          {"soon", dateParameter(server.clock.in(sample.lasts))}});
    const Name picture = sample.background;
    return {.type = Name(sample.type),
            .large = name == u"welcome",
            .pinned = name == u"welcome",
            .look = Json::object({{"background", picture.isEmpty() ? QString() : u"img/mail/%1.png"_s.arg(picture)},
                                  {"showLogo", name == u"news"},
                                  {"headline", textOf(sample.headline)},
                                  {"body", textOf(sample.body)},
                                  {"text", textOf(sample.text)},
                                  {"openButtonText", textOf(sample.button)},
                                  {"parameters", parameters.toText()}}),
            .action = Name(sample.action),
            .rewards = sample.rewards,
            .sent = server.clock.nowMs(),
            .expires = sample.lasts > 0h ? server.clock.in(sample.lasts) * 1000 : 0};
}

Letter letterWithAction(Server &server, const QString &title, const QString &action)
{
    const auto line = [](const QString &text) { return Json::object({{"", Json::array({text})}}); };
    return {.type = u"news"_s,
            .look = Json::object({{"headline", line(u"Try this"_s)}, {"body", line(title)}, {"text", line(action)}}),
            .action = action,
            .sent = server.clock.nowMs()};
}

} // namespace Backend::InboxPart
