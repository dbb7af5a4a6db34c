// A race to the top of the list: cups and medals, the gold ribbon of a goal, and the arrow that carries a player up.
const P = require("paint");

const CUPS = [["#FFF6C9", "#FFC43A", "#C96A08"], ["#FFFFFF", "#C4CCE8", "#6A74A4"], ["#FFD8B0", "#E08A48", "#8A4416"]];

CUPS.forEach((metal, i) => {
    exports[`personaljackpotleague/roundwinlayer/${i + 1}`] = P.picture(240, 240, () => {
        P.glow(120, 110, 116, 110, metal[0], 0.7);
        P.mirrored(120, () => {
            P.outline([[66, 50], [6, 40, 20, 130, 88, 124]], metal[2], 16);
            P.outline([[66, 48], [6, 38, 20, 128, 88, 122]], metal[1], 9);
        });
        const bowl = dy => P.outline([[52, 30 + dy], [188, 30 + dy], [188, 110 + dy, 156, 150 + dy, 120, 152 + dy], [84, 150 + dy, 52, 110 + dy, 52, 30 + dy]]);
        bowl(5); P.fill(metal[2]);
        bowl(0); P.fill(P.across(52, 188, [metal[1], metal[0], metal[1], metal[2]]));
        P.oval(120, 31, 68, 12, P.down(19, 43, [metal[2], metal[1]]));
        P.poly([108, 150, 132, 150, 140, 188, 100, 188], P.across(100, 140, [metal[2], metal[0], metal[2]]));
        P.box(76, 186, 88, 34, 8, P.down(186, 220, ["#5A34B0", "#22105E"]));
        P.box(70, 182, 100, 10, 5, P.across(70, 170, [metal[1], metal[0], metal[2]]));
        P.text(String(i + 1), 120, 92, 72, "#FFFFFF", { edge: metal[2], edgeWidth: 7 });
        P.sparkle(170, 44, 15);
    });
});
exports["personaljackpotleague/roundwinlayer/medal"] = P.picture(240, 240, () => {
    P.poly([64, 8, 112, 8, 140, 92, 104, 104], P.down(8, 100, ["#FF6A9A", "#B30E48"]));
    P.poly([176, 8, 128, 8, 100, 92, 136, 104], P.down(8, 100, ["#FF8AB0", "#D3134F"]));
    P.disc(120, 152, 78, "#8A4304");
    P.disc(120, 148, 78, P.down(70, 226, P.GOLD));
    P.disc(120, 148, 64, P.down(84, 212, ["#FFD25A", "#FFF0A8"]));
    P.disc(120, 148, 64, "#C96A08", 3);
    P.sparkle(172, 96, 14);
});

exports["personaljackpotleague/icon"] = P.picture(196, 196, () => {
    P.box(18, 116, 48, 66, 8, P.down(116, 182, ["#B8C4F0", "#5A68B0"]));
    P.box(74, 84, 48, 98, 8, P.down(84, 182, ["#FFE27A", "#E8940F"]));
    P.box(130, 134, 48, 48, 8, P.down(134, 182, ["#FFC08A", "#B8602A"]));
    P.text("2", 42, 150, 34, "#FFFFFF");
    P.text("1", 98, 132, 40, "#FFFFFF");
    P.text("3", 154, 160, 30, "#FFFFFF");
    P.kit("1f451", 98, 46, 84, { shadow: 4 });
    P.chip(42, 90, 24, 0.8, -14, 0);
    P.chip(154, 108, 22, 0.8, 14, 2);
});
exports["personaljackpotleague/goal"] = P.picture(260, 260, () => P.kit("1f3af", 130, 126, 226, { shadow: 8 }));

exports["personaljackpotleague/ribbon"] = P.picture(264, 70, () => {
    P.poly([0, 8, 40, 8, 40, 66, 0, 66, 14, 37], P.down(8, 66, ["#C96A08", "#7A3A00"]));
    P.poly([264, 8, 224, 8, 224, 66, 264, 66, 250, 37], P.down(8, 66, ["#C96A08", "#7A3A00"]));
    P.box(10, 2, 244, 62, 8, P.down(2, 64, ["#FFF0A8", "#FFC43A", "#E8940F"]));
    P.box(14, 6, 236, 54, 6, P.alpha("#FFFFFF", 0.5), 1.5);
});
for (const [name, turn, colors] of [["rise", 0, ["#D8FFE8", "#30CD6B", "#0A5440"]], ["fall", 180, ["#FFD0E0", "#F52983", "#6A0430"]]])
    exports[`personaljackpotleague/${name}`] = P.picture(130, 180, () => P.at(65, 90, 1, turn, () => {
        P.poly([0, -84, 59, -16, 25, -16, 25, 80, -25, 80, -25, -16, -59, -16], P.down(-84, 80, [colors[0], colors[1], P.alpha(colors[1], 0.1)]));
        P.poly([0, -84, 59, -16, 25, -16, -25, -16, -59, -16], colors[2], 2);
    }));

exports["personaljackpotleague/track"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#2A1270", "#8A2C9A", "#F0803C"]));
    P.rays(640, 560, 1100, 24, "#FFE1A0", 0.22);
    P.glow(640, 560, 700, 340, "#FFD25A", 0.6);
    for (const i of P.range(4)) {
        const w = 760 - i * 170, top = 640 - i * 62;
        P.box(640 - w / 2, top, w, 70, 10, P.down(top, top + 70, [P.mix("#FFB84A", "#FFE9A0", i / 3), "#C9600A"]));
    }
    P.rect(P.LEFT, 690, 1680, 30, P.down(690, 720, ["#7A2C0A", "#3A1040"]));
    P.stacks([[90, 700, 9, 0], [160, 710, 5, 1], [1190, 700, 8, 2], [1120, 712, 5, 0]], 34);
    P.vignette("#160434", 0.6);
}, { wide: true });
