const P = require("paint");
const { drawHunter, shell } = require("./bones.js");

// The field's places are 78 x 67 each; the first lies at 44, 134 of the panel.
const STAGES = [
    {
        ground: ["#FFD98A", "#F2B562", "#DE9448"],
        specks: ["#38963C14", "#80FFFADC"],
        rim: ["#B86E2E", "#FFE2A0"],
        pit: ["#5E2C14", "#7A3E1C", "#86461F"],
        soil: ["#4D321208", "#40DC9650"],
        side: ["#D48A3E", "#B4682A"],
        edge: "#FFF6D6",
        tones: [["#FFE6A8", "#F2BC6A"], ["#FFDF9A", "#EEB25E"], ["#FFEAB4", "#F5C478"]],
        light: "#FFF8DC",
        stone: ["#F2E2D0", "#B08E72"],
        plants: ["1f335", "1f98e"],
    },
    {
        ground: ["#F2A07A", "#D96E4A", "#B84A30"],
        specks: ["#406A1810", "#66FFE0C8"],
        rim: ["#8A3020", "#FFC0A0"],
        pit: ["#3E1410", "#54201A", "#642A20"],
        soil: ["#4D260806", "#40D07050"],
        side: ["#B0452A", "#7E2A1C"],
        edge: "#FFD8C0",
        tones: [["#F59A70", "#D4623E"], ["#EE8E64", "#CA5836"], ["#F8A880", "#DA6C48"]],
        light: "#FFD2B4",
        stone: ["#E0B8A8", "#8E5A4C"],
        plants: ["1f33f", "1f982"],
    },
    {
        ground: ["#E8F8FF", "#B4DEF8", "#7EB4E8"],
        specks: ["#404A8ACC", "#B3FFFFFF"],
        rim: ["#4A7EC0", "#F4FCFF"],
        pit: ["#16306A", "#22468A", "#2C569C"],
        soil: ["#400A1E4A", "#4DA0D0FF"],
        side: ["#6AA6E4", "#3E78C4"],
        edge: "#FFFFFF",
        tones: [["#E6F7FF", "#A6D6F8"], ["#DCF2FF", "#9CCEF4"], ["#F0FBFF", "#B4DEFA"]],
        light: "#FFFFFF",
        stone: ["#F4FCFF", "#8EB4DC"],
        plants: ["1f332", "1f427"],
    },
];

function ropes() {
    const pegs = [[30, 124], [370, 124], [370, 284], [370, 446], [370, 606], [30, 606], [30, 446], [30, 284]];
    pegs.forEach(([x0, y0], i) => {
        const [x1, y1] = pegs[(i + 1) % 8], flat = y0 === y1, count = Math.floor(Math.hypot(x1 - x0, y1 - y0) / 5);
        const points = P.range(count + 1).map(k => {
            const sag = Math.sin((k / count) * Math.PI) * (flat ? 3 : 4);
            return [x0 + ((x1 - x0) * k) / count + (flat ? 0 : x0 < 200 ? -sag : sag), y0 + ((y1 - y0) * k) / count + (flat ? sag : 0)];
        });
        P.line(P.move(points, 1, 4), "#4D6E3210", 4);
        P.line(points, "#FFF6E6", 4);
        P.x.lineCap = "butt";
        for (let k = 0; k < points.length - 1; k += 2) P.line([points[k], points[k + 1]], "#E8482E", 4);
        P.x.lineCap = "round";
    });
    for (const [cx, cy] of pegs) {
        P.oval(cx + 2, cy + 7, 10, 6, "#596E3210");
        P.box(cx - 7.5, cy - 4, 15, 13, 6, "#7A3E1C");
        P.oval(cx, cy - 2, 7.5, 6.5, "#E0A060");
        P.oval(cx, cy - 2, 3.6, 3, "#B4682A", 1.2);
    }
}

function roof() {
    P.rect(0, 108, 400, 22, P.down(108, 130, ["#735A2500", "#005A2500"]));
    for (const i of P.range(10)) {
        const colors = i % 2 ? ["#0C5A5E", "#17908A"] : ["#0A4A54", "#12787A"];
        P.rect(i * 40, -9, 40.5, 118, P.down(0, 109, colors));
        P.oval(i * 40 + 20, 108, 20, 9, colors[1]);
    }
}

