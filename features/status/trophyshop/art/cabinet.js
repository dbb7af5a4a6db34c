// A trophy cabinet in bronze and plum, and its cards.
const P = require("paint");

const BRONZE = ["#FFE6B8", "#E2A055", "#A8602A", "#6A3418"];
const rod = (from, to) => P.across(from, to, ["#5A2814", "#FFE0A8", "#D08C44", "#8A4A20", "#40180E"], [0, 0.25, 0.5, 0.8, 1]);

function lattice(left, top, w, h, step, color) {
    for (let i = -h; i < w; i += step) {
        P.line([left + i, top, left + i + h, top + h], color, 1.2);
        P.line([left + i + h, top, left + i, top + h], color, 1.2);
    }
}

exports["premiumshop/cabinet"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#2E0E3E", "#4A1650", "#2A0C38"]));
    P.glow(760, 40, 700, 200, "#B0408A", 0.4);
    lattice(P.LEFT, 0, 1680, 720, 48, "#12FFC890");
}, { wide: true });

exports["premiumshop/shelves"] = P.picture(1420, 640, () => {
    for (const top of [12, 318]) {
        P.rect(0, top, 1420, 276, P.down(top, top + 276, ["#240828", "#541A52", "#6E2650"], [0, 0.4, 1]));
        for (let left = 24; left < 1420; left += 52) P.rect(left, top, 2, 260, "#22100418");
        for (let cx = 128; cx < 1420; cx += 208) {
            P.shaft(cx, top, 30, cx, top + 270, 220, "#FFD08A", 0.3);
            P.glow(cx, top + 4, 90, 50, "#FFC870", 0.7);
            P.oval(cx, top + 2, 22, 6, "#FFF6D8");
        }
        P.rect(0, top + 256, 1420, 24, P.down(top + 256, top + 280, ["#6A3020", "#C88448"]));
    }
    for (const [top, h] of [[0, 12], [292, 26], [598, 42]]) {
        P.rect(0, top, 1420, h, P.down(top, top + h, BRONZE, [0, 0.12, 0.6, 1]));
        if (h > 20) for (let cx = 24; cx < 1420; cx += 104) P.stud(cx, top + h / 2, 4);
    }
}, { density: 1.25 });

exports["premiumshop/niche"] = P.picture(390, 640, () => {
    P.rect(-100, 0, 376, 640, P.down(0, 640, ["#4A1848", "#2A0C30"]));
    P.arch(14, 28, 244, 420, P.down(28, 448, BRONZE));
    P.arch(21, 35, 230, 413, P.down(35, 448, ["#2A0A34", "#7A2A6A", "#4A1448"]));
    P.inside(() => {
        P.rays(136, 220, 250, 14, "#FFD27A", 0.45);
        P.glow(136, 220, 150, 170, "#FFB84A", 0.7);
    });
    P.plinth(136, 352, 98, 20, 44, ["#FFD8A0", "#B87034", "#5A2814"]);
    P.kit("1f3c6", 136, 246, 236, { shadow: 6 });
    P.sparkles([[66, 128, 14], [212, 104, 10], [220, 290, 12], [48, 300, 8], [140, 84, 7]]);
    P.box(8, 416, 256, 88, 16, P.down(416, 504, BRONZE, [0, 0.08, 0.6, 1]));
    for (const y of [428, 492]) P.mirrored(136, () => P.stud(20, y, 3.5));
    P.rect(-100, 0, 376, 12, P.down(0, 12, BRONZE));
    P.rect(-100, 612, 376, 28, P.down(612, 640, BRONZE, [0, 0.12, 0.6, 1]));
    P.rect(268, 0, 18, 640, rod(268, 286));
    for (const top of [0, 290, 598]) P.box(264, top, 26, 30, 6, rod(264, 290));
}, { left: -100, density: 1.5 });

function card(frame, face, draw) {
    return P.picture(200, 272, () => {
        P.softBox(2, 8, 180, 244, 18, 6, 0.7, "#14041C");
        P.box(0, 0, 184, 248, 18, P.lin(0, 0, 120, 248, frame));
        P.box(4, 4, 176, 240, 14, P.down(4, 244, face));
        P.inside(draw);
        P.box(8.5, 8.5, 167, 231, 10, "#40FFD8A0", 1);
    }, { left: -8, top: -8 });
}

exports["premiumshop/card"] = card(BRONZE, ["#A8388E", "#64206E", "#3A1050"], () => {
    P.rays(92, 74, 120, 12, "#FFD8A0", 0.3);
    P.glow(92, 74, 84, 74, "#FFC890", 0.55);
});
exports["premiumshop/card dim"] = card(["#C8A898", "#8A6460", "#54343C"], ["#54285C", "#341440"], () => P.glow(92, 74, 80, 70, "#B890C0", 0.25));
exports["premiumshop/card back"] = card(BRONZE, ["#4A1858", "#280A38"], () => lattice(0, 0, 184, 248, 20, "#14FFC890"));

// The gold of the cup would be lost on the gold of a price.
exports["premiumshop/small cup"] = P.picture(28, 28, () => {
    P.disc(14, 14, 14, "#4A1858");
    P.kit("1f3c6", 14, 14.5, 21);
}, { density: 3 });

exports["premiumshop/stamp"] = P.picture(110, 110, () => P.at(55, 55, 1, -12, () => {
    P.star(0, 3, 50, 0.88, 18, "#064A34");
    P.star(0, 0, 50, 0.88, 18, P.down(-50, 50, ["#3FE3A4", "#0F7F58"]));
    P.disc(0, 0, 37, "#B0FFFFFF", 2.5);
    P.line([-18, 1, -6, 14, 19, -14], "#FFFFFF", 10);
}));

exports["premiumshop/shine"] = P.picture(240, 288, () => {
    P.glow(120, 144, 120, 144, "#FFF3C0", 0.8);
    P.sparkles([[40, 40, 20], [204, 70, 16], [190, 240, 20], [36, 200, 12], [124, 22, 12]]);
}, { density: 1 });
