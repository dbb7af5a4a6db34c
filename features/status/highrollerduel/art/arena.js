const P = require("paint");

const BLUE = ["#0A1C6E", "#1F50D8", "#0C2A90"];
const RED = ["#5A0418", "#C8183C", "#7A0620"];

function curtain(left, top, w, h, colors, seed) {
    P.sow(seed);
    for (let cx = left; cx < left + w; ) {
        const fold = Math.min(P.rnd(14, 24), left + w - cx);
        P.rect(cx, top, fold + 0.6, h, P.across(cx, cx + fold, colors));
        cx += fold;
    }
}

/** The dark heads of those who watch. */
function crowd(left, right, y, seed) {
    P.sow(seed);
    for (let cx = left; cx < right; cx += P.rnd(18, 26)) {
        const r = P.rnd(9, 12), cy = y + P.rnd(-6, 8);
        P.disc(cx, cy, r, "#0A0428");
        P.oval(cx, cy + r * 2.3, r * 1.7, r * 1.7, "#0A0428");
    }
}

function podium(cx, cy, colors) {
    P.shade(cx, cy + 16, 70, 16, 0.6);
    P.oval(cx, cy + 12, 60, 17, P.down(cy, cy + 29, [colors[1], colors[0]]));
    P.oval(cx, cy + 3, 60, 17, "#E8941F");
    P.oval(cx, cy, 60, 17, P.down(cy - 17, cy + 17, [P.lighter(colors[1], 1.3), colors[1]]));
}

exports["highrollerduel/arena"] = P.picture(272, 638, (x, w, h) => {
    P.rect(0, 0, w, h, P.down(0, h, ["#3A2794", "#1D1257"]));
    P.rect(0, 100, w, 400, "#0A0424");
    curtain(0, 100, 200, 400, BLUE, 2);
    P.inside(() => curtain(100, 100, 172, 400, RED, 5), () => P.poly([150, 98, w, 98, w, 500, 122, 500, 146, 400, 120, 330, 150, 240, 126, 180], "#00000000"));
    const bolt = [[150, 98], [126, 180], [150, 240], [120, 330], [146, 400], [122, 500]];
    P.line(bolt, P.alpha("#9AD8FF", 0.3), 12);
    P.line(bolt, "#FFFFFF", 3);
    P.glow(70, 420, 110, 160, "#5A9AFF", 0.5);
    P.glow(206, 420, 110, 160, "#FF6A7A", 0.4);
    crowd(0, w, 470, 7);
    P.rect(0, 490, w, h, P.down(490, h, ["#2A1878", "#160C48"]));
    podium(70, 492, BLUE);
    podium(202, 492, RED);
    P.rect(0, 98, w, 3, P.across(0, w, ["#8A4304", "#FFC43A", "#FFF6C9", "#FFC43A", "#8A4304"]));
    for (const cx of [44, 136, 228]) P.oval(cx, 106, 13, 5, "#FFF9E0");
    P.corners(22);
});

exports["highrollerduel/light"] = P.picture(170, 400, () => P.shaft(85, 0, 9, 85, 400, 76, "#FFF3D0", 0.9, 0.12));

function chip(cx, cy, colors) {
    const face = (dy, body, mark) => {
        P.oval(cx, cy + dy, 45, 17, body);
        for (const i of P.range(10)) {
            const t = (i * 2 * Math.PI) / 10 + 0.3;
            P.poly([-0.15, 0.15].flatMap(d => [[cx + Math.cos(t + d) * 45, cy + dy + Math.sin(t + d) * 17]]).concat([0.15,
                -0.15].map(d => [cx + Math.cos(t + d) * 34, cy + dy + Math.sin(t + d) * 12.6])),
                mark);
        }
    };
    for (let dy = 11; dy > 0; dy -= 1) face(dy, colors[0], "#C8CCE0");
    P.oval(cx, cy + 11.4, 45, 17, P.alpha("#000000", 0));
    face(0, P.across(cx - 45, cx + 45, [colors[1], P.lighter(colors[1], 1.4), colors[1]]), "#FFFFFF");
    P.oval(cx, cy, 30, 11, colors[0]);
    P.oval(cx, cy, 27, 9.8, P.down(cy - 10, cy + 10, P.GOLD));
    P.at(cx, cy, [1, 0.38], 0, () => P.star(0, 0, 18, 0.5, 5, "#FFF8DA"));
}
exports["highrollerduel/chip blue"] = P.picture(92, 46, () => chip(46, 18, ["#12389A", "#2F72F0"]));
exports["highrollerduel/chip red"] = P.picture(92, 46, () => chip(46, 18, ["#8A0A24", "#E82C4A"]));
exports["highrollerduel/spark"] = P.picture(32, 32, () => P.sparkle(16, 16, 12));

exports["highrollerduel/swords"] = P.picture(128, 128, () => {
    P.glow(64, 64, 64, 64, "#FFC43A", 0.5);
    P.kit("2694-fe0f", 64, 64, 116, { shadow: 3 });
});

