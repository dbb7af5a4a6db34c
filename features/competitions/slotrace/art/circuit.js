const P = require("paint");
const { TAU, BRIDGE, START, at, lane } = require("./eight.js");

const SKY = "#35E0FF", PINK = "#FF4FD8";

function neonLine(points, color, width, spread) {
    P.trace(points);
    P.neon(color, width, spread);
}

function road(from, to) {
    P.x.lineCap = "butt";
    P.line(lane(from, to), "#120C38", 72);
    for (let t = from, i = 0; t < to - 0.001; t += TAU / 132, i++)
        for (const aside of [-31, 31])
            P.line(lane(t, Math.min(to, t + TAU / 132 + 0.002), aside), i % 2 ? "#F2F0FF" : aside > 0 ? "#E23CC0" : "#1FA9E8", 7);
    P.line(lane(from, to), "#2B2860", 56);
    for (const width of [46, 34, 22]) P.line(lane(from, to), P.alpha("#7878D2", 0.09), width);
    for (let t = from + 0.03; t < to - 0.06; t += TAU / 52) P.line(lane(t, t + 0.05), P.alpha("#E6E0FF", 0.5), 2.2);
    neonLine(lane(from, to, 36), PINK, 3, 9);
    neonLine(lane(from, to, -36), SKY, 3, 9);
    P.x.lineCap = "round";
}

/** People in the waist of the eight. */
function stand() {
    P.poly([0, -68, 14, -68, 78, -16, 78, 24, 14, 76, 0, 76], P.alpha("#040018", 0.55));
    for (let r = 6; r >= 0; r--) {
        const h = 68 - r * 8.2;
        P.box(r * 10.5 - 4, -h, 14, h * 2, 4, r % 2 ? "#35279A" : "#2A1E80");
    }
    for (let r = 0; r < 7; r++)
        for (let y = -62 + r * 8.2; y < 64 - r * 8.2; y += 8) {
            const cx = r * 10.5 + 4 + P.rnd(-1, 1);
            P.oval(cx, y + 1, 3.2, 3.6, P.pick(["#FF5C93", "#4FE3FF", "#FFDD62", "#A68CFF", "#FFFFFF", "#5CE6A8"]));
            P.disc(cx + 0.6, y, 1.9, P.pick(["#FFD9B8", "#C98A5E", "#5A3320"]));
        }
}

function flags(rows, columns) {
    for (const i of P.range(rows))
        for (const k of P.range(columns)) P.rect(i * 8 - rows * 4, k * 8 - columns * 4, 8, 8, (i + k) % 2 ? "#FFFFFF" : "#150E3C");
}

function floodlight(cx, cy, turn) {
    P.ray(cx, cy, turn, 170, 70, "#DDF0FF", 0.3);
    P.glow(cx, cy, 34, 34, "#BFE4FF", 0.8);
    P.at(cx, cy, 1, P.degrees(turn), () => {
        P.box(-6, -15, 11, 30, 4, "#3A3A90");
        for (const k of [-9, 0, 9]) P.disc(1, k, 3.6, "#FFFFFF");
    });
}

exports["slotrace/track"] = P.picture(400, 638, () => {
    P.sow(7);
    P.rect(0, -9, 400, 638, P.down(0, 620, ["#0B0A3C", "#10205E", "#0D2A5E", "#160C4C"]));
    for (let i = -16; i < 12; i++) P.poly([i * 44, 0, i * 44 + 22, 0, i * 44 + 642, 620, i * 44 + 620, 620], P.alpha("#5AC8FF", 0.035));
    P.glow(200, 190, 150, 120, "#7A3DF5", 0.95);
    P.glow(200, 430, 150, 120, "#12A6C8", 0.7);
    P.at(0, 308, [0.86, 0.8], 0, stand);
    P.at(400, 308, [-0.86, 0.8], 0, stand);
    P.sparkles([[22, 284, 7], [50, 322, 5], [372, 330, 7], [352, 300, 5], [388, 270, 5]], "#FFFFFF");
    for (const width of [94, 86, 78]) P.line(lane(0, TAU).map(q => [q[0], q[1] + 6]), P.alpha("#040018", 0.2), width);
    road(0, TAU + 0.01);
    const [cx, cy, turn] = at(START);
    P.at(cx, cy, 1, P.degrees(turn), () => flags(3, 7));
    floodlight(20, 88, 0.7);
    floodlight(380, 88, Math.PI - 0.7);
    floodlight(20, 530, -0.7);
    floodlight(380, 530, Math.PI + 0.7);
    P.rect(0, -9, 400, 85, P.down(0, 76, [P.alpha("#080428", 0.8), P.alpha("#080428", 0)]));
    P.rect(0, 545, 400, 84, P.down(545, 620, [P.alpha("#080428", 0), P.alpha("#080428", 0.85)]));
    P.at(0, -9, 1, 0, () => P.corners(22));
}, { top: -9 });

