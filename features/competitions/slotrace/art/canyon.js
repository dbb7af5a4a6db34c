const P = require("paint");
const { TAU, BRIDGE, START, at, lane } = require("./eight.js");

/** Sleepers and two rails, on a way that is told for any distance from its middle. */
function lay(way, sleepers) {
    P.x.lineCap = "butt";
    P.line(way(0), "#8A4A1E", 66);
    P.line(way(0), "#B8702E", 56);
    for (const [cx, cy, turn] of sleepers) {
        P.at(cx, cy, 1, P.degrees(turn), () => {
            P.box(-4, -26, 9, 54, 2, "#4A2410");
            P.box(-4, -27, 8, 52, 2, P.down(-27, 25, ["#9A6238", "#6E3E1C"]));
        });
    }
    for (const aside of [-16, 16]) {
        P.line(way(aside).map(q => [q[0], q[1] + 2]), "#3A1A0A", 6);
        P.line(way(aside), "#C8CCE0", 4.5);
        P.line(way(aside), "#FFFFFF", 1.4);
    }
    P.x.lineCap = "round";
}
function rails(from, to) {
    const sleepers = [];
    for (let t = from + 0.02; t < to; t += TAU / 96) sleepers.push(at(t));
    lay(aside => lane(from, to, aside), sleepers);
}

function rock(cx, cy, s) {
    P.shade(cx, cy + 6 * s, 40 * s, 12 * s, 0.5);
    P.poly([-34, 4, -26, -26, -8, -38, 16, -32, 34, -8, 30, 8, -10, 12].map((v, i) => (i % 2 ? cy : cx) + v * s),
        P.down(cy - 38 * s, cy + 12 * s, ["#FFC98A", "#D0803A", "#7A3A14"]));
    P.poly([-26, -26, -8, -38, 16, -32, 4, -16, -16, -12].map((v, i) => (i % 2 ? cy : cx) + v * s), P.alpha("#FFE9C0", 0.55));
}

exports["goldrush/track"] = P.picture(400, 638, () => {
    P.sow(11);
    P.rect(0, -9, 400, 638, P.down(0, 620, ["#F0B060", "#D98A3C", "#B8642A", "#7A3A18"]));
    for (const i of P.range(60)) P.oval(P.rnd(0, 400), P.rnd(0, 620), P.rnd(8, 34), P.rnd(2, 6), P.alpha(i % 2 ? "#FFE0A8" : "#7A3410", 0.16));
    P.glow(200, 190, 120, 80, "#FFE9A0", 0.5);
    P.oval(200, 430, 92, 46, "#8A4A1E");
    P.oval(200, 432, 86, 41, P.down(390, 474, ["#124E6E", "#1F7896"]));
    for (const width of [88, 80, 72]) P.line(lane(0, TAU).map(q => [q[0], q[1] + 6]), P.alpha("#3A1608", 0.16), width);
    rails(0, TAU + 0.01);
    const [cx, cy, turn] = at(START);
    P.at(cx, cy, 1, P.degrees(turn), () => {
        for (const i of P.range(2)) for (const k of P.range(7)) P.rect(i * 8 - 8, k * 8 - 28, 8, 8, (i + k) % 2 ? "#FFF3D0" : "#5A2408");
    });
    rock(24, 300, 1.1);
    rock(378, 316, 1.2);
    rock(20, 590, 0.9);
    rock(384, 92, 0.9);
    rock(22, 104, 0.7);
    P.kit("1f335", 44, 334, 46, { shadow: 3 });
    P.kit("1f335", 358, 270, 40, { shadow: 3 });
    P.heap(372, 560, 34, 22, 8, 3);
    P.rect(0, -9, 400, 85, P.down(0, 76, [P.alpha("#3A1408", 0.7), P.alpha("#3A1408", 0)]));
    P.rect(0, 545, 400, 84, P.down(545, 620, [P.alpha("#3A1408", 0), P.alpha("#3A1408", 0.8)]));
    P.at(0, -9, 1, 0, () => P.corners(22));
}, { top: -9 });

