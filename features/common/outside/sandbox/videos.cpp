#include "outside.h"

using namespace std::chrono_literals;

namespace Backend::OutsidePart {

struct Videos {
    qint64 next = 0; // the moment from which one may be watched
    bool allowed = false; // one has begun and isn't booked yet
    qint64 dayEnds = 0;
    int seen = 0; // until then
    SAVED_AS("videos", next, allowed, dayEnds, seen)
};

constexpr int videosADay = 5;
const QList<double> videoPrizeWeights{40, 25, 20, 10, 4.5, 0.5};

Rewards videoPrizes()
{
    return {{"chips", 10'000}, {"chips", 25'000}, {"joker", 1}, {"chips", 100'000}, {"joker", 5}, {"chips", 1'000'000}};
}

qint64 secondsToNextVideo(const Server &server, Player &player)
{
    if (!server.switches.isOn("adverts.video"))
        return 600;
    const auto &videos = player.state<Videos>();
    const auto next = videos.seen < videosADay ? videos.next : qMax(videos.next, videos.dayEnds);
    return qMax<qint64>(0, next - server.clock.now());
}

void bookVideo(Server &server, Player &player)
{
    if (!player.state<Videos>().allowed || !server.switches.isOn("adverts.booking"))
        throw Refusal{30, "There is no video to book"};
    server.tell(player, "video seen");
}

Json listVideoPrizes()
{
    QList<Json> prizes;
    for (const auto &prize : toJson(videoPrizes())) {
        const auto weight = videoPrizeWeights[prizes.size()];
        prizes += prize.with("Weight", qRound(weight)).with("Chance", weight);
    }
    return Json::object({{"Data", Json::array(prizes)}});
}

Json drawVideoPrize(Server &server, Player &player)
{
    bookVideo(server, player);
    auto others = videoPrizes();
    if (server.switches.isOn("adverts.empty"))
        return Json::object({{"Video", Json::object({{"OtherRewards", toJson(others)}})}});
    const Rewards won{others.takeAt(server.dice.weighted(videoPrizeWeights))};
    server.grant(player, won);
    return Json::object({{"Video", Json::object({{"Reward", toJson(won).at(0)}, {"OtherRewards", toJson(others)}})}});
}

void addVideos(Server &server)
{
    server.switches.toggle("adverts.video", "There is a video to watch", true);
    server.switches.toggle("adverts.consent", "Videos need consent, from the next start", false,
                           [&server](bool needed) { server.contents.set("consentEnabled", needed); });
    server.switches.toggle("adverts.booking", "A video can be booked", true);
    server.switches.toggle("adverts.empty", "A video is booked without a reward", false);
    server.onDeed("video seen", [&server](Player &player, const Deed &) {
        auto &videos = player.state<Videos>();
        const int before = server.clock.now() < videos.dayEnds ? videos.seen : 0;
        videos = {.next = server.clock.in(10min), .dayEnds = server.clock.nextMidnight(), .seen = before + 1};
    });

    server.answer("video/bookable", [&server](Player &player, const Json &) {
        const auto wait = secondsToNextVideo(server, player);
        player.state<Videos>().allowed |= wait == 0;
        return Json::object({{"Video", Json::object({{"Video", wait == 0}, {"NextVideo", wait}})}});
    });
    server.answer("video/rewardList", [](Player &, const Json &) { return listVideoPrizes(); });
    server.answer("video/bookRandom",
                  [&server](Player &player, const Json &) { return drawVideoPrize(server, player); });
    server.answer("video/book", [&server](Player &player, const Json &) {
        bookVideo(server, player);
        return Json();
    });
}

} // namespace Backend::OutsidePart
