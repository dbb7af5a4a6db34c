#include "sandbox/server.h"

namespace Backend::RegistrationPart {

constexpr qint64 extraChips = 250'000;

struct SignUp {
    bool remind = false; // with the next heartbeat
    qint64 extra = 0;
    bool paid = false;
    SAVED_AS("sign-up", remind, extra, paid)
};

void payBonus(Server &server, Player &player)
{
    auto &signUp = player.state<SignUp>();
    if (!std::exchange(signUp.paid, true))
        server.grant(player, {{"chips", 1'000'000 + signUp.extra}});
}

} // namespace Backend::RegistrationPart

void Backend::Features::registration(Server &server)
{
    using namespace RegistrationPart;
    server.button("registration.remind", "Remind to sign up, with extra chips",
                  [](Player &player) { player.state<SignUp>().remind = true; });
    server.button("registration.confirm", "Confirm the e-mail address",
                  [](Player &player) { player.status = QStringLiteral("active"); });
    server.amend("heartbeat", [](Player &player, const Json &, const Json &answer) {
        auto &signUp = player.state<SignUp>();
        const auto heartbeat = std::exchange(signUp.remind, false) && !signUp.paid
            ? answer.with("signUpReminder", Json::object({{"chips", extraChips}}))
            : answer;
        signUp.extra = heartbeat["signUpReminder"]["chips"].toInteger(signUp.extra); // what is promised is paid
        return heartbeat;
    });
    server.onDeed("signup", [&server](Player &player, const Deed &) {
        player.status = QStringLiteral("pending");
        payBonus(server, player);
    });
    server.onDeed("account linked", [&server](Player &player, const Deed &) { payBonus(server, player); });
}
