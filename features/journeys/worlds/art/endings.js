// What the end of a chapter, of the journey and of the season look like.
const P = require("paint");

exports["journeyworlds/endings/parchment"] = P.picture(1000, 620, () => {
    const edge = [];
    P.sow(3);
    const rough = (x0, y0, x1, y1, count) => {
        for (let i = 0; i < count; i++)
            edge.push([x0 + ((x1 - x0) * i) / count + P.rnd(-3, 3), y0 + ((y1 - y0) * i) / count + P.rnd(-3, 3)]);
    };
    rough(24, 24, 976, 24, 46); rough(976, 24, 976, 596, 26); rough(976, 596, 24, 596, 46); rough(24, 596, 24, 24, 26);
    P.poly(P.move(edge, 0, 10), "#66100630");
    P.poly(edge, P.rad(500, 240, 640, ["#FFF6D8", "#F8DFA8", "#D8A868"]));
    P.stroke("#A8743C", 3);
    P.inside(() => {
        for (let i = 0; i < 40; i++) P.oval(P.rnd(20, 980), P.rnd(20, 600), P.rnd(20, 90), P.rnd(6, 26), "#14A06A28");
        P.dashes([[60, 530], [180, 560], [300, 534], [430, 566]], true, 0.7);
        P.kit("1f9ed", 930, 546, 84, { opacity: 0.35 });
    });
    for (const [left, turn] of [[2, 0], [962, 0]]) {
        P.box(left, 20, 36, 580, 16, P.across(left, left + 36, ["#B47A40", "#FFE0A0", "#9A5C28"]));
        for (const y of [20, 600]) P.disc(left + 18, y, 17, P.gold(y - 16, y + 16));
    }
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
