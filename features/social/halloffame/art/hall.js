// A marble hall: three curtained niches between columns, each with its podium.
const P = require("paint");

const MIDDLES = [338, 704, 1070];
const MOODS = [["#2F7BE8", "#162C8C", "#0C1250"], ["#C0388E", "#641672", "#280A4B"], ["#14A89A", "#0A566E", "#08224A"]];
const METALS = [P.GOLD, ["#FFFFFF", "#C8C4EA", "#7C76B4"], ["#FFD8B0", "#E08A4A", "#8A4420"]];
const STEPS = [[0, 398], [-110, 456], [110, 482]];
const FLOOR = 566;

function room() {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, FLOOR, ["#150B48", "#3A2A8C", "#2A1C74"]));
    for (let j = 0; j < 12; j++) {
        P.rect(P.LEFT, 80 + j * 44, 1680, 1.5, "#4D0A0432");
        for (let left = P.LEFT + (j % 2) * 45; left < P.RIGHT; left += 90) P.rect(left, 80 + j * 44, 1.5, 44, "#400A0432");
    }
    P.rect(P.LEFT, FLOOR, 1680, 720 - FLOOR, P.down(FLOOR, 720, ["#3C2C90", "#150B48"]));
    const ys = [FLOOR, 584, 608, 640, 682, 736], at = (i, y) => 704 + (i * 62 * (y - 330)) / (FLOOR - 330);
    for (let j = 0; j < 5; j++)
        for (let i = -18; i < 16; i++)
            if ((i + j) % 2) P.poly([at(i, ys[j]), ys[j], at(i + 1, ys[j]), ys[j], at(i + 1, ys[j + 1]), ys[j + 1], at(i, ys[j + 1]), ys[j + 1]], "#21C8B9FF");
}

function niche(X, mood, R) {
    const arch = (r, style, width) => {
        P.x.beginPath();
        P.x.moveTo(X - r, FLOOR);
        P.x.lineTo(X - r, 252);
        P.x.arc(X, 252, r, Math.PI, 0);
        P.x.lineTo(X + r, FLOOR);
        P.x.closePath();
        if (width) P.stroke(style, width);
        else P.fill(style);
    };
    arch(168, P.down(84, FLOOR, ["#D8D0FA", "#7C6CC8", "#4A3A9C"]));
    for (let i = 1; i < 14; i++) {
        const a = Math.PI + (i * Math.PI) / 14;
        P.line([X + Math.cos(a) * 150, 252 + Math.sin(a) * 150, X + Math.cos(a) * 168, 252 + Math.sin(a) * 168], "#5928146E", 1.5);
    }
    arch(152, P.down(100, FLOOR, [mood[2], mood[1], mood[2]]));
    P.inside(() => {
        for (let a = X - 152; a < X + 152; a += 30.4) P.rect(a, 90, 30.4, FLOOR, P.across(a, a + 30.4, ["#4D080228", P.alpha(mood[0], 0.3), "#4D080228"]));
        P.glow(X, 300, 210, 240, mood[0], 0.9);
        P.beam(X, 96, 14, X, 560, 170, "#FFF3D0", 0.8);
        P.glow(X, 272, 120, 120, "#FFE9A0", 0.6);
        for (let i = 0; i < 26; i++)
            P.at(X - 140 + R() * 280, 150 + R() * 200, 1, R() * 360,
                () => P.rect(-3, -2, 4 + R() * 4, 3.5, P.alpha(i % 3 ? "#FFDD62" : "#FFFFFF", 0.3 + R() * 0.5)));
        arch(152, "#73080228", 12);
    }, () => arch(152));
    P.glow(X, 630, 210, 70, mood[0], 0.6);
}

function pillar(X) {
    const stone = r => P.across(X - r, X + r, ["#6A5CB4", "#F4F0FF", "#CFC6F4", "#8A7CCC", "#4A3C98"]);
    P.rect(X - 21, 120, 42, 440, stone(21));
    for (let i = -2; i <= 2; i++) P.box(X + i * 7.6 - 1.2, 142, 2.4, 396, 1, "#47321E82");
    P.rect(X - 21, 120, 42, 440, P.down(120, 560, ["#59180A50", "#00180A50", "#66180A50"]));
    P.box(X - 24, 126, 48, 7, 3, P.down(126, 133, P.GOLD));
    P.box(X - 32, 100, 64, 24, 8, stone(32));
    for (const s of [-1, 1]) {
        P.disc(X + s * 28, 116, 12, P.down(104, 128, ["#F4F0FF", "#8A7CCC"]));
        P.line(P.range(33).map(i => { const t = i * 0.3; return [X + s * (28 + Math.cos(t) * t * 0.85), 116 + Math.sin(t) * t * 0.85]; }), "#6A5CB4", 1.5);
    }
    P.box(X - 38, 88, 76, 14, 3, stone(38));
    P.box(X - 26, 544, 52, 12, 6, stone(26));
    P.box(X - 31, 555, 62, 20, 3, stone(31));
}

