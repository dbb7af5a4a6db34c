const P = require("paint");

/** Five waters, from the reef down to where no light comes: body, light, rocks far and near, plants. */
const WATERS = [
    {
        body: ["#5FF0E4", [0.3, "#2FD8DC"], [0.46, "#10A0D4"], [0.72, "#0F66C0"], "#134AA8"],
        rays: "#E0FFF8",
        power: 0.24,
        far: "#1F6FC8",
        near: ["#4B6BE8", "#1F2C98"],
        plants: ["#17A890", "#2FD0A0"]
    },
    {
        body: ["#1392D8", "#0C62BE", "#10409C"],
        rays: "#BDF4FF",
        power: 0.24,
        far: "#1A55B4",
        near: ["#4A5CE0", "#1C2288"],
        plants: ["#FF8A5C", "#FF5C93"]
    },
    {
        body: ["#1E46B4", "#1A2E94", "#191F78"],
        rays: "#A9B8FF",
        power: 0.12,
        far: "#2A3AA4",
        near: ["#5A58D8", "#1E185E"],
        plants: ["#4AA8E8", "#6A7BF0"]
    },
    {
        body: ["#3A1F98", "#2E1478", "#240C5C"],
        rays: "#D2A0FF",
        power: 0.09,
        far: "#4A2AA8",
        near: ["#8A4AE0", "#2C0C60"],
        plants: ["#C864F0", "#FF7AD0"]
    },
    {
        body: ["#120A44", "#0C0630", "#080320"],
        rays: "#5CF0E0",
        power: 0.03,
        far: "#1C1258",
        near: ["#2E2280", "#0C0530"],
        plants: ["#2FE0C8", "#7AF0FF"]
    },
];
const ICE = ["#FFFFFF", "#B4E6FF", "#2F8CF5", "#12309A"], PLUM = ["#FFFFFF", "#EBC2FF", "#A94DF5", "#4E14A0"];
const WIDTH = 400, HEIGHT = 638, SIDE = 130;
/** Of the rocks, which come again and again. */
const PIECE = 620;

WATERS.forEach((water, zone) => {
    exports[`fishnchips/water ${zone}`] = P.picture(WIDTH, HEIGHT, () => {
        P.sow(zone + 3);
        P.rect(0, 0, WIDTH, HEIGHT, P.down(0, HEIGHT, water.body));
        for (const [left, turn, wide] of [[320, 1.86, 34], [262, 1.98, 22], [350, 1.74, 24], [190, 2.06, 28], [96, 2.02, 18]])
            P.beam(left, -30, wide / 2, left + Math.cos(turn) * 560, -30 + Math.sin(turn) * 560, wide * 4, water.rays, water.power * 1.7);
        P.glow(204, 400, 150, 130, water.rays, water.power * 0.6);
        for (const i of P.range(zone === 4 ? 90 : 36)) {
            const r = zone === 4 ? P.rnd(2, 6) : P.rnd(2, 4);
            P.glow(P.rnd(8, 392), P.rnd(10, 612), r, r, i % 5 ? "#9BFFF0" : "#FFE9A0", P.rnd(0.2, 0.9));
        }
        P.rect(0, 0, WIDTH, HEIGHT,
            P.across(0, WIDTH,
                [P.alpha("#05021E", 0.34), [0.2, P.alpha("#05021E", 0)], [0.8, P.alpha("#05021E", 0)], P.alpha("#05021E", 0.34)]));
        P.corners(22);
    }, { density: 1.5 });
});

function weed(cx, bottom, height, color) {
    const points = P.range(22).map(i => [cx + Math.sin(i * 0.55 + cx) * 5, bottom - (height * i) / 21]);
    for (let i = 0; i < 21; i++) P.line([points[i], points[i + 1]], P.mix(color, "#FFFFFF", i / 70), 8.5 - i * 0.32);
}
function coral(cx, bottom, size, color) {
    const branch = (left, top, turn, length, wide) => {
        const right = left + Math.sin(turn) * length, up = top - Math.cos(turn) * length;
        P.line([left, top, right, up], color, wide);
        P.line([left - wide * 0.18, top, right - wide * 0.18, up], P.alpha("#FFFFFF", 0.28), wide * 0.28);
        if (length > size * 0.16) for (const side of [-0.55, 0.5]) branch(right, up, turn + side, length * 0.68, wide * 0.76);
    };
    branch(cx, bottom, 0, size * 0.36, size * 0.15);
}
function rock(cx, cy, rx, ry, [rim, body]) {
    P.oval(cx, cy, rx, ry, rim);
    P.oval(cx, cy + 2.5, rx, ry, P.down(cy - ry, cy + ry * 0.7, [P.mix(rim, body, 0.45), body]));
    P.oval(cx - rx * 0.3, cy - ry * 0.55, rx * 0.26, ry * 0.13, P.alpha("#FFFFFF", 0.1));
}

