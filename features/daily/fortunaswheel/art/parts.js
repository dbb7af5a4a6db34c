const P = require("paint");

/** A tablet shows the temple and its sky from here on. */
const ABOVE = -240;
exports.ABOVE = ABOVE;
exports.MARBLE = ["#FFFFFF", "#BCC8F5", "#46509E"];

// From the top of the sky down to the horizon, and the light in it: one for each rarity.
exports.SKIES = [
    ["#1A0A3A", "#4A1E6A", "#B8583E", "#F5B47A", "#FFB070"],
    ["#0E1238", "#2C3578", "#6A78B8", "#C4CCF0", "#D8E0FF"],
    ["#06183A", "#0A4A64", "#14967A", "#7AE8B8", "#5AF5B8"],
    ["#0A0A42", "#14248F", "#2A62D6", "#6AB4F5", "#5AC4FF"],
    ["#1E0838", "#5E1058", "#C42A5A", "#FF8A9A", "#FF7A9A"],
    ["#140842", "#3F1494", "#8A3AE0", "#D69AFF", "#C87AFF"],
    ["#12104A", "#2F3AC0", "#D648B4", "#FFC46A", "#FFA0E0"],
];

/** Stars, and among them the wheel, in the sky's two upper colours. */
function heaven([top, next], cx) {
    P.rect(P.LEFT, ABOVE, P.RIGHT - P.LEFT, 242, P.down(ABOVE, 0, [P.darker(top, 1.5), top]));
    for (const [cx, cy, rx, ry, power] of [[260, -150, 420, 80, 0.6], [700, -90, 460, 90, 0.6], [1140, -30, 380, 80, 0.5]])
        P.at(cx, cy, 1, 9, () => P.glow(0, 0, rx, ry, P.lighter(next, 1.5), power));
    P.sow(17);
    for (let i = 0; i < 170; i++) P.disc(P.rnd(P.LEFT, P.RIGHT), P.rnd(ABOVE, 20), 0.6 + P.rnd() * P.rnd() * 1.9, P.alpha("#FFF3E0", P.rnd(0.35, 0.95)));
    const points = P.range(9).map(i => [cx + Math.cos(i * 0.7) * 66, -34 + Math.sin(i * 0.7) * 58]), middle = [cx, -34];
    P.line([...points, points[0]], P.alpha("#B4E6FF", 0.4), 1.5);
    for (const i of [0, 3, 6]) P.line([points[i], middle], P.alpha("#B4E6FF", 0.4), 1.5);
    for (const [x, y] of [...points, middle]) P.sparkle(x, y, 7, "#B4E6FF");
}

/** The night above the temple, with a light at cx, and somewhere above it the wheel among the stars. */
exports.sky = (colors, cx, wheel) => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, [[0, colors[0]], [0.4, colors[1]], [0.72, colors[2]], [1, colors[3]]]));
    heaven(colors, wheel);
    P.glow(120, 330, 480, 330, "#7A3DF5", 0.5);
    P.glow(1180, 250, 460, 300, "#1FB4E8", 0.3);
    P.stars(260, 9, 600);
    P.glow(cx, 400, 640, 480, colors[4], 0.7);
    const light = P.mix(colors[3], "#FFFFFF", 0.3), ground = P.mix(colors[2], "#3F4AC6", 0.4);
    for (const cloud of [[330, 640, 1.6], [980, 640, 1.6], [640, 650, 1.8], [50, 636, 1.9], [1260, 636, 1.9]]) P.cloud(...cloud, light, ground);
    P.rect(P.LEFT, 590, 1680, 130, P.down(590, 720, [P.alpha(ground, 0), ground, P.darker(ground, 1.15), P.darker(ground, 1.3)]));
};
