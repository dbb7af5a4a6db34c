const P = require("paint");

// The outline of each stone, and its colours from dark to light.
const oval = (rx, ry, count) => P.range(count).map(i => [Math.cos(((i + 0.5) * 2 * Math.PI) / count) * rx, Math.sin(((i + 0.5) * 2 * Math.PI) / count) * ry]);
const GEMS = {
    none: [oval(0.8, 0.9, 6), ["#4A4268", "#8E87B8", "#D6CCFF"]],
    quartz: [[[0, -1], [0.5, -0.6], [0.54, 0.56], [0, 1], [-0.54, 0.56], [-0.5, -0.6]], ["#8A4A84", "#E9B4DA", "#FFF2FC"]],
    amber: [
        [[0, -1], [0.34, -0.5], [0.68, 0.08], [0.64, 0.54], [0.3, 0.9], [-0.3, 0.9], [-0.64, 0.54], [-0.68, 0.08], [-0.34, -0.5]],
        ["#A04400", "#F79A1C", "#FFE592"]
    ],
    opal: [oval(0.76, 0.96, 12), ["#4A62C0", "#8FD2F2", "#FFE6FA"]],
    jade: [
        [[-0.52, -0.88], [0.52, -0.88], [0.9, -0.5], [0.9, 0.5], [0.52, 0.88], [-0.52, 0.88], [-0.9, 0.5], [-0.9, -0.5]],
        ["#0A6034", "#3DBF76", "#C2F8CE"]
    ],
    sapphire: [
        [[0, -0.98], [0.4, -0.36], [0.98, 0.54], [0.74, 0.82], [-0.74, 0.82], [-0.98, 0.54], [-0.4, -0.36]],
        ["#08208A", "#2C68F2", "#AED4FF"]
    ],
    ruby: [oval(0.98, 0.98, 8), ["#7A0224", "#EE2C4C", "#FFB6BE"]],
    emerald: [
        [[-0.44, -1], [0.44, -1], [0.74, -0.7], [0.74, 0.7], [0.44, 1], [-0.44, 1], [-0.74, 0.7], [-0.74, -0.7]],
        ["#035232", "#12B472", "#B2FFDC"]
    ],
    diamond:
        [[[-0.58, -0.66], [0.58, -0.66], [1, -0.2], [0.5, 0.42], [0, 0.96], [-0.5, 0.42], [-1, -0.2]], ["#3A6CB4", "#9ED2FF", "#FFFFFF"]],
};

function stone(name, cx, cy, r) {
    const [cut, colors] = GEMS[name];
    P.shade(cx, cy + r * 0.9, r * 0.8, r * 0.2, 0.4);
    P.cutStone(cx, cy, r, cut, colors);
    if (name === "opal")
        for (const [dx, dy, color] of [[-0.3, -0.3, "#FF9AD8"], [0.3, 0.1, "#9AFFD0"], [-0.1, 0.5, "#FFE07A"], [0.25, -0.5, "#B49AFF"]])
            P.glow(cx + dx * r, cy + dy * r, r * 0.34, r * 0.34, color, 0.6);
    if (name !== "none") P.sparkle(cx - r * 0.34, cy - r * 0.46, r * 0.26);
}

for (const name of Object.keys(GEMS)) {
    exports[`profile/loyalty/ico_${name}`] = P.picture(128, 128, () => stone(name, 64, 62, 54));

    // Set in gold, for the card and the wardrobe.
    exports[`profile/loyalty/${name}`] = P.picture(160, 160, () => {
        const setting = r => P.ring(8, r, r, 0.5).map(([px, py]) => [80 + px, 80 + py]);
        P.shade(80, 88, 82, 82, 0.5);
        P.poly(setting(78), P.down(2, 158, P.GOLD));
        P.poly(setting(68), P.down(12, 148, ["#8A4304", "#C96A08"]));
        P.poly(setting(64), P.down(16, 144, [P.mix(GEMS[name][1][0], "#000000", 0.3), GEMS[name][1][0]]));
        stone(name, 80, 80, 56);
    });

    exports[`loyalty/card_${name}`] = P.picture(332, 204, (x, w, h) => {
        const [dark, middle] = GEMS[name][1];
        P.box(0, 4, w, h - 4, 22, P.down(0, h, ["#C96A08", "#8A4304"]));
        P.box(0, 0, w, h - 6, 22, P.down(0, h, P.GOLD));
        const face = () => P.box(4, 4, w - 8, h - 14, 18,
            P.lin(0, 0, w, h, [P.mix(middle, dark, 0.45), P.mix(dark, middle, 0.25), P.mix(dark, "#140626", 0.35)]));
        face();
        P.inside(() => {
            for (const i of P.range(12)) P.arc(w * 0.78, h * 0.48, 60 + i * 22, 0, 7, P.alpha("#FFFFFF", 0.07), 1.4);
            P.poly([176, -10, 214, -10, 118, 214, 80, 214], P.alpha("#FFFFFF", 0.08));
            P.poly([228, -10, 240, -10, 144, 214, 132, 214], P.alpha("#FFFFFF", 0.08));
            // Calm ground for the words.
            P.rect(0, 0, w * 0.66, h, P.across(0, w * 0.66, [P.alpha("#14021E", 0.5), P.alpha("#14021E", 0.34), P.alpha("#14021E", 0)]));
        }, face);
    });
}

exports["loyalty/gleam"] = P.picture(150, 240, () =>
    P.poly([100, 0, 150, 0, 50, 240, 0, 240], P.lin(20, 110, 130, 150, [P.alpha("#FFFFFF", 0), P.alpha("#FFFFFF", 0.4), P.alpha("#FFFFFF", 0)])),
);

/** A coin with a stone. */
exports["icons/loyalty"] = P.picture(128, 128, () => P.token(64, 62, 56, 4));
