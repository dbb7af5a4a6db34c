// The doors of the four streets: four houses for each stand in turn, and the leaves of their doors.

const P = require("paint");

const LOOKS = {
    default: {
        walls: ["#9A5478", "#FFE0C0", "#E9A890"],
        stones: ["#FFF1D8", "#F7D4B0", "#9C5A62"],
        trims: P.GOLD,
        doors: [
            ["#3FD6BC", "#149A98", "#0B5470"],
            ["#FF9AB8", "#D84880", "#7C1850"],
            ["#A890FF", "#6A48D8", "#34188C"],
            ["#FFC45A", "#E0801C", "#8C3C08"],
        ],
        wood: ["#FF8A50", "#D9402E", "#7E1730"],
        roof: pagoda,
    },
    xmas2022: {
        walls: ["#8C3C34", "#D8785C", "#A84C40"],
        stones: ["#FFFFFF", "#D8E8FF", "#6A88C0"],
        trims: ["#FFFFFF", "#D8E4F8", "#8CA4D0"],
        doors: [
            ["#4CC47C", "#1C8048", "#0C4428"],
            ["#F05C5C", "#B8242C", "#640C18"],
            ["#5C9CF0", "#2454B0", "#102C68"],
            ["#F0B44C", "#B4701C", "#64380C"],
        ],
        wood: ["#C87C48", "#8C4C28", "#4C2414"],
        roof: snowRoof,
    },
    halloween: {
        walls: ["#2C1C44", "#6C4C84", "#483060"],
        stones: ["#9C84A8", "#78608C", "#2C1C3C"],
        trims: ["#FFD08A", "#F08020", "#8C3408"],
        doors: [
            ["#F08C2C", "#B4480C", "#5C1C04"],
            ["#8CC43C", "#48801C", "#1C3C0C"],
            ["#A05CC8", "#5C2484", "#2C0C48"],
            ["#C84C4C", "#84181C", "#40080C"],
        ],
        wood: ["#64487C", "#3C2454", "#1C0C30"],
        roof: crookedRoof,
    },
    carnival: {
        walls: ["#F0B060", "#FFF0D0", "#F8CC90"],
        stones: ["#FFF8E8", "#FFD8A0", "#A86430"],
        trims: P.GOLD,
        doors: [
            ["#F8548C", "#C01C5C", "#680C34"],
            ["#3CB8E8", "#1474B0", "#083C64"],
            ["#8C64F0", "#502CB0", "#28106C"],
            ["#44C890", "#148054", "#08442C"],
        ],
        wood: ["#FFD45C", "#F09818", "#A04C08"],
        roof: tent,
    },
};
const ASLEEP = {
    walls: ["#33268A", "#6A5EC4", "#5548B0"],
    stones: ["#A296DE", "#8A80DC", "#453A88"],
    trims: ["#D8D0FF", "#A296DE", "#6558AE"],
    wood: ["#7468CC", "#5548B0", "#33268A"],
    door: ["#7468CC", "#4E41A8", "#33268A"],
};

function pagoda(tone, trims, wood) {
    P.box(62, 124, 396, 30, 8, P.down(124, 154, [wood[2], wood[1], wood[0]]));
    P.box(70, 150, 380, 3, 0, trims[1]);
    const shape = (drop, style) => {
        roofPath(drop);
        P.fill(style);
    };
    const x = P.x;
    function roofPath(drop) {
        x.beginPath();
        x.moveTo(14, 84 + drop);
        x.quadraticCurveTo(104, 92 + drop, 132, 34 + drop);
        x.lineTo(388, 34 + drop);
        x.quadraticCurveTo(416, 92 + drop, 506, 84 + drop);
        x.quadraticCurveTo(486, 124 + drop, 430, 124 + drop);
        x.lineTo(90, 124 + drop);
        x.quadraticCurveTo(34, 124 + drop, 14, 84 + drop);
    }
    shape(9, "#22104E");
    shape(0, P.down(34, 124, tone));
    P.inside(() => {
        for (let i = -9; i <= 9; i++) {
            const line = P.smooth([[260 + i * 14, 34], [260 + i * 17.5, 84], [260 + i * 24, 126]]);
            P.line(P.move(line, 3, 0), P.alpha(tone[2], 0.8), 8);
            P.line(line, P.down(34, 124, [P.lighter(tone[0], 1.15), tone[1]]), 7);
        }
    });
    x.beginPath();
    x.moveTo(14, 84);
    x.quadraticCurveTo(34, 124, 90, 124);
    x.lineTo(430, 124);
    x.quadraticCurveTo(486, 124, 506, 84);
    P.stroke(P.down(80, 136, trims), 7);
    P.line(P.smooth([[112, 18], [132, 33], [190, 35], [330, 35], [388, 33], [408, 18]]), P.down(14, 46, trims), 11);
}

