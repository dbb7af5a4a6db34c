// What passes behind the doors, each layer at its own speed. Every second copy is mirrored, so the ends always meet.

const P = require("paint");
const table = require("./dravo.json");

const WIDTH = 1680;
const across = (from, step, draw) => {
    for (let cx = from; cx < WIDTH + 100; cx += step) draw(cx);
};

function land(y, amp, seed, colors) {
    const points = [];
    for (let place = 0; place <= WIDTH; place += 12) points.push(place, P.ridgeY(place, y, amp, seed));
    P.poly([...points, WIDTH, 470, 0, 470], P.down(y - amp, 440, colors));
}

const FAR = {
    default: c => {
        P.kit("1f3ef", 352, 258, 100, { tint: "#C07A3CB0" });
        P.kit("1f5fb", 1180, 226, 200, { tint: "#D08A4CB8" });
        land(300, 34, 2, c.far);
    },
    xmas2022: c => {
        land(276, 46, 4, [P.lighter(c.far[1], 1.1), c.far[0]]);
        across(40, 58, cx => P.fir(cx + P.rnd(-14, 14), 372 + P.rnd(0, 30), P.rnd(60, 130), P.down(240, 400, ["#B8D0F0", "#4A74B8"])));
    },
    halloween: c => {
        land(300, 40, 6, c.far);
        for (const [cx, h] of [[280, 130], [840, 170], [1330, 120]]) {
            P.box(cx - 26, 310 - h, 52, h + 40, 0, "#3A1450");
            P.poly([cx - 40, 312 - h, cx, 250 - h, cx + 40, 312 - h], "#2C0C40");
            P.disc(cx, 340 - h, 8, "#FFC040");
        }
    },
    carnival: c => {
        P.kit("1f3a1", 420, 232, 230, { tint: "#A03898C0" });
        P.kit("1f3a2", 1220, 262, 200, { tint: "#A03898C0" });
        land(330, 24, 3, c.far);
    },
};

function wall(c, rails) {
    P.rect(0, 388, WIDTH, 170, P.down(388, 556, c.wall, [0, 0.25, 1]));
    for (const row of P.range(5))
        for (const i of P.range(29)) P.box(i * 62 - (row % 2) * 31, 410 + row * 29, 58, 25, 4, P.alpha(P.rnd() < 0.5 ? "#FFFFFF" : c.night, P.rnd(0.05, 0.15)));
    rails();
}

function road(c) {
    P.rect(0, 548, WIDTH, 172, P.down(548, 720, c.road));
    let top = 556;
    for (const row of P.range(6)) {
        const h = 15 + row * 5,
            w = 62 + row * 17;
        for (const i of P.range(30)) P.box((i + (row % 2) * 0.5) * w - 40, top, w - 7, h - 4, h * 0.36, P.alpha("#FFFFFF", 0.05 + P.rnd(0, 0.09)));
        top += h;
    }
}

const NEAR = {
    default: c => {
        for (const cx of [80, 470, 900, 1300]) {
            P.line(P.smooth([[cx, 430], [cx + 8, 370], [cx - 6, 310]]), "#3A1858", 14);
            P.bush(cx, 308, 92, 40, ["#FFE0EE", "#F590C8", "#9A3CA0"], cx, 34);
            for (const i of P.range(50)) P.disc(cx + P.rnd(-95, 95), 308 + P.rnd(-55, 45), 1.5 + P.rnd(0, 2), "#AAFFF0F8");
        }
        wall(c, () => {
            P.rect(0, 370, WIDTH, 26, P.down(370, 396, ["#1F8C9C", "#123C6C"]));
            across(0, 18, cx => P.box(cx, 370, 11, 30, 5, P.down(370, 400, ["#4FC4C0", "#16587E"])));
            P.rect(0, 366, WIDTH, 7, "#7ADCD0");
        });
        road(c);
        across(190, 420, cx => {
            P.glow(cx, 440, 120, 110, c.lamp ?? "#FFB060", 0.5);
            P.bush(cx, 546, 56, 22, ["#5FD0A0", "#1C8A7C", "#123C60"], cx, 16);
            P.kit("1f337", cx - 24, 552, 48);
            P.kit("1f33c", cx + 16, 560, 40);
        });
    },
    xmas2022: c => {
        across(120, 380, cx => {
            P.fir(cx, 556, 290, P.down(260, 556, ["#DCECFF", "#3C8C78", "#0C4048"]));
            for (const i of P.range(14)) P.lamp(cx + P.rnd(-50, 50), 360 + P.rnd(0, 170), 4, P.pick(["#FF6C5C", "#FFD84C", "#7CD8FF"]));
        });
        wall({ ...c, wall: [P.alpha(c.wall[0], 0), P.alpha(c.wall[1], 0.35), P.alpha(c.wall[2], 0.7)] }, () => {});
        road(c);
        P.rect(0, 540, WIDTH, 20, P.down(540, 560, [P.alpha("#FFFFFF", 0), "#FFFFFF"]));
        across(300, 520, cx => P.kit("26c4", cx, 548, 74, { shadow: 4 }));
        across(40, 130, cx => P.oval(cx, 560, 90, 15, "#F4F8FF"));
    },
    halloween: c => {
        const dark = c.dark ?? "#1A0A28";
        across(90, 400, cx => {
            P.line(P.smooth([[cx, 560], [cx + 14, 440], [cx - 8, 340], [cx + 20, 240]]), dark, 20);
            for (const [dx, dy] of [[-80, 250], [90, 270], [-50, 200], [70, 190]])
                P.line(P.smooth([[cx + 4, 360], [cx + dx * 0.5, dy + 60], [cx + dx, dy]]), dark, 7);
        });
        wall(c, () => across(0, 34, cx => P.poly([cx, 400, cx + 6, 352, cx + 12, 400], dark)));
        road(c);
        across(210, 420, cx => {
            P.glow(cx, 540, 120, 60, c.lamp ?? "#FFA030", 0.6);
            P.kit("1f383", cx - 20, 546, 66, { shadow: 4 });
            P.kit("1f383", cx + 34, 558, 44, { shadow: 3 });
        });
        P.rect(0, 470, WIDTH, 110, P.down(470, 580, [P.alpha("#8CE04A", 0), P.alpha("#8CE04A", 0.22), P.alpha("#8CE04A", 0)]));
    },
    carnival: c => {
        across(70, 400, cx => {
            P.kit("1f3aa", cx, 330, 190);
            P.kit("1f388", cx + 130, 300, 66);
        });
        wall(c, () => {
            across(0, 60, cx => P.rect(cx, 372, 30, 30, "#FFF0D0"));
            P.rect(0, 366, WIDTH, 7, "#FFD45C");
        });
        road(c);
        P.confetti(160, 0, 560, WIDTH, 150);
        across(200, 420, cx => {
            P.glow(cx, 450, 110, 110, c.lit, 0.5);
            P.kit("1f388", cx - 20, 486, 70);
            P.kit("1f388", cx + 26, 508, 56, { hue: 200 });
            P.line([[cx - 20, 520], [cx, 566]], "#FFFFFF", 1.5);
            P.line([[cx + 26, 536], [cx + 2, 566]], "#FFFFFF", 1.5);
        });
    },
};

