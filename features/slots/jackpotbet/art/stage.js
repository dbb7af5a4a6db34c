// The lit stage that a game stands on while the player chooses his bet.
const P = require("paint");

const NIGHT = ["#8F6BFF", "#5B3BD6", "#2F1C9C", "#170C58"];

/** The stand is where the game is, with chips beside it. */
const stage = (colors, stand, heaps) =>
    P.picture(792, 240, () => {
        P.rect(0, 0, 792, 240, P.rad(stand + 26, 110, 640, colors));
        P.rays(stand, 112, 780, 18, "#FFE9A0", 0.34);
        P.glow(stand, 104, 210, 190, "#FFE9A0", 0.9);
        for (const [X, width] of heaps) {
            P.glow(X, 150, width * 1.1, 170, P.lighter(colors[0], 1.2), 0.5);
            P.heap(X, 262, width, 92, 23, 5);
        }
        P.rect(0, 190, 792, 50, P.down(190, 240, [P.alpha(colors[3], 0), P.alpha(colors[3], 0.55)]));
        P.plinth(stand, 216, 122, 17, 40, ["#FFF6C9", "#FFC43A", "#B85E04"]);
        P.sparkles([[24, 130, 12], [246, 44, 15], [268, 170, 10], [754, 40, 15], [306, 28, 9], [764, 176, 11]]);
        P.corners(18);
    });

exports["jackpotbet/stage"] = stage(NIGHT, 144, [[530, 300]]);
// For a game without a jackpot.
exports["jackpotbet/plain stage"] = stage(NIGHT, 396, [[120, 180], [672, 180]]);
// While spins are sold.
exports["jackpotbet/warm stage"] = stage(["#FFC45A", "#EE7A3A", "#A8322E", "#5A0F28"], 144, [[530, 300]]);