function snowRoof(tone, trims, wood, awake) {
    P.box(356, 10, 42, 76, 4, P.across(356, 398, [wood[0], wood[2]]));
    P.box(350, 2, 54, 16, 8, trims[0]);
    P.poly([260, 6, 492, 132, 28, 132], P.down(10, 132, wood));
    for (const row of P.range(5)) P.line([[260 - row * 44 - 20, 30 + row * 24], [260 + row * 44 + 20, 30 + row * 24]], P.alpha(wood[2], 0.5), 3);
    const snow = P.smooth(
        [
            [10, 138], [60, 108], [150, 58], [260, -6], [370, 58], [460, 108], [510, 138], [478, 150], [440, 128], [396, 142], [350, 112],
            [306, 124], [260, 92], [214, 124], [168, 112], [122, 142], [80, 128], [42, 150]
        ],
        true);
    P.poly(P.move(snow, 0, 5), P.alpha("#14285C", 0.35));
    P.poly(snow, P.down(-6, 150, [trims[0], trims[0], trims[1]]));
    if (awake) {
        for (const i of P.range(11)) {
            const place = [40 + i * 44, 156 + Math.sin(i * 1.3) * 5];
            P.lamp(place[0], place[1], 5, ["#FF5C5C", "#FFD84C", "#5CD8FF", "#7CF08C"][i % 4]);
        }
    }
}

function crookedRoof(tone, trims, wood, awake) {
    P.poly([20, 132, 70, 96, 148, 88, 196, 6, 246, -2, 300, 76, 392, 84, 456, 100, 502, 138], P.down(0, 138, [wood[0], wood[1], wood[2]]));
    P.inside(() => {
        for (const row of P.range(9))
            for (const i of P.range(28)) P.arc(i * 20 + (row % 2) * 10, row * 17, 11, 0, Math.PI, P.alpha(wood[2], 0.8), 2.5);
    });
    P.line([[20, 134], [260, 142], [502, 140]], P.down(130, 146, trims), 8);
    P.disc(226, 66, 21, P.alpha("#0C0418", 0.9));
    P.disc(226, 66, 16, awake ? P.rad(226, 66, 18, ["#FFF0A0", "#F0A020"]) : "#3C2C6C");
    P.line([[210, 66], [242, 66]], wood[2], 3);
    P.line([[226, 50], [226, 82]], wood[2], 3);
    P.line([[236, 0], [236, -18]], wood[2], 5);
}

function tent(tone, trims, wood, awake) {
    const x = P.x;
    const shape = () => {
        x.beginPath();
        x.moveTo(260, 0);
        x.quadraticCurveTo(300, 74, 500, 112);
        x.lineTo(500, 138);
        x.lineTo(20, 138);
        x.lineTo(20, 112);
        x.quadraticCurveTo(220, 74, 260, 0);
    };
    shape();
    P.fill("#FFF6E4");
    P.inside(() => {
        for (const i of P.range(7)) {
            const left = 20 + i * 69;
            P.poly([260, -6, left, 142, left + 34, 142], P.down(0, 138, tone));
        }
        P.rect(0, 0, 520, 140, P.across(20, 500, [P.alpha("#14003C", 0.3), P.alpha("#14003C", 0), P.alpha("#14003C", 0.3)]));
    });
    for (const i of P.range(12)) P.arc(40 + i * 40, 136, 20, 0, Math.PI, i % 2 ? tone[1] : "#FFF6E4");
    P.line([[20, 136], [500, 136]], P.down(130, 142, trims), 7);
    if (awake) for (const i of P.range(12)) P.bulb(40 + i * 40, 137, 4.5, true);
    P.line([[260, 4], [260, -24]], trims[2], 4);
    P.poly([262, -26, 304, -16, 262, -4], tone[1]);
}

function house(look, tone, awake) {
    const colors = awake ? look : { ...look, ...ASLEEP };
    const arch = (inset, style) => P.arch(152 - inset, 196 - inset, 216 + 2 * inset, 280 + inset, style);
    P.glow(260, 496, 260, 26, "#140A44", 0.9);
    P.box(92, 110, 336, 366, 0, P.down(110, 476, colors.walls, [0, 0.3, 1]));
    arch(24, colors.stones[2]);
    const x = P.x;
    for (const i of P.range(11)) {
        x.beginPath();
        x.arc(260, 304, 120, Math.PI + (i * Math.PI) / 11 + 0.018, Math.PI + ((i + 1) * Math.PI) / 11 - 0.018, false);
        x.lineCap = "butt";
        P.stroke(colors.stones[i % 2], 21);
        x.lineCap = "round";
    }
    for (const i of P.range(4)) for (const left of [129.5, 369.5]) P.box(left, 306 + i * 43, 21, 39, 3, colors.stones[i % 2]);
    arch(0, awake ? P.rad(260, 380, 210, ["#FFF0B8", "#FFB050", "#C8503C"]) : "#241A6C");
    if (awake) P.inside(() => P.rays(260, 370, 220, 12, "#FFFFFF", 0.5), () => arch(0));
    for (const left of [82, 404]) {
        P.box(left, 120, 34, 350, 0, P.across(left, left + 34, [colors.wood[1], colors.wood[0], colors.wood[1], colors.wood[2]]));
        P.box(left - 4, 168, 42, 12, 4, P.down(168, 180, colors.trims));
        P.box(left - 7, 444, 48, 34, 6, P.down(444, 478, awake ? ["#E9CFE0", "#8A6AA8"] : ["#8A80DC", "#453A88"]));
    }
    for (const [left, top, w] of [[70, 474, 380], [46, 490, 428]])
        P.box(left, top, w, 18, 6, P.down(top, top + 18, awake ? ["#FFEBD8", "#C9A0B8", "#6E4E96"] : ["#8A80DC", "#5548B0", "#33268A"], [0, 0.35, 1]));
    look.roof(awake ? tone : ASLEEP.door, colors.trims, colors.wood, awake);
}

