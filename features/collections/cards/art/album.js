const P = require("paint");
const { library } = require("./parts.js");

// Where the books stand, and their prices below.
exports["symbols/shelf"] = P.backdrop(() => {
    library(490, 0.74);
    P.glow(520, 320, 560, 300, "#FF9A5A", 0.5);
    P.rect(0, 490, 1280, 230, P.down(490, 720, ["#3A1438", "#5A2638", "#2E1040"]));
    P.rect(0, 456, 1280, 30, P.down(456, 486, ["#7A3C34", "#D08A50"]));
    P.rect(0, 484, 1280, 22, P.down(484, 506, ["#F0B878", [0.15, "#A85C34"], [1, "#642E28"]]));
});

// The reading table.
exports["symbols/library"] = P.backdrop(() => {
    library(500, 0.72);
    P.glow(460, 400, 520, 330, "#FF9A5A", 0.6);
    P.rect(0, 486, 1280, 234, P.down(486, 720, ["#C07A48", [0.03, "#8A4634"], [0.5, "#64302E"], [1, "#3A1638"]]));
    const chance = P.dice(2);
    for (let i = 0; i < 50; i++) {
        const left = chance() * 1280, y = 500 + chance() * 220;
        P.line([left, y, left + 90 + chance() * 200, y], P.alpha("#28081E", 0.16), 1.3);
    }
    P.glow(460, 520, 520, 130, "#FFB05A", 0.5);
});

const page = d => P.outline([
    [0, 398 + d], [50, 362 + d, 160, 372 + d, 244 + d * 0.5, 380 + d], [290 + d * 0.7, 546 + d],
    [190, 534 + d, 60, 524 + d * 1.4, 0, 566 + d * 0.7]
]);

const ISLANDS = [[-170, 492, 82, 24], [-88, 462, 52, 26], [100, 470, 62, 26], [180, 496, 74, 24]];

// An open travel book with a map, its middle at 330.
exports["symbols/open book"] = P.picture(660, 264, x => {
    x.translate(460, 0);
    P.shade(0, 586, 330, 26, 0.9);
    P.mirrored(0, () => {
        P.poly([0, 410, 262, 398, 316, 578, 30, 584, 0, 594], "#7A1230");
        P.stroke("#7A1230", 10);
        P.poly([0, 406, 262, 394, 316, 572, 30, 578, 0, 588], "#C8344E");
        P.stroke("#C8344E", 8);
        P.poly([310, 540, 320, 577, 280, 578], P.down(540, 578, P.GOLD));
        for (let d = 20; d > 0; d -= 4) {
            page(d);
            P.fill(d % 8 ? "#F0DCBC" : "#D8BC98");
        }
        page(0);
        P.fill(P.across(0, 290, ["#C8A078", [0.1, "#F8E8C8"], [0.4, "#FFFAEA"], [1, "#F4E0BC"]]));
    });
    P.rect(-8, 396, 16, 172, P.across(-8, 8, ["#D4B08A", "#B89064", "#D4B08A"]));
    P.poly([-7, 560, 9, 560, 16, 606, 6, 599, -3, 608], P.down(560, 608, ["#C96A08", "#FFC43A"]));
    for (const [cx, cy, rx, ry] of ISLANDS) P.oval(cx, cy, rx + 7, ry + 5, P.alpha("#5ABEDC", 0.3));
    for (const [cx, cy, rx, ry] of ISLANDS) P.oval(cx, cy, rx, ry, "#B8DC98");
    for (let i = 0; i <= 26; i++) P.disc(i * 13 - 170, 505 - Math.sin((i / 26) * Math.PI) * 12 + Math.sin(i * 0.6) * 7, 2.6, "#C8344E");
    P.glow(0, 400, 240, 60, "#FFF3C0", 0.7);
}, { left: 130, top: 352 });

