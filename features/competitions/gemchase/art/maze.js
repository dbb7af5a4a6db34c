const P = require("paint");

// The left half from its tunnel down; the right one is its mirror. The gems stand where gemmaze.cpp has them.
const TURNS = [[42, 160], [164, 160], [164, 266], [103, 266], [103, 213], [42, 213], [42, 372], [164, 372], [164, 476], [42, 476], [42, 580], [164, 580]];
const mirror = points => points.map(q => [400 - q[0], q[1]]);
const WAY = [...TURNS, ...mirror(TURNS).reverse()];

const CYAN = ["#DDFCFF", "#7FEBFF", "#1FB9F0", "#1272C8"];
const MAGENTA = ["#FFE0FA", "#FF94EC", "#E63CD2", "#9A1CAE"];
const GOLD = ["#FFFBE0", "#FFE66E", "#FFB726", "#D9780A"];
const VIOLET = ["#F0E4FF", "#C09BFF", "#8A52F5", "#4A20B8"];

function gem(cx, cy, r, [white, light, body, deep]) {
    P.glow(cx, cy, r * 1.6, r * 1.6, body, 0.6);
    P.at(cx, cy, r / 10, 0, () => {
        P.poly([-5.5, -8, 5.5, -8, 10.5, -2, 0, 10, -10.5, -2], body);
        P.poly([-5.5, -8, -3.8, -2, -10.5, -2], light);
        P.poly([-5.5, -8, 0, -8, -3.8, -2], white);
        P.poly([0, -8, 3.8, -2, -3.8, -2], "#FFFFFF");
        P.poly([5.5, -8, 0, -8, 3.8, -2], light);
        P.poly([-3.8, -2, 3.8, -2, 0, 10], light);
        P.poly([10.5, -2, 3.8, -2, 0, 10], deep);
    });
}

function shard(cx, cy, turn, w, h, [white, light, body, deep]) {
    P.at(cx, cy, 1, P.degrees(turn), () => {
        P.poly([-w * 0.7, 0, -w, -h * 0.72, 0, -h, w, -h * 0.72, w * 0.7, 0], P.down(-h, 0, [body, deep]));
        P.poly([-w * 0.7, 0, -w, -h * 0.72, -w * 0.25, -h * 0.66, -w * 0.15, 0], P.down(-h, 0, [light, body]));
        P.poly([-w, -h * 0.72, 0, -h, -w * 0.25, -h * 0.66], "#FFFFFF");
        P.poly([w, -h * 0.72, 0, -h, -w * 0.25, -h * 0.66], white);
    });
}

function cluster(cx, cy, s, main, side) {
    P.glow(cx, cy - 20 * s, 60 * s, 44 * s, main[2], 0.8);
    for (const [dx, turn, w, h, colors] of [[-20, -0.95, 6, 28, side], [20, 0.95, 6, 30, side], [-10, -0.45, 8, 42, main],
             [11, 0.42, 8, 38, side], [0, -0.03, 10, 54, main]])
        shard(cx + dx * s, cy, turn, w * s, h * s, colors);
    for (const [dx, dy, r] of [[-24, 0, 8], [24, 0, 8], [-10, 2, 10], [9, 2, 10]])
        P.oval(cx + dx * s, cy + dy * s, r * s, r * s * 0.55, P.down(cy - 5, cy + 6, ["#5A3FC0", "#1D1257"]));
}

/** Faceted rock, bluer on the left. */
function rock() {
    const grid = P.range(17).map(j => P.range(12).map(i => [i * 40 - 20 + P.rnd(-13, 13), j * 42 - 20 + P.rnd(-13, 13)]));
    for (const j of P.range(16))
        for (const i of P.range(11))
            for (const facet of [[grid[j][i], grid[j][i + 1], grid[j + 1][i]], [grid[j + 1][i + 1], grid[j][i + 1], grid[j + 1][i]]])
                P.poly(facet, P.alpha(i < 5 ? "#3A6BFF" : i > 5 ? "#B03CF0" : "#7A4BE8", P.rnd(0.02, 0.24)));
}

function tunnel(cx, cy, colors) {
    P.glow(cx, cy, 52, 52, colors[2], 0.9);
    P.disc(cx, cy, 25, P.rad(cx, cy, 25, ["#05021A", "#1A0B52", colors[2]]));
    P.x.beginPath();
    P.x.arc(cx, cy, 25, 0, 2 * Math.PI);
    P.neon(colors[1], 3.5, 5);
    for (const i of P.range(4))
        P.line(P.range(20).map(k => [cx + Math.cos((i * Math.PI) / 2 + k * 0.17) * (2 + k * 1.05),
                                   cy + Math.sin((i * Math.PI) / 2 + k * 0.17) * (2 + k * 1.05)]),
            colors[0], 2);
}

