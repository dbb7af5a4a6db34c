const P = require("paint");
const { sign, beetle, urn } = require("./parts.js");

const TURQUOISE = ["#6CF0E0", "#14A0A8", "#0A4460"];
const BLUE = ["#6C84F5", "#3040B8", "#161C68"];
/** A tablet sees the wall go on up to here. */
const ABOVE = -240;
/** Of the shadows. Violet ones turn to patches of sea in the second skin's daylight. */
const NIGHT = { deep: "#240A3C", wall: "#341424" };
const EARTH = { deep: "#2E1206", wall: "#3A1C10" };
let shadow = NIGHT;

function wall() {
    P.rect(P.LEFT, ABOVE, 1680, 720 - ABOVE, shadow.wall);
    for (let row = -4; row < 10; row++)
        for (let i = -3; i < 12; i++) {
            const left = i * 132 + (row & 1) * 66;
            const top = row * 64;
            const color = P.mix("#6E3428", "#8C4A2C", row < 0 ? ((i * 5 + row * 7 + 64) % 9) / 8 : P.rnd(0, 1));
            P.box(left + 1.5, top + 1.5, 129, 61, 5, P.down(top, top + 62, [P.lighter(color, 1.18), [0.1, color], P.darker(color, 1.12)]));
        }
    for (const side of [0, 1]) {
        const cx = side ? 1066 : 214;
        P.box(cx - 32, 130, 64, 350, 30, "#3A1424");
        P.box(cx - 32, 130, 64, 350, 30, "#D89848", 3);
        for (let i = 0; i < 7; i++) P.at(cx, 170 + i * 45, 1, 0, () => sign((i * (side ? 5 : 1) + side) % 6, "#F5C060"));
    }
    P.rect(P.LEFT, 610, 1680, 110, P.down(610, 720, ["#8A4A28", "#D89850"]));
    P.vignette(shadow.deep, 0.7, 640, 380);
    P.additive(() => [90, 1190].forEach(cx => P.glow(cx, 320, 250, 290, "#FF5A0A", 0.5)));
}

function column(cx) {
    const round = (w, light, dark, side) => P.across(cx - w, cx + w, [dark, [side ? 0.36 : 0.64, light], dark]);
    const side = cx > 640;
    P.softBox(cx - 56, ABOVE, 112, 650 - ABOVE, 4, 22, 0.6, "#2A0C20");
    P.rect(cx - 50, 0, 100, 640, round(50, "#E8A458", "#7A3C20", side));
    for (const u of [-34, -14, 14, 34]) P.line([cx + u, 200, cx + u, 560], "#33582410", 3);
    P.outline([[cx - 82, 92], [cx + 82, 92], [cx + 78, 130, cx + 50, 166], [cx - 50, 166], [cx - 78, 130, cx - 82, 92]], round(82, "#F8CC84", "#8A4A28", side));
    for (let i = -2; i < 3; i++)
        P.outline([[cx + i * 19, 166], [cx + i * 26 - 20, 126, cx + i * 31, 98], [cx + i * 26 + 20, 126, cx + i * 19, 166]], i % 2 ? "#C8482C" : "#149C9C");
    P.rect(cx - 70, ABOVE, 140, 84 - ABOVE, round(70, "#D8A05C", "#6A3420", side));
    P.box(cx - 88, 78, 176, 16, 5, round(88, "#FFE0A0", "#8A4A28", side));
    for (const top of [166, 556])
        [["#3FD8D0", "#0C5C6C"], ["#FFE08A", "#A86414"], ["#4C68D8", "#1C2070"]].forEach((pair, i) =>
            P.box(cx - 54, top + i * 11, 108, 11, 4, round(54, ...pair, side)),
        );
    P.box(cx - 68, 622, 136, 30, 8, round(68, "#F8CC84", "#7A3C24", side));
}

