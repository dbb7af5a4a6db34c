// A lottery studio in deep teal, its wheel of two rings, and the balls. The wheel's middle is at 520, 318.
const P = require("paint");

const X = 520, Y = 318, FLOOR = 572;
/** A tablet shows the studio from here on. */
const ABOVE = -240;
const BALLS = {
    regular: ["#D8C0FF", "#8A55F0", "#35129A"],
    spun: ["#C8FFF8", "#2FB8C8", "#0A4C6E"],
    glow: ["#FFFBE0", "#FFC43A", "#B85A04"],
};

function ball(cx, cy, r, colors) {
    P.disc(cx, cy + r * 0.08, r, P.alpha("#020E28", 0.5));
    P.disc(cx, cy, r, P.rad(cx, cy - r * 0.4, r * 1.6, colors));
    P.disc(cx, cy, r * 0.63, P.down(cy - r * 0.63, cy + r * 0.63, ["#FFFFFF", "#E4E0F4"]));
    P.oval(cx - r * 0.1, cy - r * 0.76, r * 0.36, r * 0.13, P.alpha("#FFFFFF", 0.75));
}
for (const [name, colors] of Object.entries(BALLS))
    exports[`personaljackpot/balls/${name}`] = P.picture(88, 88, () => ball(44, 42, 41, colors));

/** A ring of equal fields around 0, 0; field 0 lies to the right. */
function ring(from, to, count, turn, colors) {
    const x = P.x;
    for (const i of P.range(count)) {
        const middle = (turn * i * P.TAU) / count, half = P.TAU / count / 2;
        x.beginPath();
        x.arc(0, 0, to, middle - half, middle + half);
        x.arc(0, 0, from, middle + half, middle - half, true);
        x.closePath();
        P.fill(P.rad(0, 0, to, colors[i % colors.length].map((color, k) => [k === 0 ? from / to : 1, color])));
    }
    for (const i of P.range(count)) {
        const a = ((i + 0.5) * P.TAU) / count;
        P.line([Math.cos(a) * from, Math.sin(a) * from, Math.cos(a) * to, Math.sin(a) * to], "#FFE9A0", 2.5);
    }
}
const shine = r => P.disc(0, 0, r, P.down(-r, r, [[0, P.alpha("#FFFFFF", 0.12)], [0.45, P.alpha("#FFFFFF", 0)], [1, P.alpha("#040832", 0.3)]]));

exports["personaljackpot/outer ring"] = P.picture(472, 472, () => {
    ring(150, 236, 10, 1, [["#067C90", "#10C8C0"], ["#06307A", "#0C6CD0"]]);
    P.disc(0, 4, 168, P.alpha("#020824", 0.45));
}, { left: -236, top: -236, density: 1.5 });
exports["personaljackpot/inner ring"] = P.picture(324, 324, () => {
    P.disc(0, 0, 161, P.down(-160, 160, P.GOLD));
    ring(70, 153, 5, -1, [["#5A24C0", "#A468FF"], ["#35128E", "#6A3CD8"], ["#7A1C98", "#C850D8"], ["#35128E", "#6A3CD8"], ["#7A1C98", "#C850D8"]]);
}, { left: -162, top: -162, density: 1.5 });
exports["personaljackpot/hub"] = P.picture(172, 172, () => {
    P.disc(0, 4, 82, P.alpha("#020824", 0.45));
    P.disc(0, 0, 79, P.down(-80, 80, P.GOLD));
    P.disc(0, 0, 70, P.down(-70, 70, ["#0B0630", "#20145E"]));
}, { left: -86, top: -86 });
exports["personaljackpot/spin button"] = P.picture(152, 152, () => {
    P.disc(0, 4, 70, "#7A3A00");
    P.disc(0, 0, 69, P.down(-69, 69, ["#FFFBE0", "#FFD25A", "#E8940F"]));
    P.disc(0, 0, 61, P.down(-61, 61, ["#FFC43A", "#FFE98A", "#FFB726"]));
    P.oval(0, -44, 36, 10, P.alpha("#FFFFFF", 0.55));
}, { left: -76, top: -76 });

