const P = require("paint");
const { MARBLE } = require("./parts.js");

const CX = 290;
/** A tablet shows the temple from here on. */
const ABOVE = -240;

function sea() {
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 720, P.down(0, 470, [[0, "#0C1F52"], [0.35, "#0F5F7E"], [0.66, "#3FAE9E"], [0.86, "#FFD08A"], [1, "#FFA05A"]]));
    P.stars(120, 2, 220);
    P.glow(CX, 400, 520, 340, "#FFD98A", 0.95);
    for (const [cx, cy, scale] of [[-120, 330, 1], [70, 356, 0.9], [520, 330, 0.8], [1380, 340, 1]]) P.cloud(cx, cy, scale, "#FFE6B8", "#D8B49A");
    P.peaks(470, 70, 4, ["#4F9A9A", "#C8B088"], ["#2F7A8A", "#A8A088"]);
    P.rect(P.LEFT, 468, P.RIGHT - P.LEFT, 90, P.down(468, 550, ["#E8B47A", "#2F9A9E", "#0F5F7E"]));
}

function terrace() {
    const stone = X => P.across(X - 9, X + 9, ["#1F6F7A", "#7AC4B8", "#14505F"]);
    for (let X = P.LEFT + 6; X < P.RIGHT; X += 34) {
        P.oval(X, 532, 9, 19, stone(X));
        P.rect(X - 4, 498, 8, 58, stone(X));
    }
    P.rect(P.LEFT, 490, P.RIGHT - P.LEFT, 13, P.down(490, 503, ["#FFE9C0", "#4F9A9A"]));
    P.rect(P.LEFT, 552, P.RIGHT - P.LEFT, 168, P.down(552, 720, ["#1F7F88", "#0C4560", "#0A2148"]));
    for (const i of P.range(30)) P.line([CX + (i - 10) * 80, 553, CX + (i - 10) * 190, 720], P.alpha("#8AF0DC", 0.12), 1.5);
    for (const y of [553, 574, 606, 652]) P.line([P.LEFT, y, P.RIGHT, y], P.alpha("#8AF0DC", 0.14), 1.5);
}

function ivy() {
    P.sow(5);
    for (const [left, length] of [[96, 120], [124, 64], [152, 30], [484, 96], [456, 48]]) {
        P.curve([left, 88, left + 8, 88 + length * 0.3, left - 8, 88 + length * 0.7, left, 88 + length]);
        P.stroke("#0F6F5A", 2);
        let side = 1;
        for (let y = 2; y <= length; y += 11, side = -side)
            P.at(left, 88 + y, 1.1 - y / 300, 180 + side * (40 + P.rnd(0, 1) * 25), () =>
                P.curve([0, 0, -11, -6, -8, -17, 0, -24, 8, -17, 11, -6, 0, 0], P.down(-24, 0, ["#8AE89A", "#14855F"])),
            );
    }
}

