// The pig is painted, so that it can grow fat and fall in two.
const P = require("paint");

function leg(cx, bottom, w, far) {
    P.box(cx - w / 2, bottom - 80, w, 80, 22, P.across(cx - w / 2, cx + w / 2, far ? ["#C8387A", "#A82468"] : ["#F06A9C", "#FF9AB8", "#D6417F"]));
    P.inside(() => {
        P.rect(cx - w, bottom - 17, w * 2, 20, far ? "#6E1450" : P.across(cx - w / 2, cx + w / 2, ["#A82468", "#D6417F", "#8A1A5A"]));
        P.line([cx, bottom - 16, cx, bottom], "#5A0F46", 3);
    });
}

function ear(cx, cy, turn, scale) {
    P.at(cx, cy, scale, turn, () => {
        P.curve([-46, 24, -56, -24, -26, -64, 0, -78, 30, -62, 56, -20, 46, 24], P.down(-78, 24, ["#FFC2D2", "#F9709F"]));
        P.curve([-27, 24, -34, -14, -16, -40, 0, -52, 18, -40, 34, -12, 27, 24], P.down(-52, 20, ["#C42F78", "#F0659A"]));
    });
}

function face() {
    P.glow(-160, 22, 40, 32, "#FF3F7A", 0.6);
    P.glow(36, 30, 52, 38, "#FF3F7A", 0.65);
    for (const [cx, cy, scale] of [[-126, -38, 0.9], [-12, -36, 1]])
        P.at(cx, cy, scale, 0, () => {
            P.oval(0, 1, 25, 30, P.alpha("#C42F78", 0.35));
            P.oval(0, 0, 23, 28, P.down(-28, 28, ["#E8D8F0", "#FFFFFF"]));
            P.oval(2, 2, 19, 24, P.down(-20, 26, ["#1B0630", "#2A0E5A", "#8A4FE0"]));
            P.disc(-5, -8, 8, "#FFFFFF");
            P.disc(9, 11, 3.6, P.alpha("#FFFFFF", 0.85));
            P.curve([-23, -4, -22, -36, 22, -36, 23, -4]);
            P.stroke("#6E1046", 3.5);
            P.curve([-16, -41, -8, -48, 6, -48, 14, -43]);
            P.stroke("#D6417F", 5);
        });
    P.curve([-106, 72, -84, 84, -30, 82, 4, 56, 0, 116, -84, 128, -106, 72], "#6E1046");
    P.inside(() => P.oval(-46, 112, 32, 20, "#FF6A8A"));
    P.curve([-3, 50, 3, 50, 9, 54, 11, 61]);
    P.stroke("#B82A6E", 4);
    P.glow(-70, 48, 84, 54, "#A81F62", 0.55);
    P.oval(-70, 28, 62, 46, "#DC437F");
    P.oval(-74, 22, 60, 44, P.rad(-90, -4, 92, ["#FFC8D6", "#FF8AAE", "#EE568F"]));
    for (const cx of [-96, -54]) {
        P.oval(cx, 26, 10.5, 16, P.alpha("#FFD0DC", 0.7));
        P.oval(cx, 24, 10, 15.5, P.down(8, 40, ["#5A0A38", "#A81F62"]));
    }
    P.at(-88, -7, 1, -10, () => P.oval(0, 0, 24, 6, P.alpha("#FFFFFF", 0.6)));
}