/** What slides by at the left; the right side shows it mirrored. It begins and ends in open water. */
WATERS.forEach((water, zone) => {
    const { plants, near, far } = water;
    exports[`fishnchips/far ${zone}`] = P.picture(SIDE, PIECE, () => {
        const ink = P.alpha(far, 0.62);
        P.svg("M0 90 Q44 104 50 158 Q92 172 86 236 Q112 268 78 312 Q64 348 0 366 Z", ink);
        P.svg("M0 452 Q56 462 62 508 Q72 548 0 566 Z", ink);
    }, { density: 1.5 });
    exports[`fishnchips/near ${zone}`] = P.picture(SIDE, PIECE, () => {
        P.sow(zone + 11);
        const grow = zone === 1 ? coral : weed;
        grow(30, 250, zone === 1 ? 84 : 92, plants[0]);
        grow(52, 262, zone === 1 ? 62 : 66, plants[1]);
        if (zone === 2) P.crystal(70, 268, 22, 60, 0.25, ICE);
        if (zone === 3) for (const i of P.range(3)) P.crystal(34 + i * 18, 262, 16, 50 + (i % 2) * 24, i * 0.2 - 0.1, PLUM);
        rock(-8, 250, 52, 40, near);
        rock(26, 296, 62, 44, near);
        rock(-6, 342, 54, 40, near);
        grow(18, 522, zone === 1 ? 60 : 74, plants[1]);
        if (zone === 4) for (const i of P.range(9)) P.glow(P.rnd(4, 84), P.rnd(180, 330), 9, 9, plants[i % 2], 0.9);
        rock(-10, 530, 50, 30, near);
        rock(14, 560, 42, 26, near);
    }, { density: 1.5 });
});

/** Above the water, down to the waves; it leaves at the top when the hook sinks. */
exports["fishnchips/sky"] = P.picture(WIDTH, 206, () => {
    P.sow(5);
    const wave = P.range(81).map(i => [i * 5, 194 + Math.sin(i * 0.42) * 2.6]);
    P.box(0, 0, WIDTH, 260, 22);
    P.x.clip();
    P.inside(() => {
        P.rect(0, 0, WIDTH, 206, P.down(0, 180, ["#8A52D8", "#F582A8", "#FFB88A", "#FFE6A8"]));
        P.glow(286, 166, 150, 100, "#FFF6C9", 1);
        P.disc(286, 168, 30, P.down(138, 180, ["#FFFFFF", "#FFE27A"]));
        P.svg("M-5 178 Q20 150 50 160 Q76 164 96 178 Z", "#C862A0");
        P.svg("M330 178 Q366 152 405 160 L405 178 Z", "#C862A0");
        P.rect(0, 174, WIDTH, 24, P.down(174, 198, ["#FFD8B0", "#4FD8E0"]));
        for (const [cx, cy, w] of [[286, 177, 30], [280, 182, 20], [290, 187, 12]]) P.line([cx - w, cy, cx + w, cy], P.alpha("#FFFFF0", 0.85), 2);
        P.kit("1f334", 372, 141, 44);
    }, () => P.poly([[0, 0], [WIDTH, 0], ...wave.slice().reverse()]));
    P.line(wave, "#EAFFFC", 3.2);
}, { density: 1.5 });
/** The red light that the shark brings. */
exports["fishnchips/danger"] = P.picture(WIDTH, HEIGHT, () => {
    const red = ["#FF1F4A", [0.5, P.alpha("#FF1F4A", 0.28)], P.alpha("#FF1F4A", 0)];
    P.rect(0, 0, 64, HEIGHT, P.across(0, 64, red));
    P.rect(WIDTH - 64, 0, 64, HEIGHT, P.across(WIDTH, WIDTH - 64, red));
    P.rect(0, 0, WIDTH, 64, P.down(0, 64, red));
    P.rect(0, HEIGHT - 64, WIDTH, 64, P.down(HEIGHT, HEIGHT - 64, red));
    P.corners(22);
}, { density: 1 });
/** A piece of the depth scale, around its mark. */
exports["fishnchips/ticks"] = P.picture(20, 120, () => {
    for (const i of P.range(12)) P.line([3, 5 + i * 10, i === 5 ? 16 : i % 2 ? 11 : 8, 5 + i * 10], P.alpha("#FFFFFF", 0.75), i === 5 ? 2.6 : 1.4);
});
