const P = require("paint");
const { maple } = require("./parts.js");
const at = (season, thing) => `stickercollection/content/collections/${season}/${thing}`;

// An autumn wood in the evening.
exports[at("autumn-season", "backdrop")] = P.backdrop(() => {
    const chance = P.dice(12);
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#240E54", "#7A1E64", "#C84A4A"]));
    P.glow(640, 400, 820, 480, "#FF9A4A", 0.6);
    ["#8A2A5E", "#5E1C54", "#360E40"].forEach((color, k) => {
        const base = 540 + k * 60;
        for (let left = -220; left < 1520; left += 62 + chance() * 50) {
            const r = 34 + k * 10 + chance() * 22, top = base - Math.pow(Math.abs(left - 640) / 640, 2) * 90 - chance() * 24;
            P.rect(left - r, top, 2 * r + 50, 720 - top, color);
            P.disc(left + r + 20, top + 8, r * 0.7, color);
            P.disc(left, top - r * 0.5, r * 0.72, color);
            P.disc(left - r * 0.5, top, r * 0.6, color);
            P.disc(left + r * 0.5, top, r * 0.62, color);
        }
        P.rect(P.LEFT, base + 40, 1680, 720, color);
        P.glow(640, 560, 620, 200, "#FF9A3A", 0.25);
    });
    P.motes(50, 5, P.LEFT, 60, 1680, 600, "#FFC86A");
    for (const [cx, cy, size, turn] of [
             [40, 130, 88, -24], [1240, 150, 64, 30], [20, 660, 130, -30], [1262, 690, 130, 24], [420, 40, 34, 30], [900, 52, 38, -20]])
        maple(cx, cy, size, turn);
    P.kit("1f344", 128, 690, 92, { turn: -6, shadow: 4 });
    P.kit("1f344", 188, 704, 54, { turn: 14, shadow: 4 });
    P.kit("1f994", 1150, 688, 92, { flip: true, shadow: 4 });
    P.headShade("#1A0838", 0.7);
}, { wide: true });

// A warm bay.
exports[at("seaside-season", "backdrop")] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 430, ["#0E6AA8", "#2AB8C8", "#FFD8A0"]));
    P.glow(640, 330, 520, 300, "#FFF0B0", 0.9);
    P.rays(640, 330, 760, 22, "#FFF3C0", 0.22);
    P.cloud(250, 170, 1.1, "#FFFFFF", "#BCE8F0");
    P.cloud(1040, 140, 0.9, "#FFFFFF", "#BCE8F0");
    P.rect(P.LEFT, 400, 1680, 240, P.down(400, 640, ["#28B8C4", "#0C6A9A"]));
    for (let row = 0; row < 9; row++)
        for (let i = -3; i < 17; i++) P.arc(i * 96 + (row % 2) * 48, 410 + row * 22, 48, 0.3, Math.PI - 0.3, P.alpha("#FFFFFF", 0.2), 2.5);
    P.hills([[-200, 590], [60, 600], [320, 574], [700, 612], [1000, 580], [1280, 600], [1480, 586]], 720, P.down(570, 720, ["#FFE0A0", "#E89A5A"]));
    P.motes(40, 5, P.LEFT, 60, 1680, 600, "#FFFFFF");
    for (const [code, cx, cy, size, turn] of [["1f334", 44, 560, 210, 6], ["1f334", 1244, 560, 200, -8], ["1f41a", 180, 680, 70, -12],
             ["2b50", 1120, 690, 60, 20], ["1f980", 1040, 694, 66, 0]])
        P.kit(code, cx, cy, size, { turn, shadow: 4 });
    P.headShade("#06305E", 0.75);
}, { wide: true });

exports[at("autumn-season", "logo")] = P.picture(260, 200, () => {
    P.glow(130, 104, 128, 96, "#FFC86A", 0.7);
    maple(62, 76, 120, -24);
    maple(204, 70, 96, 26);
    P.kit("1f344", 54, 146, 84, { turn: -8, shadow: 5 });
    P.kit("1f994", 146, 118, 158, { shadow: 6 });
    P.sparkles([[24, 40, 10], [238, 136, 12], [130, 20, 9]]);
});
exports[at("seaside-season", "logo")] = P.picture(260, 200, () => {
    P.glow(130, 104, 128, 96, "#FFF0B0", 0.8);
    P.kit("1f334", 60, 84, 140, { turn: -8, shadow: 5 });
    P.kit("1f42c", 168, 84, 140, { shadow: 5 });
    P.kit("1f41a", 80, 158, 72, { turn: -8, shadow: 4 });
    P.kit("1f980", 168, 160, 76, { shadow: 4 });
    P.sparkles([[24, 40, 10], [240, 150, 12], [130, 20, 9]]);
});

