const P = require("paint");

/** Four rods, from bamboo to gold: pole, shine, grip, reel, line. */
const RODS = [
    { pole: ["#F2DC9A", "#B98A3E", "#6E4A1C"], grip: "#7A4A22", reel: ["#D8DCEE", "#6E749A"], line: "#FFFFFF", glow: "#8AF0B0", rings: "#6E8A3A" },
    { pole: ["#C8F0FF", "#3F9CF0", "#14409C"], grip: "#1E2A6A", reel: ["#FFFFFF", "#8A9CC8"], line: "#FFFFFF", glow: "#7CC4FF", rings: "#E8F0FF" },
    { pole: ["#B8FFD8", "#22C488", "#066040"], grip: "#0A3A34", reel: ["#FFE9A0", "#C98A1E"], line: "#4FF08A", glow: "#5CF0B0", rings: "#FFDD62" },
    { pole: ["#FFFBD8", "#FFC43A", "#B85E04"], grip: "#8A0E3A", reel: ["#FFB0C8", "#D81E5A"], line: "#FF5C7A", glow: "#FFD25A", rings: "#FF5C93" },
];

/** Standing upright in a box of 60 by 300, its tip bent to the right. */
function rod(look, bamboo) {
    const path = "M24 296 Q20 120 40 14";
    P.svg(path, P.darker(look.pole[2], 1.4), 13);
    P.svg(path, P.across(14, 44, look.pole), 10);
    P.svg("M21 296 Q17 120 37 20", P.alpha("#FFFFFF", 0.55), 2);
    for (const [cx, cy, w] of [[22.5, 196, 8], [25, 138, 7.4], [30, 84, 6.6], [36, 38, 6]]) {
        P.line([cx - w, cy, cx + w, cy - 1], look.rings, bamboo ? 3.4 : 5);
        P.disc(cx + w + 4, cy, 3.6, look.rings, 2);
    }
    P.box(15, 226, 18, 70, 8, P.across(14, 34, [P.lighter(look.grip, 1.7), look.grip]));
    for (const i of P.range(6)) P.line([16, 236 + i * 10, 32, 234 + i * 10], P.alpha("#FFFFFF", 0.2), 2);
    P.disc(42, 222, 16, P.darker(look.reel[1], 1.5));
    P.disc(42, 221, 14, P.down(207, 235, look.reel));
    P.disc(42, 221, 6, look.reel[1]);
    P.line([42, 221, 58, 214], look.reel[1], 4);
    P.disc(59, 213, 4.4, look.grip);
    P.svg("M41 14 Q62 60 56 128", look.line, 1.6);
    P.kit("1fa9d", 57, 140, 26);
}

RODS.forEach((look, i) => {
    exports[`fishnchips/images/shop/rod-level-${i + 1}`] = P.picture(220, 260, () => {
        P.glow(110, 130, 112, 128, look.glow, 0.85);
        P.rays(110, 130, 124, 12, "#FFFFFF", 0.18);
        P.at(110, 130, 0.82, 24, () => P.at(-34, -152, 1, 0, () => rod(look, i === 0)));
        if (i === 3) P.sparkles([[48, 60, 12], [176, 84, 9], [66, 204, 8]]);
    });
    exports[`fishnchips/images/rod-lvl-${i + 1}`] = P.picture(56, 56, () => {
        P.glow(28, 28, 28, 28, look.glow, 0.7);
        P.at(28, 28, 0.185, 40, () => P.at(-34, -152, 1, 0, () => {
            P.svg("M24 296 Q20 120 40 14", "#1A0A50", 34);
            P.svg("M24 296 Q20 120 40 14", P.across(10, 46, look.pole), 24);
            P.disc(48, 214, 30, "#1A0A50");
            P.disc(48, 214, 24, P.down(190, 238, look.reel));
        }));
    });
});

/** The one round button at the bottom; what it does stands on it. */
const GOLD = ["#FFE27A", "#FFB726"], MINT = ["#8AF8C8", "#22C488"];
for (const [name, face, ink] of [["cast", GOLD, "#4A1C00"], ["reel in", GOLD, "#4A1C00"], ["collect", MINT, "#06301F"], ["again", GOLD, "#4A1C00"]])
    exports["fishnchips/button " + name] = P.picture(144, 134, () => {
        P.glow(72, 72, 72, 62, name === "collect" ? "#5CF0B0" : "#FFC24A", 0.8);
        P.disc(72, 76, 49, P.alpha("#050018", 0.5));
        P.disc(72, 73, 48, P.darker(face[1], 1.7));
        P.disc(72, 68, 48, "#FFF9DC");
        P.disc(72, 69.5, 46.5, P.down(22, 116, face));
        P.box(54, 28, 36, 6, 3, P.alpha("#FFFFFF", 0.6));
        if (name === "cast" || name === "reel in")
            for (const dy of [0, 12]) P.line(name === "cast" ? [60, 41 + dy, 72, 52 + dy, 84, 41 + dy] : [60, 52 + dy, 72, 41 + dy, 84, 52 + dy], ink, 5.5);
        else if (name === "collect") P.kit("1f420", 72, 51, 32);
        else {
            P.arc(72, 51, 12, -0.4, 4.4, ink, 5);
            P.poly([80, 36, 90, 49, 75, 51], ink);
        }
    });

