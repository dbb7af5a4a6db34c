// The house of treasures: gates of a temple at nightfall, whose doors slide apart.

const P = require("paint");

const images = "dailybonuscalendaregypt/images";
const STONE = ["#F0CC88", "#C89450", "#7C4C1C"];

function slabs(left, top, w, h, seed, power = 0.16) {
    P.sow(seed);
    for (let y = top, row = 0; y < top + h; y += 54, row++)
        for (let cx = left - (row % 2) * 60; cx < left + w; cx += 120) {
            P.box(cx + 2, y + 2, 116, 50, 5, P.alpha(P.rnd() < 0.5 ? "#FFF0C8" : "#4C2808", P.rnd(power * 0.4, power)));
            P.line([[cx + 6, y + 5], [cx + 112, y + 5]], P.alpha("#FFF4D8", 0.25), 2);
        }
}

/** Behind the doors: three rooms stand in turn. */
const ROOMS = [
    ["#FFE08A", "#D8842C", "#6C3410"],
    ["#A8F0E0", "#2C9C98", "#0C3C48"],
    ["#F8B0D8", "#A84C9C", "#401C58"],
];
ROOMS.forEach((light, i) => {
    exports[`${images}/calendar/parallax/room-${i + 1}`] = P.picture(560, 470, () => {
        P.rect(0, 0, 560, 470, P.rad(280, 230, 380, light));
        slabs(0, 0, 560, 330, i + 3, 0.1);
        P.poly([0, 470, 110, 330, 450, 330, 560, 470], P.down(330, 470, [P.mix(light[1], light[2], 0.4), light[2]]));
        P.mirrored(280, () => {
            P.column(66, 60, 360, 56, STONE, P.GOLD);
            P.fire(66, 56, 44);
        });
        P.rays(280, 220, 300, 14, "#FFF6D0", 0.4);
        P.heap(280, 420, 190, 74, 22, i + 5);
        P.kit(["1f3fa", "1f451", "1f48e"][i], 120, 380, 90, { shadow: 5 });
        P.kit(["1f4ff", "1f3fa", "1f3c6"][i], 446, 384, 84, { shadow: 5 });
        P.sparkles([[180, 330, 12], [380, 350, 14], [280, 300, 9]]);
    }, { density: 1.5 });
});

/** The gates of the temple: awake, and in the violet of what still waits. */
const LOOKS = {
    awake: {
        stone: ["#FFF0CC", "#F0C078", "#A8642C"],
        deep: "#7A3E18",
        frieze: ["#26B0B0", "#0C5A6C"],
        leaf: ["#2CB8C0", "#12708C", "#0A3C5C"],
        gold: P.GOLD,
        sign: "#FFF4D8",
        pupil: "#0C2C4C"
    },
    waiting: {
        stone: ["#A89CF0", "#7468CC", "#43349C"],
        deep: "#2E2278",
        frieze: ["#6A5CC8", "#44369C"],
        leaf: ["#6A5CC4", "#4A3CA4", "#2C2074"],
        gold: ["#D8D0FF", "#A296DE", "#6558AE"],
        sign: "#C4BAFF",
        pupil: "#3A2C92"
    },
};
const metal = (c, y0, y1) => P.down(y0, y1, c.gold);

