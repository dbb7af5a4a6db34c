// The dressing room and what stands in it.

const P = require("paint");

const MIDDLE = 388;
const ROSE = ["#FFEAF0", "#D05C9C", "#5A1868"];

exports["profile/room"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.across(0, 1280, ["#4A1C86", "#A8348E", "#64248E", "#2E1878"]));
    for (let left = -224; left < P.RIGHT; left += 56) {
        P.rect(left, 0, 28, 720, "#0FFFD2F0");
        for (let y = 20; y < 720; y += 56)
            P.poly([left + 42, y - 6, left + 46, y, left + 42, y + 6, left + 38, y], "#1FFFD2F0");
    }
    P.rect(P.LEFT, 0, 1680, 200, P.down(0, 200, ["#D91A0A54", "#001A0A54"]));
    P.glow(MIDDLE, 310, 400, 380, "#FFB0A8", 0.7);
    P.rect(P.LEFT, 600, 1680, 120, P.down(600, 720, ["#3A1468", "#1E0E54"]));
}, { wide: true });

function sunburst(cx, cy, color, reach) {
    for (let i = 0; i < 16; i++) {
        const a = (i * Math.PI) / 8 + 0.1;
        P.poly([cx, cy, cx + Math.cos(a) * 400, cy + Math.sin(a) * 400, cx + Math.cos(a + 0.2) * 400, cy + Math.sin(a + 0.2) * 400],
               P.halo(cx, cy, 60, reach, [P.alpha(color, 0.26), P.alpha(color, 0)]));
    }
}

function mirror(x) {
    const arch = r => {
        x.beginPath();
        x.moveTo(MIDDLE - r, 560);
        x.lineTo(MIDDLE - r, 282);
        x.arc(MIDDLE, 282, r, Math.PI, 0);
        x.lineTo(MIDDLE + r, 560);
        x.closePath();
    };
    for (let i = 0; i < 12; i++) {
        arch(201 + i * 1.3);
        P.fill("#09280446");
    }
    for (const [r, colors] of [[200, ["#FFF0E0", "#F0A090", "#B0506A"]], [196, ["#F0988C", "#D05C78", "#8A3064"]], [168, ["#983C68", "#FFD8C8"]]]) {
        arch(r);
        P.fill(P.down(82, 560, colors));
    }
    arch(164);
    P.inside(() => {
        P.rect(0, 0, 800, 720, P.down(118, 560, ["#7A5CF0", "#4A30B8", "#2C1880"]));
        sunburst(MIDDLE, 350, "#FFDCFF", 260);
        P.glow(MIDDLE, 330, 220, 240, "#FFC8F0", 0.75);
        P.poly([220, 300, 420, 100, 470, 100, 220, 350], "#1AFFFFFF");
        P.poly([220, 366, 486, 100, 500, 100, 220, 380], "#1AFFFFFF");
    });
    for (let i = 0; i <= 8; i++)
        P.bulb(MIDDLE - Math.cos((i * Math.PI) / 8) * 182, 282 - Math.sin((i * Math.PI) / 8) * 182, 11, true);
    for (const y of [353, 424, 495])
        for (const side of [-1, 1])
            P.bulb(MIDDLE + side * 182, y, 11, true);
    for (const [dx, dy, r] of [[-134, -52, 13], [136, -36, 10], [-128, 84, 9], [130, 80, 14], [-142, 22, 6]])
        P.sparkle(MIDDLE + dx, 366 + dy, r);
}

function table() {
    for (let left = 166; left < 609; left += 37)
        P.rect(left, 596, 37.5, 124, P.across(left, left + 37, ["#5A1868", "#9A3484", "#5A1868"]));
    P.rect(166, 596, 445, 124, P.down(596, 720, ["#991E063C", "#1A1E063C", "#801E063C"]));
    P.poly([176, 548, 600, 548, 624, 594, 152, 594], P.down(548, 594, ["#E8A8C8", "#FFEAF0"]));
    P.glow(MIDDLE, 560, 170, 14, "#8A5CF0", 0.55);
    P.box(150, 592, 476, 16, 6, P.down(592, 608, [[0, "#FFFFFF"], [0.3, "#F0B0C0"], [1, "#A84878"]]));
    for (const cx of [196, 548, 590])
        P.glow(cx, 578, 34, 8, "#5A1460", 0.7);
    for (const [code, cx, cy, size, turn] of [["1f337", 198, 500, 78, -12], ["1f3fa", 200, 552, 62, 0], ["1f9f4", 586, 546, 70, 0],
             ["1f484", 546, 556, 52, 0], ["1f576-fe0f", 274, 568, 58, -6]])
        P.kit(code, cx, cy, size, { turn, shadow: 3 });
}