exports["slotrace/bridge"] = P.picture(240, 190, () => {
    const [from, to] = BRIDGE;
    P.x.lineCap = "butt";
    for (const [width, dy] of [[106, 12], [96, 10], [86, 8]])
        P.line(lane(1.36, 1.78).map(q => [q[0], q[1] + dy]), P.alpha("#040018", 0.3), width);
    road(from, to);
    for (const aside of [-37, 37]) {
        const rail = lane(1.37, 1.77, aside), arch = rail.map((q, i) => [q[0], q[1] - 17 * Math.sin((i / (rail.length - 1)) * Math.PI)]);
        P.line(rail.map(q => [q[0], q[1] + 5]), "#2A1878", 9);
        P.line(rail, "#B9B0F5", 7);
        for (let i = 3; i < rail.length - 2; i += 3) P.line([rail[i], arch[i]], "#E6E0FF", 1.6);
        neonLine(arch, "#B9A8FF", 4.5, 8);
        for (const q of [rail[0], rail[rail.length - 1]]) {
            P.disc(q[0], q[1] + 2, 7, "#2A1878");
            P.glow(q[0], q[1], 18, 18, "#FFFFFF", 0.7);
            P.disc(q[0], q[1], 5.5, "#FFFFFF");
        }
    }
    for (const t of [1.48, 1.57, 1.66]) {
        const [cx, cy, turn] = at(t);
        P.at(cx, cy, 1, P.degrees(turn), () => neonLine([-6, -14, 6, 0, -6, 14], SKY, 4, 5));
    }
}, { left: 80, top: 215 });

const PAINTS = {
    own: ["#FFF3B0", "#FFB726", "#C96A08"],
    0: ["#FFFFFF", "#C9D4F5", "#6F7CB8"],
    1: ["#FF9A8A", "#F0382E", "#99121E"],
    2: ["#8FF6FF", "#1FB9E8", "#0C62A8"],
    3: ["#FF9BE6", "#E23CC0", "#8A1580"],
    4: ["#C6FF7A", "#5CC82E", "#237A1E"],
    5: ["#D8C0FF", "#8A52F5", "#4A20B8"],
};

/** Seen from above, driving to the right. */
function car([light, body, deep], own) {
    for (const side of [-10, 10]) P.rect(-78, side - 3, 48, 6, P.across(-78, -30, [P.alpha(body, 0), P.alpha(body, own ? 0.9 : 0.55)]));
    if (own) P.glow(0, 0, 76, 46, "#FFC43A", 0.9);
    P.box(-35, -15, 72, 38, 12, P.alpha("#040018", 0.4));
    P.ray(30, 0, 0, 46, 22, "#FFFFFF", 0.6);
    if (own) P.svg("M-33 -7 Q-50 -8 -66 0 Q-50 8 -33 7 Z", P.lin(-33, 0, -66, 0, ["#FFFFFF", "#FFDD62", "#FF5C1E"]));
    for (const [left, w, h] of [[-27, 17, 11], [12, 14, 9]])
        for (const side of [-1, 1]) {
            P.line([left + w / 2, 0, left + w / 2, side * 14], "#9A98C8", 2);
            P.box(left, side * 15.5 - h / 2, w, h, 3.5, P.across(left, left + w, ["#07051A", "#55527E", "#07051A"]));
        }
    P.box(29, -16, 7, 32, 3, P.down(-16, 16, [light, body, deep]));
    const shell = "M-30 -8 Q-18 -9 -12 -15 L2 -15 Q8 -14 12 -7 L36 -4 Q42 0 36 4 L12 7 Q8 14 2 15 L-12 15 Q-18 9 -30 8 Z";
    P.svg(shell, P.down(-15, 15, [body, light, body, deep]));
    P.svg(shell, deep, 1);
    P.box(10, -1.6, 27, 3.2, 1.6, "#FFFFFF");
    P.box(-37, -17, 10, 34, 3, P.down(-17, 17, [light, body, deep]));
    P.rect(-37, -3, 10, 6, P.alpha("#FFFFFF", 0.85));
}

