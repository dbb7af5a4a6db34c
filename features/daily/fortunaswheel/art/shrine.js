const P = require("paint");
const { ABOVE, MARBLE, SKIES, sky } = require("./parts.js");

function shrine() {
    sky(SKIES[3], 960, 430);
    P.rays(960, 256, 380, 16, "#C8F0FF", 0.45);
    for (const X of [728, 1192]) {
        P.glow(X, 130, 100, 100, "#FFB04A", 0.6);
        P.column(X, 190, 660, 58, MARBLE, P.GOLD_ROD);
        P.curve([X - 38, 166, X - 34, 200, X + 34, 200, X + 38, 166], P.across(X - 38, X + 38, P.GOLD_ROD));
        P.flame(X, 163, 0.66);
        P.box(X - 42, 161, 84, 11, 5, P.down(161, 172, P.GOLD));
    }
    P.plinth(960, 432, 200, 28, 220, MARBLE, null);
    P.plinth(960, 404, 140, 20, 30, MARBLE, P.GOLD_ROD);
    P.shade(960, 404, 100, 14, 0.6);
    P.sparkles([[1100, 318, 13], [1096, 170, 10], [816, 320, 9]]);
}
exports["fortunaswheel/shrine"] = P.backdrop(shrine, { wide: true });
exports["fortunaswheel/shrine above"] = P.picture(1680, 2 - ABOVE, shrine, { left: P.LEFT, top: ABOVE, density: 1.5 });

function panel(w, h) {
    P.box(0, 0, w, h, 22, P.down(0, h, ["#8AB8FF", "#15125E"]));
    P.box(1.5, 1.5, w - 3, h - 2, 21, P.down(0, h, ["#25289A", "#15125E"]));
}

exports["fortunaswheel/shelf"] = P.picture(620, 604, (x, w, h) => {
    panel(w, h);
    P.rect(20, 406, 580, 1.5, P.alpha("#8AB8FF", 0.2));
}, { density: 1.5 });
exports["fortunaswheel/card"] = P.picture(592, 244, (x, w, h) => {
    panel(w, h);
    P.box(20, 75.5, 500, 44, 22, P.alpha("#8AB8FF", 0.5));
    P.box(20, 74, 500, 44, 22, P.down(74, 118, ["#0B0630", "#20145E"]));
    for (const i of P.range(10)) P.box(70 + i * 34, 84, 29, 24, 7, "#33288A");
    P.glow(532, 84, 58, 56, "#B4E6FF", 0.6);
});
exports["fortunaswheel/step"] = P.picture(29, 24, () => {
    P.box(0, 0, 29, 24, 7, P.down(0, 24, ["#FFE98F", "#FFA51E"]));
    P.box(4, 3, 21, 4, 2, P.alpha("#FFFFFF", 0.6));
});

for (const rarity of P.range(7)) {
    const still = "fortunaswheel/graphics/inventory/still";
    exports[`${still}/token/r${rarity + 1}`] = P.picture(300, 300, () => P.token(150, 146, 132, rarity), { density: 1.5 });
    exports[`${still}/ticket/r${rarity + 1}`] = P.picture(300, 300, () => P.ticket(150, 146, 260, rarity), { density: 1.5 });
    // Amethyst stays violet by the sea: in that light it would be a second sapphire.
    if (rarity === 5) for (const kind of ["token", "ticket"]) exports[`tovrin/${still}/${kind}/r6`] = exports[`${still}/${kind}/r6`];
}

const INK = "#A8DCFF";
const line = points => P.line(points, INK, 4);
function curve(points) {
    P.curve(points);
    P.stroke(INK, 4);
}

const signs = {
    ram: () => P.mirrored(0, () => curve([0, 24, 0, -6, -4, -22, -14, -22, -26, -22, -28, -6, -18, -3])),
    bull: () => {
        P.oval(0, 9, 14, 14);
        P.stroke(INK, 4);
        curve([-20, -22, -10, -22, -12, -5, 0, -5, 12, -5, 10, -22, 20, -22]);
    },
    twins: () => {
        for (const d of [-1, 1]) {
            curve([-20, d * 22, -8, d * 15, 8, d * 15, 20, d * 22]);
            line([d * 8, -17, d * 8, 17]);
        }
    },
    scales: () => {
        line([-22, 16, 22, 16]);
        curve([-22, 5, -22, 5, -8, 5, -8, 5, -24, -24, 24, -24, 8, 5, 8, 5, 22, 5, 22, 5]);
    },
    archer: () => [[-18, 18, 18, -18], [0, -18, 18, -18, 18, 0], [-15, -1, 1, 15]].forEach(line),
    water: () => [-8, 9].forEach(y => line([-22, y + 4, -12, y - 4, -7, y + 4, 3, y - 4, 8, y + 4, 18, y - 4, 22, y + 3])),
    fish: () => {
        P.mirrored(0, () => curve([-18, -21, -4, -10, -4, 10, -18, 21]));
        line([-17, 0, 17, 0]);
    },
};
Object.values(signs).forEach((draw, i) => {
    exports[`fortunaswheel/zodiac ${i}`] = P.picture(140, 140, () => {
        P.glow(0, 0, 70, 70, "#7AD8FF", 0.45);
        P.disc(0, 0, 40, P.alpha("#B4E6FF", 0.4), 1.5);
        for (const k of P.range(12)) P.disc(Math.cos((k * P.TAU) / 12) * 47, Math.sin((k * P.TAU) / 12) * 47, 1.4, P.alpha("#D8F4FF", 0.6));
        draw();
    }, { left: -70, top: -70 });
});