function wings(c) {
    const tones = c === LOOKS.awake ? ["#0E7C94", "#F0A42C", "#D8482C"] : ["#5A4CB4", "#8478D8", "#7468CC"];
    [[7, 158, 23], [6, 118, 20], [5, 80, 17]].forEach(([count, length, wide], row) => {
        for (let i = count - 1; i >= 0; i--)
            P.leaf(252, 82, length - i * 11, wide, 1.34 + i * 0.17 + row * 0.02, P.lighter(tones[row], 1.3), P.darker(tones[row], 1.5), c.sign);
    });
}
function frieze(c) {
    P.rect(40, 114, 380, 44, P.down(114, 158, c.frieze));
    for (let cx = 64, i = 0; cx < 410; cx += 48, i++) {
        if (i % 2) { // an eye
            P.curve([cx - 17, 136, cx - 8, 124, cx + 8, 124, cx + 17, 136, cx + 8, 147, cx - 8, 147, cx - 17, 136], c.sign);
            P.disc(cx, 136, 7, c.pupil);
        } else { // a sun
            P.disc(cx, 136, 10, metal(c, 126, 146));
            for (const k of P.range(8))
                P.line(
                    [
                        [cx + Math.cos(k * 0.785) * 13, 136 + Math.sin(k * 0.785) * 13],
                        [cx + Math.cos(k * 0.785) * 16, 136 + Math.sin(k * 0.785) * 16]
                    ],
                    c.gold[1], 2.5);
        }
    }
}
function gate(c) {
    P.shade(230, 496, 250, 20, 0.8);
    // steps
    P.box(0, 482, 460, 20, 4, P.down(482, 502, [c.stone[0], c.stone[1], c.stone[2]]));
    P.box(22, 466, 416, 18, 4, P.down(466, 484, [c.stone[0], c.stone[1], c.stone[2]]));
    // wall with its blocks
    P.box(52, 150, 356, 318, 0, P.down(150, 468, [c.stone[0], c.stone[1], P.mix(c.stone[1], c.stone[2], 0.5)]));
    P.sow(4);
    P.inside(() => {
        for (let row = 0; row < 8; row++)
            for (let i = -1; i < 5; i++)
                P.box(54 + i * 88 + (row % 2) * 44, 160 + row * 38, 84, 34, 4,
                    P.alpha(P.rnd() < 0.5 ? "#FFFFFF" : c.deep, P.rnd(0.03, 0.13)));
    });
    // opening
    P.box(108, 172, 244, 300, 6, P.across(108, 352, [c.stone[2], c.stone[0], c.stone[0], c.stone[2]]));
    P.box(114, 178, 232, 294, 4, metal(c, 178, 470), 3);
    P.x.globalCompositeOperation = "destination-out";
    P.rect(124, 188, 212, 278, "#000000");
    P.x.globalCompositeOperation = "source-over";
    P.rect(124, 188, 212, 12, P.down(188, 200, [P.alpha(c.deep, 0.8), P.alpha(c.deep, 0)]));
    // columns of painted reed
    for (const cx of [72, 388]) {
        P.column(cx, 156, 470, 52, c.stone, c.gold);
        for (const [y, k] of [[206, 0], [222, 1], [400, 1], [416, 0]]) {
            const tone = c === LOOKS.awake ? ["#E0503A", "#14909C"][k] : ["#8478D8", "#5A4CB4"][k];
            P.box(cx - 26, y, 52, 13, 3, P.across(cx - 26, cx + 26, [P.darker(tone, 1.7), tone, P.lighter(tone, 1.25), tone, P.darker(tone, 1.7)]));
        }
    }
    // beam, frieze, flaring cornice
    frieze(c);
    P.rect(36, 108, 388, 7, metal(c, 108, 115));
    P.rect(36, 156, 388, 9, metal(c, 156, 165));
    P.outline([[40, 108], [36, 84, 14, 70], [446, 70], [424, 84, 420, 108]], P.down(70, 108, [c.stone[0], c.stone[1], c.stone[2]]));
    P.inside(() => {
        for (let i = 0; i < 30; i++)
            P.poly([i * 15.4, 74, i * 15.4 + 8, 74, 46 + i * 12.6 + 3, 108, 46 + i * 12.6 - 3, 108],
                P.alpha(i % 2 ? c.frieze[0] : c.deep, 0.35));
    });
    P.box(8, 58, 444, 14, 5, metal(c, 58, 72));
    P.mirrored(230, () => wings(c));
}
for (const [name, c] of Object.entries(LOOKS)) {
    exports[`${images}/calendar/gate ${name}`] = P.picture(520, 520, () => gate(c), { left: -30, top: -10, density: 2.2 });
    exports[`${images}/calendar/leaf ${name}`] = P.picture(106, 280, () => {
        P.rect(0, 0, 106, 280, P.across(0, 106, [c.leaf[1], c.leaf[0], c.leaf[1]]));
        P.box(9, 10, 88, 258, 8, P.alpha(c.leaf[2], 0.7), 8);
        P.box(9, 8, 88, 258, 8, metal(c, 8, 266), 4);
        for (const y of [58, 214]) {
            P.box(18, y - 6, 70, 12, 6, metal(c, y - 6, y + 6));
            for (const i of [0, 1, 2]) P.disc(30 + i * 23, y, 2.6, c.deep);
        }
        // lotus
        for (const t of [-0.9, -0.45, 0, 0.45, 0.9]) P.leaf(53, 164, 50, 17, t, c.gold[0], c.gold[2], c.deep);
        P.rect(100, 0, 6, 280, P.alpha(c.leaf[2], 0.8));
    }, { density: 2.2 });
}
/** The beetle that seals what still waits. */
exports[`${images}/calendar/seal`] = P.picture(150, 170, () => {
    const g = LOOKS.waiting.gold;
    P.shade(75, 100, 80, 76, 0.8);
    for (const d of [-1, 1])
        for (const i of P.range(3))
            P.line(P.smooth([[75 + d * 30, 64 + i * 26], [75 + d * 58, 52 + i * 32], [75 + d * 64, 74 + i * 34]]), P.down(50, 150, g), 8);
    P.oval(75, 96, 46, 60, P.rad(64, 70, 90, ["#A89CF0", "#6456C0", "#30247C"]));
    P.oval(75, 96, 46, 60, P.down(36, 156, g), 7);
    P.oval(75, 36, 28, 22, P.down(14, 58, g));
});
exports["dailybonuscalendaregypt/dusk"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 560, ["#1C1060", "#4A2398", "#A8409C", "#F0785C", "#FFC070"], [0, 0.25, 0.52, 0.76, 1]));
    P.sow(7);
    P.starField(150, P.LEFT, 10, 1680, 250);
    P.glow(930, 96, 150, 150, "#FFE6C0", 0.5);
    P.disc(930, 104, 38, P.rad(918, 92, 60, ["#FFFBE8", "#FFE6B8", "#F0B888"]));
    for (const [cx, cy, r] of [[918, 96, 8], [942, 112, 6], [926, 122, 4]]) P.disc(cx, cy, r, P.alpha("#D89868", 0.35));
    P.glow(640, 500, 760, 240, "#FFD890", 0.8);
    for (const [cx, cy, w] of [[80, 250, 120], [420, 210, 90], [1210, 226, 130], [-120, 200, 100], [1400, 240, 90]])
        P.cloudBank(cx, cy, w, ["#F8A0B0", "#C05CA8"], cx + 200);
    // pyramids
    const pyramid = (cx, y, w, h, lit, dark) => {
        P.poly([cx - w, y, cx, y - h, cx + w * 0.34, y], lit);
        P.poly([cx, y - h, cx + w, y, cx + w * 0.34, y], dark);
    };
    for (const [cx, w, h] of [[-60, 170, 190], [396, 190, 232], [250, 110, 130], [884, 200, 250], [1040, 120, 140], [1330, 180, 210]])
        pyramid(cx, 500, w, h, P.down(500 - h, 500, ["#FFC890", "#E88868"]), P.down(500 - h, 500, ["#A8508C", "#C8688C"]));
    P.ridge(476, 18, 2, P.down(460, 620, ["#F0A468", "#C06858"]));
    P.ridge(506, 14, 5, P.down(490, 640, ["#D87C5C", "#7C3468"]));
    for (const [cx, s] of [[-40, 150], [1320, 150]]) P.kit("1f334", cx, 524 - s / 2 + 14, s, { tint: "#5A286C50" });
    // terrace
    P.rect(P.LEFT, 548, 1680, 172, P.down(548, 720, ["#A8587C", "#5C2C7C", "#2A1460"], [0, 0.35, 1]));
    let top = 552;
    P.sow(2);
    for (let row = 0; row < 6; row++) {
        const h = 15 + row * 5, w = 84 + row * 22;
        for (let i = -4; i < 24; i++) P.box((i + (row % 2) * 0.5) * w - 40, top, w - 5, h - 3, 4, P.alpha("#FFD8C0", 0.04 + P.rnd(0, 0.11)));
        top += h;
    }
    P.glow(640, 610, 380, 90, "#FFC070", 0.7);
}, { wide: true });
exports[`${images}/calendar/fire`] = P.picture(170, 220, () => {
    P.glow(45, 56, 84, 84, "#FFB040", 0.8);
    P.shade(45, 182, 34, 7, 0.8);
    P.poly([37, 96, 53, 96, 58, 182, 32, 182], P.across(32, 58, ["#8A4304", "#FFD36A", "#8A4304"]));
    P.outline([[12, 78], [16, 106, 45, 106], [74, 106, 78, 78]], P.down(78, 106, P.GOLD));
    P.fire(45, 84, 62);
}, { left: -40, top: -30 });

// A treasure for each room, sealed and open.
exports[`${images}/calendar/treasure-1_closed`] = P.picture(240, 220, () => P.chest(120, 206, 206, { shade: [118, 14], rank: 3, stone: P.RARITY[2] }));
exports[`${images}/calendar/treasure-1_open`]
    = P.picture(240, 220, () => P.chest(120, 206, 206, { shade: [118, 14], rank: 3, stone: P.RARITY[2], open: true }));
exports[`${images}/calendar/treasure-2_closed`] = P.picture(240, 220, () => P.kit("1f3fa", 120, 112, 210, { shadow: 6 }));
exports[`${images}/calendar/treasure-2_open`] = P.picture(240, 220, () => {
    P.kit("1f3fa", 120, 130, 180, { shadow: 6, turn: 14 });
    P.heap(132, 212, 96, 48, 17, 4);
    P.sparkles([[60, 90, 12], [190, 80, 14], [150, 40, 9]]);
});
