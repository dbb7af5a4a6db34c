#include "helppage.h"

#include "sandbox/games/painting.h"
#include "sandbox/texts.h"

#include <QBuffer>

using namespace Qt::StringLiterals;

namespace Backend::SupportPart {

namespace {

constexpr auto frame = R"html(<!doctype html>
<html lang="@LANGUAGE@" class="@EDITION@">
<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>@TITLE@</title>
<style>
  @font-face { font-family: Headline; src: url(/slot/files/headline.ttf); }
  @font-face { font-family: Riviera; src: url(/slot/files/riviera.ttf); }
  @font-face { font-family: Rest; src: url(/slot/files/rest.ttf); }
  @font-face { font-family: Nunito; src: url(/slot/files/text.ttf); }
  html {
    --u: clamp(.62px, 100vh / 720, 1.6px); /* a unit of the casino around the page */
    --headline: Headline, Rest; --ink: #fff; --soft: #e6e0ff; --value: #ffdd62;
    --panel: linear-gradient(#4430a4, #1f1560); --rim: #8f7af0; --lip: #05001899;
    --button: linear-gradient(#ef3270, #c80a4d); --buttonlip: #8a0636; --case: uppercase;
    background: radial-gradient(120% 90% at 50% 0, #6a2f9c, #35158a 50%, #1c1060) fixed;
  }
  html.tovrin {
    --headline: Riviera, Rest; --ink: #06323d; --soft: #35565e; --value: #fff;
    --panel: linear-gradient(#fffdf6, #fbe5bc); --rim: #fffdf6; --lip: #d9b577;
    --button: linear-gradient(#ff8168, #d6412d); --buttonlip: #a3271b; --case: none;
    background: linear-gradient(#19a9c4, #14808f 70%, #0a4552) fixed;
  }
  * { box-sizing: border-box; margin: 0; -webkit-tap-highlight-color: transparent; }
  body {
    max-width: calc(1180 * var(--u)); margin: auto; padding: calc(28 * var(--u)) calc(24 * var(--u)) calc(36 * var(--u));
    font: 800 calc(20 * var(--u))/1.35 Nunito, sans-serif; color: var(--soft); user-select: none;
  }
  h1 {
    margin-bottom: calc(22 * var(--u)); font: calc(44 * var(--u))/1.1 var(--headline); text-align: center;
    color: var(--value); text-shadow: 0 calc(3 * var(--u)) 0 #05001880;
  }
  main { display: grid; grid-template-columns: repeat(auto-fit, minmax(min(100%, calc(430 * var(--u))), 1fr)); gap: calc(18 * var(--u)); }
  section {
    display: grid; grid-template-columns: auto 1fr; column-gap: calc(18 * var(--u)); align-content: center;
    padding: calc(18 * var(--u)) calc(22 * var(--u)); border-radius: calc(22 * var(--u)); background: var(--panel);
    box-shadow: inset 0 0 0 1.5px var(--rim), 0 calc(5 * var(--u)) 0 var(--lip);
  }
  img { grid-row: span 2; width: calc(76 * var(--u)); align-self: center; }
  h2 { margin-bottom: calc(3 * var(--u)); font: calc(26 * var(--u))/1.2 var(--headline); color: var(--ink); }
  button {
    display: block; min-width: calc(340 * var(--u)); margin: calc(28 * var(--u)) auto 0; padding: calc(17 * var(--u)) calc(36 * var(--u));
    border: 0; border-radius: calc(22 * var(--u)); font: calc(27 * var(--u)) var(--headline); color: #fff; text-transform: var(--case); text-shadow: 0 1.5px 0 #0005;
    background: var(--button); box-shadow: inset 0 2px #ffffff66, 0 calc(6 * var(--u)) 0 var(--buttonlip);
  }
  button:active { transform: translateY(calc(3 * var(--u))); }
</style>
<h1>@TITLE@</h1>
<main>@CHAPTERS@</main>
<button onclick="alert('close')">@BACK@</button>
</html>)html";

struct Chapter {
    const char *picture;
    Title title;
    Title text;
};

const QList<Chapter> &chapters()
{
    static const QList<Chapter> all{
        {"1f3b0",
         {"Play", "Spielen", "Gra"},
         {"Choose a game in the lobby, set your bet and spin. Symbols that line up from the left pay out.",
          "Such dir in der Lobby ein Spiel aus, stell deinen Einsatz ein und dreh. Gleiche Symbole zahlen von links "
          "nach "
          "rechts.",
          "Wybierz grę w lobby, ustaw stawkę i zakręć. Wygrywają takie same symbole ułożone od lewej."}},
        {"1fa99",
         {"Chips", "Chips", "Żetony"},
         {"Chips are play money and can't be paid out. Free ones wait for you every day, in the daily bonus and in the "
          "shop.",
          "Chips sind Spielgeld und lassen sich nicht auszahlen. Kostenlose gibt es jeden Tag im Tagesbonus und im "
          "Shop.",
          "Żetony służą tylko do zabawy i nie można ich wypłacić. Darmowe czekają codziennie w bonusie dziennym i w "
          "sklepie."}},
        {"2b50",
         {"Levels", "Level", "Poziomy"},
         {"Every spin brings you closer to the next level. New levels open new games and events.",
          "Jeder Spin bringt dich dem nächsten Level näher. Neue Level öffnen neue Spiele und Events.",
          "Każdy spin przybliża cię do kolejnego poziomu. Nowe poziomy otwierają nowe gry i wydarzenia."}},
        {"1f0cf",
         {"Jokers", "Joker", "Jokery"},
         {"Jokers pay for extras: a task that you'd rather skip, a booster, a golden game.",
          "Mit Jokern bezahlst du Extras: eine Aufgabe, die du überspringst, einen Booster, ein goldenes Spiel.",
          "Jokerami płacisz za dodatki: pominięcie zadania, booster albo złotą grę."}},
        {"1f6cd-fe0f",
         {"Purchases", "Einkäufe", "Zakupy"},
         {"Something you bought hasn't arrived? Start the app again: open purchases are completed then.",
          "Ein Einkauf ist nicht angekommen? Starte die App neu, dann wird er abgeschlossen.",
          "Zakup nie dotarł? Uruchom aplikację ponownie, a zostanie dokończony."}},
        {"1f48c",
         {"Still a question?", "Noch eine Frage?", "Masz jeszcze pytanie?"},
         {"Write to us: you find the support in the menu of the lobby.",
          "Schreib uns: Den Support findest du im Menü der Lobby.", "Napisz do nas: pomoc znajdziesz w menu lobby."}}};
    return all;
}

} // namespace

Reply helpPage(Server &server, const Request &)
{
    const auto *player = server.players.latest(); // a page of the web site isn't told who reads it
    const auto locale = player ? player->locale : QString();
    QString edition;
    for (const auto &key : player ? player->keys : QStringList())
        edition = server.editions.value(key, edition);
    QString rows;
    for (const auto &chapter : chapters()) {
        rows += u"<section><img src=\"/help/%1.png\" alt=\"\"><h2>%2</h2><p>%3</p></section>"_s.arg(
            QLatin1StringView(chapter.picture), chapter.title.in(locale).toHtmlEscaped(),
            chapter.text.in(locale).toHtmlEscaped());
    }
    auto page = QString::fromUtf8(frame);
    page.replace(u"@LANGUAGE@"_s, locale.left(2));
    page.replace(u"@EDITION@"_s, edition);
    page.replace(u"@TITLE@"_s, Title{"How the casino works", "So läuft's im Casino", "Jak działa kasyno"}.in(locale));
    page.replace(u"@BACK@"_s, Title{"Back to the casino", "Zurück ins Casino", "Wróć do kasyna"}.in(locale));
    page.replace(u"@CHAPTERS@"_s, rows);
    return {page.toUtf8()};
}

Reply helpPicture(const Request &request)
{
    const auto name = request.path.section(u'/', -1).section(u'.', 0, 0);
    if (std::ranges::none_of(chapters(), [&](const Chapter &one) { return name == QLatin1StringView(one.picture); }))
        return Reply::missing();
    QBuffer png;
    Painting::kitPicture(name).scaledToWidth(192, Qt::SmoothTransformation).save(&png, "png");
    return {png.data(), "image/png"};
}

} // namespace Backend::SupportPart
