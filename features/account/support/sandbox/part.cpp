#include "helppage.h"

void Backend::Features::support(Server &server)
{
    server.page("help", [&](const Request &request) { return SupportPart::helpPage(server, request); });
    server.slowPage("help/", SupportPart::helpPicture);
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
