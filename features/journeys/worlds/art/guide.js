// The talking totem, the key factory that it guards, and the crystals of the passes.
const P = require("paint");

const CRYSTALS = ["#4A17B0", "#8B47F5", "#C890FF", "#F4E4FF"];

/** Crystals in a fan, the tallest in the middle. */
function crown(cx, bottom, size, count = 3, spread = 0.36) {
    for (let i = count - 1; i >= 0; i--) {
        const side = i === 0 ? 0 : i % 2 ? -1 : 1, step = Math.ceil(i / 2);
        const high = size * (1 - step * 0.22);
        P.crystal(cx + side * step * size * spread, bottom, high * 0.22, high, side * step * 0.3, CRYSTALS);
    }
}

/** The stone head looks to the right; its mouth is a slot that the painted mouths cover. */
function head(size, crystals) {
    const half = size / 2;
    P.shade(half, size * 0.93, size * 0.36, size * 0.06, 0.7);
    if (crystals) crown(half - size * 0.04, size * 0.28, size * 0.26, 5);
    P.kit("1f5ff", half, half + (crystals ? size * 0.09 : 0), size * (crystals ? 0.76 : 0.93), { flip: true, shadow: 5 });
}
exports["journeyworlds/guide/totem"] = P.picture(300, 300, () => head(300, false));
exports["journeyworlds/guide/totem plus"] = P.picture(300, 300, () => head(300, true));

// Mouths for 300 units of head, each around the middle of the slot.
const lips = (w, h) => {
    P.box(70 - w / 2 - 7, 45 - h / 2 - 7, w + 14, h + 14, Math.min(22, h / 2 + 7), P.down(45 - h, 45 + h, ["#C4C0CA", "#85818F"]));
    P.box(70 - w / 2, 45 - h / 2, w, h, Math.min(18, h / 2), P.down(45 - h / 2, 45 + h / 2, ["#2A0E2C", "#7A1E48"]));
};
const teeth = (w, y, h) => P.box(70 - w / 2, y, w, h, 4, "#FFFDF4");
const tongue = (w, y) => P.oval(70, y, w / 2, 9, "#FF7A9A");
const MOUTHS = {
    AEI: () => { lips(96, 42); teeth(74, 26, 9); tongue(56, 59); },
    BMP: () => { lips(98, 5); },
    CDGKNSTXYZ: () => { lips(96, 24); teeth(86, 35, 8); teeth(86, 46, 8); },
    FV: () => { lips(88, 18); teeth(70, 38, 9); },
    L: () => { lips(84, 34); tongue(44, 44); teeth(64, 29, 7); },
    OU: () => { lips(44, 44); },
    QW: () => { lips(28, 28); },
    R: () => { lips(66, 22); teeth(50, 35, 6); },
    TH: () => { lips(88, 26); teeth(74, 33, 7); tongue(60, 50); },
};
for (const [name, draw] of Object.entries(MOUTHS))
    exports[`journeyworlds/guide/mouth-${name}`] = P.picture(140, 90, draw);

// the factory: 0000 is bare, 1110 wears crystals, 1111 has a better bowl too
exports["journeyworlds/factory/totem-0000"] = P.picture(330, 330, () => head(330, false));
for (const style of ["1110", "1111"])
    exports[`journeyworlds/factory/totem-${style}`] = P.picture(330, 330, () => head(330, true));

function bowl(rich) {
    const metal = rich ? ["#FFF3B0", "#FFC43A", "#A8640C"] : ["#C8B8A8", "#8C7464", "#4C3A38"];
    P.shade(170, 146, 160, 24, 0.8);
    P.poly([[12, 44], [328, 44], [276, 128], [64, 128]], P.down(40, 130, metal));
    P.oval(170, 128, 106, 18, metal[2]);
    P.oval(170, 44, 160, 30, P.down(14, 74, [metal[0], metal[1]]));
    P.oval(170, 44, 142, 22, "#1C0A3C");
    for (const i of P.range(7)) {
        const cx = 56 + i * 38, cy = 92 + Math.sin((i / 6) * Math.PI) * 16;
        rich ? P.cutStone(cx, cy, 13, [[0, -1], [0.9, 0], [0, 1], [-0.9, 0]], CRYSTALS) : P.disc(cx, cy, 7, metal[2]);
    }
}
exports["journeyworlds/factory/bowl"] = P.picture(340, 160, () => bowl(false));
exports["journeyworlds/factory/bowl plus"] = P.picture(340, 160, () => bowl(true));
exports["journeyworlds/factory/light"] = P.picture(284, 44, () => {
    P.oval(142, 22, 140, 20, P.rad(142, 18, 140, ["#FFFFFF", "#D8A0FF", "#8B47F5"]));
    for (const i of P.range(6)) P.sparkle(34 + i * 44, 16 + (i % 2) * 12, 8, "#FFFFFF");
});
for (const [name, colors] of [["default", ["#FFE9A0", "#FFC43A"]], ["plus", ["#F4E4FF", "#8B47F5"]]])
    exports[`journeyworlds/factory/monkey-${name}`] = P.picture(190, 210, () => {
        P.shade(95, 198, 70, 12, 0.7);
        P.kit("1f412", 95, 116, 176, { shadow: 4 });
        if (name === "plus") crown(74, 62, 50, 3);
        P.glow(60, 190, 60, 20, colors[1], 0.5);
    });

