const P = require("paint");

const CX = 384;
const CY = 358;
const STEP = P.TAU / 20;
const FIELDS = [["#3A128F", "#8B47F5"], ["#8A0F74", "#E83EB4"], ["#3A128F", "#8B47F5"], ["#12278F", "#2F86F5"]];

function tower(cx, top, w) {
    const stone = P.down(180, 520, ["#35178A", "#5A22A0"]);
    P.rect(cx - w / 2, top, w, 600 - top, stone);
    P.box(cx - w * 0.62, top - 4, w * 1.24, 10, 3, stone);
    P.curve([cx - w * 0.75, top, cx - w * 0.3, top - w * 0.6, cx - w * 0.1, top - w * 1.3, cx, top - w * 2,
        cx + w * 0.1, top - w * 1.3, cx + w * 0.3, top - w * 0.6, cx + w * 0.75, top], stone);
    for (let y = top + 20; y < 480; y += 56) {
        P.glow(cx, y + 7, 20, 20, "#FFC46A", 0.6);
        P.box(cx - w * 0.11, y, w * 0.22, 15, w * 0.11, "#FFD98A");
    }
}

/** A tablet sees it from line -240 on. */
function night() {
    P.rect(P.LEFT, -240, 1680, 960, P.down(0, 720, [[0, "#120A4A"], [0.4, "#35178A"], [0.7, "#8A2FB4"], [1, "#3A1488"]]));
    P.glow(980, 470, 560, 300, "#F05AC0", 0.6);
    P.glow(60, 120, 420, 320, "#3F6BFF", 0.55);
    P.stars(220, 4, 520);
    P.glow(84, 84, 200, 200, "#D6C2FF", 0.7);
    P.disc(76, 72, 50, P.rad(60, 54, 84, ["#FFFFFF", "#EDE2FF", "#B9A0F5"]));
    for (const crater of [[58, 56, 9], [94, 50, 6], [98, 84, 10]]) P.disc(...crater, P.alpha("#A98CF0", 0.35));
    P.cloud(30, 136, 0.62, "#B9A8FF", "#4A3FC8");
    P.glow(1230, 320, 190, 190, "#FF8AD0", 0.6);
    for (const place of [[1238, 306, 36], [1200, 352, 26], [1274, 344, 26]]) tower(...place);
    P.ridge(520, 26, 2, P.down(480, 620, ["#5A22A4", "#3A1688"]));
    P.sow(3);
    for (let X = P.LEFT; X < P.RIGHT; X += 34) P.fir(X + P.rnd() * 20, 590, 110 + P.rnd() * 90, P.down(400, 600, ["#42199A", "#2F137C"]));
    P.glow(800, 590, 700, 80, "#E07AF0", 0.55);
    for (const fir of [[-130, 680, 380], [-10, 660, 330], [60, 680, 240], [1290, 680, 330], [1410, 690, 400], [790, 660, 150]])
        P.fir(...fir, P.down(200, 680, ["#22106A", "#190A50"]));
    P.ridge(650, 10, 5, P.down(630, 720, ["#2F1584", "#130840"]), P.alpha("#B48CFF", 0.45));
    P.glow(CX, CY, 520, 520, "#C06BFF", 1);
    // Violet, which the second skin makes blue: pink would become a stain there.
    P.glow(1004, 160, 360, 260, "#9A4BF0", 0.8);
    P.glow(1000, 185, 280, 165, "#C9A0FF", 0.5);
}

function rim() {
    P.disc(0, 5, 340, "#7A3A00");
    P.disc(0, 0, 340, P.down(-340, 340, ["#FFF9DC", "#FFC43A", "#D9780A"]));
    P.disc(0, 0, 333, P.down(-333, 333, ["#E8940F", "#C96A08", "#9A4A04"]));
    P.disc(0, 0, 312, P.down(-312, 312, ["#FFC43A", "#FFE27A", "#FFF6C9"]));
    P.disc(0, 0, 306, "#2A0E6E");
    for (const i of P.range(40)) P.bulb(Math.cos(((i + 0.5) * STEP) / 2) * 322.5, Math.sin(((i + 0.5) * STEP) / 2) * 322.5, 6.5, i % 2 === 0);
}