function pig() {
    const skin = P.rad(-50, -84, 300, [[0, "#FFDCE2"], [0.3, "#FFA8C0"], [0.68, "#F9709F"], [1, "#C42F78"]]);
    leg(-118, 156, 58, true);
    leg(66, 154, 58, true);
    P.curve([184, -14, 226, -6, 250, -44, 228, -58, 204, -68, 202, -24, 252, -26]);
    P.stroke(P.down(-64, 0, ["#FFB4C8", "#E8508C"]), 13);
    ear(-134, -102, -34, 0.92);
    leg(-58, 178, 66);
    leg(122, 170, 64);
    P.oval(0, -6, 202, 160, skin);
    P.inside(() => {
        P.glow(40, 176, 200, 56, "#FFB07A", 0.6);
        P.glow(214, -20, 50, 130, "#FFD0E8", 0.5);
    });
    P.at(138, -68, 1, 48, () => P.oval(0, 0, 40, 13, P.down(-15, 15, [P.alpha("#FFFFFF", 0.8), P.alpha("#FFFFFF", 0.1)])));
    P.disc(172, -18, 6, P.alpha("#FFFFFF", 0.55));
    P.at(88, -137, 1, 21, () => {
        P.box(-50, -10, 100, 22, 11, P.down(-10, 12, P.GOLD));
        P.box(-41, -4, 82, 10, 5, "#4A0A38");
        P.inside(() => P.chip(0, -18, 35, 1, 0, 1), () => { P.x.beginPath(); P.x.rect(-60, -90, 120, 94); });
    });
    P.at(-4, -128, 0.96, 10, () => {
        P.glow(26, 0, 56, 46, "#C42F78", 0.55);
        P.curve([-42, 16, -52, -24, -24, -62, 0, -76, 30, -60, 54, -20, 42, 20, 20, 30, -20, 28, -42, 16],
            P.down(-76, 30, [[0, "#FFC2D2"], [0.55, "#FF92B4"], [0.8, "#FFB0C6"], [1, P.alpha("#FFC8D4", 0)]]));
        P.curve([-24, 12, -32, -14, -14, -38, 0, -50, 18, -38, 32, -12, 24, 14, 10, 20, -10, 20, -24, 12], P.down(-50, 20, ["#C42F78", "#F97AA4"]));
    });
    face();
}

/** Where it breaks, from above to below. */
const CRACK = [[22, -260], [-6, -150], [36, -104], [-14, -52], [30, 2], [-18, 48], [26, 96], [-8, 150], [18, 220]];
const place = draw => P.picture(500, 440, () => P.at(234, 256, 1, 0, draw));
const half = side => place(() => P.inside(() => {
    pig();
    P.inside(() => {
        P.line(CRACK, "#8A1A5A", 16);
        P.line(CRACK, "#FFD8E4", 5);
    }, () => P.oval(0, -6, 202, 160));
}, () => P.trace([...CRACK, [side * 300, 230], [side * 300, -270]], true)));

exports["piggybank/pig"] = place(pig);
exports["piggybank/pig left"] = half(-1);
exports["piggybank/pig right"] = half(1);
exports["piggybank/cracks"] = place(() => P.inside(() => {
    for (const [color, width] of [["#6E1046", 9], ["#2A0620", 4]]) {
        P.line(CRACK, color, width);
        for (const branch of [
                 [36, -104, 86, -124, 112, -96], [-14, -52, -64, -70, -92, -40], [30, 2, 88, 10, 116, 44], [-18, 48, -70, 66, -84, 100]])
            P.line(branch, color, width * 0.6);
    }
}, () => P.oval(0, -6, 202, 160)));

for (const [theme, code] of Object.entries({ summer: "1f452", halloween: "1f383", xmas: "1f384", spring: "1f338", winter: "2744-fe0f" }))
    exports[`piggybank/hat ${theme}`] = P.picture(200, 200, () => P.kit(code, 100, 100, 180, { shadow: 5 }));
exports["piggybank/hat default"] = P.picture(200, 200, () => P.crown(100, 168, 130, 0));
for (const [theme, words] of Object.entries({ "sale-double": "x2", "sale-triple": "x3", discount: "%" }))
    exports[`piggybank/hat ${theme}`] = P.picture(200, 200, () => {
        P.star(100, 106, 94, 0.82, 14, P.alpha("#14003C", 0.5));
        P.star(100, 100, 94, 0.82, 14, P.down(6, 194, ["#FF8A5A", "#E8202F", "#A80A24"]));
        P.stroke("#FFE9C0", 4);
        P.text(words, 100, 100, 84, "#FFFFFF", { edge: "#6E0218", edgeWidth: 8 });
    });