// The open album. Its pages are 400 x 548 each, at 30 and 442.
for (const [season, leather, paper] of [
    ["autumn-season", ["#B8583A", "#7A2A3E", "#3E0E2E"], ["#FFF8E6", "#F2DDBC"]],
    ["seaside-season", ["#2AB0B8", "#0E6A90", "#083A66"], ["#FFFDF2", "#E0EEE8"]],
])
    exports[at(season, "book")] = P.picture(900, 624, () => {
        P.softBox(14, 18, 872, 596, 24, 10, 0.6);
        P.box(10, 8, 872, 604, 22, P.down(8, 612, leather));
        P.box(16, 14, 860, 592, 18, P.alpha("#FFE0A0", 0.5), 2);
        for (const [i, left] of [[0, 30], [1, 442]].flatMap(side => [side])) {
            for (const k of [3, 2, 1]) P.box(left + (i ? k * 3 : -k * 3), 30 + k * 2, 418, 556, 10, P.darker(paper[1], 1 + k * 0.06));
            P.box(left, 28, 418, 556, 10,
                P.across(left, left + 418,
                    i ? [P.darker(paper[1], 1.25), [0.12, paper[1]], [0.4, paper[0]], [1, paper[1]]]
                      : [paper[1], [0.6, paper[0]], [0.88, paper[1]], [1, P.darker(paper[1], 1.25)]]));
        }
        P.rect(444, 28, 4, 556, P.alpha("#5A2A1A", 0.45));
        for (const [cx, cy, turn] of [[52, 52, 0], [840, 52, 90], [840, 560, 180], [52, 560, 270]])
            P.at(cx, cy, 1, turn, () => P.outline([[-12, 30], [-12, -12], [30, -12]], P.alpha("#B88A4A", 0.6), 2.5));
    });
// The shelf of the star shop.
exports["stickercollection/shelf"] = P.picture(1000, 90, () => {
    P.shade(500, 76, 490, 14, 0.7);
    P.box(10, 4, 980, 40, 8, P.down(4, 44, ["#E8A860", "#A85A2E"]));
    P.box(10, 38, 980, 22, 6, P.down(38, 60, ["#8A4222", "#4A1E18"]));
    for (const left of [60, 500 - 22, 896]) P.box(left, 56, 44, 28, 6, P.down(56, 84, P.GOLD));
});

// The grounds of what stands on a season's world: a page of stickers, a card beside it, a drawer.
for (const [season, high, low, rim] of [
    ["autumn-season", "#7A2A5E", "#300C3A", "#FFC48A"],
    ["seaside-season", "#14708E", "#062A56", "#A8F0F0"],
])
    for (const [thing, w, h] of [["page", 872, 604], ["card", 340, 604], ["drawer", 1000, 330]])
        exports[at(season, thing)] = P.picture(w + 12, h + 16, x => {
            x.translate(6, 4);
            P.softBox(2, 6, w - 4, h, 22, 6, 0.55);
            P.box(0, 0, w, h, 22, P.down(0, h, [P.alpha(high, 0.96), P.alpha(low, 0.97)]));
            if (thing === "card") P.inside(() => P.rays(170, 150, 330, 16, "#FFE0A0", 0.22), () => P.box(0, 0, w, h, 22));
            P.box(1, 1, w - 2, h - 2, 21, P.down(0, h, [P.alpha(rim, 0.9), [0.3, P.alpha(rim, 0.35)], [1, P.alpha(rim, 0.12)]]), 2);
        });

// Where a season's small popups play: a clearing with a stump, and a beach with a rock.
exports[at("autumn-season", "stage")] = P.stage(["#FFE9A8", "#F2923E", "#B03A5A", "#3E0E4A"], () => {
    const chance = P.dice(5);
    P.glow(154, 196, 170, 190, "#FFF0C0", 0.85);
    ["#9A3A5A", "#6A1E52", "#420E42"].forEach((color, k) => {
        for (let left = -20; left < 340; left += 44) {
            const r = 26 + chance() * 14, top = 318 + k * 34 - Math.abs(left - 154) * 0.22 + chance() * 12;
            P.disc(left, top, r, color);
            P.rect(left - r, top, 2 * r, 464 - top, color);
        }
    });
    P.shade(154, 398, 120, 16, 0.6);
    P.plinth(154, 344, 122, 25, 46, ["#FFD9A0", "#C87A3E", "#6A2E1E"], ["#E8A860", "#A85A2E", "#5A2214"]);
    P.glow(154, 342, 92, 16, "#5A2214", 0.5);
    for (const [cx, cy, size, turn] of [[34, 46, 58, -24], [276, 76, 44, 30], [282, 430, 66, 16], [20, 296, 34, -50]]) maple(cx, cy, size, turn);
    P.kit("1f344", 42, 420, 70, { turn: -8, shadow: 4 });
    P.motes(22, 4, 0, 0, 308, 330, "#FFF0C0");
});
exports[at("seaside-season", "stage")] = P.stage(["#FFFBE0", "#7ADCD8", "#1A86B0", "#083A70"], () => {
    P.glow(154, 190, 170, 190, "#FFFFFF", 0.8);
    P.rect(0, 318, 308, 146, P.down(318, 464, ["#28B8C4", "#0C6A9A"]));
    for (const row of P.range(5))
        for (const i of P.range(8)) P.arc(i * 52 + (row % 2) * 26 - 10, 322 + row * 18, 26, 0.3, Math.PI - 0.3, P.alpha("#FFFFFF", 0.3), 2);
    P.outline([[0, 402], [90, 366, 220, 366, 308, 398], [308, 464], [0, 464]], P.down(372, 464, ["#FFE9B0", "#E0965A"]));
    P.shade(154, 398, 120, 16, 0.5);
    P.plinth(154, 344, 122, 25, 46, ["#FFF6DC", "#E8C890", "#9A6A4A"], ["#FFE9C0", "#D8A870", "#8A5A3A"]);
    P.glow(154, 342, 92, 16, "#7A4A2A", 0.45);
    for (const [code, cx, cy, size, turn] of [["1f41a", 44, 424, 64, -14], ["1f980", 268, 428, 62, 8], ["1f334", 24, 292, 110, -6]])
        P.kit(code, cx, cy, size, { turn, shadow: 4 });
    P.motes(22, 4, 0, 0, 308, 330, "#FFFFFF");
});