/** The cornice is the edge of a roof, and above it the evening goes on. */
function roof() {
    const width = P.RIGHT - P.LEFT, EAVES = -10;
    // the evening over the roof
    P.rect(P.LEFT, ABOVE, width, 250, P.down(ABOVE, 0, ["#0A1550", [0.45, "#12387A"], [0.8, "#1F7C94"], "#3FAE9E"]));
    P.sow(8);
    for (let i = 0; i < 120; i++) P.disc(P.rnd(P.LEFT, P.RIGHT), P.rnd(ABOVE, -80), 0.6 + P.rnd() * P.rnd() * 1.8, P.alpha("#FFF3E0", P.rnd(0.3, 0.95)));
    P.glow(290, -20, 560, 190, "#FFE9B0", 0.75);
    P.rays(290, 60, 420, 18, "#FFF0B8", 0.34);
    for (const [cx, cy, scale] of [[-110, -70, 0.9], [800, -72, 1.05], [650, -58, 0.6], [1380, -70, 0.9]]) P.cloud(cx, cy, scale, "#FFF0D0", "#6FB4BC");
    // the roof: tiles run up to the ridge
    P.rect(P.LEFT, -52, width, 46, P.down(-52, -6, ["#0F5F7E", "#17808A", "#0C4560"]));
    for (let left = P.LEFT - 4; left < P.RIGHT; left += 28) {
        P.box(left, -54, 20, 50, 8, P.across(left, left + 20, ["#0F5F7E", "#4FC0B8", "#0F5F7E"]));
        P.rect(left, -30, 20, 3, P.alpha("#06182F", 0.3));
    }
    P.rect(P.LEFT, -58, width, 7, P.down(-58, -51, ["#B8F5E4", "#2F9A9E"]));
    // palmettes stand on the eaves
    for (let cx = P.LEFT + 42; cx < P.RIGHT; cx += 112)
        P.at(cx, EAVES, 1, 0, () => {
            P.glow(0, -22, 46, 42, "#06182F", 0.6);
            for (const [turn, h] of [[-72, 30], [72, 30], [-46, 38], [46, 38], [-22, 44], [22, 44], [0, 50]])
                P.at(0, 0, 1, turn, () => {
                    P.curve([0, 0, -8, -h * 0.4, -9, -h * 0.75, 0, -h, 9, -h * 0.75, 8, -h * 0.4, 0, 0], P.down(-h, 0, ["#FFF6C9", "#FFC43A", "#B85E04"]));
                    P.stroke("#8A4304", 1.2);
                });
            P.disc(0, -3, 9, P.down(-12, 6, P.GOLD));
        });
    P.rect(P.LEFT, EAVES + 10, width, 12, P.alpha("#06182F", 0.5));
    P.rect(P.LEFT, EAVES, width, 11, P.down(EAVES, EAVES + 11, P.GOLD));
}

function frieze() {
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 84, P.down(0, 84, ["#0A2148", "#0F4A62"]));
    // Fainter where a phone's title stands.
    for (let X = P.LEFT + 8; X < P.RIGHT; X += 44)
        P.line([X + 44, 58, X, 58, X, 26, X + 32, 26, X + 32, 48, X + 12, 48, X + 12, 37, X + 21, 37], P.alpha("#5AD6C8", X < 460 ? 0.2 : 0.34), 3.5);
    P.rect(P.LEFT, 88, P.RIGHT - P.LEFT, 30, P.down(88, 118, [P.alpha("#06182F", 0.45), P.alpha("#06182F", 0)]));
    P.rect(P.LEFT, 80, P.RIGHT - P.LEFT, 8, P.down(80, 88, P.GOLD));
}

/** Her wheel stands behind her like a halo. */
function wheel() {
    P.at(CX, 250, 1, 0, () => {
        P.glow(0, 0, 230, 230, "#FFF0B8", 0.9);
        P.star(0, 0, 156, 0.86, 24, P.down(-156, 100, ["#FFF6C9", "#FFC43A", "#E8940F"]));
        P.disc(0, 0, 131, "#8A4304");
        P.disc(0, 0, 128, P.rad(0, 0, 128, ["#5AD6C8", "#14808F", "#0A3F66"]));
        for (const i of P.range(12)) P.at(0, 0, 1, i * 30, () => P.poly([0, 0, -16, -127, 16, -127], P.alpha("#C8FFF0", 0.12)));
    });
}

function temple() {
    sea();
    terrace();
    P.rays(CX, 290, 430, 16, "#FFF0B8", 0.4);
    for (const X of [-130, 42, 538]) P.column(X, 88, 590, 62, MARBLE, P.GOLD_ROD);
    P.rect(570, 84, P.RIGHT - 570, 640, P.across(570, 700, [P.alpha("#06223F", 0), P.alpha("#06223F", 0.62)]));
    roof();
    frieze();
    ivy();
    wheel();
    P.plinth(CX, 556, 244, 34, 34, MARBLE, null);
    P.plinth(CX, 512, 204, 28, 56, ["#8AE0CC", "#17808A", "#0A3A55"], P.GOLD_ROD);
    P.sparkles([[196, 150, 14], [464, 240, 9], [116, 262, 11]]);
    P.motes(6, 3, 84, 220, 60, 220, "#FFE9A0");
    P.motes(6, 5, 440, 220, 60, 220, "#FFE9A0");
    P.leaves(-6, 730, 1.25, 22, ["#3FC49A", "#0A3A55"]);
}
exports["fortunachest/temple"] = P.backdrop(temple, { wide: true });
exports["fortunachest/temple above"] = P.picture(1680, 2 - ABOVE, temple, { left: P.LEFT, top: ABOVE, density: 1.5 });
