// The jackpot that nobody has won yet: its stand amid all that there is to win.
const P = require("paint");

exports["jackpotinfo/first"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#2B1470", "#4A1C96", "#1A0C52"]));
    P.glow(640, 260, 900, 560, "#8A2BD0", 0.8);
    P.rays(640, 250, 860, 18, "#FFD27A", 0.5);
    P.glow(640, 250, 470, 330, "#FFC24A", 0.9);
    P.shade(640, 604, 520, 60, 0.9);
    P.heap(640, 560, 470, 150, 30, 9);
    P.stacks([[250, 500, 8, 0], [1030, 500, 8, 2], [184, 546, 5, 2], [1096, 546, 6, 0]], 40);
    P.plinth(640, 310, 150, 20, 60, ["#FFF6C9", "#FFC43A", "#B85E04"]);
    P.chips([
        [196, 182, 34, 0.7, -28, 0], [1090, 188, 36, 0.62, 26, 1], [300, 292, 22, 0.5, 20, 1], [980, 298, 22, 0.8, -20, 0],
        [86, 344, 26, 0.6, 30, 2], [1196, 354, 28, 0.6, -24, 2]
    ]);
    P.vignette("#0C0634", 0.6);
    P.headShade("#0C0634", 0.7);
}, { wide: true });