// A thick book without its front: cover, pages, shadow.
exports["symbols/book"] = P.picture(224, 296, x => {
    x.translate(12, 8);
    P.softBox(2, 12, 198, 262, 12, 12, 0.7);
    P.box(4, 8, 196, 260, 12, "#2A0C3C");
    P.box(10, 10, 185, 252, 6, "#FFF0D8");
    for (const i of P.range(3)) P.box(10, 10, 183 - i * 3, 250 - i * 3, 6, "#CDB094", 1);
});
// For one whose picture hasn't come.
exports["symbols/book front"] = P.picture(186, 252, () => {
    P.box(0, 0, 186, 252, 12, P.down(0, 252, ["#8A5CE8", "#4A2AA8", "#221058"]));
    P.glow(104, 118, 90, 90, "#FFF3C0", 0.6);
    P.box(0, 0, 24, 252, 8, P.across(0, 24, ["#2A1468", "#7A54D8", "#221058"]));
    P.box(31, 9, 146, 234, 7, P.down(0, 252, P.GOLD), 2);
    P.kit("1f5fa-fe0f", 104, 138, 104, { shadow: 5 });
});
exports["symbols/book shade"] = P.picture(200, 268, () => P.box(0, 0, 200, 268, 12, P.alpha("#1A1050", 0.66)));

for (const [name, band] of Object.entries({
         countdown: ["#3A8CF0", "#1C4CB8"],
         completed: ["#1C9169", "#0B6B49"],
         closed: ["#B85A22", "#7A2E14"],
         "coming-soon": ["#6A5CB4", "#40348A"]
     }))
    exports[`symbols/main/symbols-tab-${name}`] = P.picture(224, 50, () => {
        P.mirrored(112, () => P.poly([0, 10, 24, 10, 24, 44, 0, 44, 7, 27], P.darker(band[1], 1.3)));
        P.box(10, 4, 204, 38, 4, P.alpha("#140228", 0.4));
        P.box(10, 0, 204, 38, 4, P.down(0, 38, [P.lighter(band[0], 1.5), [0.1, band[0]], [1, band[1]]]));
    });

// The slow light behind books that run.
for (const [name, color] of [["active", "#FFD98A"], ["completed", "#8CF7CD"]])
    exports[`symbols/main/symbols-book-${name}-glow`] = P.picture(580, 580, () => {
        P.glow(290, 290, 210, 270, color, 0.5);
        P.rays(290, 290, 285, 16, color, 0.55);
    }, { density: 1 });

// A mark for the teasers and the album's own things.
exports["symbols/album"] = P.picture(120, 120, () => {
    const card = (cx, cy, turn, colors, code) =>
        P.at(cx, cy, 1, turn, () => {
            P.box(-24, -34, 48, 68, 8, P.down(-34, 34, ["#FFFFFF", "#E8D8F0"]));
            P.box(-20, -30, 40, 60, 5, P.down(-30, 30, colors));
            P.kit(code, 0, 0, 36);
        });
    P.shade(60, 110, 46, 8, 0.6);
    card(34, 54, -20, ["#5AD070", "#0F7F58"], "1f5fd");
    card(86, 54, 20, ["#B070FF", "#6A2BD0"], "1f3ef");
    card(60, 44, 0, ["#FFB545", "#F0653A"], "1f5fc");
    P.kit("1f4d6", 60, 86, 76, { shadow: 4 });
});
exports["symbols/open album"] = P.picture(120, 120, () => P.kit("1f4d6", 60, 78, 84, { shadow: 4 }));
exports["symbols/small card"] = P.picture(26, 36, () => {
    P.box(0, 0, 26, 36, 5, "#FFFFFF");
    P.box(2.5, 2.5, 21, 31, 3, P.down(0, 36, ["#FFB545", "#F0653A"]));
    P.star(13, 18, 8, 0.5, 5, "#FFF3C0");
});

const crown = (name, effects) => (exports[`symbols/ranking/crown-${name}`] = P.picture(116, 104, () => {
    P.glow(58, 52, 58, 50, "#FFD98A", 0.5);
    P.kit("1f451", 58, 52, 100, { shadow: 5, ...effects });
}));
crown("gold", {});
crown("silver", { grey: true });
crown("bronze", { hue: -22 });

for (const [name, color] of Object.entries({ green: "#128A5A", orange: "#D85A30", violet: "#6A2BD0" }))
    exports[`symbols/bookheader_${name}`] = P.picture(872, 96, () => {
        P.rect(0, 0, 872, 96, P.across(0, 872, [P.alpha(color, 0.95), [0.5, P.alpha(P.lighter(color, 1.1), 0.9)], [1, P.alpha(color, 0.95)]]));
        P.inside(() => P.rays(436, 48, 420, 24, "#FFF3C0", 0.1), () => P.box(0, 0, 872, 96, 0));
        P.rect(0, 93, 872, 3, P.across(0, 872, P.GOLD_ROD));
        P.corners(20);
    });

exports["symbols/chest"] = P.picture(88, 84, () => P.chest(44, 78, 76, { shade: [44, 6] }));