function wedge(r, style, half = STEP / 2) {
    const x = P.x;
    x.beginPath();
    x.moveTo(0, 0);
    x.arc(0, 0, r, -half, half);
    x.closePath();
    P.fill(style);
}

function pegs(numbers) {
    for (const i of numbers) {
        const X = Math.cos((i + 0.5) * STEP) * 301, Y = Math.sin((i + 0.5) * STEP) * 301;
        P.disc(X, Y, 6.5, P.alpha("#14003C", 0.5));
        P.disc(X, Y, 5.5, P.rad(X, Y, 6, P.GOLD));
    }
}

function crystalBall() {
    P.star(0, 3, 112, 0.8, 20, "#8A4304");
    P.star(0, 0, 112, 0.8, 20, P.down(-112, 112, P.GOLD));
    P.disc(0, 0, 88, P.down(-88, 88, ["#8A4304", "#FFF6C9"]));
    P.disc(0, 0, 82, P.rad(6, 30, 112, ["#B8FBFF", "#4F9BFF", "#5A2BD6", "#22106A"]));
    P.inside(() => {
        P.glow(-34, 10, 60, 44, "#FF6AD6", 0.8);
        P.glow(20, 62, 66, 34, "#FFFFFF", 0.7);
        for (const arm of P.range(3)) {
            const turn = arm * 2.1;
            const points = P.range(40).flatMap(i => [Math.cos(0.6 + i / 10 + turn) * (9.6 + i * 1.6), 6 + Math.sin(0.6 + i / 10 + turn) * (7.2 + i * 1.2)]);
            P.line(points, P.alpha("#FFFFFF", 0.2), 6);
        }
    });
    P.sparkles([[2, 8, 30], [40, -18, 11], [-38, 36, 9]], "#FFFFFF");
    P.at(-22, -52, 1, -24, () => P.oval(0, 0, 38, 17, P.down(-17, 17, [P.alpha("#FFFFFF", 0.85), P.alpha("#FFFFFF", 0.08)])));
}

exports["magicbonuswheel/wood"] = P.backdrop(() => {
    night();
    P.shade(CX, 712, 380, 40, 1);
    P.plinth(CX, 690, 230, 22, 40, ["#7A4BE8", "#4A24B0", "#22106A"], P.GOLD_ROD);
    P.at(CX, CY, 1, 0, () => {
        P.disc(0, 8, 344, P.alpha("#0A0228", 0.45));
        rim();
    });
    P.sparkles([[748, 280, 12], [776, 230, 9], [742, 96, 12], [1130, 74, 10], [868, 52, 9]]);
    P.motes(9, 5, 700, 520, 120, 130, "#8AF0FF");
    P.motes(5, 6, 0, 480, 70, 110, "#8AF0FF");
    P.glow(70, 650, 120, 110, "#FFB95A", 0.6);
    P.kit("1f56f-fe0f", 40, 650, 104, { shadow: 4 });
    P.kit("1f4da", 106, 674, 78, { shadow: 4 });
    P.glow(710, 665, 110, 95, "#5AF5B0", 0.5);
    P.kit("2697-fe0f", 692, 656, 108, { shadow: 4 });
    P.kit("1f344", 776, 682, 58, { shadow: 4, turn: 8 });
}, { wide: true });

exports["magicbonuswheel/wood above"] = P.picture(1680, 242, () => {
    night();
    P.sow(8);
    P.starField(110, P.LEFT, -240, 1680, 260);
    P.sparkles([[612, -58, 9], [930, -76, 12], [1128, -34, 8]]);
}, { left: P.LEFT, top: -240, density: 1.5 });