/** The second skin's day. Turned from violet, lamplight on a wall would be a patch, and a blossom a cloud of salmon. */
const DAY = {
    default: { wall: ["#00A1B8", "#55D1E4", "#00BCD2"], road: ["#00ACC4", "#009EB7", "#008699"], night: "#007786", lamp: "#FFF6D8" },
    halloween: {
        wall: ["#007988", "#2399A8", "#008896"], road: ["#2399A8", "#008594", "#00717F"], night: "#006978", lamp: "#FFE08A", dark: "#005A68"
    },
};

/** What hangs over the street: the same on both halves, so it is mirrored as well. */
const ABOVE = {
    default: () => {
        P.line(P.smooth([[0, 40], [210, 92], [420, 96], [640, 40]]), "#2A1258", 2.5);
        for (const [cx, cy, s] of [[60, 74, 54], [170, 98, 66], [290, 110, 54], [400, 112, 60], [520, 92, 46]]) {
            P.glow(cx, cy + 8, s * 1.3, s * 1.3, "#FFB050", 0.7);
            P.kit("1f3ee", cx, cy, s);
        }
    },
    xmas2022: () => P.garland(0, 40, 640, 50, 14, 6),
    halloween: () => {
        for (const [cx, cy, s] of [[90, 70, 66], [250, 120, 50], [420, 60, 74], [560, 110, 44]]) P.kit("1f987", cx, cy, s);
    },
    carnival: () => {
        const rope = P.smooth([[0, 30], [160, 74], [320, 84], [480, 74], [640, 30]]);
        P.line(rope, "#FFF0D0", 3);
        P.along(rope, 46).forEach(([cx, cy], i) => P.poly([cx - 16, cy, cx + 16, cy, cx, cy + 34], ["#F8548C", "#FFD45C", "#3CB8E8", "#44C890"][i % 4]));
    },
};

for (const theme of Object.keys(NEAR)) {
    const colors = table[`dailybonuscalendar${theme}/palette`];
    const layers = `dailybonuscalendar${theme}/layers`;
    exports[`${layers}/far`] = P.picture(WIDTH, 400, () => FAR[theme](colors), { top: 70, density: 1 });
    exports[`${layers}/near`] = P.picture(WIDTH, 540, () => NEAR[theme](colors), { top: 180, density: 1.25 });
    if (DAY[theme]) exports[`tovrin/${layers}/near`] = P.picture(WIDTH, 540, () => NEAR[theme]({ ...colors, ...DAY[theme] }), { top: 180, density: 1.25 });
    exports[`${layers}/above`] = P.picture(640, 230, () => ABOVE[theme](colors), { density: 1.5 });
    exports[`${layers}/sky`] = P.picture(640, 360, () => {
        P.stars(90, theme.length, 220, 640);
        P.glow(430, 90, 150, 150, "#FFE0C8", 0.55);
        P.kit("1f315", 430, 90, 84);
        P.cloud(180, 180, 0.8, "#44FFFFFF", "#00FFFFFF");
        P.cloud(510, 220, 0.7, "#44FFFFFF", "#00FFFFFF");
    });
}