function clearing(night) {
    const sky = night ? ["#0B0A3C", "#2A1C78", "#6A3CA8"] : ["#3C8CE8", "#8CE0F0", "#FFF0B8"];
    const far = night ? ["#24306C", "#182458"] : ["#7CD0A0", "#3CA078"];
    const near = night ? ["#14503C", "#0A2C38"] : ["#4CC860", "#148050"];
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 720, P.down(0, 440, sky));
    if (night) {
        P.stars(160, 4, 380);
        P.disc(1010, 110, 46, "#FFF8D8");
        P.glow(1010, 110, 170, 170, "#FFF0B0", 0.6);
    } else {
        P.rays(640, 60, 900, 14, "#FFF8C0", 0.35);
        P.cloud(240, 120, 1, "#FFFFFF", "#C8F0FF");
        P.cloud(1060, 170, 0.8, "#FFFFFF", "#C8F0FF");
    }
    P.ridge(400, 40, 3, P.down(350, 560, far));
    P.sow(9);
    for (let i = 0; i < 22; i++) {
        const cx = P.LEFT + i * 82 + P.rnd(-20, 20);
        P.bush(cx, 480 + (i % 3) * 9, 62, 40, [P.lighter(near[0], 1.3), near[0], near[1]], i + 3);
    }
    for (const [cx, size] of [[-120, 330], [60, 280], [230, 220], [1070, 230], [1230, 290], [1400, 340]])
        P.kit("1f334", cx, 360, size, night ? { tint: "#88142860", shadow: 4 } : { shadow: 4 });
    P.rect(P.LEFT, 500, P.RIGHT - P.LEFT, 220, P.down(500, 720, near));
    P.oval(640, 610, 470, 96, P.down(520, 700, night ? ["#5C4C88", "#2C2458"] : ["#FFE6A8", "#D8A860"]));
    P.oval(640, 604, 440, 82, P.down(520, 690, night ? ["#7868A8", "#40346C"] : ["#FFF3C8", "#E8C07C"]));
    for (const [cx, cy, size] of [[150, 660, 120], [320, 700, 90], [980, 704, 96], [1150, 664, 130], [-60, 690, 140], [1340, 700, 150]])
        P.kit("1f33f", cx, cy, size, night ? { tint: "#66142860" } : {});
    for (const cx of [250, 1040]) P.kit("1f33a", cx, 640, 54, night ? { tint: "#66142860" } : {});
}
exports["journeyworlds/factory/default"] = P.backdrop(() => clearing(false), { wide: true });
exports["journeyworlds/factory/plus"] = P.backdrop(() => clearing(true), { wide: true });

// the passes
exports["journeyworlds/plus/spark"] = P.picture(34, 34, () => P.sparkle(17, 17, 15, "#FFFFFF"));
for (const pass of [0, 1, 2, 3])
    exports[`journeyworlds/plus/offers-season/new-plus-pass${pass}`] = P.picture(230, 200, () => {
        P.glow(115, 130, 110, 90, ["#8B47F5", "#8B47F5", "#FF6AD0", "#FFC43A"][pass], 0.8);
        if (pass === 3) P.rays(115, 102, 98, 12, "#FFE9A0", 0.8);
        P.shade(115, 182, 86, 14, 0.7);
        crown(115, 178, [96, 110, 118, 130][pass], 1 + pass * 2, [0.36, 0.36, 0.26, 0.18][pass]);
        if (pass > 1) P.kit("1f5dd-fe0f", 62, 150, 66, { shadow: 3, turn: -16 });
        if (pass > 2) P.crown(115, 48, 70, 0);
        P.sparkle(60, 60, 12, "#FFFFFF");
        P.sparkle(174, 84, 9, "#FFFFFF");
    });
exports["journeyworlds/plus/backdrop"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.rad(640, 300, 900, ["#8A4CF0", "#4A1CA8", "#180A50"]));
    P.rays(640, 260, 900, 18, "#E0B0FF", 0.25);
    P.sow(12);
    for (let i = 0; i < 20; i++) {
        const edge = i % 2 ? 1 : -1, cx = 640 + edge * P.rnd(420, 640);
        P.crystal(cx, 740, P.rnd(20, 44), P.rnd(120, 330), edge * P.rnd(-0.1, 0.3), CRYSTALS);
    }
    for (let i = 0; i < 9; i++) P.crystal(40 + i * 150, 0, P.rnd(14, 26), P.rnd(60, 130), Math.PI + P.rnd(-0.2, 0.2), CRYSTALS);
    for (let i = 0; i < 26; i++) P.sparkle(P.rnd(20, 1260), P.rnd(40, 640), P.rnd(3, 8), "#F4E4FF");
});