exports["fishnchips/sound on"] = P.picture(40, 40, () => P.kit("1f50a", 20, 20, 38));
exports["fishnchips/sound off"] = P.picture(40, 40, () => P.kit("1f507", 20, 20, 38));
exports["fishnchips/rocket"] = P.picture(48, 48, () => P.kit("1f680", 24, 24, 46));

/** The event's own picture. A lid over the eye of the fish: the tab winks with it. */
exports["fishnchips/tile"] = P.picture(128, 128, () => {
    P.glow(64, 64, 64, 64, "#BDFCFF", 0.8);
    P.kit("1f41f", 60, 68, 104, { flip: true });
    P.kit("1fa9d", 104, 34, 44);
    for (const [cx, cy, r] of [[20, 30, 6], [32, 16, 4], [16, 104, 5]]) P.disc(cx, cy, r, P.alpha("#FFFFFF", 0.8), 1.6);
});
exports["fishnchips/lid"] = P.picture(14, 14, () => {
    P.disc(7, 7, 6.6, "#3FA8F0");
    P.svg("M1.5 7 Q7 11 12.5 7", "#0A3A80", 1.8);
});

exports["fishnchips/pearl"] = P.picture(32, 32, () => {
    P.glow(16, 16, 16, 16, "#FFE9A0", 0.6);
    P.disc(16, 16, 12, P.rad(12, 11, 18, ["#FFFFFF", "#FFE27A", "#F2A01E"]));
    P.disc(12, 11, 3.4, P.alpha("#FFFFFF", 0.9));
});
exports["fishnchips/no pearl"] = P.picture(32, 32, () => {
    P.disc(16, 16, 11, P.alpha("#0A0228", 0.4));
    P.disc(16, 16, 11, P.alpha("#FFFFFF", 0.25), 1.5);
});

/** Four small scenes for the help. */
const scene = (name, draw) => {
    exports["fishnchips/help " + name] = P.picture(240, 176, () => {
        P.box(8, 4, 224, 168, 20, P.down(4, 172, ["#2FD8DC", "#0F6CC4", "#162E92"]));
        P.x.clip();
        P.beam(170, -10, 12, 90, 180, 60, "#E0FFF8", 0.5);
        draw();
    });
};
const hook = (cx, cy) => {
    P.line([cx, 0, cx, cy - 20], "#FFFFFF", 2);
    P.kit("1fa9d", cx + 4, cy, 46);
};
const bubbles = list => list.forEach(([cx, cy, r]) => P.disc(cx, cy, r, P.alpha("#FFFFFF", 0.7), 1.6));
scene("cast", () => {
    P.rect(0, 0, 240, 84, P.down(0, 84, ["#F582A8", "#FFE6A8"]));
    P.line(P.range(49).map(i => [i * 5, 84 + Math.sin(i * 0.5) * 2.4]), "#EAFFFC", 3);
    P.at(-20, -106, 1, 0, () => {
        P.kit("1f98a", 133, 139, 46);
        P.svg("M146 170 Q176 112 218 124", "#7A3A00", 4);
        P.svg("M68 158 Q82 172 130 172 Q182 172 198 158 Q200 196 166 202 L100 202 Q66 196 68 158 Z", P.down(160, 202, ["#FF8A4E", "#D8401E"]));
    });
    P.line([198, 18, 198, 112], "#FFFFFF", 2);
    P.kit("1fa9d", 202, 126, 40);
});
scene("sink", () => {
    hook(120, 84);
    P.kit("1f420", 60, 110, 48, { flip: true });
    P.kit("1f980", 186, 76, 40);
    P.kit("1f419", 176, 138, 44);
    bubbles([[96, 60, 5], [102, 42, 3], [146, 112, 4]]);
    for (const dy of [0, 14]) P.line([110, 130 + dy, 120, 140 + dy, 130, 130 + dy], "#FFDD62", 5);
});
scene("shark", () => {
    hook(76, 74);
    P.kit("1f41f", 78, 116, 44, { turn: 82 });
    P.kit("1f988", 164, 92, 118);
    P.box(8, 4, 224, 168, 20, P.alpha("#FF1F4A", 0.85), 9);
});
scene("reel", () => {
    hook(120, 46);
    P.kit("1f420", 76, 88, 50, { turn: 40 });
    P.kit("1f41f", 120, 104, 52, { turn: 82 });
    P.kit("1f990", 164, 88, 50, { turn: 100 });
    P.heap(120, 178, 92, 34, 12, 3);
});
