// One wheel in three casts: the red of the house, the joker's magenta and the jumbo's ice. Its middle is at 384, 358,
// the pointer at its right.
const P = require("paint");

const CX = 384, CY = 358, STEP = P.TAU / 12;
const LOOKS = {
    normal: {
        code: "1f451",
        room: ["#2E0A44", "#7A0F3E", "#A81E3C", "#3A0A48"],
        light: "#FF7A4A",
        cloth: ["#F0345A", "#B30E38", "#6A0424"],
        even: ["#3E0A38", "#6A164E"],
        odd: ["#C40E36", "#F6405E"],
        rim: ["#A80E34", "#5E0420"],
        floor: ["#5E1470", "#2A0844"]
    },
    joker: {
        code: "1f0cf",
        room: ["#2A0A5A", "#7E118A", "#C02AA0", "#3A0A60"],
        light: "#FF8AE0",
        cloth: ["#FF5AC8", "#C01890", "#6A0660"],
        even: ["#3A0A5E", "#5E1A8A"],
        odd: ["#C0189A", "#FF58C4"],
        rim: ["#B01490", "#5E0658"],
        floor: ["#6A1A9A", "#2A0A5A"]
    },
    jumbo: {
        code: "1f418",
        room: ["#0A1450", "#0F4A9A", "#2A8AD8", "#0E1E6A"],
        light: "#A8F0FF",
        cloth: ["#7ADCFF", "#2A8AE0", "#0E3A8A"],
        even: ["#0A2462", "#164A9E"],
        odd: ["#0B4C9C", "#1A6CB8"],
        rim: ["#1668C4", "#082E6E"],
        floor: ["#1E5AB0", "#0A1E5A"]
    },
};

function wedge(r, style, half = STEP / 2) {
    const x = P.x;
    x.beginPath();
    x.moveTo(0, 0);
    x.arc(0, 0, r, -half, half);
    x.closePath();
    P.fill(style);
}

function peg(turn, r = 297) {
    const X = Math.cos(turn) * r, Y = Math.sin(turn) * r;
    P.disc(X, Y + 1, 8, "#5A2A00");
    P.disc(X, Y, 7, P.rad(X - 2, Y - 2, 9, P.GOLD));
}

/** Curtains in bows along the upper edge, with a golden hem. */
function curtain(colors) {
    for (const i of P.range(9)) {
        const left = -260 + i * 220, right = left + 236, middle = (left + right) / 2;
        P.outline([[left, -4], [left + 10, 74, middle, 76], [right - 10, 74, right, -4]], P.down(0, 60, colors));
        P.inside(() => {
            for (const k of P.range(5)) P.oval(middle, -20 - k * 3, 112 - k * 14, 84 - k * 17, P.alpha(colors[2], 0.5), 3);
            P.glow(middle, 8, 80, 30, colors[0], 0.5);
        });
        P.outline([[left, -4], [left + 10, 74, middle, 76], [right - 10, 74, right, -4]], "#FFC43A", 4);
    }
}

function room(look) {
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 720, P.across(P.LEFT, P.RIGHT, look.room));
    for (const i of P.range(9)) P.shaft(-120 + i * 190, -20, 36, -150 + i * 196, 700, 84, look.light, 0.32);
    P.glow(CX, CY, 560, 480, look.light, 0.55);
    P.glow(1034, 420, 420, 340, look.light, 0.5);
    P.vignette("#120428", 0.75);
    P.rect(P.LEFT, 660, P.RIGHT - P.LEFT, 60, P.down(660, 720, look.floor));
    P.line([P.LEFT, 662, P.RIGHT, 662], "#FFC43A", 3);
    curtain(look.cloth);
}

function rim(look) {
    P.disc(0, 8, 342, P.alpha("#0A0228", 0.5));
    P.disc(0, 0, 338, P.down(-338, 338, ["#FFF9DC", "#FFC43A", "#C9700A", "#FFD25A"]));
    P.disc(0, 0, 330, P.down(-330, 330, look.rim));
    P.disc(0, 0, 306, P.down(-306, 306, ["#C9700A", "#FFE27A", "#FFF6C9"]));
    P.disc(0, 0, 300, look.rim[1]);
    for (const i of P.range(36)) {
        const t = ((i + 0.5) * P.TAU) / 36;
        if (i % 2) P.disc(Math.cos(t) * 318, Math.sin(t) * 318, 7, P.rad(Math.cos(t) * 318 - 2, Math.sin(t) * 318 - 2, 9, P.GOLD));
        else P.bulb(Math.cos(t) * 318, Math.sin(t) * 318, 6.5, true);
    }
}

/** The house's chips at the wheel's feet. */
function piles() {
    P.stacks([[46, 668, 11, 0], [118, 682, 7, 1], [182, 706, 6, 0], [40, 716, 5, 2]], 37);
    P.stacks([[724, 672, 11, 1], [656, 690, 8, 0], [782, 706, 7, 2], [596, 712, 5, 1], [686, 722, 5, 0]], 37);
}