for (const [name, paint] of Object.entries(PAINTS))
    exports[`slotrace/car ${name}`] = P.picture(160, 96, () => P.at(80, 48, 1, 0, () => car(paint, name === "own")));

/** A flag that waves. */
function flag(size, squares) {
    const s = size / 100;
    P.at(size / 2, size / 2, s, -8, () => {
        P.box(-38, -42, 6, 88, 3, P.gold(-42, 46));
        const wave = cx => Math.sin((cx + 32) / 13) * 5;
        for (const i of P.range(7))
            for (const k of P.range(5)) {
                const left = -32 + i * 10.5, right = left + 10.8, top = -38 + k * 10.5;
                P.poly([left, top + wave(left), right, top + wave(right), right, top + 10.8 + wave(right), left, top + 10.8 + wave(left)],
                    squares[(i + k) % 2]);
            }
    });
}
exports["slotrace/flag"] = P.picture(100, 100, () => flag(100, ["#FFFFFF", "#1C1446"]));
exports["goldrush/flag"] = P.picture(100, 100, () => flag(100, ["#FFE08A", "#8A3A0A"]));
exports["slotrace/chequered"] = P.picture(160, 160, () => {
    P.glow(80, 80, 80, 80, "#FFFFFF", 0.5);
    flag(160, ["#FFFFFF", "#1C1446"]);
});
exports["goldrush/chequered"] = P.picture(160, 160, () => {
    P.glow(80, 80, 80, 80, "#FFC43A", 0.6);
    flag(160, ["#FFE08A", "#8A3A0A"]);
});
exports["slotrace/chest"] = P.picture(200, 200, () => {
    P.glow(100, 100, 100, 100, "#FFC43A", 0.8);
    P.chest(100, 174, 150);
});

function hero(size, draw) {
    P.glow(size / 2, size / 2, size / 2, size / 2.6, "#4FC3FF", 0.7);
    P.at(size * 0.54, size * 0.56, size / 100, -18, draw);
    // Its lamps' light and its trail end before the picture does.
    P.x.globalCompositeOperation = "destination-in";
    P.rect(0, 0, size, size, P.across(0, size, ["#00FFFFFF", [0.16, "#FFFFFF"], [0.93, "#FFFFFF"], "#00FFFFFF"]));
    P.x.globalCompositeOperation = "source-over";
}
for (const [address, size] of [["tile", 128], ["hero", 260]])
    exports[`slotrace/${address}`] = P.picture(size, size, () => {
        hero(size, () => car(PAINTS[1]));
        P.at(size * 0.1, size * 0.02, 0.42, 0, () => flag(size, ["#FFFFFF", "#1C1446"]));
    });

/** The ladder's ground: its road lies on it, wherever it is scrolled to. */
exports["slotrace/ladder"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#3A2A96", "#2C2084", "#1A1258"]));
    for (const i of P.range(7)) P.rect(P.LEFT, 96 + i * 104, 1680, 52, P.alpha("#FFFFFF", 0.028));
    P.glow(640, 330, 620, 360, "#7A3DF5", 0.55);
    P.glow(170, 560, 420, 240, "#12A6C8", 0.3);
    P.glow(1120, 520, 420, 240, "#C02A9A", 0.22);
    P.sow(4);
    for (const i of P.range(150)) {
        const x = P.rnd(P.LEFT, P.RIGHT), y = P.rnd(150, 716), s = P.rnd(2, 5);
        P.line([[x - s, y], [x, y - s * 1.3], [x + s, y]], P.alpha("#8E7AF0", 0.28), 1.6);
    }
    P.vignette("#0C0634", 0.55);
}, { wide: true });