exports["goldrush/bridge"] = P.picture(240, 190, () => {
    P.x.lineCap = "butt";
    for (const [width, dy] of [[94, 12], [84, 9]]) P.line(lane(1.36, 1.78).map(q => [q[0], q[1] + dy]), P.alpha("#2A0E04", 0.35), width);
    rails(...BRIDGE);
    for (const aside of [-36, 36]) {
        const beam = lane(1.36, 1.78, aside);
        P.line(beam.map(q => [q[0], q[1] + 5]), "#3A1A0A", 9);
        P.line(beam, "#B8783E", 8);
        for (let i = 0; i < beam.length; i += 5) P.line([beam[i], [beam[i][0], beam[i][1] - 12]], "#7A4620", 5);
        P.line(beam.map(q => [q[0], q[1] - 12]), "#E0A868", 4);
    }
}, { left: 80, top: 215 });

const ORES = {
    own: ["#FFF3B0", "#FFB726", "#B85C08"],
    0: ["#FFFFFF", "#B8C0E0", "#5A6490"],
    1: ["#FFB09A", "#D8482E", "#7A1A12"],
    2: ["#9AF0FF", "#2A9CC8", "#0E4A78"],
    3: ["#FFB0EA", "#C83CA8", "#6A1468"],
    4: ["#D0FF9A", "#5CA82E", "#2A5A14"],
    5: ["#DCC8FF", "#7E52D8", "#3E1E90"],
};

/** A mine cart with its load, seen from above, rolling to the right. */
function cart([light, body, deep], own) {
    if (own) P.glow(0, 0, 66, 44, "#FFE08A", 0.95);
    P.box(-32, -18, 68, 44, 9, P.alpha("#2A0E04", 0.4));
    for (const left of [-24, 12])
        for (const side of [-1, 1]) P.box(left, side * 20 - 4, 13, 8, 3, P.across(left, left + 13, ["#2A2A38", "#9A9AB0", "#2A2A38"]));
    P.box(-33, -19, 66, 38, 8, P.down(-19, 19, [light, body, deep]));
    P.box(-28, -14, 56, 28, 5, "#3A1A0A");
    P.sow(5);
    for (const i of P.range(26)) {
        const cx = P.rnd(-22, 22), cy = P.rnd(-9, 9), r = P.rnd(4, 7);
        P.poly(P.move(P.ring(6, r, r * 0.8, i), cx, cy), P.rad(cx - 2, cy - 3, r * 1.5, ["#FFF6C9", "#FFC43A", "#A85A08"]));
    }
    for (const side of [-31, 27]) P.box(side, -19, 4, 38, 2, P.alpha("#FFFFFF", 0.45));
}
for (const [name, ore] of Object.entries(ORES))
    exports[`goldrush/car ${name}`] = P.picture(160, 96, () => P.at(80, 48, 1, 0, () => cart(ore, name === "own")));
for (const [address, size] of [["tile", 128], ["hero", 260]])
    exports[`goldrush/${address}`] = P.picture(size, size, () => {
        P.glow(size / 2, size / 2, size / 2, size / 2.6, "#FFC43A", 0.8);
        P.at(size * 0.5, size * 0.52, size / 84, -16, () => cart(ORES.own));
        P.kit("26cf-fe0f", size * 0.76, size * 0.26, size * 0.4, { shadow: 3 });
    });
/** The ladder's ground: its rails lie on it, wherever it is scrolled to. */
exports["goldrush/ladder"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#C87A42", "#A8562A", "#5E2814"]));
    P.glow(640, 330, 620, 340, "#FFC06A", 0.5);
    P.sow(4);
    for (const i of P.range(90)) P.oval(P.rnd(P.LEFT, P.RIGHT), P.rnd(150, 716), P.rnd(14, 70), P.rnd(2, 7), P.alpha(i % 2 ? "#FFE0A8" : "#6A2C10", 0.13));
    for (const i of P.range(60)) {
        const cx = P.rnd(P.LEFT, P.RIGHT), cy = P.rnd(150, 716), s = P.rnd(3, 7);
        P.poly([cx - s, cy, cx - s * 0.4, cy - s * 0.8, cx + s * 0.8, cy - s * 0.5, cx + s, cy], P.alpha("#5A2410", 0.4));
    }
    P.vignette("#3A1408", 0.5);
}, { wide: true });