const field = { left: 70, top: -84 };
for (const [name, look] of Object.entries(LOOKS)) {
    const address = part => `jackpotwheel/${name}/${part}`;

    exports[address("stage")] = P.backdrop(() => {
        room(look);
        P.box(CX - 164, 688, 328, 22, 9, P.gold(688, 710));
        P.poly([CX - 126, 640, CX + 126, 640, CX + 150, 692, CX - 150, 692], P.gold(640, 692));
        P.at(CX, CY, 1, 0, () => rim(look));
        piles();
        for (const [X, Y, r, tilt, turn, set] of [[54, 122, 25, 0.8, -12, 0], [124, 76, 16, 0.7, 20, 3], [714, 98, 23, 0.85, -20, 0],
                 [792, 198, 16, 0.7, 30, 0], [846, 84, 15, 0.7, 40, 0], [1213, 84, 17, 0.75, -10, 0], [1246, 284, 19, 0.8, 14, 0],
                 [1244, 584, 20, 0.85, -22, 0], [764, 500, 20, 0.7, 24, 0], [28, 506, 15, 0.7, -34, 0]])
            P.chip(X, Y, r, tilt, turn, set);
        P.sparkles([[836, 306, 13], [1070, 62, 11], [668, 428, 10], [588, 116, 11]]);
    }, { wide: true });

    exports[address("disc")] = P.picture(604, 604, () => {
        for (const i of P.range(12))
            P.at(0, 0, 1, i * 30, () => wedge(300, P.across(60, 300, i === 0 ? ["#E8940F", "#FFC43A", "#FFF0A8", "#FFD25A"] : i % 2 ? look.odd : look.even)));
        for (const i of P.range(12)) P.at(0, 0, 1, i * 30 + 15, () => P.line([70, 0, 300, 0], "#FFD25A", 3));
        const dark = strength => P.alpha("#14003C", strength);
        P.disc(0, 0, 301, P.rad(0, 0, 301, [[0, dark(0.5)], [0.4, dark(0)], [0.9, dark(0)], [1, dark(0.5)]]));
        for (const i of P.range(12)) peg((i + 0.5) * STEP);
    }, { left: -302, top: -302, density: 1.5 });

    exports[address("lit field")] = P.picture(240, 168, () => {
        wedge(299, P.across(70, 300, [P.alpha("#FFE9C0", 0.75), "#FFF6E0", "#FFFFFF"]), STEP / 2 - 0.006);
        P.stroke("#FFE27A", 4);
        peg(-STEP / 2);
        peg(STEP / 2);
    }, field);

    exports[address("hub")] = P.picture(176, 176, () => {
        P.disc(0, 5, 82, P.alpha("#14003C", 0.5));
        P.disc(0, 0, 80, P.down(-80, 80, ["#FFF9DC", "#FFC43A", "#C9700A"]));
        P.disc(0, 0, 69, "#7A3A00");
        P.disc(0, 0, 66, P.rad(0, -16, 90, [look.odd[0], look.rim[1]]));
        P.kit(look.code, 0, 0, 98, { shadow: 4 });
    }, { left: -88, top: -88 });

    exports[address("sign")] = P.picture(384, 226, () => {
        P.kit(look.code, 192, 50, 100, { shadow: 4 });
        P.box(6, 84, 372, 138, 26, P.alpha("#14003C", 0.45));
        P.box(6, 78, 372, 138, 26, P.down(78, 216, ["#FFF0A8", "#FFC43A", "#E8940F", "#B85E04"]));
        P.box(20, 92, 344, 110, 16, P.down(92, 202, ["#3A0418", look.rim[1], "#2A0420"]));
        for (const i of P.range(9)) for (const y of [85, 209]) i % 2 ? P.disc(40 + i * 38, y, 4, "#8A4304") : P.bulb(40 + i * 38, y, 4.4, true);
        for (const X of [13, 371]) for (const i of P.range(3)) P.bulb(X, 116 + i * 32, 4, i % 2 === 0);
    });
}

exports["jackpotwheel/pointer"] = P.picture(128, 92, () => {
    const drop = [[4, 46], [36, 30, 50, 10, 84, 8], [112, 8, 122, 26, 122, 46], [122, 66, 112, 84, 84, 84], [50, 82, 36, 62, 4, 46]];
    P.at(0, 5, 1, 0, () => P.outline(drop, P.alpha("#14003C", 0.5)));
    P.outline(drop, P.down(8, 84, ["#FFF6C9", "#FFC43A", "#D9780A", "#8A4304"]));
    P.outline(drop, "#7A3A00", 2);
    P.disc(84, 46, 24, "#7A3A00");
    P.disc(84, 46, 21, P.rad(78, 38, 30, ["#FF9AA8", "#E8203E", "#7A0418"]));
    P.oval(78, 38, 8, 5, P.alpha("#FFFFFF", 0.75));
});

for (const frame of P.range(3))
    exports[`jackpotwheel/lightning ${frame}`] = P.picture(736, 736, () => {
        for (const i of P.range(22)) {
            if ((i + frame) % 4 === 3) continue;
            const from = (i * P.TAU) / 22, to = ((i + 1.12) * P.TAU) / 22, r = 342 + ((i * 7 + frame * 5) % 11);
            P.bolt(Math.cos(from) * r, Math.sin(from) * r, Math.cos(to) * 344, Math.sin(to) * 344, i * 3 + frame * 71 + 1, "#9AE0FF", 1.3);
        }
    }, { left: -368, top: -368, density: 1 });
