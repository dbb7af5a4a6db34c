// A mountain at dawn, with a trophy between two torches on its summit.
const P = require("paint");

const MID = 500;

/** Its right side catches the sun. */
function peak(cx, top, wide, snow, sun) {
    const high = 740 - top, left = [], right = [];
    for (const [out, down] of [[0.07, 0.07], [0.17, 0.13], [0.23, 0.22], [0.36, 0.3], [0.45, 0.43], [0.62, 0.55], [0.78, 0.75], [1, 1]]) {
        left.unshift(cx - wide * out, top + high * down);
        right.push(cx + wide * out, top + high * down + 8);
    }
    const sunny = [
        cx, top, cx + wide, top, cx + wide, 740, cx + 60, 740, cx + 10, top + high * 0.6, cx + 34, top + high * 0.4, cx - 4,
        top + high * 0.24, cx + 12, top + high * 0.12
    ];
    P.inside(() => {
        P.rect(P.LEFT, top, 1680, high, P.down(top, 720, ["#6A4CC8", "#40289C", "#20125C"]));
        P.poly(sunny, P.down(top, 700, [sun, [0.45, P.mix(sun, "#4A28A0", 0.6)], [1, "#301878"]]));
        const cap = [cx - wide, top - 10, cx - wide, top + snow];
        for (let u = -wide * 0.4, i = 0; u < wide * 0.4; u += 24, i++) cap.push(cx + u, top + snow + (i % 2 ? 16 : -10) + P.rnd(-7, 7));
        cap.push(cx + wide, top + snow, cx + wide, top - 10);
        P.inside(() => {
            P.rect(P.LEFT, top, 1680, high, "#C8B8FA");
            P.poly(sunny, "#FFF0E4");
        }, () => P.poly(cap));
        for (let i = 0; i < 9; i++) {
            const v = P.rnd(0.3, 0.8), u = cx + P.rnd(-0.8, 0.8) * wide * v, y = top + high * v;
            P.poly([u, y, u + 30, y + 70, u - 6, y + 54, u - 44, y + 84], u > cx ? "#1FFFC8B0" : "#26160C50");
        }
    }, () => P.poly([...left, cx, top, ...right]));
}

exports["chipolymp/backdrop"] = P.backdrop(() => {
    P.sow(7);
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 460, ["#2A1880", [0.3, "#6A2CAC"], [0.58, "#D8589C"], [0.8, "#FF9A78"], [1, "#FFD89A"]]));
    P.starField(100, P.LEFT, 0, 1680, 150);
    P.glow(1086, 280, 460, 300, "#FFD89A", 0.9);
    P.rays(1086, 260, 560, 16, "#FFE9B8", 0.34);
    P.glow(1086, 260, 150, 150, "#FFFBE0", 1);
    P.disc(1086, 260, 62, P.down(198, 322, ["#FFFFF0", "#FFE8A8"]));
    P.cloud(900, 186, 0.6, "#FFE0D0", "#F090A8");
    P.cloud(1200, 170, 0.56, "#FFD0D0", "#D870A8");
    P.cloud(-120, 240, 0.6, "#F8B8D8", "#B058B0");
    P.cloud(1410, 250, 0.6, "#FFD8D0", "#E080A0");
    P.cloud(96, 176, 0.72, "#F8B8D8", "#B058B0");
    for (const [base, dark, light, gap] of [[350, "#E888A8", "#FFB898", 150], [420, "#A858B0", "#F098A0", 190]])
        for (let cx = -260; cx < 1640; cx += gap * P.rnd(0.7, 1)) {
            const y = base - P.rnd(10, 70);
            P.poly([cx - gap * 1.6, y + 240, cx, y, cx + gap * 1.6, y + 240], P.down(y, y + 200, [dark, light]));
            P.poly([cx, y, cx + gap * 1.6, y + 240, cx + 30, y + 240, cx - 8, y + 60], "#22FFF0C8");
        }
    P.rect(P.LEFT, 470, 1680, 250, P.down(470, 720, ["#00C070B8", [0.25, "#C070B8"], [1, "#5A30A0"]]));
    peak(MID - 620, 330, 330, 44, "#C878C8");
    peak(MID - 330, 226, 400, 62, "#C878C8");
    peak(MID + 322, 240, 400, 58, "#E888B0");
    peak(MID, 84, 800, 196, "#9048C0");
    P.cloud(100, 470, 0.95, "#FFE0E8", "#B078D0");
    P.cloud(900, 352, 0.45, "#FFF0E0", "#E8A0C0");
    for (const [cx, bottom, h] of [[104, 700, 190], [30, 736, 260], [168, 756, 180], [850, 736, 190], [906, 706, 150], [1262, 770, 270],
             [1190, 770, 190], [960, 770, 180], [-60, 740, 220], [-140, 760, 280], [1340, 740, 210], [1430, 760, 280]])
        P.fir(cx, bottom, h, P.down(bottom - h, bottom, ["#2C1C7C", "#160C50"]));
    P.rays(MID, 80, 250, 14, "#FFE9A0", 0.5);
    P.glow(MID, 80, 130, 110, "#FFE08A", 0.9);
    P.box(MID - 84, 150, 168, 48, 6, P.down(150, 198, ["#A890E8", "#6A50C0"]));
    P.box(MID - 96, 134, 192, 20, 7, P.down(134, 154, ["#FFFFFF", "#C8B8F5"]));
    for (const cx of [MID - 72, MID + 72]) {
        P.poly([cx - 6, 104, cx + 6, 104, cx + 3, 138, cx - 3, 138], "#8A4A1C");
        P.fire(cx, 100, 42);
        P.outline([[cx - 16, 96], [cx + 16, 96], [cx + 12, 112, cx, 112], [cx - 12, 112, cx - 16, 96]], P.brass(92, 116));
    }
    P.kit("1f3c6", MID, 80, 124, { shadow: 4 });
    P.poly([MID - 66, 196, MID + 66, 196, MID + 146, 720, MID - 146, 720], "#3A2488");
    P.kit("1f985", 820, 96, 60);
    P.headShade("#0F0740", 0.5);
}, { wide: true });