exports["personaljackpot/pointer"] = P.picture(260, 168, () => {
    P.glow(104, 0, 150, 84, "#FFE9A0", 0.6);
    const tag = (m, d, style, width) => P.poly(
        [18 + m, -34 + m + d, 182 - m * 0.4, -56 + m + d, 238 - m * 1.4, d, 182 - m * 0.4, 56 - m + d, 18 + m, 34 - m + d], style, width);
    tag(0, 6, "#7A3A00"); tag(0, 6, "#7A3A00", 12);
    tag(0, 0, "#FFC43A"); tag(0, 0, P.down(-60, 60, P.GOLD), 12);
    tag(4, 0, P.down(-50, 50, ["#FFFFFF", "#FFF0B8"])); tag(4, 0, "#A85A08", 2);
    P.line([92, -38, 92, 38], P.alpha("#A85A08", 0.25), 2);
    P.disc(204, 0, 11, P.rad(201, -4, 16, ["#FFFFFF", "#2FD8D0", "#0A5C78"]));
    P.sparkle(186, -62, 15);
}, { left: 0, top: -84 });

exports["personaljackpot/arrow"] = P.picture(56, 66, () => {
    P.poly([10, 15, 46, 35, 10, 55], "#7A3A00"); P.poly([10, 15, 46, 35, 10, 55], "#7A3A00", 8);
    P.poly([10, 11, 46, 31, 10, 51], P.down(8, 54, P.GOLD)); P.poly([10, 11, 46, 31, 10, 51], P.down(8, 54, P.GOLD), 8);
});

exports["personaljackpot/jackpot card"] = P.picture(320, 208, () => {
    P.box(4, 4, 312, 200, 18, P.down(4, 204, P.GOLD));
    P.box(7, 7, 306, 194, 15, P.down(7, 201, ["#8A3CE0", "#2A1478"]));
    P.inside(() => {
        P.rays(160, 74, 300, 16, "#FFE196", 0.5);
        P.glow(160, 66, 130, 80, "#FFDD62", 0.7);
    });
    P.kit("1f340", 160, 38, 78, { shadow: 4 });
    P.stacks([[88, 94, 6, 0], [232, 94, 7, 2], [124, 108, 4, 1], [196, 108, 4, 1]], 27);
});

exports["personaljackpot/icon"] = P.picture(196, 196, () => {
    P.stacks([[46, 160, 6, 0], [150, 160, 8, 2], [98, 178, 4, 1]], 36);
    ball(98, 84, 62, BALLS.glow);
    P.kit("1f340", 98, 84, 70, {});
});
exports["personaljackpot/crystal ball"] = P.picture(260, 260, () => P.kit("1f52e", 130, 130, 236, { shadow: 8 }));
exports["personaljackpot/few balls"] = P.picture(260, 260, () => {
    for (const [number, cx, cy, r, kind] of [[8, 86, 172, 58, "regular"], [33, 180, 182, 50, "spun"], [14, 136, 92, 54, "glow"]]) {
        ball(cx, cy, r, BALLS[kind]);
        P.text(number, cx, cy, r * 0.8, kind === "glow" ? "#6A2A00" : "#1D1257");
    }
});
exports["personaljackpot/stage"] = P.stage(["#C8FFF4", "#2FB8B8", "#0C5A70", "#0A1C4C"], () => {
    for (const i of P.range(4)) { P.disc(154, 220, 120 + i * 46); P.stroke(P.alpha("#9BFFF0", 0.3 - i * 0.06), 2); }
    P.stacks([[52, 440, 5, 0], [256, 440, 6, 2], [154, 444, 3, 1]], 30);
});

/** Lamps on a truss above the wheel. Their light falls down behind it, on phones too. */
function lamps() {
    const width = P.RIGHT - P.LEFT, BAR = -112;
    // the truss: two rods, struts between them
    for (let left = P.LEFT; left < P.RIGHT; left += 56) {
        P.line([left, BAR + 30, left + 28, BAR + 4, left + 56, BAR + 30], "#04142E", 7);
        P.line([left, BAR + 29, left + 28, BAR + 3, left + 56, BAR + 29], "#1F5C84", 4);
    }
    for (const y of [BAR, BAR + 28]) {
        P.rect(P.LEFT, y + 6, width, 4, P.alpha("#020824", 0.6));
        P.rect(P.LEFT, y, width, 8, P.down(y, y + 8, ["#8AE0F0", "#2A6890", "#0A2448"]));
    }
    // lamps, each turned towards the wheel
    for (const [cx, to, color] of [[20, 240, "#9BFFF0"], [270, 390, "#FFE9A0"], [520, 520, "#9BFFF0"], [770, 650, "#FFE9A0"],
             [1020, 800, "#9BFFF0"], [1270, 1090, "#9BFFF0"], [-150, 20, "#9BFFF0"], [1430, 1300, "#FFE9A0"]]) {
        const turn = (Math.atan2(to - cx, 420) * -180) / Math.PI, y = BAR + 58;
        P.additive(() => P.shaft(cx + (to - cx) * 0.09, y + 22, 20, to, 400, 130, color, 0.55));
        P.line([cx, BAR + 30, cx, y], "#0A2448", 12);
        P.at(cx, y, 1, turn, () => {
            P.box(-25, -16, 50, 44, 12, "#04142E");
            P.box(-23, -17, 46, 42, 11, P.across(-23, 23, ["#12406A", "#3F8CB4", "#0A2448"]));
            P.poly([-23, 20, 23, 20, 30, 34, -30, 34], P.across(-30, 30, ["#0A2448", "#2A6890", "#06183A"]));
            P.oval(0, 34, 29, 7, color);
            P.oval(0, 34, 22, 4.5, "#FFFFFF");
            P.glow(0, 36, 78, 50, color, 0.9);
        });
    }
}

