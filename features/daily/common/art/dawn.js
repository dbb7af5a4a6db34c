const P = require("paint");
const { pile } = require("./parts.js");

const ABOVE = -240;
const DAWN = {
    sky: [[0, "#3F2499"], [0.18, "#8A45BE"], [0.38, "#F583A4"], [0.56, "#FFB78A"], [1, "#FFE6B0"]], sun: "#FFD9A0", stars: 70,
    clouds: ["#FFE6D0", "#E883AE"], farCloud: ["#F5B8D6", "#B45CB8"], balloons: ["#FF7A5C", "#3FC4D6", "#8B5CF5"], shade: "#8C3A1070",
    peaks: [["#F5A3B8", "#F0B0B0"], ["#C96FB4", "#E8A0B0"]], hills: ["#B85CB8", "#8A43B0"], hillEdge: "#99FFD9B0",
    field: ["#7A3FB4", "#4A2596"], fieldEdge: "#B3FFC2B0", shine: "#FF9A8A", meadow: ["#3A1C86", "#1E0F5A"], meadowEdge: "#80C98AE0",
    leaves: ["#3FB89A", "#1B2A78"]
};
// The second skin has a bright morning.
const MORNING = {
    sky: [[0, "#2FBCD2"], [0.3, "#86DFE3"], [0.56, "#FFF6DC"], [1, "#FFE9B8"]], sun: "#FFF3C8", stars: 0,
    clouds: ["#FFFFFF", "#CDEFF0"], farCloud: ["#FFFFFF", "#BFEAEE"], balloons: ["#F0644C", "#F2B23C", "#16A3AE"], shade: "#660B4A55",
    peaks: [["#A9DFD2", "#CDEEDC"], ["#7CC9BE", "#B5E3CF"]], hills: ["#8AD39A", "#4DB48E"], hillEdge: "#99FFFFFF",
    field: ["#4DBB8E", "#1E9279"], fieldEdge: "#99E9FFD9", shine: "#E9F7B0", meadow: ["#23997D", "#0F6E63"], meadowEdge: "#80B5F0C8",
    leaves: ["#6AD08C", "#0F7A6B"]
};

function balloon(cx, cy, scale, color, stripe, shade) {
    P.at(cx, cy, scale, 5, () => {
        const hull = (k, style) =>
            P.curve([-11 * k, 56, -26 * k, 34, -50 * k, 18, -50 * k, -10, -50 * k, -66, 50 * k, -66, 50 * k, -10, 50 * k, 18, 26 * k, 34, 11 * k, 56], style);
        P.line([-10, 56, -7, 72], "#5A2560", 1.5);
        P.line([10, 56, 7, 72], "#5A2560", 1.5);
        P.box(-10, 70, 20, 15, 4, P.down(70, 85, ["#C9803E", "#7A3A14"]));
        hull(1, color);
        hull(0.68, stripe);
        hull(0.26, color);
        hull(1, P.rad(-18, -24, 92, [P.alpha("#FFFFFF", 0.4), P.alpha("#FFFFFF", 0), shade]));
    });
}

function meadow(colors) {
    P.ridge(690, 12, 2.2, P.down(660, 720, colors.meadow), colors.meadowEdge);
    const plants = [
        [20, 730, 1.1, 12], [210, 736, 0.8, 0], [320, 740, 0.55, 8], [760, 742, 0.55, -6], [930, 738, 0.75, 4], [1110, 740, 0.8, -10],
        [1264, 736, 1.1, -14]
    ];
    for (const plant of plants) P.leaves(...plant, colors.leaves);
    P.motes(12, 3, 0, 632, 1280, 50, "#FFD9A0");
    P.kit("1f413", 112, 664, 116, { flip: true, shadow: 4 });
    const flowers = [["1f337", 246, 690, 66, -6], ["1f33c", 292, 702, 50, 8], ["1f33c", 716, 704, 48, -8], ["1f337", 878, 696, 58, -6],
        ["1f33b", 1040, 686, 78, -6], ["1f337", 1168, 692, 64, 6], ["1f33c", 1214, 700, 54, 8], ["1f33b", 646, 700, 52, 6]];
    for (const [code, cx, cy, size, turn] of flowers) P.kit(code, cx, cy, size, { turn, shadow: 3 });
}

function sky(colors) {
    P.rect(P.LEFT, ABOVE, 1680, 720 - ABOVE, P.down(0, 560, colors.sky));
    P.at(0, 10, 1, 0, () => P.stars(colors.stars, 3, 160));
    P.at(0, ABOVE, 1, 0, () => P.stars(colors.stars, 5, 230));
    P.glow(470, 400, 760, 420, colors.sun, 0.9);
    P.rays(470, 400, 700, 16, "#FFF0C8", 0.35);
}

function morning(colors) {
    sky(colors);
    P.cloud(70, 232, 1.2, ...colors.clouds);
    P.cloud(880, 236, 1, ...colors.clouds);
    P.cloud(1240, 168, 0.9, ...colors.farCloud);
    balloon(742, 152, 0.72, colors.balloons[0], "#FFF0D0", colors.shade);
    balloon(930, 116, 0.42, colors.balloons[1], "#FFF0D0", colors.shade);
    balloon(236, 150, 0.48, colors.balloons[2], "#FFE0F0", colors.shade);
    P.peaks(540, 170, 5, ...colors.peaks);
    P.ridge(520, 22, 1, P.down(490, 600, colors.hills), colors.hillEdge);
    P.ridge(566, 12, 4, P.down(545, 720, colors.field), colors.fieldEdge);
    P.glow(640, 624, 1500, 90, colors.shine, 0.45); // over all of the land: nothing stands in its middle
    meadow(colors);
}

for (const [skin, colors] of [["", DAWN], ["tovrin/", MORNING]]) {
    exports[`${skin}daily/dawn`] = P.backdrop(() => morning(colors));
    exports[`${skin}daily/dawn above`] = P.picture(1680, 2 - ABOVE, () => sky(colors), { left: P.LEFT, top: ABOVE, density: 1.5 });
}

for (const stacks of [1, 2, 3, 4, 5]) exports[`daily/pile ${stacks}`] = P.picture(220, 220, () => pile(110, 118, 190, stacks));
for (const set of [0, 1, 2]) exports[`daily/chip ${set}`] = P.picture(64, 64, () => P.chip(32, 29, 28, 0.8, 0, set));

exports["daily/sparkle"] = P.picture(64, 64, () => P.sparkle(32, 32, 20));
exports["daily/lock"] = P.picture(50, 50, () => {
    P.disc(25, 25, 23, "#22165F");
    P.stroke("#7F68E0", 2);
    P.kit("1f512", 25, 25, 28);
});
