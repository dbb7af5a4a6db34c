// What wins the two jackpots that only bought spins can win: a joker in his light, and an elephant on the ice.
const P = require("paint");

function hero(code, light, rays) {
    return P.picture(260, 260, () => {
        P.glow(130, 130, 130, 130, light, 0.9);
        P.rays(130, 130, 128, 12, rays, 0.5);
        P.kit(code, 130, 126, 196, { shadow: 8, turn: -6 });
        P.kit("1f3b0", 206, 204, 92, { shadow: 6, turn: 8 });
        P.sparkles([[34, 58, 15], [226, 44, 12], [30, 190, 10]]);
    });
}

exports["jackpotspins/joker"] = hero("1f0cf", "#FFD9F5", "#FFFFFF");
exports["jackpotspins/jumbo"] = hero("1f418", "#E0FBFF", "#FFFFFF");