/** Lies over the rails and their cards: they vanish in its dust before the title begins. Solid down to 146, gone at 216. */
exports["goldrush/ladder horizon"] = P.picture(1680, 216, () => {
    const H = 140;
    P.rect(P.LEFT, 0, 1680, H, P.down(0, H, ["#2A0E38", "#6A2450", "#E8784A"]));
    P.rect(P.LEFT, H - 1, 1680, 217 - H,
        P.down(H, 216,
            ["#C87444", [0.28, "#C47242"], [0.52, P.alpha("#C07040", 0.84)], [0.76, P.alpha("#BC6C3C", 0.32)], P.alpha("#B86A3A", 0)]));
    P.stars(70, 4, 60, 1480);
    P.glow(640, H - 10, 520, 96, "#FFD98A", 0.95);
    // Table mountains, the farther ones paler.
    for (const [seed, top, colors] of [[3, 92, ["#C8584A", "#A8443E"]], [8, 108, ["#8A3430", "#6A2424"]]]) {
        P.sow(seed);
        for (const side of [-1, 1])
            for (let near = 170; near < 860; near += P.rnd(130, 210)) {
                const w = P.rnd(90, 170), y = top + P.rnd(-12, 10);
                P.at(640, 0, [side, 1], 0, () => {
                    P.poly([near - 16, H, near + 4, y + 16, near + 12, y, near + w - 14, y, near + w - 2, y + 14, near + w + 20, H], P.down(y, H, colors));
                    P.line([[near + 13, y + 1], [near + w - 15, y + 1]], P.alpha("#FFD0A0", 0.5), 2);
                });
            }
    }
    // The mouth of the mine that the rails lead to.
    P.glow(640, H, 200, 66, "#FFE9A0", 0.95);
    for (const side of [-1, 1]) P.at(640, 0, [side, 1], 0, () => {
        P.poly([100, 150, 106, 82, 130, 82, 136, 150], P.across(100, 136, ["#C88A4E", "#8A5228", "#4A2410"]));
        P.line([[106, 112], [70, 88]], "#6E3E1C", 9);
        P.line([[118, 84], [118, 98]], "#3A1A0A", 3);
        P.glow(118, 104, 46, 34, "#FFD98A", 0.9);
        P.box(112, 97, 12, 15, 4, P.down(97, 112, ["#FFFBE0", "#FFC43A"]));
    });
    P.box(510, 68, 260, 22, 5, P.down(68, 90, ["#D89A5A", "#9A6238", "#5A2E14"]));
    for (const i of P.range(5)) P.line([[530 + i * 48, 75 + (i % 2) * 6], [562 + i * 48, 75 + (i % 2) * 6]], P.alpha("#4A2410", 0.5), 2);
    P.kit("26cf-fe0f", 640, 72, 44, { shadow: 2 });
}, { left: P.LEFT, density: 1.5 });

/**
 * A bend of the ladder's rails, from one side at the foot to the other at the top. A card stands on the side that it is named after, and
 * on the other what lies about there.
 */
for (const [name, side] of [["left", 1], ["right", -1]])
    exports[`goldrush/bend ${name}`] = P.picture(960, 150, () => P.at(480, 75, [side, 1], 0, () => {
        const point = (t, aside = 0) => {
            const u = 1 - t, cx = 46 * (u * u * (u + 3 * t) - t * t * (t + 3 * u)), cy = 75 * (u * u * u - t * t * t) + 36 * u * t * (u - t);
            const turn = Math.atan2(-(63 * u * u + 48 * u * t + 63 * t * t), -92 * 2 * u * t);
            return [cx - Math.sin(turn) * aside, cy + Math.cos(turn) * aside, turn];
        };
        const way = aside => [[46 + aside, 82], ...P.range(41).map(i => point(i / 40, aside)), [-46 + aside, -82]];
        P.x.lineCap = "butt";
        // The shadow lies lower, and so goes on along both neighbours' bends.
        const bend = P.range(40).map(i => point((i + 0.5) / 40));
        const shadow = [-1, 0, 1].flatMap(i => bend.map(q => [i ? -q[0] : q[0], q[1] + 6 - 150 * i]));
        for (const width of [104, 92, 80]) P.line(shadow, P.alpha("#3A1608", 0.16), width);
        lay(way, P.range(9).map(i => point((i + 0.5) / 9)));
        if (side === 1) {
            rock(150, 44, 0.8);
            P.shade(196, 48, 36, 10, 0.7);
            P.kit("1f335", 196, 8, 84);
        } else {
            P.shade(206, 46, 70, 14, 0.6);
            P.heap(206, 50, 62, 44, 12, 5);
            P.kit("26cf-fe0f", 246, 8, 62, { turn: 20, shadow: 3 });
        }
    }));