exports["profile/mirror"] = P.picture(520, 664, x => {
    mirror(x);
    table();
}, { left: 128, top: 56, density: 1.5 });

exports["profile/pedestal"] = P.picture(520, 720, () => {
    sunburst(MIDDLE, 342, "#FFF0D8", 255);
    P.beam(MIDDLE, 0, 60, MIDDLE, 520, 280, "#FFE8D8", 0.3);
    P.plinth(MIDDLE, 600, 232, 34, 22, ["#C878B8", "#8A3484", "#3A1058"], P.GOLD);
    P.plinth(MIDDLE, 516, 190, 32, 84, ["#FFEAF0", "#8A2C84", "#42125C"], P.GOLD);
    P.glow(MIDDLE, 516, 170, 26, "#FFFFFF", 0.8);
    P.glow(MIDDLE, 514, 110, 14, "#7A2C8C", 0.7);
    P.disc(MIDDLE, 342, 140, P.halo(MIDDLE, 342, 100, 140, ["#2C1880", "#4A30B8"]));
    for (const [cx, cy, r] of [[206, 232, 15], [566, 270, 12], [196, 408, 9], [578, 430, 16], [254, 150, 8], [528, 168, 10]])
        P.sparkle(cx, cy, r);
}, { left: 128, top: 0, density: 1.5 });

exports["profile/side stage"] = P.picture(304, 600, () => {
    P.beam(292, 0, 40, 292, 440, 165, "#FFE8D8", 0.3);
    sunburst(292, 320, "#FFF0D8", 150);
    P.plinth(292, 430, 112, 22, 56, ROSE, P.GOLD);
    P.glow(292, 428, 70, 11, "#7A2C8C", 0.7);
    for (const [cx, cy, r] of [[186, 226, 13], [398, 270, 10], [376, 180, 7], [178, 360, 8]])
        P.sparkle(cx, cy, r);
}, { left: 140, top: 0, density: 1.5 });

exports["profile/rim"] = P.picture(260, 260, () => {
    P.layer({ shadow: 5 }, () => P.disc(130, 130, 116, P.gold(14, 246)));
    P.disc(130, 130, 102, "#8A4304");
    for (let i = 0; i < 12; i++) {
        const cx = 130 + Math.cos((i * Math.PI) / 6) * 109;
        const cy = 130 + Math.sin((i * Math.PI) / 6) * 109;
        P.disc(cx, cy + 1, 9, "#A85A08");
        P.disc(cx, cy, 7, P.halo(cx - 2, cy - 3, 0, 10, i % 2 ? ["#FFFFFF", "#4FD8E8", "#1460C0"] : ["#FFFFFF", "#FF5C93", "#A00840"]));
    }
});

exports["profile/burst"] = P.picture(280, 200, () => {
    P.glow(140, 110, 130, 90, "#FFF3C0", 0.8);
    for (const side of [-1, 1])
        for (const a of [-0.15, -0.57, -0.99])
            P.line([140 + side * Math.cos(a) * 98, 118 + Math.sin(a) * 92, 140 + side * Math.cos(a) * 120, 118 + Math.sin(a) * 112], "#FFF3C0", 5);
});

exports["profile/sparkle"] = P.picture(62, 62, () => P.sparkle(31, 31, 17));

exports["profile/level star"] = P.picture(340, 340, () => {
    sunburst(170, 170, "#FFD27A", 168);
    P.glow(170, 170, 150, 150, "#FFC24A", 0.6);
    P.kit("2b50", 170, 166, 230, { shadow: 6 });
    for (const [cx, cy, r] of [[62, 84, 16], [286, 104, 12], [274, 262, 15]])
        P.sparkle(cx, cy, r);
});

exports["profile/arrow up"] = P.picture(32, 32, () => P.poly([16, 2, 30, 17, 22, 17, 22, 30, 10, 30, 10, 17, 2, 17], P.down(2, 30, ["#7DF5C6", "#1C9169"])));

exports["profile/tabs/frames"] = P.picture(68, 68, () => {
    P.disc(34, 34, 25);
    P.stroke(P.gold(4, 64), 12);
    for (let i = 0; i < 8; i++)
        P.disc(34 + Math.cos((i * Math.PI) / 4) * 25, 34 + Math.sin((i * Math.PI) / 4) * 25, 5, i % 2 ? "#4FD8E8" : "#FF5C93");
});

exports["profile/hat in light"] = P.picture(64, 64, () => {
    P.disc(32, 32, 32, P.down(0, 64, ["#E8FFF8", "#58D8C8"]));
    P.kit("1f3a9", 32, 29, 52);
});
