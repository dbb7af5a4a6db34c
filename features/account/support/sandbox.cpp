#include "sandbox/server.h"

namespace Backend::SupportPart {

constexpr auto helpPage = R"html(<!doctype html>
<meta charset="utf-8"><title>Help</title>
<style>
  body { margin: 0; padding: 6vh 10vw; font: 4vh/1.4 sans-serif; color: #16305c; background: #eef6ff; }
  button { font: inherit; padding: 2vh 8vh; border: 0; border-radius: 2vh; color: #fff; background: #1c6fd0; }
</style>
<h1>How the casino works</h1>
<p>Choose a game in the lobby, set your bet and spin. Every spin brings you closer to the next level.</p>
<p>Chips are play money. New ones wait for you every day.</p>
<button onclick="alert('close')">Back to the game</button>)html";

} // namespace Backend::SupportPart

void Backend::Features::support(Server &server)
{
    server.page("help", [](const Request &) -> Reply { return {QByteArray(SupportPart::helpPage)}; });
    server.answer("feedback", [](Player &, const Json &) { return Json(); });
    server.switches.field("support.feedback", "At which start players are asked how they like it", {"5", "1"},
                          [&server](const QString &start) {
                              server.contents.set("feedback/show-first-after-appstarts", start.toInt());
                              server.contents.set("feedback/show-after-each-appstarts", 40);
                          });
    server.contents.set("feedback/show-first-after-appstarts", 5);
    server.contents.set("feedback/show-after-each-appstarts", 40);
    server
        .button("support.purge", "The account is purged in 30 s",
                [&server](Player &player) { player.purgeDate = server.clock.now() + 30; })
        .disruptive
        = true;
    server.everySecond([&server](Player &player) {
        if (player.purgeDate == 0 || server.clock.now() < player.purgeDate)
            return;
        player.status = QStringLiteral("deleted");
        player.purgeDate = 0;
        player.keys.clear(); // the device's next guest is someone new
    });
}
