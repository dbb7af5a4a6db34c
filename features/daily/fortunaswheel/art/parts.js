const P = require("paint");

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

/** The night above the temple, with a light at cx. */
exports.sky = (colors, cx) => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, [[0, colors[0]], [0.4, colors[1]], [0.72, colors[2]], [1, colors[3]]]));
    P.glow(120, 330, 480, 330, "#7A3DF5", 0.5);
    P.glow(1180, 250, 460, 300, "#1FB4E8", 0.3);
    P.stars(260, 9, 600);
    P.glow(cx, 400, 640, 480, colors[4], 0.7);
    const light = P.mix(colors[3], "#FFFFFF", 0.3), ground = P.mix(colors[2], "#3F4AC6", 0.4);
    for (const cloud of [[330, 640, 1.6], [980, 640, 1.6], [640, 650, 1.8], [50, 636, 1.9], [1260, 636, 1.9]]) P.cloud(...cloud, light, ground);
    P.rect(P.LEFT, 590, 1680, 130, P.down(590, 720, [P.alpha(ground, 0), ground, P.darker(ground, 1.15), P.darker(ground, 1.3)]));
};
