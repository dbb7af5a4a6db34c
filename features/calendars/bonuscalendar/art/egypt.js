// The house of treasures: a row of rooms behind stone doors, which slide apart.

const P = require("paint");
const { "dailybonuscalendaregypt/palette": colors } = require("./dravo.json");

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

/** Beetles, suns and eyes in a row, as wall painting. */
function frieze(left, top, w, size) {
    P.box(left, top, w, size, 0, P.down(top, top + size, ["#1C6C78", "#0C4450"]));
    P.rect(left, top, w, 5, P.gold(top, top + 5));
    P.rect(left, top + size - 5, w, 5, P.gold(top + size - 5, top + size));
    for (let cx = left + size * 0.6, i = 0; cx < left + w - size * 0.2; cx += size, i++) {
        const cy = top + size / 2,
            r = size * 0.28;
        if (i % 3 === 0) {
            P.disc(cx, cy, r, P.rad(cx, cy, r, ["#FFF0A8", "#F0901C"]));
            for (const k of P.range(8)) P.line([[cx + Math.cos(k * 0.785) * r * 1.15, cy + Math.sin(k * 0.785) * r * 1.15], [cx + Math.cos(k * 0.785) * r * 1.45, cy + Math.sin(k * 0.785) * r * 1.45]], "#FFC44C", 3);
        } else if (i % 3 === 1) P.kit("1fab2", cx, cy, size * 0.62);
        else {
            P.curve([cx - r * 1.4, cy, cx - r * 0.6, cy - r, cx + r * 0.6, cy - r, cx + r * 1.4, cy, cx + r * 0.6, cy + r, cx - r * 0.6, cy + r, cx - r * 1.4, cy], "#FFF4D8");
            P.disc(cx, cy, r * 0.62, "#147C8C");
            P.disc(cx, cy, r * 0.3, "#0C1C2C");
        }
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

/** The wall with its opening; what lies behind it shows through. */
exports[`${images}/calendar/wall`] = P.picture(760, 720, x => {
    P.rect(0, 0, 760, 720, P.down(0, 720, [P.darker(colors.wall[0], 1.6), colors.wall[1], colors.wall[2], P.darker(colors.wall[2], 1.8)], [0, 0.28, 0.7, 1]));
    slabs(0, 0, 760, 610, 2);
    frieze(0, 92, 760, 58);
    P.rect(0, 600, 760, 120, P.down(600, 720, colors.road));
    for (const i of P.range(9)) P.line([[380 + (i - 4) * 90, 604], [380 + (i - 4) * 190, 720]], P.alpha("#1C0C04", 0.4), 3);
    for (const cx of [56, 704]) P.glow(cx, 330, 190, 240, "#FFA040", 0.55);
    P.box(74, 152, 612, 462, 12, P.down(152, 614, STONE));
    P.box(84, 162, 592, 452, 8, P.darker(STONE[2], 1.3));
    x.globalCompositeOperation = "destination-out";
    P.rect(100, 178, 560, 436, "#000000");
    x.globalCompositeOperation = "source-over";
    P.rect(74, 606, 612, 16, P.down(606, 622, STONE));
}, { density: 1.5 });

exports[`${images}/calendar/door`] = P.picture(282, 440, () => {
    P.rect(0, 0, 282, 440, P.across(0, 282, ["#A87034", "#D8A45C", "#B87C38"]));
    slabs(0, 0, 282, 440, 6, 0.12);
    P.box(22, 26, 238, 388, 14, P.alpha("#5C300C", 0.4), 7);
    P.box(26, 22, 238, 388, 14, P.gold(22, 410), 5);
    P.kit("1f985", 146, 120, 110, { tint: "#B08C5424" });
    for (const [top, w] of [[220, 150], [262, 110], [304, 170], [346, 90]]) {
        P.box(146 - w / 2, top + 3, w, 16, 8, P.alpha("#FFF0C8", 0.5));
        P.box(146 - w / 2, top, w, 16, 8, P.alpha("#5C300C", 0.75));
    }
    P.rect(276, 0, 6, 440, P.alpha("#3C1C04", 0.7));
}, { density: 1.5 });

/** The beetle that seals the doors, and its two wings. */
exports[`${images}/calendar/seal`] = P.picture(150, 170, () => {
    P.shade(75, 100, 80, 76, 0.8);
    for (const d of [-1, 1]) for (const i of P.range(3)) P.line(P.smooth([[75 + d * 30, 64 + i * 26], [75 + d * 58, 52 + i * 32], [75 + d * 64, 74 + i * 34]]), P.gold(50, 150), 8);
    P.oval(75, 96, 46, 60, P.rad(64, 70, 90, ["#7CFFF0", "#149C9C", "#06404C"]));
    P.oval(75, 96, 46, 60, P.gold(36, 156), 7);
    P.oval(75, 36, 28, 22, P.gold(14, 58));
    P.disc(75, 14, 14, P.rad(70, 10, 16, ["#FFE0A0", "#F04C1C"]));
});
exports[`${images}/calendar/wing`] = P.picture(120, 150, () => {
    for (const i of P.range(5)) P.leaf(14, 30 + i * 4, 108 - i * 8, 22, 1.2 + i * 0.28, ["#3CD8D0", "#F0A42C", "#E0542C", "#3C8CE0", "#FFE08C"][i], "#0C4C5C", "#FFF0C0");
});

function pillar() {
    P.shade(60, 690, 100, 30, 0.8);
    P.column(60, 40, 700, 92, ["#FFE0A0", "#D89C50", "#74441C"], P.GOLD);
    for (const [top, tone] of [[150, "#D8482C"], [190, "#147C8C"], [230, "#F0A42C"], [540, "#147C8C"], [580, "#D8482C"]]) P.box(16, top, 88, 26, 4, P.across(16, 104, [P.darker(tone, 1.7), tone, P.lighter(tone, 1.2), tone, P.darker(tone, 1.7)]));
    P.kit("1fab2", 60, 330, 62);
    P.kit("1f33e", 60, 440, 62);
}
exports[`${images}/calendar/pillar`] = P.picture(120, 720, pillar, { density: 1.5 });
exports[`${images}/calendar/pillar blurred`] = P.picture(180, 720, () => P.layer({ blur: 11 }, pillar), { left: -30, density: 1 });

// A treasure for each room, sealed and open.
exports[`${images}/calendar/treasure-1_closed`] = P.picture(240, 220, () => P.chest(120, 206, 206, { shade: [118, 14], rank: 3, stone: P.RARITY[2] }));
exports[`${images}/calendar/treasure-1_open`] = P.picture(240, 220, () => P.chest(120, 206, 206, { shade: [118, 14], rank: 3, stone: P.RARITY[2], open: true }));
exports[`${images}/calendar/treasure-2_closed`] = P.picture(240, 220, () => P.kit("1f3fa", 120, 112, 210, { shadow: 6 }));
exports[`${images}/calendar/treasure-2_open`] = P.picture(240, 220, () => {
    P.kit("1f3fa", 120, 130, 180, { shadow: 6, turn: 14 });
    P.heap(132, 212, 96, 48, 17, 4);
    P.sparkles([[60, 90, 12], [190, 80, 14], [150, 40, 9]]);
});
