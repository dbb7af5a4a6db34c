// A piece of the map that rises out of the ground: whatever the compass finds stands on it.
const P = require("paint");
const { WORLDS, foot } = require("./parts.js");

const EARTH = { palms: ["#D88A7A", "#A85A6E", "#7A3A68"] };
const TREES = { fair: "1f36d", jungle: "1f333", ice: "1f332", moon: "1f48e" };

/** Level between x 190 and 710, at y 150. */
function ground(look, earth) {
    const depth = P.darker(earth[2], 1.8);
    P.glow(450, 316, 380, 44, "#1A0640", 0.75);
    const rim = P.smooth(
        [
            [70, 150], [130, 96], [250, 74], [390, 84], [520, 66], [680, 80], [790, 108], [832, 154], [770, 198], [640, 214], [520, 232],
            [380, 222], [240, 230], [124, 200]
        ],
        true);
    // The ground tapers below like something torn out.
    P.sow(5);
    for (const [cx, top, w, h] of [[220, 210, 110, 86], [340, 214, 130, 126], [470, 222, 150, 132], [600, 206, 130, 104]]) {
        P.outline(
            [
                [cx - w, top], [cx - w * 0.6, top + h * 0.7, cx - w * 0.3, top + h * 0.8, cx - w * 0.06, top + h],
                [cx + w * 0.4, top + h * 0.7, cx + w * 0.7, top + h * 0.6, cx + w, top]
            ],
            P.down(top, top + h, [earth[1], earth[2], depth]));
        for (const i of P.range(7)) {
            const x = cx - w * 0.6 + i * w * 0.2;
            P.line([[x, top + 26], [x + P.rnd(-3, 3), top + 30 + P.rnd(8, h * 0.45)]], P.alpha(P.mix(earth[0], "#FFFFFF", 0.25), 0.35), P.rnd(3, 6));
        }
    }
    P.plateau(rim, 46, earth, look.grass, 3);
    P.poly(rim);
    P.inside(() => {
        P.sow(8);
        for (const i of P.range(16)) P.oval(P.rnd(100, 800), P.rnd(80, 226), P.rnd(20, 46), P.rnd(5, 11), P.alpha(P.lighter(look.grass[0], 1.15), 0.22));
        for (const i of P.range(26)) {
            const x = P.rnd(100, 800), y = P.rnd(84, 222);
            P.line([[x - 4, y - 5], [x, y], [x + 5, y - 6]], P.alpha(P.darker(look.grass[2], 1.4), 0.6), 2);
        }
        for (const i of P.range(18)) P.disc(P.rnd(100, 800), P.rnd(84, 222), 2.4, "#FFF8D8");
        // The way runs across, and out at both ends.
        const way = P.smooth([[40, 176], [170, 168], [300, 184], [450, 150], [600, 126], [740, 138], [860, 128]]);
        P.line(way, P.darker(look.sand[2], 1.25), 40);
        P.line(way, P.mix(look.sand[0], look.sand[2], 0.3), 33);
    });
    P.dashes([[92, 173], [170, 168], [300, 184], [450, 150], [600, 126], [740, 138], [806, 134]], true, 1.15);
    P.bush(450, 70, 40, 20, look.bush, 7, 12);
    // Clods fall off.
    for (const [x, y, r] of [[120, 262, 11], [176, 304, 7], [760, 268, 12], [716, 308, 7], [820, 232, 6], [300, 344, 6]])
        P.poly([x - r, y, x - r * 0.3, y - r * 0.8, x + r, y - r * 0.3, x + r * 0.7, y + r * 0.7, x - r * 0.4, y + r * 0.8],
            P.down(y - r, y + r, [earth[0], depth]));
}

for (const [name, look] of Object.entries(WORLDS)) {
    exports[`journeyworlds/compass/ground world-${name}`] = P.picture(900, 360, () => ground(look, EARTH[name] ?? look.cliff ?? look.rock));
    exports[`journeyworlds/compass/tree world-${name}`] = P.picture(170, 170, () => foot(TREES[name] ?? look.plants[0], 85, 160, 154));
}

/** The edges of the screen sink into the night. */
exports["journeyworlds/compass/night"] = P.picture(1680, 720, () => P.vignette("#0C0430", 0.9, 640, 340), { left: P.LEFT, density: 0.5 });
