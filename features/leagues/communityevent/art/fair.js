// A village fair at dusk, all of it built by the players together.
const P = require("paint");

const FACES = ["1f43c", "1f42f", "1f981", "1f438", "1f430", "1f435", "1f428", "1f437", "1f431", "1f43b", "1f436", "1f989", "1f427", "1f42e", "1f439", "1f43a"];
const GROUNDS = [["#FF9E5E", "#C2306E"], ["#5BD6C0", "#157A8A"], ["#FFE27A", "#E08A12"], ["#7FA8FF", "#2A4CC0"], ["#F58AD0", "#A02A8A"]];

/** Cloth in two colours over lamps: of a tent, a roundabout. */
function roof(cx, bottom, half, high, color) {
    for (const i of P.range(9)) {
        const u = (2 * half) / 9, left = cx - half + i * u, cloth = i % 2 ? "#FFF3D8" : color;
        const style = P.down(bottom - high, bottom, [P.darker(cloth, 1.25), cloth]);
        P.outline(
            [
                [cx, bottom - high], [cx + (left - cx) * 0.35, bottom - high * 0.35, left, bottom], [left + u, bottom],
                [cx + (left + u - cx) * 0.35, bottom - high * 0.35, cx, bottom - high]
            ],
            style);
        P.arc(left + u / 2, bottom - 0.5, u / 2, 0, Math.PI, P.darker(cloth, 1.12));
        P.lamp(left + u / 2, bottom + u / 2 + 2, 2.2);
    }
    P.disc(cx, bottom - high, 5, "#FFD25A");
}

function stall(cx, bottom, w, color) {
    P.glow(cx, bottom, w * 0.9, 14, "#04202A", 0.9);
    P.rect(cx - w / 2, bottom - 84, w, 84, P.down(bottom - 84, bottom - 30, ["#B8601C", "#FFE08A"]));
    P.glow(cx, bottom - 50, w * 0.8, 60, "#FFC24A", 0.6);
    for (const side of [-1, 1]) P.rect(cx + side * (w / 2 - 2) - 3, bottom - 90, 6, 90, "#6A3418");
    P.box(cx - w / 2 - 2, bottom - 30, w + 4, 30, 3, P.down(bottom - 30, bottom, ["#B06A34", "#6A3418"]));
    P.box(cx - w / 2 - 6, bottom - 34, w + 12, 7, 3, "#F0B878");
    for (const i of P.range(7)) {
        const u = (w + 20) / 7, left = cx - w / 2 - 10 + i * u, cloth = i % 2 ? "#FFF3D8" : color;
        P.poly([cx + (left - cx) * 0.72, bottom - 116, cx + (left + u - cx) * 0.72, bottom - 116, left + u, bottom - 86, left, bottom - 86],
            P.down(bottom - 116, bottom - 86, [P.darker(cloth, 1.3), cloth]));
        P.arc(left + u / 2, bottom - 86.5, u / 2, 0, Math.PI, P.darker(cloth, 1.1));
    }
}

function village() {
    P.rect(0, 0, 1280, 720, P.down(0, 400, ["#0E1C50", [0.35, "#0E4858"], [0.62, "#1C7C64"], [0.8, "#8CB060"], [0.92, "#F5B850"], [1, "#FF9A4A"]]));
    P.starField(110, 0, 10, 1280, 200);
    P.glow(640, 250, 330, 250, "#083844", 0.8);
    P.outline(
        [
            [0, 340], [160, 290, 320, 350, 480, 372], [700, 400, 900, 340, 1040, 326], [1140, 316, 1220, 330, 1280, 344], [1280, 520],
            [0, 520]
        ],
        P.down(310, 420, ["#4C9860", "#2A7450"]));
    for (let left = -10; left < 1290; left += P.rnd(44, 66)) {
        const w = P.rnd(36, 50), top = 372 + P.rnd(-14, 10) - Math.abs(left - 640) * 0.03;
        if (P.rnd() < 0.3) {
            P.disc(left + 20, top + 6, 26, P.down(top - 20, top + 30, ["#2A8454", "#144C40"]));
            continue;
        }
        P.rect(left, top, w, 60, "#1C5448");
        P.poly([left - 5, top + 1, left + w / 2, top - w * 0.55, left + w + 5, top + 1], "#7C4838");
        for (const u of [0.2, 0.6]) P.box(left + w * u, top + 9, 8, 11, 2, "#FFD76A");
    }
    P.outline([[0, 412], [640, 384, 1280, 412], [1280, 720], [0, 720]], P.down(396, 720, ["#3CA05C", [0.3, "#1C7450"], [1, "#08343C"]]));
    P.oval(640, 452, 470, 46, P.down(406, 498, ["#E8B468", "#A87844"]));
    P.additive(() => P.glow(640, 450, 520, 90, "#FF9A28", 0.45));
    for (const _ of P.range(160)) {
        const cx = P.rnd(0, 1280), y = P.rnd(506, 716);
        P.poly([cx - 4, y - 6, cx - 1, y, cx, y - 9, cx + 2, y, cx + 6, y - 6], "#3386E08A", 1.8);
    }
    P.vignette("#061C34", 0.6, 640, 330);
}