STAGES.forEach((stage, number) => {
    exports[`dinodigger/stage ${number + 1}`] = P.picture(400, 638, () => {
        P.sow(7);
        P.rect(0, -9, 400, 638, P.down(0, 620, stage.ground));
        for (const _ of P.range(500)) P.disc(P.rnd(0, 400), P.rnd(-9, 629), P.rnd(0.6, 1.8), P.pick(stage.specks));
        P.box(36, 127, 328, 484, 16, P.down(127, 611, stage.rim));
        P.box(39, 130, 322, 477, 13, P.down(130, 607, stage.pit, [0, 0.04, 1]));
        for (const _ of P.range(420)) P.oval(P.rnd(44, 356), P.rnd(136, 602), P.rnd(1, 3.4), P.rnd(0.8, 2), P.pick(stage.soil));
        ropes();
        roof();
        P.kit(stage.plants[0], 20, 208, 42);
        P.kit(stage.plants[0], 18, 530, 34, { flip: true });
        P.kit(stage.plants[1], 381, 200, 36);
        P.kit("1faa8", 18, 385, 25);
        P.kit("1faa8", 383, 572, 21);
        P.kit("26cf-fe0f", 381, 494, 34, { turn: 30 });
        P.at(0, -9, 1, 0, () => P.corners(22));
    }, { top: -9 });

    for (const variant of P.range(3))
        exports[`dinodigger/mound ${number + 1} ${variant}`] = P.picture(78, 67, () => {
            P.sow(10 * number + variant + 3);
            const tone = stage.tones[variant];
            P.box(1, 5.5, 76, 61, 15, "#73321208");
            P.box(2, 5.5, 74, 59, 15, P.down(51, 65, stage.side));
            P.box(2, 1.5, 74, 57, 15, stage.edge);
            P.box(2, 3, 74, 56, 15, P.down(3, 59, tone));
            P.glow(42, 42, 32, 13, stage.side[1], 0.45);
            P.at(39 + P.rnd(-3, 3), 33, [variant % 2 ? 1 : -1, 1], 0, () =>
                P.svg("M-27 10 Q-20 6 -14 -5 Q-7 -17 2 -14 Q8 -13 11 -6 Q19 -6 27 10 Q0 17 -27 10 Z", P.down(-16, 16, [stage.light, ...tone])));
            for (const _ of P.range(12)) P.disc(39 + P.rnd(-30, 30), 33 + P.rnd(-22, 20), P.rnd(0.6, 1.3), P.alpha(stage.side[1], 0.5));
            for (const _ of P.range(variant)) {
                const cx = 39 + P.pick([-1, 1]) * P.rnd(18, 28), cy = 33 + P.rnd(-20, 18), r = P.rnd(2.5, 4.5);
                P.oval(cx, cy + 1.5, r * 1.25, r, P.alpha(stage.side[1], 0.6));
                P.oval(cx, cy, r * 1.2, r * 0.9, P.down(cy - r, cy + r, stage.stone));
            }
        });
});

exports["dinodigger/Images/empty"] = P.picture(78, 67, () => {
    for (const [cx, cy, r] of [[25, 39.5, 8], [39, 46.5, 5], [56, 25.5, 4]]) {
        P.oval(cx, cy + 2, r * 1.3, r, "#66140804");
        P.oval(cx, cy, r * 1.25, r * 0.9, P.down(cy - r, cy + r, ["#B4A08A", "#6A5246"]));
    }
});

/** Its middle; the blade points down. */
function shovel(cx, cy, scale, turn = 41) {
    P.at(cx, cy, scale, turn, () => {
        P.x.lineCap = P.x.lineJoin = "round";
        P.box(-2.4, -17, 4.8, 22, 2, P.across(-2.4, 2.4, ["#F2B06A", "#A85A1E"]));
        P.svg("M-6.5 -25 L6.5 -25 Q6.5 -16 0 -15.5 Q-6.5 -16 -6.5 -25 Z", "#FF6A3D", 3.4);
        P.svg("M-10 2 L10 2 L10 13 Q9 21 0 27 Q-9 21 -10 13 Z", P.across(-10, 10, ["#FFFFFF", [0.48, "#D4DEF5"], [0.52, "#9AA8D8"], "#7482B8"]));
        P.box(-2.6, -1, 5.2, 11, 2.6, "#5A6498");
    });
}
const scanner = (cx, cy, size) => P.kit("1f50d", cx, cy, size);

