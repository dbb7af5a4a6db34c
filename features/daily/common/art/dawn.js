const P = require("paint");
const { pile } = require("./parts.js");

function balloon(cx, cy, scale, color, stripe) {
    P.at(cx, cy, scale, 5, () => {
        const hull = (k, style) =>
            P.curve([-11 * k, 56, -26 * k, 34, -50 * k, 18, -50 * k, -10, -50 * k, -66, 50 * k, -66, 50 * k, -10, 50 * k, 18, 26 * k, 34, 11 * k, 56], style);
        P.line([-10, 56, -7, 72], "#5A2560", 1.5);
        P.line([10, 56, 7, 72], "#5A2560", 1.5);
        P.box(-10, 70, 20, 15, 4, P.down(70, 85, ["#C9803E", "#7A3A14"]));
        hull(1, color);
        hull(0.68, stripe);
        hull(0.26, color);
        hull(1, P.rad(-18, -24, 92, [P.alpha("#FFFFFF", 0.4), P.alpha("#FFFFFF", 0), P.alpha("#3A1070", 0.55)]));
    });
}

function meadow() {
    P.ridge(690, 12, 2.2, P.down(660, 720, ["#3A1C86", "#1E0F5A"]), P.alpha("#C98AE0", 0.5));
    const plants = [
        [20, 730, 1.1, 12], [210, 736, 0.8, 0], [320, 740, 0.55, 8], [760, 742, 0.55, -6], [930, 738, 0.75, 4], [1110, 740, 0.8, -10],
        [1264, 736, 1.1, -14]
    ];
    for (const plant of plants) P.leaves(...plant, ["#3FB89A", "#1B2A78"]);
    P.motes(12, 3, 0, 632, 1280, 50, "#FFD9A0");
    P.kit("1f413", 112, 664, 116, { flip: true, shadow: 4 });
    const flowers = [["1f337", 246, 690, 66, -6], ["1f33c", 292, 702, 50, 8], ["1f33c", 716, 704, 48, -8], ["1f337", 878, 696, 58, -6],
        ["1f33b", 1040, 686, 78, -6], ["1f337", 1168, 692, 64, 6], ["1f33c", 1214, 700, 54, 8], ["1f33b", 646, 700, 52, 6]];
    for (const [code, cx, cy, size, turn] of flowers) P.kit(code, cx, cy, size, { turn, shadow: 3 });
}

function rays() {
    P.glow(470, 400, 760, 420, "#FFD9A0", 0.9);
    P.rays(470, 400, 700, 16, "#FFF0C8", 0.35);
}

exports["daily/dawn"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.down(0, 560, [[0, "#3F2499"], [0.18, "#8A45BE"], [0.38, "#F583A4"], [0.56, "#FFB78A"], [1, "#FFE6B0"]]));
    P.at(0, 10, 1, 0, () => P.stars(70, 3, 160));
    rays();
    P.cloud(70, 232, 1.2, "#FFE6D0", "#E883AE");
    P.cloud(880, 236, 1, "#FFE6D0", "#E883AE");
    P.cloud(1240, 168, 0.9, "#F5B8D6", "#B45CB8");
    balloon(742, 152, 0.72, "#FF7A5C", "#FFF0D0");
    balloon(930, 116, 0.42, "#3FC4D6", "#FFF0D0");
    balloon(236, 150, 0.48, "#8B5CF5", "#FFE0F0");
    P.peaks(540, 170, 5, ["#F5A3B8", "#F0B0B0"], ["#C96FB4", "#E8A0B0"]);
    P.ridge(520, 22, 1, P.down(490, 600, ["#B85CB8", "#8A43B0"]), P.alpha("#FFD9B0", 0.6));
    P.ridge(566, 12, 4, P.down(545, 720, ["#7A3FB4", "#4A2596"]), P.alpha("#FFC2B0", 0.7));
    P.glow(640, 624, 1500, 90, "#FF9A8A", 0.45); // over all of the land: nothing stands in its middle
    meadow();
});

/** What a tablet shows of the sky above it: the last of the night. */
exports["daily/dawn above"] = P.picture(1680, 242, () => {
    P.rect(P.LEFT, -240, 1680, 243, P.down(-240, 0, ["#1E1264", "#3F2499"]));
    P.at(0, -236, 1, 0, () => P.stars(110, 5, 230));
    rays();
    P.at(1010, -112, 1, 0, () => P.cloud(0, 0, 0.9, "#C98AD8", "#6A38B0"));
    P.at(330, -60, 1, 0, () => P.cloud(0, 0, 0.7, "#D896D8", "#7A40B8"));
    balloon(560, -96, 0.6, "#3FC4D6", "#FFF0D0");
}, { left: P.LEFT, top: -240, density: 1.5 });

for (const stacks of [1, 2, 3, 4, 5]) exports[`daily/pile ${stacks}`] = P.picture(220, 220, () => pile(110, 118, 190, stacks));
for (const set of [0, 1, 2]) exports[`daily/chip ${set}`] = P.picture(64, 64, () => P.chip(32, 29, 28, 0.8, 0, set));

exports["daily/sparkle"] = P.picture(64, 64, () => P.sparkle(32, 32, 20));
exports["daily/lock"] = P.picture(50, 50, () => {
    P.disc(25, 25, 23, "#22165F");
    P.stroke("#7F68E0", 2);
    P.kit("1f512", 25, 25, 28);
});