/** The left leaf, hinged at its left side. */
function leaf(look, tone, awake) {
    const trims = awake ? look.trims : ASLEEP.trims;
    const shape = m => {
        const x = P.x;
        x.beginPath();
        x.moveTo(m, 280 - m);
        x.lineTo(m, 108);
        x.bezierCurveTo(m, 48 + m * 0.5, 48 + m * 0.3, m, 108 - m, m);
        x.lineTo(108 - m, 280 - m);
        x.closePath();
    };
    shape(0);
    P.fill(P.down(0, 280, tone));
    P.inside(() => {
        for (const i of P.range(3)) P.rect((i + 1) * 27, 0, 2, 300, P.alpha(tone[2], 0.5));
    });
    shape(9);
    P.stroke(P.down(0, 280, trims), 4);
    for (const top of [88, 226]) {
        P.box(0, top + 2, 100, 16, 6, P.alpha(tone[2], 0.7));
        P.box(0, top, 100, 15, 6, P.down(top, top + 15, trims));
        for (const i of P.range(4)) P.disc(16 + i * 23, top + 7.5, 3, trims[2]);
    }
    P.disc(76, 150, 13, P.down(137, 163, trims));
    P.disc(76, 169, 17, tone[2], 7);
    P.disc(76, 167, 17, P.down(150, 184, trims), 6);
    if (awake) P.rect(104, 0, 4, 280, "#FFF6C9");
}

for (const [theme, look] of Object.entries(LOOKS)) {
    const images = `dailybonuscalendar${theme}/images/houses`;
    look.doors.forEach((tone, i) => {
        for (const awake of i === 0 ? [true, false] : [true]) {
            const state = awake ? `day${i + 1}-active` : "inactive";
            exports[`${images}/house-${state}`] = P.picture(520, 550, () => house(look, tone, awake), { top: -30, density: 1.5 });
            exports[`${images}/leaf-${state}`] = P.picture(108, 280, () => leaf(look, awake ? tone : ASLEEP.door, awake));
        }
    });
}

for (const theme of [...Object.keys(LOOKS), "egypt"]) {
    const colors = require("./dravo.json")[`dailybonuscalendar${theme}/palette`].tag;
    exports[`dailybonuscalendar${theme}/images/calendar/tag`] = P.picture(
        132,
        236,
        () => {
            const rim = [36, 8, 80, 8, 108, 36, 108, 148, 8, 148, 8, 36];
            P.at(0, 6, 1, 0, () => P.poly(rim, "#66140A44", 14));
            P.poly(rim, P.down(0, 150, ["#FFFFFF", P.lighter(colors[0], 1.2)]), 12);
            P.poly(rim, P.down(0, 150, colors));
            P.poly(rim, P.down(0, 150, colors), 5);
            P.glow(58, 82, 52, 48, "#FFFFFF", 0.6);
            P.disc(58, 16, 5, "#22104E");
            P.line([[58, 16], [40, -54]], "#FFE9A0", 3);
        },
        { top: -70, left: -8 },
    );
}
const plate = (w, colors) => () => {
    P.glow(66, 74, 66, 62, "#140A44", 0.9);
    P.disc(66, 70, 60, P.darker(colors[2], 1.5));
    P.disc(66, 66, 60, P.down(6, 126, colors));
    P.disc(66, 66, 51, P.down(16, 118, ["#2A1470", "#5A34C8"]));
};
exports["dailybonuscalendar/number open"] = P.picture(132, 136, plate(132, P.GOLD));
exports["dailybonuscalendar/number"] = P.picture(132, 136, plate(132, ["#FFFFFF", "#C4B8FA", "#6A52D1"]));
exports["dailybonuscalendar/light"] = P.picture(520, 480, () => {
    P.beam(260, 420, 26, 260, 590, 250, "#FFE9A0", 0.95);
    P.rays(260, 260, 190, 11, "#FFF3B0", 0.5);
    P.glow(260, 240, 90, 220, "#FFF6C9", 0.9);
    for (const i of P.range(18)) P.sparkle(260 + P.rnd(-120, 120), 90 + P.rnd(0, 280), 4 + P.rnd(0, 8));
});