exports["dinodigger/shovel"] = P.picture(64, 64, () => shovel(32, 32, 1.05));
exports["dinodigger/detector"] = P.picture(64, 64, () => scanner(32, 32, 60));
exports["dinodigger/chosen"] = P.picture(82, 70, () => {
    P.box(3, 3, 76, 64, 16, "#59FFAA28");
    P.box(3, 3, 76, 64, 16, "#4A30B8", 6);
    P.box(3, 3, 76, 64, 16, "#FFFFFF", 3);
});
exports["dinodigger/arrow"] = P.picture(34, 24, () => {
    P.poly([1, 0, 33, 0, 17, 23], "#FFFFFF");
    P.poly([5, 0, 29, 0, 17, 17], "#1D1257");
});
exports["dinodigger/bubble"] = P.picture(152, 84, () => {
    P.box(0, 4, 152, 80, 24, "#66321208");
    P.box(0, 0, 152, 80, 24, "#FFFFFF");
    P.box(3, 3, 146, 74, 21, P.down(3, 77, ["#3A2794", "#1D1257"]));
});
exports["dinodigger/puff"] = P.picture(110, 90, () => {
    for (const [cx, cy, r] of [[30, 52, 20], [80, 52, 20], [55, 38, 25], [42, 64, 17], [70, 64, 17], [18, 34, 6], [96, 30, 7]])
        P.disc(cx, cy, r, P.down(cy - r, cy + r, ["#F2FFFFFF", "#D9F5D8A0"]));
});
function dirt() {
    P.oval(39, 49.5, 27, 11, "#7A3E1C");
    for (const [x, y, r] of [[-26, 10, 8], [-18, 17, 7], [25, 12, 8], [17, 19, 6], [-30, -4, 3.5], [-23, -16, 2.5]])
        P.disc(39 + x, 37.5 + y, r, P.down(37.5 + y - r, 37.5 + y + r, ["#FFFFFF", "#F5D8A0"]));
}
exports["dinodigger/dirt"] = P.picture(78, 67, dirt);
exports["dinodigger/heap"] = P.picture(78, 67, () => {
    dirt();
    shovel(60, 30, 0.8);
});

// A scan: its field of three by three, the beam that turns over it, and the mark that stays.
exports["dinodigger/scan"] = P.picture(234, 201, () => {
    P.box(1, 1, 232, 199, 16, P.rad(117, 100, 160, [[0, "#D9006854"], [0.65, "#B8008062"], [1, "#7314BE82"]]));
    P.inside(() => {
        for (const r of [58, 94, 130]) P.disc(117, 100, r, "#668CFFCD", 1.5);
    }, () => P.box(1, 1, 232, 199, 16));
    P.box(4, 4, 226, 193, 14);
    P.neon("#3FE3A4", 3, 6);
});
exports["dinodigger/beam"] = P.picture(340, 340, () => {
    for (const i of P.range(16)) {
        P.x.beginPath();
        P.x.moveTo(170, 170);
        P.x.arc(170, 170, 166, -0.9 - (i + 1) * 0.06, -0.9);
        P.fill("#126EFFBE");
    }
    P.line([170, 170, 170 + Math.cos(-0.9) * 166, 170 + Math.sin(-0.9) * 166]);
    P.neon("#6BFFC4", 3, 6);
});
exports["dinodigger/mark"] = P.picture(78, 67, () => {
    P.box(6, 6, 66, 52, 12);
    P.neon("#3FE3A4", 2.5, 4);
    P.kit("1f50d", 59, 46, 24);
});

function site(cx, cy, scale) {
    P.at(cx, cy, scale, 0, () => {
        P.box(-84, -66, 168, 140, 20, "#8A4A1C");
        P.box(-80, -66, 160, 132, 18, P.down(-66, 66, ["#5E2C14", "#86461F"]));
        P.glow(0, 0, 80, 60, "#FFC43A", 0.8);
        P.at(-76, -64, 1, 0, drawHunter);
    });
}
exports["dinodigger/tile"] = P.picture(160, 160, () => {
    P.glow(80, 80, 80, 80, "#FFB43A", 0.7);
    site(74, 74, 0.82);
    shovel(124, 112, 1.5, 30);
});
exports["dinodigger/hero"] = P.picture(260, 260, () => {
    site(128, 112, 1.4);
    shovel(212, 190, 2.3, 30);
    P.kit("1f996", 52, 208, 96, { shadow: 4 });
});

