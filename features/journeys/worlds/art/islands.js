// The islands of the season, each with a mood of its own. They go into the bundles of their worlds.
const P = require("paint");
const { WORLDS, island, foot } = require("./parts.js");

const bushes = (list, look) => list.forEach(b => P.bush(b[0], b[1], b[2], 13, look.bush, b[0], 11));

function volcano() {
    P.glow(470, 122, 130, 100, "#FF9A40", 0.9);
    const cone = () => P.outline([[340, 282], [412, 226, 432, 130], [508, 130], [528, 226, 604, 280], [470, 322, 340, 282]]);
    cone();
    P.fill(P.across(340, 604, ["#4A2A70", "#7A4A88", "#B06C88", "#E09880"]));
    P.inside(() => {
        for (let i = -3; i <= 3; i++)
            P.poly([[470 + i * 11, 130], [470 + i * 22 + 6, 226], [470 + i * 42, 310], [470 + i * 42 - 20, 310], [470 + i * 22 - 6, 220]], "#30281050");
        P.rect(330, 240, 280, 70, P.down(240, 305, ["#0038B068", "#CC38A068"]));
    }, cone);
    for (const lava of [[[452, 134], [448, 166], [436, 190], [434, 214]], [[476, 136], [480, 176], [472, 206], [482, 246]],
             [[498, 134], [504, 160], [512, 180]]]) {
        P.line(P.smooth(lava), "#44FF7020", 19);
        P.line(P.smooth(lava), "#F0501E", 11);
        P.line(P.smooth(lava), "#FFC43A", 4.5);
    }
    P.oval(470, 131, 40, 11, "#F0501E");
    P.oval(470, 130, 33, 7.5, P.down(122, 138, ["#FFFBE0", "#FFB726"]));
    P.cloud(436, 100, 0.5, "#F8E0F8", "#F09070");
}

function river() {
    const way = P.smooth([[520, 384], [540, 420], [512, 470], [486, 512], [482, 552]]);
    P.oval(520, 384, 48, 17, "#1C8A68");
    P.line(way, "#1C8A68", 32);
    P.oval(520, 386, 44, 14, "#48D0F0");
    P.line(way, "#48D0F0", 25);
    P.line(way, "#66E8FFFF", 8);
    P.oval(522, 318, 36, 12, "#1C8A68");
    P.oval(522, 319, 32, 9.5, "#48D0F0");
    P.rect(505, 320, 30, 14, "#48D0F0");
    for (const [cx, top, h, half] of [[520, 330, 52, 15], [482, 548, 32, 15]]) {
        P.box(cx - half, top, half * 2, h, 5, P.down(top, top + h, ["#60DCF8", "#E8FFFF"]));
        for (const d of [-8, 0, 8]) P.line([[cx + d, top + 6 + Math.abs(d)], [cx + d, top + h - 6]], "#CCFFFFFF", 2);
    }
    P.outline([[466, 578], [498, 578], [496, 606, 532, 622], [520, 640], [440, 650], [424, 642], [470, 612, 466, 578]],
        P.down(578, 650, ["#48D0F0", [0.7, "#78E4F0"], "#0078E4F0"]));
    for (let i = 0; i < 6; i++) {
        const left = 486 + i * 9.5, top = 459 - Math.sin(((i + 0.5) / 6) * Math.PI) * 4;
        P.box(left, top + 3, 9, 24, 2, "#7A4020");
        P.box(left, top, 9, 24, 2, i % 2 ? "#D89858" : "#C88444");
    }
    for (const [cx, cy] of [[520, 382], [482, 581]]) P.bush(cx, cy, 19, 7, ["#FFFFFF", "#FFFFFF", "#A8ECFA"], 3, 10);
}

const pyramid = (cx, bottom, h) => {
    P.poly([[cx - h, bottom], [cx, bottom - h], [cx + h, bottom]], P.across(cx - h, cx + h, ["#FFE0A0", "#F0B060"]));
    P.poly([[cx, bottom - h], [cx + h, bottom], [cx + h * 0.25, bottom + h * 0.08]], P.down(bottom - h, bottom, ["#C87848", "#9A4C38"]));
    for (let i = 1; i < 7; i++) {
        const y = bottom - (h * i) / 7, w = h * (1 - i / 7);
        P.line([[cx - w, y], [cx + w * 0.2, y + 3]], "#33803010", 2);
    }
};

