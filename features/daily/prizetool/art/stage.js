const P = require("paint");

// The curtains stand open, and the spotlights are on.
exports["prizetool/stage"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 720, P.down(0, 720, ["#3A0A5A", "#7A1A7E", "#C03A7A", "#5A1458"]));
    P.rays(640, 330, 860, 22, "#FFD98A", 0.4);
    P.glow(640, 340, 620, 400, "#FFB86A", 0.8);
    for (const [from, to] of [[120, 480], [1160, 800]]) P.beam(from, -40, 14, to, 700, 150, "#FFF6D0", 0.35);
    P.rect(P.LEFT, 610, P.RIGHT - P.LEFT, 110, P.down(610, 720, ["#8A3A1E", "#3A1018"]));
    P.rect(P.LEFT, 606, P.RIGHT - P.LEFT, 6, P.down(606, 612, P.GOLD));
    for (const i of P.range(22)) P.bulb(P.LEFT + 40 + i * 78, 630, 7, true);
    P.mirrored(640, () => {
        for (const i of P.range(9)) {
            const left = P.LEFT + i * 34;
            P.curve(
                [
                    left, 0, left, 0, left + 10, 300, left - 30, 720, left - 30, 720, left + 30, 720, left + 30, 720, left + 44, 300,
                    left + 38, 0
                ],
                P.across(left - 6, left + 42, ["#6A0A2A", "#E0304E", "#8A1234"]));
        }
    });
    P.sow(9);
    P.confetti(90, P.LEFT, 60, 1680, 420);
    P.headShade("#2A0638", 0.8);
}, { wide: true });