const card = draw => P.picture(240, 176, draw);
exports["dinodigger/card spin"] = card(() => {
    P.glow(120, 88, 110, 80, "#FFC24A", 0.7);
    P.kit("1f3b0", 92, 88, 130, { shadow: 5 });
    shovel(184, 96, 2.2, 24);
});
exports["dinodigger/card dig"] = card(() => site(120, 86, 1.12));
exports["dinodigger/card scan"] = card(() => {
    P.glow(120, 88, 110, 80, "#3FE3A4", 0.7);
    P.at(84, 52, 1.2, 0, shell);
    P.kit("1f50d", 134, 88, 136, { shadow: 5 });
});
exports["dinodigger/card together"] = card(() => {
    P.glow(120, 88, 110, 80, "#FF9E3D", 0.7);
    P.kit("1f43c", 58, 70, 84, { shadow: 4 });
    P.kit("1f98a", 182, 70, 84, { shadow: 4 });
    P.kit("1f996", 120, 104, 112, { shadow: 5 });
});

/** A crate with what stands in it. */
function crate(draw) {
    return P.picture(170, 170, () => {
        P.glow(85, 76, 80, 76, "#FFD98A", 0.8);
        draw();
        P.box(15, 88, 140, 74, 9, "#5A2A0C");
        for (const i of P.range(3)) P.box(18, 91 + i * 23, 134, 21, 4, P.down(91 + i * 23, 112 + i * 23, ["#E8A962", "#B4682A"]));
        for (const left of [18, 136]) P.box(left, 91, 16, 67, 4, P.across(left, left + 16, ["#F2BE7C", "#A85A1E"]));
        for (const left of [26, 144]) for (const y of [100, 150]) P.disc(left, y, 2.6, "#5A2A0C");
    });
}
exports["dinodigger/Images/buylayer/razo-digger-shovel"] = crate(() => {
    shovel(56, 66, 1.9, 200);
    shovel(112, 66, 1.9, 160);
    shovel(85, 58, 2.1, 180);
});
exports["dinodigger/Images/buylayer/razo-digger-x-ray"] = crate(() => {
    P.kit("1f50d", 62, 62, 84);
    P.kit("1f50d", 112, 54, 94, { flip: true });
});
exports["dinodigger/awning"] = P.picture(720, 84, () => {
    for (const i of P.range(18)) {
        const colors = i % 2 ? ["#17908A", "#0C5A5E"] : ["#FFF6E6", "#E8CFA0"];
        P.rect(i * 40, 0, 40.5, 58, P.down(0, 58, colors));
        P.oval(i * 40 + 20, 58, 20, 14, colors[1]);
    }
    P.rect(0, 0, 720, 10, P.down(0, 10, ["#E8A962", "#8A4A1C"]));
});
/** A page of the field diary, with room for a photograph and three stamps. */
exports["dinodigger/diary"] = P.picture(340, 430, () => {
    P.sow(4);
    P.box(6, 10, 330, 416, 14, "#59321208");
    P.box(2, 2, 332, 418, 14, "#8A4A1C");
    P.box(14, 6, 318, 408, 8, P.across(14, 332, ["#E8CFA0", [0.06, "#FFF3D6"], "#FFEBC0"]));
    for (const i of P.range(14)) P.line([40, 62 + i * 25, 318, 62 + i * 25], "#33A85A1E", 1);
    for (const i of P.range(9)) P.disc(24, 36 + i * 44, 5, "#8A4A1C");
    for (const _ of P.range(60)) P.disc(P.rnd(30, 326), P.rnd(10, 408), P.rnd(0.5, 2), "#26A85A1E");
    P.layer({ opacity: 0.5 }, () => P.at(270, 352, 0.8, 12, shell));
});
for (const [name, color] of [["dug", "#A85A1E"], ["found", "#0B6B49"], ["missed", "#8A3020"]])
    exports[`dinodigger/stamp ${name}`] = P.picture(96, 96, () => {
        P.disc(48, 48, 44, P.alpha(color, 0.12));
        P.disc(48, 48, 44, color, 4);
        P.disc(48, 48, 37, color, 1.6);
    });
