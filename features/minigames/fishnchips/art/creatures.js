const P = require("paint");

/** Code, whether it looks to the left by nature, and the turn that brings its head up to the hook. */
const FISH = [
    ["1f990", true, 62],
    ["1f41f", true, 82],
    ["1f420", true, 86],
    ["1f421", true, 84],
    ["1f980", false, 0],
    ["1f991", false, 0],
    ["1fabc", false, 0],
    ["1f99e", false, 0],
    ["1f419", false, 0],
    [null, false, 0],
];
const figure = (code, turn, flip) => (code ? P.kit(code, 50, 50, 96, { turn, flip }) : P.at(50, 84, 0.82, 0, () => P.chest(0, 0, 100)));

FISH.forEach(([code, flip, turn], i) => {
    const address = `fishnchips/images/fishes/fish-${i + 1}`;
    exports[address] = P.picture(100, 100, () => figure(code, 0, flip));
    exports[address + "-zappel"] = P.picture(100, 100, () => {
        P.glow(50, 50, 50, 50, "#E0FFF8", 0.45);
        figure(code, turn, false);
    });
});

exports["fishnchips/shark"] = P.picture(180, 180, () => P.kit("1f988", 90, 90, 172, { flip: true }));
/** The same with its mouth wide open, for the moment of the bite. */
exports["fishnchips/shark bites"] = P.picture(180, 180, () => {
    P.at(90, 90, 1, -16, () => {
        P.kit("1f988", 0, 0, 180, { flip: true });
        P.svg("M22 -8 Q50 -22 76 -14 Q64 2 64 18 Q38 16 22 -8 Z", P.rad(54, 2, 34, ["#4A0620", "#A81840"]));
        for (const [cx, cy, turn] of [[40, -12, 176], [51, -14, 180], [62, -13, 186], [38, 5, -30], [47, 11, -20], [57, 14, -10]])
            P.at(cx, cy, 0.8, turn, () => P.poly([-5, 3, 0, -9, 5, 3], "#FFFFFF"));
    });
});
exports["fishnchips/bone"] = P.picture(90, 50, () => {
    P.line([16, 25, 64, 25], "#F4F1FF", 5);
    for (const i of P.range(4)) P.line([[26 + i * 9, 25 - 11 + i * 1.6], [24 + i * 9, 25], [26 + i * 9, 25 + 11 - i * 1.6]], "#FFFFFF", 4);
    P.svg("M62 25 Q64 10 82 16 Q88 25 82 34 Q64 40 62 25 Z", "#FFFFFF");
    P.disc(75, 21, 2.6, "#2A1450");
    P.poly([18, 25, 5, 13, 9, 25, 5, 37], "#FFFFFF");
});
exports["fishnchips/splash"] = P.picture(140, 140, () => {
    P.sow(4);
    P.glow(70, 70, 66, 66, "#FFFFFF", 0.6);
    for (const i of P.range(26)) {
        const turn = (i / 26) * 2 * Math.PI, far = P.rnd(30, 62);
        P.disc(70 + Math.cos(turn) * far, 70 + Math.sin(turn) * far, P.rnd(2, 8), P.alpha("#FFFFFF", P.rnd(0.35, 0.8)));
    }
});

exports["fishnchips/hook"] = P.picture(70, 70, () => {
    P.glow(36, 40, 34, 34, "#5FF0E0", 0.4);
    P.kit("1fa9d", 37, 35, 66);
});
exports["fishnchips/bubble"] = P.picture(16, 16, () => {
    P.disc(8, 8, 6.6, P.alpha("#FFFFFF", 0.18));
    P.disc(8, 8, 6.6, P.alpha("#FFFFFF", 0.8), 1.2);
    P.disc(5.8, 5.8, 1.7, "#FFFFFF");
});

exports["fishnchips/boat"] = P.picture(170, 100, () => {
    // Its corner lies at 60 x 112 of the panel.
    P.at(-60, -112, 1, 0, () => {
        P.box(116, 150, 32, 30, 12, P.down(150, 180, ["#8B6BFF", "#4A30B8"]));
        P.kit("1f98a", 133, 139, 46);
        P.svg("M146 170 Q176 112 218 124", "#5A2500", 4.6);
        P.svg("M146 170 Q176 112 218 124", "#E8A94E", 2.6);
        P.line([138, 164, 151, 161], "#6A50DC", 7);
        P.disc(152, 160, 4, "#FF8A3D");
        P.svg("M68 158 Q82 172 130 172 Q182 172 198 158 Q200 196 166 202 L100 202 Q66 196 68 158 Z", P.down(160, 202, ["#FF8A4E", "#D8401E", "#8A1E14"]));
        P.svg("M73 177 Q130 192 193 177", "#FFF0DC", 3);
        P.svg("M68 158 Q82 172 130 172 Q182 172 198 158", "#FFD08A", 4.5);
    });
});
exports["fishnchips/cloud"] = P.picture(90, 60, () => P.kit("2601-fe0f", 45, 30, 84, { opacity: 0.85 }));
exports["fishnchips/gull"] = P.picture(44, 24, () => {
    P.svg("M3 12 Q13 0 22 13 Q31 0 41 12 Q30 7 22 17 Q14 7 3 12 Z", "#FFFFFF");
    P.svg("M3 12 Q13 0 22 13", P.alpha("#8A52D8", 0.4), 1);
});
exports["fishnchips/net"] = P.picture(260, 300, () => {
    const rim = "M20 96 Q130 130 240 96";
    P.svg("M20 96 Q16 250 130 286 Q244 250 240 96 Q130 130 20 96 Z", P.alpha("#FFF3D0", 0.14));
    P.inside(() => {
        for (const i of P.range(16)) {
            P.svg(`M${-120 + i * 26} 60 Q${-40 + i * 26} 190 ${60 + i * 24} 310`, P.alpha("#FFF3D0", 0.85), 2.2);
            P.svg(`M${380 - i * 26} 60 Q${300 - i * 26} 190 ${200 - i * 24} 310`, P.alpha("#FFF3D0", 0.85), 2.2);
        }
    });
    P.svg(rim, "#7A3A00", 9);
    P.svg(rim, "#E8A94E", 5);
    P.line([238, 97, 258, 4], "#7A3A00", 10);
    P.line([238, 97, 258, 4], "#E8A94E", 6);
});
