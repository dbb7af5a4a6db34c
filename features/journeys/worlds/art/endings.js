// What the end of a chapter, of the journey and of the season look like.
const P = require("paint");
const sea = require("./sea.js")["journeyworlds/worlds/sea"];
const palms = require("./islands.js")["journeyworlds/bundles/palms/island"];

exports["journeyworlds/endings/parchment"] = P.picture(1000, 520, () => {
    const edge = [];
    P.sow(3);
    const rough = (x0, y0, x1, y1, count) => {
        for (let i = 0; i < count; i++)
            edge.push([x0 + ((x1 - x0) * i) / count + P.rnd(-3, 3), y0 + ((y1 - y0) * i) / count + P.rnd(-3, 3)]);
    };
    rough(24, 24, 976, 24, 46); rough(976, 24, 976, 488, 20); rough(976, 488, 24, 488, 46); rough(24, 488, 24, 24, 20);
    P.softBox(20, 34, 960, 462, 14, 10, 0.6);
    P.poly(edge, P.rad(500, 200, 620, ["#FFF6D8", "#F8DFA8", "#DDB070"]));
    P.stroke("#A8743C", 3);
    for (const left of [2, 962]) {
        P.box(left, 20, 36, 472, 16, P.across(left, left + 36, ["#9A5C28", "#FFE0A0", "#B47A40", "#6A3A14"]));
        for (const y of [22, 490]) {
            P.disc(left + 18, y, 19, P.gold(y - 18, y + 18));
            P.disc(left + 18, y, 19, "#8A4304", 1.5);
        }
    }
});
const well = (w, h) => P.picture(w, h, () => {
    P.box(0, 2, w, h - 2, 18, P.alpha("#FFFFFF", 0.63));
    P.box(0, 0, w, h - 2, 18, P.down(0, h, ["#E0BC82", "#F2D7A2"]));
});
exports["journeyworlds/endings/well"] = well(250, 104);
exports["journeyworlds/endings/great well"] = well(420, 400);
// The player's island behind the sheet, in the dusk. So few pixels make it soft.
exports["journeyworlds/endings/sea"] = P.picture(1680, 720, x => {
    sea.draw(x);
    P.at(79, -20, 1.1, 0, () => palms.draw(x));
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#B0180A48", "#40180A48", "#8C140840"]));
}, { left: P.LEFT, density: 0.35 });
// Wood and gold around the share of the stars. The groove is 25 wide, its middle 29 from the edge.
exports["journeyworlds/endings/ring"] = P.picture(290, 294, () => {
    const c = 145, r = 116;
    P.shade(c, c + 14, 140, 136, 0.45);
    P.disc(c, c + 4, 140, "#4A2410");
    P.disc(c, c, 140, P.down(5, 285, ["#C98A4C", "#8A4E22", "#5C2E12"]));
    P.sow(9);
    for (let i = 0; i < 26; i++) {
        const start = P.rnd(0, 6.28);
        P.arc(c, c, P.rnd(96, 136), start, start + P.rnd(0.3, 0.9), P.alpha(i % 2 ? "#3A1A08" : "#FFDCA0", 0.22), 2);
    }
    P.disc(c, c, 138, P.gold(5, 285), 5);
    P.arc(c, c, r, 0, 2 * Math.PI, "#3A1A0A", 30);
    P.arc(c, c, r, 0, 2 * Math.PI, "#5A2E14", 25);
    P.disc(c, c, 97, P.gold(48, 242), 6);
    P.disc(c, c, 94, P.rad(c, c - 20, 110, ["#FFF8E0", "#F6DCA4", "#E2B876"]));
});

const island = complete => () => {
    P.rays(130, 120, 150, 14, complete ? "#FFE9A0" : "#B0F0FF", 0.6);
    P.oval(130, 214, 118, 30, "#1C74C8");
    P.oval(130, 206, 100, 25, "#F7CB74");
    P.oval(130, 196, 84, 21, "#3CC068");
    const rock = P.across(66, 198, ["#4A2A70", "#B06C88", "#E09880"]);
    P.oval(132, 196, 66, 12, rock);
    P.poly([[66, 196], [112, 84], [140, 84], [198, 196]], rock);
    P.poly([[114, 84], [138, 84], [134, 128], [128, 112], [121, 140]], "#FF7A2C");
    P.oval(126, 84, 14, 5, "#FFD84A");
    P.kit("1f334", 62, 160, 84, { shadow: 2 });
    P.kit("1f6a9", 134, 60, 96, { shadow: 3 });
    if (complete) {
        P.kit("1f3c6", 196, 168, 96, { shadow: 4 });
        for (const q of [[40, 60], [220, 50], [210, 110]]) P.sparkle(q[0], q[1], 16, "#FFFFFF");
    }
};
exports["journeyworlds/journey-finished/visual-journey-finished"] = P.picture(260, 260, island(false));
exports["journeyworlds/journey-finished/visual-journey-finished-completely"] = P.picture(260, 260, island(true));

exports["journeyworlds/endings/stage"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 720, P.rad(640, 320, 980, ["#7A4CE0", "#3A1C98", "#120A48"]));
    P.rays(640, 330, 1100, 20, "#FFE9A0", 0.22);
    P.oval(640, 640, 620, 120, P.down(540, 740, ["#6C4CC8", "#24126C"]));
    P.oval(640, 620, 580, 100, P.down(530, 710, ["#A88CF0", "#5434B4"]));
    P.stroke("#FFC43A", 4);
    P.sow(5);
    for (let i = 0; i < 40; i++) P.sparkle(P.rnd(20, 1260), P.rnd(30, 500), P.rnd(2, 7), "#FFF3D0");
}, { wide: true });