exports["zuduziraziv/maze"] = P.picture(400, 638, () => {
    P.sow(7);
    P.rect(0, -9, 400, 638, P.down(0, 620, ["#1A0B52", "#0E0736", "#12063A"]));
    rock();
    P.glow(60, 370, 190, 330, "#12A6E8", 0.22);
    P.glow(330, 370, 200, 340, "#F02AD0", 0.5);
    P.rect(0, -9, 400, 139, P.down(0, 130, [P.alpha("#0A0428", 0.55), P.alpha("#0A0428", 0.1)]));
    P.x.lineJoin = P.x.lineCap = "round";
    const both = (left, right) => P.across(170, 230, [left, right]);
    for (let i = 6; i > 0; i--) P.line(WAY, both(P.alpha("#28D2FF", 0.05), P.alpha("#FF46DC", 0.1)), 44 + i * 4);
    for (const [left, right, width] of [["#1FB9F0", "#FF4FD8", 46], ["#A8F4FF", "#FFE0FA", 43], ["#1A8FD8", "#E63CD2", 41],
             ["#0C2E70", "#5A1078", 38], ["#08194C", "#300A52", 33], ["#060E34", "#1C0638", 26]])
        P.line(WAY, both(left, right), width);
    cluster(128, 338, 0.72, CYAN, VIOLET);
    cluster(272, 338, 0.72, MAGENTA, VIOLET);
    cluster(200, 340, 1.15, VIOLET, VIOLET);
    cluster(52, 442, 0.76, CYAN, VIOLET);
    cluster(104, 444, 0.5, VIOLET, CYAN);
    cluster(344, 442, 0.76, MAGENTA, VIOLET);
    cluster(120, 548, 0.66, CYAN, VIOLET);
    cluster(184, 548, 0.84, CYAN, MAGENTA);
    P.sparkles([[196, 281, 9], [60, 404, 6], [342, 404, 7], [186, 505, 6]], "#FFFFFF");
    tunnel(42, 160, CYAN);
    tunnel(358, 160, MAGENTA);
    P.at(0, -9, 1, 0, () => P.corners(22));
}, { top: -9 });

/** The glow of one half, for when it is its turn. */
function light(points, color) {
    P.x.lineJoin = P.x.lineCap = "round";
    for (let i = 5; i > 0; i--) P.line(points, P.alpha(color, 0.035), 34 + i * 5);
    P.line(points, P.alpha(color, 0.07), 28);
}
exports["zuduziraziv/light left"] = P.picture(190, 490, () => light(TURNS, "#5FE8FF"), { left: 10, top: 130 });
exports["zuduziraziv/light right"] = P.picture(190, 490, () => light(mirror(TURNS), "#FF7AE6"), { left: 210, top: 130 });

for (const [name, colors] of [["left", CYAN], ["right", MAGENTA], ["own", GOLD]])
    exports[`zuduziraziv/gem ${name}`] = P.picture(64, 64, () => {
        gem(32, 32, 20, colors);
        if (name === "own") P.sparkle(49, 16, 10);
    });
for (const [name, color] of [["aura", "#A8D8FF"], ["aura own", "#FFC43A"]])
    exports[`zuduziraziv/${name}`] = P.picture(128, 128, () => P.glow(64, 64, 62, 62, color, 0.95));

function ice() {
    const corners = P.move(P.ring(6, 31, 31, 0.2), 34, 34);
    P.poly(corners, P.down(0, 68, [P.alpha("#C8F5FF", 0.55), P.alpha("#28A0FF", 0.5)]));
    P.poly(corners, "#EAFCFF", 2.4);
    P.line([17, 27, 28, 14], "#FFFFFF", 3.4);
    P.line([18, 35, 21, 31.5], "#FFFFFF", 3.4);
}
function snore() {
    for (const [cx, cy, size] of [[44, 46, 16], [29, 30, 21], [12, 13, 27]]) P.text("Z", cx, cy, size, "#EAFCFF", { edge: "#1272C8", edgeWidth: 2 });
}
exports["zuduziraziv/ice"] = P.picture(68, 68, ice);
exports["zuduziraziv/snore"] = P.picture(60, 60, snore);
exports["zuduziraziv/frozen"] = P.picture(128, 128, () => {
    P.glow(68, 72, 58, 56, "#5FC8FF", 0.8);
    P.kit("1f438", 70, 74, 62, { opacity: 0.7 });
    P.at(34, 38, 1.06, 0, ice);
    snore();
});
exports["zuduziraziv/tile"] = P.picture(160, 160, () => {
    P.glow(80, 80, 80, 80, "#C03CF0", 0.8);
    gem(48, 96, 30, CYAN);
    gem(112, 96, 30, MAGENTA);
    gem(80, 62, 42, GOLD);
    P.sparkles([[110, 34, 14], [38, 66, 8]], "#FFFFFF");
});