const METAL = [P.GOLD, ["#FFFFFF", "#BFC6E6", "#656C9E"]];
for (const place of [1, 2]) {
    const metal = METAL[place - 1];
    exports[`highrollerduel/images/duels/uf_duell_player${place}_avatar`] = P.picture(88, 88, () => {
        P.disc(44, 46, 42, metal[2]);
        P.disc(44, 44, 42, P.down(2, 86, metal));
        P.disc(44, 44, 36, "#140A40");
    });
    exports[`highrollerduel/images/duels/rank_${place}`] = P.picture(34, 34, () => {
        P.disc(17, 18, 15, metal[2]);
        P.disc(17, 17, 15, P.down(2, 32, metal));
        P.text(place, 17, 17, 19, "#3A1400");
    });
    exports[`highrollerduel/images/win_duels/drv_rank${place}`] = P.picture(200, 200, () => {
        P.glow(100, 100, 100, 100, place === 1 ? "#FFC43A" : "#9AB8FF", 0.7);
        for (const side of [-1, 1])
            P.at(100, 130, [side, 1], 0,
                () => P.poly(
                    [10, 0, 52, 0, 66, 62, 44, 52, 30, 68], P.down(0, 68, place === 1 ? ["#FF5C93", "#A0083C"] : ["#5A9AFF", "#12389A"])));
        P.star(100, 94, 86, 0.84, 16, metal[2]);
        P.star(100, 90, 86, 0.84, 16, P.down(4, 176, metal));
        P.disc(100, 90, 60, P.down(30, 150, place === 1 ? ["#C96A08", "#FFC43A"] : ["#656C9E", "#D8DEF5"]));
        P.text(place, 100, 88, 92, "#FFFFFF", { edge: place === 1 ? "#8A4304" : "#3A4078", edgeWidth: 7 });
    });
}

/** A hall in blue and red, split by lightning. */
exports["highrollerduel/hall"] = P.backdrop(() => {
    curtain(P.LEFT, 0, 1680, 560, BLUE, 2);
    P.inside(() => curtain(560, 0, 940, 560, RED, 5),
        () => P.poly([700, -2, 1490, -2, 1490, 560, 600, 560, 680, 400, 620, 330, 690, 190, 640, 130], "#00000000"));
    const bolt = [[700, -2], [640, 130], [690, 190], [620, 330], [680, 400], [600, 560]];
    P.line(bolt, P.alpha("#9AD8FF", 0.3), 22);
    P.line(bolt, "#FFFFFF", 5);
    P.rect(P.LEFT, 0, 1680, 560, P.down(0, 560, [P.alpha("#0A0424", 0.5), P.alpha("#0A0424", 0.1)]));
    for (const [cx, turn] of [[200, 8], [640, 0], [1080, -8]]) P.at(cx, -20, 1, turn, () => P.shaft(0, 0, 20, 0, 640, 190, "#FFF3D0", 0.5, 0.05));
    crowd(P.LEFT, P.RIGHT, 540, 7);
    P.rect(P.LEFT, 570, 1680, 150, P.down(570, 720, ["#34209A", "#160C48"]));
    P.rect(P.LEFT, 568, 1680, 5, P.alpha("#FFC43A", 0.7));
}, { wide: true });

/** What a tablet shows above it: the curtains go on, and the lamps hang before them, each over what it shines on. */
exports["highrollerduel/hall above"] = P.picture(1680, 242, () => {
    curtain(P.LEFT, -240, 1680, 243, BLUE, 2);
    P.inside(() => curtain(560, -240, 940, 243, RED, 5), () => P.poly([700, 3, 640, -110, 700, -240, 1490, -240, 1490, 3], "#00000000"));
    P.line([[700, 3], [640, -110], [700, -240]], P.alpha("#9AD8FF", 0.3), 22);
    P.line([[700, 3], [640, -110], [700, -240]], "#FFFFFF", 5);
    P.rect(P.LEFT, -240, 1680, 243, P.alpha("#0A0424", 0.5));
    for (const [cx, turn] of [[200, 8], [640, 0], [1080, -8]]) P.at(cx, -20, 1, turn, () => {
        P.shaft(0, -68, 15, 0, 24, 26, "#FFF3D0", 0.5, 0.48);
        P.line([[0, -240], [0, -100]], "#3A2C90", 5);
        P.box(-22, -112, 44, 44, 8, P.across(-22, 22, ["#2A1C70", "#6A58D0", "#1C1050"]));
        P.oval(0, -69, 18, 5, "#FFF8E0");
    });
}, { left: P.LEFT, top: -240, density: 1.5 });

exports["highrollerduel/step stake"] = P.picture(200, 200, () => { P.shade(100, 172, 80, 14, 0.6); P.stacks([[66, 164, 8, 0], [134, 166, 5, 3]], 40); });
exports["highrollerduel/step race"] = P.picture(200, 200, () => {
    P.shade(100, 182, 90, 14, 0.6);
    for (const i of P.range(9)) chip(56 + Math.sin(i * 2) * 3, 158 - i * 15, ["#12389A", "#2F72F0"]);
    for (const i of P.range(6)) chip(146 + Math.sin(i * 3) * 3, 158 - i * 15, ["#8A0A24", "#E82C4A"]);
    P.sparkles([[14, 50, 10], [100, 34, 13]]);
});
exports["highrollerduel/step win"] = P.picture(200, 200, () => {
    P.glow(100, 100, 100, 100, "#FFC43A", 0.6);
    P.kit("1f3c6", 100, 92, 168, { shadow: 5 });
    P.stacks([[44, 176, 3, 2], [158, 176, 4, 0]], 30);
});