function torch(cx) {
    P.glow(cx, 400, 44, 84, "#4A1810", 0.55);
    P.poly([cx - 8, 370, cx + 8, 370, cx + 4, 456, cx - 4, 456], P.across(cx - 8, cx + 8, ["#3A1810", "#8A5028", "#3A1810"]));
    P.box(cx - 16, 410, 32, 11, 4, P.brass(408, 424));
    P.fire(cx, 356, 92);
    P.outline([[cx - 38, 348], [cx + 38, 348], [cx + 30, 382, cx, 382], [cx - 30, 382, cx - 38, 348]], P.brass(340, 388));
    P.box(cx - 42, 343, 84, 10, 5, P.brass(342, 358));
    for (let i = 0; i < 7; i++) P.lamp(cx + P.rnd(-44, 44), P.rnd(214, 290), P.rnd(1, 2), "#FFA53A");
}

function gate() {
    P.softBox(280, 60, 720, 660, 6, 26, 0.8, "#240A2C");
    P.poly([290, 70, 990, 70, 1008, 720, 272, 720], P.down(70, 720, ["#F8D08C", "#D8964C", "#A86034"]));
    for (const side of [-1, 1]) P.line([640 + side * 338.6, 116, 640 + side * 347, 720], "#5A2410", 20);
    for (let y = 112; y < 720; y += 24)
        for (const side of [-1, 1])
            P.box(640 + side * (338 + (y - 70) * 0.014) - 7, y, 14, 20, 3,
                ["#149C9C", "#F5B83A", "#2C48B0", "#F5B83A", "#C8482C", "#F5B83A"][((y - 112) / 24) % 6]);
    P.inside(
        () => {
            P.rect(300, 90, 680, 630, P.down(98, 700, ["#101450", "#0E3468", "#0C5470"]));
            P.glow(640, 420, 420, 360, "#14B8C0", 0.42);
            P.poly([640, 250, 930, 610, 350, 610], "#0FFFFFFF");
            P.poly([640, 250, 930, 610, 720, 610], "#1A06103C");
            for (let i = 0; i < 5; i++) P.box(314, 98, 652, 640, 12, "#26060428", 8 + i * 9);
            P.rect(314, 98, 652, 68, P.down(98, 166, ["#080830", "#182060"]));
            P.rect(314, 164, 652, 4, P.brass(163, 170));
        },
        () => P.box(314, 98, 652, 606, 12),
    );
    P.box(314, 98, 652, 606, 12, P.brass(60, 900), 4);
    P.outline([[262, 22], [1018, 22], [996, 48, 994, 86], [286, 86], [284, 48, 262, 22]], P.down(22, 86, ["#8A4A28", "#E8B068"]));
    for (let i = 0; i < 35; i++) P.line([640 + (i - 17) * 21, 32, 640 + (i - 17) * 20, 78], ["#AA149C9C", "#AA2C48B0", "#AAC8482C"][i % 3], 9);
    P.box(254, 10, 772, 16, 5, P.down(10, 26, ["#FFE8B0", "#C8843C"]));
    P.box(278, 82, 724, 14, 7, P.down(82, 96, ["#FFE8B0", "#B8703A"]));
}

/** The sign over the gate, with a wing on each side. */
function wings() {
    for (const side of [-1, 1])
        P.at(640, 50, [side, 1], 0, () => {
            for (let i = 4; i >= 0; i--)
                P.at(170, -20 + i * 10, 1, i * 4.5 - 4, () => {
                    const length = 168 - i * 21;
                    const feather = [[0, -9], [length - 20, -9], [length, -8, length + 6, -12], [length, 9, length - 26, 9], [0, 9]];
                    P.outline(feather, "#5A2410", 5);
                    P.outline(feather, i % 2 ? P.down(-9, 9, ["#7CF5E8", "#10909C"]) : P.gold(-9, 12));
                });
        });
    P.softBox(446, 14, 388, 78, 38, 8, 0.7);
    P.box(446, 8, 388, 80, 40, P.gold(8, 92));
    P.box(452, 14, 376, 68, 34, P.down(14, 82, ["#101450", "#14588C"]));
}

function front() {
    for (const side of [0, 1])
        P.at(side ? 1280 : 0, 0, [side ? -1 : 1, 1], 0, () =>
            P.outline([[-200, 668], [-60, 700, 0, 660], [110, 630, 220, 668, 312, 720], [-200, 720]], P.down(640, 720, ["#E8AC60", "#8A4A30"])),
        );
    P.at(200, 672, 1.05, 0, () => urn(TURQUOISE));
    P.at(62, 690, 0.8, 0, () => urn(BLUE));
    P.at(1078, 668, 0.85, 0, () => urn(BLUE));
    P.at(1206, 692, 1, 0, () => urn(TURQUOISE));
    P.stacks([[140, 690, 5, 1], [238, 700, 3, 0], [184, 712, 2, 1]], 24);
    P.stacks([[1142, 690, 5, 1], [1044, 700, 2, 0], [1096, 712, 2, 1]], 24);
}