function podium(X, R) {
    P.glow(X, 616, 200, 26, "#08022A", 0.9);
    for (const p of [1, 2, 0]) {
        const a = X + STEPS[p][0], t = STEPS[p][1], r = p ? 52 : 60;
        if (!p) P.rect(a - r - 7, t + 52, 2 * r + 14, 596 - t - 52, "#40180A50");
        P.rect(a - r, t, 2 * r, 598 - t, P.down(t, 598, p ? ["#DDD6FA", "#9A8CD8"] : ["#FFFFFF", "#B4A8E8"]));
        P.rect(a - r, t, 2 * r, 598 - t, P.across(a - r, a + r, [[0, "#4D321E82"], [0.15, "#00321E82"], [0.8, "#00321E82"], [1, "#59321E82"]]));
        for (let i = 0; i < 3; i++) {
            const u = a - r + 10 + R() * (2 * r - 40), v = t + 20 + R() * (540 - t - 20);
            P.outline([[u, v], [u + 18, v + 10, u, v + 26, u + 26, v + 44]], "#295A46AA", 1.3);
        }
        P.poly([a - r + 8, t - 14, a + r - 8, t - 14, a + r + 2, t, a - r - 2, t], P.down(t - 14, t, ["#B4A8E8", "#FFFFFF"]));
        P.box(a - r - 3, t - 1, 2 * r + 6, 10, 3, P.down(t, t + 9, METALS[p]));
        P.glow(a, t - 7, 40, 7, "#24106C", 0.7);
    }
    P.box(X - 170, 594, 340, 20, 4, P.down(594, 614, [[0, "#F4F0FF"], [0.25, "#A89CE0"], [1, "#54469F"]]));
    for (const s of [-1, 0, 1]) P.star(X + s * 28, 566, s ? 9 : 13, 0.48, 5, P.down(556, 582, ["#FFC43A", "#C96A08"]));
}

function laurel(X, Y) {
    for (const s of [-1, 1]) {
        P.line(P.range(24).map(i => [X + s * Math.sin(i / 10) * 66, Y + Math.cos(i / 10) * 66]), "#C96A08", 3);
        for (let i = 0; i < 8; i++)
            for (const o of [-0.15, 0.75]) {
                const a = 0.42 + i * 0.27;
                P.at(X + s * Math.sin(a) * 66, Y + Math.cos(a) * 66, [s, 1], 0,
                    () => P.at(0, 0, 1, P.degrees(-a + o),
                        () => P.outline([[0, 0], [11, -10, 27, 0], [11, 10, 0, 0]], P.across(0, 27, ["#D9780A", "#FFC43A", "#FFF3B8"]))));
            }
    }
}

function beam() {
    P.rect(P.LEFT, 0, 1680, 80, P.down(0, 80, ["#120940", "#24166C"]));
    P.rect(P.LEFT, 78, 1680, 10, P.down(78, 88, ["#B8ACEC", "#4A3C98"]));
}

exports["halloffame/hall"] = P.backdrop(() => {
    const R = P.dice(9);
    room();
    MIDDLES.forEach((X, k) => niche(X, MOODS[k], R));
    for (const X of [155, 521, 887, 1253]) pillar(X);
    beam();
    for (let X = 680; X < 1170; X += 36)
        P.line([X, 54, X, 24, X + 27, 24, X + 27, 44, X + 17, 44, X + 17, 34, X + 9, 34, X + 9, 54, X + 36, 54],
               P.across(680, 1190, ["#00A896FF", "#4DA896FF", "#4DA896FF", "#00A896FF"]), 3);
    MIDDLES.forEach(X => {
        podium(X, R);
        laurel(X, 310);
        P.sparkles([[X - 92, 226, 9], [X + 86, 204, 7]]);
    });
}, { wide: true });

// Behind a list, of which nothing looks out.
exports["halloffame/wall"] = P.backdrop(() => {
    room();
    beam();
}, { wide: true });

MOODS.forEach((mood, i) => {
    exports[`halloffame/sign ${i}`] = P.picture(192, 48, () => {
        P.box(0, 0, 192, 48, 16, P.down(0, 48, ["#E6FFFFFF", P.alpha(mood[0], 0.4)]));
        P.box(1.5, 1.5, 189, 45, 15, P.down(0, 48, [mood[0], mood[1]]));
    });
});
METALS.forEach((metal, i) => {
    exports[`halloffame/rim ${i}`] = P.picture(116, 116, () => {
        P.softBox(6, 6, 104, 104, 52, 4, 0.5);
        P.disc(58, 58, 57, P.down(0, 116, metal));
        P.disc(58, 58, 50, P.down(8, 108, ["#9C7DFF", "#4A2AB8"]));
    });
});

exports["halloffame/stage"] = P.stage(["#FFF6D8", "#C8A8FF", "#5A3CC0", "#1E1060"], () => {
    P.mirrored(154, () => P.column(34, 60, 420, 44, ["#FFFFFF", "#C8BCF0", "#6A5CB4"], P.GOLD));
    P.plinth(154, 376, 96, 22, 40, ["#FFFFFF", "#B4A8E8", "#5A4CA8"], P.GOLD);
});
exports["halloffame/cup"] = P.picture(260, 260, () => {
    P.glow(130, 130, 128, 128, "#FFE9A0", 0.8);
    P.at(130, 142, 1.5, 0, () => laurel(0, 0));
    P.kit("1f3c6", 130, 130, 190, { shadow: 6 });
    P.sparkles([[52, 50, 14], [214, 74, 11], [200, 214, 9]]);
});
