const P = require("paint");
const { LEATHERS, STICKERS, suitcase, latch, lid, body, bricks, lamp } = require("./parts.js");

const MID = 618;

exports["richspoils/room"] = P.backdrop(
    () => {
        const wide = P.RIGHT - P.LEFT;
        P.rect(P.LEFT, 0, wide, 720, "#2A0C30");
        bricks(P.LEFT, 0, wide, 610, "#5C1E56", "#842E66");
        vault();
        P.rect(P.LEFT, 600, wide, 120, P.down(600, 720, ["#3A1230", "#64263A"]));
        for (let i = -18; i < 19; i++) P.line([MID + i * 66, 600, MID + i * 104, 720], "#66180520", 2.5);
        P.rect(P.LEFT, 590, wide, 12, P.down(590, 602, ["#7A3452", "#2A0C2A"]));
        P.rect(P.LEFT, 602, wide, 30, P.down(602, 632, ["#99100320", "#00100320"]));
        P.vignette("#12031F", 0.9, MID);
        P.additive(() => {
            P.shaft(MID, 92, 54, MID, 650, 300, "#C88A28", 0.42, 0.06);
            P.glow(MID, 330, 380, 260, "#FF6A2A", 0.16);
            P.shaft(130, 280, 66, 134, 700, 140, "#2A6BD8", 0.45);
            P.glow(130, 200, 190, 190, "#3A5BFF", 0.4);
        });
        moonWindow();
        P.glow(MID, 700, 420, 110, "#100320", 1);
        P.oval(MID, 690, 330, 116, P.down(574, 720, ["#FBE3A6", "#B97A2E"]));
        P.oval(MID, 690, 320, 110, P.rad(MID, 640, 340, ["#2FB08E", "#13705E", "#0A4044"]));
        P.headShade("#12031F", 0.4);
    },
    { wide: true },
);

/** What a tablet shows above it: the wall goes on, with the hook that the lamp hangs on. */
exports["richspoils/room above"] = P.picture(1680, 242, () => {
    P.sow(3);
    P.rect(P.LEFT, -240, 1680, 243, "#2A0C30");
    bricks(P.LEFT, -240, 1680, 242, "#5C1E56", "#842E66");
    P.vignette("#12031F", 0.9, MID);
    P.rect(P.LEFT, -240, 1680, 243, "#6612031F");
    P.stud(MID, -7, 8);
}, { left: P.LEFT, top: -240, density: 1.5 });

/** Three shelves in a niche. */
function vault() {
    const shape = g => [[MID - 336 - g, 604], [MID - 336 - g, 190], [MID - 336 - g, 70 - g, MID - 170, 44 - g, MID, 44 - g],
        [MID + 170, 44 - g, MID + 336 + g, 70 - g, MID + 336 + g, 190], [MID + 336 + g, 604]];
    P.outline(shape(18), "#55140420", 50);
    P.outline(shape(12), P.down(30, 600, ["#B4608A", "#6E2860"]), 30);
    P.inside(
        () => {
            for (let a = -1.5; a < 1.55; a += 0.115) P.line([MID, 250, MID + Math.sin(a) * 500, 250 - Math.cos(a) * 420], "#99300C34", 3);
            for (let y = 262; y < 600; y += 42) {
                P.line([MID - 370, y, MID - 336, y], "#99300C34", 3);
                P.line([MID + 336, y, MID + 370, y], "#99300C34", 3);
            }
        },
        () => P.outline(shape(27)),
    );
    P.inside(
        () => {
            P.rect(0, 0, 1280, 720, "#1C0724");
            bricks(260, 30, 760, 590, "#3C1244", "#581C54");
            P.glow(MID, 300, 460, 380, "#E8607A", 0.5);
            for (let i = 0; i < 6; i++) P.outline(shape(0), "#26100320", 12 + i * 14);
            for (const y of [244, 394, 544]) {
                const wood = colors => P.across(MID - 336, MID + 336, colors);
                P.rect(0, y + 14, 1280, 44, P.down(y + 14, y + 58, ["#AA100320", "#00100320"]));
                for (const s of [-300, -150, 150, 300])
                    P.outline([[MID + s - 6, y + 16], [MID + s + 6, y + 16], [MID + s + 4, y + 38], [MID + s, y + 46, MID + s - 4, y + 38]],
                        P.brass(y, y + 46));
                P.rect(0, y - 10, 1280, 14, wood(["#5A2626", "#C0703E", "#5A2626"]));
                P.rect(0, y + 4, 1280, 15, wood(["#3A1420", "#86402A", "#3A1420"]));
                P.rect(0, y + 3, 1280, 3.5, wood(["#A86A2E", "#FFE9A8", "#A86A2E"]));
            }
        },
        () => P.outline(shape(0)),
    );
    P.outline(shape(0), P.brass(30, 700), 4);
}

function moonWindow() {
    const pane = g => [[62 - g, 270 + g], [62 - g, 186], [62 - g, 100 - g, 198 + g, 100 - g, 198 + g, 186], [198 + g, 270 + g]];
    P.outline(pane(14), P.down(100, 290, ["#A85884", "#5C2058"]));
    P.inside(
        () => {
            P.rect(50, 100, 170, 180, P.down(110, 270, ["#1A2288", "#4F7BE8"]));
            P.starField(22, 62, 120, 140, 110);
            P.glow(154, 176, 70, 70, "#CFE4FF", 0.8);
            P.disc(154, 176, 21, "#F4F8FF");
            for (const [x, y, w] of [[60, 232, 30], [88, 214, 26], [112, 240, 34], [144, 226, 28], [170, 238, 32]]) {
                P.rect(x, y, w, 60, "#1B1766");
                P.rect(x + 8, y + 9, 5, 7, "#FFD76A");
            }
            for (const x of [96, 130, 164]) P.rect(x - 3, 100, 6, 180, P.across(x - 3, x + 3, ["#E2AC55", "#6A3818"]));
            P.outline(pane(0), "#88100320", 10);
        },
        () => P.outline(pane(0)),
    );
    P.box(38, 272, 184, 16, 5, P.down(272, 288, ["#C97FA4", "#5C2058"]));
}