exports["magicbonuswheel/disc"] = P.picture(616, 616, () => {
    for (const i of P.range(20)) P.at(0, 0, 1, i * 18, () => wedge(304, P.across(70, 290, FIELDS[i % 4])));
    for (const i of P.range(20)) P.at(0, 0, 1, i * 18 + 9, () => P.line([90, 0, 304, 0], P.alpha("#FFE9A0", 0.8), 2));
    const dark = strength => P.alpha("#14003C", strength);
    P.disc(0, 0, 305, P.rad(0, 0, 305, [[0, dark(0.6)], [0.5, dark(0)], [0.92, dark(0)], [1, dark(0.55)]]));
    pegs(P.range(20));
}, { left: -308, top: -308, density: 1.5 });

const field = { left: 80, top: -60 };
exports["magicbonuswheel/best field"] = P.picture(236, 120, () => {
    wedge(304, P.across(70, 290, ["#12063A", "#2A1268"]), STEP / 2 - 0.005);
    pegs([-1, 0]);
}, field);
exports["magicbonuswheel/lit field"] = P.picture(236, 120, () => {
    wedge(303, P.across(80, 306, ["#FFB726", "#FFE27A", "#FFF6C9"]), STEP / 2 - 0.008);
    P.stroke("#FFFFFF", 4);
    pegs([-1, 0]);
}, field);

exports["magicbonuswheel/hub"] = P.picture(240, 240, crystalBall, { left: -120, top: -120 });
exports["magicbonuswheel/wand"] = P.picture(150, 230, () =>
    P.at(42, 20, 1, 68, () => {
        P.box(14, -4, 190, 22, 11, P.alpha("#0A0228", 0.35));
        P.box(10, -9, 190, 18, 9, P.down(-9, 9, ["#12063A", "#3A2794", "#8E78F0", "#22165F"]));
        P.box(168, -11, 38, 22, 9, P.down(-11, 11, ["#B9A8FF", "#FFFFFF", "#C4B8FA"]));
        for (const X of [40, 160]) P.box(X, -12, 10, 24, 4, P.down(-12, 12, ["#C96A08", "#FFF6C9", "#FFC43A"]));
    }));
exports["magicbonuswheel/star"] = P.picture(160, 160, () => {
    P.glow(80, 80, 80, 80, "#FFE9A0", 0.9);
    P.at(80, 80, 1, -90, () => {
        P.star(-3, 0, 44, 0.5, 5, "#7A3A00");
        P.stroke("#7A3A00", 9);
        P.star(0, 0, 44, 0.5, 5, "#FFC43A");
        P.stroke("#FFF6C9", 4);
        for (const i of P.range(5))
            P.at(0, 0, 1, i * 72, () => {
                P.poly([0, 0, 0, -43, 12.7, -17.5], "#FFF0A8");
                P.poly([0, 0, 0, -43, -12.7, -17.5], "#F5A01E");
            });
    });
    P.disc(80, 80, 13, "#7A3A00");
    P.gem(80, 80, 12, ["#FFC2F0", "#E83EB4", "#7A0F6A"]);
});

exports["magicbonuswheel/icon"] = P.picture(160, 160, () =>
    P.at(80, 80, 1, 0, () => {
        P.disc(0, 0, 78, P.rad(0, 0, 78, [[0.8, "#FFF6C9"], [0.92, "#FFC43A"], [1, "#C96A08"]]));
        for (const i of P.range(8)) P.at(0, 0, 1, i * 45, () => wedge(64, P.across(0, 60, FIELDS[i % 4]), P.TAU / 16));
        for (const i of P.range(8))
            P.at(0, 0, 1, i * 45 + 22.5, () => {
                P.line([0, 0, 64, 0], "#FFE9A0", 2.5);
                P.disc(71, 0, 4, "#FFFFFF");
            });
        P.at(0, 0, 0.25, 0, crystalBall);
    }));