const SCENES = {
    palms(look) {
        volcano();
        river();
        bushes(
            [
                [400, 312, 26], [596, 286, 30], [214, 312, 30], [700, 296, 26], [420, 392, 24], [250, 470, 16], [596, 392, 20],
                [690, 570, 18], [590, 540, 20]
            ],
            look);
        [[254, 282, 58], [630, 272, 64], [664, 290, 50], [160, 372, 62], [834, 416, 58], [118, 430, 58], [572, 430, 52], [424, 420, 52],
            [92, 540, 70], [830, 520, 60]]
            .forEach(([cx, bottom, size], i) => foot("1f334", cx, bottom, size, { flip: i % 2 === 1 }));
        foot("1f99c", 630, 222, 56);
        foot("1f980", 330, 634, 36);
        foot("1f9a9", 540, 532, 44);
        foot("1f33a", 436, 528, 28);
        foot("1f33a", 232, 482, 26);
    },
    dunes(look) {
        pyramid(400, 300, 130);
        pyramid(540, 312, 96);
        P.oval(300, 420, 70, 26, "#8A6030");
        P.oval(300, 418, 64, 21, "#40C8E0");
        bushes([[250, 426, 22], [352, 430, 20], [620, 300, 24], [700, 450, 18]], look);
        [["1f334", 246, 424, 76], ["1f334", 350, 420, 64], ["1f335", 650, 300, 58], ["1f335", 150, 480, 62], ["1f335", 780, 400, 56],
            ["1f42a", 590, 420, 84], ["1f42a", 660, 440, 64], ["1f335", 460, 530, 54], ["1f982", 330, 630, 34], ["1f6d5", 300, 300, 70]]
            .forEach(([code, cx, bottom, size]) => foot(code, cx, bottom, size));
    },
    fair(look) {
        P.glow(450, 200, 260, 160, "#FF80E0", 0.9);
        [["1f3a1", 400, 316, 190], ["1f3aa", 580, 330, 130], ["1f3a0", 270, 400, 110], ["1f3a2", 700, 380, 120], ["1f388", 200, 330, 54],
            ["1f388", 760, 300, 60], ["1f36d", 520, 450, 60], ["1f36d", 140, 500, 64], ["1f381", 620, 560, 52]]
            .forEach(([code, cx, bottom, size]) => foot(code, cx, bottom, size));
        bushes([[330, 420, 24], [640, 440, 26]], look);
        P.garland(240, 150, 440, 40, 16);
    },
    jungle(look) {
        for (let i = 0; i < 46; i++) P.bush(170 + ((i * 137) % 620), 270 + ((i * 71) % 240), 34, 22, look.bush, i, 10);
        foot("1f6d5", 470, 330, 170);
        [["1f334", 250, 330, 110], ["1f333", 640, 340, 130], ["1f333", 340, 400, 110], ["1f334", 740, 430, 110], ["1f412", 560, 440, 74],
            ["1f406", 260, 520, 84], ["1f99c", 690, 250, 60], ["1f40d", 470, 560, 60], ["1f333", 150, 450, 110]]
            .forEach(([code, cx, bottom, size], i) => foot(code, cx, bottom, size, { flip: i % 2 === 1 }));
    },
    ice(look) {
        for (const [cx, bottom, h, w] of [[400, 320, 190, 110], [520, 330, 250, 130], [630, 326, 160, 96]]) {
            P.poly([[cx - w, bottom], [cx, bottom - h], [cx + w, bottom]], "#8CA0F0");
            P.poly([[cx - w, bottom], [cx, bottom - h], [cx - w * 0.1, bottom]], "#F4FAFF");
            P.poly(
                [
                    [cx, bottom - h], [cx + w * 0.4, bottom - h * 0.6], [cx + w * 0.12, bottom - h * 0.66],
                    [cx - w * 0.1, bottom - h * 0.5], [cx - w * 0.4, bottom - h * 0.6]
                ],
                "#FFFFFF");
        }
        [["1f332", 250, 360, 90], ["1f332", 190, 420, 80], ["1f332", 730, 380, 96], ["26c4", 340, 470, 80], ["1f427", 560, 450, 66],
            ["1f427", 620, 470, 54], ["1f9ad", 300, 620, 66], ["1f43b-200d-2744-fe0f", 700, 500, 84]]
            .forEach(([code, cx, bottom, size]) => foot(code, cx, bottom, size));
        bushes([[430, 440, 20]], look);
    },
    moon(look) {
        P.glow(470, 150, 220, 150, "#C8B8FF", 0.8);
        P.kit("1f319", 470, 150, 170, { shadow: 4 });
        for (const [cx, cy, r] of [[300, 400, 50], [620, 450, 64], [480, 500, 34], [700, 340, 36]]) {
            P.oval(cx, cy, r, r * 0.4, look.grass[2]);
            P.oval(cx, cy + 4, r * 0.86, r * 0.3, P.alpha(look.grass[0], 0.5));
        }
        for (const [cx, cy] of [[240, 330], [400, 300], [560, 340], [720, 420]]) P.crystal(cx, cy, 16, 84, 0.1, ["#3C2C80", "#8878E0", "#C8B8FF", "#FFFFFF"]);
    },
};

for (const [name, draw] of Object.entries(SCENES)) {
    const open = ["palms", "dunes", "fair"].includes(name);
    exports[`journeyworlds/bundles/${name}/island`]
        = P.picture(1400, 800, () => island(WORLDS[name], draw), { left: -190, top: -40, density: open ? 1.25 : 0.75 });
    exports[`journeyworlds/bundles/${name}/thumbnail`] = P.picture(256, 92, () => {
        P.rect(0, 0, 256, 92, P.down(0, 92, ["#8A3CB8", "#F088A0", "#3C78C8"]));
        P.at(-32, -52, 0.34, 0, () => island(WORLDS[name], draw));
        P.corners(14);
    });
}