function tomb() {
    P.sow(3);
    wall();
    [90, 1190].forEach(column);
    P.rect(P.LEFT, ABOVE, 1680, 220 - ABOVE, P.down(0, 220, [P.alpha(shadow.deep, 0.69), P.alpha(shadow.deep, 0)]));
    P.rect(P.LEFT, 470, 1680, 250, P.down(470, 680, [P.alpha(shadow.deep, 0), P.alpha(shadow.deep, 0.53)]));
    [90, 1190].forEach(torch);
    gate();
    wings();
    front();
}

/** The same room in the light of embers. */
function embers() {
        tomb();
        P.x.globalCompositeOperation = "color";
        P.rect(P.LEFT, ABOVE, 1680, 720 - ABOVE, "#3CC81E14");
        P.x.globalCompositeOperation = "multiply";
        P.rect(P.LEFT, ABOVE, 1680, 720 - ABOVE, P.down(0, 720, ["#FFC0AC", "#FF8A6A"]));
        P.x.globalCompositeOperation = "source-over";
        P.additive(() => {
            P.glow(640, 640, 460, 300, "#FF3A0A", 0.55);
            [90, 1190].forEach(cx => P.glow(cx, 300, 240, 280, "#FF3A0A", 0.55));
        });
        P.motes(60, 8, -160, 120, 1600, 560, "#FF8A3A");
}

for (const [time, shadows] of [["", NIGHT], [" by day", EARTH]])
    for (const [name, drawRoom] of [["tomb", tomb], ["tomb risk", embers]]) {
        const draw = () => {
            shadow = shadows;
            drawRoom();
        };
        exports[`zudezuziv/${name}${time}`] = P.backdrop(draw, { wide: true });
        exports[`zudezuziv/${name}${time} above`] = P.picture(1680, 2 - ABOVE, draw, { left: P.LEFT, top: ABOVE, density: 1.5 });
    }

/** What shines over the wall signs, left and right. */
for (const side of [0, 1])
    exports[`zudezuziv/signs ${side}`] = P.picture(64, 350, () => {
        for (let i = 0; i < 7; i++) {
            P.glow(32, 40 + i * 45, 32, 32, "#3FF0E0", 0.6);
            P.at(32, 40 + i * 45, 1, 0, () => sign((i * (side ? 5 : 1) + side) % 6, "#B8FFF4"));
        }
    });

