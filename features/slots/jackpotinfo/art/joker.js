// The room behind the winners of joker jackpots.
const P = require("paint");

exports["jackpotinfo/joker"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#5E1A9A", "#8A1E8A", "#3A0A5E"]));
    P.glow(640, 300, 760, 420, "#FF6AD6", 0.6);
    P.rays(640, 330, 900, 16, "#FFB8EC", 0.16);
    for (const [X, Y, size, turn] of [[120, 600, 210, -18], [1170, 590, 230, 16], [1130, 180, 120, 24], [170, 210, 110, -24], [640, 660, 150, 4]])
        P.kit("1f0cf", X, Y, size, { turn, opacity: 0.28 });
    P.vignette("#1E0440", 0.8);
    P.headShade("#1E0440", 0.9);
}, { wide: true });