function studio() {
    const width = P.RIGHT - P.LEFT;
    P.rect(P.LEFT, ABOVE, width, 2 - ABOVE, P.down(ABOVE, 0, ["#070A30", "#0A1440"]));
    P.rect(P.LEFT, 0, width, FLOOR, P.down(0, FLOOR, ["#0A1440", "#063C58", "#08606E"]));
    P.glow(X, 20, 620, 300, "#2FE8D0", 0.3);
    for (let i = 8; i >= 0; i--) {
        const r = 384 + i * 74, count = Math.round(r / 7);
        P.disc(X, Y, r); P.stroke(P.alpha("#66FFEB", Math.max(0.06, 0.34 - i * 0.045)), 2);
        for (const k of P.range(count)) {
            const a = (k * P.TAU) / count;
            P.disc(X + Math.cos(a) * (r - 16), Y + Math.sin(a) * (r - 16), 2.2, P.alpha("#B4FFF2", k % 3 ? 0.14 : 0.5));
        }
    }
    P.glow(X, Y, 560, 480, "#2FE8D0", 0.75);
    lamps();
    P.rect(P.LEFT, FLOOR, width, 720 - FLOOR, P.down(FLOOR, 720, ["#0A5668", "#081C48"]));
    P.rect(P.LEFT, FLOOR, width, 2, P.alpha("#78FFEB", 0.55));
    for (const [from, to] of [[-90, -40], [84, 130], [1380, 1330]]) P.shaft(from, FLOOR - 10, 14, to, 150, 80, "#9BFFF0", 0.5);
    for (const left of [-90, 84, 1380]) {
        P.box(left - 20, FLOOR + 10, 40, 8, 4, "#04142E");
        P.box(left - 18, FLOOR - 18, 36, 32, 9, P.across(left - 18, left + 18, ["#0A2448", "#2A6890", "#06183A"]));
        P.oval(left, FLOOR - 18, 17, 6, "#FFFFFF");
    }
    P.glow(X, 620, 560, 110, "#2FE8D0", 0.5);
    P.poly([X - 70, 520, X + 70, 520, X + 130, 630, X - 130, 630], P.across(X - 130, X + 130, ["#8A4304", "#FFC43A", "#FFF0B0", "#E8961A", "#7A3A00"]));
    // The glass rail of the drawn balls
    const x = P.x, rail = () => { x.beginPath(); x.arc(X, Y, 316, Math.PI - 0.86, Math.PI + 0.72); };
    x.lineCap = "round";
    rail(); P.stroke(P.alpha("#A0FFF0", 0.75), 66);
    rail(); P.stroke("#07304E", 61);
    for (const i of P.range(6)) P.disc(X, Y + 10, 264 + i * 3, P.alpha("#020824", 0.1));
    P.disc(X, Y + 5, 264, "#7A3A00");
    P.disc(X, Y, 264, P.down(Y - 264, Y + 264, P.GOLD));
    P.disc(X, Y, 259, P.down(Y - 264, Y + 264, ["#FFD75E", "#F0A020", "#B85E04"]));
    P.disc(X, Y, 240, P.down(Y - 240, Y + 240, ["#7A3A00", "#FFE9A0"]));
    for (const i of P.range(30)) {
        const a = ((i + 0.5) * P.TAU) / 30;
        P.bulb(X + Math.cos(a) * 250, Y + Math.sin(a) * 250, 5.5, i % 2 === 0);
    }
    P.stacks([[52, 690, 7, 1], [104, 706, 3, 0]], 30);
}
exports["personaljackpot/studio"] = P.backdrop(studio, { wide: true });
exports["personaljackpot/studio above"] = P.picture(1680, 2 - ABOVE, studio, { left: P.LEFT, top: ABOVE, density: 1.5 });