const SLOTS = [
    ["#3868C8", "#24409C", "#162468"],
    ["#5C7CF0", "#3848C0", "#202878"],
    ["#A070E8", "#6A3CC0", "#38207C"],
    ["#FFC870", "#E88A28", "#8A4410"],
    ["#FFF0A0", "#FFB726", "#B85E04"],
];
SLOTS.forEach((colors, i) => {
    exports[`zudezuziv/slot ${i}`] = P.picture(66, 72, () => {
        P.box(0, 0, 66, 72, 11, colors[2]);
        P.box(0, 0, 66, 66, 11, P.down(0, 66, [colors[0], colors[1]]));
        P.box(8, 4, 50, 4, 2, "#44FFFFFF");
    });
});
exports["zudezuziv/slot hit"] = P.picture(140, 140, () => {
    P.glow(70, 70, 70, 70, "#FFD25A", 0.95);
    P.box(28, 31, 84, 78, 14, "#B85E04");
    P.box(28, 29, 84, 73, 14, P.down(29, 102, ["#FFFBE0", "#FFD84A", "#FFB726"]));
});
exports["zudezuziv/wall"] = P.picture(16, 124, () => {
    P.box(5, 8, 6, 116, 3, P.across(5, 11, ["#FFE08A", "#A86414"]));
    P.stud(8, 8, 7, ["#FFFBE0", "#FFC43A", "#A85404"]);
});
exports["zudezuziv/peg"] = P.picture(36, 36, () => {
    P.glow(18, 25, 17, 15, "#030420", 0.9);
    P.stud(18, 18, 9.5, ["#FFFBE0", "#FFC43A", "#A85404"]);
});
exports["zudezuziv/peg lit"] = P.picture(92, 92, () => {
    P.glow(46, 46, 46, 46, "#FFE08A", 1);
    P.disc(46, 46, 19, "#AAFFF6C9", 2);
    P.disc(46, 46, 10.5, "#FFFFFF");
});
exports["zudezuziv/dust"] = P.picture(22, 22, () => {
    P.glow(11, 11, 11, 11, "#3FF0E0", 0.8);
    P.disc(11, 11, 4.2, "#D0FFF8");
});
for (const [name, style, rim, arrow] of [
         ["free", "#1C2878", "#8C7CA0", "#8C98E0"], ["taken", "#14A8B0", "#B8FFF4", "#FFFFFF"], ["ready", "#3A2C90", "#FFD25A", "#FFE9A0"]])
    exports[`zudezuziv/place ${name}`] = P.picture(64, 64, () => {
        if (name !== "free") P.glow(32, 32, 32, 32, name === "taken" ? "#3FF0E0" : "#FFD25A", 0.6);
        P.disc(32, 32, 23, P.down(10, 54, ["#05041E", style]));
        P.disc(32, 32, 23, rim, 3.5);
        P.line([24, 29, 32, 37, 40, 29], arrow, 4);
    });
exports["zudezuziv/beetle"] = P.picture(72, 80, () => P.at(36, 42, 1.02, 0, () => beetle()));
exports["zudezuziv/beetle outline"] = P.picture(72, 80, () => P.at(36, 42, 1.02, 0, () => {
    P.oval(0, 4, 23, 26, "#33000020");
    P.oval(0, 4, 23, 26, "#88B8C8F0", 2.4);
    P.oval(0, -22, 10, 8, "#88B8C8F0", 2.4);
}));
exports["zudezuziv/tile"] = P.picture(200, 200, () => {
    P.glow(100, 100, 100, 100, "#3FF0E0", 0.75);
    P.rays(100, 100, 98, 14, "#FFE9A0", 0.45);
    P.at(100, 106, 2.05, 0, () => beetle());
    P.sparkles([[46, 54, 14], [160, 60, 10], [152, 158, 12]]);
});
for (const [name, shell, light] of [["normal", undefined, "#3FF0E0"], ["risk", ["#FFE0C8", [0.35, "#FF6A3A"], "#A80E1C"], "#FF5A2A"]])
    exports[`zudezuziv/winlayer/win_bug_${name}`] = P.picture(260, 240, () => {
        P.glow(130, 120, 130, 118, light, 0.9);
        for (const side of [-1, 1])
            P.at(130, 110, [side, 1], 0, () => {
                for (let i = 3; i >= 0; i--)
                    P.at(34, -14 + i * 14, 1, i * 9 - 14, () => {
                        const length = 86 - i * 14;
                        const feather = [[0, -8], [length - 16, -8], [length, -7, length + 4, -10], [length, 8, length - 20, 8], [0, 8]];
                        P.outline(feather, "#5A2410", 4);
                        P.outline(feather, i % 2 ? P.down(-9, 9, ["#7CF5E8", "#10909C"]) : P.gold(-9, 12));
                    });
            });
        P.at(130, 122, 2.3, 0, () => beetle(shell));
    });
for (const [name, face, light] of [["normal", ["#101450", "#14588C"], "#3FF0E0"], ["risk", ["#3C0A14", "#8C2414"], "#FF5A2A"]])
    exports[`zudezuziv/winlayer/winframe_${name}`] = P.picture(600, 120, () => {
        P.softBox(20, 14, 560, 90, 40, 10, 0.7, light);
        P.box(20, 12, 560, 92, 42, P.gold(8, 120));
        P.box(26, 18, 548, 80, 37, P.down(18, 98, face));
        P.box(44, 22, 512, 10, 5, "#22FFFFFF");
        for (const side of [20, 580]) P.stud(side, 58, 11, ["#FFFBE0", "#FFC43A", "#A85404"]);
    });