/** Lies over the road and its cards: they vanish in its haze before the title begins. Solid down to 146, gone at 216. */
exports["slotrace/ladder horizon"] = P.picture(1680, 216, () => {
    const H = 140;
    P.rect(P.LEFT, 0, 1680, H, P.down(0, H, ["#0B0838", "#1A1262", "#5A2CA8"]));
    P.rect(P.LEFT, H - 1, 1680, 217 - H,
        P.down(H, 216,
            ["#4A2A9E", [0.28, "#45299B"], [0.52, P.alpha("#3F2896", 0.84)], [0.76, P.alpha("#3A2894", 0.32)], P.alpha("#382892", 0)]));
    P.stars(130, 4, 100, 1480);
    P.glow(640, H - 4, 560, 80, "#FF9A4A", 0.75);
    // Stands full of people, lower towards the edges.
    for (const side of [-1, 1]) P.at(640, 0, [side, 1], 0, () => {
        P.poly([150, H, 150, 94, 470, 108, 860, 122, 860, H], P.down(94, H, ["#3A2490", "#1C1260"]));
        P.inside(() => {
            P.sow(11);
            for (let y = 99; y < H; y += 6.5)
                for (let x = 154; x < 850; x += 7.5)
                    if (P.rnd() < 0.8)
                        P.disc(x + P.rnd(0, 3), y + 2, 1.9,
                            P.alpha(P.pick(["#FFD98A", "#FF8AB8", "#7FE3FF", "#FFFFFF", "#B79CFF"]), P.rnd(0.3, 0.95)));
        });
        P.line([[150, 93], [470, 107], [860, 121]], SKY, 3);
        for (const [x, top, s] of [[300, 82, 0.8], [500, 90, 0.7]]) {
            P.line([[x, 118], [x, top]], "#0C0834", 4);
            P.glow(x, top, 90 * s, 50 * s, "#BFEFFF", 0.8);
            P.box(x - 21 * s, top - 9 * s, 42 * s, 18 * s, 4, "#1C1466");
            for (const i of P.range(8)) P.disc(x - 15 * s + (i % 4) * 10 * s, top - 4 * s + Math.floor(i / 4) * 8 * s, 3.2 * s, "#FFFFFF");
        }
    });
    // The gate that the road leads to.
    P.glow(640, H, 190, 62, "#FFE9A0", 0.95);
    for (const side of [-1, 1]) P.at(640, 0, [side, 1], 0, () => {
        P.rect(104, 82, 28, 68, P.across(104, 132, ["#8A5AF5", "#4A22B0", "#261070"]));
        P.rect(100, 76, 36, 9, P.down(76, 85, P.GOLD));
    });
    for (const r of P.range(2)) for (const i of P.range(16)) P.rect(536 + i * 13, 87 + r * 12, 13, 12, (i + r) % 2 ? "#1C1446" : "#FFFFFF");
    P.rect(536, 84, 208, 4, P.down(84, 88, P.GOLD));
    P.rect(536, 110, 208, 4, P.down(110, 114, P.GOLD));
}, { left: P.LEFT, density: 1.5 });

function tyres(cx, cy, count, color) {
    P.shade(cx, cy + 6, 28, 12, 0.8);
    for (const i of P.range(count)) {
        P.oval(cx, cy - i * 11 + 4, 19, 10, "#0C0834");
        P.oval(cx, cy - i * 11, 19, 10, i % 2 ? "#F4F0FF" : color);
        P.oval(cx, cy - i * 11, 9, 4.6, "#1A1450");
    }
}

/**
 * A bend of the ladder's road, from one side at the foot to the other at the top. A card stands on the side that it is named after, and on
 * the other what lies about there.
 */
for (const [name, side] of [["left", 1], ["right", -1]])
    exports[`slotrace/bend ${name}`] = P.picture(960, 150, () => P.at(480, 75, [side, 1], 0, () => {
        const way = [[46, 90], [46, 75], [46, 12, -46, -12, -46, -75], [-46, -90]];
        // The shadow lies lower, and so goes on along both neighbours' bends.
        const shadow = [[-46, 225], [-46, 162, 46, 138, 46, 75], way[2], [-46, -138, 46, -162, 46, -225]];
        P.at(0, 9, 1, 0, () => P.outline(shadow, P.alpha("#08042A", 0.55), 104));
        P.x.lineCap = "butt";
        P.outline(way, "#120C38", 100);
        P.outline(way, "#F4F0FF", 94);
        P.x.setLineDash([15, 15]);
        P.outline(way, "#22B8F0", 94);
        P.x.setLineDash([]);
        P.outline(way, "#1A1450", 80);
        P.outline(way, "#37317A", 76);
        P.x.setLineDash([16, 16]);
        P.outline(way, P.alpha("#FFFFFF", 0.6), 3.5);
        P.x.setLineDash([]);
        P.at(0, 0, 1, 40, () => flags(2, 8));
        if (side === 1) {
            P.shade(180, 44, 46, 13, 0.9);
            P.kit("26fd", 178, 4, 84);
            tyres(228, 40, 1, "#FFC43A");
        } else for (const [cx, cy, color] of [[170, 36, "#8A5AF5"], [206, 44, "#FFC43A"], [242, 38, "#22B8F0"]]) tyres(cx, cy, 3, color);
    }));