function booths() {
    P.glow(180, 474, 110, 18, "#04202A", 0.9);
    for (const i of P.range(9))
        P.poly([117 + i * 14, 400, 131 + i * 14, 400, 124 + i * 16, 474, 108 + i * 16, 474],
            P.down(400, 474, i % 2 ? ["#B8A080", "#FFF3D8"] : ["#8A4810", "#F5981C"]));
    P.outline([[180, 412], [174, 454, 150, 474], [210, 474], [186, 454, 180, 412]], P.down(412, 474, ["#6A2C10", "#FFD76A"]));
    roof(180, 400, 76, 62, "#F5981C");
    P.glow(1098, 480, 110, 18, "#04202A", 0.9);
    P.rect(1034, 396, 128, 66, P.down(396, 462, ["#8A4818", "#FFE08A"]));
    P.oval(1098, 472, 78, 12, "#5A28A8");
    P.oval(1098, 463, 78, 12, "#FFE9B8");
    for (const left of [1029, 1161]) P.rect(left, 396, 6, 68, "#F5C060");
    roof(1098, 394, 80, 56, "#8A4CF0");
    stall(344, 440, 116, "#E8502C");
    stall(936, 440, 116, "#1C9C8C");
    for (const [code, cx, cy, size, tint] of [["1f333", 44, 400, 130, "#550C5A48"], ["1f333", 1236, 396, 140, "#550C5A48"],
             ["1f3a0", 1068, 432, 58], ["1f3a0", 1128, 432, 58], ["1f37f", 322, 388, 38], ["1f36d", 368, 388, 38], ["1f9f8", 914, 387, 40],
             ["1f381", 960, 389, 36]])
        P.kit(code, cx, cy, size, { shadow: 2, tint });
}

/** Pickets, bushes and two lanterns, on both sides of the way. */
function fence() {
    P.mirrored(640, () => {
        P.sow(5);
        for (const y of [560, 596]) P.poly([-10, y - 12, 270, y + 16], "#6A3C24", 10);
        for (let cx = 8; cx < 270; cx += 36) {
            const y = 520 + cx * 0.1;
            P.poly([cx - 11, y + 12, cx, y, cx + 11, y + 12, cx + 11, y + 110, cx - 11, y + 110], P.down(y, y + 110, ["#D8984C", "#4A3028"]));
        }
        for (let cx = -10; cx < 300; cx += 30) {
            const r = P.rnd(26, 38), y = 634 + P.rnd(-8, 8) + cx * 0.06;
            P.disc(cx, y, r, P.down(y - r, y + r, ["#1C8454", "#0A3C3C"]));
        }
        for (const cx of [62, 206]) {
            const y = cx * 0.1;
            P.glow(cx, 560 + y, 64, 64, "#FFB040", 0.75);
            P.box(cx - 10, 546 + y, 20, 27, 6, P.rad(cx, 560 + y, 18, ["#FFFFFF", "#FFC850"]));
            P.poly([cx - 14, 548 + y, cx, 537 + y, cx + 14, 548 + y], "#3A2020");
            P.box(cx - 11, 571 + y, 22, 5, 2, "#3A2020");
        }
    });
    P.kit("1f33b", 134, 584, 78, { shadow: 4, turn: -8 });
    P.kit("1f33b", 1146, 580, 78, { shadow: 4, turn: 8 });
}

exports["communityevent/backdrop"] = P.backdrop(() => {
    P.sow(3);
    village();
    booths();
    fence();
    P.headShade("#061C34", 0.5);
});

/** What is seen above it on a tablet: the moon, and lamps over the whole square. */
exports["communityevent/backdrop above"] = P.picture(1680, 242, () => {
    P.sow(4);
    P.rect(P.LEFT, -240, 1680, 243, P.down(-240, 0, ["#050C2A", "#0A1C42"]));
    P.starField(110, P.LEFT, -232, 1680, 226);
    P.glow(556, -58, 84, 56, "#FFE9B0", 0.45);
    P.kit("1f319", 556, -56, 58);
    for (const left of [-440, 0, 640, 1280]) P.garland(left, -136, left < 0 ? 440 : 640, 58, 15, 6);
}, { left: P.LEFT, top: -240, density: 1.5 });