// what hangs in the upper corners while the player is there
const DECO = { palms: ["1f334", "1f33a"], dunes: ["1f335", "2600-fe0f"], fair: ["1f388", "1f36d"] };
for (const [name, [big, small]] of Object.entries(DECO)) {
    const { bush } = WORLDS[name];
    for (const side of ["left", "right"])
        exports[`journeyworlds/bundles/${name}/topbar ${side}`] = P.picture(150, 170, () =>
            P.at(side === "left" ? 0 : 150, 0, [side === "left" ? 1 : -1, 1], 0, () => {
                P.fern(-14, 60, 120, 1.9, 0.9, 6, bush[0], bush[2], P.alpha(bush[0], 0.4));
                P.kit(small, 34, 118, 40, { shadow: 2 });
                P.kit(big === "1f334" ? small : big, 74, 96, 30, { shadow: 2 });
            }),
        );
}

/** A chapter's landmark, and the same in the dark violet of what still waits. */
const landmark = (address, draw) => {
    exports[address] = P.picture(128, 128, () => draw());
    exports[`${address} waiting`] = P.picture(128, 128, () => {
        P.layer({ grey: true }, draw);
        P.x.globalCompositeOperation = "source-atop";
        P.rect(0, 0, 128, 128, "#A05A48D0");
    });
};
const kitLandmark = (address, code) => landmark(address, () => P.kit(code, 64, 68, 118, { shadow: 3 }));
kitLandmark("journeyworlds/bundles/landmark/hut", "1f6d6");
kitLandmark("journeyworlds/bundles/landmark/temple", "1f3db-fe0f");
kitLandmark("journeyworlds/bundles/landmark/castle", "1f3f0");
kitLandmark("journeyworlds/bundles/landmark/shrine", "26e9-fe0f");
kitLandmark("journeyworlds/bundles/landmark/tent", "26fa");
kitLandmark("journeyworlds/bundles/landmark/pagoda", "1f6d5");
kitLandmark("journeyworlds/bundles/landmark/mosque", "1f54c");
kitLandmark("journeyworlds/bundles/landmark/ship", "26f5");
kitLandmark("journeyworlds/bundles/landmark/circus", "1f3aa");
kitLandmark("journeyworlds/bundles/landmark/wheel", "1f3a1");
landmark("journeyworlds/bundles/landmark/lighthouse", () => P.at(-16, -8, 1, 0, () => {
    P.glow(80, 46, 44, 36, "#FFF3B0", 0.9);
    P.glow(80, 136, 40, 10, "#402000", 0.6);
    const tower = () => P.outline([[67, 58], [93, 58], [103, 134], [80, 144, 57, 134]]);
    tower();
    P.fill("#FFF6F0");
    P.inside(() => {
        for (const y of [72, 106]) P.line(P.smooth([[50, y], [80, y + 5], [110, y]]), "#F0403C", 16);
        P.rect(56, 56, 48, 90, P.across(56, 104, ["#66402880", [0.6, "#00402880"], "#22402880"]));
    }, tower);
    P.arch(74, 122, 12, 17, "#3A2070");
    P.box(70, 38, 20, 18, 3, P.down(38, 56, ["#FFFFFF", "#FFD34F"]));
    P.box(61, 54, 38, 7, 3, "#4A34AE");
    P.poly([[65, 39], [80, 24], [95, 39]], "#F0403C");
}));
landmark("journeyworlds/bundles/landmark/crystals", () => P.at(-36, -30, 1, 0, () => {
    const c = ["#4A17B0", "#8B47F5", "#C890FF", "#F4E4FF"];
    P.glow(100, 95, 80, 64, "#E0A8FF", 0.9);
    P.crystal(80, 150, 14, 62, -0.42, c);
    P.crystal(120, 150, 15, 70, 0.38, c);
    P.crystal(100, 154, 21, 108, 0, c);
    P.crystal(78, 156, 9, 30, -0.6, c);
    P.crystal(122, 156, 9, 32, 0.6, c);
    P.sparkle(90, 66, 11, "#E0A8FF");
}));
landmark("journeyworlds/bundles/landmark/vault", () => P.at(-6, 14, 1, 0, () => {
    P.glow(70, 60, 68, 58, "#FFE27A", 0.8);
    P.arch(30, 20, 80, 86, "#8A4304");
    P.arch(30, 16, 80, 86, P.gold(16, 102));
    P.disc(70, 60, 30, "#8A4304");
    P.disc(70, 59, 26, P.down(33, 85, ["#FFE98F", "#E8961A"]));
    for (const q of P.ring(6, 18, 18)) {
        P.line([[70, 59], [70 + q[0], 59 + q[1]]], "#8A4304", 4);
        P.disc(70 + q[0], 59 + q[1], 3.6, "#FFF9DC");
    }
    P.disc(70, 59, 7, "#FFF9DC");
    P.sparkle(44, 30, 10);
}));