exports["richspoils/lamp"] = P.picture(260, 190, () => P.at(130, 0, 1, 0, lamp));
exports["richspoils/stand"] = P.picture(250, 140, () => {
    const side = P.across(30, 218, ["#2A1670", [0.35, "#6A50DC"], "#22105E"]);
    P.glow(125, 122, 122, 17, "#0A0214", 0.9);
    P.rect(31, 28, 188, 84, side);
    P.oval(125, 112, 94, 16, side);
    P.oval(125, 32, 104, 22, P.across(21, 229, ["#7C4519", [0.35, "#FBE3A6"], "#7C4519"]));
    P.oval(125, 24, 104, 22, P.down(2, 46, ["#6A64DC", "#B8C4FF"]));
});
STICKERS.forEach((sticker, i) => {
    exports[`richspoils/case ${i}`] = P.picture(150, 130, () => P.at(75, 122, 1, 0, () => suitcase(i % LEATHERS.length, sticker)));
});
exports["richspoils/lock"] = P.picture(44, 44, () => {
    P.disc(22, 23, 21, "#44140626");
    P.disc(22, 22, 20, P.down(2, 42, ["#FFF6E0", "#E9CFA4"]));
    P.kit("1f512", 22, 21, 30);
});
exports["richspoils/latch"] = P.picture(22, 26, () => P.at(11, 79, 1, 0, () => latch(0)));
LEATHERS.forEach((_, i) => {
    exports[`richspoils/lid ${i}`] = P.picture(320, 146, () => P.at(160, 146, 1, 0, () => lid(i)));
    exports[`richspoils/body ${i}`] = P.picture(360, 200, () => P.at(180, 100, 1, 0, () => body(i)));
});

/** A luggage tag for each prize: struck, small, middle and great. */
[["#0C041A", "#1E0C34", "#3A2058"],
    ["#3F86E0", "#2658B4", "#163478"],
    ["#8062EE", "#5538C4", "#2E1A80"],
    ["#FFE27A", "#FFB726", "#B85E04"],
].forEach((k, i) => {
    exports[`richspoils/tag ${i - 1}`] = P.picture(216, 46, () => {
        const tag = g => [[g, 13 + g * 0.4], [14 + g * 0.4, g], [208, g], [216 - g, g, 216 - g, 8], [216 - g, 38],
            [216 - g, 46 - g, 208, 46 - g], [14 + g * 0.4, 46 - g], [g, 33 - g * 0.4]];
        P.outline(tag(0), P.down(0, 46, [i ? P.lighter(k[0], 1.3) : k[2], k[2]]));
        P.outline(tag(2), P.down(0, 46, [k[0], k[1]]));
        P.disc(17, 23, 7, k[2]);
        P.disc(17, 23, 4.5, "#170828");
    });
});
exports["richspoils/board"] = P.picture(252, 604, () => {
    P.box(0, 0, 252, 604, 22, P.brass(-32, 668));
    P.box(6, 6, 240, 592, 17, P.down(6, 598, ["#2A0E3E", "#170828"]));
    for (const x of [24, 228]) P.stud(x, 32, 5);
});

exports["richspoils/tile"] = P.picture(200, 200, () => {
    P.glow(100, 110, 98, 90, "#FFC24A", 0.8);
    P.at(76, 128, 0.82, -8, () => suitcase(1, "1f340"));
    P.at(112, 184, 1.1, 5, () => suitcase(2, "2b50"));
    P.chips([[34, 164, 22, 0.85, -18, 1], [176, 172, 18, 0.8, 20, 0]]);
    P.sparkles([[160, 40, 13], [28, 60, 9]]);
});
exports["richspoils/help collect"] = P.picture(240, 176, () => {
    P.glow(120, 88, 118, 86, "#FFD98A", 0.6);
    P.at(120, -22, 0.8, 6, lamp);
    P.at(58, 168, 0.66, 0, () => suitcase(3, "1f319"));
    P.at(182, 168, 0.66, 0, () => suitcase(0, "2693"));
    P.at(120, 142, 0.72, -10, () => suitcase(2, "2b50"));
});
exports["richspoils/help keep"] = P.picture(240, 176, () => {
    P.glow(70, 90, 90, 90, "#BBD6FF", 0.7);
    P.at(70, 168, 0.9, 0, () => suitcase(0));
    P.kit("1f512", 70, 136, 30);
    P.at(172, 130, 0.4, 0, () => {
        lid(2);
        body(2);
    });
    P.sparkles([[172, 50, 12], [216, 76, 8]]);
});
exports["richspoils/help offer"] = P.picture(240, 176, () => {
    P.glow(120, 90, 118, 88, "#5A8CFF", 0.7);
    P.kit("1f575-fe0f", 88, 90, 150, { shadow: 4 });
    P.stacks([[164, 160, 6, 1], [204, 164, 4, 0]], 20);
    P.chips([[180, 74, 22, 0.8, 16, 1]]);
});
