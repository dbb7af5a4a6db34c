const P = require("paint");

const between = (from, to, share) => from + (to - from) * share;

/** A wooden jetty at dusk, where the catch is shown and the rods are sold. */
exports["fishnchips/jetty"] = P.backdrop(() => {
    P.sow(21);
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 420, P.down(0, 400, ["#2E1A78", "#7A3AB8", "#F0709C", "#FFB07A", "#FFE2A0"]));
    P.stars(90, 3, 190);
    P.glow(640, 366, 520, 230, "#FFF0B8", 1);
    P.disc(640, 372, 70, P.down(300, 420, ["#FFFFFF", "#FFD25A"]));
    for (const [cx, cy, s] of [[180, 150, 190], [1060, 120, 230], [420, 96, 120], [-110, 190, 130], [1390, 210, 130]])
        P.kit("2601-fe0f", cx, cy, s, { opacity: 0.5 });
    P.hills([[-210, 372], [-100, 340], [80, 358], [190, 372], [290, 402]], 420, P.down(350, 420, ["#A8489C", "#7A3288"]));
    P.hills([[980, 402], [1080, 350], [1190, 366], [1340, 340], [1490, 370]], 420, P.down(350, 420, ["#A8489C", "#7A3288"]));
    for (const [cx, cy, s] of [[96, 314, 96], [150, 330, 74], [1132, 312, 100], [1202, 328, 76]]) P.kit("1f334", cx, cy, s);
    P.rect(P.LEFT, 400, P.RIGHT - P.LEFT, 320, P.down(400, 720, ["#FFC49A", [0.08, "#D870B0"], [0.3, "#5A48C0"], "#1A1A6E"]));
    for (const i of P.range(60)) {
        const cy = 406 + i * i * 0.06 + P.rnd(0, 6), w = 26 + i * 1.6;
        const cx = i % 3 ? 640 + P.rnd(-1, 1) * (70 + i * 3) : P.rnd(P.LEFT, P.RIGHT);
        P.line([cx - w, cy, cx + w, cy], P.alpha("#FFF3D0", i % 3 ? 0.6 - i * 0.007 : 0.2), 2 + i * 0.03);
    }
    // The planks run towards the sun.
    const top = 500, bottom = 724, far = i => 640 + (i - 18) * 50, near = i => 640 + (i - 18) * 78;
    P.rect(P.LEFT, top, P.RIGHT - P.LEFT, 224, "#341A3E");
    for (const i of P.range(36)) {
        const light = P.mix("#D88A5A", "#A85A3E", P.rnd()), dark = P.mix("#6E3A48", "#52284A", P.rnd());
        P.poly([far(i) + 1.5, top, far(i + 1) - 1.5, top, near(i + 1) - 2.5, bottom, near(i) + 2.5, bottom], P.down(top, bottom, [light, dark]));
        for (const from of [P.rnd(0.1, 0.4), P.rnd(0.5, 0.85)]) {
            const at = t => [between(far(i) + 18, near(i) + 30, t), between(top, bottom, t)];
            P.line([at(from), at(from + 0.1)], P.alpha("#2A0E30", 0.35), 2);
        }
    }
    P.rect(P.LEFT, top - 5, P.RIGHT - P.LEFT, 9, P.down(top - 5, top + 4, ["#FFD0A0", "#8A4A34"]));
    P.mirrored(640, () => {
        for (const [cx, cy, w, h] of [[20, 430, 38, 150], [-120, 440, 44, 210]]) {
            P.box(cx - w / 2, cy, w, h, 8, P.across(cx - w / 2, cx + w / 2, ["#C87A50", "#7A4038", "#3A1A38"]));
            P.oval(cx, cy + 6, w / 2, w / 6, "#E8A878");
            P.glow(cx, cy - 20, 70, 70, "#FFD27A", 0.8);
            P.kit("1f3ee", cx, cy - 22, w * 1.6);
        }
    });
    P.headShade("#1A0A50", 0.6);
}, { wide: true });