exports["chipolymp/pin"] = P.picture(92, 112, () => {
    P.glow(46, 46, 46, 46, "#FFF0B0", 0.6);
    P.poly([24, 74, 68, 74, 46, 108], "#E08A12");
    P.disc(46, 46, 42, P.down(4, 88, ["#FFF6C9", "#FFC43A", "#E08A12"]));
});

exports["chipolymp/medal"] = P.picture(240, 240, () => {
    P.glow(120, 130, 118, 110, "#FFE08A", 0.8);
    P.kit("1f3c5", 120, 116, 210, { shadow: 6 });
    P.sparkles([[52, 70, 14], [192, 96, 11]]);
});

function stairs(cx, bottom, scale, done, draw) {
    P.at(cx, bottom, scale, 0, () => {
        for (const i of P.range(4).reverse()) {
            const left = i * 52 - 104, h = 34 + i * 34;
            P.box(left, -h, 52, h, 4, P.down(-h, 0, i < done ? ["#FFB78E", "#9A5478"] : i === done ? ["#FFC43A", "#C96A08"] : ["#A890E8", "#4C389C"]));
            P.box(left - 2, -h - 4, 56, 9, 4, i < done ? "#FFF0E0" : i === done ? "#FFFBE0" : "#E0D8FF");
            if (i < done) P.fire(left + 26, -h - 6, 24);
        }
        draw?.();
    });
}

exports["chipolymp/icon"] = P.picture(196, 196, () => {
    P.glow(110, 90, 96, 90, "#FFD25A", 0.8);
    stairs(98, 182, 0.88, 2);
    P.kit("1f3c6", 144, 38, 76, { shadow: 4 });
});

function card(name, draw) {
    exports[`chipolymp/help ${name}`] = P.picture(308, 226, () => {
        P.glow(154, 120, 150, 110, "#FFE9B8", 0.6);
        draw();
    });
}
card("win", () => {
    P.kit("1f3b0", 118, 116, 150, { shadow: 6 });
    P.chips([[214, 70, 28, 0.8, -14, 1], [246, 116, 24, 0.6, 18, 0], [206, 158, 26, 0.8, 8, 2]]);
    P.sparkles([[190, 40, 12], [270, 74, 9]]);
});
card("climb", () => {
    stairs(154, 216, 1.05, 2);
    P.chips([[236, 44, 24, 0.8, -14, 1], [268, 66, 20, 0.7, 18, 2]]);
    P.at(178, 66, 0.7, 0, () => P.poly([0, -44, 36, -6, 15, -6, 15, 40, -15, 40, -15, -6, -36, -6], P.down(-44, 40, ["#D8FFE8", "#30CD6B"])));
});
card("slip", () => {
    stairs(154, 216, 1.05, 1);
    P.box(66, 20, 172, 24, 12, "#DD0F0740");
    P.box(70, 24, 140, 16, 8, P.across(70, 210, ["#FFC43A", "#FF5A2A"]));
    P.glow(210, 32, 40, 34, "#FF7A2A", 0.9);
    P.at(246, 66, 0.7, 180, () => P.poly([0, -44, 36, -6, 15, -6, 15, 40, -15, 40, -15, -6, -36, -6], P.down(-44, 40, ["#FFD0E0", "#F52983"])));
});

exports["chipolymp/stage"] = P.stage(["#B8A0F5", "#6A4CC8", "#40289C", "#1C1058"], () => {
    P.cloud(70, 96, 0.6, "#C8B8FA", "#6A50C0");
    P.cloud(250, 62, 0.5, "#C8B8FA", "#6A50C0");
    stairs(154, 470, 1.35, 1);
});

exports["chipolymp/panel"] = P.picture(320, 638, () => {
    P.sow(4);
    P.rect(0, 0, 320, 638, P.down(0, 470, ["#241470", [0.4, "#6A2CAC"], [0.8, "#C8509C"], [1, "#F08A88"]]));
    P.starField(40, 0, 0, 320, 160);
    P.rays(160, 160, 300, 14, "#FFE9B8", 0.28);
    P.glow(160, 160, 170, 150, "#FFD89A", 0.6);
    P.poly([-20, 638, -20, 470, 60, 380, 110, 430, 180, 340, 270, 450, 340, 400, 340, 638], P.down(340, 638, ["#7A48C8", "#2A1670"]));
    P.poly([180, 340, 206, 372, 188, 366, 172, 380, 150, 378], "#E8DCFF");
    P.rect(0, 480, 320, 158, P.down(480, 638, ["#00160C50", "#DD160C50"]));
    P.rect(0, 0, 320, 110, P.down(0, 110, ["#CC160C50", "#00160C50"]));
    P.corners(22);
});