exports["communityevent/crowd"] = P.picture(660, 92, () => {
    for (const i of P.range(23)) {
        const back = i < 12, n = back ? i : i - 12, size = back ? 30 : 38;
        const cx = 640 + (back ? (n - 5.5) * 42 + 5 * Math.sin(n * 1.7) : (n - 5) * 58 + 8 * Math.sin(n * 2.1));
        const cy = (back ? 436 : 468) + 4 * Math.sin(i * 2.3);
        P.glow(cx, cy + size * 0.5, size * 0.7, size * 0.25, "#301408", 0.8);
        P.disc(cx, cy, size / 2 + 2, "#FFF3D8");
        P.disc(cx, cy, size / 2, P.down(cy - size / 2, cy + size / 2, GROUNDS[i % 5]));
        P.kit(FACES[(i * 7 + 2) % 16], cx, cy, size * 0.76);
    }
}, { left: 310, top: 410 });

["1f438", "1f430", "1f98a"].forEach((code, i) => {
    exports[`communityevent/face ${code}`] = P.picture(80, 80, () => {
        P.disc(40, 40, 39, "#FFF3D8");
        P.disc(40, 40, 35, P.down(4, 76, GROUNDS[[1, 4, 3][i]]));
        P.kit(code, 40, 40, 56);
    });
});

for (const [name, color] of [["day", "#F0582C"], ["hour", "#8A4CF0"]])
    exports[`communityevent/balloon ${name}`] = P.picture(140, 200, () => P.at(70, 62, 0.84, 0, () => {
        for (const side of [-1, 1]) P.line([[side * 20, 74], [side * 62, 160]], "#F0D0A0", 2);
        const hull = k => P.outline([
            [-20 * k, 74], [-46 * k, 44, -68 * k, 26, -68 * k, -6], [-68 * k, -46, -36 * k, -66, 0, -66],
            [36 * k, -66, 68 * k, -46, 68 * k, -6], [68 * k, 26, 46 * k, 44, 20 * k, 74]
        ]);
        [[1, color], [0.72, "#FFE9B8"], [0.28, color]].forEach(([k, cloth]) => { hull(k); P.fill(cloth); });
        hull(1);
        P.fill(P.rad(-16, -30, 120, ["#55FFFFFF", [0.45, "#00FFFFFF"], [1, "#77401030"]]));
        P.glow(0, 66, 50, 44, "#FFE08A", 0.8);
        P.box(-23, 70, 46, 8, 4, "#8A4A1C");
    }));

exports["communityevent/icon"] = P.picture(196, 196, () => {
    P.glow(98, 98, 98, 96, "#FFC24A", 0.7);
    P.kit("1f3a1", 98, 96, 176, { shadow: 6 });
});

for (const [name, draw] of Object.entries({
         pay: () => {
             P.stacks([[96, 190, 6, 1], [150, 194, 9, 0]], 28);
             P.kit("1f3a1", 228, 104, 130, { shadow: 5 });
         },
         medals: () => [["1f949", 70, 132, 96], ["1f948", 154, 112, 110], ["1f947", 244, 88, 128]].forEach(
             ([code, cx, cy, size]) => P.kit(code, cx, cy, size, { shadow: 5 })),
         goals: () => {
             P.kit("1f3af", 96, 116, 128, { shadow: 5 });
             P.kit("1f381", 218, 118, 122, { shadow: 5 });
         },
     }))
    exports[`communityevent/help ${name}`] = P.picture(308, 226, () => {
        P.glow(154, 120, 150, 110, "#FFE08A", 0.7);
        draw();
    });

exports["communityevent/stage"] = P.stage(["#FFE08A", "#F0983C", "#1C7C64", "#0E3048"], () => {
    P.at(154, 640, 0.52, 0, () => P.at(-640, -452, 1, 0, () => P.oval(640, 96, 330, 60, "#3CA05C")));
    P.garland(8, 34, 292, 34, 9, 6);
    P.plinth(154, 350, 116, 24, 60, ["#F0B878", "#C8843C", "#6A3418"], ["#FFE08A", "#C8843C"]);
});

/** Hangs below a balloon. */
exports["communityevent/sign"] = P.picture(200, 58, () => {
    P.box(0, 0, 200, 58, 13, P.down(0, 58, ["#96582C", [0.5, "#74401E"], [1, "#552C12"]]));
    for (const y of [20, 39]) P.rect(4, y, 192, 1.5, "#30261004");
    P.box(1, 1, 198, 56, 12, "#A8703C", 2);
});
